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

/// Counts what the player of the running game does, over all his days: videos, items, visits. Each change is told by
/// CommonMsgDispatcher under the number of its event, so that whatever depends on it need not look.
///
///     GameStatistics::Instance().SetEventCount(StatisticsEvent::Chapter, level);
///     if (GameStatistics::Instance().GameValue(StatisticsEvent::AddUpADTimes) >= 3) ...
class GameStatistics : public SingleClass<GameStatistics> {
public:
    using Event = StatisticsEvent;

    /// The record stays the game's, which saves it. What was counted before comes to it.
    void Begin(GameStatisticsJsonData& saved);

    void AddEventCount(Event event, int64_t amount);
    void AddEventCount(Event event, int id, int64_t amount);
    void SetEventCount(Event event, int64_t value);
    void SetEventCount(Event event, int id, int64_t value);
    void ResetEventCount(Event event) { SetEventCount(event, 0); }

    /// What was counted.
    int64_t EventCount(Event event) const;
    /// For one thing; in all where things aren't told apart.
    int64_t EventCount(Event event, int id) const;
    /// What an event stands at now: counted, or found out in its own way, as the time is.
    int64_t GameValue(Event event, std::optional<int> id = {}) const;
    /// The first way of an event stays.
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

    GameStatisticsJsonData early;  ///< what is counted before the saved record is there
    GameStatisticsJsonData* data = &early;
    std::map<Event, ValueFunc> valueFuncs;
    TaskScope tasks;
};

/// Keeps the counts. Each game lists it among its save managers.
class GameStatisticsManager : public RecordManager<GameStatisticsJsonData> {
public:
    GameStatisticsManager() : RecordManager("CommonGameModuleGameStatisticsManager") {}

    void UpdateDataCallBack(const std::string& text) override {
        RecordManager::UpdateDataCallBack(text);
        GameStatistics::Instance().Begin(data);
    }
    /// What was never counted isn't written.
    void OnSave() override {
        std::erase_if(data.datas, [](const auto& each) { return each.count == 0 && each.items.empty(); });
        RecordManager::OnSave();
    }
};

}  // namespace common
