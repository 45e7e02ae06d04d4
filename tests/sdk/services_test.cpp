/*
 * Tests the services between the game and the platform, from requests for ratings and permissions
 * to logins, redeem codes, server names and the log. A test sets what the platform will say, calls
 * a service and checks its result, the platform's records or the log. Answers that arrive later
 * are played by PlatformAnswers::Send with the name of a callback and its text. Tables whose cases
 * need a clean state call Restart and install a fresh platform for each case.
 */
#include "engine/content/content.h"
#include "engine/content/pack.h"
#include "framework/data/login_state.h"
#include "framework/files/file_manager.h"
#include "framework/files/game_path.h"
#include "framework/log/c_log.h"
#include "framework/messages/global_event_type.h"
#include "framework/settings/global_data.h"
#include "sdk/services/app_info_manager.h"
#include "sdk/services/app_user_manager.h"
#include "sdk/services/cash_data.h"
#include "sdk/services/domain_isolation_mgr.h"
#include "sdk/services/login_user.h"
#include "sdk/services/permission_mgr.h"
#include "sdk/services/wx_sdk_manager.h"
#include "sdk/start/sdk_platform_services.h"
#include "sdk/tools/redeem_codes.h"
#include "sdk/tools/sdk_tool_manager.h"
#include "sdk/tools/tool_requests.h"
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
    // The later cases change one field of the first, or two in the last. A running time of 60 just
    // reaches the limit set below, and 59 does not. The reward "3.5" stops the request for source
    // 7 but not for the unknown source -1.
    const Case cases[] = {
        {"a new player", "", 0, -1, 0, 60, -1, true},
        {"already rated", "", 1, -1, 0, 60, -1, false},
        {"asked today", "", 0, 1, 0, 60, -1, false},
        {"switched off", "0", 0, -1, 0, 60, -1, false},
        {"the application is being reviewed", "", 0, -1, 1, 60, -1, false},
        {"started just now", "", 0, -1, 0, 59, -1, false},
        {"with a reward, but from an unknown source", "3.5", 0, -1, 0, 60, -1, true},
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
        // Day is 1, so a lastDay of 1 means today and -1 matches no day. Stored values are set
        // anew for each case, so none depends on the case before.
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
    // One number, three numbers, a letter or an empty second part make the whole text invalid; no
    // part gets a default.
    for (const std::string_view wrong : {"", "3", "3_120_1", "x_120", "3_"})
        EXPECT_FALSE(PermissionThresholds::Parse(wrong)) << wrong;
}

TEST_F(Services, ThePlayerIsToldOnceThatProgressCannotBeSaved) {
    FillPlatformServices();
    // garden becomes a file, so no folder of that name can exist and the saves below it must fail.
    // Finish makes sure that the file is there first.
    FileManager::SaveFile(folder + "/garden", "roses");
    FileManager::Finish();
    for (const std::string_view name : {"red", "white"}) {
        FileManager::SaveFile(folder + "/garden/" + std::string(name), "a rose below a file");
        FileManager::Finish();
        RunFrames();
    }
    EXPECT_FALSE(FileManager::IsSaved(folder + "/garden/red"));
    EXPECT_EQ(platform->toasts.size(), 1u);
}

