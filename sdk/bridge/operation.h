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

/// Something that the platform can be asked for: what goes with it, and what comes back. It is called like a function,
/// and may have several forms:
///
///     static constexpr Operation<int(std::string_view, bool)> PlayEffect{"PlayEffect"};
///     const int sound = PlayEffect(path, false);
///
/// While the platform isn't there, or when it doesn't know the operation, the answer is 0, false or nothing.
template <class... Signatures>
struct Operation : detail::OperationForm<Operation<Signatures...>, Signatures>... {
    constexpr Operation(std::string_view name, Logged logged = Logged::Yes)
        : name(name), isLogged(logged == Logged::Yes) {}
    using detail::OperationForm<Operation, Signatures>::operator()...;

    std::string_view name;
    bool isLogged;
};

}  // namespace sdk
