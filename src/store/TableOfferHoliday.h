#pragma once

#include "foundation/TableFiles.h"

// When a holiday offer is open.
struct OfferHolidayItemData
{
    int ID = 0, Template = 0;
    std::string Name, Day;
    int Status = 0, ButtonMap = 0, ShowStoreShop = 0;
    int Noads = 0;                 // 1: the reward shows that adverts are gone
    int WinShow = 0, LoseShow = 0; // levels between two automatic openings
    int NumPopup = 0;
    int BuyInTime = 0; // 0: a purchase can close the offer
    std::string Count_Time;
    std::string Time_Start, Time_End; // "MM/dd/yyyy HH:mm:ss"
};
FIELDS(OfferHolidayItemData, ID, Template, Name, Day, Status, ButtonMap, ShowStoreShop, Noads, WinShow, LoseShow,
       NumPopup, BuyInTime, Count_Time, Time_Start, Time_End)

// Black Friday and Cyber Monday.
struct TableOfferHoliday
{
    static constexpr const char* TABLE_NAME = "Holiday_Offer";

    std::vector<OfferHolidayItemData> datas; // in the order of the file

    static TableOfferHoliday LoadLocalCfg();
};
