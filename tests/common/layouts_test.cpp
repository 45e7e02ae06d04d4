/*
 * Tests layout and display components by adding them to an object and reading back sizes,
 * positions, scales and active states. Each test has its own frame; AddChild hangs sized children
 * below it, and Places collects their coordinates along one axis. The row, grid and column tests
 * run no frames between a change and its check, so a layout must be up to date as soon as it is
 * read. Movement along a path, button scaling and the resolution depend on time, so their tests
 * advance it with RunFrames before they look.
 */
#include "common/spare/path_sections.h"
#include "common/spare/screen_adaptation.h"
#include "common/spare/small_widgets.h"
#include "common/widgets/circle_list.h"
#include "common/widgets/dynamic_resolution.h"
#include "common/widgets/grid_layout.h"
#include "common/widgets/mid_layout.h"
#include "common/widgets/state_component.h"
#include "common/widgets/vertical_layout.h"
#include "engine/application/renderer.h"
#include "engine/ui/button.h"
#include "tests/framework/game_test.h"

namespace common {
namespace {

class Layouts : public GameTest {
protected:
    Object& frame = Object::Create("Frame");

    Object& AddChild(float width, float height) {
        Object& child = Object::Create("Child", &frame);
        child.transform.SetSize({width, height});
        return child;
    }
    // Doesn't filter by active state, so hidden children have an entry too. Axis 0 is x and axis 1
    // is y.
    std::vector<float> Places(int axis) const {
        std::vector<float> places;
        for (const Object* child : frame.Children()) places.push_back(child->transform.AnchoredPosition()[axis]);
        return places;
    }
};

TEST_F(Layouts, ARowFillsItsFrameOrTheFrameFollowsTheRow) {
    frame.transform.SetSize({500, 100});
    MidLayoutMono& row = frame.Add<MidLayoutMono>();
    row.perItemW = 100;
    row.leftGap = row.rightGap = 20;
    for (int i = 0; i < 3; ++i) AddChild(40, 60);
    // Three items of 100 within margins of 20 leave 500 - 40 - 300 = 160, which makes two gaps of
    // 80. The spacing follows perItemW, not the children's own width of 40.
    EXPECT_EQ(Places(0), (std::vector<float>{20, 200, 380}));

    frame.Child(1).SetActive(false);
    EXPECT_EQ(frame.Child(2).transform.AnchoredPosition().x, 380) << "the two visible children fill the same width";

    row.isFitItemW = true;
    row.horGap = 10;
    frame.Child(1).SetActive(true);
    // Now the gap is fixed and the width follows: 500 - 40 - 2 * 10 = 440 for three items, about
    // 146.67 each.
    EXPECT_NEAR(frame.Child(0).transform.Width(), (460 - 20) / 3.f, .01);

    row.IsContentFix = row.isFitItemW = false;
    row.perItemW = 100;
    row.ResetLayOut();
    // Here the frame takes its width from the row: 20 + 3 * 100 + 2 * 10 + 20 = 360.
    EXPECT_EQ(frame.transform.Width(), 360);
    for (Object* child : frame.Children()) child->SetActive(false);
    EXPECT_EQ(frame.transform.Width(), 40) << "only the margins are left";
}

TEST_F(Layouts, ObjectsFollowAPathOfLinesAndCurves) {
    auto& line = frame.Add<LineScript>();
    line.endPoint = {4, 0, 0};
    auto& bow = frame.Add<CircleScript>();
    bow.weight = 3;
    bow.startPoint = {4, 0, 0}, bow.controlPoint = {4, 4, 0}, bow.endPoint = {0, 4, 0};
    Object& way = Object::Create("Way");
    // The path is inactive while it is set up, so that its segments and the object to copy are in
    // place when it is activated.
    way.SetActive(false);
    auto& path = way.Add<HandleSection>();
    path.baseScripts = {Ref<BaseScript>(&line), Ref<BaseScript>(&bow)};
    path.go = &AddChild(1, 1);
    way.SetActive(true);
    // The line takes the first quarter of the path and the bow, with weight 3, the rest. So .125
    // is the middle of the line, .5 lies (.5 - .25) / .75 = 1/3 along the bow, and 2 is held at
    // the end.
    EXPECT_EQ(path.GetPoint(.125f), Vec3(2, 0, 0));
    EXPECT_EQ(path.GetPoint(.5f), bow.GetPoint(1 / 3.f));
    EXPECT_EQ(path.GetPoint(2), Vec3(0, 4, 0));

    // AddChild made one of these; the other six come from the path.
    ASSERT_EQ(frame.Children().size(), 7u);
    Object& first = frame.Child(1);
    // Five frames bring process to .5, so a frame of half a second adds .1. The position still
    // belongs to .4, one frame behind. Six more frames would give 1.1, hence the new start.
    RunFrames(5, .5);
    EXPECT_NEAR(first.Get<TestItem>()->process, .5f, .001);
    EXPECT_NEAR(first.transform.WorldPosition().x, path.GetPoint(.4f).x, .001);
    RunFrames(6, .5);
    EXPECT_LT(first.Get<TestItem>()->process, .2f) << "at the end of the path the child starts again";
}

TEST_F(Layouts, AGridGrowsWithItsRows) {
    GridLayout_M& grid = frame.Add<GridLayout_M>();
    grid.itemRowNum = 3;
    grid.perItemW = 100;
    grid.perItemH = 50;
    grid.itemGapW = grid.itemGapH = 10;
    for (int i = 0; i < 7; ++i) AddChild(90, 40);
    // Three columns need 3 * 100 + 2 * 10 = 320, and seven children need three rows, 3 * 50 + 2 *
    // 10 = 170. Child 5 is in the third column at 50 + 2 * 110 = 270, so x is an item's middle and
    // y its top.
    EXPECT_EQ(frame.transform.Size(), Vec2(320, 170));
    EXPECT_EQ(frame.Child(5).transform.AnchoredPosition(), Vec2(270, -60));
    EXPECT_EQ(frame.Child(6).transform.AnchoredPosition(), Vec2(50, -120));

    frame.Child(0).SetActive(false);
    EXPECT_EQ(frame.Child(6).transform.AnchoredPosition(), Vec2(270, -60));
    EXPECT_EQ(frame.transform.Height(), 170) << "the hidden child keeps its space";
}

TEST_F(Layouts, AColumnFollowsTheHeightOfItsChildren) {
    VerticalLayout_M& column = frame.Add<VerticalLayout_M>();
    column.topHaveGap = true;
    column.topGap = 100;
    column.itemGapH = 10;
    AddChild(50, 40);
    AddChild(50, 80);
    // The second child starts at 100 + 40 + 10 = 150, and its height of 80 makes the frame 230
    // high.
    EXPECT_EQ(Places(1), (std::vector<float>{-100, -150}));
    EXPECT_EQ(frame.transform.Height(), 230);
    frame.Child(0).transform.SetHeight(60);
    EXPECT_EQ(frame.Child(1).transform.AnchoredPosition().y, -170);

    // A child in noLayoutChilds takes no space: refreshing it alone logs an error, and the next
    // child moves up to the top gap.
    column.noLayoutChilds.emplace_back(&frame.Child(0));
    column.RefreshOneChildLayout(frame.Child(0));
    EXPECT_EQ(log.Count("Error[VerticalLayout_M]:Frame"), 1);
    column.RefreshChildsLayout();
    EXPECT_EQ(frame.Child(1).transform.AnchoredPosition().y, -100);
}

struct Row : CircleListItemMono {
    int shown = 0;
    void ShowData(const HeDataType& data) override { shown = data.data_int; }
};

TEST_F(Layouts, ACircularListEndsWithTheLastOfItsQueue) {
    CircleListCtrlMono& list = frame.Add<CircleListCtrlMono>();
    std::vector<CircleListItemMono*> rows;
    for (int i = 0; i < 4; ++i) rows.push_back(&AddChild(300, 90).Add<Row>());
    std::deque<HeDataType> queue;
    for (int i = 1; i <= 10; ++i) queue.push_back({i, ""});
    int news = 0, stops = 0;
    list.onShowNewData = {&list, [&] { ++news; }};
    list.onMoveStop = {&list, [&] { ++stops; }};
    list.SetInitData(.7f, .5f, 10);
    const auto shown = [&] {
        std::vector<int> numbers;
        for (int i = 0; i < 3; ++i) numbers.push_back(dynamic_cast<Row&>(*list.Rows()[size_t(i)].Get()).shown);
        return numbers;
    };

    // Two entries are too few for this list, so the call logs an error. The count of ten new
    // entries at the end shows that it reported none of these two.
    list.InitItems(rows, {{1, ""}, {2, ""}}, true);
    EXPECT_EQ(log.Count("Error[CircleListCtrlMono-InitItems]"), 1);
    list.InitItems(rows, queue, true);
    EXPECT_EQ(frame.transform.Size(), Vec2(300, 310));
    EXPECT_EQ(shown(), (std::vector<int>{4, 3, 2})) << "the list must already show its first step";
    // Ten entries less the three in view make seven steps. After 30 frames, .5 seconds, the list
    // must still be moving; after 45, .75 seconds, it must have stopped.
    RunFrames(30);
    EXPECT_EQ(stops, 0);
    RunFrames(15);
    EXPECT_EQ(stops, 1) << "seven steps must take .7 seconds";
    EXPECT_EQ(news, 10);
    EXPECT_EQ(shown(), (std::vector<int>{10, 9, 8}));
    EXPECT_EQ(list.Rows()[0]->transform.AnchoredPosition().y, 210);
}

TEST_F(Layouts, AStateSwitchesItsObjectsOnly) {
    StateComponent& states = frame.Add<StateComponent>();
    Object &lock = AddChild(1, 1), &star = AddChild(1, 1), &other = AddChild(1, 1);
    other.SetActive(false);
    states.states = {{"lock", {&lock}, {&star}}, {"star", {&star}, {&lock}}, {"star", {&other}, {}}};
    states.SetState("star");
    EXPECT_FALSE(lock.IsActive());
    EXPECT_FALSE(other.IsActive()) << "of two states with the same name, the first is used";
    states.SetState("");
    states.SetState("unknown");
    EXPECT_EQ(states.GetState(), "star");
    EXPECT_TRUE(star.IsActive());
}

TEST_F(Layouts, AButtonDisabledUnderTheFingerGrowsBack) {
    Button& button = frame.Add<Button>();
    BtnChildGray& looks = frame.Add<BtnChildGray>();
    RunFrames();
    looks.OnPointer(PointerKind::Down, {});
    RunFrames(20);
    EXPECT_FLOAT_EQ(frame.transform.Scale().x, .9f);
    // The button is disabled while it is pressed and small. The release must still restore its
    // size, but the next press must not shrink it.
    button.SetUsable(false);
    looks.OnPointer(PointerKind::Up, {});
    RunFrames(20);
    EXPECT_FLOAT_EQ(frame.transform.Scale().x, 1);
    looks.OnPointer(PointerKind::Down, {});
    RunFrames(20);
    EXPECT_FLOAT_EQ(frame.transform.Scale().x, 1);
}

TEST_F(Layouts, TheLowerResolutionReturnsAfterAPause) {
    DynamicResolution& resolution = frame.Add<DynamicResolution>();
    RunFrames(600);
    EXPECT_EQ(Renderer::Instance().scale, 1) << "at 60 frames a second, the resolution stays";
    // The limit of 3000 frames ends the loop even if the resolution never drops.
    for (int i = 0; i < 3000 && Renderer::Instance().scale == 1; ++i) RunFrames(1, 1. / 30);
    EXPECT_FLOAT_EQ(Renderer::Instance().scale, .9f);
    frame.SetActive(false);
    EXPECT_EQ(Renderer::Instance().scale, 1);
    // These ten slow seconds pass while the component is hidden, and the resolution found before
    // is used again afterwards.
    RunFrames(10, 1);
    frame.SetActive(true);
    RunFrames();
    EXPECT_FLOAT_EQ(Renderer::Instance().scale, .9f);
    RunFrames(60 * 60);
    EXPECT_EQ(Renderer::Instance().scale, 1) << "the full resolution returns after the slow phase";
    // Every fourth round is one second at 30 frames a second; the three between them last half a
    // second each at 60.
    for (int second = 0; second < 40; ++second) RunFrames(30, second % 4 ? 1. / 60 : 1. / 30);
    EXPECT_EQ(Renderer::Instance().scale, 1) << "single slow seconds don't lower the resolution";
    resolution.SetEnabled(false);
}

TEST_F(Layouts, ShortSlowPhasesKeepTheFullResolution) {
    frame.Add<DynamicResolution>();
    for (int i = 0; i < 20; ++i) {
        // Each round is 1.33 slow seconds followed by 3.33 fast ones.
        RunFrames(40, 1. / 30);
        RunFrames(200);
    }
    EXPECT_EQ(Renderer::Instance().scale, 1) << "short slow phases far apart don't lower the resolution";
    RunFrames(600, 1. / 30);
    EXPECT_FLOAT_EQ(Renderer::Instance().scale, .7f);
    RunFrames(80 * 60);
    EXPECT_EQ(Renderer::Instance().scale, 1);
    frame.SetActive(false);
}

}  // namespace
}  // namespace common
