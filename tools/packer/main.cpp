#include "tools/packer/packing.h"

#include <fmt/format.h>

/// Packs the content folder for a game. A full pack takes seconds; after that only changes are packed.
int main(int count, char** arguments) {
    if (count != 5) {
        fmt::print(stderr, "packer <content folder> <game, or common> <pack file> <folder for generated sounds>\n");
        return 2;
    }
    packer::Packing packing(arguments[1], arguments[2], arguments[3], arguments[4]);
    if (!packing.Run()) {
        for (const std::string& fault : packing.Faults()) fmt::print(stderr, "{}/{}\n", arguments[1], fault);
        return 1;
    }
    if (packing.freshFiles + packing.freshPictures > 0)
        fmt::print("{}: packed {} files and {} images\n", arguments[2], packing.freshFiles, packing.freshPictures);
    return 0;
}
