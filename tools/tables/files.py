"""Reads and writes the tables under assets/Data: one row a line, members in the order in which rules address them."""
import json
import pathlib
import sys

ASSETS = pathlib.Path(__file__).resolve().parents[2] / "assets"


def read(name):
    return json.loads((ASSETS / "Data" / f"{name}.json").read_text())


def line(value):
    return json.dumps(value, ensure_ascii=False)


def is_rows(value):
    return isinstance(value, list) and value and isinstance(value[0], dict)


def rows(values, indent):
    return "[\n" + ",\n".join(indent + "  " + line(row) for row in values) + "\n" + indent + "]"


def text(table):
    if isinstance(table, list):
        return (rows(table, "") if is_rows(table) else line(table)) + "\n"
    members = (f"  {line(str(key))}: {rows(value, '  ') if is_rows(value) else line(value)}" for key, value in table.items())
    return "{\n" + ",\n".join(members) + "\n}\n" if table else "{}\n"


def put(file, content):
    """With `--check` it only looks whether the file holds that already."""
    if "--check" not in sys.argv:
        file.write_text(content)
    elif not file.exists() or file.read_text() != content:
        sys.exit(f"{file.name} isn't what tools/tables makes: change the rules there or the tables that they read, then run "
                 "make_tables.py.")


def write(name, table):
    put(ASSETS / "Data" / f"{name}.json", text(table))


def add_texts(texts):
    """Puts the English texts of generated terms beside those written by hand."""
    file = ASSETS / "Texts" / "English" / "Tables.json"
    known = json.loads(file.read_text()) if file.exists() else {}
    known.update(texts)
    put(file, json.dumps(dict(sorted(known.items())), ensure_ascii=False, indent=2) + "\n")
