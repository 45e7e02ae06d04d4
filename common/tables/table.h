#pragma once
#include "common/base/single_class.h"
#include "framework/tables/config_read.h"

namespace common {

/// The rows of a table, read when somebody first asks for them and kept while the game runs. A row type stands with the
/// feature that uses it:
///
///     if (const GuideConfig* guide = TableOf<GuideConfig>().Find(3)) ...
///
/// Without a configuration it is empty.
template <Described Row>
ConfigTable<Row>& TableOf() {
    struct Kept : SingleClass<Kept> {
        ConfigTable<Row> rows = ConfigRead::Instance().configRes ? ConfigRead::OrderedTable<Row>() : ConfigTable<Row>();
    };
    return Kept::Instance().rows;
}

}  // namespace common
