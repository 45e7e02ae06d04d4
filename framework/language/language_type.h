#pragma once
#include "engine/core/enum_names.h"
#include "framework/framework.h"

#include <string_view>

namespace framework {

/// The languages in the order of their columns in the tables.
enum class ELangType {
    ZH_CN,
    ZH_TW,
    EN,
    JA,
    KO,
    RU,
    SP,
    Fr,
    Po,
    Ge,
    AR,
    It,
    Ma,
    Vi,
    In,
    Th,
    PL,
    Tr,
    Sv,
    Ro,
    Nl,
    Nb,
    Fi
};
constexpr NameTable<ELangType, 23> NamesOf(ELangType) {
    using enum ELangType;
    return {{{ZH_CN, "ZH_CN"}, {ZH_TW, "ZH_TW"}, {EN, "EN"}, {JA, "JA"}, {KO, "KO"}, {RU, "RU"}, {SP, "SP"}, {Fr, "Fr"},
             {Po, "Po"},       {Ge, "Ge"},       {AR, "AR"}, {It, "It"}, {Ma, "Ma"}, {Vi, "Vi"}, {In, "In"}, {Th, "Th"},
             {PL, "PL"},       {Tr, "Tr"},       {Sv, "Sv"}, {Ro, "Ro"}, {Nl, "Nl"}, {Nb, "Nb"}, {Fi, "Fi"}}};
}

/// Returns the bit of a language. The languages of a build are stored as the sum of their bits.
constexpr int LibraryOf(ELangType type) { return 1 << int(type); }

/// Returns the language chosen by the player (-1: none yet) or else that of the device ("pt_BR"), provided that
/// `library` contains it, and `otherwise` if neither is available.
ELangType ChooseLanguage(int library, ELangType otherwise, int chosen, std::string_view device);

}  // namespace framework
