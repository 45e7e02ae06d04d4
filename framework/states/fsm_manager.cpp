/*
 * Keeps live machines in one list, to find and update them, and ended ones in another until the
 * next Update.
 */
#include "framework/states/fsm_manager.h"

#include <algorithm>

namespace framework {

FsmBase* FsmManager::Find(const std::type_info& type, std::string_view name) const {
    for (const auto& machine : machines)
        if (ClassOf(*machine) == type && machine->Name == name) return machine.get();
    return nullptr;
}

std::vector<FsmBase*> FsmManager::GetAllFsms() const {
    std::vector<FsmBase*> all;
    for (const auto& machine : machines) all.push_back(machine.get());
    return all;
}

bool FsmManager::DestroyFsm(FsmBase* machine) {
    if (!machine) throw GameFrameException("FSM is invalid.");
    const auto found = std::ranges::find(machines, machine, &Owned<FsmBase>::get);
    if (found == machines.end()) return false;
    // Moved, not deleted, as a state of this machine may be the caller. Because it is off the list
    // before Shutdown, a nested DestroyFsm from OnLeave returns false.
    ended.push_back(std::move(*found));
    machines.erase(found);
    machine->Shutdown();
    machine->Vanish();
    return true;
}

void FsmManager::Update(float seconds, float realSeconds) {
    ended.clear();
    // An index stays usable when a state creates a machine and the list reallocates.
    for (size_t i = 0; i < machines.size(); ++i) machines[i]->Update(seconds, realSeconds);
}

void FsmManager::Shutdown() {
    while (!machines.empty()) DestroyFsm(machines.front().get());
}

}  // namespace framework
