"""Decorations of hospitals 2 to 6: 32 items on a grid until their maps are drawn, paid with one card a level."""
from files import write
from hospitals import FIRST_LEVEL

ITEMS = ["fountain", "flower-beds", "bench", "canopy", "aquarium", "toy-corner", "lanterns", "cosy-ward", "sign",
         "playground", "ice-cream-cart", "library", "pond", "archive", "swing", "pavilion", "rose-arch", "cafe", "statue",
         "greenhouse", "music-corner", "telescope", "bicycle-stand", "picnic-place", "fruit-trees", "bird-house",
         "wind-mill", "clock-tower", "boat", "roof-garden", "glass-hall", "balloon"]
COLUMNS, STEP_X, STEP_Y = 8, 3.5, 1.6


def make():
    for hospital, first in enumerate(FIRST_LEVEL[1:], start=2):
        items, cards = {}, 0
        for place, name in enumerate(ITEMS):
            price = 1 if place < 3 else 2
            cards += price
            x = (place % COLUMNS - (COLUMNS - 1) / 2) * STEP_X
            y = 2.4 - place // COLUMNS * STEP_Y
            items[place + 1] = {"ID": place + 1, "Name": name, "NameBubble": "", "Star": price, "CoinsChange": 0,
                                "Options": 1, "LevelUnlock": first + max(0, cards - 2),
                                "Pos_options_1": f"{x:.2f},{y:.2f},0", "Pos_options_2": "", "isDone": 0}
        write(f"Decorate_Hos{hospital}", items)
