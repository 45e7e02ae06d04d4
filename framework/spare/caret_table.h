#pragma once
#include "framework/framework.h"

#include <map>
#include <string>
#include <string_view>

namespace framework {

/// A table in its oldest form, where a '^' ends each row: the texts of the rows by their keys, the first values in
/// them.
///
///     {"id":7,"res":"rose"}^{"id":8,"res":"fern"}^
///
/// What is wrong with it is said, as by ConfigRead.
std::map<std::string, std::string> ReadCaretTable(std::string_view name);

}  // namespace framework
