#pragma once
#include "engine/core/task.h"
#include "sdk/bridge/operation.h"
#include "sdk/host/desktop_language.h"
#include "sdk/host/event_log.h"
#include "sdk/host/host_overlay.h"
#include "sdk/host/installation.h"
#include "sdk/host/platform_file.h"
#include "sdk/host/redeem_desk.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace sdk {

/// The platform on a desktop: an editable file in place of store and servers, placeholder pages in place of ads, and a
/// local log of events. Operations that make no sense on a desktop are not supported.
class DesktopHost : public ISDK {
public:
    static constexpr std::string_view packageName = "moonlit-garden", version = "1.0.0";

    DesktopHost();

private:
    void AnswerFacts();
    void AnswerReports();
    void AnswerAds();
    void AnswerTools();
    void AnswerToolRequests();
    void AnswerPages();
    void AnswerRedeemCodes();

    std::string Country();
    HostOverlay& Overlay();
    /// Sends an answer through PlatformAnswers in the next frame, so that it never arrives during the request.
    void Reply(std::string_view name, std::optional<std::string> data = {});
    static Task<> Send(std::string name, std::optional<std::string> data);
    bool ShowInterstitial();
    /// Makes `show` open a web page, and `isOffered` return whether the platform file has an address for that page.
    void AnswerWithPage(const Operation<bool()>& isOffered, const Operation<void()>& show, std::string_view page);
    void OpenPage(std::string_view name);
    /// Copies the text to the clipboard, because a desktop has no dialog for sharing.
    void Share(std::vector<std::string_view> parts);

    const double startTime;
    const DesktopLanguage language = DesktopLanguage::Find();
    Installation installation{std::string(version)};
    PlatformFile file;
    RedeemDesk redeemDesk{file, installation};
    EventLog events;
    Ref<HostOverlay> overlay;
    TaskScope tasks;
};

}  // namespace sdk
