#include "watersort/base/tools/registering.h"

#include "engine/core/game_registrations.h"

#include <vector>

namespace watersort {

namespace {
struct Parts : Single<Parts> {
    std::vector<void (*)()> makers;
};
}  // namespace

void AtStart(void (*make)()) {
    Parts::Instance().makers.push_back(make);
    GameRegistrations::Instance().Add([] { Parts::Instance().makers.pop_back(); });
}

void MakeParts() {
    for (void (*make)() : Parts::Instance().makers) make();
}

}  // namespace watersort
