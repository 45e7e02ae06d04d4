/*
 * Keeps the enabled suns in one shared list, in the order of enabling, so that disabling the
 * latest lets the one before it shine again.
 */
#include "engine/models/sun.h"

#include "engine/core/session.h"

#include <vector>

namespace engine {

namespace {
struct RunningSuns : Single<RunningSuns> {
    std::vector<Sun*> suns;
};
}  // namespace

const Sun* Sun::Shining() {
    const auto& suns = RunningSuns::Instance().suns;
    return suns.empty() ? nullptr : suns.back();
}

void Sun::Enabled() { RunningSuns::Instance().suns.push_back(this); }
void Sun::Disabled() { std::erase(RunningSuns::Instance().suns, this); }

}  // namespace engine