TEST_F(Services, TheDevelopersToolsOpenOnlyWhereTheyMay) {
    struct Case {
        bool isDebug;
        std::string parameter;
        int code;  ///< answer of the platform; -1: it never answers
        bool opens;
    };
    // A debug build opens the tools without an answer. Otherwise "1" opens them despite code 0,
    // "2" and "x" refuse despite code 1, and an empty parameter leaves the choice to the
    // platform's code.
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
        // Declared before tasks, so it outlives the task that writes to it. While the task still
        // waits it is empty and equals neither true nor false, so the comparison below fails.
        std::optional<bool> opens;
        TaskScope tasks;
        tasks.Run([&]() -> Task<> { opens = co_await SDKToolManager::Instance().IsCanShowGM(); });
        if (each.code >= 0) PlatformAnswers::Send("checkTestModeCallback", fmt::format("{{\"code\":{}}}", each.code));
        // These are 6 seconds, within which a request without an answer has to give up and return
        // false.
        RunFrames(12, .5);
        EXPECT_EQ(opens, each.opens) << each.parameter << " " << each.code;
        fresh->toasts.clear();
        PlatformAnswers::Send("checkTestModeCallback", R"({"code":1})");
        EXPECT_TRUE(fresh->toasts.empty()) << "a late or repeated answer must be ignored";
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
    // The number follows the shop's name: vivo3 gives 2 and 3. A rest that is no number gives 0,
    // an unknown name gives 0 and 0, and oppo is also found behind other text, as in googleoppo.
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
    // Creates the manager before ClearEvent, since the test is about its listener still working
    // after the clearing.
    AppUserManager::Instance();
    LoginState& login = LoginState::Instance();
    login.accountType = AccountType::Account;
    MsgDispatcher::ClearEvent();
    // Neither another code with a text nor 1019 without one ends the use of the server; 1019 with
    // a text does.
    MsgDispatcher::SendMessage(GlobalEventType::HttpServerErrorCode, 1005, "busy");
    MsgDispatcher::SendMessage(GlobalEventType::HttpServerErrorCode, 1019);
    EXPECT_TRUE(login.IsUseServer());
    MsgDispatcher::SendMessage(GlobalEventType::HttpServerErrorCode, 1019, "replaced");
    EXPECT_FALSE(login.IsUseServer());
}

TEST_F(Services, PermissionsAreAskedForOneAtATime) {
    struct Phone : TestPlatform {
        Phone() {
            Answer(AppInfoOperations::GetATTrackStateStatic, [] { return -1; });
            Answer(AppInfoOperations::ShowAllowedUserATTrackStatic, [this] { asked += "tracking "; });
            Answer(SDKToolOperations::ShowAllowedUserNotificationStatic, [this] { asked += "notices "; });
        }
        std::string asked;
    };
    auto* phone = new Phone();
    phone->online["IDFA_touchtime"] = "3_120";
    ISDK::Install(Owned<ISDK>(phone));
    PermissionMgr::DefineRequestPermission(PermissionType::IDFA);
    PermissionMgr::DefineRequestPermission(PermissionType::Push);
    PermissionMgr& permissions = PermissionMgr::Instance();
    // "3_120" sets two limits for tracking: 1 and 5 are below both, 3 and 119 miss the second, and
    // 3 and 120 just reach both. Tracking is therefore expected last.
    permissions.HomeOpened(1, 5);
    permissions.HomeOpened(3, 119);
    permissions.HomeOpened(3, 120);
    EXPECT_EQ(phone->asked, "notices notices tracking ");
    permissions.ClearPermissions();
    // Only Push is defined again, so nothing but notices could be asked for, and even 9 and 900
    // must add nothing.
    PermissionMgr::DefineRequestPermission(PermissionType::Push);
    permissions.HomeOpened(9, 900);
    EXPECT_EQ(phone->asked, "notices notices tracking ") << "the system asks for notices only once";
}

TEST_F(Services, ALoginIsKeptWithoutItsPasswordAndOnlyForThisInstallation) {
    EXPECT_FALSE(LoginUserData::Parse(""));
    // The first of two equal keys wins, so userId is 7, and the blank after the equals sign stays
    // part of the city.
    const auto user = LoginUserData::Parse("{userId=7, city= Ulm, userId=8, password=secret, phone=}");
    EXPECT_EQ(user->userId, "7");
    EXPECT_EQ(user->city, " Ulm");
    user->Save();
    FileManager::Finish();
    // The file is read after Finish, when the save is complete. Its bytes must not show the city,
    // although Load gives it back.
    const std::string path = GamePath::Instance().UserDataPath + "LoginUserInfo.txt", bytes = *Files::Read(path);
    EXPECT_THAT(bytes, testing::Not(testing::HasSubstr("Ulm")));
    EXPECT_EQ(LoginUserData::Load()->city, " Ulm");

    // Without the settings the next start has another key, so Load returns no user and logs one
    // line.
    Files::Remove(folder + "/settings.json");
    Restart();
    EXPECT_FALSE(LoginUserData::Load()) << "the file can't be decrypted with another key";
    EXPECT_EQ(log.Count("LoginUserInfo.txt' is unreadable"), 1);
}

