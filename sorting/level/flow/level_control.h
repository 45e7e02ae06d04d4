#pragma once
#include "framework/controllers/control_base.h"
#include "sorting/level/guide/guide_control.h"
#include "sorting/player/ranks/rank_list.h"

namespace sorting {

/// Runs the levels: builds the closet, notices when it is finished, pays, and goes on to the next one.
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
    /// Starts the level again with all things in their baskets, and perhaps with other looks to try on.
    void ReStartLevel();
    void SkipLevel(int level);
    /// Opens the try-out or the shop before a level. Returns false if there is nothing to offer.
    std::function<bool()> offerLooks;
    /// Prevents the player from taking things out or restarting in a treasure level. Testers can switch it off.
    bool isLockRewardButton = true;

    // ---- a level's end

    /// Ends the level. Called when the closet is full, or when the player is content with it.
    void LevelSuccess();
    bool IsGameOver() const { return isGameOver; }

    /// The result of a level. Everything in it has already been paid and saved.
    struct Result {
        int level = 0;
        LevelScore score;
        bool isFirstPass = false;
        int gold = 0;
        int dress = 0;                       ///< the next dress to win; 0: the player has all
        int reachedBefore = 0, reached = 0;  ///< percent towards the dress; at 100 it is won and put on
        RankRise rise;
    };
    const Result& LastResult() const { return result; }
    /// Factor by which a video multiplies the coins.
    int offeredRatio = 1;
    void PayVideo();

    // ---- looks

    void SetClosetSkin() const;
    void SetSceneSkin() const;

    /// Shows an ad between two levels, but not before the first one is completed.
    void ShowInsert();
    /// Whether enough time has passed since the last ad. If so, the time starts again from 0.
    bool CheckInsertTime();
    /// Asks the player for a rating, but only once. Call it after a success.
    void AskForRating() const;
    /// Called when the player taps during the celebration: the doors of the closet close at once.
    void HurryEnd() { isHurried = true; }

private:
    void BuildLevel();
    void OnBoardChanged();
    /// Shows a look that the player has just received.
    void OnNewLook(int look);
    void Pay();
    void AdvanceDress(int percent);
    Task<> End();
    void RestartGameTime();

    Result result;
    float gameTime = 0;  ///< seconds since the last ad
    bool isHurried = false;
    bool isGameOver = false;
    TaskScope tasks;
};

}  // namespace sorting
