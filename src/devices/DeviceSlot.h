#pragma once

// Where a device stands in the registry of the level. It decides what the nurse does there.
enum class DeviceSlot
{
    None = 0,
    Ointment = 1,
    Scanner = 2,
    Bottles = 3,
    Syringes = 4,
    Water = 5,
    Pills = 6,
    RecordDesk = 7,
    Sterilizer = 8,
    Forceps = 9,
    TestCounter = 10,
    ECG = 11,
    TrashCan = 12,
    CheckupCounter = 13,
    WeatherMachine = 14,
    Bed1 = 15, // the others follow, up to bed 8
    FourthShelf = 23,
    ThirdTools = 24,
    Pharmacy = 25,
    WaterVending = 26,
    Oxygen = 27,
    Separator = 28,
    SecondScanner = 29,
    SingleOrder = 30,
    EvaluationDesk = 31,
    Robot1 = 32,
    Robot2 = 33
};

constexpr DeviceSlot BedSlot(int bed)
{
    return static_cast<DeviceSlot>(static_cast<int>(DeviceSlot::Bed1) + bed - 1);
}
