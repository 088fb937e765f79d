"""Upgrades of hospitals 2 to 6: those of hospital 1 at higher prices, opened along with what they improve."""
from copy import deepcopy

from files import read, write
from hospitals import CHECK_UP, FAR, FIRST_LEVEL, OPENS, WEATHER, level_of

DEVICE_ORDERS = {2: 1, 3: CHECK_UP, 4: 5, 5: 10, 6: 8, 7: 2, 8: 11, 9: 7}  # device upgrade to the order it serves
REVENUE_ORDERS = {2: 4, 3: 9, 4: 2, 5: 11}
OTHER_ORDERS = {4: {6: 17}, 6: {7: 23}}  # by hospital, of other machines in the same places
OTHER_REVENUE = {6: {4: 23}}
OTHER_MACHINES = {  # what stands there in place of hospital 1's device: its name among the texts, and its picture
    2: {7: ("Drip", "drip"), 8: ("X_ray", "x-ray")},
    3: {6: ("Sterilizer", "sterilizer-large"), 7: ("Heart_monitor", "heart-monitor"), 8: ("Large_scanner", "large-scanner")},
    4: {6: ("Oxygen", "oxygen"), 7: ("Heart_monitor", "heart-monitor"), 8: ("Large_scanner", "large-scanner")},
    5: {6: ("Sterilizer", "sterilizer-large"), 7: ("Heart_monitor", "heart-monitor"), 8: ("Large_scanner", "large-scanner")},
    6: {3: ("Medical_robot", "medical-robot"), 6: ("Sterilizer", "sterilizer-large"), 7: ("Inhaler", "inhaler")},
}

# In hospital 4 the vending machine is improved along with the water station.
VENDING = {"Property1": [2, 3], "Default": [2], "Property2": [4, 20, 20]}

# Hospital 4 treats fewer patients in each level than the others do and has two things less to earn with.
PRICES = {4: 0.72}
AUTOMATIC = {1: 120, 2: 90}  # gems for the bed maker and the weather guard; hospital 1 is cheaper, for people without

# What is recommended: cheap things first, comfort later than work and income, and before all a tray place and a bed.
WORTH = {"Nurse": 2, "Device": 1.6, "Revenue": 2.2, "Patience": 1}
FIRST_WORTH = {"Tray": 4, "Beds": 4}  # for the first rank only


def opened_with(rows, orders, hospital):
    """A thing can be improved from the level after it opened."""
    for row in rows:
        order = orders.get(row["ID"])
        if order is not None:
            opens = level_of(hospital, order) if order in OPENS[hospital - 1] else FAR
            row["LevelUnlock"] = opens if opens == FAR else max(row["LevelUnlock"] % FAR, opens + 1)


def recommend(table):
    """Whatever the hospital, since all prices rise together."""
    for group, worth in WORTH.items():
        for row in table[group]:
            worths = [FIRST_WORTH.get(row["NameKey"], worth)] + [worth] * len(row["Price"])
            row["IndexRCM"] = [round(price / times / 10) for price, times in zip(row["Price"], worths)] + [999]


def adjust(table, hospital):
    opened_with(table["Device"], DEVICE_ORDERS | OTHER_ORDERS.get(hospital, {}), hospital)
    opened_with(table["Revenue"], REVENUE_ORDERS | OTHER_REVENUE.get(hospital, {}), hospital)
    table["AutoDevice"][1]["LevelUnlock"] = level_of(hospital, WEATHER)
    return table


def for_hospital(first, hospital):
    table, before = deepcopy(first), FIRST_LEVEL[hospital - 1] - 1
    for group, rows in table.items():
        for row in rows:
            factor = (1 + 0.7 * (hospital - 1)) * PRICES.get(hospital, 1)
            row["Price"] = [round(price * factor / 10) * 10 for price in row["Price"]]
            if group == "AutoDevice":
                row["Price"] = [AUTOMATIC[row["ID"]]]
            if row["LevelUnlock"] != FAR:
                row["LevelUnlock"] += before
    # Patients are thirsty from the first level on.
    table["Device"][3] |= VENDING | {"LevelUnlock": before + 7} if hospital == 4 else {"LevelUnlock": 0}
    for row in table["Revenue"]:
        row["Property2"] = [row["Property2"][0] + 5 * (hospital - 1)]
        if machine := OTHER_MACHINES[hospital].get(row["DevicesUpgradeImage"]):
            row["NameKey"], row["DetailKey"] = machine[0], "Pays_more"
    for row in table["Device"]:
        if machine := OTHER_MACHINES[hospital].get(row["ID"]):
            row["NameKey"], row["DetailKey"], row["IconName"] = machine[0], f"{machine[0]}_detail", machine[1]
    if hospital == 2:  # its emergencies have patience upgrades of their own, the last of the usual ones and two more
        extra = [row | {"ID": row["ID"] + 3, "LevelUnlock": row["LevelUnlock"] + 15, "NameKey": name,
                        "DetailKey": f"{name}_detail"}
                 for row, name in zip(table["Patience"][3:5], ("Emergency_television", "Emergency_plants"))]
        table["Patience"][4] |= {"NameKey": "Emergency_aloe", "DetailKey": "Emergency_aloe_detail"}
        table["Patience"] += deepcopy(extra)
    return adjust(table, hospital)


def make():
    first = read("table_upgrade_1")
    recommend(first)
    for hospital in range(2, len(FIRST_LEVEL) + 1):
        write(f"table_upgrade_{hospital}", for_hospital(first, hospital))
    write("table_upgrade_1", adjust(first, 1))
