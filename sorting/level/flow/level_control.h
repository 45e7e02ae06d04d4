#pragma once
#include "framework/controllers/control_base.h"
#include "sorting/level/guide/guide_control.h"
#include "sorting/player/ranks/rank_list.h"

namespace sorting {

/// Leads through a level: builds its closet, sees when it is finished, pays, and goes on to the next one.
class LevelControl : public ControlBase<LevelControl>, public IControl {
public:
    void OnInit() override;
    void Updata(float seconds, float realSeconds) override { gameTime += seconds; }
    void OnDispose() override;

    enum class LevelState { inGame, Settle, Shop, None };
    LevelState levelState = LevelState::None;

    // ---- from level to level

    /// Builds the level. New looks are offered over it, if there are any.
    void StartGameCheckSkinUI();
    void StartLevel();
    /// With everything in its basket, and perhaps other looks to try on.
    void ReStartLevel();
    void SkipLevel(int level);
    /// Opens what is to be seen before a level: true when there is something.
    std::function<bool()> offersLooks;
    /// A treasure is put away once: nothing is taken out of it again. Testers may.
    bool isLockRewardButton = true;

    // ---- a level's end

    /// The closet is full, or the player is content with it.
    void LevelSuccess();
    bool IsGameOver() const { return isGameOver; }

    /// What was won; paid and saved by then.
    struct Result {
        int level = 0;
        LevelScore score;
        bool isFirstPass = false;
        int gold = 0;
        int dress = 0;                       ///< the next one; 0: the player has all
        int reachedBefore = 0, reached = 0;  ///< percent of it; at 100 he wears it
        RankRise rise;
    };
    const Result& LastResult() const { return result; }
    /// So many times the coins are won for a video.
    int offeredRatio = 1;
    void PayVideo();

    // ---- looks

    void SetClosetSkin() const;
    void SetSceneSkin() const;

    /// An ad between two levels, from the second level on.
    void ShowInsert();
    /// Whether the last one is so long ago that another is due. Then the time begins anew.
    bool CheckInsertTime();
    /// Once, on an evening that went well.
    void AskForRating() const;
    /// Whoever taps has looked at the tidy closet long enough: its doors close.
    void HurryEnd() { isHurried = true; }

private:
    void BuildLevel();
    void OnBoardChanged();
    /// The player has got one, and wears it.
    void OnNewLook(int look);
    void Pay();
    void AdvanceDress(int percent);
    Task<> End();
    void RestartGameTime();

    Result result;
    float gameTime = 0;  ///< since the last ad
    bool isHurried = false;
    bool isGameOver = false;
    TaskScope tasks;
};

}  // namespace sorting
