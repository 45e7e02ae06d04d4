#pragma once
#include "engine/core/describe.h"
#include "framework/controllers/control_base.h"
#include "framework/data/record_manager.h"
#include "watersort/extras/web_game/h5_game_entry.h"
#include "watersort/home/menu/home_entry.h"

namespace watersort {

struct H5GaneEntryData {
    bool isUnlockH5Enter = false;       ///< the player has opened the web game
    bool havePopH5UnlockPopUI = false;  ///< the player has been invited
    int curCulTipGuideLv = 0;           ///< levels won since the player was last invited
};
DESCRIBE(H5GaneEntryData, isUnlockH5Enter, havePopH5UnlockPopUI, curCulTipGuideLv)

class H5GaneEntryManager : public RecordManager<H5GaneEntryData> {
public:
    H5GaneEntryManager() : RecordManager("H5GaneEntryManager") {}
};

/// Opens games on web pages, in the player's browser. Operators decide which games, from which level on, and how often
/// the player is reminded. Without an address, none of this is visible.
class H5GaneEntryControl : public ControlBase<H5GaneEntryControl>, public IControl {
public:
    void OnInit() override;

    H5GameEntry entry;
    /// Whether the button that opens the web game is visible on the home screen.
    bool IsShown() const;
    /// Whether the player was invited during this visit to the home screen. Reports distinguish such players from those
    /// who open the web game by themselves.
    bool isGuiding = false;

    void EnterH5GameEntry();
    void EnterH5GameCenterEntry() const;

    /// Called when the invitation to the web game is shown. Restarts the count of levels until the next reminder.
    void NoteInvitation();

private:
    void CountLevel();
    static H5GaneEntryData& Data();
    bool Visit(const std::string& address) const;
};

class H5Entry : public HomeEntry {
public:
    H5Entry() : HomeEntry({.button = "btnH5GameEntry", .words = "texH5GameName", .hand = "objH5Guide"}) {}

    bool IsShown() override { return H5GaneEntryControl::Instance().IsShown(); }
    std::string Words() override;
    void OnHomeOpened(Object& button) override;
    void OnPressed() override { H5GaneEntryControl::Instance().EnterH5GameEntry(); }
};

}  // namespace watersort
