"""The hospitals' decorations, paid with one card a level."""
import pathlib
import sys

from files import write

sys.path.append(str(pathlib.Path(__file__).resolve().parents[2] / "art" / "tools"))
import map_plan


def row(item):
    return {"ID": item["id"], "Name": item["name"], "NameBubble": "", "Star": item["cards"], "CoinsChange": 0,
            "Options": 1, "LevelUnlock": item["level"], "Pos_options_1": item["world"], "Pos_options_2": "",
            "isDone": 0}


def make():
    for hospital in map_plan.numbers():
        write(f"Decorate_Hos{hospital}", {item["id"]: row(item) for item in map_plan.load(hospital)["items"]})
