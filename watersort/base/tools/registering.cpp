/*
 * Keeps functions in one shared list and calls them in the order in which they were added. They
 * stay in the list, so each start can call them again.
 */
#include "watersort/base/tools/registering.h"

#include "engine/core/game_registrations.h"

#include <vector>

namespace watersort {

namespace {
struct StartFunctions : Single<StartFunctions> {
    std::vector<void (*)()> functions;
};
}  // namespace

void AtStart(void (*make)()) {
    StartFunctions::Instance().functions.push_back(make);
    // Takes off the newest entry, so undoing has to go backwards.
    GameRegistrations::Instance().Add([] { StartFunctions::Instance().functions.pop_back(); });
}

void RunStartFunctions() {
    for (void (*make)() : StartFunctions::Instance().functions) make();
}

}  // namespace watersort
