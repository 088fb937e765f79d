"""Decorations of hospitals 2 to 6, paid with one card a level. Until its map is drawn, a hospital's 32 items lie on a grid."""
import pathlib
import sys

from files import write
from hospitals import FIRST_LEVEL

ITEMS = ["fountain", "flower-beds", "bench", "canopy", "aquarium", "toy-corner", "lanterns", "cosy-ward", "sign",
         "playground", "ice-cream-cart", "library", "pond", "archive", "swing", "pavilion", "rose-arch", "cafe", "statue",
         "greenhouse", "music-corner", "telescope", "bicycle-stand", "picnic-place", "fruit-trees", "bird-house",
         "wind-mill", "clock-tower", "boat", "roof-garden", "glass-hall", "balloon"]
COLUMNS, STEP_X, STEP_Y = 8, 3.5, 1.6

sys.path.append(str(pathlib.Path(__file__).resolve().parents[2] / "art" / "tools"))
import map_plan


def row(number, name, cards, level, position):
    return {"ID": number, "Name": name, "NameBubble": "", "Star": cards, "CoinsChange": 0, "Options": 1,
            "LevelUnlock": level, "Pos_options_1": position, "Pos_options_2": "", "isDone": 0}


def planned(hospital):
    return {item["id"]: row(item["id"], item["name"], item["cards"], item["level"], item["world"])
            for item in map_plan.load(hospital)["items"]}


def on_grid(first):
    items, cards = {}, 0
    for place, name in enumerate(ITEMS):
        price = 1 if place < 3 else 2
        cards += price
        x = (place % COLUMNS - (COLUMNS - 1) / 2) * STEP_X
        y = 2.4 - place // COLUMNS * STEP_Y
        items[place + 1] = row(place + 1, name, price, first + max(0, cards - 2), f"{x:.2f},{y:.2f},0")
    return items


def make():
    for hospital, first in enumerate(FIRST_LEVEL[1:], start=2):
        drawn = hospital in map_plan.numbers()
        write(f"Decorate_Hos{hospital}", planned(hospital) if drawn else on_grid(first))
