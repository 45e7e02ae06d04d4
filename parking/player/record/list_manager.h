#pragma once
#include "framework/data/data_manager_pool.h"
#include "framework/json/json.h"
#include "parking/parking.h"

#include <algorithm>
#include <vector>

namespace parking {

/// Saves a list of records, which are found by the number in their field `key`. For a number that was never saved, Get
/// returns a record with default values.
template <Described Row, int Row::* key>
class ListManager : public DataManagerBase {
public:
    using DataManagerBase::DataManagerBase;

    void OnInit() override { UpdataData(true); }
    void UpdateDataCallBack(const std::string& text) override {
        rows.clear();
        if (text.empty()) return;
        auto read = Tools::Json::ToObject<std::vector<Row>>(text);
        if (!read) throw GameFrameException("it does not contain the expected list");
        rows = *std::move(read);
    }
    void OnSave() override { SaveLocalData(Tools::Json::ToJson(rows)); }

    const std::vector<Row>& Rows() const { return rows; }
    Row Get(int id) const {
        const auto found = std::ranges::find(rows, id, key);
        if (found != rows.end()) return *found;
        Row row;
        row.*key = id;
        return row;
    }
    void Save(const Row& row) {
        const auto found = std::ranges::find(rows, row.*key, key);
        (found == rows.end() ? rows.emplace_back() : *found) = row;
        DataManagerPool::Instance().SaveSoon();
    }

private:
    std::vector<Row> rows;
};

}  // namespace parking
