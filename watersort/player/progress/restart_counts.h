#pragma once
#include "watersort/base/tools/str_data_parser.h"

namespace watersort {

/// Counts how often each level was restarted, saved as "level_count".
class RestartCounts : public StrDataParser<int, int> {
public:
    explicit RestartCounts(std::vector<std::string>& saved) : StrDataParser(saved) { ReadDataInfos(); }

    int Of(int level) const;
    void Add(int level);
    void Forget(int level);

private:
    void ReadDataInfos() override;
    void SaveDataInfos() override;
};

}  // namespace watersort
