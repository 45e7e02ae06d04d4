#pragma once
#include "engine/core/session.h"
#include "engine/scene/object.h"

#include <functional>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

/// The texts that templates name by key ("@Restart_Title"). The language table of the game provides them.
class Words : public Single<Words> {
public:
    /// Returns the text of a key in the current language, or nullopt if there is none.
    std::function<std::optional<std::string>(std::string_view key)> find;

    /// Returns the text of a key, or the key itself if there is none.
    std::string Of(std::string_view key) const;

    /// Call this after the language has changed. Updates every text that still shows the words of its key.
    void Refresh() const;
};

/// Shows the translated words of a key in the Text on the same object.
class KeyedWords : public Component {
public:
    void SetKey(std::string newKey);
    void Refresh();

protected:
    void CopyFrom(const Component& source, const CopyMap& copies) override;

private:
    std::string key, shown;
};

}  // namespace engine
