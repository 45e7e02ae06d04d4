/*
 * Defines the vocabulary shared with the account service: request types, answer codes and plain
 * records for the bodies of requests and answers. HttpManager's Send and Ask accept a described
 * record, turn it into JSON and pair it with a request type. An answer comes in an envelope whose
 * code decides whether it succeeded, with one of the answer records under "data". DESCRIBE lists
 * the members that are converted, and their names serve as the JSON keys, so renaming a member
 * changes the format.
 */
#pragma once
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "framework/framework.h"

#include <cstdint>
#include <map>
#include <string>
#include <vector>

namespace framework {

/// The requests to the account service. The numbers are never sent.
enum class HttpProtocolType {
    // Counting starts at 1, so a zero-initialised value matches no request. The rest follow in
    // order: Login is 3 and GetUserAttachment is 19.
    Heart = 1,
    ServerTime,
    Login,
    UpLoadPlayerData,
    GetAllPlayerData,
    GetPlayerData,
    DeletePlayerData,
    GetOtherPlayerData,
    UploadCommonData,
    GetCommonData,
    DeleteCommonData,
    Version,
    UserIsExists,
    CutoverLogin,
    LoginOut,
    UploadUserExt,
    LoginForcedBind,
    DataUploaded,
    GetUserAttachment,
};
// The table size must equal the number of rows. A new request needs an enumerator, a row here and
// a size of 20.
constexpr NameTable<HttpProtocolType, 19> NamesOf(HttpProtocolType) {
    using enum HttpProtocolType;
    return {{{Heart, "Heart"},
             {ServerTime, "ServerTime"},
             {Login, "Login"},
             {UpLoadPlayerData, "UpLoadPlayerData"},
             {GetAllPlayerData, "GetAllPlayerData"},
             {GetPlayerData, "GetPlayerData"},
             {DeletePlayerData, "DeletePlayerData"},
             {GetOtherPlayerData, "GetOtherPlayerData"},
             {UploadCommonData, "UploadCommonData"},
             {GetCommonData, "GetCommonData"},
             {DeleteCommonData, "DeleteCommonData"},
             {Version, "Version"},
             {UserIsExists, "UserIsExists"},
             {CutoverLogin, "CutoverLogin"},
             {LoginOut, "LoginOut"},
             {UploadUserExt, "UploadUserExt"},
             {LoginForcedBind, "LoginForcedBind"},
             {DataUploaded, "DataUploaded"},
             {GetUserAttachment, "GetUserAttachment"}}};
}

/// The codes in the service's answers. 0 means success; the TOKEN codes mean that the login is no longer valid.
struct HttpErrorCode {
    static constexpr int TOKEN_NO = 1004, TOKEN_INVALID = 1006, TOKEN_Replaced = 1019;
    // Also the initial code of HttpManager::Reply, whose IsGood tests for 0, so a reply that was
    // never filled in counts as failed.
    static constexpr int NoAnswer = -9999;  ///< set on this side if there was no readable answer
    // NoAnswer gives false here: a broken connection says nothing about the token, so it must not
    // be taken for a lost login. Code 1006 gives true, 0 gives false.
    static bool IsLoginLost(int code) { return code == TOKEN_NO || code == TOKEN_INVALID || code == TOKEN_Replaced; }
};

// ---- requests; empty strings are sent as null

struct RequestLogin {
    std::string userId, userCategory, userExt, phone, channel, env, packVersion, deviceID, packId, os;
};
// A member that is added to a record must be added to its list as well, or the conversion to and
// from JSON passes over it.
DESCRIBE(RequestLogin, userId, userCategory, userExt, phone, channel, env, packVersion, deviceID, packId, os)

struct RequestList {
    std::vector<std::string> keys;
};
DESCRIBE(RequestList, keys)

struct RequestOtherList {
    int64_t uid = 0;
    std::vector<std::string> keys;
};
DESCRIBE(RequestOtherList, uid, keys)

struct RequestSendGameData {
    // The capital D is part of the JSON key, so it can't be adapted to the other records.
    std::map<std::string, std::string> Datas;  ///< save texts by data key
};
DESCRIBE(RequestSendGameData, Datas)

struct CutoverLoginData {
    // HttpManager::RequestForcedBind has a parameter for each of these fields,
    // RequestCutoverLoginData only for the first three. The defaults of the other two mean that
    // the guest's ID isn't kept and nothing is attached.
    std::string userId, guestUserId;
    int64_t guestUid = 0;
    bool keepGuestUserId = false;
    std::string attachment;
};
DESCRIBE(CutoverLoginData, userId, guestUserId, guestUid, keepGuestUserId, attachment)

struct LoginOutData {
    int mode = 0;
    std::string userId;
};
DESCRIBE(LoginOutData, mode, userId)

struct UploadUserExtData {
    std::string userExt;
};
DESCRIBE(UploadUserExtData, userExt)

// ---- answers: { "code": 0, "msg": "", "data": one of these }

struct IResponseData {
    std::string msg;
    // Starts as a failure and not as 0, so that an envelope without a readable code can't pass for
    // a success.
    int code = HttpErrorCode::NoAnswer;
};
DESCRIBE(IResponseData, msg, code)

struct ResponseServerTime {
    int64_t nowTime = 0;
};
DESCRIBE(ResponseServerTime, nowTime)

struct ResponseLoginInfo {
    int64_t uid = 0;
    std::string shortId;
    bool isNewPlayer = false, isDataUploaded = false, isNewDevice = false;
    std::string userId, attachment, token, userExt, openId;
    int lobby = 0;
    std::vector<int> haroute;
    std::string lobbyHost, param;
};
DESCRIBE(ResponseLoginInfo, uid, shortId, isNewPlayer, isDataUploaded, isNewDevice, userId, attachment, token, userExt,
         openId, lobby, haroute, lobbyHost, param)

struct ResponseBindInfo {
    // A bind yields a uid and a token just as a login does; these are the two values that
    // HttpManager::TakeToken expects.
    int64_t uid = 0;
    std::string userId, token;
};
DESCRIBE(ResponseBindInfo, uid, userId, token)

struct ResponseOtherPlayerData {
    int64_t uid = 0;
    std::map<std::string, std::string> data;  ///< save texts by data key
};
DESCRIBE(ResponseOtherPlayerData, uid, data)

struct ResponseLoginOut {
    int64_t timeUnReg = 0, uid = 0;
    int state = 0;
    std::string userId;
};
DESCRIBE(ResponseLoginOut, timeUnReg, uid, state, userId)

struct UserAttachmentInfo {
    std::string attachment, userId;
};
DESCRIBE(UserAttachmentInfo, attachment, userId)

struct ResponseGetAttachement {
    std::vector<UserAttachmentInfo> list;
};
DESCRIBE(ResponseGetAttachement, list)

// ---- answers to requests that only games send, with HttpManager::Ask

struct ResponseVersionMap {
    // Has the same type as PlayerSaves::Versions, in which a higher number stands for the newer
    // save.
    std::map<std::string, int> version;  ///< versions of the saves, by data key
};
DESCRIBE(ResponseVersionMap, version)

struct ResponseUserExists {
    int64_t uid = 0;
    bool exists = false;
};
DESCRIBE(ResponseUserExists, uid, exists)

struct ResponseDataKeys {
    // Spelt with a capital K, unlike `keys` in RequestList. JSON keys are case-sensitive, so the
    // two are not interchangeable.
    std::vector<std::string> Keys;
};
DESCRIBE(ResponseDataKeys, Keys)

struct ResponseDeviceInfo {
    std::string deviceId;
};
DESCRIBE(ResponseDeviceInfo, deviceId)

}  // namespace framework
