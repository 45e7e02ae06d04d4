#pragma once
#include "engine/core/delegate.h"
#include "engine/core/task.h"
#include "framework/controllers/control_base.h"
#include "watersort/watersort.h"

#include <deque>
#include <functional>
#include <string>

namespace watersort {

/// Fetches small files one after the other, at most three at a time. Only from where they are asked: an answer that
/// sends elsewhere counts as none.
class WebRequestTool : public ControlBase<WebRequestTool>, public IControl {
public:
    /// The callback gets the file. It isn't called when there is none: then `onFail` is.
    void EequeueWebRequestData(std::string address, Delegate<void(const std::string&)> onDone,
                               Delegate<void()> onFail = {});

    void Updata(float seconds, float realSeconds) override;
    /// Nobody is called back any more.
    void OnDispose() override;

private:
    struct WebRequestData {
        std::string address;
        Delegate<void(const std::string&)> onDone;
        Delegate<void()> onFail;
    };
    Task<> Run(WebRequestData request);

    std::deque<WebRequestData> waiting;
    int running = 0;
    TaskScope tasks;
};

}  // namespace watersort
