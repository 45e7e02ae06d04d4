#pragma once
#include "engine/core/session.h"
#include "framework/log/c_log.h"

#include <string>
#include <utility>

namespace framework {

/// What a save leaves as it is, told in one line of the log.
class UnchangedSaves : public Single<UnchangedSaves> {
public:
    void Add(const std::string& name) {
        names += name;
        if (!isSavingAll) Tell();
    }

    /// Gathers them as long as it lives.
    class Together {
    public:
        Together() { Instance().isSavingAll = true; }
        ~Together() {
            Instance().isSavingAll = false;
            Instance().Tell();
        }
        Together(const Together&) = delete;
    };

private:
    void Tell() {
        if (!names.empty()) CLog::Log(std::exchange(names, {}) + "数据没有发生变化，不存储");
    }

    std::string names;
    bool isSavingAll = false;
};

}  // namespace framework
