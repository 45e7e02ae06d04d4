#pragma once
#include "engine/core/json.h"
#include "framework/account/http_protocol.h"
#include "framework/updates/singleton_component.h"

#include <functional>
#include <map>
#include <string>
#include <vector>

namespace framework {

/// The client of the account service. A game that has accounts calls Init with the service's address and logs in:
///
///     HttpManager& http = HttpManager::Instance();
///     http.Init("https://accounts.example");
///     http.Send(HttpProtocolType::Login, RequestLogin{.userId = guest});   // answered by "GF_ReceiveLogin"
///
/// Requests are not retried. "GF_HttpWebRequestError" is sent if there was no readable answer, "GF_HttpServerErrorCode"
/// if the service refused the request.
class HttpManager : public Component, public SingletonComponent<HttpManager> {
public:
    static constexpr std::string_view ObjectName = "HttpManager";

    /// Decides whether a request may be sent without the record that it normally needs.
    using ProtocolVerify = std::function<bool(HttpProtocolType)>;
    /// Sets the service's address, which must begin with http:// or https://. Later calls do nothing until Dispose.
    void Init(const std::string& baseUrl, ProtocolVerify verify = {});
    void Dispose();
    bool IsInit() const { return !baseUrl.empty(); }
    /// Sets the address of a request that only this game sends: a path at the service or, if `isOfService` is false, a
    /// full URL, which never gets the login token. Can't change built-in requests, nor an address that is already set.
    void AddUrl(HttpProtocolType protocol, const std::string& url, bool isOfService = true);
    /// Discards the login token and stops the synchronisation until the next login.
    void ForgetLogin();

    /// Sends a request and returns at once. Most answers arrive as a message, such as "GF_ReceiveLogin" for a login.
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
    /// Sends a request and waits for the answer. If it fails, the error has already been logged and sent as a message.
    template <Described Record>
    Task<Reply> Ask(HttpProtocolType protocol, const Record& record) {
        return Ask(protocol, BodyOf(ToJson(record)));
    }
    Task<Reply> Ask(HttpProtocolType protocol) { return Ask(protocol, std::string()); }

    // ---- requests that games send

    void RequestServerTime() { Send(HttpProtocolType::ServerTime); }
    /// Asks the service to move a guest's data to the account `userId`. Answered by "GF_ServerBindOver".
    void RequestCutoverLoginData(std::string userId, std::string guestUserId, int64_t guestUid);
    /// Asks the service to move a guest's data to an account that already has data. Answered by "GF_ServerBindOver".
    void RequestForcedBind(std::string userId, std::string guestUserId, int64_t guestUid, bool keepGuestUserId,
                           std::string attachment);
    void GetOtherPlayerData(int64_t uid, const std::vector<std::string>& keys);
    void RequestLoginOut(int mode, std::string userId);
    void UploadUserExtNet(std::string userExt);
    void RequestDataUploaded() { Send(HttpProtocolType::DataUploaded); }
    void GetUserAttachment() { Send(HttpProtocolType::GetUserAttachment); }

    /// Adds the name of the running game to a data key, since all games share one service and some of their keys are
    /// equal.
    static std::string ToServiceKey(std::string_view dataKey);
    /// Removes the name of the running game from a key of the service. Returns an empty string for another game's key.
    static std::string FromServiceKey(std::string_view key);

private:
    struct Protocol;
    static const Protocol* Find(HttpProtocolType type);

    struct Place {
        std::string address;  ///< full URL; empty if the request has none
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
    std::string token;  ///< login token; sent only to the account service, and never logged
    int logins = 0;     ///< number of login requests; answers to older ones are ignored
};

}  // namespace framework
