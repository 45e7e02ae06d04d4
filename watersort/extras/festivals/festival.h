#pragma once
#include "engine/core/delegate.h"
#include "watersort/base/level_tables/lazy_level_table.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/extras/festivals/festival_data.h"
#include "watersort/player/items/item_config.h"
#include "watersort/player/levels/activity_names.h"
#include "watersort/player/levels/level_mode.h"
#include "watersort/player/notices/pop_ui_type.h"

#include <string>
#include <string_view>
#include <vector>

namespace watersort {

/// Describes one festival, such as New Year: its dates, rewards, levels and screens.
struct FestivalKind {
    LevelModelType mode;
    ActivityLevelType activity;
    SpecialLvManager& (*saved)();
    bool CurProcessData::* isOpen;
    std::vector<int> SettingConfig::*noticeDate, SettingConfig::*startDate, SettingConfig::*endDate;
    std::vector<int> SettingConfig::*rewards, SettingConfig::*skins, SettingConfig::*reportIndexs;
    int firstRow;                              ///< table row of the festival's first level; the second one follows it
    int SettingConfig::* showLevel = nullptr;  ///< the level from which players see the festival; nullptr: all see it
    std::string_view cupLevelName, bgLevelName;
    PopUIType activityUI, noticeUI;
    std::string_view wonScreen;
};

/// An event on some days of the year, such as New Year. It has two levels that each win a skin, and gifts on three
/// different days.
class Festival : public LevelMode {
public:
    explicit Festival(const FestivalKind& kind)
        : LevelMode(kind.mode, {.hasExitButton = true, .won = kind.wonScreen, .usedUp = "GameFailUI"}), kind(kind) {}
    static Festival& NewYear();
    static Festival& Valentine();
    static void AddAll();

    // ---- when

    enum class Phase { Away, Announced, Running };
    Phase CurPhase() const;
    /// Returns the seconds until the festival begins or, once it runs, until it ends.
    int NoticeTime() const;
    /// Returns the first and the last day of the festival as a text, like "2026.12.29—2027.1.10".
    std::string Dates() const;
    void NoteNotice() { Data().isHaveAutoPopNotice = true; }

    // ---- its levels: one wins a tube, the other a background

    bool isCupLevel = true;  ///< whether the current or last played level wins the tube skin, not the background
    bool IsWon(bool cupLevel) const { return cupLevel ? Data().isComCupLevel : Data().isComBgLevel; }
    std::string SkinName(bool cupLevel) const;
    void Play(bool cupLevel);
    /// Marks the level as won and gives the player its skin. Returns the ID of the skin.
    int TakeSkin();

    // ---- a gift for each visit

    struct Gift {
        ItemType type = ItemType::Coin;
        int amount = 0;
    };
    std::vector<Gift> Gifts() const;
    int LoadGetRewardNum() const { return Data().loadGetRewardDay; }
    /// Whether the player can take a gift of the festival now. There is one per day.
    bool CheckIsCanGetLoadReward() const;
    /// Gives the player today's gift, or twice its amount if `isDoubled`. Does nothing if it was already taken.
    void GetCurLoadReward(bool isDoubled);
    void OnDoubleVideo(bool isWatched);
    /// Called when the player has taken a gift.
    Delegate<void()> onGiftTaken;

    // ---- as a mode

    void OnInit() override;
    const LevelConfig* GetModelLevelConfig() const override;
    int GetLevelReportIndex() const override;
    std::string Title() const override;
    std::string Subtitle() const override;
    SavedBoard* KeptBoard() const override { return &Data().board; }
    void CheckModelUnlock() override;

    const FestivalKind& kind;

private:
    SpecialLevelData& Data() const { return kind.saved().data; }
    bool HasGiftLeft() const;
    void ReportModelStart() override;
    void OnLeave() override;
    /// Resets the progress if the festival has moved to other dates, so that everything can be won again.
    void BeginAnew();
    void ReportIfComplete() const;

    LazyLevelTable levels{"FestivalLevelConfig"};
};

}  // namespace watersort
