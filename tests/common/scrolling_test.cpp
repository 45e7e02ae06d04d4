/*
 * Tests scrolling lists and page sliders, in which a few objects stand for many entries. Pointer
 * events are handed straight to the components, mostly through Drag, and RunFrames then lets
 * glides and page turns play out. Column covers a list of levels, Thousands a DynamicList built
 * from a template, and Pages the sliders inside a window that records the drags forwarded to it;
 * the grid test stands alone. Checks usually combine a position with the index shown there,
 * because a reused object changes both.
 */
#include "common/kinds.h"
#include "common/widgets/drag_event_pass.h"
#include "common/widgets/dynamic_list.h"
#include "common/widgets/nor_slider.h"
#include "common/widgets/nor_slider_scroll_rect.h"
#include "common/widgets/u_scroll_rect.h"

#include "engine/kinds.h"
#include "engine/scene/template.h"
#include "tests/framework/game_test.h"

#include <array>

namespace common {
namespace {

// Stands for one level and counts how often the list gives it a new index.
struct LevelRow : Component, IUScrollRectItem {
    int index = 0, refreshes = 0;
    Object* RectTrans() const override { return &object; }
    int ShowIndex() const override { return index; }
    void RefreshShowIndex(int newIndex) override {
        index = newIndex;
        ++refreshes;
    }
};

/// Drags an object by steps in canvas units.
void Drag(PointerHandler& on, std::initializer_list<Vec2> steps, bool letsGo = true) {
    // The steps must not be empty. The first one is sent with BeginDrag, where it tells the
    // direction, and again as the first Drag, which moves the list. The position stays that of the
    // first step throughout. Without letsGo the finger remains down, so a test can go on with the
    // same drag.
    PointerEvent event;
    event.position = event.canvasMovement = *steps.begin();
    on.OnPointer(PointerKind::BeginDrag, event);
    for (const Vec2 step : steps) {
        event.canvasMovement = step;
        on.OnPointer(PointerKind::Drag, event);
    }
    if (letsGo) on.OnPointer(PointerKind::EndDrag, event);
}

/// Eight rows, each 100 high, show levels 1 to 8 from the bottom; the window is 500 high.
class Column : public GameTest {
protected:
    Column() {
        std::vector<LevelRow*> items;
        for (int i = 1; i <= 8; ++i) {
            rows.push_back(&Object::Create("Row", &object).Add<LevelRow>());
            rows.back()->index = i;
        }
        list.perItemH = 100;
        list.SetShowContent(100, -600);
        // Level 1 starts at -400 and levels run from 1 to 5000, far more than the eight rows. The
        // listener hears which levels the rows cover.
        list.InitData(rows, 1, -400, 1, 5000, Bind<&Column::Listener::Changed>(&listener));
        list.SetBoundComPos(0, -400);
        list.StartRun();
    }

    float HeightOf(int index) const {
        for (const LevelRow* row : rows)
            if (row->index == index) return row->transform.AnchoredPosition().y;
        // No row shows this level. NAN makes the comparisons in the tests fail, so a missing row
        // can't pass by chance.
        return NAN;
    }

    // A row that is reused changes its index and its height together, so this difference changes
    // only by scrolling and can be taken from any row.
    float Scrolled() const { return rows[0]->transform.AnchoredPosition().y - 100 * float(rows[0]->index); }

