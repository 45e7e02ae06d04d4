#pragma once
#include "engine/core/delegate.h"
#include "engine/motion/tween.h"
#include "engine/ui/image.h"
#include "engine/ui/pointer.h"
#include "engine/ui/text.h"
#include "framework/controllers/control_base.h"
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

#include <optional>
#include <string>

namespace watersort {

/// The hole in the dark over a target, in units of the screens.
struct GuideHole {
    Vec2 size{0};
    bool isCircle = false;
    float maskAphaV = .8f;
    Vec2 tapSize{0};  ///< around the target's middle, if not all of it can be pressed
};

/// A forced guide outside of levels: everything is dark but for one thing, which is the only one that can be pressed.
///
///     ForceGuideCtrl& guide = ForceGuideCtrl::Instance();
///     guide.Show(button, {.size = Vec2(120), .isCircle = true}, Bind<&HomeMenuUI::OnGuided>(this));
///     guide.SetGuideTexShow(LangModule::Get("EndgameGuideT"), {20, -280});
class ForceGuideCtrl : public ControlBase<ForceGuideCtrl> {
public:
    /// `onClick` is told when the target has been pressed. A guide that is open already moves there.
    void Show(Object& target, GuideHole hole, Delegate<void()> onClick);
    void SetGuideTexShow(std::string text, Vec2 place);
    /// Seen from the target, like the text. `turn` is in degrees around the screen's axes: {0, 180} mirrors the hand.
    void SetHandRectPos(Vec2 place, Vec2 turn = Vec2(0));
    void CloseForceGuideUI();

private:
    friend class ForceGuideUI;
    struct Line {
        std::string text;
        Vec2 place;
    };
    struct Hand {
        Vec2 place, turn;
    };

    Ref<Object> target;
    GuideHole hole;
    Delegate<void()> onClick;
    std::optional<Line> line;
    std::optional<Hand> hand;
};

/// Hands what it gets from the pointer on to a thing that lies below it.
class EventPermeate : public Component, public PointerHandler {
public:
    Ref<Object> target;

    bool Handles(PointerKind kind) const override;
    void OnPointer(PointerKind kind, const PointerEvent& event) override;
};
DESCRIBE(EventPermeate)

class ForceGuideUI : public BaseUI {
public:
    ForceGuideUI() : BaseUI(EUINode::UITip) {}
    void Refresh() override;

private:
    void InitializeComponent() override;
    void OnCreate() override;
    Task<> FollowTarget();
    void DigHole();
    void OnPressed();

    Ref<Image> guide_mask;
    Ref<Object> Finger, hand;
    Ref<Text> texContent;
};

}  // namespace watersort
