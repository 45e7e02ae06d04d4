#pragma once
#include "engine/core/console.h"
#include "engine/core/describe.h"
#include "framework/updates/singleton_component.h"

#include <deque>
#include <mutex>
#include <string>
#include <vector>

namespace framework {

/// A log line as it is sent to the log collector.
struct RemoteLogLine {
    std::string time, appver, pkg, dev_id, message;
};
DESCRIBE(RemoteLogLine, time, appver, pkg, dev_id, message)

/// Sends a copy of the console to a log collector, at most once a second. It is active if the setting "log.collector"
/// is an address that nobody can intercept (https or this machine) and the device has an id. Failed batches are sent
/// again. If batches have to be dropped and nothing gets through for `patience` seconds, it stops.
class RemoteLogManager : public Component, public SingletonComponent<RemoteLogManager> {
public:
    static constexpr std::string_view ObjectName = "RemoteLogManager";
    ~RemoteLogManager() override;

    bool IsActive() const { return isActive; }

private:
    static constexpr size_t mostInFlight = 20, mostKept = 20;
    static constexpr size_t mostPending = 10'000;  ///< lines that wait to be sent; further ones are dropped
    static constexpr double patience = 30;         ///< seconds without success until it stops

    void Created() override;
    void Step(float seconds) override;
    void Collect(const Console::Line& line);
    std::string NextBatch();
    Task<> Upload(std::string batch);
    void Keep(std::string batch);

    std::string address;
    RemoteLogLine sender;  ///< the values that are the same in all lines
    int listener = 0;
    bool isActive = false;

    std::mutex mutex;  ///< guards `pending`: lines come from any thread
    std::vector<RemoteLogLine> pending;

    std::deque<std::string> refused;  ///< batches to be sent again
    size_t inFlight = 0;
    double nextSend = 0;
    double stopTime = 0;  ///< time at which to stop; 0 if no batch was dropped since the last success
};

}  // namespace framework