    struct Listener : Tracked {
        int lowest = 0, highest = 0;
        void Changed(ChildItem first, ChildItem last) {
            lowest = first.ShowIndex();
            highest = last.ShowIndex();
        }
    } listener;
    // The members are initialized in this order: list needs object, and the constructor body needs
    // them all.
    Object& object = Object::Create("List");
    UScrollRect& list = object.Add<UScrollRect>();
    std::vector<LevelRow*> rows;
};

TEST_F(Column, FollowsTheFingerAndReusesItsRows) {
    EXPECT_EQ(HeightOf(1), -400);
    // The movements add up to -353.5, which takes level 4 from -100 to -453.5. Levels 1 and 2 fall
    // below -600, so their rows are reused as 9 and 10, while level 3 at -553.5 stays.
    Drag(list, {{0, -350}, {0, -3.5f}});
    EXPECT_EQ(HeightOf(4), -453.5f);
    EXPECT_EQ(listener.lowest, 3);
    EXPECT_EQ(listener.highest, 10);

    Drag(list, {{0, 900}});
    EXPECT_EQ(HeightOf(1), -400) << "the list can't scroll past the first level";
    EXPECT_EQ(listener.lowest, 1);
    // Rows left over below the first level must be hidden.
    for (const LevelRow* row : rows) EXPECT_EQ(row->object.IsActive(), row->index >= 1);
    RunFrames(10);
    // A list at rest must not refresh its rows again and again.
    const int refreshes = rows[0]->refreshes;
    RunFrames(100);
    EXPECT_EQ(rows[0]->refreshes, refreshes);
}

TEST_F(Column, AFlickGlidesTwoRowsAndAHeldFingerNone) {
    list.isOpenInertia = true;
    list.inertiaSliderSensitivity = 10;
    // Drags quickly for five frames, holds still for the given number of frames and lets go. Only
    // the distance covered after the release is returned.
    const auto flick = [&](int rest) {
        Drag(list, {{0, -1}}, false);
        for (int i = 0; i < 5; ++i) {
            RunFrames();
            PointerEvent event;
            event.canvasMovement = {0, -100};
            list.OnPointer(PointerKind::Drag, event);
        }
        RunFrames(rest);
        const float before = Scrolled();
        list.OnPointer(PointerKind::EndDrag, {});
        RunFrames(120);
        return Scrolled() - before;
    };
    EXPECT_NEAR(flick(0), -200, .1);
    // Brings the list back to its start, so that the second flick begins under the same
    // conditions.
    list.SetStartGoto(1, -400, 1e6, {});
    RunFrames(100);
    EXPECT_EQ(flick(20), 0);
}

TEST_F(Column, ComesBackFromBeyondItsEnd) {
    list.isOpenBound = true;
    // With isOpenBound the list may be pulled past its end while the finger is down; the release
    // sends it back.
    Drag(list, {{0, 60}}, false);
    EXPECT_GT(HeightOf(1), -400);
    list.OnPointer(PointerKind::EndDrag, {});
    EXPECT_FALSE(list.SetStartGoto(3, 0, 500, {}))
        << "the list can't go elsewhere while it returns from beyond its end";
    RunFrames(30);
    EXPECT_EQ(HeightOf(1), -400);
}

TEST_F(Column, GoesToAnyLevelAndCallsBackOnce) {
    int arrivals = 0;
    // One second must be enough for almost 4000 rows. Until then a second request is refused, and
    // neither the catch nor the drag may change where the list arrives. The callback must not come
    // again when the list is dragged or stopped later.
    EXPECT_TRUE(list.SetStartGoto(4000, -200, 10000, {&list, [&] { ++arrivals; }}));
    EXPECT_FALSE(list.SetStartGoto(2, -200, 10000, {}));
    EXPECT_TRUE(list.Catch()) << "a tap on a moving list only stops it";
    Drag(list, {{0, 500}});
    RunFrames(60);
    EXPECT_EQ(HeightOf(4000), -200);
    Drag(list, {{0, 10}});
    list.ForceStopAutoGoto();
    EXPECT_EQ(arrivals, 1);
}

TEST_F(Column, TheWheelMovesIt) {
    PointerEvent event;
    event.wheel = {0, 1};
    list.OnPointer(PointerKind::Scroll, event);
    list.OnPointer(PointerKind::Scroll, event);
    RunFrames(60);
    // Level 5 starts at 0, so each of the two turns moves the list by 160.
    EXPECT_NEAR(HeightOf(5), -320, .1) << "turning the wheel up shows the levels above";
}

/// Ten thousand rows, a hundred apart, behind a window for five of them.
struct Thousands : GameTest {
    Thousands() {
        // The callback writes the index into the row's name, by which the tests find it, and
        // counts how often rows are filled.
        list.Show<UIObject>(10'000, [this](UIObject& row, int index) {
            row.sceneObject->name = std::to_string(index);
            ++fills;
        });
    }
    // Static because it runs while the members are being initialized. Rows 90 high with a spacing
    // of 10 give the distance of 100 used in the sums below.
    static Object& Build(Object* parent = nullptr) {
        RegisterEngineKinds();
        RegisterCommonKinds();
        constexpr std::string_view text =
            R"(<Scroll name="window" w="400" h="500"><Rect name="rows" anchor="top" w="400">
            <Add type="DynamicList" mScrollRect="window" prefabItem="row" SpacingSize="0 10"/><Rect name="row" w="400" h="90"/>
        </Rect></Scroll>)";
        return Template::FromText(text, "List")->Instantiate(parent);
    }
    // The content hangs from the top, so this grows from 0 as the list scrolls down.
    float Scrolled() const { return content.transform.AnchoredPosition().y; }

