/*
 * Registers three pages with the debug windows and draws two of them, the counters and the facts,
 * as tables of names and values. AddConsolePages() runs once and hands over callbacks. The pages
 * read their values anew whenever they are drawn, except for the package and version names, which
 * are kept after the first request.
 */
#include "common/console/console_pages.h"

#include "common/console/log_page.h"
#include "common/statistics/game_statistics.h"
#include "engine/debug/debug_windows.h"
#include "engine/platform/files.h"
#include "engine/platform/window.h"
#include "framework/class_name.h"
#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/platform/platform_services.h"
#include "framework/pools/reference_pool.h"
#include "framework/resources/asset_bundle_manager.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/global_data.h"

#include <imgui.h>

namespace common {

namespace {
constexpr std::string_view buildStamp = "0000000001";

// Adds a line to the table that is open at the moment, so it may only be called between
// BeginTable() and EndTable(), and the table needs two columns.
void Row(const std::string& name, const std::string& value) {
    ImGui::TableNextRow();
    ImGui::TableNextColumn();
    ImGui::TextUnformatted(name.c_str());
    ImGui::TableNextColumn();
    ImGui::TextUnformatted(value.c_str());
}

void DrawCounters() {
    // ImGui returns false if the table isn't visible, and EndTable() must not be called then.
    if (!ImGui::BeginTable("counters", 2)) return;
    for (const GameStatisticsData& each : GameStatistics::Instance().Data().datas) {
        const std::string name(ToName(StatisticsEvent(each.StatisticsEvent)));
        // A total of 0 is left out if there are counts for single items. With a total of 0 and a
        // count of 3 for item 7, only the line for item 7 appears. A counter without items shows
        // its total even if it is 0.
        if (each.count != 0 || each.items.empty()) Row(name, std::to_string(each.count));
        for (const StatisticsItemData& item : each.items)
            Row(fmt::format("{} {}", name, item.eventId), std::to_string(item.count));
    }
    ImGui::EndTable();
}

/// Each question to the platform is logged, so these are asked only once.
struct AppFacts : Single<AppFacts> {
    const std::string package = PlatformServices::Current().PackageName();
    const std::string version = PlatformServices::Current().VersionName();
};

void DrawFacts() {
    PlatformServices& platform = PlatformServices::Current();
    const Window& window = Window::Instance();
    // The header comes first in the condition: while it is folded, no table begins and none of its
    // values are gathered. The sections below work in the same way.
    if (ImGui::CollapsingHeader("Environment", ImGuiTreeNodeFlags_DefaultOpen) && ImGui::BeginTable("facts", 2)) {
        Row("Game", AppSetting::Instance().MineGameName);
        Row("Game Identifier", AppFacts::Instance().package);
        Row("Application Version", AppFacts::Instance().version);
        Row("Build", AppSetting::Instance().appBuildTestApkVer);
        // The two Chinese labels mean "release build" and "release channel".
        Row("正式包：", GlobalData::IsReleaseVersion() ? "True" : "False");
        Row("发布渠道：", std::string(ToName(AppSetting::Instance().EPlatformType)));
        Row("System Language", platform.LanguageCode());
        Row("Language", std::string(ToName(LangModule::LangType())));
        Row("Window", fmt::format("{} x {}", window.Width(), window.Height()));
        Row("Files", Files::DataFolder());
        ImGui::EndTable();
    }
    if (ImGui::CollapsingHeader("Modules") && ImGui::BeginTable("modules", 2)) {
        for (const Ref<GameFrameModule>& module : GameFrameEntry::GetAllModule())
            Row(ClassName(ClassOf(*module.Get())), std::to_string(module->Priority()));
        ImGui::EndTable();
    }
    if (ImGui::CollapsingHeader("Object pools") && ImGui::BeginTable("records", 2)) {
        for (const ReferencePool::Info& pool : ReferencePool::GetAllReferencePoolInfos())
            Row(pool.Type, fmt::format("{} in use, {} free", pool.Using, pool.Unused));
        ImGui::EndTable();
    }
    if (ImGui::CollapsingHeader("Loaded content") && ImGui::BeginTable("content", 2)) {
        for (const AssetBundleManager::Loaded& each : AssetBundleManager::Instance().GetDebugReport())
            Row(each.name, fmt::format("{} users, loaded after {:.0f} s, needs {} others", each.users, each.since,
                                       each.needs.size()));
        ImGui::EndTable();
    }
}
}  // namespace

void AddConsolePages() {
    // Comes before the build is logged below, so that the page is already listening by then. In a
    // release build, this function leaves the page alone until one of the callbacks below asks for
    // it.
    if (!GlobalData::IsReleaseVersion()) LogPage::Instance();  // starts to collect the log
    // The facts page reads its "Build" line from this setting.
    AppSetting::Instance().appBuildTestApkVer = buildStamp;
    CLog::Log(fmt::format("App打包版本：{}", buildStamp));
    DebugWindows& windows = DebugWindows::Instance();
    windows.build = buildStamp;
    // The callbacks look up the page on each call instead of holding a reference to it.
    windows.hasErrors = [] { return LogPage::Instance().HasErrors(); };
    windows.Add("Log", [] { LogPage::Instance().Draw(); });
    windows.Add("Counters", DrawCounters);
    windows.Add("Facts", DrawFacts);
}

}  // namespace common
