/*
 * Plays whole sessions of the screen framework through a Driver, which runs frames, taps, drags
 * and resizes the window. Screens, rows and listeners append words to the shared string steps, and
 * Take returns and empties it, so a test compares the exact order of events. The fixture replaces
 * the template reader, registers the test screens and initializes UIModule, in that order. Tests
 * that shut the framework down must initialize UIModule again before they show another screen.
 */
#include "engine/content/content.h"
#include "engine/debug/driver.h"
#include "engine/scene/template.h"
#include "engine/ui/toggle.h"
#include "framework/language/lang_module.h"
#include "framework/language/ui_lang.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/pause/game_frame_mono.h"
#include "framework/pause/pause_hold.h"
#include "framework/resources/load_helper.h"
#include "framework/scenes/transition_anima.h"
#include "framework/screens/screen.h"
#include "framework/spare/text_gradients.h"

#include <gtest/gtest.h>

namespace framework {
namespace {

std::string steps;
std::string Take() { return std::exchange(steps, {}); }

/// Records which of its hooks are called.
class OrderUI : public BaseUI {
public:
    // whenCreated runs at the end of OnCreate, which lets a test act while the screen is still
    // being made.
    std::function<void(OrderUI&)> whenCreated, whenShown;

    void Refresh() override { steps += "refresh "; }
    void Dispose() override {
        steps += "dispose ";
        BaseUI::Dispose();
    }

private:
    void InitializeComponent() override {
        steps += "bind ";
        btnClose = Get<Button>("btnClose");
    }
    void Initialize() override { steps += "initialize "; }
    void VisibleBefore(bool visible) override { steps += visible ? "show " : "hide "; }
    void InitializeSkin() override { steps += "skin "; }
    void OnCreate() override {
        steps += "create ";
        AddClick(btnClose, Bind<&OrderUI::CloseByHand>(this));
        // The screen doesn't remove this listener itself. Closing has to silence it, or "heard"
        // would turn up in the steps.
        MsgDispatcher::AddEventListener("Rain", Bind<&OrderUI::Hear>(this));
        if (whenCreated) whenCreated(*this);
    }
    void OpenLater() override { steps += "later "; }
    void CloseBefore() override { steps += "leave "; }

    void CloseByHand() {
        // Closing calls CloseBefore at once but must leave the object alive until this handler has
        // returned, since words is used afterwards.
        CloseSelf();
        words += " closed";  // its members still exist
        steps += words + " ";
    }
    void Hear(const Args*) { steps += "heard "; }

    Ref<Button> btnClose;
    std::string words = "by hand";
};

// Screens are looked up by their type, so each number makes a separate screen that can be open
// beside the others.
template <int number>
class WindowUI : public BaseUI {};
class TipUI : public BaseUI {
public:
    TipUI() : BaseUI(EUINode::UITip) {}
};
class LostUI : public BaseUI {};
class PatientUI : public BaseUI {
public:
    PatientUI() { EnableLoading = true; }
};

// The test screens under "ui/Test/" share this template. With several of them open, a test names
// the button by a path such as "OrderUI/btnClose".
constexpr std::string_view screen = R"(<Rect style="screen"><Button name="btnClose" w="200" h="100"/></Rect>)";

struct Ears : Tracked {
    Ears() {
        MsgDispatcher::AddEventListener(GlobalEventType::OpenUI, Bind<&Ears::Opened>(this));
        MsgDispatcher::AddEventListener(GlobalEventType::CloseUI, Bind<&Ears::Closed>(this));
    }
    // A question mark would show that the message came without its screen.
    void Opened(const Args* args) { steps += args->Get<BaseUI*>(0) ? "OpenUI " : "OpenUI? "; }
    void Closed(const Args* args) { steps += args->Get<BaseUI*>(0) ? "CloseUI " : "CloseUI? "; }
};

class ScreensTest : public testing::Test {
protected:
    static void Start() {
        Templates& templates = Templates::Instance();
        // The previous reader is moved aside into packed before the assignment replaces it. Names
        // outside "ui/Test/" still go there, while LostUI gets no text and so can't be loaded.
        templates.read = [packed = templates.read](std::string_view name) -> std::optional<std::string> {
            if (name.starts_with("ui/Test/"))
                return name.ends_with("LostUI") ? std::nullopt : std::optional<std::string>(screen);
            return packed(name);
        };
        Screens::Register<OrderUI>("Test/OrderUI");
        Screens::Register<LostUI>("Test/LostUI");
        Screens::Register<TipUI>("Test/TipUI");
        Screens::Register<PatientUI>("Test/PatientUI");
        Screens::Register<WindowUI<1>>("Test/Window1UI");
        Screens::Register<WindowUI<2>>("Test/Window2UI");
        Screens::Register<WindowUI<3>>("Test/Window3UI");
        Screens::Register<WindowUI<4>>("Test/Window4UI");
        GameFrameEntry::Initialize(GameFrameEntry::GetModule<UIModule>());
    }
    void SetUp() override { steps.clear(); }

