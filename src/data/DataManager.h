#pragma once

#include "data/DataManagerEvent.h"
#include "data/DataModel.h"
#include "foundation/SingletonPersistent.h"

enum class TYPE_ECONOMY;

// The way to everything that is saved of the player.
class DataManager final : public SingletonPersistent<DataManager>
{
public:
    void OnPause(bool paused) override;
    void OnQuit() override;

    static Ref<DataManager> GetInstance(); // made at its first use
    static DataModel& GetDataModel() { return GetInstance()->dataModel; }
    static DataCurrency& m_DataCurrency() { return GetDataModel().currency; }
    static DataFashion& m_DataFashion() { return GetDataModel().fashion; }
    static DataSocial& m_DataSocial() { return GetDataModel().social; }
    static DataWelcomeBack& m_DataWCB() { return GetDataModel().welcomeBack; }

    static DataWorldmap& GetDataWorldmap(int idWorldmap);
    static DataHospital& GetDataHospital(int Id);
    static int GetNewestMap(); // the highest that was asked for so far

    // The coins of a world map; changeType and detail name the reason for the reports.
    static int GetWorldmapCoin(int mapId);
    static void AddWorldmapCoin(int mapId, int value, const std::string& changeType, const std::string& detail,
                                TYPE_ECONOMY type, bool raiseEvents);
    static void MinusWorldmapCoin(int mapId, int value, const std::string& changeType, const std::string& detail,
                                  bool raiseEvents);
    static void SetWorldmapCoin(int mapId, int value, const std::string& changeType, const std::string& detail,
                                bool raiseEvents);

    // Decoration of the world map and of a hospital: its popup was shown; it is bought.
    static bool CheckBuyItemDeoco(int mapID, int itemId);
    static bool GetItemDeocoUnlock(int mapID, int itemId);
    static bool CheckShowItemDeoco(int hosID, int itemId);
    static bool GetItemDecorUnlock(int hosID, int itemId);

    static int GetTutorial(std::string_view key);
    static void SetTutorial(std::string_view key, int state);

    // Counts the seconds played, until the game ends.
    static void RecordTimePlayed();

    // Begins the features' new day when the server's day has changed since the last call.
    static void CheckResetNewDay();

private:
    Routine CountTimePlayed();

    DataModel dataModel;
    RoutineHandle timePlayed;
};
