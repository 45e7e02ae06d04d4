/*
 * Adds up progress per task in a record that lasts one day, and pays the reward on the call that
 * reaches the condition. A record last saved on another day is emptied on loading.
 */
#include "parking/player/tasks/day_tasks.h"

#include "parking/player/record/saved_moment.h"
#include "parking/player/record/user_data.h"

#include <algorithm>

namespace parking {

void DayTaskDataManager::UpdateDataCallBack(const std::string& text) {
    RecordManager::UpdateDataCallBack(text);
    if (ReadDay(data.CurDayStr) != Today()) data = {};
}

void DayTaskDataManager::OnSave() {
    data.CurDayStr = WriteMoment(LocalNow());
    RecordManager::OnSave();
}

int DayTaskDataManager::Count(int DayTask::* done, int task, int count) {
    const DayTaskConfig* row = TableOf<DayTaskConfig>().Find(task);
    if (!row || data.*done >= row->condition) return 0;
    // Stops at the condition: with 8 of 10 done, a count of 5 adds 2. Later calls then return
    // early, so the reward is paid once.
    data.*done += std::min(count, row->condition - data.*done);
    DataManagerPool::Instance().SaveSoon();
    if (data.*done < row->condition) return 0;
    Player().AddGold(row->reward, "dayTask");
    return row->reward;
}

}  // namespace parking
