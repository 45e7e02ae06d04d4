/*
 * Measures speed over a sliding window. Received bytes collect in the newest slice, and Update
 * ages the slices, drops the old ones and recalculates the speed at intervals. Time passes only in
 * Update, so it must be called regularly, even when no data arrive.
 */
#include "framework/transfers/download_counter.h"

#include "framework/exception.h"

#include <algorithm>

namespace framework {

DownloadCounter::DownloadCounter(float updateInterval, float recordInterval)
    : updateInterval(updateInterval), recordInterval(recordInterval) {
    if (updateInterval <= 0) throw GameFrameException("Update interval is invalid.");
    if (recordInterval <= 0) throw GameFrameException("Record interval is invalid.");
}

void DownloadCounter::RecordDownloadedLength(int64_t length) {
    if (length <= 0) return;
    if (slices.IsEmpty() || slices.Last().age >= updateInterval)
        slices.AddLast({length});
    else
        slices.Last().length += length;
}

void DownloadCounter::Update(float realSeconds) {
    if (slices.IsEmpty()) return;
    // Until the window is full, the speed refers to the time measured so far: 3000 bytes in 2
    // seconds give 1500, even if `recordInterval` is 10.
    window = std::min(window + realSeconds, recordInterval);
    timeLeft -= realSeconds;
    for (Slice& slice : slices) slice.age += realSeconds;
    while (!slices.IsEmpty() && slices.First().age >= recordInterval) slices.RemoveFirst();
    // Resetting `timeLeft` too lets the first update after a pause calculate the speed at once.
    if (slices.IsEmpty()) {
        speed = window = timeLeft = 0;
        return;
    }
    if (timeLeft > 0) return;
    int64_t sum = 0;
    for (const Slice& slice : slices) sum += slice.length;
    speed = window > 0 ? float(sum) / window : 0;
    // Adding keeps the overshoot: with an interval of 1, -0.2 becomes 0.8, so the updates don't
    // drift.
    timeLeft += updateInterval;
}

}  // namespace framework
