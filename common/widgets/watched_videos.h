#pragma once
#include "common/base/single_class.h"
#include "common/widgets/ui_video_btn.h"
#include "engine/core/handlers.h"

namespace common {

/// Notifies the running game of each rewarded video that was watched to its end, whatever its reward.
struct WatchedVideos : SingleClass<WatchedVideos> {
    Handlers<> onWatched;
};

/// Adds an action that runs when the button's video was watched to its end. It also runs if the view that offered the
/// video no longer exists; then the Ref is empty:
///
///     AddWatched(Get<UIVideoBtn>("btnHeart"), *this, [](const Ref<HeartsUI>& self) {
///         Strength::Add();
///         if (self) self->ShowHearts();
///     });
template <class View, class Action>
void AddWatched(const Ref<UIVideoBtn>& button, View& view, Action action) {
    if (!button) return;
    button->playCallbacks.Add({&WatchedVideos::Instance(), [action, self = Ref(&view)](bool isWatched) {
                                   if (isWatched) action(self);
                               }});
}

}  // namespace common
