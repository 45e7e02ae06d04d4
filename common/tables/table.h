#pragma once
#include "common/base/single_class.h"
#include "framework/tables/config_read.h"

namespace common {

/// The rows of a table, which are read on first access and kept while the game runs. A row type is declared beside the
/// feature that uses it:
///
///     if (const GuideConfig* guide = TableOf<GuideConfig>().Find(3)) ...
///
/// The table is empty if the game has no configuration.
template <Described Row>
ConfigTable<Row>& TableOf() {
    struct Kept : SingleClass<Kept> {
        ConfigTable<Row> rows = ConfigRead::Instance().configRes ? ConfigRead::OrderedTable<Row>() : ConfigTable<Row>();
    };
    return Kept::Instance().rows;
}

}  // namespace common
