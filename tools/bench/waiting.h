#pragma once
#include "engine/debug/driver.h"
#include "tools/bench/allocations.h"

#include <benchmark/benchmark.h>

namespace bench {

/// Measures frames in which nothing happens. They should not allocate memory.
inline void Wait(engine::Driver& driver, benchmark::State& state) {
    const int64_t before = Allocations();
    for (auto _ : state) driver.RunFrames(1);
    const double allocations = double(Allocations() - before);
    state.counters["allocations"] = benchmark::Counter(allocations, benchmark::Counter::kAvgIterations);
}

}  // namespace bench
