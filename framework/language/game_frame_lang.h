#pragma once
#include "framework/language/language_type.h"

#include <string>
#include <string_view>

namespace framework {

/// The texts that are built in, in five languages; for all others the English one.
enum class GameFrameLangKey {
    VideoNoReady = 0,
    AntiAddictionTips = 1,
    True = 4,
    Fasle = 5,
    Evaluate_Title = 9,
    Evaluate_unLike = 10,
    Evaluate_wait = 11,
    Evaluate_GoEvaluate = 12,
    Login_Reconnect = 13,
    Login_GoLogin = 15,
    Login_LoginTimeOut = 16,
};

/// The framework's own texts in the language of the application. They can be had before any table is read.
class GameFrameLang {
public:
    static std::string_view Get(GameFrameLangKey key);
    /// Of the small table for the very first moments; the key itself when there is none.
    static std::string Get(std::string_view key);
    static std::string Get(std::string_view key, ELangType type);
};

}  // namespace framework
