/*
 * Exercises the stores that reuse things instead of making them anew: scene objects in NormalPool,
 * records in ReferencePool, containers in ListPool and HashSetPool, list nodes, and the agents of
 * TaskPool. Reuse is proven by equal addresses or by counting loads. The Pools fixture makes
 * copies under board and lets the pool keep free ones under shelf, so an object's parent tells
 * where it currently belongs.
 */
#include "framework/exception.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/pools/normal_pool.h"
#include "framework/pools/object_pool_manager.h"
#include "framework/pools/reference_pool.h"
#include "framework/pools/stack_pool.h"
#include "framework/tools/linked_list.h"
#include "framework/transfers/task_pool.h"
#include "tests/framework/game_test.h"

namespace framework {
namespace {

class Pools : public GameTest {
protected:
    Pools() {
        board = &Object::Create("board");
        shelf = &Object::Create("shelf");
    }
    void Create(int capacity, float expireTime) {
        pool.CreateObjectPool("tubes", capacity, expireTime, shelf.Get(),
                              [this](std::string name) -> Task<Ref<Object>> {
                                  ++loads;
                                  // Waiting a frame makes loading asynchronous, so a copy is not
                                  // there yet when the request returns.
                                  co_await NextFrame();
                                  if (name == "missing") co_return nullptr;
                                  co_return &Object::Create(name, board.Get());
                              });
    }
    // Requests a copy and runs the frames that loading takes. The callback writes to a local
    // variable, so it has to be answered within these two frames. For a name that can't be loaded
    // the result stays empty.
    Ref<Object> Spawn(std::string name = "tube") {
        Ref<Object> copy;
        pool.Spawn(name, [&](Object& spawned) { copy = &spawned; });
        RunFrames(2);
        return copy;
    }

