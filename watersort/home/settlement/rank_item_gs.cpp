/*
 * Fills a row of the ranks and animates it. SetGain decides whether the row is the player's and
 * sets minShowRank, so it must run before SetRank and the final animation, which both rely on that
 * limit.
 */
#include "watersort/home/settlement/rank_item_gs.h"

#include "engine/ui/alpha_group.h"
#include "engine/ui/looks.h"
#include "watersort/base/tools/seconds.h"
#include "watersort/player/ranks/rank_table.h"

#include <algorithm>

namespace watersort {

void RankItem_gs::SetGain(const RankGain* gain) {
    minShowRank = gain ? gain->finalRank : 0;
    Prepare(gain != nullptr);
    if (!gain) return;
    texRankUp->SetWords("+" + std::to_string(gain->places));
    texScoreUp->SetWords("+" + BigNumExtension::BigToString(gain->score));
    imgRankUpShow->Get<AlphaGroup>()->alpha = gain->places != 0;
    imgScoreShow->Get<AlphaGroup>()->alpha = gain->score > 0;
}

void RankItem_gs::RefreshDataShow(std::string_view row) {
    if (const std::optional<RankItemData> read = ReadRankRow(row)) ShowInfo(*read);
}

// A better rank is a smaller number, so the larger value stops the countdown: with minShowRank 12,
// a request for 11 still shows 12.
void RankItem_gs::SetRank(int rank) { ShowRank(std::max(rank, minShowRank)); }

void RankItem_gs::PlaySpecialShowAnim(float scale, float y, bool isFinal, Delegate<void()> onDone) {
    const NewRankSettingConfig& setting = RankSetting();
    const float seconds = ToSeconds(setting.playerItemScaleT), fadeSeconds = ToSeconds(setting.upInfoHidT);
    Object& row = *sceneObject.Get();
    if (isFinal) SetRank(minShowRank);
    // Two animations would otherwise change the row's scale and position at the same time.
    KillTween(show);
    Sequence sequence;
    sequence.Append(ScaleTo(row, scale, seconds)).Join(MoveTo(row, {0, y}, seconds));
    if (isFinal)
        for (const Ref<Object>& badge : {imgScoreShow, imgRankUpShow})
            sequence.Join(FadeTo(*badge.Get(), 0, fadeSeconds).Eased(Ease::InOutQuart));
    show = sequence.Run(*this).Then(std::move(onDone));
}

}  // namespace watersort
