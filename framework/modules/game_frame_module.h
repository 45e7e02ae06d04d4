#pragma once
#include "engine/core/delegate.h"
#include "framework/framework.h"

#include <string>

namespace framework {

/// A part of the framework that exists while a game runs. GameFrameEntry keeps one module of each class.
class GameFrameModule : public Tracked {
public:
    /// Modules with a higher priority are updated first and shut down last.
    virtual int Priority() const { return 0; }

    /// Initialises the module, over several frames if necessary, and then calls Ready() or Fail(). If the module is
    /// already initialised, it must call Ready() at once.
    virtual void Init() { Ready(); }
    /// Called when all modules are ready.
    virtual void Start() {}
    virtual void Update(float seconds, float realSeconds) {}
    virtual void LateUpdate() {}
    virtual void Shutdown() {}

    bool IsInit = false;
    Delegate<void()> InitCallback;

protected:
    void Ready() {
        IsInit = true;
        InitCallback();
    }
    /// Reports that the module can't start. The game can't continue without it, so the player is asked to retry or
    /// quit.
    void Fail(const std::string& reason);
};

}  // namespace framework
