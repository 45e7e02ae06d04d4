#pragma once
#include "framework/data/data_manager_base.h"
#include "framework/exception.h"
#include "framework/json/json.h"

namespace framework {

/// Lasting data that are one described record:
///
///     class RankManager : public RecordManager<RankData> {
///     public:
///         RankManager() : RecordManager("RankManager") {}
///     };
///     DataManagerPool::Instance().Register<RankManager>("Garden");                   // where the game lists its own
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
    /// Of a player who has none yet.
    virtual Record NewRecord() const { return {}; }
    /// Throws when the text can't be understood.
    virtual Record Read(const std::string& text) const {
        if (auto record = Tools::Json::ToObject<Record>(text)) return *std::move(record);
        throw GameFrameException("there is no record in it");
    }
};

}  // namespace framework
