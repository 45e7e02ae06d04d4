/*
 * Stands in for the real platform in memory, so that tests decide what the SDK code is told and
 * see what it asks for. TestPlatform ties operations to functions that read or change its public
 * fields, and SdkTest installs one before the body of a test runs. Tests with other needs install
 * their own, some of them derived from this class.
 */
#pragma once
#include "engine/core/json.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/user_data_prefs.h"
#include "sdk/bridge/operations.h"
#include "sdk/bridge/platform_answers.h"
#include "tests/framework/game_test.h"

#include <map>
#include <string>
#include <utility>
#include <vector>

namespace sdk {

/// A platform whose answers are set by the test, and which records the calls that it gets.
class TestPlatform : public ISDK {
public:
    // The functions capture this and read the fields at the moment of the call. A test can
    // therefore change an answer after the platform is installed, but the object must stay where
    // it is.
    TestPlatform() {
        Answer(AppInfoOperations::GetOnlineConfigParams, [this](std::string_view key) {
            const auto found = online.find(key);
            return found == online.end() ? std::string() : found->second;
        });
        Answer(SDKToolOperations::GetDurationTimeStatic, [this] { return runningTime; });
        Answer(SDKToolOperations::ShowToast, [this](std::string_view text) { toasts.emplace_back(text); });
        Answer(SDKToolOperations::IsDebugVersion, [this] { return isDebug; });
        Answer(SDKToolOperations::GetNetworkingStateStatic, [] { return 1; });
        Answer(SDKToolOperations::GetDaysByFirstLaunch, [this] { return day; });
        Answer(AppInfoOperations::GetDesignModeStatic, [this] { return designMode; });
        Answer(AppUserOperations::IsShowEvaluate, [] { return true; });
        Answer(AppUserOperations::IsShowFeedback, [this] { return hasFeedback; });
        Answer(AppUserOperations::GetOrganicInstallStatic, [this] { return organic; });
        Answer(ReportOperations::OnNewEvent,
               [this](std::string_view event, std::string_view json) { events.emplace_back(event, json); });
        Answer(ReportOperations::OnEvent, [this](std::string_view event, std::string_view label) {
            oldEvents.push_back(fmt::format("{}:{}", event, label));
        });
        Answer(AdsOperations::IsInterstitialReadyStatic, [](std::string_view, std::string_view) { return true; });
        Answer(AdsOperations::ShowInterstitialResult,
               [this](std::string_view, std::string_view name, std::string_view type) {
                   interstitials.push_back(fmt::format("{} {}", name, type));
                   return true;
               });
        Answer(AdsOperations::ShowBannerStatic, [this](int, bool) { ++banners; });
        Answer(AdsOperations::HideBannerStatic, [this] { --banners; });
        Answer(AdsOperations::ShowVideoStatic, [this](int flag) { videos.push_back(flag); });
    }

    /// Returns the events since the last call, separated by spaces, each with the value of one property.
    std::string TakeEvents(std::string_view property) {
        std::string words;
        // The list is exchanged for an empty one, so the next call sees only later events. Asked
        // for mode_level, game_start with {"mode_level":7} becomes "game_start:7".
        for (const auto& [event, json] : std::exchange(events, {})) {
            const std::optional<Json> fields = ParseJson(json);
            words += (words.empty() ? "" : " ") + event;
            // Without valid JSON or without the property the name stands alone, so a missing value
            // differs from 0.
            if (fields && fields->contains(property)) words += ":" + Payload::ToText((*fields)[std::string(property)]);
        }
        return words;
    }

    // std::less<> lets find take a string_view without building a string.
    std::map<std::string, std::string, std::less<>> online;
    // Shows minus hides, so a hide too many makes it negative.
    int banners = 0;
    int runningTime = 0, day = 1, designMode = 0, organic = -1;
    bool isDebug = false, hasFeedback = true;

    std::vector<std::pair<std::string, std::string>> events;
    std::vector<std::string> oldEvents, toasts, interstitials;
    std::vector<int> videos;
};

class SdkTest : public GameTest {
protected:
    SdkTest() {
        Owned<TestPlatform> made(new TestPlatform());
        // Taken before the move, because ownership then passes to ISDK; this pointer does not keep
        // the platform alive.
        platform = made.get();
        ISDK::Install(std::move(made));
        UserDataPrefs::OnInit();
        AppSetting::Instance().MineGameName = "Garden";
    }

    TestPlatform* platform;
};

}  // namespace sdk
