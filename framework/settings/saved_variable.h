#pragma once
#include "framework/settings/user_data_prefs.h"

#include <type_traits>

namespace framework {

/// A typed variable of UserDataPrefs with a name in the code:
///
///     static constexpr SavedVariable<float> MusicGameVolume{"MusicGameVolume", 1};
///     GlobalData::MusicGameVolume.Set(.5f);
///
/// The application saves it when it loses the focus or ends, and a running game whenever it saves its own data.
template <class T>
struct SavedVariable {
    std::string_view key;
    T otherwise{};  ///< returned while the variable isn't set

    auto Get() const {
        if constexpr (std::is_same_v<T, int>)
            return UserDataPrefs::GetInt(key, otherwise);
        else if constexpr (std::is_same_v<T, float>)
            return UserDataPrefs::GetFloat(key, otherwise);
        else
            return UserDataPrefs::GetString(key, std::string(otherwise));
    }
    void Set(T value) const {
        if constexpr (std::is_same_v<T, int>)
            UserDataPrefs::SetInt(key, value);
        else if constexpr (std::is_same_v<T, float>)
            UserDataPrefs::SetFloat(key, value);
        else
            UserDataPrefs::SetString(key, std::string(value));
    }
};

}  // namespace framework
