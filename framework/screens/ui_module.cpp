/*
 * Takes screens from the request to open them to their removal. Open puts a screen into `open` at
 * once, and OpenSequence then loads, binds, refreshes and animates it over several frames. Close
 * moves it to `closing`, where CloseSequence animates it, destroys its object and hands the screen
 * to ClosedScreens. The lists own the screens, so a screen must be in one of them, or held by the
 * caller, while its code runs. That code may close the screen or end the module, which is why both
 * are checked again after such calls.
 */
#include "framework/screens/ui_module.h"

#include "engine/scene/template.h"
#include "engine/scene/world.h"
#include "engine/ui/input_block.h"
#include "framework/language/lang_module.h"
#include "framework/language/ui_lang.h"
#include "framework/log/c_log.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/resources/asset_bundle_manager.h"

#include <algorithm>
#include <exception>
#include <functional>
#include <optional>
#include <ranges>

namespace framework {

namespace {
/// Keeps closed screens until the end of the frame, since their code may still be running.
class ClosedScreens : public Single<ClosedScreens> {
public:
    void Add(Owned<BaseUI> screen) {
        // The first screen starts the task, and those added before the frame ends share it.
        if (screens.empty()) tasks.Run(&ClosedScreens::Empty, this);
        screens.push_back(std::move(screen));
    }

private:
    Task<> Empty() {
        co_await EndOfFrame();
        // Empties the list before the screens are destroyed, so that a screen added by a
        // destructor starts a new task and doesn't change the vector being cleared.
        std::exchange(screens, {}).clear();
    }
    std::vector<Owned<BaseUI>> screens;
    TaskScope tasks;
};
}  // namespace

// ---- the interface

UIModule& UIModule::Instance() { return GameFrameEntry::GetModule<UIModule>(); }

void UIModule::Init() {
    if (!IsInit) {
        Canvas& made = Canvas::CreateRoot("GFUICanvas");
        canvas = &made.object;
        canvas->Get<CanvasScaler>()->showsAll = true;
        canvas->Get<CanvasScaler>()->Fit();
        UICamera = canvas->GetFirst<Camera>();
        World::Instance().Keep(*canvas.Get());
        UIRoot = &Template::Get("ui/UIRoot").Instantiate(canvas.Get());
        loading = UIRoot->Find("Loading");
        LangModule::Changed().Add(Bind<&UIModule::RefreshLang>(this));
    }
    Ready();
}

Object& UIModule::GetUINode(std::string_view name) {
    // A remembered layer counts only while its object exists; otherwise it is searched for again.
    if (const auto known = layers.find(name); known != layers.end() && known->second) return *known->second.Get();
    Object* node = UIRoot ? UIRoot->Find(name) : nullptr;
    if (!node) {
        CLog::Error("未找到UI节点:" + std::string(name));
        node = canvas.Get();
    }
    // The canvas is remembered for a wrong name too, so the error is logged once and not at each
    // request.
    layers[std::string(name)] = node;
    return *node;
}

void UIModule::RefreshLang() {
    if (!canvas) return;
    for (IUILang* each : canvas->GetAll<IUILang>() | std::views::reverse) each->Refresh();
}

void UIModule::Shutdown() {
    // Both lists are emptied before any screen is disposed of, each in its turn, so a Close called
    // from Dispose finds nothing to take out of `open`. Unlike Leave, this calls no CloseBefore.
    for (auto* screens : {&open, &closing})
        for (Owned<BaseUI>& screen : std::exchange(*screens, {})) {
            screen->isClosing = true;
            screen->opening.Close();
            screen->tasks.Close();
            screen->holds.clear();
            screen->Try([&] { screen->Dispose(); });
            screen->Vanish();
            ClosedScreens::Instance().Add(std::move(screen));
        }
    // Ends the running CloseSequence tasks, which refer to screens that are no longer in
    // `closing`.
    tasks.Cancel();
    layers.clear();
    if (canvas) canvas->Destroy();
}

// ---- which screens are open

const std::vector<Owned<BaseUI>>& UIModule::OpenScreens() {
    // Without the module there are no open screens: lookups then find nothing, and the closing
    // functions do nothing.
    static const std::vector<Owned<BaseUI>> none;
    const UIModule* module = GameFrameEntry::HaveModule<UIModule>();
    return module ? module->open : none;
}

BaseUI* UIModule::Find(std::type_index type) {
    for (const Owned<BaseUI>& screen : OpenScreens())
        if (screen->kind->type == type) return screen.get();
    return nullptr;
}

BaseUI* UIModule::GetUI(std::string_view name) {
    for (const Owned<BaseUI>& screen : OpenScreens())
        if (screen->kind->path == name || screen->kind->Name() == name) return screen.get();
    return nullptr;
}

std::vector<BaseUI*> UIModule::UIList() {
    std::vector<BaseUI*> screens;
    for (const Owned<BaseUI>& screen : OpenScreens()) screens.push_back(screen.get());
    return screens;
}

// ---- opening

BaseUI* UIModule::Open(std::string_view name, Args args) {
    if (const ScreenKind* kind = Screens::Find(name)) return &Instance().Open(*kind, std::move(args));
    CLog::Error(fmt::format("no screen '{}' is registered", name));
    return nullptr;
}

BaseUI& UIModule::Open(const ScreenKind& kind, Args args) {
    // A screen that is playing its closing animation has left `open`, so opening its class again
    // makes a second object beside it.
    if (BaseUI* screen = Find(kind.type)) return *screen;
    BaseUI& screen = *open.emplace_back(kind.make());
    // Searches through `open` read `kind` of each screen, so it must be set before any other code
    // can run.
    screen.kind = &kind;
    screen.args = std::move(args);
    RefreshLoading();
    screen.opening.Run(&UIModule::OpenSequence, this, std::ref(screen));
    return screen;
}

/// Closing the screen cancels this task.
Task<> UIModule::OpenSequence(BaseUI& screen) {
    // Blocks input, since a tap could open another screen above or below this one. Messages cover nothing.
    std::optional<InputBlock> block;
    if (screen.UINode != EUINode::UIMessage) block.emplace();
    // A screen can be requested before Init has made the canvas and the layers that are needed
    // below.
    co_await Until([this] { return IsInit; });
    screen.bundle = co_await AssetBundleManager::Instance().Load("ui/" + screen.UIPath() + ".prefab");
    if (!screen.bundle) {
        // Close also ends this task through Leave, so nothing but the return may follow.
        Close(screen);
        co_return;
    }
    // Waits until screens that were closed to make room for this one are gone.
    co_await NextFrame();
    co_await NextFrame();

    Object& object = *screen.bundle->Instantiate(&GetUINode(ToName(screen.UINode)), false);
    object.transform.FillParent();
    screen.BindObject(object);
    block.reset();
    // BindObject runs the screen's own code, which may have closed it. The same holds for the
    // checks after Refresh and after the animation.
    if (screen.isClosing) co_return;
    RefreshLoading();
    ApplyWindowOrder(screen);
    screen.Try([&] { screen.Refresh(); });
    if (screen.isClosing) co_return;

    // An animation that fails is only reported: the screen is open anyway, so OpenLater and the
    // message still follow.
    try {
        if (screen.OpenAnim == EUIAnim::Customize)
            co_await screen.OpenAnimCustomize();
        else
            co_await UIAnim(&object, screen.OpenAnim);
    } catch (const std::exception& error) {
        screen.Report(error);
    }
    if (screen.isClosing) co_return;
    screen.Try([&] { screen.OpenLater(); });
    if (!screen.isClosing) MsgDispatcher::SendMessage(GlobalEventType::OpenUI, &screen);
}

void UIModule::ApplyWindowOrder(BaseUI& screen) {
    if (screen.UINode != EUINode::UIWindow) return;
    // Builds on the highest index and not on the number of windows: if window 1 of 1 and 2 is
    // closed, the next one gets 3 and still lies on top.
    int highest = 0;
    for (const Owned<BaseUI>& each : open) highest = std::max(highest, each->windowIndex);
    screen.windowIndex = highest + 1;
    Canvas& sheet = screen.sceneObject->GetOrAdd<Canvas>();
    sheet.layer = SortingLayer::UIWindow;
    // If the highest index is 2, the new window gets order 16, or 500 with the wider spacing. That
    // leaves 2 free orders between windows, or 199.
    sheet.order = UIWindowCanvasSortingOrderBy300 ? 100 + 200 * highest : 10 + 3 * highest;
}

// ---- closing

Owned<BaseUI> UIModule::TakeOut(BaseUI& screen) {
    const auto place = std::ranges::find(open, &screen, &Owned<BaseUI>::get);
    // The screen was never open or is closing already, so a second Close ends here.
    if (place == open.end()) return nullptr;
    Owned<BaseUI> taken = std::move(*place);
    open.erase(place);
    // Tells OpenSequence to stop when the screen is closed by code that it has called itself.
    taken->isClosing = true;
    RefreshLoading();
    return taken;
}

void UIModule::RefreshLoading() {
    // BindObject sets `isInstance`, so a screen stops counting as soon as it has its object.
    const auto waits = [](const Owned<BaseUI>& each) { return each->EnableLoading && !each->isInstance; };
    if (loading) loading->SetActive(std::ranges::any_of(open, waits));
}

/// Calls CloseBefore, ends the screen's tasks and invalidates all references to it. Only those taken later are valid,
/// such as that of the "CloseUI" message.
void UIModule::Leave(BaseUI& screen) {
    // A screen closed while its template is loading has nothing to clean up yet. For others this
    // comes first, while their tasks and references still work.
    if (screen.isInstance) screen.Try([&] { screen.CloseBefore(); });
    screen.opening.Close();
    screen.tasks.Close();
    screen.holds.clear();
    screen.InvalidateReferences();
}

void UIModule::Close(BaseUI& screen) {
    const Ref<UIModule> module = GameFrameEntry::HaveModule<UIModule>();
    Owned<BaseUI> taken = module ? module->TakeOut(screen) : nullptr;
    if (!taken) return;
    // The screen needs an owner before Leave calls CloseBefore. If that ends the game, Shutdown
    // finds the screen in `closing` and passes it on, so `screen` stays valid.
    module->closing.push_back(std::move(taken));
    module->Leave(screen);
    if (module) module->tasks.Run(&UIModule::CloseSequence, module.Get(), std::ref(screen));  // else the game has ended
}

Task<> UIModule::CloseSequence(BaseUI& screen) {
    try {
        // Without an object a custom animation has nothing to move. UIAnim then returns at once,
        // as its target is empty.
        if (screen.CloseAnim == EUIAnim::Customize && screen.isInstance)
            co_await screen.CloseAnimCustomize();
        else
            co_await UIAnim(screen.sceneObject, screen.CloseAnim);
    } catch (const std::exception& error) {
        screen.Report(error);
    }
    co_await EndOfFrame();
    if (screen.isInstance) screen.Try([&] { screen.SetVisible(false); });
    if (screen.sceneObject) screen.sceneObject->Destroy();
    screen.Try([&] { screen.Dispose(); });
    co_await EndOfFrame();
    const Ref<UIModule> self(this);
    // The screen is still owned by `closing`, so listeners can use the pointer during the message.
    screen.Try([&] { MsgDispatcher::SendMessage(GlobalEventType::CloseUI, &screen); });
    if (!self) co_return;  // a listener has ended the game

    // Searched for only now, since other screens may have joined or left the list during the
    // waits.
    const auto place = std::ranges::find(closing, &screen, &Owned<BaseUI>::get);
    ClosedScreens::Instance().Add(std::move(*place));
    closing.erase(place);
}

void UIModule::CloseForName(std::string_view name) {
    if (BaseUI* screen = GetUI(name)) Close(*screen);
}

void UIModule::CloseAllBut(const BaseUI* kept) {
    // Works on a copy, since Close changes `open`. Screens that were closed along with another one
    // stay alive until the end of the frame, and Close ignores them.
    const std::vector<BaseUI*> screens = UIList();
    for (BaseUI* screen : std::views::reverse(screens))
        if (screen != kept) Close(*screen);
}

void UIModule::CloseAllNow() {
    const std::vector<BaseUI*> screens = UIList();
    for (BaseUI* screen : std::views::reverse(screens)) {
        // Asked for again each time, since the code of the previous screen may have ended the
        // module.
        UIModule* module = GameFrameEntry::HaveModule<UIModule>();
        Owned<BaseUI> taken = module ? module->TakeOut(*screen) : nullptr;
        if (!taken) continue;
        module->Leave(*screen);
        if (screen->sceneObject) screen->sceneObject->Destroy();
        screen->Try([&] { screen->Dispose(); });
        // `taken` has kept the screen alive through Leave and Dispose; from here ClosedScreens
        // does so until the end of the frame.
        ClosedScreens::Instance().Add(std::move(taken));
    }
}

}  // namespace framework
