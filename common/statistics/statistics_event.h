#pragma once
#include "common/common.h"
#include "engine/core/enum_names.h"

namespace common {

/// Events that are counted. Tables of activities refer to them by number.
enum class StatisticsEvent {
    Date = 10000,  ///< the current time, in milliseconds
    AddUpInsertTimes = 10001,
    AddUpADTimes = 10002,
    AddUpRecharge = 10003,
    TodayInsert = 10004,
    TodayAD = 10005,
    TodayRecharge = 10006,
    ItemsConsume = 10007,  ///< how many of each item were spent
    ItemsGet = 10008,      ///< how many of each item the player has received
    TodayItemsConsume = 10009,
    TodayItemsGet = 10010,
    Lv = 10011,
    LvUpgrade = 10012,
    Chapter = 10015,  ///< the level that the player has reached
    TodayArrChapter = 10016,
    StoreBuyTimes = 10017,       ///< purchases in each store
    BuyShopTimes = 10018,        ///< purchases of each product
    ShopRefreshADTimes = 10019,  ///< for each product, since its last purchase
    HourInDaily = 10500,
    DayInWeekly = 10501,  ///< day of the week; 0 is Sunday
    DayInMonthly = 10502,
    LaterWarmUpMinute = 10600,   ///< minutes since an activity was announced
    BeforeUnlockMinute = 10700,  ///< minutes until an activity begins
    AddUpOnlineTime = 10800,     ///< seconds that the player has spent in the game
    TodayOnlineTime = 10801,
    LaunchLoginDays = 10900,  ///< days since the first start
    AddUpLoginDays = 10901,   ///< days on which the player has played
    LoginTimes = 10902,
    ActivityLaunchTimes = 20000,    ///< how often each activity was launched
    ActivityLaunchArrDays = 20001,  ///< days since each activity was launched
    PassPortLv = 20100,
    PassPortGetReward = 20101,
    BoxOpenTimes = 20300,
    DonateItem = 30001,
    FBComplete = 30002,
};
constexpr NameTable<StatisticsEvent, 35> NamesOf(StatisticsEvent) {
    using enum StatisticsEvent;
    return {{{Date, "Date"},
             {AddUpInsertTimes, "AddUpInsertTimes"},
             {AddUpADTimes, "AddUpADTimes"},
             {AddUpRecharge, "AddUpRecharge"},
             {TodayInsert, "TodayInsert"},
             {TodayAD, "TodayAD"},
             {TodayRecharge, "TodayRecharge"},
             {ItemsConsume, "ItemsConsume"},
             {ItemsGet, "ItemsGet"},
             {TodayItemsConsume, "TodayItemsConsume"},
             {TodayItemsGet, "TodayItemsGet"},
             {Lv, "Lv"},
             {LvUpgrade, "LvUpgrade"},
             {Chapter, "Chapter"},
             {TodayArrChapter, "TodayArrChapter"},
             {StoreBuyTimes, "StoreBuyTimes"},
             {BuyShopTimes, "BuyShopTimes"},
             {ShopRefreshADTimes, "ShopRefreshADTimes"},
             {HourInDaily, "HourInDaily"},
             {DayInWeekly, "DayInWeekly"},
             {DayInMonthly, "DayInMonthly"},
             {LaterWarmUpMinute, "LaterWarmUpMinute"},
             {BeforeUnlockMinute, "BeforeUnlockMinute"},
             {AddUpOnlineTime, "AddUpOnlineTime"},
             {TodayOnlineTime, "TodayOnlineTime"},
             {LaunchLoginDays, "LaunchLoginDays"},
             {AddUpLoginDays, "AddUpLoginDays"},
             {LoginTimes, "LoginTimes"},
             {ActivityLaunchTimes, "ActivityLaunchTimes"},
             {ActivityLaunchArrDays, "ActivityLaunchArrDays"},
             {PassPortLv, "PassPortLv"},
             {PassPortGetReward, "PassPortGetReward"},
             {BoxOpenTimes, "BoxOpenTimes"},
             {DonateItem, "DonateItem"},
             {FBComplete, "FBComplete"}}};
}

}  // namespace common
