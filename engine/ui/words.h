#pragma once
#include "engine/core/session.h"
#include "engine/scene/object.h"

#include <functional>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

/// The words that templates name by key ("@Restart_Title"). The language table of the game fills it.
class Words : public Single<Words> {
public:
    /// The words of a key in the present language; none when there are none.
    std::function<std::optional<std::string>(std::string_view key)> find;

    /// The key itself where words are missing.
    std::string Of(std::string_view key) const;

    /// After the language has changed: every text that still shows the words of its key takes the new ones.
    void Refresh() const;
};

/// Gives the text on the same object the words of a key.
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
