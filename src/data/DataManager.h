#pragma once

#include "foundation/NotBuilt.h"

#include <map>
#include <string>

// Saved values of one category, so far only for this run of the game.
class DataManagerBase
{
public:
    int GetInt(const std::string& key) { return ints[key]; }
    void SetInt(const std::string& key, int value) { ints[key] = value; }
    std::string GetString(const std::string& key) { return texts[key]; }
    void SetString(const std::string& key, const std::string& value) { texts[key] = value; }

private:
    std::map<std::string, int> ints;
    std::map<std::string, std::string> texts;
};

// Purchases and the state of every offer.
class DataIAP final : public DataManagerBase
{
public:
    float TotalBuyIAP() const { return dollars; }
    void TotalBuyIAP(float value) { dollars = value; }

private:
    float dollars = 0;
};

// Progress on one world map.
class DataWorldmap final : public DataManagerBase
{
public:
    int HospitalUnlocked() const { return 1; }
};

struct DataModel
{
    DataManagerBase common;
    DataIAP iap;
};

// The player's saved state.
class DataManager final
{
public:
    static DataManager* GetInstance()
    {
        NotBuilt("the saved state of the player");
        static DataManager instance;
        return &instance;
    }
    static DataModel& GetDataModel() { return GetInstance()->model; }
    DataWorldmap& GetDataWorldmap(int id) { return worldmaps[id]; }

private:
    DataModel model;
    std::map<int, DataWorldmap> worldmaps;
};

struct DataManagerEvent
{
    static void RaiseOnTypeUserChange() { NotBuilt("the notice of a changed spending type"); }
};
