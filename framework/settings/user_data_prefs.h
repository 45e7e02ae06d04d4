#pragma once
#include "engine/core/describe.h"
#include "engine/core/session.h"
#include "framework/framework.h"

#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace framework {

/// A saved variable, which can have a text, an integer and a float at the same time.
struct UserVariable {
    std::string Key;
    std::optional<std::string> StrVar;
    int IntVar = 0;
    float FloatVar = 0;
};
DESCRIBE(UserVariable, Key, StrVar, IntVar, FloatVar)

/// Settings, counters and flags of the framework and of every game, in one readable file. Changes stay in memory until
/// OnSave.
class UserDataPrefs : public Single<UserDataPrefs> {
public:
    /// Reads the file on the first call. A damaged file is renamed, and its backup copy is used.
    static void OnInit();
    /// Writes the file if anything has changed. `isLast` saves even while saving is disabled.
    static void OnSave(bool isLast = false);

    static void SetInt(std::string_view key, int value) { Instance().Set(key, &UserVariable::IntVar, value); }
    static void SetFloat(std::string_view key, float value) { Instance().Set(key, &UserVariable::FloatVar, value); }
    static void SetString(std::string_view key, std::string value) {
        Instance().Set(key, &UserVariable::StrVar, std::optional(std::move(value)));
    }

    /// Returns the variable's integer, which is 0 if it only has a value of another type, or `otherwise` if the
    /// variable doesn't exist.
    static int GetInt(std::string_view key, int otherwise = 0);
    /// Returns the variable's float, which is 0 if it only has a value of another type, or `otherwise` if the variable
    /// doesn't exist.
    static float GetFloat(std::string_view key, float otherwise = 0);
    static std::string GetString(std::string_view key, std::string otherwise = "");

    static bool HasKey(std::string_view key) { return Instance().Find(key) != nullptr; }
    static void DeleteKey(std::string_view key);
    static void DeleteAll();

    /// Clears the variables in memory, but not in the file.
    void Forget();

private:
    template <class Value>
    void Set(std::string_view key, Value UserVariable::* slot, Value value) {
        if (!isInit || key.empty()) return;
        UserVariable* known = Find(key);
        if (!known) known = &Add({.Key = std::string(key)});
        known->*slot = std::move(value);
    }
    UserVariable* Find(std::string_view key);
    UserVariable& Add(UserVariable variable);
    void Load();
    void Save(bool isLast);

    bool isInit = false;
    std::vector<UserVariable> variables;  ///< in the order of the file
    std::map<std::string, size_t, std::less<>> places;
    std::string savedDigest;  ///< MD5 digest of the text last written
};

}  // namespace framework