    Driver driver{{.start = Start}};
    // Declared after the driver, so that it is made after it and destroyed before it.
    Ears ears;
};

TEST_F(ScreensTest, CallTheirHooksInOrder) {
    // The hooks of a complete start and of a complete end. Refresh is not among the first, because
    // a screen that closes itself in OnCreate skips it.
    const std::string bound = "bind initialize show skin create ", gone = "hide dispose CloseUI ";
    // In the expected steps, a bar separates what happened before the closing from what it caused.
    const struct {
        std::string name;
        std::function<void()> play;
        std::string heard;
    } cases[] = {
        {"opened and closed",
         [&] {
             UIModule::Show<OrderUI>();
             driver.Run(.2);
             steps += "| ";
             UIModule::Close<OrderUI>();
             EXPECT_EQ(UIModule::GetUI<OrderUI>(), nullptr) << "a closed screen must not be found any more";
             // Sent directly after closing, before another frame has run. The screen must already
             // be deaf.
             MsgDispatcher::SendMessage("Rain");
         },
         bound + "refresh later OpenUI | leave " + gone},
        {"closed while loading",
         [&] {
             UIModule::Show<OrderUI>();
             // After one frame the template is not there yet. Nothing was bound or shown, so
             // neither leave nor hide is due, but the end is still announced.
             driver.RunFrames(1);
             UIModule::Close<OrderUI>();
         },
         "dispose CloseUI "},
        {"closed while opening",
         [&] {
             UIModule::Show<OrderUI>().OpenAnim = EUIAnim::FadeIn;
             // The fade is still running at .3, therefore "later" and OpenUI are missing: they
             // wait for the end of the opening animation.
             driver.Run(.3);
             steps += "| ";
             // Takes the last part of the registered name, whereas Open below takes the whole of
             // it.
             UIModule::CloseForName("OrderUI");
         },
         bound + "refresh | leave " + gone},
        {"closed by itself while it is made",
         [&] { UIModule::Show<OrderUI>().whenCreated = [](OrderUI& self) { self.CloseSelf(); }; },
         bound + "leave " + gone},
        {"closed by its own button",
         [&] {
             UIModule::Show<OrderUI>();
             driver.Run(.2);
             steps += "| ";
             driver.Tap("btnClose");
         },
         bound + "refresh later OpenUI | leave by hand closed " + gone},
        {"opened twice",
         [&] {
             OrderUI& first = UIModule::Show<OrderUI>(1, "one");
             // Showing an open screen again returns the same one and doesn't replace its
             // arguments, so the 1 stays and the 2 is dropped.
             EXPECT_EQ(&UIModule::Show<OrderUI>(2), &first);
             driver.Run(.2);
             EXPECT_EQ(UIModule::Open("Test/OrderUI"), &first);
             EXPECT_EQ(first.GetArg<int>(0), 1);
             // Without an index the argument is found by its type, here in second place. An index
             // beyond the list gives the type's empty value.
             EXPECT_EQ(first.GetArg<std::string>(), "one");
             EXPECT_EQ(first.GetArg<int>(5), 0);
             driver.Run(.2);
             steps += "| ";
             // Closes without hiding and without sending CloseUI, so just "leave dispose" follows.
             UIModule::CloseAllNow();
         },
         bound + "refresh later OpenUI | leave dispose "},
        {"without a template",
         [&] {
             UIModule::Show<LostUI>();
             driver.Run(.2);
             EXPECT_EQ(UIModule::GetUI<LostUI>(), nullptr)
                 << "a screen that can't be loaded must not stay registered as open";
             EXPECT_EQ(driver.log.Count("LostUI", Severity::Warning), 1);
         },
         "CloseUI "},
    };
    for (const auto& each : cases) {
        each.play();
        // Gives closing animations time to end, so that the next case starts with no screen left.
        driver.Run(.4);
        EXPECT_EQ(Take(), each.heard) << each.name;
        EXPECT_FALSE(driver.IsShown("btnClose")) << each.name;
    }
}

/// Records the scale of an object in the last frame.
struct Eye : Component {
    Ref<Object> seen;
    // Stays at the last scale seen once the object is gone, so it tells how the screen looked in
    // its final frame. The -1 means that nothing was seen yet.
    float size = -1;
    void LateStep(float) override {
        if (seen) size = seen->transform.Scale().x;
    }
};

TEST_F(ScreensTest, OneThatIsClosedWhileItComesInIsNotSeenAgain) {
    UIModule::Show<OrderUI>().OpenAnim = EUIAnim::ScaleIn;
    UIModule::GetUI<OrderUI>()->CloseAnim = EUIAnim::ScaleOut;
    // Stops in the middle of the opening animation, so that the tap closes a screen that is still
    // growing.
    driver.Run(.2);
    Eye& eye = Object::Create("Eye").Add<Eye>();
    eye.seen = UIModule::GetUI<OrderUI>()->sceneObject;
    driver.Tap("btnClose");
    // Closing goes on from the size reached and must not start at zero.
    EXPECT_GT(eye.size, .5);
    driver.Run(.5);
    EXPECT_FALSE(eye.seen);
    // The last frame showed scale 0. A larger value would mean that the screen flashed up again
    // before it was deleted.
    EXPECT_FLOAT_EQ(eye.size, 0);
}

TEST_F(ScreensTest, NothingIsPressedWhileAnotherScreenIsOnItsWay) {
    UIModule::Show<OrderUI>();
    driver.Run(.2);
    UIModule::Show<WindowUI<1>>();
    // The window is still loading, so the tap must have no effect on the screen that is already
    // open.
    driver.Tap("OrderUI/btnClose");
    EXPECT_TRUE(UIModule::GetUI<OrderUI>());
    driver.Run(.2);
    UIModule::Close<WindowUI<1>>();
    driver.Run(.2);
    UIModule::Show<LostUI>();
    driver.Run(.2);
    driver.Tap("OrderUI/btnClose");
    EXPECT_FALSE(UIModule::GetUI<OrderUI>()) << "a screen that can't be loaded must not delay others";
}

TEST_F(ScreensTest, WindowsComeInFrontOfOthers) {
    // The argument is a null pointer that is never used. It lets the compiler deduce the number,
    // because a lambda's template argument is awkward to give directly.
    const auto open = [&]<int number>(WindowUI<number>*) {
        const Ref<WindowUI<number>> window = &UIModule::Show<WindowUI<number>>();
        driver.Run(.1);
        // The type of window depends on number, so the word template is needed for Get to be read
        // as a template.
        return window->sceneObject->template Get<Canvas>()->order;
    };
    EXPECT_EQ(open((WindowUI<1>*)nullptr), 10);
    EXPECT_EQ(open((WindowUI<2>*)nullptr), 13);
    EXPECT_EQ(open((WindowUI<3>*)nullptr), 16);
    // Leaves a gap between 10 and 16. The next window must not fall into it, whatever step is
    // used.
    UIModule::Close<WindowUI<2>>();
    GameFrameEntry::GetModule<UIModule>().UIWindowCanvasSortingOrderBy300 = true;
    EXPECT_EQ(open((WindowUI<4>*)nullptr), 700) << "the new window must be above the highest one";

    UIModule::Show<TipUI>();
    driver.Run(.1);
    EXPECT_TRUE(driver.Tap("TipUI/btnClose")) << "tips must be above all windows and take taps";
    // Compares the whole list, so the windows must be gone from it at once and not after their
    // animations.
    UIModule::CloseAllExclude<TipUI>();
    EXPECT_EQ(UIModule::UIList(), std::vector<BaseUI*>{UIModule::GetUI<TipUI>()});
}

TEST_F(ScreensTest, StandInAColumnOfTheirOwnWidth) {
    const Object& root = *GameFrameEntry::GetModule<UIModule>().UIRoot.Get();
    const struct {
        int width, height;
        // The column is 1080 units wide in each window. A narrow window makes it taller: 400 by
        // 900 gives 1080 * 900 / 400 = 2430. In a wide one the height stays at 1920, so at 1600 by
        // 900 the column takes 900 * 1080 / 1920, about 506 pixels, in the middle.
        float columnHeight;
    } windows[] = {{540, 960, 1920}, {1600, 900, 1920}, {400, 900, 2430}};
    for (const auto& window : windows) {
        driver.Resize(window.width, window.height);
        driver.RunFrames(1);
        EXPECT_NEAR(root.transform.Width(), 1080, .1);
        EXPECT_NEAR(root.transform.Height(), window.columnHeight, 1);
        EXPECT_NEAR(Canvas::ToScreen(root).x, window.width / 2., 1) << "the screen must be in the middle of the window";
    }
}

TEST_F(ScreensTest, ShowALoadingSignIfEnabled) {
    UIModule::Show<TipUI>();
    // One frame is too short to load a template, so a sign would be visible now if this screen had
    // asked for one.
    driver.RunFrames(1);
    EXPECT_FALSE(driver.IsShown("Loading"));
    UIModule::CloseAllNow();

    const auto show = [&] {
        UIModule::Show<PatientUI>();
        driver.RunFrames(1);
        return driver.IsShown("Loading");
    };
    EXPECT_TRUE(show());
    // Closed while it is still loading, so the sign has to go although the screen was never shown.
    UIModule::Close<PatientUI>();
    driver.RunFrames(1);
    EXPECT_FALSE(driver.IsShown("Loading")) << "no screen is waiting any more";
    EXPECT_TRUE(show());
    driver.Run(.2);
    EXPECT_TRUE(driver.IsShown("PatientUI"));
    EXPECT_FALSE(driver.IsShown("Loading"));
}

struct PausingUI : BaseUI {
    // The hold is requested in the constructor, so the game stops as soon as Show is called and
    // not when the template has arrived.
    PausingUI() { WhileOpen<PauseHold>(); }
};

TEST_F(ScreensTest, StopTheGameOnlyAsLongAsTheyAreOpen) {
    GameFrameMono::Init();
    Screens::Register<PausingUI>("Test/PausingUI");
    const std::pair<std::string, std::function<void()>> ways[] = {
        {"closed", [] { UIModule::Close<PausingUI>(); }},
        {"closed with all others", [] { UIModule::CloseAllNow(); }},
        {"left with the game", [] { GameFrameEntry::Shutdown(); }},
    };
    for (const auto& [way, close] : ways) {
        // With 0 the screen is closed while it is still loading, with .2 after it has been shown.
        for (const double loading : {0., .2}) {
            // One of the ways shuts the framework down, so the module is initialized for each
            // pass.
            GameFrameEntry::Initialize(GameFrameEntry::GetModule<UIModule>());
            UIModule::Show<PausingUI>();
            driver.Run(loading);
            EXPECT_TRUE(GameFrameEntry::IsPauseGame()) << way;
            close();
            // Checked before another frame runs: the game must go on at once, not after the
            // closing animation.
            EXPECT_FALSE(GameFrameEntry::IsPauseGame()) << way;
            driver.Run(.2);
        }
    }
}

TEST_F(ScreensTest, LeaveNothingBehindWithTheirModule) {
    const Ref<OrderUI> open = &UIModule::Show<OrderUI>();
    UIModule::Show<WindowUI<1>>();
    driver.Run(.2);
    // Its closing is still under way when the module goes, so the shutdown meets one open and one
    // leaving screen.
    UIModule::Close<WindowUI<1>>();
    Take();
    GameFrameEntry::Shutdown();
    EXPECT_FALSE(open);
    // A shutdown disposes of the open screen without calling CloseBefore or sending CloseUI.
    EXPECT_EQ(Take(), "dispose ");
    driver.Run(.2);
    EXPECT_FALSE(driver.IsShown("GFUICanvas"));
    GameFrameEntry::Initialize(GameFrameEntry::GetModule<UIModule>());
    UIModule::Show<OrderUI>();
    driver.Run(.2);
    EXPECT_TRUE(driver.Tap("btnClose"));
}

TEST_F(ScreensTest, EndOnceAlthoughAListenerFails) {
    struct Clumsy : Tracked {
        void Hear(const Args*) { throw std::runtime_error("deaf"); }
    } clumsy;
    MsgDispatcher::AddEventListener(GlobalEventType::CloseUI, Bind<&Clumsy::Hear>(&clumsy));
    UIModule::Show<OrderUI>();
    driver.Run(.2);
    UIModule::Close<OrderUI>();
    driver.Run(.2);
    Take();
    // The listener threw while the end of the screen was announced. If the screen were still
    // listed, the shutdown would dispose of it again and "dispose" would appear here.
    GameFrameEntry::Shutdown();
    EXPECT_EQ(Take(), "");
}

TEST_F(ScreensTest, MayEndTheirGameFromWithin) {
    // The screen and its module go while OnCreate is still running. Opening must stop there: no
    // refresh may follow, and dispose comes once.
    UIModule::Show<OrderUI>().whenCreated = [](OrderUI&) { GameFrameEntry::Shutdown(); };
    driver.Run(.2);
    EXPECT_EQ(Take(), "bind initialize show skin create dispose ");

    GameFrameEntry::Initialize(GameFrameEntry::GetModule<UIModule>());
    struct Leaver : Tracked {
        // Here the shutdown happens inside the message about the end of a screen, when UIModule
        // has yet to return from sending it.
        void Leave(const Args*) { GameFrameEntry::Shutdown(); }
    } leaver;
    MsgDispatcher::AddEventListener(GlobalEventType::CloseUI, Bind<&Leaver::Leave>(&leaver));
    UIModule::Show<WindowUI<1>>();
    driver.Run(.2);
    UIModule::Close<WindowUI<1>>();
    driver.Run(.2);
    EXPECT_TRUE(GameFrameEntry::GetAllModule().empty());

    struct LastUI : BaseUI {
        // Ends the framework while the module is going through its screens, so neither way of
        // closing may go on with the list afterwards. TipUI gives that list a second entry.
        void CloseBefore() override { GameFrameEntry::Shutdown(); }
    };
    Screens::Register<LastUI>("Test/LastUI");
    for (void (*close)() : {&UIModule::CloseAll, &UIModule::CloseAllNow}) {
        GameFrameEntry::Initialize(GameFrameEntry::GetModule<UIModule>());
        UIModule::Show<TipUI>();
        UIModule::Show<LastUI>();
        driver.Run(.2);
        close();
        EXPECT_TRUE(GameFrameEntry::GetAllModule().empty());
        driver.Run(.2);
    }
}

/// A screen whose template lacks a text.
class PatchyUI : public BaseUI {
    // The template has no texLost. This is logged, and the screen must still get as far as
    // OpenLater, where its button receives the click.
    void OnCreate() override { Get<Text>("texLost")->SetWords("Hello"); }
    void OpenLater() override { AddClick(Get<Button>("btnClose"), Bind<&PatchyUI::CloseSelf>(this)); }
};

TEST_F(ScreensTest, WorkWithAnIncompleteTemplate) {
    Screens::Register<PatchyUI>("Test/PatchyUI");
    UIModule::Show<PatchyUI>();
    driver.Run(.2);
    EXPECT_EQ(driver.log.Count("请在UIOutlet中设置:texLost"), 1);
    EXPECT_TRUE(driver.Tap("btnClose"));
    driver.Run(.1);
    EXPECT_FALSE(driver.IsShown("PatchyUI"));
}

struct Sign : Component, IUILang {
    // Called when the language changes. Writing the current language shows that it was set before
    // the signs were told.
    void Refresh() override { steps += ToName(LangModule::LangType()); }
};

TEST_F(ScreensTest, FollowTheLanguage) {
    Object::Create("sign", &GameFrameEntry::GetModule<UIModule>().GetUINode("UITip"))
        .Add<Sign>()
        .object.SetActive(false);
    LangModule::SetLocalLangLibrary(LibraryOf(ELangType::EN) | LibraryOf(ELangType::JA));
    // EN is already set at the start and JA comes twice. Only real changes are reported, which
    // leaves "JAEN" of four calls.
    for (const ELangType type : {ELangType::EN, ELangType::JA, ELangType::JA, ELangType::EN})
        LangModule::SetLangType(type);
    EXPECT_EQ(Take(), "JAEN");
}

struct Row : BaseItem {
    // These handlers have the different forms that the Add functions accept: a value fixed when
    // the handler is added, that value together with the event, nothing, or the new state.
    void Pick(int number) { steps += std::to_string(number) + " "; }
    void PickAt(int number, const PointerEvent& event) { steps += fmt::format("{} on {} ", number, event.hit->name); }
    void Enter() { steps += "enter "; }
    void Turn(bool isOn) { steps += isOn ? "on " : "off "; }
};

TEST_F(ScreensTest, APressIsReportedOnceAlsoForAReusedButton) {
    int told = 0;
    Tracked listener;
    MsgDispatcher::AddEventListener(GlobalEventType::UIButtonClick, {&listener, [&](const Args*) { ++told; }});
    Object& button = Template::FromText(R"(<Button w="300" h="100"/>)", "Row")
                         ->Instantiate(&GameFrameEntry::GetModule<UIModule>().GetUINode("UITip"));
    for (int i = 0; i < 3; ++i) {
        // The row ends with each pass while the button stays, so the next row adds its handler to
        // a button that has been used before.
        Row row;
        row.InstantiateNoNewItem(button);
        AddClick(Ref(button.Get<Button>()), Bind<&Row::Pick>(&row), i);
        button.Get<Button>()->Click();
    }
    EXPECT_EQ(Take(), "0 1 2 ");
    // If the handlers piled up on the button, the three presses would be reported 1 + 2 + 3 = 6
    // times.
    EXPECT_EQ(told, 3);
}

TEST_F(ScreensTest, ClicksPassTheirValues) {
    Object& node = GameFrameEntry::GetModule<UIModule>().GetUINode("UITip");
    Object& model = Template::FromText(R"(<Image w="300" h="100"><Text name="texName" text="Row"/></Image>)", "Row")
                        ->Instantiate(&node);
    std::vector<std::unique_ptr<Row>> rows;
    for (int i = 0; i < 3; ++i) {
        rows.push_back(std::make_unique<Row>());
        rows[i]->Instantiate(model, node);
        rows[i]->sceneObject->name = "row" + std::to_string(i);
        // The rows are 100 high and stand 200 apart, so a tap meets one of them.
        rows[i]->sceneObject->transform.SetAnchoredPosition({0, 200.f * float(i)});
        AddClick(rows[i]->sceneObject, Bind<&Row::Pick>(rows[i].get()), -1);
        AddClick(rows[i]->sceneObject, Bind<&Row::Pick>(rows[i].get()), i);
        AddEnter(rows[i]->sceneObject, Bind<&Row::Enter>(rows[i].get()));
        EXPECT_TRUE(rows[i]->Get<Text>("texName"));
    }
    EXPECT_EQ(rows[1]->GetComponen<Text>("texName"), rows[1]->Get<Text>("texName"));
    // With a parent given, the path starts there and not at the row, so row 1 can reach the text
    // of row 2.
    EXPECT_EQ(rows[1]->GetComponen<Text>("row2/texName", &node), rows[2]->Get<Text>("texName"));
    EXPECT_FALSE(rows[1]->GetComponen<Text>("texName/star"));
    EXPECT_EQ(driver.log.Count("父对象[row1],子路径[texName/star]下未找到"), 1);
    // The copies must not depend on their model. It also has to go because it would stay among
    // them as a further row.
    model.Destroy();
    driver.Tap("row2");
    driver.Tap("row1");
    EXPECT_EQ(Take(), "enter 2 enter 1 ") << "only the last handler is called";
    AddClick(rows[0]->sceneObject, Bind<&Row::PickAt>(rows[0].get()), 7);
    driver.Tap("row0");
    EXPECT_EQ(Take(), "enter 7 on row0 ");

    std::string created;
    // Two values for three rows: the first two are filled, the third is hidden, and nothing has to
    // be created.
    RefreshList(
        rows, std::vector<int>{7, 8},
        [](Row& row, int value) { row.Get<Text>("texName")->SetWords(std::to_string(value)); },
        [&](int value) { created += std::to_string(value); });
    EXPECT_EQ(driver.TextOf("row1"), "8");
    EXPECT_FALSE(driver.IsShown("row2"));
    // Three rows take the first three values. The other two go to the last function, which here
    // only notes them, so the number of rows stays at three.
    RefreshList(
        rows, std::vector<int>{1, 2, 3, 4, 5}, [](Row&, int) {}, [&](int value) { created += std::to_string(value); });
    EXPECT_EQ(created, "45");

    // The row object outlives its scene object. Looking something up in it then gives an empty
    // result and a log entry.
    rows[0]->Dispose();
    EXPECT_FALSE(driver.IsShown("row0"));
    EXPECT_FALSE(rows[0]->Get("texName"));
    EXPECT_EQ(driver.log.Count("未找到SceneObject对象,请在UIOutlet中设置:texName"), 1);
    // Includes row 0, which is disposed of for the second time here.
    Dispose(rows);
    EXPECT_TRUE(rows.empty());
    EXPECT_FALSE(driver.IsShown("row1"));
}

TEST_F(ScreensTest, ReactToDragsAndChanges) {
    Object& node = GameFrameEntry::GetModule<UIModule>().GetUINode("UITip");
    Row row;
    row.BindObject(Template::FromText(R"(<Rect w="600" h="600"><Image name="leaf" w="200" h="200"/>
                                           <Toggle name="lamp" w="100" h="100" y="250"/></Rect>)",
                                      "Row")
                       ->Instantiate(&node));
    AddDragEnd(row.Get("leaf"), Bind<&Row::Pick>(&row), 3);
    AddChange(row.Get<Toggle>("lamp"), Bind<&Row::Turn>(&row));
    // An empty reference must be accepted, as it is what a lookup of a missing part returns.
    AddChange(Ref<Toggle>(), Bind<&Row::Turn>(&row));
    driver.Drag("leaf", 100, 0);
    driver.Tap("lamp");
    driver.Tap("lamp");
    EXPECT_EQ(Take(), "3 on off ");

