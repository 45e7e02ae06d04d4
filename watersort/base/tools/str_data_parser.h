#pragma once
#include "watersort/watersort.h"

#include <map>
#include <string>
#include <vector>

namespace watersort {

/// Base class for progress that a save record stores as a list of short texts. Derived classes read these texts into
/// `dataDir` or `dataList`, and write them back into the record.
template <class Key, class Value>
class StrDataParser {
public:
    explicit StrDataParser(std::vector<std::string>& dataStr) : dataStr(dataStr) {}
    virtual ~StrDataParser() = default;

    virtual void ReadDataInfos() = 0;
    virtual void SaveDataInfos() = 0;

    std::map<Key, Value> dataDir;
    std::vector<Value> dataList;

protected:
    std::vector<std::string>& dataStr;
};

}  // namespace watersort
