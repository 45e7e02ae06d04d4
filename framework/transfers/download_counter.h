#pragma once
#include "framework/tools/linked_list.h"

#include <cstdint>

namespace framework {

/// Measures the download speed: the bytes of the last seconds, counted in slices of time, divided by their duration.
class DownloadCounter {
public:
    /// Updates the speed every `updateInterval` seconds, from the data of the last `recordInterval` seconds.
    DownloadCounter(float updateInterval, float recordInterval);

    void RecordDownloadedLength(int64_t length);
    void Update(float realSeconds);
    float CurrentSpeed() const { return speed; }  ///< bytes per second

private:
    struct Slice {
        int64_t length = 0;
        float age = 0;
    };

    const float updateInterval, recordInterval;
    GameFrameLinkedList<Slice> slices;  ///< bytes received by time, the oldest first
    float speed = 0;
    float window = 0;  ///< seconds that the slices cover
    float timeLeft = 0;
};

}  // namespace framework
