/*
 * Moves a menu part and shows or hides it by the entry for the player's test group.
 */
#include "common/menu/channel_difference.h"

#include "framework/log/c_log.h"

namespace common {

namespace {
// Used for the warning only: 1 gives "B", while -1 and 26 give "None".
std::string NameOfChannel(ChannelID channel) {
    return channel >= 0 && channel < 26 ? std::string(1, char('A' + channel)) : "None";
}
}  // namespace

void ChannelDifference::Show(ChannelID channel) {
    if (differences.empty()) return;
    // With two entries, channel 2 is unknown and takes entry 0, which exists because an empty list
    // has returned above.
    const bool isKnown = channel >= 0 && channel < int(differences.size());
    if (!isKnown)
        CLog::Warning(
            fmt::format("多玩法按钮{}不存在渠道{}的配置，默认使用A包配置", object.name, NameOfChannel(channel)));
    const Difference& difference = differences[isKnown ? size_t(channel) : 0];
    transform.SetAnchoredPosition(difference.anchorPos);
    object.SetActive(difference.Show);
}

}  // namespace common
