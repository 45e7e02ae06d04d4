#pragma once
#include "common/base/single_class.h"
#include "engine/scene/object.h"
#include "watersort/watersort.h"

#include <string>
#include <string_view>
#include <vector>

namespace watersort {

/// A button beside the path at home, which leads to a mode or an event. Its room adds it at each start of the game:
///
///     AtStart([] { HomeEntryList::Instance().Add<StickEntry>(); });
///
/// While home is open, all entries are updated every second, and after screens that may have changed something.
class HomeEntry : public Tracked {
public:
    /// Names of elements in the template of home. Empty if the button has no such element.
    struct Names {
        std::string_view button;
        std::string_view words = {};  ///< text on the button
        std::string_view badge = {};  ///< mark on the button, visible while HasBadge() returns true
        std::string_view hand = {};   ///< hand that points at the button after the feature was announced
    };
    explicit HomeEntry(const Names& names) : names(names) {}
    const Names names;

    virtual bool IsShown() = 0;
    /// Returns the text on the button, such as the remaining time.
    virtual std::string Words() { return ""; }
    virtual bool HasBadge() { return false; }

    /// Whether the player hasn't used the button yet and must be guided to it. Then everything else is dark on each
    /// visit until the button is pressed. GuideWords() can add a text.
    virtual bool IsGuided() { return false; }
    virtual std::string GuideWords() { return ""; }
    /// Called with true when the guide to the button is shown, and with false when the player has followed it.
    virtual void OnGuide(Object&, bool) {}

    /// Called when home opens and the button is visible, to set up images, rows and animations on it.
    virtual void OnHomeOpened(Object&) {}
    virtual void OnPressed() = 0;
};

/// The list of all buttons beside the path.
class HomeEntryList : public SingleClass<HomeEntryList> {
public:
    template <class Entry>
    void Add() {
        entries.emplace_back(new Entry());
    }
    const std::vector<Owned<HomeEntry>>& All() const { return entries; }

private:
    std::vector<Owned<HomeEntry>> entries;
};

}  // namespace watersort
