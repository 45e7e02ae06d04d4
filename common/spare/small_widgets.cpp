/*
 * Small independent widgets for buttons, texts and backgrounds. The largest part is the press
 * effect of BtnChildGray, which remembers the colours it darkens so that release, leaving or
 * switching the object on or off can restore them.
 */
#include "common/spare/small_widgets.h"

#include "engine/ui/button.h"
#include "engine/ui/text.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/scenes/scenes.h"
#include "framework/screens/pictures.h"

#include <algorithm>

namespace common {

// ---- BtnChildGray

namespace {
constexpr float pressedScale = .9f, pressSeconds = .1f;
}

bool BtnChildGray::Handles(PointerKind kind) const {
    return kind == PointerKind::Down || kind == PointerKind::Up || kind == PointerKind::Exit;
}

// Leaving the button restores the colours but not the scale, which returns with Up. A press on a
// button that can't be used has no effect.
void BtnChildGray::OnPointer(PointerKind kind, const PointerEvent&) {
    const Button* button = object.Get<Button>();
    const bool isDown = kind == PointerKind::Down;
    if (!isDown) EndTint();
    if (kind == PointerKind::Exit || (isDown && (!button || !button->CanBeUsed()))) return;
    if (isDown && isOpenGrayAnim) Tint();
    if (!isOpenScaleAnim) return;
    KillTween(scaleAnim);
    scaleAnim = ScaleTo(object, isDown ? pressedScale : 1, pressSeconds).OnRealTime();
}

// Runs when enabled and when disabled, so a press that was cut off leaves no trace.
void BtnChildGray::Rest() {
    KillTween(scaleAnim);
    EndTint();
    transform.SetScale(1);
}

void BtnChildGray::Tint() {
    // Without this, a second press would record darkened colours as the original ones.
    EndTint();
    for (Graphic* graphic : object.GetAll<Graphic>(Hidden::Skipped)) {
        const Color own = graphic->GetColor();
        tinted.push_back({graphic, own});
        // Each channel is multiplied: .5 becomes .39 with the default .78.
        graphic->SetColor({own.r * pressedColor.r, own.g * pressedColor.g, own.b * pressedColor.b, own.a});
    }
}

/// Restores the colours. The alpha stays, because it may have changed in the meantime.
void BtnChildGray::EndTint() {
    // The list is emptied first, so a further call changes nothing. Graphics destroyed since the
    // press are skipped.
    for (const Tinted& each : std::exchange(tinted, {}))
        if (each.graphic) each.graphic->SetColor(each.color.WithAlpha(each.graphic->Alpha()));
}

// ---- other widgets

void BtnGoGame::Created() {
    if (Button* button = object.Get<Button>()) button->clicked.Add(Bind<&BtnGoGame::GotoGame>(this));
}

// Also passes on the name of the current scene.
void BtnGoGame::GotoGame() { GameFrameEntry::StartGame(GameName, std::string(Scenes::Current())); }

void FitTextTool::Created() {
    if (Text* text = object.Get<Text>()) text->FollowContent(fitWdith, fitHeight);
}

void BgMaskDeal::Started() {
    // Exactly one of the two masks ends up on.
    if (effMask) effMask->SetEnabled(isUseEffectMask);
    if (normalMask) normalMask->SetActive(!isUseEffectMask);
}

void BgSkinChange::ChangeSkin(ColorAdjustType background) {
    const bool isSoft = background == ColorAdjustType::Soft;
    if (isChangeSp) SetSprite(object.Get<Image>(), isSoft ? spInSoft : spInDark);
    if (Text* text = isChangeCol ? object.Get<Text>() : nullptr) text->SetColor(isSoft ? colInSoft : colInDark);
}

}  // namespace common
