#pragma once
#include "framework/language/language_type.h"

#include <string>
#include <string_view>

namespace framework {

/// The keys of the built-in texts, which exist in five languages. All other languages use the English text.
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

/// The framework's own texts in the language of the application. Available before any table is loaded.
class GameFrameLang {
public:
    static std::string_view Get(GameFrameLangKey key);
    /// Returns a text of the small table that is available before any game starts, or the key itself if there is none.
    static std::string Get(std::string_view key);
    /// Returns the text in the given language, or else in English. Line breaks are written "\n".
    static std::string Get(std::string_view key, ELangType type);
};

}  // namespace framework
