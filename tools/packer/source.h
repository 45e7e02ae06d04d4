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

/// A file as it was written.
struct Source {
    std::string path;  ///< inside its room
    std::string text;
    std::string room;  ///< `common` or that of a game

    std::string Name() const;    ///< the path without the ending
    std::string Bare() const;    ///< the file name without the ending
    std::string Ending() const;  ///< with its point
    std::string Folder() const;
    std::string Place() const { return room + "/" + path; }
    /// By which others ask for a template: the bare name. Those of a second layout have the names of the first and go
    /// by their paths.
    std::string TemplateName() const;
    bool IsPicture() const { return path.starts_with("art/") && (Ending() == ".svg" || Ending() == ".png"); }
    /// Words and names of pictures: each room adds its own.
    bool IsList() const { return Folder() == "texts" || path == "sprites.json"; }

    int LineAt(size_t place) const;
    /// Of the first place where these words stand; 1 when they don't.
    int LineOf(std::string_view words) const;
    int64_t Recipe(int64_t before = 0) const;
};

/// What is wrong with a file of the content, as "file:line: reason". Nothing is packed then.
class Fault : public std::runtime_error {
public:
    Fault(std::string_view file, int line, std::string_view reason);
    Fault(const Source& source, int line, std::string_view reason) : Fault(source.Place(), line, reason) {}
};

/// All that a game finds, in order of the paths: its own room laid over what all games share. What both have under one
/// name is the game's.
std::vector<Source> ReadRooms(const std::string& contentFolder, const std::string& game);

/// JSON without doubled keys, which a reader would drop without a word.
engine::Json ReadJson(const Source& source);

/// Collects what is wrong, so that one run names it all.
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
