#pragma once
#include "engine/core/ref.h"
#include "watersort/base/level_tables/level_config.h"
#include "watersort/player/levels/endless_board.h"
#include "watersort/player/levels/level_model_type.h"
#include "watersort/player/levels/level_style.h"
#include "watersort/player/levels/saved_board.h"
#include "watersort/player/notices/page_type.h"

#include <optional>
#include <string>

namespace watersort {

/// Where the player goes from a level. `PlayOn` starts the next level of the same mode, or repeats a lost one.
enum class LevelExit { Home, Ranks, PlayOn };

/// A game mode: decides which board is played next, and what happens at its end. ARCHITECTURE.md describes how to add
/// one. Most modes derive from SideMode.
class LevelMode : public Tracked {
public:
    explicit LevelMode(LevelModelType type, const LevelStyle& style = {}) : levelModelType(type), style(style) {}

    const LevelModelType levelModelType;
    const LevelStyle style;
    bool isInModelState = false;  ///< whether a level of this mode is being played

    // ---- levels

    /// Returns the level to play, or nullptr if there is none.
    virtual const LevelConfig* GetModelLevelConfig() const = 0;
    /// Returns the number of the current level in reports and in lists of levels.
    virtual int GetLevelReportIndex() const = 0;
    /// Called when the level is won, to move on to the next one. From then on the won board is no longer saved, since
    /// it would be taken for that of the next level.
    virtual void ComOneLevel();
    /// Whether a won level pays coins. `levelUp`: the player has reached a new level of the path with it.
    virtual bool PaysForLevel(bool levelUp) const { return levelUp; }

    /// Whether colours are hidden until they are on top.
    virtual bool IsMaskLevel() const { return false; }
    /// How many times the row of the level was repeated. Repeated levels have other colours and another order of tubes.
    virtual int CurCirMixParam() const { return 0; }
    /// Returns the number of colours that levels can have. Repeated levels replace each colour by another one of these.
    virtual int Colours() const;
    /// Returns the endless board, or nullptr if the levels of this mode have an end.
    virtual EndlessBoard* Endless() { return nullptr; }

    /// Returns the name of the screen for the level, which derives from MainFunUI.
    virtual std::string_view Screen() const { return style.level; }

    // ---- texts

    /// Returns the first line of text above the level, and Subtitle() the second. By default, the first contains the
    /// remaining pours if they are counted, and the second is empty.
    virtual std::string Title() const;
    virtual std::string Subtitle() const { return ""; }
    /// Returns the message for the player when the board can't be won any more.
    virtual std::string NoWayTip() const;
    /// Called when the board can't be won any more, after the player was told so.
    virtual void OnStuck() {}

    // ---- unfinished boards

    /// Returns the part of the mode's record in which unfinished boards are saved, or nullptr if levels can't be
    /// continued after an interruption.
    virtual SavedBoard* KeptBoard() const { return nullptr; }
    /// Whether a level was interrupted and should be continued.
    virtual bool HasSavedBoard() const { return isInterrupted && HasKeptBoard(); }
    /// Returns the unfinished board if there is one to continue. Later calls return nullopt.
    virtual std::optional<Board> TakeSavedBoard();
    /// Saves the board after a change, so that it can be continued after an interruption.
    virtual void SaveCurLevelCups();

    // ---- entering and leaving

    /// Called when the tables and the saved data are loaded.
    virtual void OnInit() { isInterrupted = HasKeptBoard(); }
    /// Called when the player may have reached the level of the path that unlocks this mode.
    virtual void CheckModelUnlock() {}
    /// Makes this the current mode and shows its level.
    virtual void EnterModel();
    /// Leaves the level. `levelUp`: the home screen shows that the player has reached a new level.
    virtual void ExitModel(LevelExit exit, bool levelUp);
    void ExitModel_BackHomePage(PageType page, bool levelUp);

protected:
    /// Reports that the mode was entered.
    virtual void ReportModelStart() {}
    /// Called when the player leaves the level for good.
    virtual void OnLeave() { ForgetBoard(); }
    /// Returns the page at home to which the player returns.
    virtual PageType HomePage() const { return PageType::HomePage; }
    /// Opens home after the player has left the level. All other screens are already closed.
    virtual void OpenHome(PageType page, bool levelUp);

    /// Saves all records at the end of this frame. For changes that the player must not lose.
    void SaveState() const;
    void ForgetBoard();
    /// Deletes the unfinished board and the extra tubes of this mode's levels. Necessary when other levels get the same
    /// numbers.
    void ForgetLevels();
    bool HasKeptBoard() const { return KeptBoard() && KeptBoard()->level != 0; }
    bool isInterrupted = false;  ///< a level was interrupted, because the game was closed or another mode was entered
};

}  // namespace watersort
