#pragma once

// Includes what the code of a screen usually needs.

#include "engine/motion/tween.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/base_item.h"
#include "framework/screens/clicks.h"
#include "framework/screens/looks.h"
#include "framework/screens/pictures.h"
#include "framework/screens/ui_module.h"

#include <vector>

namespace framework {

/// Shows a value in each row with `refresh(row, value)` and hides the rows that are left over. For values that are left
/// over it calls `create(value)`.
template <class Row, class Value, class Refresh, class Create>
void RefreshList(const std::vector<Row>& rows, const std::vector<Value>& values, const Refresh& refresh,
                 const Create& create) {
    for (size_t i = 0; i < rows.size(); ++i) {
        const bool isUsed = i < values.size();
        if (isUsed) refresh(*rows[i], values[i]);
        if (rows[i]->sceneObject) rows[i]->sceneObject->SetActive(isUsed);
    }
    for (size_t i = rows.size(); i < values.size(); ++i) create(values[i]);
}

/// Removes all rows and their objects.
template <class Row>
void Dispose(std::vector<Row>& rows) {
    for (const Row& row : rows) row->Dispose();
    rows.clear();
}

}  // namespace framework
