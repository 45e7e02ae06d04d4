#include "sorting/level/guide/guide_ui.h"

#include "common/widgets/banner.h"
#include "engine/motion/tween.h"
#include "engine/platform/window.h"
#include "engine/ui/canvas.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/ui_module.h"
#include "sorting/global_event_type.h"
#include "sorting/level/guide/guide_control.h"

#include <map>
#include <optional>

namespace sorting {

namespace {

GuideControl& Guide() { return GuideControl::Instance(); }

/// The steps in which the player presses a button.
const std::map<GuideStep, const char*> buttons{{GuideStep::CloseGride, "btnCloseGrid"},
                                               {GuideStep::NextLevel, "btnNextLevel"},
                                               {GuideStep::Recall, "btnRecall"},
                                               {GuideStep::ClickStorage, "btnStorage"},
                                               {GuideStep::ClickTidy, "btnTidy"}};

std::optional<Vec2> ButtonPlace(const char* name) {
    BaseUI* screen = UIModule::GetUI("MainUI");
    const Ref<Object> button = screen && screen->isInstance ? screen->Get(name) : nullptr;
    if (!button) return std::nullopt;
    const Object& place = *button->Parent();
    return Canvas::ToScreen(place, place.transform.Rect().At({.5f, .75f}));
}

/// Returns the middle of the first compartment of a type or, without a type, the first one with something in it.
/// Returns nullopt while a compartment is open, because the others aren't visible then.
std::optional<Vec2> GridPlace(std::optional<GridType> type) {
    if (Moves().curGridEntity) return std::nullopt;
    for (const Ref<GridEntity>& grid : Moves().Board()->closet.Grids())
        if ((type ? grid->content.type == type : !grid->content.IsEmpty()) && !grid->isStorage)
            return grid->OnScreen(Vec3(.5f));
    return std::nullopt;
}

/// Returns the left end of a row, in shares of the compartment. With a basket it is the next row to be filled, so that
/// a player who follows the hand wastes no room. Without one it is a row from which something can be taken.
Vec3 RowPlace(const GridEntity& grid, const ItemGroupEntity* basket) {
    constexpr float side = .12f;
    const Compartment& content = grid.content;
    std::optional<Stored> thing;
    if (!basket && !content.IsEmpty()) thing = content.Things().back();
    if (const auto next = basket ? content.FirstPlace(basket->size) : std::nullopt)
        thing = Stored{.size = basket->size, .at = *next};
    if (!thing || Hangs(content.type)) return {side, .5f, .5f};
    return {side, 0, (float(thing->at.z) + float(thing->size.deep) / 2) / float(content.cells.z)};
}

std::optional<Vec2> BasketPlace(ItemType type) {
    constexpr Vec3 middle{0, 1.6f, 0};
    for (const Ref<ItemGroupEntity>& basket : Moves().Board()->row.Baskets())
        if (basket->itemType == type)
            return SceneObjFinder::Instance().camera->ToScreen(basket->transform.ToWorld(middle));
    return std::nullopt;
}

}  // namespace

void GuideUI::InitializeComponent() {
    imgFinger = Get("imgFinger");
    txtClickToStart = Get("txtClickToStart");
}

void GuideUI::OnCreate() {
    Transform& words = txtClickToStart->transform;
    words.SetAnchoredPosition(words.AnchoredPosition() + Vec2(0, Banner::Instance().Room()));
    MsgDispatcher::AddEventListener(GlobalEventType::OnGuideUpdate, {this, [this](const Args*) { OnStep(); }});
    // The hand may have to move during a step: to the next row, or to the drawer again after another compartment.
    MoveControl& moves = Moves();
    for (Handlers<>* change : {&moves.onSwipeEnd, &moves.onGridOpened, &moves.onGridClosed})
        change->Add(Bind<&GuideUI::OnStep>(this));
    OnStep();
}

void GuideUI::OnStep() {
    tasks.Cancel();
    StopTweensOf(*imgFinger.Get());
    imgFinger->SetActive(false);
    txtClickToStart->SetActive(Guide().Step() == GuideStep::ClickGuide);
    if (Guide().IsGuiding() && Moves().Board()) tasks.Run(&GuideUI::Point, this);
}

/// Points at the target of the current step, once it has stopped moving.
Task<> GuideUI::Point() {
    const GuideStep step = Guide().Step();
    co_await Seconds(step == GuideStep::ClickGuide ? .6 : .75);
    std::optional<Vec2> place;
    if (const auto button = buttons.find(step); button != buttons.end()) {
        // Points from above, because the button's name is below it.
        place = ButtonPlace(button->second);
        if (place) Press(*place, place->x < float(Window::Instance().Width()) / 2 ? 100 : 170);
        co_return;
    }
    switch (step) {
        case GuideStep::ClickGuide:
        case GuideStep::FirstLevelGuideFinish:
        case GuideStep::SeconedLevelGuideFinish: {
            const DoorAni& doors = Moves().Board()->closet.Doors();
            place = SceneObjFinder::Instance().putZoneCamera->ToScreen(doors.transform.ToWorld({0, 4.5f, -3}));
            break;
        }
        case GuideStep::ChooseGrid:
        case GuideStep::ChooseGrid3: place = GridPlace(GridType::Tops); break;
        case GuideStep::ChooseGrid2: place = GridPlace(GridType::Drawer); break;
        case GuideStep::ChooseGrid4: place = GridPlace(std::nullopt); break;
        case GuideStep::ChooseBasket:
        case GuideStep::ChooseBasket2:
        case GuideStep::ChooseBasket3:
            place = BasketPlace(step == GuideStep::ChooseBasket ? ItemType::Tops : ItemType::Simple);
            if (place) Press(*place, 170);  // from above too, because the window ends below it
            co_return;
        case GuideStep::BacketSlider:
            if (const auto basket = BasketPlace(ItemType::Simple)) Slide(*basket, *basket - Vec2(basket->x / 2, 0));
            co_return;
        case GuideStep::PutItemSlider:
        case GuideStep::PutItemSlider2:
        case GuideStep::RecallSlider:
            if (const GridEntity* grid = Moves().curGridEntity.Get()) {
                const Vec3 left = RowPlace(*grid, Moves().selectedBasket.Get());
                Slide(grid->OnScreen(left), grid->OnScreen({1 - left.x, left.y, left.z}));
            }
            co_return;
        default: break;
    }
    if (place) Press(*place);
}

void GuideUI::Press(Vec2 screen, float angle) {
    Object& finger = *imgFinger.Get();
    finger.transform.SetAngle(angle);
    finger.SetActive(true);
    finger.transform.SetScale(1);
    finger.transform.SetAnchoredPosition(Canvas::ToRect(*finger.Parent(), screen));
    ScaleTo(finger, 1.2f, .5f).Eased(Ease::InOutSine).Yoyo();
}

void GuideUI::Slide(Vec2 from, Vec2 to) {
    Object& finger = *imgFinger.Get();
    finger.transform.SetAngle(0);
    finger.SetActive(true);
    finger.transform.SetScale(1);
    finger.transform.SetAnchoredPosition(Canvas::ToRect(*finger.Parent(), from));
    MoveTo(finger, Canvas::ToRect(*finger.Parent(), to), 1.1f).Eased(Ease::InOutSine).Restart();
}

}  // namespace sorting
