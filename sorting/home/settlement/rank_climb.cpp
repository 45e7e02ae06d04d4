/*
 * Builds the rows around the player in Show() and plays the climb in Move(). Both go through
 * Place(), which turns the number of passed rivals into positions and lets NotePassed() update the
 * ranks. Show() must run first and once per instance, because it adds to rivals and toPass without
 * resetting them.
 */
#include "sorting/home/settlement/rank_climb.h"

#include "engine/motion/tween.h"
#include "sorting/base/sound/audio_help.h"
#include "sorting/player/ranks/rank_control.h"

#include <algorithm>
#include <cmath>

namespace sorting {

namespace {

constexpr int shownRows = 3, around = shownRows / 2;
constexpr float rowHeight = 132, lowest = 10;

/// Returns how many rows above the player a rival is shown. While being passed, the rival moves below the player's row.
float RowsAbove(float ahead) { return ahead >= 1 ? ahead : ahead <= 0 ? ahead - 1 : 2 * ahead - 1; }

}  // namespace

void RankClimb::Show(const RankRise& newRise) {
    rise = newRise;
    const std::vector<RankItemData> rows = RankControl::Instance().RowsFor(rise, shownRows);
    const auto player = std::ranges::find_if(rows, [](const RankItemData& each) { return each.place.isPlayer; });
    // Relies on RowsFor() including the player's own row.
    playerRow->SetData(*player);
    for (auto each = rows.begin(); each != rows.end(); ++each) {
        if (each == player) continue;
        auto& row = *rivalRow->object.Copy(list.Get()).Get<RankItem>();
        row.SetData(*each);
        const int rank = each->place.rank, ahead = int(each - player);
        // The row directly below the player gets 0 and the next one -1, so that ahead minus the
        // passed rivals counts on evenly. A climb from rank 10 to 7 has to pass ranks 9, 8 and 7,
        // so toPass is 3.
        rivals.push_back({&row, rank, ahead > 0 ? ahead : ahead + 1});
        toPass += ahead > 0 && rank >= rise.now.rank ? 1 : 0;
    }
    rivalRow->object.SetActive(false);
    Place(0);
}

void RankClimb::Move() {
    playerRow->ShowScore(rise.now.score);
    if (toPass == 0) return;
    const NewRankSettingConfig& setting = RankSetting();
    const float liftSeconds = float(setting.playerItemScaleT) / 1000, size = float(setting.playerItemscaleV) / 10;
    // The time grows with each rival up to a limit: at 200 ms each and a limit of 1000 ms, 3
    // rivals take 0.6 seconds and 8 take 1 second.
    const float seconds = float(std::min(setting.rankSliderT, toPass * setting.moveDownOneT)) / 1000;
    Sequence climb;
    climb.Append(ScaleTo(playerRow->object, size, liftSeconds))
        .Append(
            Change(*this, 0, float(toPass), seconds, [this](float passed) { Place(passed); }).Eased(Ease::InOutQuad))
        .Append(ScaleTo(playerRow->object, 1, liftSeconds).Eased(Ease::OutBack));
    climb.Run(*this);
}

void RankClimb::Place(float passed) {
    const float way = toPass > 0 ? passed / float(toPass) : 0;
    const float slot = std::lerp(SlotOf(rise.before.rank), SlotOf(rise.now.rank), way);
    PlaceRow(*playerRow.Get(), slot);
    for (const Rival& rival : rivals) PlaceRow(*rival.row, slot + RowsAbove(float(rival.ahead) - passed));
    // Rounds so that the ranks change halfway, when RowsAbove(.5) is 0 and the rival is level with
    // the player.
    NotePassed(int(passed + .5f));
}

void RankClimb::NotePassed(int count) {
    for (const Rival& rival : rivals) {
        // Handles a rival once, even if one frame passes several. Passing rank 9 shows 9 for the
        // player and 10 for the rival.
        if (rival.ahead <= notedPassed || rival.ahead > count) continue;
        playerRow->ShowRank(rival.rank);
        rival.row->ShowRank(rival.rank + 1);
        AudioHelp::PlayPassedAudio(float(rival.ahead - 1) / float(std::max(toPass - 1, 1)));
    }
    notedPassed = std::max(notedPassed, count);
}

void RankClimb::PlaceRow(RankItem& row, float slot) const {
    row.transform.SetAnchoredPosition({0, lowest + slot * rowHeight});
}

/// Returns the middle row, or the highest one if nobody is above the player.
float RankClimb::SlotOf(int rank) const { return float(shownRows - 1 - std::min(around, rank - 1)); }

}  // namespace sorting
