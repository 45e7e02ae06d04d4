/*
 * Measures two things in the framework: how long saving many managers takes, and whether steps
 * that run often allocate memory. The saving benchmarks come in three forms: handing over the
 * data, waiting until it is written, and writing as many bytes with plain system calls for
 * comparison. Each benchmark makes its own Device first, because the singletons used afterwards
 * rely on its session and folder.
 */
#include "engine/platform/files.h"
#include "engine/platform/temporary_folder.h"
#include "framework/controllers/mine_game_logic_module.h"
#include "framework/data/data_manager_pool.h"
#include "framework/files/file_manager.h"
#include "framework/files/game_path.h"
#include "framework/log/c_log.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/pools/object_pool_manager.h"
#include "framework/settings/app_setting.h"
#include "framework/states/fsm_manager.h"
#include "tools/bench/allocations.h"

#include <benchmark/benchmark.h>
#include <fcntl.h>
#include <unistd.h>

namespace {

using namespace framework;

// Together 50 * 4000 = 200,000 bytes, the 200 KB in the benchmark's name.
constexpr int managers = 50, bytesEach = 4000;

/// A session with a temporary folder for the player's files.
struct Device {
    Device() {
        CLog::IsShowLog = false;
        Files::SetDataFolder(data.path);
        AppSetting::Instance().MineGameName = "Bench";
        GamePath::Instance().FindMineGamePath();
    }

    // Declared before the session, so the folder still exists while the session ends.
    const TemporaryFolder data;
    Session session;
};

// The number makes each manager a type of its own with its own name, from Manager0 to Manager49,
// because Register takes a type.
template <int number>
struct Manager : DataManagerBase {
    Manager() : DataManagerBase("Manager" + std::to_string(number)) {}
    void OnInit() override {}
    // Each save writes another letter than the one before, so the data always differs from the
    // last save. The first save writes "b", the 26th "a".
    void OnSave() override { SaveLocalData(std::string(bytesEach, char('a' + ++saves % 26))); }
    int saves = 0;
};

// Expands to one call of Register for each number.
template <int... numbers>
void Register(std::integer_sequence<int, numbers...>) {
    (DataManagerPool::Instance().Register<Manager<numbers>>("Bench"), ...);
}

void SaveManagers(benchmark::State& state) {
    const Device device;
    Register(std::make_integer_sequence<int, managers>());
    DataManagerPool::Instance().OnInit();
    for (auto _ : state) {
        DataManagerPool::Instance().SaveData();
        // The clock stands still during Finish, so only SaveData counts, and no round starts with
        // the files of the last one still pending.
        state.PauseTiming();
        FileManager::Finish();
        state.ResumeTiming();
    }
}
// Real time is used because waiting for a disk takes hardly any processor time.
BENCHMARK(SaveManagers)->Iterations(5)->Name("save 50 managers, 200 KB")->Unit(benchmark::kMillisecond)->UseRealTime();

void SaveManagersToTheEnd(benchmark::State& state) {
    const Device device;
    Register(std::make_integer_sequence<int, managers>());
    DataManagerPool::Instance().OnInit();
    for (auto _ : state) {
        DataManagerPool::Instance().SaveData();
        FileManager::Finish();
    }
}
BENCHMARK(SaveManagersToTheEnd)
    ->Iterations(5)
    ->Name("until they are on the disk")
    ->Unit(benchmark::kMillisecond)
    ->UseRealTime();

void WritePlainly(benchmark::State& state) {
    const Device device;
    const std::string bytes(bytesEach, 'a');
    for (auto _ : state) {
        for (int i = 0; i < managers; ++i) {
            const std::string path = device.data.path + "/" + std::to_string(i);
            // Each round empties and rewrites the same 50 files.
            const int file = open(path.c_str(), O_WRONLY | O_CREAT | O_TRUNC, 0600);
            // Without fsync the bytes might only have reached the system's memory, and the
            // comparison would be too kind.
            if (write(file, bytes.data(), bytes.size()) != ssize_t(bytes.size()) || fsync(file) != 0)
                state.SkipWithError("can't write to the disk");
            close(file);
        }
    }
}
BENCHMARK(WritePlainly)->Iterations(5)->Name("the same bytes, plainly")->Unit(benchmark::kMillisecond)->UseRealTime();

template <class Call>
void CountAllocations(benchmark::State& state, const Call& call) {
    // The first call may allocate, for example to fill a cache, and is not counted.
    call();
    const int64_t before = bench::Allocations();
    for (auto _ : state) call();
    // This is the total and not an average, so a single allocation in any round fails the
    // benchmark.
    const int64_t allocations = bench::Allocations() - before;
    state.counters["allocations"] = double(allocations);
    if (allocations > 0) state.SkipWithError("it allocates memory, which it must not");
}

void SendToNobody(benchmark::State& state) {
    const Device device;
    CountAllocations(state, [] { MsgDispatcher::SendMessage("GamePause", true); });
}
BENCHMARK(SendToNobody)->Name("message that nobody hears");

void StepModules(benchmark::State& state) {
    const Device device;
    // The modules are initialized before Start, and only their Update is measured.
    GameFrameEntry::Initialize(GameFrameEntry::GetModule<FsmManager>());
    GameFrameEntry::Initialize(GameFrameEntry::GetModule<ObjectPoolManager>());
    GameFrameEntry::Initialize(GameFrameEntry::GetModule<MineGameLogicModule>());
    GameFrameEntry::Start();
    CountAllocations(state, [] { GameFrameEntry::Update(.02f, .02f); });
}
BENCHMARK(StepModules)->Name("step of the modules");

}  // namespace
