#pragma once
#include "engine/core/delegate.h"
#include "engine/core/task.h"
#include "framework/controllers/control_base.h"
#include "watersort/watersort.h"

#include <deque>
#include <functional>
#include <string>

namespace watersort {

/// Downloads small files in the order of the requests, at most three at a time. Does not follow redirections; they
/// count as failures.
class WebRequestTool : public ControlBase<WebRequestTool>, public IControl {
public:
    /// Adds a request. Calls `onDone` with the content of the file, or `onFail` if the download fails.
    void EequeueWebRequestData(std::string address, Delegate<void(const std::string&)> onDone,
                               Delegate<void()> onFail = {});

    void Updata(float seconds, float realSeconds) override;
    /// Cancels all requests without calling their callbacks.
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
