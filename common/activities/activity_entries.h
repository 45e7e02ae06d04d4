#pragma once
#include "common/activities/activity_base.h"
#include "engine/ui/button.h"
#include "engine/ui/text.h"

#include <map>

namespace common {

/// The buttons that lead to activities, each with a label that counts down to the launch. A button is shown unless its
/// activity is closed. Within an area the buttons are ordered by `btnPriority`.
class ActivityEntries : public Tracked {
public:
    void Bind(int activity, Button& button, Text* label);
    void Unbind(int activity, const Button& button);

    void Refresh(const ActivityBase& activity);
    /// Updates the labels on the activity's buttons, which show the remaining time until its launch.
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
