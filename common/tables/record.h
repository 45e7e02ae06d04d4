#pragma once
#include "common/base/single_class.h"
#include "framework/log/c_log.h"
#include "framework/tables/config_read.h"

#include <optional>

namespace common {

/// A table that consists of a single record. It is read on first access and kept while the game runs. Fields that the
/// table doesn't contain keep the defaults of the record, as do all fields if there is no table:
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

/// Whether a table exists that the game can't run without. Logs an error if it is missing.
template <Described Record>
bool NeedsRecord() {
    if (KeptRecord<Record>::Instance().read) return true;
    CLog::Error(fmt::format("The game can't start: it needs the table {}, which is missing or damaged.",
                            NameOf(RecordType<Record>())));
    return false;
}

}  // namespace common
