/*
 * Applies the colour and space rules that decide how much water one tube can give another;
 * ChoosePour() combines the two amounts, and IsUseful() filters its result to skip pours that lead
 * nowhere.
 */
#include "watersort/base/board/pour.h"

#include <algorithm>

namespace watersort {

int PourAmount(const Tube& source, const Tube& target) {
    if (source.IsEmpty() || target.IsFull()) return 0;
    if (!target.IsEmpty() && target.Top() != source.Top()) return 0;
    return std::min(source.TopRun(), target.Room());
}

int TapAmount(const Tube& source, const Tube& target) {
    if (source.IsEmpty() || target.IsFull() || target.Top() != source.Bottom()) return 0;
    return std::min(source.BottomRun(), target.Room());
}

Pour ChoosePour(const Tube& source, const Tube& target, bool isTapReady) {
    if (const int amount = PourAmount(source, target)) return {amount, source.Top(), PushWaterType::NormalPush};
    if (!isTapReady) return {};
    return {TapAmount(source, target), source.Bottom(), PushWaterType::TapPush};
}

bool IsUseful(const Tube& source, const Tube& target, bool isTapReady) {
    if (source.IsFilled() || (source.IsPure() && target.IsEmpty())) return false;
    const Pour pour = ChoosePour(source, target, isTapReady);
    if (!pour) return false;
    const int run = pour.type == PushWaterType::TapPush ? source.BottomRun() : source.TopRun();
    // A run of 3 that meets room for 2 is split: this helps if the target holds only that colour,
    // but on a mixed tube it leaves the run in two places.
    return target.IsPure() || pour.amount == run;
}

}  // namespace watersort
