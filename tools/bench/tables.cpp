/*
 * Times the reading of all game tables, with a fresh session and registration prepared off the
 * clock for each iteration.
 */
#include "watersort/start/tables.h"
#include "framework/log/c_log.h"
#include "framework/tables/config_read.h"
#include "watersort/start/registration.h"

#include <benchmark/benchmark.h>

namespace {

using namespace watersort;

void ReadTables(benchmark::State& state) {
    CLog::IsShowLog = false;
    for (auto _ : state) {
        state.PauseTiming();
        const Session session;
        RegisterGame();
        ResourcesInfo tables("data/config");
        tables.kind = ResourcesInfo::Kind::Texts;
        tables.content = "tables";
        ConfigRead::Instance().configRes = &tables;
        state.ResumeTiming();
        // The qualified name is needed, since the plain one would find the benchmark function
        // itself.
        if (!watersort::ReadTables()) state.SkipWithError("can't read the tables");
    }
}
BENCHMARK(ReadTables)->Name("read all tables")->Unit(benchmark::kMillisecond);

}  // namespace
