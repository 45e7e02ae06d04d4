#pragma once
#include "engine/core/json.h"
#include "engine/core/session.h"

#include <string>
#include <string_view>

namespace engine {

/// Settings that are kept between runs, in one readable file. A damaged file is renamed, never overwritten. Without a
/// data folder, as in many tests, nothing is read or saved.
class Settings : public Single<Settings> {
public:
    Settings();

    bool Has(std::string_view key) const;
    template <class T>
    T Get(std::string_view key, T otherwise) const {
        if (const auto found = values.find(std::string(key)); found != values.end()) FromJson(*found, otherwise);
        return otherwise;
    }
    template <class T>
    void Set(std::string_view key, const T& value) {
        ToJson(value, values[std::string(key)]);
    }
    void Remove(std::string_view key);
    bool Save() const;

private:
    std::string path;
    bool isReadable = true;
    Json values = Json::object();
};

}  // namespace engine
