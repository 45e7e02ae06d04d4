/*
 * Measures what tweens cost per step: one benchmark advances many running tweens and counts
 * allocations, the other starts a single tween and stops it at once.
 */
#include "engine/motion/motion.h"
#include "engine/scene/world.h"
#include "tools/bench/allocations.h"

#include <benchmark/benchmark.h>

using namespace engine;

namespace {
/// Measures only the steps of the tweens, without drawing the moved objects.
void StepTweens(benchmark::State& state) {
    Session session;
    for (int i = 0; i < state.range(0); ++i) MoveTo(Object::Create("leaf"), {100, 50}, .7f).Yoyo();
    Motion& motion = Motion::Instance();
    // One step goes ahead of the count, so allocations made only by the first step don't appear in
    // it.
    motion.Step(.01f, .01f);
    const int64_t before = bench::Allocations();
    for (auto _ : state) motion.Step(.01f, .01f);
    state.counters["allocations"] = double(bench::Allocations() - before);
}

void StartAndStopTween(benchmark::State& state) {
    Session session;
    Object& leaf = Object::Create("leaf");
    for (auto _ : state) {
        // The step belongs to the timed work, so whatever it does after a stop is included.
        MoveTo(leaf, {100, 50}, .7f).Stop();
        Motion::Instance().Step(.01f, .01f);
    }
}

BENCHMARK(StepTweens)->Arg(200)->Unit(benchmark::kMicrosecond);
BENCHMARK(StartAndStopTween);
}  // namespace
