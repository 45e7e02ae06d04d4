#pragma once
#include <pthread.h>

#include <cstddef>

/// While an object of this class exists, no thread can be started, because the default stack size is larger than the
/// memory.
class NoThreads {
public:
    NoThreads() {
        pthread_getattr_default_np(&usual);
        pthread_attr_t huge = usual;
        pthread_attr_setstacksize(&huge, size_t(1) << 60);
        pthread_setattr_default_np(&huge);
    }
    ~NoThreads() { pthread_setattr_default_np(&usual); }
    NoThreads(const NoThreads&) = delete;

private:
    pthread_attr_t usual;
};
