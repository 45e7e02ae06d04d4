#pragma once
#include "watersort/watersort.h"

#include <map>
#include <string>
#include <vector>

namespace watersort {

/// Progress that a save record keeps as a list of short texts. Each kind of it reads them into the table or the list,
/// and writes them back into the same record.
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
