/*
 * Holds what the treasure hunts share: finding the current one, starting its clock and counting it
 * down.
 */
#include "watersort/extras/hunts/hunt.h"

#include "framework/data/data_manager_pool.h"
#include "framework/messages/msg_dispatcher.h"
#include "watersort/base/tools/countdown.h"
#include "watersort/player/events/activity_level_factory.h"

namespace watersort {

Hunt* Hunt::Current() {
    const ActivityLevelFactory& events = ActivityLevelFactory::Instance();
    ActivityLevelCtrl* key = events.Event(ActivityLevelType::TreasureBoxLevel);
    return static_cast<Hunt*>(key ? key : events.Event(ActivityLevelType::NTreasureBoxLevel));
}

void Hunt::Begin() {
    Record()->isInActivity = true;
    // The clock starts here, so time between the offer and the start does not count.
    Record()->lastTimeSpan = UtilityWays::GetCurTimeSpan();
    DataManagerPool::Instance().SaveData();
}

void Hunt::OnSecond() {
    if (!IsInActivity() || CurTimeCount() < 1) return;
    if (RunDown(Record()->curTimeCount, Record()->lastTimeSpan) < 1) OnTimeUp();
    // Sent after OnTimeUp(), so receivers see the state it leaves behind.
    MsgDispatcher::SendMessage(RefreshBoxTimeShow);
}

}  // namespace watersort
