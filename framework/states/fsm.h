#pragma once
#include "engine/core/args.h"
#include "engine/core/handlers.h"
#include "framework/exception.h"

#include <any>
#include <map>
#include <string>
#include <string_view>
#include <typeindex>
#include <vector>

namespace framework {

/// The part of a state machine that doesn't depend on the class of its owner.
class FsmBase : public Tracked {
public:
    FsmBase(std::string name, std::string ownerName)
        : Name(std::move(name)), FullName(Name.empty() ? ownerName : ownerName + "." + Name) {}

    const std::string Name, FullName;

    virtual int FsmStateCount() const = 0;
    virtual bool IsRunning() const = 0;
    virtual std::string CurrentStateName() const = 0;
    float CurrentStateTime() const { return stateTime; }
    bool IsDestroyed() const { return isDestroyed; }

    virtual void Update(float seconds, float realSeconds) = 0;
    /// Leaves the current state and ends the machine. The states are only deleted with the machine itself.
    virtual void Shutdown() = 0;

protected:
    float stateTime = 0;
    bool isDestroyed = false;
};

template <class T>
class Fsm;

/// Base class for the states of a state machine that belongs to a T.
template <class T>
class FsmState : public Tracked {
public:
    /// Called with the machine, the sender of the event and the event's data.
    using EventHandler = Delegate<void(Fsm<T>&, Tracked*, const Args&)>;

    virtual void OnInit(Fsm<T>& fsm) {}
    virtual void OnEnter(Fsm<T>& fsm) {}
    virtual void OnUpdate(Fsm<T>& fsm, float seconds, float realSeconds) {}
    virtual void OnLeave(Fsm<T>& fsm, bool isShutdown) {}
    virtual void OnDestroy(Fsm<T>& fsm) {}

    void SubscribeEvent(int id, EventHandler handler) { handlers[id].Add(std::move(handler)); }
    void UnsubscribeEvent(int id, const EventHandler& handler) { handlers[id].Remove(handler); }

protected:
    /// Leaves the current state and enters another one, which has happened when this returns.
    template <class State>
    void ChangeState(Fsm<T>& fsm) {
        fsm.ChangeState(typeid(State));
    }

private:
    friend class Fsm<T>;
    std::map<int, Handlers<Fsm<T>&, Tracked*, const Args&>> handlers;
};

template <class T>
using FsmStates = std::vector<Owned<FsmState<T>>>;

/// Creates one state of each class, as FsmManager::CreateFsm needs them.
template <class T, class... States>
FsmStates<T> MakeStates() {
    FsmStates<T> states;
    (states.emplace_back(new States()), ...);
    return states;
}

/// A state machine with one state of each class, one of which is current, and named values shared by the states.
template <class T>
class Fsm final : public FsmBase {
public:
    Fsm(std::string name, T& owner, FsmStates<T> newStates) : FsmBase(std::move(name), ClassName<T>()), owner(&owner) {
        if (newStates.empty()) throw GameFrameException("FSM states is invalid.");
        for (Owned<FsmState<T>>& state : newStates) {
            if (!state) throw GameFrameException("FSM states is invalid.");
            if (Find(ClassOf(*state)))
                throw GameFrameException("FSM '{}' state '{}' is already exist.", FullName, ClassName(ClassOf(*state)));
            states.push_back(std::move(state));
            states.back()->OnInit(*this);
        }
    }

    T* Owner() const { return owner.Get(); }

    template <class State>
    void Start() {
        Start(typeid(State));
    }
    void Start(const std::type_info& type) {
        if (current) throw GameFrameException("FSM is running, can not start again.");
        FsmState<T>* state = Find(type);
        if (!state)
            throw GameFrameException("FSM '{}' can not start state '{}' which is not exist.", FullName,
                                     ClassName(type));
        Enter(*state);
    }
    void ChangeState(const std::type_info& type) {
        if (!current) throw GameFrameException("Current state is invalid.");
        FsmState<T>* state = Find(type);
        if (!state)
            throw GameFrameException("FSM '{}' can not change state to '{}' which is not exist.", FullName,
                                     ClassName(type));
        current->OnLeave(*this, false);
        Enter(*state);
    }

    template <class State>
    State* GetState() const {
        return static_cast<State*>(Find(typeid(State)));
    }
    FsmState<T>* CurrentState() const { return current; }

    int FsmStateCount() const override { return isDestroyed ? 0 : int(states.size()); }
    bool IsRunning() const override { return current != nullptr; }
    std::string CurrentStateName() const override { return current ? ClassName(ClassOf(*current)) : ""; }

    /// Calls the current state's handlers for this event.
    void FireEvent(Tracked* sender, int id, const Args& userData = Args()) {
        if (!current) throw GameFrameException("Current state is invalid.");
        const auto found = current->handlers.find(id);
        if (found != current->handlers.end()) found->second(*this, sender, userData);
    }

    // ---- values shared by the states

    bool HasData(std::string_view name) const { return data.contains(Checked(name)); }
    void SetData(std::string_view name, std::any value) { data[Checked(name)] = std::move(value); }
    /// Returns the shared value of that name, or a default value if there is none. Throws if it has another type.
    template <class Value>
    Value GetData(std::string_view name) const {
        const auto found = data.find(Checked(name));
        return found == data.end() ? Value() : std::any_cast<Value>(found->second);
    }
    bool RemoveData(std::string_view name) { return data.erase(Checked(name)) > 0; }

    void Update(float seconds, float realSeconds) override {
        if (!current || !owner) return;
        stateTime += seconds;
        current->OnUpdate(*this, seconds, realSeconds);
    }

    void Shutdown() override {
        if (std::exchange(isEnding, true)) return;
        if (FsmState<T>* last = current) {
            last->OnLeave(*this, true);
            current = nullptr;
            stateTime = 0;
        }
        for (const auto& state : states) {
            state->OnDestroy(*this);
            state->handlers.clear();
            state->Vanish();
        }
        data.clear();
        isDestroyed = true;
    }

private:
    static std::string Checked(std::string_view name) {
        if (name.empty()) throw GameFrameException("Data name is invalid.");
        return std::string(name);
    }
    FsmState<T>* Find(const std::type_info& type) const {
        for (const auto& state : states)
            if (!isDestroyed && ClassOf(*state) == type) return state.get();
        return nullptr;
    }
    void Enter(FsmState<T>& state) {
        if (isEnding) return;
        current = &state;
        stateTime = 0;
        state.OnEnter(*this);
    }

    Ref<T> owner;
    FsmStates<T> states;
    FsmState<T>* current = nullptr;
    bool isEnding = false;
    std::map<std::string, std::any, std::less<>> data;
};

}  // namespace framework