    row.HideAllObject();
    // Takes back the hiding for the listed objects, so leaf stays hidden.
    row.ShowObject({row.Get("lamp")});
    driver.RunFrames(1);
    EXPECT_FALSE(driver.IsShown("leaf"));
    EXPECT_TRUE(driver.IsShown("lamp"));
}

TEST_F(ScreensTest, ShowThePictureThatWasWantedLast) {
    Content::Instance().Enter("watersort");
    Object& node = GameFrameEntry::GetModule<UIModule>().GetUINode("UITip");
    const Ref<Image> image = &Object::Create("picture", &node).Add<Image>();
    SetSprite(image, "bg-dawn");
    // Asked for while the first picture may still be loading. Whichever arrives last, this one
    // must win. The final argument makes the image take the size of the picture.
    SetSprite(image, "mvx_yx_ch", "MainFunUI", true);
    SetSprite(nullptr, "bg-dawn");
    ASSERT_TRUE(driver.RunUntil([&] { return bool(image->GetSprite()); }, 600));
    // Leaves time for the first picture to arrive late and wrongly replace the second.
    driver.Run(.1);
    EXPECT_EQ(image->GetSprite()->name, "icon-undo");
    EXPECT_EQ(image->transform.Size(), image->GetSprite()->size);
    // An unknown picture is logged and the image keeps the one it has.
    SetSprite(image, "nothing", "MainFunUI");
    driver.Run(.1);
    EXPECT_EQ(image->GetSprite()->name, "icon-undo");
    EXPECT_EQ(driver.log.Count("MainFunUI/nothing"), 1);
}

TEST_F(ScreensTest, FindThePicturesOfAnAtlasReady) {
    Content::Instance().Enter("watersort");
    struct : Tracked {
        // Called for a failure as well. The atlas is kept only if it was loaded, and the counter
        // shows that one request gets one answer.
        void Note(ResourcesInfo& info) { atlas = info.IsLoaded() ? &info : nullptr, ++answers; }
        Ref<ResourcesInfo> atlas;
        int answers = 0;
    } waiter;
    const auto load = [&](const char* name) {
        waiter.answers = 0;
        ResLoadHelper::LoadAsset(name,
                                 ResLoadHelper::Handler(&waiter, [&](ResourcesInfo& info) { waiter.Note(info); }));
        return driver.RunUntil([&] { return waiter.answers == 1; }) && waiter.atlas;
    };
    EXPECT_FALSE(load("UIAtlas/Nothing.spriteatlas"));
    ASSERT_TRUE(load("UIAtlas/MainFunUI.spriteatlas"));
    // Loading the atlas must bring its pictures along, so that LoadSprite can return one without
    // waiting.
    EXPECT_TRUE(Content::Instance().IsLoaded("MainFunUI/mvx_yx_ch"));
    EXPECT_TRUE(waiter.atlas->LoadSprite("mvx_yx_ch"));
    EXPECT_FALSE(waiter.atlas->LoadSprite("nothing"));
    EXPECT_FALSE(waiter.atlas->LoadTexture("nothing"));
}

TEST_F(ScreensTest, ApplyOneLightEffectAtATime) {
    Object& lamp = Template::FromText(R"(<Image><Image name="wick"/></Image>)", "Lamp")
                       ->Instantiate(&GameFrameEntry::GetModule<UIModule>().GetUINode("UITip"));
    // Gives the name of the shader, or an empty text if the image has no material of its own.
    const auto look = [](const Object& object) {
        const MaterialPtr& material = object.Get<Image>()->GetMaterial();
        return material ? material->shader : "";
    };
    SetGrayByUIMark(lamp, true);
    // Replaces the grey effect instead of adding to it, reaches the images below the object too,
    // and passes 2 on as _Bright.
    SetLight(lamp, true, 2);
    EXPECT_EQ(look(lamp), "light");
    EXPECT_EQ(look(*lamp.FindBelow("wick")), "light");
    EXPECT_EQ(lamp.Get<Image>()->GetMaterial()->values["_Bright"], Vec4(2));
    SetFlash(lamp, true);
    EXPECT_EQ(look(lamp), "flash");
    // Switching the light off also ends the flash that had taken its place.
    SetLight(lamp, false);
    EXPECT_EQ(look(lamp), "");
}

TEST_F(ScreensTest, ColourLettersByHeight) {
    Object& object = Object::Create("text", &GameFrameEntry::GetModule<UIModule>().GetUINode("UITip"));
    const Text& text = object.Add<Text>();
    const uint32_t own = text.GetColor().Packed(), edge = 7;
    // Two letters of height 100, one above the other, make a run from 0 to 200. Their vertices are
    // 0 to 3 and 4 to 7. The first vertex of the last quad, number 8, has a colour that is not the
    // text's own and must keep it.
    const auto letters = [&] {
        Shape shape;
        shape.AddRect({{0, 0}, {10, 100}}, {{0, 0}, {1, 1}}, text.GetColor(), nullptr);
        shape.AddRect({{0, 100}, {10, 100}}, {{0, 0}, {1, 1}}, text.GetColor(), nullptr);
        shape.AddQuad(nullptr)->color = edge;
        return shape;
    };
    Shape run = letters();
    object.Add<TextVerticalGradientTwoColor>().Change(text, run);
    EXPECT_EQ(run.vertices[0].color, (Color{0, 0, 0, 1}.Packed()));
    // This vertex lies at 100 of 200, so it gets half of the way from black to white.
    EXPECT_EQ(run.vertices[2].color, (Color{.5f, .5f, .5f, 1}.Packed()));
    EXPECT_EQ(run.vertices[6].color, (Color{1, 1, 1, 1}.Packed()));
    EXPECT_EQ(run.vertices[8].color, edge);

    Shape bands = letters();
    object.Add<TextVerticalGradientThreeColor>().Change(text, bands);
    // Both letters are cut into five quads, which makes 2 * 5 * 4 = 40 vertices, and the last quad
    // stays whole: 44. The count in the run has to grow with them.
    ASSERT_EQ(bands.vertices.size(), 44);
    EXPECT_EQ(bands.runs[0].vertexCount, 44);
    EXPECT_EQ(bands.vertices[0].color, own);
    EXPECT_FLOAT_EQ(bands.vertices[18].position.y, 100);
    // Vertices 16 to 19 are the fifth quad of the first letter, which reaches from 85 to 100.
    EXPECT_FLOAT_EQ(bands.vertices[16].position.y, 85);
    EXPECT_EQ(bands.vertices[16].color, (Color{1, 0, 0, 1}.Packed()));
    EXPECT_EQ(bands.vertices[40].color, edge);
}

TEST_F(ScreensTest, TheCoverBlocksUntilTheNextSceneIsShown) {
    UIModule::Show<OrderUI>();
    driver.Run(.2);
    Take();
    TransitionAnima& cover = TransitionAnima::Instance();
    const auto note = [](std::string what) { return [what] { steps += what; }; };
    cover.Show(note("first "));
    // Hide starts before Show has finished, so the function given to Show is called at once.
    cover.Hide(note("dark "));
    EXPECT_EQ(Take(), "first ") << "a new call must end the previous one";
    // The cover must move although the game's time stands still. It is not yet dark after .4, but
    // it is after .6.
    Application::Instance().timeScale = 0;
    driver.Run(.4);
    EXPECT_EQ(Take(), "");
    EXPECT_FALSE(UnpacedFrames::IsOn());
    driver.Run(.2);
    // The screen is already dark, so the answer comes immediately and no second fade starts.
    cover.Hide(note("again "));
    EXPECT_EQ(Take(), "dark again ");
    EXPECT_FALSE(driver.Tap("btnClose"));
    EXPECT_TRUE(UnpacedFrames::IsOn()) << "frames may be long while the screen is dark";
    cover.Show();
    // Two frames pass with the pace still off, and it returns with the third.
    driver.RunFrames(2);
    EXPECT_TRUE(UnpacedFrames::IsOn()) << "the first frames of a scene may be long too";
    driver.RunFrames(1);
    EXPECT_FALSE(UnpacedFrames::IsOn());
    driver.Run(.6);
    EXPECT_TRUE(driver.Tap("btnClose"));
}

}  // namespace
}  // namespace framework
