#pragma once
#include "framework/data/data_manager_base.h"
#include "framework/exception.h"
#include "framework/json/json.h"

namespace framework {

/// A manager for save data that are a single described record:
///
///     class RankManager : public RecordManager<RankData> {
///     public:
///         RankManager() : RecordManager("RankManager") {}
///     };
///     DataManagerPool::Instance().Register<RankManager>("Garden");  // in the game's list of managers
///     DataManagerPool::Of<RankManager>().data.score += 10;
template <Described Record>
class RecordManager : public DataManagerBase {
public:
    using DataManagerBase::DataManagerBase;

    void OnInit() override { UpdataData(true); }
    void UpdateDataCallBack(const std::string& text) override { data = text.empty() ? NewRecord() : Read(text); }
    void OnSave() override { SaveLocalData(Tools::Json::ToJson(data)); }

    Record data;

protected:
    /// Returns the record of a new player.
    virtual Record NewRecord() const { return {}; }
    /// Parses a save text. Throws if that fails.
    virtual Record Read(const std::string& text) const {
        if (auto record = Tools::Json::ToObject<Record>(text)) return *std::move(record);
        throw GameFrameException("it does not contain the expected record");
    }
};

}  // namespace framework