    Object& content = *Build().FindBelow("rows");
    DynamicList& list = *content.Get<DynamicList>();
    int fills = 0;
};

TEST_F(Thousands, ReuseAFewObjectsAndAreSelectedOneAtATime) {
    // The top of row 5000 is at 5000 * 100; adding half a row and taking off half the window puts
    // its middle in the middle of the window.
    constexpr float middleOf5000 = 500'000 + 45 - 250;
    list.CenteredWithIndex(5000);
    EXPECT_EQ(Scrolled(), middleOf5000);
    ASSERT_TRUE(content.Find("5000"));
    EXPECT_EQ(content.Find("5000")->transform.AnchoredPosition().y, -500'000);
    EXPECT_LE(content.ChildCount(), 9);

    // Selecting fills the old and the new row again, as far as they are visible. The first choice
    // has no predecessor, the repeated one changes nothing, and for row 7, out of view, only 5001
    // is filled.
    for (const auto& [chosen, filled] : {std::pair(5000, 1), {5001, 2}, {5001, 0}, {7, 1}}) {
        fills = 0;
        list.Select(chosen);
        EXPECT_EQ(fills, filled) << chosen;
    }
}

TEST_F(Thousands, StayWhereTheyAreWhenTheirNumberChanges) {
    std::string left;
    list.onHidden = {&list, [&](UIObject& row) { left += row.sceneObject->name + " "; }};
    list.CenteredWithIndex(5000);
    EXPECT_EQ(left, "0 1 2 3 4 5 ");
    fills = 0;
    // fills isn't reset between the two rounds, so it stays at 1 only if the hidden row 0 isn't
    // filled.
    for (const int index : {5000, 0}) {
        list.UpdateItemData(index);
        EXPECT_EQ(fills, 1) << "only visible rows are updated";
        EXPECT_EQ(list.GetItem(index) != nullptr, index == 5000);
    }
    // More rows leave the position alone. With 4000 the content ends at 399,990, so the position
    // is held at 399,990 - 500 = 399,490. Two rows or none fit into the window and start at 0.
    for (const auto& [count, scrolled, seen] :
         {std::tuple(20'000, 499'795, 6), {4000, 399'490, 6}, {2, 0, 2}, {0, 0, 0}}) {
        list.UpdateList(count);
        RunFrames(1);
        EXPECT_EQ(Scrolled(), scrolled) << count;
        const auto [first, last] = list.Seen();
        EXPECT_EQ(last - first, seen) << count;
        for (int index = first; index < last; ++index)
            EXPECT_EQ(list.GetItem(index)->sceneObject->name, std::to_string(index));
    }
    EXPECT_EQ(content.ChildCount(), 1) << "only the template of the rows is left";
}

TEST_F(Thousands, ShowTwoOfThemTogether) {
    // Rows 10 and 20 are centered on their midpoint, the place of row 15. For 0 and 1 that would
    // lie above the top, so 0 is used; for the last two it would lie past the end, so the result
    // is held at the lowest position.
    for (const auto& [first, second, scrolled] : {std::tuple(10, 20, 1500 + 45 - 250),
                                                  {0, 1, 0},
                                                  {1, 40, 0},
                                                  {9998, 9999, 10'000 * 100 - 10 - 500},
                                                  {10, 10'000, 10'000 * 100 - 10 - 500}}) {
        list.CenteredWithTwoIndex(first, second);
        EXPECT_EQ(Scrolled(), scrolled) << first << " " << second;
    }
}

TEST_F(Thousands, CanBeReplacedByAFewWithGaps) {
    const auto show = [this](int count) {
        list.Show<UIObject>(count, [](UIObject& row, int index) { row.sceneObject->name = std::to_string(index); });
    };
    const Scroll& window = *content.Parent()->Get<Scroll>();
    // Each entry is an extra gap before the row of that index: row 2 starts at 2 * 100 + 20 + 0 +
    // 30 = 250. With three rows the fourth entry is the gap after the last, so all 90 count in the
    // height. Rows without an entry get no extra gap.
    list.SpaceList = {20, 0, 30, 40};
    show(3);
    EXPECT_EQ(content.Find("0")->transform.AnchoredPosition().y, -20);
    EXPECT_EQ(content.Find("2")->transform.AnchoredPosition().y, -250);
    EXPECT_EQ(content.transform.Height(), 3 * 100 - 10 + 90);
    EXPECT_FALSE(window.vertical) << "a list that fits into its window can't be scrolled";
    show(7);
    EXPECT_TRUE(window.vertical);
    list.CenteredWithIndex(99);
    EXPECT_EQ(Scrolled(), 7 * 100 - 10 + 90 - 500) << "an index past the end scrolls to the last row";
    content.Parent()->transform.SetHeight(900);
    RunFrames();
    EXPECT_EQ(Scrolled(), 0) << "a larger window shows the whole list from its top";
}

TEST_F(Thousands, MayBeFilledBeforeTheirPageIsSeen) {
    Object& page = Object::Create("Page");
    page.SetActive(false);
    const Object& rows = *Build(&page).FindBelow("rows");
    rows.Get<DynamicList>()->Show<UIObject>(
        3, [](UIObject& row, int index) { row.sceneObject->name = std::to_string(index); });
    page.SetActive(true);
    RunFrames();
    EXPECT_EQ(rows.Find("2")->transform.AnchoredPosition().y, -200);
}

TEST_F(Thousands, GlideUntilAFingerMovesThem) {
    list.CenteredWithIndex(50, .5f);
    // Half of the .5 seconds must cover half of the way.
    RunFrames(15);
    EXPECT_NEAR(Scrolled(), (5000 + 45 - 250) / 2, 1);
    RunFrames(30);
    EXPECT_EQ(Scrolled(), 5000 + 45 - 250);

    list.CenteredWithIndex(0, .5f);
    RunFrames(15);
    // Something else moves the content here, as a finger would. The glide must end at once and not
    // pull the content back.
    content.transform.SetAnchoredPosition({0, 3000});
    RunFrames(30);
    EXPECT_EQ(Scrolled(), 3000);
}

TEST(Grid, ScrollsSeveralRowsInALine) {
    // This test has no fixture, so it opens its own session, which must exist before the first
    // object is created.
    const Session session;
    Object& object = Object::Create("Grid");
    UScrollRectGrid& grid = object.Add<UScrollRectGrid>();
    grid.indexSortType = IndexSortType::SmallToBig;
    grid.perItemH = 100;
    grid.SetItemPosXs({-110, 0, 110});
    grid.SetShowContent(100, -300);
    std::vector<LevelRow*> rows;
    for (int i = 1; i <= 12; ++i) {
        rows.push_back(&Object::Create("Row", &object).Add<LevelRow>());
        rows.back()->index = i;
    }
    grid.InitData(rows, 1, 0, 1, 30, {});
    grid.SetBoundComPos(0, -200);
    grid.StartRun();
    EXPECT_EQ(rows[2]->transform.AnchoredPosition(), Vec2(110, 0));
    EXPECT_EQ(rows[3]->transform.AnchoredPosition(), Vec2(-110, -100));
    Drag(grid, {{0, 120}});
    // Level 3 moves up to 120, past the limit of 100, so its row is reused twelve levels on as 15,
    // in the same column and four lines lower: 120 - 400 = -280. Level 4 is only at 20 and stays.
    EXPECT_EQ(rows[2]->index, 15);
    EXPECT_EQ(rows[2]->transform.AnchoredPosition(), Vec2(110, -280));
    EXPECT_EQ(rows[3]->index, 4);
}

/// Records the drags that it gets.
struct Outer : Component, PointerHandler {
    std::string told;
    // Down is refused, and OnPointer writes anything but a begin or a drag as e.
    bool Handles(PointerKind kind) const override { return kind != PointerKind::Down; }
    void OnPointer(PointerKind kind, const PointerEvent&) override {
        told += kind == PointerKind::BeginDrag ? 'b' : kind == PointerKind::Drag ? 'd' : 'e';
    }
};

class Pages : public GameTest {
protected:
    Pages() {
        window.transform.SetSize({1000, 500});
        strip.transform.SetSize({3000, 500});
        for (int i = 0; i < 3; ++i) Object::Create("Page", &strip).Add<PageShow>();
    }
    void Start(int page, int count) {
        // The window is passed as the receiver of drags that the slider doesn't use, so they end
        // up in outer.
        slider.InitData(page, count, {&slider, [this](int shown) { told.push_back(shown); }}, {}, {}, &window);
        RunFrames();
    }
    // Empties the record, so that each check sees only the pages reported since the last one.
    std::vector<int> Told() { return std::exchange(told, {}); }
    /// The page in the window.
    int Seen() const {
        for (const PageShow* page : strip.GetAll<PageShow>())
            if (page->object.IsActive() &&
                std::abs(page->transform.AnchoredPosition().x + strip.transform.AnchoredPosition().x) < .01f)
                return page->curPageIndex;
        return 0;
    }

    Object& window = Object::Create("Window");
    Outer& outer = window.Add<Outer>();
    Object& strip = Object::Create("Strip", &window);
    NorSliderHorMono& slider = strip.Add<NorSliderHorMono>();
    std::vector<int> told;
};

TEST_F(Pages, TurnByOneWithTheFinger) {
    // Three objects serve all of these counts, so with 4 and 9 pages they have to be reused.
    for (const int count : {3, 4, 9}) {
        Start(2, count);
        EXPECT_EQ(Told(), std::vector{2});
        Drag(slider, {{-200, 0}});
        RunFrames(20);
        EXPECT_EQ(Told(), std::vector{2}) << "the drag was too short to turn the page";
        // Together -400 of a page width of 1000, enough to turn the page where -200 was not.
        Drag(slider, {{-200, 0}, {-200, 0}});
        RunFrames(20);
        EXPECT_EQ(Told(), std::vector{3});
        EXPECT_EQ(Seen(), 3) << count;
    }
}

TEST_F(Pages, StartAnywhereAndJump) {
    Start(4, 9);
    EXPECT_EQ(Seen(), 4);
    for (const int page : {9, 2, 3, 8}) {
        slider.ShowPageTw(page, true, true);
        RunFrames(20);
        EXPECT_EQ(Seen(), page);
    }
    EXPECT_EQ(Told(), (std::vector{4, 9, 2, 3, 8}));
    // Pages 0 and 10 lie outside 1 to 9, so the requests are ignored and nothing is reported.
    slider.ShowPageTw(0, true, true);
    slider.ShowPageTw(10, true, true);
    RunFrames(20);
    EXPECT_EQ(Told(), std::vector<int>());
}

TEST_F(Pages, CaughtWhileMovingTheyStayUnderTheFinger) {
    Start(2, 4);
    Drag(slider, {{-400, 0}});
    RunFrames(4);
    const float way = strip.transform.AnchoredPosition().x;
    Drag(slider, {{0, 0}, {5, 0}}, false);
    // When the drag begins, page 3 takes over the middle object and the strip shifts by one page
    // width to make up for it. On the screen only the 5 units of the finger are seen.
    EXPECT_NEAR(strip.transform.AnchoredPosition().x, way + 5 + 1000, .1) << "the next page has become the middle one";
    slider.OnPointer(PointerKind::EndDrag, {});
    RunFrames(20);
    EXPECT_EQ(Seen(), 3);
}

TEST_F(Pages, CaughtOnTheWayToTheLastTheyStopThere) {
    for (const int count : {3, 4}) {
        Start(count - 1, count);
        Drag(slider, {{-400, 0}});
        RunFrames(4);
        Drag(slider, {{-1200, 0}}, false);
        EXPECT_EQ(Seen(), count) << "the pages follow the finger, but not past the last one";
        slider.OnPointer(PointerKind::EndDrag, {});
        RunFrames(20);
        EXPECT_EQ(Seen(), count);
    }
}

TEST_F(Pages, CaughtOnALongWayTheyContinue) {
    Start(3, 3);
    slider.ShowPageTw(1, true, true);
    RunFrames(2);
    Drag(slider, {{-300, 0}});
    RunFrames(20);
    EXPECT_EQ(Seen(), 1);
}

TEST_F(Pages, DraggingThePageThatLeavesBringsItBack) {
    std::array<Object*, 4> contents{};
    for (Object*& content : contents) {
        content = &Object::Create("Content", &strip.Child(0));
        content->Add<UIDragEventPass>().parentScroll = &strip;
    }
    // Puts the content of each page, counted from 1, below the object that now shows it.
    const auto place = [&] { slider.PlaceContents([&](int page) -> Object& { return *contents[size_t(page) - 1]; }); };
    for (const int count : {3, 4})
        for (const float way : {-400.f, 400.f}) {
            slider.InitData(2, count, {&slider, [&](int) { place(); }}, {&slider, place});
            RunFrames();
            Drag(slider, {{way, 0}});
            RunFrames(4);
            // The finger takes hold of page 2 while it slides out. Its content passes the drag on
            // to the strip, and pulling it back must end on page 2 in both directions.
            Drag(*contents[1]->Get<UIDragEventPass>(), {{-way, 0}});
            RunFrames(20);
            EXPECT_EQ(Seen(), 2) << count << " pages, " << way;
        }
    auto& area = Object::Create("Area", contents[3]).Add<NorSliderScrollRect>();
    Object::Create("Pages", &area.object);
    area.SetNextEventReceiver(&strip);
    area.InitData(1, 2);
    auto& inner = Object::Create("Inner", contents[3]).Add<NorSliderHorMono>();
    inner.InitData(1, 2, {}, {}, {}, &strip);
    // Page 4 holds three kinds of content that pass drags on. Each is dragged while the slider is
    // on its way from 4 to 2; the drag must not keep it from arriving, though no EndDrag follows.
    for (PointerHandler* held : std::array<PointerHandler*, 3>{contents[3]->Get<UIDragEventPass>(), &area, &inner}) {
        slider.InitData(4, 4, {&slider, [&](int) { place(); }}, {&slider, place});
        Drag(slider, {{1, 0}});
        RunFrames(20);
        slider.ShowPageTw(2, true, true);
        RunFrames(4);
        constexpr bool letsGo = false;  // hidden objects get no more events of the finger
        Drag(*held, {{-400, 0}}, letsGo);
        RunFrames(20);
        EXPECT_EQ(Seen(), 2) << "the dragged page is not a neighbour and is hidden";
    }
}

TEST_F(Pages, AJumpDuringADragArrives) {
    for (const int frames : {0, 4, 20}) {
        Start(4, 4);
        Drag(slider, {{400, 0}}, false);
        // The jump is requested while the finger is down. The rest of that drag must not undo it,
        // whether it comes at once, on the way or after the arrival.
        slider.ShowPageTw(2, true, true);
        RunFrames(frames);
        PointerEvent event;
        event.canvasMovement = {400, 0};
        slider.OnPointer(PointerKind::Drag, event);
        slider.OnPointer(PointerKind::EndDrag, event);
        RunFrames(20);
        EXPECT_EQ(Seen(), 2) << frames;
    }
}

TEST_F(Pages, HiddenWhileMovingTheyAreInPlaceWhenShownAgain) {
    for (const int count : {3, 9}) {
        Start(2, count);
        slider.ShowPageTw(3, true, true);
        RunFrames(4);
        // Hiding the window interrupts the turn. Page 3 must be in place when the window is shown
        // again, and be reported just once.
        window.SetActive(false);
        RunFrames(20);
        window.SetActive(true);
        RunFrames();
        EXPECT_EQ(Seen(), 3) << count;
        EXPECT_EQ(slider.CurPage(), 3);
        EXPECT_EQ(Told(), (std::vector{2, 3}));

        Drag(slider, {{400, 0}}, false);
        window.SetActive(false);
        window.SetActive(true);
        // This release belongs to a drag that ended with the hiding, so it must not turn a page.
        slider.OnPointer(PointerKind::EndDrag, {});
        RunFrames(20);
        EXPECT_EQ(Seen(), 3) << "the list was hidden during the drag";

        slider.ShowPageTw(2, false, true);
        window.SetActive(false);
        slider.ShowPageTw(1, false, false);
        window.SetActive(true);
        EXPECT_EQ(Seen(), 1) << "only the last requested page counts";
        // Clears the record for the next count.
        Told();
    }
}

TEST_F(Pages, DragsThatTurnNoPageAreForwarded) {
    Start(1, 3);
    Drag(slider, {{300, 0}});
    EXPECT_EQ(std::exchange(outer.told, ""), "bde") << "there is no page before the first, so the drag is forwarded";
    Drag(slider, {{-300, 0}});
    // This drag turns the page, so the window hears of its begin and end but not of its movement.
    EXPECT_EQ(std::exchange(outer.told, ""), "be");
    Drag(slider, {{10, 300}});
    EXPECT_EQ(std::exchange(outer.told, ""), "bde") << "across";

    Start(2, 3);
    slider.firstPage = 2;
    Drag(slider, {{400, 0}});
    EXPECT_EQ(std::exchange(outer.told, ""), "bde") << "firstPage limits how far the player can drag";
    RunFrames(20);
    EXPECT_EQ(Seen(), 2);
}

TEST_F(Pages, AListForwardsDragsAcrossIt) {
    Scroll& list = Object::Create("List", &window).Add<Scroll>();
    UIDragEventPass& pass = list.object.Add<UIDragEventPass>();
    pass.parentScroll = &window;
    // Equal parts across and along are not enough; 31 to 30 is, and then the list's own scrolling
    // is switched off until the finger lets go.
    Drag(pass, {{30, 30}});
    EXPECT_EQ(outer.told, "") << "a diagonal drag stays with the list";
    Drag(pass, {{31, 30}}, false);
    EXPECT_FALSE(list.vertical);
    pass.OnPointer(PointerKind::EndDrag, {});
    EXPECT_EQ(outer.told, "bde");
    EXPECT_TRUE(list.vertical);
}

TEST_F(Pages, AScrollAreaStopsOnPages) {
    Object& area = Object::Create("Area", &window);
    area.transform.SetSize({800, 400});
    Object& content = Object::Create("Content", &area);
    content.transform.SetSize({2400, 400});
    for (int i = 0; i < 3; ++i) Object::Create("Page", &content);
    NorSliderScrollRect& pages = area.Add<NorSliderScrollRect>();
    pages.perPageW = 800;
    pages.autoGotoSensivity = .06f;
    // Added before InitData, so that the starting page 2 is reported as well.
    pages.AddAfterSlideComCallBack({&pages, [this](int page) { told.push_back(page); }});
    pages.InitData(2);
    RunFrames();
    EXPECT_EQ(content.transform.AnchoredPosition().x, -800);
    pages.ShowPage(3, true);
    // There are only three pages, so the request for page 4 must leave the move to page 3 alone.
    pages.ShowPage(4, true);
    RunFrames(30);
    EXPECT_EQ(content.transform.AnchoredPosition().x, -1600);
    EXPECT_EQ(Told(), (std::vector{2, 3}));
    EXPECT_EQ(content.Child(0).transform.Scale().x, 0);

    PointerEvent event;
    event.position = {300, 0};
    pages.OnPointer(PointerKind::BeginDrag, event);
    pages.OnPointer(PointerKind::Drag, event);
    // Places the content between two pages, as a drag would. No EndDrag follows, so hiding and
    // showing the area must be enough to bring it back to page 3.
    content.transform.SetAnchoredPosition({-1300, 0});
    area.SetActive(false);
    area.SetActive(true);
    RunFrames(30);
    EXPECT_EQ(content.transform.AnchoredPosition().x, -1600) << "the list was hidden during the drag";
}

}  // namespace
}  // namespace common
