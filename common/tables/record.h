#pragma once
#include "common/base/single_class.h"
#include "framework/log/c_log.h"
#include "framework/tables/config_read.h"

#include <optional>

namespace common {

/// A table that is a single record, read when somebody first asks for it and kept while the game runs. What the table
/// doesn't say, or all of it when there is none, stays as the record has it from the start:
///
///     inline SettingConfig& Setting() { return RecordOf<SettingConfig>(); }
template <Described Record>
struct KeptRecord : SingleClass<KeptRecord<Record>> {
    std::optional<Record> read = ConfigRead::Instance().configRes ? ConfigRead::Single<Record>() : std::nullopt;
    Record record = read.value_or(Record());
};
template <Described Record>
Record& RecordOf() {
    return KeptRecord<Record>::Instance().record;
}

/// For what no game can run without. Says it when it is missing.
template <Described Record>
bool NeedsRecord() {
    if (KeptRecord<Record>::Instance().read) return true;
    CLog::Error(fmt::format("The game cannot start: it needs the table {}.", NameOf(RecordType<Record>())));
    return false;
}

}  // namespace common
