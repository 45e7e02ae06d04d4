/*
 * Picks the variant of the game in two table lookups, from platform and channel to a process id
 * and from there to its row. The country group comes separately: the constructor requests the
 * country code, and countryGroup stays Other until OnCountryCode receives one.
 */
#include "parking/base/tables/process_control.h"

#include "engine/core/containers.h"
#include "framework/settings/app_setting.h"
#include "sdk/services/app_info_manager.h"

#include <map>

namespace parking {

std::optional<CountryGroup> GroupOfCountry(std::string_view code) {
    if (code.empty()) return std::nullopt;
    static const std::map<std::string_view, CountryGroup> groups{
        {"br", CountryGroup::BYMN}, {"in", CountryGroup::BYMN}, {"mx", CountryGroup::BYMN}, {"za", CountryGroup::BYMN},
        {"eg", CountryGroup::AAY},  {"ar", CountryGroup::AAY},  {"id", CountryGroup::AAY},
    };
    // The keys are lower case and the search is exact, so "br" is found while "BR" would count as
    // Other.
    const auto found = groups.find(code);
    return found == groups.end() ? CountryGroup::Other : found->second;
}

ProcessControl::ProcessControl() {
    AppInfoManager::Instance().GetOnlineOsCountryCode_Override(Bind<&ProcessControl::OnCountryCode>(this));
}

void ProcessControl::OnCountryCode(const std::string& code) {
    // An empty code yields no group and leaves the current one in place, whereas an unknown code
    // sets Other.
    if (const auto group = GroupOfCountry(code)) countryGroup = *group;
}

void ProcessControl::InitProcess() {
    constexpr int channelA = 0, noAB = -1;
    int channel = AppInfoManager::Instance().GetAppChannelId();
    // Here the stored channel and the one used below differ: AppInfoManager gets -1, but
    // curProcess is read from column channelA.
    if (!AppInfoManager::IsInstallVersion()) {
        AppInfoManager::Instance().SetAppChannelId(noAB);
        channel = channelA;
    }
    curProcess = GetProcessConfig(int(AppSetting::Instance().EPlatformType), channel);
}

ProcessConfig ProcessControl::GetProcessConfig(int platform, int channel) {
    const ProcesChannelConfig* row = TableOf<ProcesChannelConfig>().Find(platform);
    if (!row) return {};
    // Indexed by the channel number, so the order matters: channel 2 reads channelC.
    constexpr int ProcesChannelConfig::* columns[] = {&ProcesChannelConfig::channelA, &ProcesChannelConfig::channelB,
                                                      &ProcesChannelConfig::channelC, &ProcesChannelConfig::channelD};
    // Checked before indexing, since a channel such as -1 lies outside the array and has to fall
    // back to noAB.
    const bool isNamed = channel >= 0 && channel < int(std::size(columns));
    const ProcessConfig* process =
        TableOf<ProcessConfig>().Find(row->*(isNamed ? columns[channel] : &ProcesChannelConfig::noAB));
    return process ? *process : ProcessConfig();
}

}  // namespace parking
