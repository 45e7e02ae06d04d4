#include "framework/messages/message_channel.h"

#include <algorithm>

namespace framework {

void MessageChannel::Add(std::string_view name, Handler handler, bool outlivesGame) {
    std::vector<Listener> listeners;
    if (const auto found = lists.find(name); found != lists.end()) listeners = *found->second;
    std::erase_if(listeners, [](const Listener& listener) { return !listener.handler; });
    listeners.push_back({std::move(handler), outlivesGame});
    Replace(name, std::move(listeners));
}

void MessageChannel::Remove(std::string_view name, const Handler& handler) {
    const auto found = lists.find(name);
    if (found == lists.end()) return;
    std::vector<Listener> listeners = *found->second;
    const auto last = std::find_if(listeners.rbegin(), listeners.rend(),
                                   [&](const Listener& listener) { return listener.handler == handler; });
    if (last == listeners.rend()) return;
    listeners.erase(std::next(last).base());
    Replace(name, std::move(listeners));
}

bool MessageChannel::HasListener(std::string_view name) const {
    const auto found = lists.find(name);
    return found != lists.end() &&
           std::ranges::any_of(*found->second, [](const Listener& listener) { return bool(listener.handler); });
}

void MessageChannel::Send(std::string_view name, const Args* args) const {
    const auto found = lists.find(name);
    if (found == lists.end()) return;
    const List listeners = found->second;
    for (const Listener& listener : *listeners) listener.handler(args);
}

void MessageChannel::Clear() {
    for (const auto& [name, old] : std::exchange(lists, {})) {
        std::vector<Listener> listeners = *old;
        std::erase_if(listeners, [](const Listener& listener) { return !listener.outlivesGame; });
        Replace(name, std::move(listeners));
    }
}

void MessageChannel::Replace(std::string_view name, std::vector<Listener> listeners) {
    if (listeners.empty()) {
        if (const auto found = lists.find(name); found != lists.end()) lists.erase(found);
    } else {
        lists[std::string(name)] = std::make_shared<const std::vector<Listener>>(std::move(listeners));
    }
}

}  // namespace framework
