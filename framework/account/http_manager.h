#pragma once
#include "engine/core/json.h"
#include "framework/account/http_protocol.h"
#include "framework/updates/kept_component.h"

#include <functional>
#include <map>
#include <string>
#include <vector>

namespace framework {

/// The client of the account's service. A game that has accounts calls Init with the service's address and logs in:
///
///     HttpManager& http = HttpManager::Instance();
///     http.Init("https://accounts.example");
///     http.Send(HttpProtocolType::Login, RequestLogin{.userId = guest});   // answered by "GF_ReceiveLogin"
///
/// Nothing is sent twice. "GF_HttpWebRequestError" says that there was no readable answer, "GF_HttpServerErrorCode"
/// that the service refused.
class HttpManager : public Component, public KeptComponent<HttpManager> {
public:
    static constexpr std::string_view ObjectName = "HttpManager";

    /// Accepts a request that would be refused, because it lacks the record it is about.
    using ProtocolVerify = std::function<bool(HttpProtocolType)>;
    /// Only the first call counts, until Dispose.
    void Init(const std::string& baseUrl, ProtocolVerify verify = {});
    void Dispose();
    bool IsInit() const { return !baseUrl.empty(); }
    /// Where a protocol of the game's own is answered: behind the service's address, or at a whole address, which gets
    /// no login token. The paths of the service stay, and of two for one protocol the first counts.
    void AddUrl(HttpProtocolType protocol, const std::string& url, bool isOfService = true);
    /// From now on the service hears of nobody, until the next login.
    void ForgetLogin();

    /// Sends; the answer comes as the message of that protocol.
    template <Described Record>
    void Send(HttpProtocolType protocol, const Record& record) {
        tasks.Run(&HttpManager::Exchange, this, protocol, BodyOf(ToJson(record)));
    }
    void Send(HttpProtocolType protocol) { tasks.Run(&HttpManager::Exchange, this, protocol, std::string()); }

    struct Reply {
        int code = HttpErrorCode::NoAnswer;
        Json data;
        bool IsGood() const { return code == 0; }
    };
    /// Sends and waits. What goes wrong has been said and announced by then.
    template <Described Record>
    Task<Reply> Ask(HttpProtocolType protocol, const Record& record) {
        return Ask(protocol, BodyOf(ToJson(record)));
    }
    Task<Reply> Ask(HttpProtocolType protocol) { return Ask(protocol, std::string()); }

    // ---- what games ask

    void RequestServerTime() { Send(HttpProtocolType::ServerTime); }
    /// A guest goes on under an account.
    void RequestCutoverLoginData(std::string userId, std::string guestUserId, int64_t guestUid);
    /// The same against an account that has data already.
    void RequestForcedBind(std::string userId, std::string guestUserId, int64_t guestUid, bool keepGuestUserId,
                           std::string attachment);
    void GetOtherPlayerData(int64_t uid, const std::vector<std::string>& keys);
    void RequestLoginOut(int mode, std::string userId);
    void UploadUserExtNet(std::string userExt);
    void RequestDataUploaded() { Send(HttpProtocolType::DataUploaded); }
    void GetUserAttachment() { Send(HttpProtocolType::GetUserAttachment); }

    /// Games share one service, and some of their data keys: there each key stands behind its game's name.
    static std::string ToServiceKey(std::string_view dataKey);
    /// Empty for a key of another game.
    static std::string FromServiceKey(std::string_view key);

private:
    struct Protocol;
    static const Protocol* Find(HttpProtocolType type);

    struct Place {
        std::string address;  ///< empty without one
        bool isOfService = true;
    };
    Place PlaceOf(HttpProtocolType type) const;
    static std::string BodyOf(Json record);
    Task<Reply> Ask(HttpProtocolType protocol, std::string body);
    Task<> Exchange(HttpProtocolType protocol, std::string body);
    void SayFailure(HttpProtocolType protocol, const std::string& address, const std::string& error);
    void SayRefusal(HttpProtocolType protocol, const IResponseData& envelope);

    void ServerTimeNetAction(const Reply& reply);
    void LoginNetAction(const Reply& reply);
    void GetOtherPlayerDataNetAction(const Reply& reply);
    void ReceiveCutoverLoginData(const Reply& reply);
    void ReceiveForcedBind(const Reply& reply);
    void LoginOutNetAction(const Reply& reply);
    void DataUploadedNetAction(const Reply& reply);
    void ReceiveUserAttachment(const Reply& reply);
    bool TakeToken(int64_t uid, const std::string& token);

    std::string baseUrl;
    ProtocolVerify accepts;
    std::map<HttpProtocolType, Place> ownPlaces;
    std::string token;  ///< goes to the account's service and nowhere else, and into no log
    int logins = 0;     ///< asked for; an answer to an older one comes too late
};

}  // namespace framework
