const { DatabaseSync } = require("@photostructure/sqlite");

/** What Kysely asks of better-sqlite3, by a package that needs no compiler on this computer. */
module.exports = class Database {
  constructor(file) {
    this.database = new DatabaseSync(file);
  }

  prepare(sql) {
    const statement = this.database.prepare(sql);
    return {
      reader: statement.columns().length > 0,
      all: (values) => statement.all(...values),
      run: (values) => statement.run(...values),
    };
  }

  close() {
    this.database.close();
  }
};