TEST_F(Services, SomeEventsAreReportedOncePerGame) {
    struct Handler : WXSdkHandler {
        // The manager owns the handler but the test owns the count, so the count must live as long
        // as events can arrive.
        explicit Handler(int& told) : told(told) {}
        void OnNewEvent(std::string_view, std::string_view) override { ++told; }
        int& told;
    };
    int told = 0;
    WXSdkManager::Instance().Init(Owned<WXSdkHandler>(new Handler(told)));
    const auto tell = [&](std::string_view game) {
        // The name is set before LoadCashData because the data are kept per game, here in
        // GardenCashData.txt.
        AppSetting::Instance().MineGameName = game;
        CashDataUtility::Instance().LoadCashData();
        WXSdkManager::Instance().OnNewEventOnlyOnce("start_first", "{}");
        return std::exchange(told, 0);
    };
    EXPECT_EQ(tell("Garden"), 1);
    EXPECT_EQ(tell("Garden"), 0);
    EXPECT_EQ(tell("Parking"), 1);
    EXPECT_EQ(tell("Garden"), 0);
    // Finish comes first, as a save still waiting could replace the broken text. With the copy
    // dropped too, the load meets "[", logs it and starts afresh, so the event counts as new
    // again.
    FileManager::Finish();
    Files::Write(GamePath::Instance().UserDataPath + "GardenCashData.txt", "[");
    Files::DropCopy(GamePath::Instance().UserDataPath + "GardenCashData.txt");
    EXPECT_EQ(tell("Garden"), 1);
    EXPECT_EQ(log.Count("GardenCashData.txt"), 1);

    CashData& data = CashDataUtility::Instance().SDKCashData;
    // The reference leads into the list: the first call adds an entry with count 0, and the second
    // finds the same one and raises it from 1 to 2.
    ++CashData::GetGuideCashData(3, data.StartguideCount).count;
    EXPECT_EQ(++CashData::GetGuideCashData(3, data.StartguideCount).count, 2);
}

