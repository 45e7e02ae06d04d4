#pragma once
#include "common/base/single_class.h"
#include "engine/scene/object.h"
#include "watersort/watersort.h"

#include <string>
#include <string_view>
#include <vector>

namespace watersort {

/// A button beside the path at home, which leads to a mode or to an event. Its room makes it with each start:
///
///     AtStart([] { HomeEntryList::Instance().Add<StickEntry>(); });
///
/// While home is open they are asked every second, and whenever something has closed over it.
class HomeEntry : public Tracked {
public:
    /// As the template of home calls them. What a button does not have stays empty.
    struct Names {
        std::string_view button;
        std::string_view words = {};  ///< a text on it
        std::string_view badge = {};  ///< something waits behind it
        std::string_view hand = {};   ///< points at it for a moment after the feature was announced
    };
    explicit HomeEntry(const Names& names) : names(names) {}
    const Names names;

    virtual bool IsShown() = 0;
    /// Of the text, such as the time that is left.
    virtual std::string Words() { return ""; }
    virtual bool HasBadge() { return false; }

    /// The player has not been there: with each visit home all else is dark until he presses it. With words beside it,
    /// or none.
    virtual bool IsGuided() { return false; }
    virtual std::string GuideWords() { return ""; }
    /// That guide has come, or the player has followed it.
    virtual void OnGuide(Object&, bool) {}

    /// Home has opened, and the button is shown: for pictures, rows and movement on it.
    virtual void OnHomeOpened(Object&) {}
    virtual void OnPressed() = 0;
};

/// Those that this build has.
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
