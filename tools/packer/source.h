#pragma once
#include "engine/core/json.h"

#include <cstdint>
#include <map>
#include <mutex>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

namespace packer {

/// A file of the content folder.
struct Source {
    std::string path;  ///< relative to its room
    std::string text;
    std::string room;  ///< `common` or the folder of a game

    std::string Name() const;    ///< the path without the ending
    std::string Bare() const;    ///< the file name without the ending
    std::string Ending() const;  ///< with its dot
    std::string Folder() const;
    std::string Place() const { return room + "/" + path; }
    /// The name by which a template is requested: its bare name, or its path for templates of a second layout, because
    /// those have the same bare names as the first.
    std::string TemplateName() const;
    bool IsPicture() const { return path.starts_with("art/") && (Ending() == ".svg" || Ending() == ".png"); }
    /// Whether the file is a list of texts or image names. Each room adds its own lists to the shared ones.
    bool IsList() const { return Folder() == "texts" || path == "sprites.json"; }

    int LineAt(size_t place) const;
    /// Returns the line where these words first appear, or 1 if they don't.
    int LineOf(std::string_view words) const;
    int64_t Hash(int64_t before = 0) const;
};

/// An error in a content file, as "file:line: reason". Nothing is packed then.
class Fault : public std::runtime_error {
public:
    Fault(std::string_view file, int line, std::string_view reason);
    Fault(const Source& source, int line, std::string_view reason) : Fault(source.Place(), line, reason) {}
};

/// Returns all files that a game finds, sorted by path: its own and the shared ones. If both have a file of the same
/// name, only the game's own is returned.
std::vector<Source> ReadRooms(const std::string& contentFolder, const std::string& game);

/// Parses JSON. Throws if a key appears twice, which other readers ignore silently.
engine::Json ReadJson(const Source& source);

/// Collects all errors, so that one run reports every one of them.
class Faults {
public:
    template <class Work>
    void Try(Work&& work) {
        try {
            work();
        } catch (const Fault& fault) {
            Add(fault.what());
        }
    }
    void Add(std::string fault);
    const std::vector<std::string>& All() const { return all; }

private:
    std::mutex mutex;
    std::vector<std::string> all;
};

/// Runs work(i) for every i below count, on all cores.
void ForEach(size_t count, Faults& faults, const std::function<void(size_t)>& work);

}  // namespace packer
