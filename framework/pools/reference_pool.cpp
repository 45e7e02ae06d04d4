#include "framework/pools/reference_pool.h"

#include "framework/exception.h"

namespace framework {

std::unique_ptr<IReference> ReferencePool::Take(const std::type_info& type) {
    const std::lock_guard lock(mutex);
    auto& [waiting, info] = pools[type];
    ++info.Acquired;
    ++info.Using;
    if (waiting.empty()) {
        ++info.Added;
        return nullptr;
    }
    std::unique_ptr<IReference> last = std::move(waiting.back());
    waiting.pop_back();
    return last;
}

void ReferencePool::Release(std::unique_ptr<IReference> reference) {
    if (!reference) throw GameFrameException("Reference is invalid.");
    reference->Clear();
    const std::lock_guard lock(mutex);
    auto& [waiting, info] = pools[ClassOf(*reference)];
    ++info.Released;
    --info.Using;
    waiting.push_back(std::move(reference));
}

void ReferencePool::RemoveAll() {
    const std::lock_guard lock(mutex);
    for (auto& [type, pool] : pools) {
        pool.info.Removed += int(pool.waiting.size());
        pool.waiting.clear();
    }
}

std::vector<ReferencePool::Info> ReferencePool::GetAllReferencePoolInfos() {
    const std::lock_guard lock(mutex);
    std::vector<Info> infos;
    for (const auto& [type, pool] : pools) {
        Info& info = infos.emplace_back(pool.info);
        info.Unused = int(pool.waiting.size());
    }
    return infos;
}

}  // namespace framework
