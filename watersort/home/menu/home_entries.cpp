/*
 * Runs the buttons of the home screen that features add through HomeEntryList, and the jar of
 * coins. OnCreate hides the template's buttons, collects the entries that have a button in this
 * layout and starts a refresh every second. RefreshEntries shows, words and badges the buttons,
 * while Refresh also tells the visible entries that the home screen has opened. ShowGuide leads
 * the player to a new feature, and wasGuided keeps it from starting again after a guide or a
 * press.
 */
#include "watersort/home/menu/home_entries.h"

#include "common/base/utility_ways.h"
#include "engine/ui/animation.h"
#include "engine/ui/text.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/level/guides/force_guide.h"
#include "watersort/player/jar/save_port.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/notices/home_pop_ups.h"

#include <algorithm>

namespace watersort {

namespace {
constexpr std::string_view jarScreen = "SavePortUI";
}

void HomeEntries::InitializeComponent() {
    jar = Get<Animation>("imgSavePortIcon");
    AddClick(Get<Button>("btnSavePort"), Bind<&HomeEntries::OpenJar>(this));
}

/// Hides everything in the template that belongs to features missing in this build.
void HomeEntries::OnCreate() {
    for (const std::string_view column : {"objLeft", "objRightLayout"})
        for (const auto& button : Get(column)->Children()) button->SetActive(false);
    Get("objCompetition")->SetActive(false);
    for (const Owned<HomeEntry>& entry : HomeEntryList::Instance().All()) {
        if (!sceneObject->FindBelow(entry->names.button)) continue;  // the second layout lacks some
        // These are plain pointers to entries that HomeEntryList owns, so the list must keep them
        // alive as long as this object uses them.
        entries.push_back(entry.get());
        // The pointer is copied into the delegate, because the loop variable is gone by the time
        // the button is pressed.
        const Delegate<void()> press(this, [this, pressed = entry.get()] { Press(*pressed); });
        AddClick(Get<Button>(entry->names.button), press);
    }
    tasks.Run(&HomeEntries::RefreshEverySecond, this);
}

Task<> HomeEntries::RefreshEverySecond() {
    for (;;) {
        co_await RealSeconds(1);
        RefreshEntries();
    }
}

void HomeEntries::Refresh() {
    RefreshSavePortCoinShow();
    RefreshEntries();
    // Comes after RefreshEntries, which decides which buttons are active. The refresh every second
    // skips this step, so OnHomeOpened can reset things that belong to one visit, as H5Entry does
    // with isGuiding.
    for (HomeEntry* entry : entries)
        if (const Ref<Object> button = Get(entry->names.button); button->IsActive()) entry->OnHomeOpened(*button.Get());
}

void HomeEntries::RefreshEntries() {
    for (HomeEntry* entry : entries) {
        const HomeEntry::Names& names = entry->names;
        const bool isShown = entry->IsShown();
        Get(names.button)->SetActive(isShown);
        // A hidden entry isn't asked for its words or badge. An empty name below means that the
        // button has no such part.
        if (!isShown) continue;
        if (!names.words.empty()) Get<Text>(names.words)->SetWords(entry->Words());
        if (!names.badge.empty()) Get(names.badge)->SetActive(entry->HasBadge());
    }
}

void HomeEntries::Press(HomeEntry& entry) {
    // A press on any entry counts as guidance, so ShowGuide won't start a guide afterwards.
    wasGuided = true;
    ForceGuideCtrl::Instance().CloseForceGuideUI();
    entry.OnPressed();
}

// ---- guides to new features

bool HomeEntries::ShowGuide() {
    constexpr float handBelow = 100, wordsBelow = 430, finger = 80, edge = 24;
    if (UIModule::GetUI<ForceGuideUI>()) return true;
    const auto guided =
        std::ranges::find_if(entries, [](HomeEntry* each) { return each->IsShown() && each->IsGuided(); });
    // The order matters: wasGuided is set only if some entry wants a guide. Otherwise a feature
    // that is unlocked later would find its turn already used up.
    if (guided == entries.end() || std::exchange(wasGuided, true)) return false;
    HomeEntry& entry = **guided;
    Object& button = *Get(entry.names.button).Get();
    // Paired with the call that passes false in the callback below, so an entry can undo there
    // what it changed for the guide.
    entry.OnGuide(button, true);
    ForceGuideCtrl& guide = ForceGuideCtrl::Instance();
    guide.Show(button, {.size = button.transform.Size() + Vec2(edge), .maskAphaV = .7f},
               {&button, [&] { entry.OnGuide(button, false); }});
    // The button is at the edge of the screen, its text in the middle. The hand must stay on the screen.
    const Vec2 place(sceneObject->transform.ToLocal(button.transform.WorldPosition()));
    if (const std::string text = entry.GuideWords(); !text.empty())
        guide.SetGuideTexShow(text, {-place.x, -wordsBelow});
    // The space between the button and the lower edge, less 80 for the finger. A button 150 above
    // the edge leaves 70, so the hand sits 70 below it; at 400 the limit of 100 applies, and at 50
    // the result is negative and the hand stays level with the button.
    const float room = place.y - sceneObject->transform.Rect().min.y - finger;
    guide.SetHandRectPos({0, -std::clamp(room, 0.f, handBelow)});
    return true;
}

void HomeEntries::PointAt(std::string_view button) {
    const auto entry = std::ranges::find(entries, button, [](HomeEntry* each) { return each->names.button; });
    // An unknown button, or an entry without a hand, is ignored.
    if (entry == entries.end() || (*entry)->names.hand.empty()) return;
    Get((*entry)->names.hand)->SetActive(true);
}

// ---- the jar

void HomeEntries::RefreshSavePortCoinShow() {
    // The jar needs both an unlocked feature and a registered screen, since OpenJar opens that
    // screen without a further check.
    Get("btnSavePort")->SetActive(SavePort::IsUnlockSavePort() && Screens::Find(jarScreen));
    const bool isFull = SavePort::SavePortIsFill();
    Get<Text>("texSavePortCoin")->SetWords(std::to_string(SavePort::CurSavePortCoinNum()));
    Get("texSavePortCoin")->SetActive(!isFull);
    Get("texFill")->SetActive(isFull);
    SetSprite(Get<Image>("imgSavePortIcon"), SavePort::Picture());
}

void HomeEntries::OpenJar() { UIModule::Open(jarScreen); }

void HomeEntries::CheckSavePortShake() {
    const LevelControl& levels = LevelControl::Instance();
    const HomePopUps& popUps = HomePopUps::Instance();
    // The jar shakes when it is full, and holds still while pop-ups wait or show, so as not to
    // compete with them.
    if (!SavePort::SavePortIsFill() || popUps.IsWaiting() || popUps.IsShowing() || jar->IsPlaying()) return;
    // A reference, so that the assignment below updates the level data and not a copy.
    int64_t& lastTime = levels.Data().SavePortShakeStartTimeSpan;
    const int64_t now = UtilityWays::GetCurTimeSpan(), rest = Setting().SavePortShakeCD;
    // If the clock was set back, the last time lies in the future and the difference is negative.
    // Without this case the jar would stay still until the clock had caught up.
    const bool isClockSetBack = now < lastTime;
    // The setting is multiplied by 1000 to match the clock's unit: a value of 30 means a pause of
    // 30000.
    if (!isClockSetBack && now - lastTime < rest * 1000) return;
    lastTime = now;
    jar->Play();
}

}  // namespace watersort
