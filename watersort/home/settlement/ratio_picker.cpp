/*
 * Swings a pointer over a row of factors and reports the one beneath it. Start stores where the
 * labels stand, and the animation passes the pointer's x to Evaluate, which searches that row and
 * calls back only when the factor changes.
 */
#include "watersort/home/settlement/ratio_picker.h"

#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/seconds.h"

#include <algorithm>
#include <cmath>

namespace watersort {

void RatioPicker::Start(const std::vector<int>& factors, Object& labels, Object& pointer, Delegate<void(int)> onRatio) {
    Stop();
    row.clear();
    // 0 means that nothing is picked yet, so a restart reports its first factor again even if it
    // was the last one picked.
    picked = 0;
    onRatioChanged = std::move(onRatio);
    // Surplus factors or labels are left out.
    const int count = std::min(int(factors.size()), labels.ChildCount());
    for (int i = 0; i < count; ++i) {
        Object& label = labels.Child(i);
        if (Text* words = label.GetFirst<Text>()) words->SetWords("×" + std::to_string(factors[size_t(i)]));
        row.push_back({label.transform.AnchoredPosition().x, label.transform.Width() / 2, factors[size_t(i)]});
    }
    if (row.empty()) return;

    // Needs labels ordered from left to right. Middles at 100 and 300 with half widths of 50 give
    // a swing from 50 to 350.
    const float left = row.front().middle - row.front().halfWidth, right = row.back().middle + row.back().halfWidth;
    const float seconds = ToSeconds(Setting().GSRatioAnimT);
    Evaluate(left);
    sweep = Change(*this, left, right, seconds,
                   [this, pointer = Ref<Object>(&pointer)](float x) {
                       if (!pointer) return;
                       pointer->transform.SetAnchoredPosition({x, pointer->transform.AnchoredPosition().y});
                       Evaluate(x);
                   })
                .Eased(Ease::Linear)
                .Yoyo();
}

/// Between two labels the last factor remains.
void RatioPicker::Evaluate(float x) {
    const auto under =
        std::ranges::find_if(row, [&](const Label& label) { return std::abs(x - label.middle) <= label.halfWidth; });
    if (under == row.end() || under->factor == picked) return;
    picked = under->factor;
    onRatioChanged(picked);
}

}  // namespace watersort
