/*
 * Stacks messages in one screen. Say hands the text to the open screen, or opens it with the text
 * as its argument. Push adds a line and starts ShowLine, which fades it in, waits and calls Hide.
 * A line leaves `lines` as soon as it starts to fade out.
 */
#include "parking/base/tips/tip_text_ui.h"

#include "parking/base/sound/sounds.h"
#include "parking/base/tables/setting_config.h"
#include "parking/base/tips/tip_anima.h"

namespace parking {

void TipTextUI::Say(std::string text) {
    Sounds::Play(Sound::Tip);
    if (auto* screen = UIModule::GetUI<TipTextUI>(); screen && screen->isInstance) return screen->Push(text);
    UIModule::Show<TipTextUI>(std::move(text));
}

void TipTextUI::Push(const std::string& text) {
    constexpr size_t most = 3;
    if (!model || text.empty()) return;
    Object& line = model->Copy(sceneObject.Get());
    if (Text* words = line.GetFirst<Text>()) words->SetWords(text);

    // Moves the other lines up.
    const auto seconds = float(Setting().TipUIAnimaInTime);
    const float bottom = model->transform.AnchoredPosition().y, height = model->transform.Height();
    // The new line isn't in `lines` yet. With two older ones, the first goes to bottom + 2 *
    // height and the second to bottom + height. Counting from the bottom gives the right place
    // even for lines still moving.
    for (size_t i = 0; i < lines.size(); ++i)
        if (lines[i]) MoveYTo(*lines[i].Get(), bottom + height * float(lines.size() - i), seconds).OnRealTime();
    lines.push_back(&line);
    tasks.Run(&TipTextUI::ShowLine, this, Ref<Object>(&line));
    if (lines.size() > most) Hide(lines.front());
}

Task<> TipTextUI::ShowLine(Ref<Object> line) {
    const auto seconds = float(Setting().TipUIAnimaInTime);
    PlayTipAnima(*line.Get(), TipAnima::Alpha, ShowUIType::ShowIn, seconds);
    co_await RealSeconds(seconds + Setting().TipUIAnimaStayTime);
    Hide(line);
}

// `line` must be a copy: Push passes lines.front(), which the erase below removes.
void TipTextUI::Hide(Ref<Object> line) {
    // A line can get here twice, from Push when there are too many and from its own ShowLine. The
    // second time nothing is erased, so it is destroyed only once.
    if (std::erase(lines, line) == 0 || !line) return;
    PlayTipAnima(*line.Get(), TipAnima::Alpha, ShowUIType::ShowOut, float(Setting().TipUIAnimaInTime))
        .Then(Delegate<void()>(line.Get(), [line] { line->Destroy(); }));
}

}  // namespace parking
