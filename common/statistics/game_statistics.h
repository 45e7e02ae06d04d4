#pragma once
#include "common/base/single_class.h"
#include "common/statistics/common_msg_dispatcher.h"
#include "common/statistics/statistics_save.h"
#include "engine/core/task.h"
#include "framework/data/record_manager.h"

#include <functional>
#include <map>
#include <optional>
#include <string>

namespace common {

/// Counts what the player does in the running game, since its first start: videos, items, visits. Each change is sent
/// through CommonMsgDispatcher with the number of its event, so that nothing has to poll.
///
///     GameStatistics::Instance().SetEventCount(StatisticsEvent::Chapter, level);
///     if (GameStatistics::Instance().GameValue(StatisticsEvent::AddUpADTimes) >= 3) ...
class GameStatistics : public SingleClass<GameStatistics> {
public:
    using Event = StatisticsEvent;

    /// Sets the record that holds the counts, which the game saves. Adds everything that was counted before this call.
    void Begin(GameStatisticsJsonData& saved);

    void AddEventCount(Event event, int64_t amount);
    void AddEventCount(Event event, int id, int64_t amount);
    void SetEventCount(Event event, int64_t value);
    void SetEventCount(Event event, int id, int64_t value);
    void ResetEventCount(Event event) { SetEventCount(event, 0); }

    /// Returns the count of an event that isn't counted for each item, product or activity. 0 if it has never happened.
    int64_t EventCount(Event event) const;
    /// Returns the count of an event for one item, product or activity. If the event doesn't distinguish them, returns
    /// its only count.
    int64_t EventCount(Event event, int id) const;
    /// The current value of an event: its count, or the result of its own function, such as the time.
    int64_t GameValue(Event event, std::optional<int> id = {}) const;
    /// Function that returns the current value of an event that isn't simply counted, such as the time. Each event
    /// keeps the first function that is registered for it.
    using ValueFunc = std::function<int64_t(std::optional<int> id)>;
    void RegisteredValueFunc(Event event, ValueFunc function) { valueFuncs.emplace(event, std::move(function)); }

    static std::string MessageKey(Event event) { return std::to_string(int(event)); }
    const GameStatisticsJsonData& Data() const { return *data; }

private:
    GameStatisticsData* Find(Event event) const;
    GameStatisticsData& DataOf(Event event);
    void ListenToTheGame();
    void RegisterValueFuncs();
    void OnItemChange(const Args* args);
    void OnProductReward(const Args* args);
    void OnDayRefresh(int64_t midnight);
    Task<> Tick();

    GameStatisticsJsonData early;  ///< counts from before the saved record was loaded
    GameStatisticsJsonData* data = &early;
    std::map<Event, ValueFunc> valueFuncs;
    TaskScope tasks;
};

/// Saves the counts. Each game registers it as one of its save managers.
class GameStatisticsManager : public RecordManager<GameStatisticsJsonData> {
public:
    GameStatisticsManager() : RecordManager("CommonGameModuleGameStatisticsManager") {}

    void UpdateDataCallBack(const std::string& text) override {
        RecordManager::UpdateDataCallBack(text);
        GameStatistics::Instance().Begin(data);
    }
    /// Leaves out events that were never counted.
    void OnSave() override {
        std::erase_if(data.datas, [](const auto& each) { return each.count == 0 && each.items.empty(); });
        RecordManager::OnSave();
    }
};

}  // namespace common
