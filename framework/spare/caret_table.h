#pragma once
#include "framework/framework.h"

#include <map>
#include <string>
#include <string_view>

namespace framework {

/// Reads a table in the oldest format, in which a '^' ends each row. Returns the text of each row by its key, which is
/// the first value in it.
///
///     {"id":7,"res":"rose"}^{"id":8,"res":"fern"}^
///
/// Missing tables and invalid rows are logged as errors.
std::map<std::string, std::string> ReadCaretTable(std::string_view name);

}  // namespace framework
