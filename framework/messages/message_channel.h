#pragma once
#include "engine/core/args.h"
#include "engine/core/delegate.h"
#include "framework/framework.h"

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace framework {

/// Listeners by message name. A message reaches those who listened when it was sent, in the order in which they began,
/// and skips whoever is gone by then. One that fails ends it, other than with Handlers, and the sender gets the error.
class MessageChannel {
public:
    /// A message without arguments brings no list at all.
    using Handler = Delegate<void(const Args*)>;

    void Add(std::string_view name, Handler handler, bool outlivesGame);
    /// Takes out the last equal one.
    void Remove(std::string_view name, const Handler& handler);
    bool HasListener(std::string_view name) const;
    void Send(std::string_view name, const Args* args) const;
    /// Everybody is gone but those who outlive the game.
    void Clear();

private:
    struct Listener {
        Handler handler;
        bool outlivesGame;
    };
    /// Replaced on every change, so that a message under way keeps the list that it began with.
    using List = std::shared_ptr<const std::vector<Listener>>;

    void Replace(std::string_view name, std::vector<Listener> listeners);

    std::map<std::string, List, std::less<>> lists;
};

}  // namespace framework
