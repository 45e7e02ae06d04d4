#pragma once
#include "common/activities/activity_base.h"
#include "engine/ui/button.h"
#include "engine/ui/text.h"

#include <map>

namespace common {

/// The buttons that lead to activities, each with a label that says how long it is until the beginning. They are there
/// while their activity is announced or runs, in the order that the table gives them within their area.
class ActivityEntries : public Tracked {
public:
    void Bind(int activity, Button& button, Text* label);
    void Unbind(int activity, const Button& button);

    void Refresh(const ActivityBase& activity);
    /// The time left until the beginning.
    void RefreshLabels(const ActivityBase& activity);
    void Sort(const std::vector<const ActivityBase*>& activities);

private:
    struct Entry {
        Ref<Button> button;
        Ref<Text> label;
    };
    std::map<int, std::vector<Entry>> entries;
};

}  // namespace common
