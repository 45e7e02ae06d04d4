#pragma once
#include "engine/ui/input_block.h"
#include "framework/screens/screen.h"
#include "parking/base/screens/yard_pause.h"
#include "parking/level/cars/car_view.h"

#include <vector>

namespace parking {

/// A face over a car, which moves with the car and then shrinks away. Part of the template of GameShowSpriteUI.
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

/// Converts a point of the scene to the coordinates of a widget.
Vec2 ToWidget(const Object& widget, Vec3 scenePoint);

/// Shows faces over the cars, and the hand that suggests a move. This screen is always open.
class GameShowSpriteUI : public BaseUI {
public:
    GameShowSpriteUI() : BaseUI(EUINode::UIMain) {}

    /// Shows a startled face over a car. Does nothing while input is blocked or the yard is paused.
    static void ShowEmoji(CarView& car) {
        if (!InputBlock::IsOn() && !YardPause::IsOn()) Show(car, false);
    }
    /// Shows a happy face, which stays over the car for a second.
    static void ShowEmojiFollow(CarView& car) { Show(car, true); }

    /// Shows a hand that slides from the car in this direction until StopGuide is called. Calls `eachTime` after each
    /// slide. Returns false while the screen is still loading.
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
