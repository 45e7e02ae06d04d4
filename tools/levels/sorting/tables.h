#pragma once
#include "engine/core/session.h"
#include "framework/resources/resources_info.h"

namespace levels::shed {

/// While this object exists, the game's own functions read the tables of the shed from the content folder.
class TableFiles {
public:
    TableFiles();

private:
    struct Files : framework::ResourcesInfo {
        Files() : ResourcesInfo("tables") {}
        std::optional<std::string> LoadText(std::string_view name) const override;
    };
    engine::Session session;
    Files files;
};

}  // namespace levels::shed
