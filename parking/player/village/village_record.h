#pragma once
#include "framework/data/data_manager_pool.h"
#include "framework/data/record_manager.h"
#include "framework/files/game_path.h"
#include "framework/files/local_file_store.h"
#include "parking/parking.h"

#include <string>

namespace parking {

/// Base class for the save data of the village. If there are none, it reads the separate files in which the first
/// versions of the game kept them.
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