    NormalPool pool;
    Ref<Object> board, shelf;
    int loads = 0;
};

TEST_F(Pools, CopiesComeBackWhereTheyWere) {
    Create(50, 10);
    const Ref<Object> first = Spawn(), second = Spawn();
    // The first copy was still in use, so the second had to be loaded as well.
    EXPECT_EQ(loads, 2);
    pool.UnSpawn(first);
    EXPECT_FALSE(first->IsActive());
    EXPECT_EQ(first->Parent(), shelf.Get());
    EXPECT_EQ(Spawn(), first);
    EXPECT_TRUE(first->IsActive());
    EXPECT_EQ(first->Parent(), board.Get());
    EXPECT_EQ(loads, 2);

    // A destroyed copy may still be returned once. The second return is logged, whereas returning
    // board, which the pool didn't make, throws.
    second->Destroy();
    pool.UnSpawn(second);
    pool.UnSpawn(second);
    EXPECT_EQ(log.Count("was returned to its pool twice"), 1);
    EXPECT_FALSE(Spawn("missing"));
    EXPECT_THROW(pool.UnSpawn(board), GameFrameException);
    // The pool owns its copies and the shelf given to it: first goes too, although it is in use.
    pool.DestroyObjectPool();
    EXPECT_FALSE(first);
    EXPECT_FALSE(shelf);
}

TEST_F(Pools, DestroyedCopiesAreReplaced) {
    Create(50, 10);
    const Ref<Object> returnedDead = Spawn(), diedFree = Spawn();
    returnedDead->Destroy();
    RunFrames();
    pool.UnSpawn(returnedDead);
    pool.UnSpawn(diedFree);
    diedFree->Destroy();
    RunFrames();
    EXPECT_TRUE(Spawn());
    EXPECT_TRUE(Spawn());
    // One copy died before its return and the other while it lay free. Neither is handed out
    // again, so two loads are added to the first two.
    EXPECT_EQ(loads, 4);
}

TEST_F(Pools, MayBeDestroyedWhileACopyIsAwaited) {
    auto lost = std::make_unique<NormalPool>();
    lost->CreateObjectPool("lost", 5, 10, nullptr, [](std::string name) -> Task<Ref<Object>> {
        co_await NextFrame();
        co_return &Object::Create(name);
    });
    TaskScope tasks;
    bool isAnswered = false, isThere = false;
    tasks.Run([&]() -> Task<> {
        isThere = bool(co_await lost->Spawn("tube"));
        isAnswered = true;
    });
    // The pool goes while the loader still waits for its frame. The caller must get an empty
    // answer instead of waiting forever, and the object made afterwards must not stay in the
    // world.
    lost.reset();
    RunFrames(2);
    EXPECT_TRUE(isAnswered && !isThere);
    EXPECT_FALSE(World::Instance().Find("tube"));
}

TEST_F(Pools, DropSurplusAndExpiredCopies) {
    Create(2, 10);
    const Ref<Object> a = Spawn(), b = Spawn(), c = Spawn();
    EXPECT_TRUE(a && b && c) << "copies in use must be kept";
    // With three copies and a capacity of 2, the first one returned is surplus. After that a and c
    // make two, so a may stay.
    pool.UnSpawn(b);
    EXPECT_FALSE(b) << "copies above the capacity must be deleted";
    pool.UnSpawn(a);
    EXPECT_TRUE(a);

    auto& pools = GameFrameEntry::GetModule<ObjectPoolManager>();
    // A free copy expires after 10. At 9.9 it is still there, at 10.1 it is gone, while c is in
    // use and doesn't expire.
    Clock::Advance(9.9);
    pools.Update(9.9f, 9.9f);
    EXPECT_TRUE(a);
    Clock::Advance(.2);
    pools.Update(.2f, .2f);
    EXPECT_FALSE(a);
    EXPECT_TRUE(c);

    ObjectPool& copies = *pools.GetObjectPool("tubes");
    EXPECT_FALSE(copies.CanSpawn("tube"));
    pool.UnSpawn(c);
    EXPECT_TRUE(copies.CanSpawn("tube"));
    // Just c is free, so it is the single candidate. The filter removes nothing from the list,
    // which condemns c even with a surplus of 0.
    copies.Release(0, [&](std::vector<ObjectBase*>& candidates, int surplus, double) {
        EXPECT_EQ(surplus, 0);
        EXPECT_EQ(candidates.size(), 1u);
    });
    EXPECT_FALSE(c) << "objects that the filter leaves in the list must be deleted";

    ObjectPool &early = pools.CreateObjectPool("early"), &late = pools.CreateObjectPool("late");
    copies.Priority = 5;
    late.Priority = -1;
    // Pools are listed by rising priority: -1, the default, then 5.
    EXPECT_THAT(pools.GetAllObjectPools(), testing::ElementsAre(&late, &early, &copies));
}

TEST_F(Pools, RecordsAreReused) {
    struct Line : IReference {
        void Clear() override { text.clear(); }
        std::string text;
    };
    auto line = ReferencePool::Acquire<Line>();
    line->text = "old";
    const Line* address = line.get();
    ReferencePool::Release(std::move(line));
    line = ReferencePool::Acquire<Line>();
    EXPECT_EQ(line.get(), address);
    EXPECT_EQ(line->text, "");

    ReferencePool::Add<Line>(3);
    ReferencePool::Remove<Line>(1);
    for (const ReferencePool::Info& info : ReferencePool::GetAllReferencePoolInfos()) {
        if (!info.Type.ends_with("Line")) continue;
        // The first Acquire found the pool empty and made a record, which counts as added: 1 + 3 =
        // 4. Of the three unused ones, one was removed and two remain.
        EXPECT_EQ(std::tuple(info.Unused, info.Using, info.Acquired, info.Released, info.Added, info.Removed),
                  std::tuple(2, 1, 2, 1, 4, 1));
        return;
    }
    FAIL() << "the debugger has no information about these objects";
}

TEST_F(Pools, ListsKeepTheirMemory) {
    std::vector<int> list = ListPool<int>::Get();
    list.assign(100, 7);
    const int* memory = list.data();
    ListPool<int>::Release(std::move(list));
    list = ListPool<int>::Get();
    EXPECT_TRUE(list.empty());
    list.push_back(1);
    // The list came back empty but with its capacity, so adding an element needs no new memory.
    EXPECT_EQ(list.data(), memory);

    std::unordered_set<int> set = HashSetPool<int>::Get();
    set = {7, 8};
    HashSetPool<int>::Release(std::move(set));
    EXPECT_TRUE(HashSetPool<int>::Get().empty());

    // The action runs at each Get, and Release doesn't reset the word: the same string first
    // becomes "!" and then "!!".
    StackPool<std::string> words([](std::string& word) { word += "!"; });
    std::string word = words.Get();
    EXPECT_EQ(word, "!");
    EXPECT_EQ(words.CountActive(), 1);
    words.Release(word);
    EXPECT_EQ(words.CountActive(), 0);
    EXPECT_EQ(words.Get(), "!!");
    EXPECT_EQ(words.CountAll(), 1);
}

TEST(LinkedList, ReusesItsNodes) {
    GameFrameLinkedList<std::string> list;
    const auto values = [&] { return std::vector(list.begin(), list.end()); };
    // Remembers where the value lies, so that the next AddLast can be shown to use the same node.
    const std::string* first = &*list.AddLast("a");
    list.RemoveFirst();
    EXPECT_EQ(list.CachedNodeCount(), 1);
    const auto b = list.AddLast("b");
    EXPECT_EQ(&*b, first);
    EXPECT_EQ(list.CachedNodeCount(), 0);

    list.AddFirst("a");
    list.AddAfter(b, "d");
    list.AddBefore(std::next(b), "c");
    EXPECT_THAT(values(), testing::ElementsAre("a", "b", "c", "d"));
    EXPECT_TRUE(list.Remove("c"));
    EXPECT_FALSE(list.Remove("c"));
    list.RemoveLast();
    EXPECT_THAT(values(), testing::ElementsAre("a", "b"));
    list.Clear();
    // Four nodes were ever made. Those of c and d were cached when they were removed, and Clear
    // adds those of a and b.
    EXPECT_EQ(list.CachedNodeCount(), 4);
    EXPECT_THROW(list.RemoveFirst(), GameFrameException);
    EXPECT_THROW(list.RemoveLast(), GameFrameException);
}

struct Agent : ITaskAgent {
    StartTaskStatus Start(TaskBase& newTask) override {
        started.push_back(newTask.SerialId);
        task = &newTask;
        return newTask.SerialId == 9 ? StartTaskStatus::UnknownError : StartTaskStatus::CanResume;
    }
    void Update(float, float) override {
        // Removes the task from inside the pool's own Update, while this agent is working on it.
        if (task->SerialId == toRemove) pool->RemoveTask(toRemove);
    }
    void Reset() override { task = nullptr; }

