#pragma once
#include "common/base/single_class.h"
#include "framework/log/c_log.h"
#include "framework/tables/config_read.h"

#include <utility>

namespace common {

/// A table that is a single record, read when somebody first asks for it and kept while the game runs. What the table
/// doesn't say, or all of it when there is none, stays as the record has it from the start:
///
///     inline SettingConfig& Setting() { return RecordOf<SettingConfig>(); }
template <Described Record>
struct KeptRecord : SingleClass<KeptRecord<Record>> {
    KeptRecord() {
        if (!ConfigRead::Instance().configRes) return;
        auto read = ConfigRead::Single<Record>();
        isThere = read.has_value();
        if (isThere) record = *std::move(read);
    }
    Record record;
    bool isThere = false;
};
template <Described Record>
Record& RecordOf() {
    return KeptRecord<Record>::Instance().record;
}

/// For what no game can run without. Says it when it is missing.
template <Described Record>
bool NeedsRecord() {
    if (KeptRecord<Record>::Instance().isThere) return true;
    CLog::Error(fmt::format("The game cannot start: it needs the table {}.", NameOf(RecordType<Record>())));
    return false;
}

}  // namespace common
