"""Installs the packages that the app in this folder asks for, into the environment that runs this."""

import os
import pathlib
import re
import subprocess
import sys

WRITTEN = re.compile(rb"""\A#!(?:/bin/sh\n'''exec' ")?/[^\n]*/python[^\n]*\n(?:' '''\n)?""")
BESIDE = b"""#!/bin/sh
'''exec' "${0%/*}/python" "$0" "$@"
' '''
"""


def asked_for():
    if os.path.isfile("requirements.txt"):
        return ["-r", "requirements.txt"]
    try:
        import tomllib
    except ModuleNotFoundError:  # Python 3.10
        from pip._vendor import tomli as tomllib
    app = tomllib.loads(pathlib.Path("pyproject.toml").read_text("utf-8"))
    # Most apps are no packages themselves. Pip would take their folders for some, and give up.
    is_package = "build-system" in app or "project" not in app
    return ["."] if is_package else app["project"].get("dependencies", [])


def find_python_beside(program):
    """Pip writes the path of Python into each program. Shells read "$" in it as their own, and it is
    wrong once the folder has moved."""
    text = program.read_bytes()
    written = WRITTEN.match(text)
    if written:
        program.write_bytes(BESIDE + text[written.end() :])


packages = asked_for()
if packages:
    pip = subprocess.run([sys.executable, "-Im", "pip", "install", *packages])
    if pip.returncode != 0:
        sys.exit(pip.returncode)

programs = pathlib.Path(sys.executable).parent
if os.name == "posix":
    for program in programs.iterdir():
        if program.is_file() and not program.is_symlink():
            find_python_beside(program)

markers = programs.parent
os.replace(markers / ".korvel-attempted", markers / ".korvel-packages-ok")
