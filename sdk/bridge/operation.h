#pragma once
#include "sdk/bridge/i_sdk.h"

#include <string_view>

namespace sdk {

namespace detail {
template <class Operation, class Signature>
struct OperationForm;
template <class Operation, class Result, class... Args>
struct OperationForm<Operation, Result(Args...)> {
    Result operator()(Args... args) const {
        const auto& self = static_cast<const Operation&>(*this);
        return ISDK::Current().template Ask<Result, Args...>(self.name, self.isLogged, args...);
    }
};
}  // namespace detail

enum class Logged : bool { No, Yes };

/// An operation of the platform, with its parameters and result. It is called like a function and can be overloaded:
///     static constexpr Operation<int(std::string_view, bool)> PlayEffect{"PlayEffect"};
///     const int sound = PlayEffect(path, false);
///
/// Returns 0, false or an empty value if no platform is installed or the platform doesn't support the operation.
template <class... Signatures>
struct Operation : detail::OperationForm<Operation<Signatures...>, Signatures>... {
    constexpr Operation(std::string_view name, Logged logged = Logged::Yes)
        : name(name), isLogged(logged == Logged::Yes) {}
    using detail::OperationForm<Operation, Signatures>::operator()...;

    std::string_view name;
    bool isLogged;
};

}  // namespace sdk
