/*
 * Talks to the account service: it turns protocol numbers into addresses, posts JSON bodies,
 * unpacks the enveloped answers and announces the results as messages. Ask does one request and
 * returns its reply. Exchange wraps Ask, drops answers that a newer login has made stale, and
 * passes the others to the handler named in the protocol table. Both depend on two shared values,
 * the login token and the counter `logins`. Init has to come first, since without a base address
 * no protocol has a place to send to.
 */
#include "framework/account/http_manager.h"

#include "engine/core/json.h"
#include "engine/platform/private_address.h"
#include "framework/account/game_data_version_mgr.h"
#include "framework/account/login_report.h"
#include "framework/data/data_manager_pool.h"
#include "framework/log/c_log.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/platform/platform_services.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/global_data.h"
#include "framework/transfers/web_request_manager.h"

#include <algorithm>

namespace framework {

// A row of the table in Find. Protocols added with AddUrl have no row, so Exchange calls no
// handler for them and Ask accepts their empty bodies.
struct HttpManager::Protocol {
    HttpProtocolType type;
    std::string_view path;
    // Where this is null, Exchange does nothing with the reply; its data then only reach code that
    // awaits Ask itself.
    void (HttpManager::*answered)(const Reply&) = nullptr;
    bool needsRecord = false;  ///< the service needs a record with the request
};

// Returns null for a type without a row. The pointer stays valid for the whole run, because the
// table is static.
const HttpManager::Protocol* HttpManager::Find(HttpProtocolType type) {
    using enum HttpProtocolType;
    static constexpr Protocol protocols[] = {
        {ServerTime, "/sys/nowTime", &HttpManager::ServerTimeNetAction},
        {Login, "/auth/login", &HttpManager::LoginNetAction},
        {UpLoadPlayerData, "/data/private/update", nullptr, true},
        {GetAllPlayerData, "/data/private/getall"},
        {GetPlayerData, "/data/private/get"},
        {DeletePlayerData, "/data/private/delete"},
        {GetOtherPlayerData, "/data/visit/get", &HttpManager::GetOtherPlayerDataNetAction},
        {UploadCommonData, "/data/public/update"},
        {GetCommonData, "/data/public/get"},
        {DeleteCommonData, "/data/public/delete"},
        {Version, "/data/private/version", nullptr, true},
        {UserIsExists, "/data/private/exists"},
        {CutoverLogin, "/data/bind", &HttpManager::ReceiveCutoverLoginData, true},
        {LoginOut, "/data/unreg", &HttpManager::LoginOutNetAction},
        {UploadUserExt, "/data/user/ext"},
        {LoginForcedBind, "/auth/unsafe/bind", &HttpManager::ReceiveForcedBind},
        {DataUploaded, "/data/user/uploaded", &HttpManager::DataUploadedNetAction},
        {GetUserAttachment, "/data/attachment/get", &HttpManager::ReceiveUserAttachment},
    };
    const auto found = std::ranges::find(protocols, type, &Protocol::type);
    return found == std::end(protocols) ? nullptr : found;
}

namespace {
// 8 << 20 is 8,388,608 bytes, or 8 MiB.
constexpr size_t largestAnswer = 8 << 20;

/// Rejects line breaks, among others: the token becomes a header, in which they would begin another one.
bool IsToken(std::string_view text) {
    // Allows the codes 33 to 126. Bytes from 128 up fail whether char is signed or not: as
    // negative numbers they fail the first comparison, otherwise the second.
    return !text.empty() && text.size() <= 4096 && std::ranges::all_of(text, [](char c) { return c > ' ' && c < 127; });
}

template <class Record>
Record Read(const Json& data) {
    Record record;
    FromJson(data, record);
    return record;
}
}  // namespace

void HttpManager::Init(const std::string& url, ProtocolVerify verify) {
    // A second call changes neither the address nor `verify`.
    if (IsInit()) return;
    // The comparison is case-sensitive. After a rejected address the manager stays as it was, and
    // the game can go on without the service.
    if (!url.starts_with("https://") && !url.starts_with("http://"))
        return CLog::Error("'" + url +
                           "' is not the address of an account service: it must begin with http:// or https://");
    // Plain http is accepted with this warning. Ask makes the same test and then leaves the token
    // out.
    if (!IsPrivateAddress(url)) CLog::Warning("'" + url + "' is not sent the login token: that requires https");
    baseUrl = url;
    accepts = std::move(verify);
    GameDataVersionMgr::Instance();  // counts the versions of saves from now on, also before a login
}

// Cancels the running exchanges before their state is cleared. Addresses from AddUrl are lost too
// and must be added again after the next Init.
void HttpManager::Dispose() {
    tasks.Cancel();
    ForgetLogin();
    baseUrl.clear();
    ownPlaces.clear();
}

void HttpManager::ForgetLogin() {
    // Exchange compares this counter, so answers to requests that are still under way no longer
    // reach their handlers, except for the server time.
    ++logins;
    token.clear();
    GameDataVersionMgr::Instance().CloseSynData();
}

void HttpManager::AddUrl(HttpProtocolType protocol, const std::string& url, bool isOfService) {
    // The first definition of a protocol stays in force; a second one is only logged.
    if (!ownPlaces.try_emplace(protocol, Place{url, isOfService}).second)
        CLog::Error(fmt::format("重复定义的协议Url{}", int(protocol)));
}

// An empty address means that the request can't be sent. The table is searched first, so AddUrl
// can't replace the address of a protocol that has a row there.
HttpManager::Place HttpManager::PlaceOf(HttpProtocolType type) const {
    if (!IsInit()) return {};
    if (const Protocol* protocol = Find(type)) return {baseUrl + std::string(protocol->path)};
    const auto own = ownPlaces.find(type);
    if (own == ownPlaces.end()) return {};
    const auto& [url, isOfService] = own->second;
    return {isOfService ? baseUrl + url : url, isOfService};
}

std::string HttpManager::BodyOf(Json record) {
    // Changes only the top level of the record; members of nested objects stay as they are. The
    // caller's record isn't touched, since this is a copy.
    for (Json& member : record)
        if (member == "") member = nullptr;
    // Invalid UTF-8, for example in a name typed by a player, is replaced by a substitute
    // character. With the default handler, dump would throw.
    return record.dump(-1, ' ', false, Json::error_handler_t::replace);
}

// Gives a default Reply if the request can't be sent or gets no readable answer. The body is taken
// by value, because a coroutine can outlive its caller's variables.
Task<HttpManager::Reply> HttpManager::Ask(HttpProtocolType type, std::string body) {
    const auto [address, isOfService] = PlaceOf(type);
    if (address.empty()) {
        CLog::Warning(fmt::format("NetHtpp:协议号[{}]对应的URL为空", int(type)));
        co_return Reply();
    }
    const Protocol* protocol = Find(type);
    // `accepts` may let an empty body through. It can be unset, so it is tested before the call. A
    // request stopped here is only logged; no message is sent.
    if (protocol && protocol->needsRecord && body.empty() && !(accepts && accepts(type))) {
        CLog::Warning(fmt::format("NetHtpp:请求数据不合法协议号[{}]的规则", int(type)));
        co_return Reply();
    }
    // Without redirections, the body and the token header go to no address but this one.
    WebRequest request{
        .address = address, .body = std::move(body), .largest = largestAnswer, .followsRedirections = false};
    // The token can change while the answer is awaited, so the one in use now is kept for
    // comparison.
    const std::string askedUnder = token;
    if (isOfService && !token.empty() && IsPrivateAddress(baseUrl)) request.headers.emplace_back("token", token);
    // Must come before the request is moved away. Logs the size of the body, not its content.
    CLog::NetLog(fmt::format("Send:[{}] URL[{}], {} bytes", ToName(type), address, request.body.size()));

    const WebAnswer answer = co_await WebRequestManager::Instance().Ask(std::move(request));
    std::optional<Json> json = answer.IsGood() ? ParseJson(answer.body) : std::nullopt;
    IResponseData envelope;
    if (json) FromJson(*json, envelope);
    // Unreadable answers have to end here, because the code below uses `json` without checking it.
    if (!answer.IsGood() || envelope.code == HttpErrorCode::NoAnswer) {
        SayFailure(type, address, answer.IsGood() ? "can't read the answer" : answer.error);
        co_return Reply();
    }
    CLog::NetLog(fmt::format("[{}]收到服务器响应:{} bytes", ToName(type), answer.body.size()));
    if (isOfService && HttpErrorCode::IsLoginLost(envelope.code)) {
        // Example: a request goes out under token A, and a login stores B meanwhile. The answer
        // that A is no longer valid must not erase B.
        if (askedUnder != token) co_return Reply{envelope.code};  // there is a newer login
        token.clear();
    }
    if (envelope.code != 0) SayRefusal(type, envelope);
    // Moved and not copied: copying a million nested levels would overflow the stack.
    const auto data = json->find("data");
    // An answer without data gives a null Json. The code goes along even after a refusal, so
    // callers must check it before they read the data.
    co_return Reply{envelope.code, data == json->end() ? Json() : std::move(*data)};
}

void HttpManager::SayFailure(HttpProtocolType type, const std::string& address, const std::string& error) {
    CLog::Warning(fmt::format("NetHtpp:协议号{} 请求错误:{} Url={}", ToName(type), error, address));
    PlatformServices::Current().ReportLogin("login_nethttperror",
                                            {.login_uid = error, .login_errorcode = HttpErrorCode::NoAnswer});
    // Carries the error and the address, but not the protocol. It is sent from within Ask, so it
    // also goes out for requests whose reply Exchange then ignores.
    MsgDispatcher::SendMessage(GlobalEventType::HttpWebRequestError, error, address);
}

void HttpManager::SayRefusal(HttpProtocolType type, const IResponseData& envelope) {
    CLog::Warning(
        fmt::format("NetHtpp:错误的响应：协议ID[{}]Code:{} Msg:{}", ToName(type), envelope.code, envelope.msg));
    PlatformServices::Current().ReportLogin("login_nethttperror",
                                            {.login_uid = std::string(ToName(type)), .login_errorcode = envelope.code});
    MsgDispatcher::SendMessage(GlobalEventType::HttpServerErrorCode, envelope.code, envelope.msg);
}

Task<> HttpManager::Exchange(HttpProtocolType type, std::string body) {
    const bool isLogin = type == HttpProtocolType::Login || type == HttpProtocolType::CutoverLogin;
    // A login raises the counter as it starts. Example: an upload notes 3, then a login makes it
    // 4; the upload's answer finds 3 != 4 and is dropped, while the login's own answer matches.
    const int login = isLogin ? ++logins : logins;
    const Reply reply = co_await Ask(type, std::move(body));
    // The server time belongs to no player, so it is used even after a new login.
    if (login != logins && type != HttpProtocolType::ServerTime) {
        CLog::NetLog(
            fmt::format("[{}] the answer is ignored, because the player has logged in again since", ToName(type)));
        co_return;
    }
    const Protocol* protocol = Find(type);
    // Refusals do reach the handlers, so each of them tests IsGood itself.
    if (reply.code != HttpErrorCode::NoAnswer && protocol && protocol->answered) (this->*protocol->answered)(reply);
}

// ---- answers

void HttpManager::ServerTimeNetAction(const Reply& reply) {
    if (!reply.IsGood()) return;
    const int64_t time = Read<ResponseServerTime>(reply.data).nowTime;
    MsgDispatcher::SendMessage(GlobalEventType::ReceiveServerTime, time);
    for (DataManagerBase* manager : DataManagerPool::Instance().Managers()) manager->SynServerTime(time);
}

void HttpManager::LoginNetAction(const Reply& reply) {
    if (!reply.IsGood()) return;
    const auto info = Read<ResponseLoginInfo>(reply.data);
    // The token must be stored before the message, because listeners such as GuestLogin start the
    // synchronisation at once, and its requests need the token.
    if (TakeToken(info.uid, info.token)) MsgDispatcher::SendMessage(GlobalEventType::ReceiveLogin, info);
}

/// Stores the token of a login. First stops the exchange of another player's data, which must not be sent with it.
bool HttpManager::TakeToken(int64_t uid, const std::string& given) {
    // Nothing has been changed yet at this point: the former token stays, and the caller sends no
    // message.
    if (uid <= 0 || !IsToken(given)) {
        CLog::Error("the account service accepted the login, but sent no valid user id and token");
        return false;
    }
    GameDataVersionMgr& exchange = GameDataVersionMgr::Instance();
    // If the same player logs in again and no synchronisation is running, the exchange stays open
    // and goes on with the new token.
    if (exchange.IsSyncing() || std::to_string(uid) != GlobalData::LoginUserID()) exchange.CloseSynData();
    token = given;
    return true;
}

void HttpManager::GetOtherPlayerDataNetAction(const Reply& reply) {
    if (!reply.IsGood()) return;
    const auto other = Read<ResponseOtherPlayerData>(reply.data);
    std::map<std::string, std::string> texts;
    // Keys that don't belong to this game are left out; the others lose their prefix.
    for (const auto& [key, text] : other.data)
        if (std::string dataKey = FromServiceKey(key); !dataKey.empty()) texts.emplace(std::move(dataKey), text);
    MsgDispatcher::SendMessage(GlobalEventType::ReceiveGetOtherGameData, other.uid, texts);
}

void HttpManager::ReceiveCutoverLoginData(const Reply& reply) {
    if (!reply.IsGood()) return;
    const auto info = Read<ResponseBindInfo>(reply.data);
    if (TakeToken(info.uid, info.token)) MsgDispatcher::SendMessage(GlobalEventType::ServerBindOver, info);
}

void HttpManager::ReceiveForcedBind(const Reply& reply) {
    // Unlike the cutover, this takes over no token, so the current login goes on.
    if (reply.IsGood()) MsgDispatcher::SendMessage(GlobalEventType::ServerBindOver, Read<ResponseBindInfo>(reply.data));
}

void HttpManager::LoginOutNetAction(const Reply& reply) {
    if (reply.IsGood()) {
        // Must be read before ForgetLogin, which stops the synchronisation. The message with false
        // then releases whoever waits for its end, such as GuestLogin.
        const bool isAwaited = GameDataVersionMgr::Instance().IsSyncing();
        ForgetLogin();
        if (isAwaited) MsgDispatcher::SendMessage(GlobalEventType::LoginSynDataOver, false);
    }
    // Listeners get -1 if the service refuses. Without an answer this handler isn't called, and
    // they get no ReceiveLoginOut.
    const int state = reply.IsGood() ? Read<ResponseLoginOut>(reply.data).state : -1;
    MsgDispatcher::SendMessage(GlobalEventType::ReceiveLoginOut, state);
}

void HttpManager::DataUploadedNetAction(const Reply& reply) {
    if (reply.IsGood()) MsgDispatcher::SendMessage(GlobalEventType::ReceiveDataUploaded);
}

void HttpManager::ReceiveUserAttachment(const Reply& reply) {
    if (!reply.IsGood()) return;
    MsgDispatcher::SendMessage(GlobalEventType::ReceiveUserAttachment, Read<ResponseGetAttachement>(reply.data).list);
}

// ---- requests

void HttpManager::RequestCutoverLoginData(std::string userId, std::string guestUserId, int64_t guestUid) {
    Send(HttpProtocolType::CutoverLogin, CutoverLoginData{std::move(userId), std::move(guestUserId), guestUid});
}

void HttpManager::RequestForcedBind(std::string userId, std::string guestUserId, int64_t guestUid, bool keepGuestUserId,
                                    std::string attachment) {
    // Uses the same record as RequestCutoverLoginData, which leaves the last two members at their
    // defaults. The order of the members matters here.
    Send(HttpProtocolType::LoginForcedBind,
         CutoverLoginData{std::move(userId), std::move(guestUserId), guestUid, keepGuestUserId, std::move(attachment)});
}

void HttpManager::GetOtherPlayerData(int64_t uid, const std::vector<std::string>& keys) {
    RequestOtherList request{uid};
    // The service knows saves by their full keys; GetOtherPlayerDataNetAction turns them back.
    for (const std::string& key : keys) request.keys.push_back(ToServiceKey(key));
    Send(HttpProtocolType::GetOtherPlayerData, request);
}

void HttpManager::RequestLoginOut(int mode, std::string userId) {
    Send(HttpProtocolType::LoginOut, LoginOutData{mode, std::move(userId)});
}

void HttpManager::UploadUserExtNet(std::string userExt) {
    if (userExt.empty()) return CLog::NetLog("字段不能为空");
    Send(HttpProtocolType::UploadUserExt, UploadUserExtData{std::move(userExt)});
}

std::string HttpManager::ToServiceKey(std::string_view dataKey) {
    // Example: in a game named "Chess", the data key "level" becomes "Chess.level".
    return AppSetting::Instance().MineGameName + "." + std::string(dataKey);
}

std::string HttpManager::FromServiceKey(std::string_view key) {
    // The prefix includes the dot, so that "Chess" doesn't take "Chess2.level" for its own.
    const std::string begin = ToServiceKey("");
    return std::string(key.starts_with(begin) ? key.substr(begin.size()) : "");
}

}  // namespace framework
