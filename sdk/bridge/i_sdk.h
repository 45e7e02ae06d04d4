#pragma once
#include "engine/core/ref.h"
#include "sdk/sdk.h"

#include <any>
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

namespace sdk {

template <class... Signatures>
struct Operation;

/// A platform that the games run on. It registers a function for each operation that it supports, and reports later
/// results and events through PlatformAnswers:
///
///     Answer(AppInfoOperations::GetVersionName, [] { return "1.2"; });
class ISDK : public Tracked {
public:
    /// Returns the installed platform. Until Install() is called, this is a platform that supports no operation.
    static ISDK& Current();
    static void Install(Owned<ISDK> platform);

    template <class Result, class... Args>
    Result Ask(std::string_view operation, bool isLogged, Args... args) const {
        const auto ask = [&]() -> Result {
            const std::any* answer = Find(operation, typeid(Result(Args...)));
            if (!answer) return Result();
            return std::any_cast<const std::function<Result(Args...)>&>(*answer)(args...);
        };
        if (!isLogged || !IsLogOn()) return ask();
        if constexpr (std::is_void_v<Result>) {
            LogCall(operation, {Shown(args)...});
            ask();
        } else {
            Result result = ask();
            LogCall(operation, {Shown(args)...}, Shown(result));
            return result;
        }
    }

    /// Registers the function that carries out the operation. If the operation is overloaded, this applies to every
    /// signature with which the function can be called.
    template <class... Signatures, class Function>
    void Answer(const Operation<Signatures...>& operation, const Function& answer) {
        (AnswerForm<Function>(operation.name, answer, static_cast<Signatures*>(nullptr)), ...);
    }
    /// Whether a function is registered for any signature of the operation.
    template <class... Signatures>
    bool Supports(const Operation<Signatures...>& operation) const {
        return (Find(operation.name, typeid(Signatures)) || ...);
    }

private:
    template <class Function, class Result, class... Args>
    void AnswerForm(std::string_view operation, const Function& answer, Result (*)(Args...)) {
        if constexpr (std::is_invocable_r_v<Result, Function, Args...>)
            answers[{operation, typeid(Result(Args...)).name()}] = std::function<Result(Args...)>(answer);
    }
    const std::any* Find(std::string_view operation, const std::type_info& form) const;

    /// Formats a value for the log. Strings and lists are logged only by their size, because they may come from players
    /// or from outside.
    template <class Value>
    static std::string Shown(const Value& value) {
        if constexpr (std::is_arithmetic_v<Value>)
            return std::to_string(value);
        else
            return std::to_string(value.size()) +
                   (std::is_convertible_v<Value, std::string_view> ? " bytes" : " values");
    }
    static bool IsLogOn();
    static void LogCall(std::string_view operation, const std::vector<std::string>& args, std::string_view result = "");

    std::map<std::pair<std::string_view, std::string_view>, std::any> answers;
};

}  // namespace sdk