    TaskBase* task = nullptr;
    // These are static because the pool owns the agents and the test reaches them through the
    // class. The test sets pool and empties started before use.
    static inline TaskPool* pool = nullptr;
    static inline int toRemove = 0;
    static inline std::vector<int> started;
};

TEST(Tasks, GoToFreeAgentsByPriority) {
    TaskPool pool;
    Agent::pool = &pool;
    Agent::started.clear();
    const auto add = [&](int id, int priority) { pool.AddTask(Owned<TaskBase>(new TaskBase(id, priority))); };
    add(1, 0), add(2, 5), add(3, 5), add(4, 3), add(9, 9);
    // Task 1 moves behind the tasks that already have priority 5, so the order is 9, 2, 3, 1, 4.
    pool.ChangeTaskPriority(1, 5);
    auto* first = new Agent();
    pool.AddAgent(Owned<ITaskAgent>(first));
    pool.AddAgent(Owned<ITaskAgent>(new Agent()));
    // Task 9 fails at its start, and both agents are then free for 2 and 3 within the same update.
    pool.Update(1, 1);
    EXPECT_THAT(Agent::started, testing::ElementsAre(9, 2, 3)) << "a failed task must free its agent immediately";

    Agent::toRemove = 3;
    pool.Update(1, 1);
    EXPECT_THAT(Agent::started, testing::ElementsAre(9, 2, 3, 1));
    EXPECT_FALSE(pool.RemoveTask(3));
    // Tasks 2 and 1 are being worked on and 4 is waiting.
    EXPECT_EQ(pool.GetAllTaskInfos().size(), 3u);

    pool.Paused = true;
    pool.RemoveAllTasks();
    // Tasks can be removed during a pause, but time doesn't count: the agents stay despite the
    // 400. Later they are dropped once they have been free for 299 + 1 = 300.
    pool.Update(400, 400);
    EXPECT_EQ(pool.FreeAgentCount(), 2);
    pool.Paused = false;
    pool.Update(299, 299);
    EXPECT_EQ(pool.TotalAgentCount(), 2);
    pool.Update(1, 1);
    EXPECT_EQ(pool.TotalAgentCount(), 0);
}

}  // namespace
}  // namespace framework
