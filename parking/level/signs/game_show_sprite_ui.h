#pragma once
#include "engine/ui/input_block.h"
#include "framework/screens/screen.h"
#include "parking/base/screens/yard_pause.h"
#include "parking/level/cars/car_view.h"

#include <vector>

namespace parking {

/// A face over a car: it rides along or shrinks away. Its template carries it.
class GameEmoji : public Component {
public:
    void Show(CarView& car, bool follows);
    bool IsFor(const CarView& car) const { return followed.Get() == &car; }

private:
    void LateStep(float) override;
    void Place();

    Ref<CarView> followed;
};
DESCRIBE(GameEmoji)

/// Where a point of the scene is seen on the screen, in units of that widget.
Vec2 ToWidget(const Object& widget, Vec3 scenePoint);

/// Faces over the cars, and the hand that shows where one can drive. Always open.
class GameShowSpriteUI : public BaseUI {
public:
    GameShowSpriteUI() : BaseUI(EUINode::UIMain) {}

    /// Somebody was startled. It isn't shown while nobody can play.
    static void ShowEmoji(CarView& car) {
        if (!InputBlock::IsOn() && !YardPause::IsOn()) Show(car, false);
    }
    /// Somebody is glad, and drives on.
    static void ShowEmojiFollow(CarView& car) { Show(car, true); }

    /// The hand slides from the car that way, until it is stopped. False while there is no hand yet.
    static bool ShowGuide(const CarView& car, Vec2 direction, Delegate<void()> eachTime);
    static void StopGuide();

private:
    void InitializeComponent() override;
    static void Show(CarView& car, bool isGlad);
    GameEmoji& TakeFace(const CarView& car);

    Ref<Object> model, hand;
    std::vector<Ref<GameEmoji>> faces;
    Tween sliding;
};

}  // namespace parking
