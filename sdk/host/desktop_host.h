#pragma once
#include "engine/core/task.h"
#include "sdk/bridge/i_sdk.h"
#include "sdk/host/desktop_language.h"
#include "sdk/host/event_log.h"
#include "sdk/host/host_pages.h"
#include "sdk/host/installation.h"
#include "sdk/host/platform_file.h"

#include <string>
#include <string_view>

namespace sdk {

/// The platform on a desktop. Store and servers are a file that a person can edit, ads are calm pages of our own, and
/// events end up in a local file. What isn't listed has no meaning here.
class DesktopHost : public ISDK {
public:
    static constexpr std::string_view packageName = "moonlit-garden", version = "1.0.0";

    DesktopHost();
    bool TakeBackKey() override { return pages && pages->TakeBackKey(); }

private:
    void AnswerFacts();
    void AnswerReports();
    void AnswerAds();
    void AnswerTools();

    std::string Country();
    HostPages& Pages();
    /// Reports back in the next frame, never within the call.
    void Reply(std::string_view name, std::string data = "");
    static Task<> Send(std::string name, std::string data);
    bool ShowInterstitial();

    const double startTime;
    const DesktopLanguage language = DesktopLanguage::Find();
    Installation installation{std::string(version)};
    PlatformFile file;
    EventLog events;
    Ref<HostPages> pages;
    TaskScope tasks;
};

}  // namespace sdk
