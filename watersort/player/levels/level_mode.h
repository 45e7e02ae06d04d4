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

/// Where a level is left for. `PlayOn` is the next one of the same mode, or a lost one again.
enum class LevelExit { Home, Ranks, PlayOn };

/// A way of playing levels: which board comes next, and what its end means. ARCHITECTURE.md tells how one is made; most
/// derive from SideMode.
class LevelMode : public Tracked {
public:
    explicit LevelMode(LevelModelType type, const LevelStyle& style = {}) : levelModelType(type), style(style) {}

    const LevelModelType levelModelType;
    const LevelStyle style;
    bool isInModelState = false;  ///< it is the running one

    // ---- its levels

    /// The one that is to be played. None when there is nothing to play.
    virtual const LevelConfig* GetModelLevelConfig() const = 0;
    /// Its number in reports and in lists of levels.
    virtual int GetLevelReportIndex() const = 0;
    /// It is won, and the next one is on. What still ends on the won board must not be kept as that of the next level.
    virtual void ComOneLevel();
    /// Whether that brings coins. `levelUp`: the path has grown by it.
    virtual bool PaysForLevel(bool levelUp) const { return levelUp; }

    /// Colours are hidden until they are on top.
    virtual bool IsMaskLevel() const { return false; }
    /// How many times its row has come round; that deals other colours and another order of tubes.
    virtual int CurCirMixParam() const { return 0; }
    /// Among which a level that comes round again is dealt anew.
    virtual int Colours() const;
    /// None where levels come to an end.
    virtual EndlessBoard* Endless() { return nullptr; }

    /// Around the present level; it derives from MainFunUI.
    virtual std::string_view Screen() const { return style.level; }

    // ---- what is said in them

    /// Two lines above its levels. Unless it says otherwise: the pours that are left, where they count, and nothing.
    virtual std::string Title() const;
    virtual std::string Subtitle() const { return ""; }
    /// When the board can't be won any more.
    virtual std::string NoWayTip() const;
    /// It was said.
    virtual void OnStuck() {}

    // ---- a board that is wanted again

    /// Where it keeps its board while a level is played, as a part of its record. None: a break ends its levels.
    virtual SavedBoard* KeptBoard() const { return nullptr; }
    /// The game ended within a level, which is to go on.
    virtual bool HasSavedBoard() const { return isInterrupted && HasKeptBoard(); }
    /// A board that was left half played. It is given once.
    virtual std::optional<Board> TakeSavedBoard();
    /// The board has changed: it may be wanted again after a break.
    virtual void SaveCurLevelCups();

    // ---- coming and going

    /// The tables and the saved data are there.
    virtual void OnInit() { isInterrupted = HasKeptBoard(); }
    /// The path has grown by a level, which may open this mode.
    virtual void CheckModelUnlock() {}
    /// Makes it the running mode and shows its level.
    virtual void EnterModel();
    /// `levelUp` tells home that the player has risen.
    virtual void ExitModel(LevelExit exit, bool levelUp);
    void ExitModel_BackHomePage(PageType page, bool levelUp);

protected:
    /// It has been entered.
    virtual void ReportModelStart() {}
    /// The player leaves its level for good.
    virtual void OnLeave() { ForgetBoard(); }
    /// Where the player finds himself at home afterwards.
    virtual PageType HomePage() const { return PageType::HomePage; }
    /// Where the player goes from its levels; everything else is closed.
    virtual void OpenHome(PageType page, bool levelUp);

    /// Something of it has changed that the player would miss: it is saved with all else at the end of this frame.
    void SaveState() const;
    void ForgetBoard();
    /// Other levels come under the same numbers. They have no part in what was kept of these, or given for them.
    void ForgetLevels();
    bool HasKeptBoard() const { return KeptBoard() && KeptBoard()->level != 0; }
    bool isInterrupted = false;  ///< the last run of the game ended within a level
};

}  // namespace watersort
