#pragma once
#include "common/base/single_class.h"
#include "framework/tables/config_read.h"

namespace common {

/// A table that is one record, read when somebody first asks for it and kept while the game runs. So a room can have
/// settings of its own:
///
///     int LastLevelWithout() const override { return RecordOf<PuddlesConfig>().unlockLevel; }
///
/// What is missing in it, which is said once, has its default.
template <Described Record>
Record& RecordOf() {
    struct Kept : SingleClass<Kept> {
        Record record = ConfigRead::Single<Record>().value_or(Record());
    };
    return Kept::Instance().record;
}

}  // namespace common
