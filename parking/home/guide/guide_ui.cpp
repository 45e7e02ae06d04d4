/*
 * Draws one step of the tutorial: the text box, the hand and the dimmed background. Begin decides
 * from the kind and the end of the step which of them are visible, and Say types the text. PointAt
 * places the hand, called by Begin for fixed points and by GuideSystem for lifted targets, which
 * may move.
 */
#include "parking/home/guide/guide_ui.h"

#include "engine/ui/canvas.h"
#include "framework/effects/effect_module.h"
#include "framework/language/lang_module.h"
#include "parking/base/tables/setting_config.h"

#include <cmath>

namespace parking {

namespace {

/// Returns the text with everything from this byte on transparent, so that words don't move while the text is typed.
std::string Typed(const std::string& text, size_t bytes) {
    while (bytes < text.size() && (text[bytes] & 0xC0) == 0x80) ++bytes;  // not within a character
    // In UTF-8 the bytes that continue a character have the form 10xxxxxx. For "é", which is C3
    // A9, a cut at 1 has therefore moved to 2.
    if (bytes >= text.size()) return text;
    return text.substr(0, bytes) + "<color=\"#00000000\">" + text.substr(bytes) + "</color>";
}

}  // namespace

void GuideUI::InitializeComponent() {
    DialogBox = Get("DialogBox");
    ImgFocus = Get("ImgFocus");
    hand = Get("imgUIOutLine");
    clickEveryWhere = Get("clickEveryWhere");
    txtDialog = Get<Text>("txtDialog");
}

void GuideUI::OnCreate() {
    constexpr int ring = 14;
    EffectModule::Show(ring, {.parent = Get("objEffct").Get(), .order = EffectPlace::asDrawn});
}

void GuideUI::Begin(const GuideConfig& step, bool hasTarget) {
    const bool endsByTap = step.End() == GuideEnd::AnyTap, speaks = step.Kind() != GuideKind::Target;
    Get("dark")->SetActive(hasTarget || endsByTap);
    DialogBox->SetActive(speaks);
    // With a lifted target the hand stays hidden until GuideSystem calls PointAt with its place.
    ImgFocus->SetActive(false);
    clickEveryWhere->SetActive(endsByTap);
    // Has to be set before PointAt, which compares the target's height with it.
    usualPlace = {step.dialogPos.at(0), step.dialogPos.at(1)};
    DialogBox->transform.SetAnchoredPosition(usualPlace);
    if (speaks) Say(LangModule::Get(step.dialogContent));
    if (step.Kind() == GuideKind::Words) return;
    if (endsByTap)
        PointAt(Canvas::ToScreen(*clickEveryWhere.Get(), clickEveryWhere->transform.Rect().Center() + Vec2(133, -50)));
    else if (!hasTarget)
        PointAt(Canvas::ToScreen(*ImgFocus->Parent(), {step.fingerPos.at(0), step.fingerPos.at(1)}));
}

void GuideUI::Say(const std::string& text) {
    // The interval works as bytes per second: at 30, a text of 60 bytes takes 2 seconds.
    const float seconds = float(text.size()) / float(Setting().GuideContextInterval);
    KillTween(typing);
    txtDialog->SetWords(Typed(text, 0));
    typing = Change(*this, 0, float(text.size()), seconds,
                    [this, text](float bytes) { txtDialog->SetWords(Typed(text, size_t(bytes))); })
                 .Eased(Ease::Linear)
                 .OnRealTime();
}

void GuideUI::PointAt(Vec2 screen, bool hasRing) {
    constexpr float way = 24, seconds = .5f, room = 260;
    const float height = Canvas::ToRect(*DialogBox->Parent(), screen).y;
    // The target may extend above that point, as houses do.
    const bool isCovered = usualPlace.y > height - room && usualPlace.y < height + 1.8f * room;
    // For a height of 100, a text box whose usual y lies between -160 and 568 moves to -420.
    DialogBox->transform.SetAnchoredPosition(isCovered ? Vec2(usualPlace.x, height - 2 * room) : usualPlace);

    KillTween(pointing);
    ImgFocus->SetActive(true);
    Get("objEffct")->SetActive(hasRing);
    ImgFocus->transform.SetAnchoredPosition(Canvas::ToRect(*ImgFocus->Parent(), screen));
    // The stopped tween may have left the hand halfway, and the next one would start from there.
    hand->transform.SetAnchoredPosition({});
    pointing = MoveTo(*hand.Get(), Vec2(way / 2, -way), seconds).Yoyo().OnRealTime();
}

}  // namespace parking
