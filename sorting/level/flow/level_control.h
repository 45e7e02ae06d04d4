#pragma once
#include "framework/controllers/control_base.h"
#include "sorting/level/guide/guide_control.h"
#include "sorting/player/ranks/rank_list.h"

namespace sorting {

/// Runs the levels: builds the closet, ends the level when everything is put away, gives the rewards, and continues
/// with the next level.
class LevelControl : public ControlBase<LevelControl>, public IControl {
public:
    void OnInit() override;
    void Updata(float seconds, float realSeconds) override { gameTime += seconds; }
    void OnDispose() override;

    enum class LevelState { inGame, Settle, Shop, None };
    LevelState levelState = LevelState::None;

    // ---- from level to level

    /// Builds the current level and, if there are new skins to try or buy, opens that offer above it.
    void StartGameCheckSkinUI();
    void StartLevel();
    /// Restarts the current level with all things in their baskets. The player may get other skins to try on.
    void ReStartLevel();
    void SkipLevel(int level);
    /// Called by StartGameCheckSkinUI() to let the player try or buy new skins. Returns false if there is nothing to
    /// offer.
    std::function<bool()> offerLooks;
    /// Prevents the player from taking things out or restarting in a treasure level. Testers can switch it off.
    bool isLockRewardButton = true;

    // ---- a level's end

    /// Ends the level and gives the rewards. Called when everything is put away, or when the player chooses to finish
    /// earlier.
    void LevelSuccess();
    bool IsGameOver() const { return isGameOver; }

    /// The result of a level. The player has already received these rewards, and they are saved.
    struct Result {
        int level = 0;
        LevelScore score;
        bool isFirstPass = false;
        int gold = 0;
        int dress = 0;                       ///< id of the next skin to win; 0: the player has won them all
        int reachedBefore = 0, reached = 0;  ///< percent towards the next skin, before and after the level; 100: won
        RankRise rise;
    };
    const Result& LastResult() const { return result; }
    /// Factor by which the level's coins are multiplied if the player watches a video.
    int offeredRatio = 1;
    void PayVideo();

    // ---- looks

    void SetClosetSkin() const;
    void SetSceneSkin() const;

    /// Shows an ad between two levels, but not before the first one is completed.
    void ShowInsert();
    /// Returns whether enough time has passed since the last ad to show another one, and if so, restarts the timer.
    bool CheckInsertTime();
    /// Asks the player to rate the game, unless they have been asked before. Call it after a success.
    void AskForRating() const;
    /// Closes the closet's doors without waiting for the end of the celebration. Called when the player taps during it.
    void HurryEnd() { isHurried = true; }

private:
    void BuildLevel();
    void OnBoardChanged();
    /// Called when the player has received a skin: shows it in the current level.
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
