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

/// The hole in the dark cover through which the target of a guide is visible. Sizes are in UI units.
struct GuideHole {
    Vec2 size{0};
    bool isCircle = false;
    float maskAphaV = .8f;
    Vec2 tapSize{0};  ///< area around the middle of the target that can be pressed; 0: the whole target
};

/// A forced guide outside of levels. Everything but one element is dark, and only that element can be pressed.
///
///     ForceGuideCtrl& guide = ForceGuideCtrl::Instance();
///     guide.Show(button, {.size = Vec2(120), .isCircle = true}, Bind<&HomeMenuUI::OnGuided>(this));
///     guide.SetGuideTexShow(LangModule::Get("EndgameGuideT"), {20, -280});
class ForceGuideCtrl : public ControlBase<ForceGuideCtrl> {
public:
    /// Shows the guide, or moves an open one to another target. `onClick` is called after the target was pressed.
    void Show(Object& target, GuideHole hole, Delegate<void()> onClick);
    void SetGuideTexShow(std::string text, Vec2 place);
    /// Places the pointing hand at `place`, relative to the target. `turn` is its rotation around the x and y axes in
    /// degrees: {0, 180} mirrors the hand.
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

/// Passes its pointer events on to an object that lies below it.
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
