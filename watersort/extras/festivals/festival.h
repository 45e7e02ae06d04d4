#pragma once
#include "engine/core/delegate.h"
#include "watersort/base/level_tables/late_levels.h"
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

/// What one festival has of its own.
struct FestivalKind {
    LevelModelType mode;
    ActivityLevelType activity;
    SpecialLvManager& (*saved)();
    bool CurProcessData::* isOpen;
    std::vector<int> SettingConfig::*noticeDate, SettingConfig::*startDate, SettingConfig::*endDate;
    std::vector<int> SettingConfig::*rewards, SettingConfig::*skins, SettingConfig::*reportIndexs;
    int firstRow;                              ///< of its two levels
    int SettingConfig::* showLevel = nullptr;  ///< from that level on; none: for everybody
    std::string_view cupLevelName, bgLevelName;
    PopUIType activityUI, noticeUI;
    std::string_view wonScreen;
};

/// Some days a year in which two levels win a skin each, and each of three visits brings a gift.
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
    /// Seconds until it begins, or ends.
    int NoticeTime() const;
    /// "2026.12.29—2027.1.10"
    std::string Dates() const;
    void NoteNotice() { Data().isHaveAutoPopNotice = true; }

    // ---- its levels: one wins a tube, the other a background

    bool isCupLevel = true;  ///< of the two, the one that is played or was played last
    bool IsWon(bool cupLevel) const { return cupLevel ? Data().isComCupLevel : Data().isComBgLevel; }
    std::string SkinName(bool cupLevel) const;
    void Play(bool cupLevel);
    /// The level is won: the skin that it brings is the player's.
    int TakeSkin();

    // ---- a gift for each visit

    struct Gift {
        ItemType type = ItemType::Coin;
        int amount = 0;
    };
    std::vector<Gift> Gifts() const;
    int LoadGetRewardNum() const { return Data().loadGetRewardDay; }
    /// One a day is offered.
    bool CheckIsCanGetLoadReward() const;
    /// Takes it. Nothing happens when the player has had that of today.
    void GetCurLoadReward(bool isDoubled);
    void OnDoubleVideo(bool isWatched);
    /// The player has taken one.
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
    /// Its days have moved to another year, and all can be won again.
    void BeginAnew();
    void ReportIfComplete() const;

    LateLevels levels{"FestivalLevelConfig"};
};

}  // namespace watersort