TEST_F(Services, ActivitiesWithCodesAreListed) {
    RedeemCodes& codes = RedeemCodes::Instance();
    Tracked owner;
    std::string told;
    codes.ActivitiesListed.Add({&owner, [&](int code, const std::optional<std::vector<CDKActivity>>& list) {
                                    told += fmt::format("{}:{} ", code, list ? int(list->size()) : -1);
                                }});
    // msg is JSON inside a text and is parsed separately. The 4 is no object but still counts,
    // hence 1:2, and the code may itself be a text. With code 1 a msg that is no list calls
    // nobody, while code 2 is passed on without a list, shown as -1.
    PlatformAnswers::Send("redeemGetAllInfoCallback", R"({"code":1,"msg":"[{\"id\":\"3\",\"name\":\"May\"}, 4]"})");
    PlatformAnswers::Send("redeemGetAllInfoCallback", R"({"code":"1","msg":"[]"})");
    PlatformAnswers::Send("redeemGetAllInfoCallback", R"({"code":1,"msg":"{}"})");
    PlatformAnswers::Send("redeemGetAllInfoCallback", R"({"code":2,"msg":"[]"})");
    EXPECT_EQ(told, "1:2 1:0 2:-1 ");
}

TEST_F(Services, SlowToolsAnswerOnlyTheLastRequest) {
    std::string told;
    Tracked owner;
    // The callback outlives this call, so it copies name; told is declared before owner and
    // outlives it.
    const auto hear = [&](std::string name) {
        return ToolRequests::TextCallback(&owner,
                                          [&told, name](const std::string& text) { told += name + text + " "; });
    };
    ToolRequests& tools = ToolRequests::Instance();
    // The next request for a code replaces this one, whose callback is never called.
    tools.CreateQRcode("Garden", 64, 64, 2, hear("nobody:"));
    tools.CreateQRcode("Garden", 64, 64, 2, hear("code:"));
    tools.CheckSensitiveWord("rose", hear("word:"));
    tools.SelectFile("png", hear("file:"));
    tools.AskForPhotos(1, {&owner, [&](int kind, int result) { told += fmt::format("photos:{}{}", kind, result); }});
    PlatformAnswers::Send("createQRcodeCallback", R"({"path":1})");
    PlatformAnswers::Send("checkSensitiveWordCallback", R"({"word":"r**e"})");
    PlatformAnswers::Send("serverFileSelectorCallBack", "nothing");
    PlatformAnswers::Send("showPhotoCameraAuthorizationCallback", R"({"type":"1","result":"x"})");
    // The QR code's callback gets the whole answer, the word's only one field, and the file's an
    // empty text because "nothing" is no JSON. photos:10 is kind 1, read from the text "1", and
    // result 0, as "x" is no number.
    EXPECT_EQ(told, R"(code:{"path":1} word:r**e file: photos:10)");
}

TEST_F(Services, TheBuildNamesTheServersOfEachGame) {
    PackWriter writer;
    PackIndex index;
    // Add comes before Write, since what it returns goes into the index that Write stores.
    index.files = {{"Domain",
                    writer.Add(R"({
        "publish": {"keyword": "fern", "domain": "privacy.example"},
        "game": [{"game_key": "Garden", "domains": [{"biz": "default", "domain": "garden.example"}]},
                 {"game_key": "Garden", "domains": [{"biz": "ranks", "domain": "ranks.example"}]}],
        "sdk": {"feedback": {"biz": "feedback", "domain": "feedback.example"}}})",
                               0),
                    {}}};
    ASSERT_TRUE(writer.Write(folder + "/content.pack", index));
    Content::Instance().Open(folder + "/content.pack");

    const DomainIsolationMgr& domains = DomainIsolationMgr::Instance();
    // Without a second argument the entry named "default" is looked up.
    EXPECT_EQ(domains.GetGameDonmain("Garden"), "garden.example");
    EXPECT_EQ(domains.GetGameDonmain("Garden", "ranks"), "ranks.example")
        << "this name is in a later entry of the same game";
    EXPECT_EQ(domains.GetGameDonmain("garden"), "");
    EXPECT_EQ(domains.GetSDKDomain("feedback"), "feedback.example");
    EXPECT_EQ(domains.GetSDKDomain("Event"), "");
    EXPECT_EQ(domains.GetPubliish(), "privacy.example");
    // 未找到 means "not found": one line for "garden", as case matters in the key, and one for
    // "Event".
    EXPECT_EQ(log.Count("未找到"), 2);
}

TEST_F(Services, TheLogShowsNumbersAndOnlyTheLengthOfWords) {
    CLog::SetIsShowLog(true);
    platform->online["Garden"] = "rose";
    AppInfoOperations::GetOnlineConfigParams("Garden");
    SDKToolOperations::GetDaysByFirstLaunch();
    SDKToolOperations::ShowToast("rose");
    // Texts appear as their length in bytes, 6 for Garden and 4 for rose, while the number 1 is
    // written out. ShowToast returns nothing, so its line ends without a value.
    EXPECT_EQ(log.Count("调用安卓getOnlineConfigParams(6 bytes) 返回值为：4 bytes"), 1);
    EXPECT_EQ(log.Count("调用安卓getDaysByFirstLaunch() 返回值为：1"), 1);
    EXPECT_EQ(log.Count("调用安卓showToast(4 bytes)"), 1);
    EXPECT_EQ(log.Count("rose"), 0);
}

TEST_F(Services, WithoutAPlatformAllAnswersAreEmpty) {
    AppSetting::Instance().IsIgnoreSDK = true;
    // The platform has a text ready, so the empty result shows that it was not asked. The debug
    // flag becomes true although isDebug is false.
    platform->online["EnShare"] = "text";
    EXPECT_EQ(AppInfoManager::GetOnlineConfigParams("EnShare"), "");
    EXPECT_EQ(SDKToolManager::Instance().GetServerTimeByServerTimeZone(), 0);
    EXPECT_TRUE(SDKToolManager::Instance().IsDebugVer);
}

}  // namespace
}  // namespace sdk
