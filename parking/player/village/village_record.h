#pragma once
#include "framework/data/data_manager_pool.h"
#include "framework/data/record_manager.h"
#include "framework/files/game_path.h"
#include "framework/files/local_file_store.h"
#include "parking/parking.h"

#include <string>

namespace parking {

/// Save data of the village. The first versions of the game kept them in separate files, which are read if there are no
/// others.
template <Described Record>
class VillageRecord : public RecordManager<Record> {
public:
    using RecordManager<Record>::RecordManager;

    void UpdateDataCallBack(const std::string& text) override {
        RecordManager<Record>::UpdateDataCallBack(text.empty() ? OldText() : text);
    }

private:
    std::string OldText() const {
        return LocalFileStore::ReadGameData(GamePath::Instance().RootPath + "kelp3D/" + this->DataKey() + ".txt");
    }
};

}  // namespace parking
