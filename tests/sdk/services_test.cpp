#include "framework/data/login_state.h"
#include "framework/messages/global_event_type.h"
#include "framework/settings/global_data.h"
#include "sdk/services/app_info_manager.h"
#include "sdk/services/app_user_manager.h"
#include "sdk/services/permission_mgr.h"
#include "sdk/tools/sdk_tool_manager.h"
#include "tests/sdk/sdk_test.h"

namespace sdk {
namespace {

using Services = SdkTest;

TEST_F(Services, TheRequestToRateComesWhenNothingSpeaksAgainstIt) {
    struct Case {
        std::string_view why;
        std::string style;
        int ratedBefore, lastDay, designMode, runningTime, organic;
        bool comes;
    };
    const Case cases[] = {
        {"a new player", "", 0, -1, 0, 60, -1, true},
        {"he has rated", "", 1, -1, 0, 60, -1, false},
        {"asked today", "", 0, 1, 0, 60, -1, false},
        {"switched off", "0", 0, -1, 0, 60, -1, false},
        {"the application is being reviewed", "", 0, -1, 1, 60, -1, false},
        {"started just now", "", 0, -1, 0, 59, -1, false},
        {"with a reward, but nobody knows where he came from", "3.5", 0, -1, 0, 60, -1, true},
        {"with a reward that no game offers", "3.5", 0, -1, 0, 60, 7, false},
    };
    for (const Case& each : cases) {
        Restart();
        auto* fresh = new TestPlatform();
        ISDK::Install(Owned<ISDK>(fresh));
        UserDataPrefs::OnInit();
        fresh->online["pingjia2020"] = each.style;
        fresh->designMode = each.designMode;
        fresh->runningTime = each.runningTime;
        fresh->organic = each.organic;
        GlobalData::Day.Set(1);
        GlobalData::IsShowEvaluate.Set(each.ratedBefore);
        GlobalData::LastShowEvaluateUIDay.Set(each.lastDay);
        AppUserManager& user = AppUserManager::Instance();
        user.SetFirstEvaluateTimes(60);
        EXPECT_EQ(user.IsCanShowEvaluate(), each.comes) << each.why;
    }
}

TEST_F(Services, PermissionThresholdsAreTwoNumbers) {
    EXPECT_EQ(PermissionThresholds::Parse("3_120")->ToText(), "3_120");
    for (const std::string_view wrong : {"", "3", "3_120_1", "x_120", "3_"})
        EXPECT_FALSE(PermissionThresholds::Parse(wrong)) << wrong;
}

TEST_F(Services, TheDevelopersToolsOpenOnlyWhereTheyMay) {
    struct Case {
        bool isDebug;
        std::string parameter;
        int code;  ///< of the platform; -1: it never answers
        bool opens;
    };
    for (const Case& each : {Case{true, "", -1, true},
                             {false, "", 1, true},
                             {false, "", 0, false},
                             {false, "", -1, false},
                             {false, "1", 0, true},
                             {false, "2", 1, false},
                             {false, "x", 1, false}}) {
        Restart();
        auto* fresh = new TestPlatform();
        ISDK::Install(Owned<ISDK>(fresh));
        fresh->isDebug = each.isDebug;
        fresh->online["gm_tool_param"] = each.parameter;
        std::optional<bool> opens;
        TaskScope tasks;
        tasks.Run([&]() -> Task<> { opens = co_await SDKToolManager::Instance().IsCanShowGM(); });
        if (each.code >= 0) PlatformAnswers::Send("checkTestModeCallback", fmt::format("{{\"code\":{}}}", each.code));
        RunFrames(12, .5);
        EXPECT_EQ(opens, each.opens) << each.parameter << " " << each.code;
    }
}

TEST_F(Services, ChannelsAreAShopAndANumber) {
    struct Channel : TestPlatform {
        Channel() {
            Answer(AppInfoOperations::GetAppChannel, [this] { return name; });
        }
        std::string name;
    };
    auto* shop = new Channel();
    ISDK::Install(Owned<ISDK>(shop));
    for (const auto& [name, pair] : {std::pair<std::string, std::pair<int, int>>{"", {0, 0}},
                                     {"desktop", {0, 0}},
                                     {"oppo", {1, 0}},
                                     {"vivo3", {2, 3}},
                                     {"huawei_x", {4, 0}},
                                     {"googleoppo", {1, 0}}}) {
        shop->name = name;
        EXPECT_EQ(AppInfoManager::Instance().GetAppChannel_Override(), pair) << name;
    }
}

TEST_F(Services, ARefusedLoginEndsTheUseOfTheServerAlsoInTheNextGame) {
    AppUserManager::Instance();
    LoginState& login = LoginState::Instance();
    login.accountType = AccountType::Account;
    MsgDispatcher::ClearEvent();
    MsgDispatcher::SendMessage(GlobalEventType::HttpServerErrorCode, 1005, "busy");
    MsgDispatcher::SendMessage(GlobalEventType::HttpServerErrorCode, 1019);
    EXPECT_TRUE(login.IsUseServer());
    MsgDispatcher::SendMessage(GlobalEventType::HttpServerErrorCode, 1019, "replaced");
    EXPECT_FALSE(login.IsUseServer());
}

TEST_F(Services, WithoutAPlatformEveryAnswerIsNothing) {
    AppSetting::Instance().IsIgnoreSDK = true;
    platform->online["EnShare"] = "text";
    EXPECT_EQ(AppInfoManager::GetOnlineConfigParams("EnShare"), "");
    EXPECT_EQ(SDKToolManager::Instance().GetServerTimeByServerTimeZone(), 0);
    EXPECT_TRUE(SDKToolManager::Instance().IsDebugVer);
}

}  // namespace
}  // namespace sdk
