#pragma once
#include "engine/core/session.h"
#include "framework/log/c_log.h"

#include <string>
#include <utility>

namespace framework {

/// Logs in one line which data a save has skipped because they are unchanged.
class UnchangedSaves : public Single<UnchangedSaves> {
public:
    void Add(const std::string& name) {
        names += name;
        if (!isSavingAll) Tell();
    }

    /// While an instance exists, the names of unchanged data are collected. Its destructor logs them in one line.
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
