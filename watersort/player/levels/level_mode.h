#pragma once
#include "engine/scene/object.h"
#include "watersort/base/level_tables/level_config.h"
#include "watersort/player/levels/level_model_type.h"
#include "watersort/player/levels/saved_board.h"
#include "watersort/player/notices/page_type.h"

#include <array>
#include <optional>
#include <string>
#include <string_view>

namespace watersort {

/// Where a level is left for. `PlayOn` is the next one of the same mode, or a lost one again.
enum class LevelExit { Home, Ranks, PlayOn };

/// A way of playing levels: which board comes next, and what its end means. ARCHITECTURE.md tells how one is made.
class LevelMode : public Tracked {
public:
    explicit LevelMode(LevelModelType type) : levelModelType(type) {}

    const LevelModelType levelModelType;
    bool isInModelState = false;  ///< it is the running one

    /// The tables and the saved data are there.
    virtual void OnInit() { isInterrupted = HasKeptBoard(); }

    // ---- the level that is to be played

    /// None when there is nothing to play.
    virtual const LevelConfig* GetModelLevelConfig() const = 0;
    /// Its number in reports and in lists of levels.
    virtual int GetLevelReportIndex() const = 0;
    /// How many times its row has come round; that deals other colours and another order of tubes.
    virtual int CurCirMixParam() const { return 0; }
    virtual bool IsMaskLevel() const { return false; }
    /// Among which a level that comes round again is dealt anew.
    virtual int Colours() const;
    /// Pours are counted, and end the level when they are used up.
    virtual bool CountsSteps() const { return true; }
    /// The bench below the level offers help.
    virtual bool HasProps() const { return true; }

    // ---- a board that is wanted again

    /// Where it keeps its board while a level is played, as a part of its record. None: a break ends its levels.
    virtual SavedBoard* KeptBoard() const { return nullptr; }

    /// A board that was left half played. It is given once.
    virtual std::optional<Board> TakeSavedBoard();
    /// The game ended within a level, which is to go on.
    virtual bool HasSavedBoard() const { return isInterrupted && HasKeptBoard(); }
    /// The board has changed: it may be wanted again after a break.
    virtual void SaveCurLevelCups();

    // ---- a board that never ends

    /// Completed tubes make room for new ones.
    virtual bool IsEndless() const { return false; }
    /// What comes in place of one of them: a tube, sometimes two.
    virtual std::vector<Tube> NextTubes() { return {}; }
    /// A step was taken back, and these have left the board again.
    virtual void TakeBack(const std::vector<Tube>&) {}

    /// In the settings the player can throw the present run away.
    virtual bool OffersNewRun() const { return false; }
    virtual void RestartRun() {}
    /// As they are spoken of: in this level, or in this run.
    virtual int CompletedTubes() const;

    // ---- what is shown of it

    /// Its level has come in on that screen.
    virtual void OnShown(Object&) {}

    /// Two lines above its levels. The second one may be empty.
    virtual std::string Title() const;
    virtual std::string Subtitle() const { return ""; }
    /// Said when the board can't be won any more.
    virtual std::string NoWayTip() const;
    /// It was said.
    virtual void OnStuck() {}
    /// False when the level simply starts anew.
    virtual bool OnRestartPressed() { return false; }
    /// It is left by a button of its own in place of the settings.
    virtual bool HasExitButton() const { return false; }

    /// The screen around its levels.
    virtual std::string_view LevelUI() const { return "MainFunUI"; }
    /// What opens at the end of a level, and when the pours are used up; empty: nothing.
    virtual std::string_view SettleUI() const { return "GameSettleUI"; }
    virtual std::string_view ReliveUI() const { return "GameReliveUI"; }
    virtual std::string_view FailUI() const { return "GameFailUI"; }
    /// Keys of the words on that: what the player may think of, and where he goes if he doesn't want it again.
    virtual std::string_view FailText() const { return "Fail_Tip"; }
    virtual std::string_view LeaveText() const { return "Fail_Home"; }

    // ---- a level is won

    /// Key of the words on the button that leads on.
    virtual std::string_view NextText() const { return "GameSettleUI_Next"; }

    /// Whether it brings coins. `levelUp`: the player has not won it before.
    virtual bool PaysForLevel(bool levelUp) const { return levelUp; }
    /// Its settlement shows how the player rises in the ranks.
    virtual bool HasRanks() const { return true; }
    /// What still ends on the won board must not be kept as that of the next level.
    virtual void ComOneLevel();
    /// The path has grown by a level, which may open this mode.
    virtual void CheckModelUnlock() {}

    // ---- coming and going

    /// Makes it the running mode and shows its level.
    virtual void EnterModel();
    /// `levelUp` tells home that the player has risen.
    virtual void ExitModel(LevelExit exit, bool levelUp);
    void ExitModel_BackHomePage(PageType page, bool levelUp);

protected:
    /// Where the player finds himself at home afterwards.
    virtual PageType HomePage() const { return PageType::HomePage; }
    /// It has been entered.
    virtual void ReportModelStart() {}
    /// The player leaves its level for good.
    virtual void OnLeave() { ForgetBoard(); }
    virtual void ForgetBoard();
    /// Where the player goes from its levels; everything else is closed.
    virtual void OpenHome(PageType page, bool levelUp);

    /// Something of it has changed that the player would miss: it is saved with all else at the end of this frame.
    void SaveState() const;
    bool HasKeptBoard() const { return KeptBoard() && KeptBoard()->level != 0; }
    bool isInterrupted = false;  ///< the last run of the game ended within a level
};

/// All modes by their type. Those that this build does not have are none.
using LevelModes = std::array<Owned<LevelMode>, NamesOf(LevelModelType()).size()>;

}  // namespace watersort
