/*
 * Replaces the global new and delete to count allocations and the bytes held.
 */
#include "tools/bench/allocations.h"

#include <malloc.h>

#include <atomic>
#include <cstdlib>
#include <new>

namespace {
std::atomic<int64_t> count = 0, held = 0;
}

int64_t bench::Allocations() { return count; }
int64_t bench::HeldBytes() { return held; }

void* operator new(size_t size) {
    ++count;
    void* memory = std::malloc(size);
    if (!memory) throw std::bad_alloc();
    // The usable size can exceed the requested one, but delete subtracts the same figure.
    held += int64_t(malloc_usable_size(memory));
    return memory;
}
void operator delete(void* memory) noexcept {
    // The size must be read before the memory is freed.
    held -= int64_t(malloc_usable_size(memory));
    std::free(memory);
}
void operator delete(void* memory, size_t) noexcept { operator delete(memory); }
