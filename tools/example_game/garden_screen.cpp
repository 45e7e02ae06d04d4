/*
 * Builds a menu and a garden screen from XML text held in the code, and draws two debug pages with
 * ImGui. Each screen opens its text first and then finds its widgets by name to attach handlers.
 * In the garden, a button changes the purse through GardenControl, and Show then writes the new
 * amounts. The debug pages hang on a manager kept in the current session, which both AddDebugPages
 * and DrawPages look up.
 */
#include "tools/example_game/garden_screen.h"

#include "engine/debug/debug_windows.h"
#include "engine/scene/template.h"
#include "engine/ui/button.h"
#include "engine/ui/canvas.h"
#include "engine/ui/slider.h"
#include "engine/ui/text.h"
#include "framework/class_name.h"
#include "framework/debugger/debugger_manager.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/settings/global_data.h"
#include "tools/example_game/garden_game.h"

#include <imgui.h>

#include <deque>

namespace example {

namespace {

constexpr std::string_view menu = R"(
<Rect anchor="fill">
  <Image anchor="fill" tint="#F6EFDF"/>
  <Text text="A very small garden" y="300" size="72" color="#4A3B52"/>
  <Button name="btnPlay" style="primary" text="Play"/>
</Rect>)";

// The names are what GardenScreen passes to Find, so rename them in both places. The price on the
// plant button is plain text and doesn't follow GardenControl::price.
constexpr std::string_view garden = R"(
<Rect anchor="fill">
  <Image anchor="fill" tint="#E4F0DC"/>
  <Text name="textPurse" y="500" size="64" color="#4A3B52"/>
  <Text name="textState" y="400" size="40" color="#4A3B52"/>
  <Button name="btnPlant" style="primary" text="Plant: 5 gold" y="180"/>
  <Button name="btnWater" style="secondary" text="Water" y="0"/>
  <Text text="Music" y="-170" size="40" color="#4A3B52"/>
  <Slider name="sliderMusic" w="600" h="40" y="-240" tint="#C9D8BF">
    <Image anchor="fill" tint="#6DA36B"/>
    <Image w="64" h="64" tint="#4A3B52"/>
  </Slider>
  <Button name="btnLeave" style="danger" text="Leave" y="-420"/>
</Rect>)";

class Screen : public Component {
protected:
    // Puts the parsed widgets below this component's own object, which is where Find searches.
    // Call it before any Find.
    void Open(std::string_view xml) { Template::FromText(xml, "Screen")->Instantiate(&object); }
    template <class T>
    T& Find(std::string_view name) const {
        // Both steps are dereferenced directly, so the opened text must contain an element of this
        // name that carries a T.
        return *object.FindBelow(name)->Get<T>();
    }
};

class MenuScreen : public Screen {
    void Created() override {
        Open(menu);
        Find<Button>("btnPlay").clicked.Add(Bind<&MenuScreen::Play>(this));
    }
    void Play() { GameFrameEntry::StartGame("Garden"); }
};

class GardenScreen : public Screen {
    void Created() override {
        Open(garden);
        Find<Button>("btnPlant").clicked.Add(Bind<&GardenScreen::Plant>(this));
        Find<Button>("btnWater").clicked.Add(Bind<&GardenScreen::Water>(this));
        Find<Button>("btnLeave").clicked.Add(Bind<&GardenScreen::Leave>(this));
        // The stored volume goes in before SetMusic is attached, so filling the slider can't write
        // the setting back.
        Find<Slider>("sliderMusic").SetValue(GlobalData::MusicGameVolume.Get());
        Find<Slider>("sliderMusic").changed.Add(Bind<&GardenScreen::SetMusic>(this));
        MsgDispatcher::AddEventListener(GlobalEventType::GamePause, Bind<&GardenScreen::Paused>(this));
        Show();
    }
    void Plant() {
        // Say reports the outcome, while Show runs either way and simply repeats the old amounts
        // after a refusal.
        Say(GardenControl::Instance().Plant() ? "A new flower" : "Not enough gold");
        Show();
    }
    void Water() {
        GardenControl::Instance().Water();
        Show();
    }
    void Leave() { GameFrameEntry::BackToGameGameMenu(); }
    void SetMusic(float volume) { GlobalData::MusicGameVolume.Set(volume); }
    // The first argument is true when the pause begins and false when it ends.
    void Paused(const Args* args) { Say(args->Get<bool>(0) ? "Paused" : "Welcome back"); }

    void Say(std::string words) { Find<Text>("textState").SetWords(std::move(words)); }
    void Show() {
        const Purse& purse = GardenControl::Instance().State();
        Find<Text>("textPurse").SetWords(fmt::format("{} gold, {} flowers", purse.gold, purse.flowers));
    }
};

// Keeps the newest console lines for display. The listener captures this page, so Shutdown has to
// remove it before the page is destroyed.
class LogPage : public IDebuggerWindow {
    void Initialize(const Args&) override {
        listener = Console::Listen([this](const Console::Line& line) {
            // Shares the mutex with OnDraw, so the deque can't change while its lines are being
            // drawn.
            const std::lock_guard lock(mutex);
            lines.push_back(line.text);
            // Each call adds one line, so dropping one is enough: the 201st line pushes out the
            // first.
            if (lines.size() > 200) lines.pop_front();
        });
    }
    void Shutdown() override { Console::StopListening(listener); }
    void OnDraw() override {
        const std::lock_guard lock(mutex);
        // Drawn unformatted, so a percent sign in a logged line is shown as it is and not taken
        // for a placeholder.
        for (const std::string& line : lines) ImGui::TextUnformatted(line.c_str());
    }

    int listener = 0;
    std::mutex mutex;
    std::deque<std::string> lines;
};

class ModulesPage : public IDebuggerWindow {
    void OnDraw() override {
        for (const Ref<GameFrameModule>& module : GameFrameEntry::GetAllModule())
            ImGui::Text("%4d  %s", module->Priority(), ClassName(ClassOf(*module.Get())).c_str());
    }
};

// Ties the manager's Shutdown to its lifetime, so destroying the Pages object also shuts it down.
struct Pages : DebuggerManager {
    ~Pages() { Shutdown(); }
};

void DrawPages() {
    DebuggerWindowGroup& root = Session::Current().Get<Pages>().DebuggerWindowRoot;
    // ImGui wants EndTabBar only after a BeginTabBar that returned true, hence the early return.
    // The same holds for each tab item, where a closed tab is skipped.
    if (!ImGui::BeginTabBar("pages")) return;
    for (const std::string& name : root.GetDebuggerWindowNames()) {
        if (!ImGui::BeginTabItem(name.c_str())) continue;
        // OnDraw goes to the selected window, so the group must first be told which tab is open.
        root.SelectDebuggerWindow(name);
        root.SelectedWindow()->OnDraw();
        ImGui::EndTabItem();
    }
    ImGui::EndTabBar();
}

}  // namespace

void ShowMenu() { Canvas::CreateRoot("Menu").object.Add<MenuScreen>(); }
void ShowGarden() { Canvas::CreateRoot("Garden").object.Add<GardenScreen>(); }

// The pages pass into the manager's ownership, and DrawPages later finds the same manager through
// the session.
void AddDebugPages() {
    Pages& pages = Session::Current().Get<Pages>();
    pages.RegisterDebuggerWindow("Log", Owned<IDebuggerWindow>(new LogPage()));
    pages.RegisterDebuggerWindow("Modules", Owned<IDebuggerWindow>(new ModulesPage()));
    DebugWindows::Instance().Add("Framework", DrawPages);
}

}  // namespace example
