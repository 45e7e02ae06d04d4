#pragma once
#include "framework/language/language_type.h"

#include <string>
#include <string_view>

namespace framework {

/// The texts that are built in, in five languages; for all others the English one.
enum class GameFrameLangKey {
    VideoNoReady,
    AntiAddictionTips,
    True,
    Fasle,
    Evaluate_Title,
    Evaluate_unLike,
    Evaluate_wait,
    Evaluate_GoEvaluate,
    Login_Reconnect,
    Login_GoLogin,
    Login_LoginTimeOut,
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
