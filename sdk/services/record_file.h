#pragma once
#include "engine/core/json.h"
#include "framework/files/file_manager.h"
#include "sdk/sdk.h"

#include <string>

namespace sdk {

/// Reads a record from its file or, if that is damaged, from its backup copy. If neither can be read, the record stays
/// unchanged.
template <Described Record>
void ReadRecordFile(const std::string& path, Record& record) {
    std::string reason;
    do {
        const std::optional<std::string> text = FileManager::ReadFile(path);
        if (!text) return;
        reason = "it is not a JSON object";
        if (std::optional<Record> read = ReadRecord<Record>(*text, &reason)) {
            record = std::move(*read);
            return;
        }
    } while (FileManager::RenameDamaged(path, reason));
}

}  // namespace sdk
