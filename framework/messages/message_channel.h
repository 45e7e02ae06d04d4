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

/// Keeps listeners by message name. A message goes to the listeners that existed when it was sent, in the order in
/// which they were added, and skips those that have been destroyed since. Unlike with Handlers, an exception in a
/// listener stops the message and reaches the sender.
class MessageChannel {
public:
    /// A listener. It gets the message's arguments, or nullptr if there are none.
    using Handler = Delegate<void(const Args*)>;

    void Add(std::string_view name, Handler handler, bool outlivesGame);
    /// Removes the last added listener that equals `handler`.
    void Remove(std::string_view name, const Handler& handler);
    bool HasListener(std::string_view name) const;
    void Send(std::string_view name, const Args* args) const;
    /// Removes all listeners except those that outlive the game.
    void Clear();

private:
    struct Listener {
        Handler handler;
        bool outlivesGame;
    };
    /// The listeners of a message. Replaced on every change, so that a message that is being sent keeps the list it
    /// started with.
    using List = std::shared_ptr<const std::vector<Listener>>;

    void Replace(std::string_view name, std::vector<Listener> listeners);

    std::map<std::string, List, std::less<>> lists;
};

}  // namespace framework
