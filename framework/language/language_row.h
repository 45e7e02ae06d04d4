#pragma once
#include "engine/core/describe.h"
#include "framework/language/language_type.h"

#include <string>
#include <vector>

namespace framework {

/// A table row with one column for each language, in the order of ELangType.
template <class Cell>
struct LanguageRow {
    std::string id;
    Cell zh_cn, zh_tw, en, ja, ko, ru, sp, fr, po, ge, ar, It, Ma, Vi, In, Th, PL, Tr, Sv, Ro, Nl, Nb, Fi;

    const std::string& UniqueID() const { return id; }
    const Cell& Of(ELangType type) const {
        const Cell* const cells[] = {&zh_cn, &zh_tw, &en, &ja, &ko, &ru, &sp, &fr, &po, &ge, &ar, &It,
                                     &Ma,    &Vi,    &In, &Th, &PL, &Tr, &Sv, &Ro, &Nl, &Nb, &Fi};
        return *cells[int(type)];
    }
};

/// A text in every language.
using LangData = LanguageRow<std::string>;
DESCRIBE(LangData, id, zh_cn, zh_tw, en, ja, ko, ru, sp, fr, po, ge, ar, It, Ma, Vi, In, Th, PL, Tr, Sv, Ro, Nl, Nb, Fi)

/// An image for every language: its name and the name of its atlas.
using ImageData = LanguageRow<std::vector<std::string>>;
DESCRIBE(ImageData, id, zh_cn, zh_tw, en, ja, ko, ru, sp, fr, po, ge, ar, It, Ma, Vi, In, Th, PL, Tr, Sv, Ro, Nl, Nb,
         Fi)

}  // namespace framework
