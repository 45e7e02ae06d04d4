#pragma once
#include "engine/scene/object.h"

namespace engine {

/// Lists the named elements of a template, so that code can find them.
class UIOutlet : public Component {
public:
    struct Entry {
        std::string Name;
        Ref<engine::Object> Object;
    };
    std::vector<Entry> entries;

    engine::Object* Find(std::string_view name) const {
        for (const Entry& entry : entries)
            if (entry.Name == name) return entry.Object.Get();
        return nullptr;
    }
};
DESCRIBE(UIOutlet::Entry, Name, Object)
DESCRIBE(UIOutlet, entries)

}  // namespace engine
