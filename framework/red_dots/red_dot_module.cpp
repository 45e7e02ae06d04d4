/*
 * Connects conditions by badge type with a shared list of badges, which a badge joins in Created;
 * NotifyAll then re-evaluates those that have one type and refreshes only the ones whose answer
 * has changed.
 */
#include "framework/red_dots/red_dot_module.h"

#include "framework/log/c_log.h"
#include "framework/modules/game_frame_entry.h"

#include <algorithm>

namespace framework {

void RedDotModule::RegisterTrigger(int type, Trigger showRedDot) {
    if (triggers.contains(type))
        CLog::Warning(fmt::format(
            "RedDotModule---注册红点触发器时，检测到有红点类型【{}】有重复的触发器，程序将使用最新的触发器", type));
    triggers[type] = std::move(showRedDot);
}

bool RedDotModule::IsRedDotShown(std::span<const int> types, const Args& args) const {
    return std::ranges::any_of(types, [&](int type) {
        const auto found = triggers.find(type);
        return found != triggers.end() && found->second(args);
    });
}

void RedDotModule::NotifyAll(int type, const Args& args) {
    std::erase(items, nullptr);
    // Counts by index and holds the item in a Ref, because RefreshRedDot may create badges, which
    // grows the list during the loop.
    for (size_t i = 0; i < items.size(); ++i) {
        const Ref<RedDotItemBase> item = items[i];
        if (!item || std::ranges::find(item->redDotTypes, type) == item->redDotTypes.end()) continue;
        // All types of the badge count, not just the notified one: with types 1 and 2, it stays
        // visible after NotifyAll(1) while 2 is met.
        const bool show = IsRedDotShown(item->redDotTypes, args);
        if (show != item->isShown) item->Set(show);
    }
}

void RedDotModule::Shutdown() { triggers.clear(); }

void RedDotItemBase::Created() { GameFrameEntry::GetModule<RedDotModule>().items.push_back(this); }

void RedDotItemBase::CheckRedDot() { Set(GameFrameEntry::GetModule<RedDotModule>().IsRedDotShown(redDotTypes)); }

void RedDotItemBase::Set(bool show) {
    isShown = show;
    RefreshRedDot(show);
}

}  // namespace framework
