"""The catalogues of buyers who have spent more: the same packs with more in them."""
from copy import deepcopy

from files import read, write

COUNTED = {1, 2, 51, 52}  # coins, gems, cards and season points; everything else stays as it is
FACTORS = {2: 1.15, 3: 1.3}


def make():
    first = read("IAP_Type_1")
    for tier, factor in FACTORS.items():
        store = deepcopy(first)
        for packs in store.values():
            for pack in packs:
                if pack["Bundle"]:
                    pack["ListReward"] = [round(count * factor / 5) * 5 if kind in COUNTED else count
                                          for kind, count in zip(pack["ListRewardID"], pack["ListReward"])]
        write(f"IAP_Type_{tier}", store)
