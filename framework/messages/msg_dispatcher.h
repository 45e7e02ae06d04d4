#pragma once
#include "engine/core/session.h"
#include "framework/messages/message_channel.h"

#include <utility>

namespace framework {

/// Sends messages by name. The listeners are called immediately:
///
///     MsgDispatcher::AddEventListener("GamePause", Bind<&LevelUI::OnGamePause>(this));
///     MsgDispatcher::SendMessage("GamePause", true);
///     void LevelUI::OnGamePause(const Args* args) { isPaused = args->Get<bool>(0); }
///
/// Each dispatcher class has listeners of its own.
template <class Self>
class MessageDispatcher : public Single<Self> {
public:
    using EventHandler = MessageChannel::Handler;

    static void AddEventListener(std::string_view name, EventHandler handler) {
        Channel().Add(name, std::move(handler), false);
    }
    /// Adds a listener that stays when the player leaves a game, for services that all games share.
    static void AddLastingListener(std::string_view name, EventHandler handler) {
        Channel().Add(name, std::move(handler), true);
    }
    static void RemoveEventListener(std::string_view name, const EventHandler& handler) {
        Channel().Remove(name, handler);
    }
    static bool HasEventListener(std::string_view name) { return Channel().HasListener(name); }

    static void SendMessage(std::string_view name) { Channel().Send(name, nullptr); }
    template <class First, class... Rest>
    static void SendMessage(std::string_view name, First&& first, Rest&&... rest) {
        if (!HasEventListener(name)) return;
        const Args args(std::forward<First>(first), std::forward<Rest>(rest)...);
        Channel().Send(name, &args);
    }
    /// Sends a message with its own name as an additional last argument.
    template <class... Values>
    static void SendMessageGetKey(std::string_view name, Values&&... values) {
        SendMessage(name, std::forward<Values>(values)..., name);
    }

    /// Called when the player leaves a game: removes all but the lasting listeners.
    static void ClearEvent() { Channel().Clear(); }

private:
    static MessageChannel& Channel() { return Single<Self>::Instance().channel; }
    MessageChannel channel;
};

class MsgDispatcher : public MessageDispatcher<MsgDispatcher> {};

}  // namespace framework
