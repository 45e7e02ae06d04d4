/*
 * Chooses where the window opens and remembers it in the settings. AtStart reads the saved place
 * and has MovedInto fit it to the screen it was on, or has In make a new one. SDL's video must be
 * running, since the screens are asked for their free area.
 */
#include "engine/platform/window_place.h"

#include "engine/platform/settings.h"

#include <SDL.h>

#include <algorithm>

namespace engine {

namespace {
constexpr const char* key = "window";

WindowPlace::Room RoomOf(int screen) {
    // These values remain if SDL can't tell the free area.
    SDL_Rect room{0, 0, 600, 1067};
    SDL_GetDisplayUsableBounds(screen, &room);
    return {room.x, room.y, room.w, room.h};
}
}  // namespace

WindowPlace WindowPlace::In(const Room& room) {
    constexpr float share = .9f, aspect = 9 / 16.f;
    // The tighter side decides. A room of 1920 by 1040 gives a window of 526 by 936 at x = 697, y
    // = 34.
    const float height = share * std::min(float(room.height), float(room.width) / aspect);
    WindowPlace place{.width = int(height * aspect), .height = int(height)};
    place.x = room.x + (room.width - place.width) / 2;
    place.y = room.y + (room.height - place.height) / 3;  // leaves space for the title bar above the window
    return place;
}

WindowPlace WindowPlace::MovedInto(const Room& room) const {
    WindowPlace place = *this;
    if (width > room.width || height > room.height || std::min(width, height) < leastSide) {
        place = In(room);
        place.isMaximised = isMaximised;
    }
    // The upper limit can't fall below the lower one, because the window fits the room by now.
    // With a room 1920 wide from 0 and a window of 540, x = 1800 becomes 1380.
    place.x = std::clamp(place.x, room.x, room.x + room.width - place.width);
    place.y = std::clamp(place.y, room.y, room.y + room.height - place.height);
    return place;
}

WindowPlace WindowPlace::AtStart() {
    const Settings& settings = Settings::Instance();
    if (!settings.Has(key)) return In(RoomOf(0));
    const WindowPlace last = settings.Get(key, WindowPlace{});
    const SDL_Rect covered{last.x, last.y, last.width, last.height};
    // If SDL finds no screen it returns a negative index, and the first screen is used.
    return last.MovedInto(RoomOf(std::max(SDL_GetRectDisplayIndex(&covered), 0)));
}

void WindowPlace::Keep() const {
    Settings::Instance().Set(key, *this);
    Settings::Instance().Save();
}

}  // namespace engine
