/*
 * Keeps one table row per unlock pop-up and lets a single class serve them all. Add() stores the
 * row and registers the screen; an open pop-up finds its row through the file name of its
 * template.
 */
#include "watersort/home/menu/mode_unlock_ui.h"

#include "engine/core/game_registrations.h"
#include "framework/effects/effect_module.h"
#include "framework/language/lang_module.h"
#include "framework/screens/screens.h"
#include "framework/screens/ui_module.h"
#include "watersort/home/menu/home_menu_ui.h"

#include <algorithm>

namespace watersort {

namespace {
/// Each row exists as long as its screen is registered.
struct UnlockRows : Single<UnlockRows> {
    std::vector<ModeUnlock> rows;
};
constexpr int celebration = 1006;  ///< effect id
}  // namespace

void ModeUnlockUI::Add(const ModeUnlock& row) {
    UnlockRows::Instance().rows.push_back(row);
    // Removes the last row, which is the matching one only if registrations are undone in reverse
    // order.
    GameRegistrations::Instance().Add([] { UnlockRows::Instance().rows.pop_back(); });
    Screens::Register<ModeUnlockUI>("MainMenu/" + std::string(row.screen));
}

const ModeUnlock& ModeUnlockUI::Row() const {
    // Relies on a match: `screen` must equal the file name exactly.
    return *std::ranges::find(UnlockRows::Instance().rows, FilePathHelper::GetFileName(UIPath()), &ModeUnlock::screen);
}

void ModeUnlockUI::OnCreate() {
    MessagePopUp::OnCreate();
    // Runs before words(), so the text can depend on what was just unlocked.
    if (Row().open) Row().open();
    if (Row().words) Get<Text>("texWords")->SetWords(LangModule::Get(Row().words()));
}

void ModeUnlockUI::AfterOpenAnim() {
    MessagePopUp::AfterOpenAnim();
    EffectModule::Show(celebration, {.parent = sceneObject.Get(), .layer = SortingLayer::UITip, .order = 15});
}

void ModeUnlockUI::CloseBefore() {
    // Home may not be open. The buttons are refreshed before the hand points at one of them.
    if (HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>()) {
        home->pages.Refresh();
        home->entries.Refresh();
        home->entries.PointAt(Row().entry);
    }
}

}  // namespace watersort
