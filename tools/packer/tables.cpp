/*
 * Builds the JSON tables of texts and sounds that go into the pack. Texts pass through
 * ReadLanguages, which merges the lists of each language and fills gaps with English, so that Rows
 * can look up every English key in every language. CheckOffer compares the languages that exist
 * with a bit mask in the settings. Sounds go through ReadSounds first, because SoundTables relies
 * on its check of the kinds.
 */
#include "tools/packer/tables.h"

#include "engine/core/json.h"
#include "engine/core/strings.h"

#include <fmt/format.h>

#include <algorithm>
#include <filesystem>

namespace packer {

using engine::Json;

namespace {
/// The columns of the two tables of texts, and the names of the files with their texts. `columns` has the order of
/// framework::ELangType.
struct Column {
    // `name` is the key in the table's rows, `file` the bare name of the list in texts/. They
    // often differ, as "ge" and "de" do.
    std::string_view name, file;
};
// The position matters: it is the bit in CheckOffer and decides in ReadLanguages whether a
// language can be offered. Don't sort or insert.
constexpr Column columns[] = {{"zh_cn", "zh-cn"}, {"zh_tw", "zh-tw"}, {"en", "en"}, {"ja", "ja"},    {"ko", "ko"},
                              {"ru", "ru"},       {"sp", "es"},       {"fr", "fr"}, {"po", "pt-br"}, {"ge", "de"},
                              {"ar", "ar"},       {"It", "it"},       {"Ma", "ms"}, {"Vi", "vi"},    {"In", "id"},
                              {"Th", "th"},       {"PL", "pl"},       {"Tr", "tr"}, {"Sv", "sv"},    {"Ro", "ro"},
                              {"Nl", "nl"},       {"Nb", "nb"},       {"Fi", "fi"}};
// These names become JSON keys as they stand, and differ from those above in case and sometimes in
// letters. Norwegian and Finnish have no column here.
constexpr Column firstColumns[] = {
    {"ZH_CN", "zh-cn"}, {"ZH_TW", "zh-tw"}, {"EN", "en"}, {"JA", "ja"}, {"KO", "ko"}, {"RU", "ru"}, {"SP", "es"},
    {"Fr", "fr"},       {"Po", "pt-br"},    {"Ge", "de"}, {"It", "it"}, {"Ma", "ms"}, {"In", "id"}, {"Th", "th"},
    {"Vi", "vi"},       {"PL", "pl"},       {"Tr", "tr"}, {"Sv", "sv"}, {"Ro", "ro"}, {"Ni", "nl"}, {"AR", "ar"}};

// Compares the start of the key, with case: "Menu_Play" is wanted, "menu_play" is not.
bool IsNeededFirst(std::string_view key) {
    constexpr std::string_view kinds[] = {"Sdk_", "GF.", "EvaluateUI.", "Menu_", "Setting_", "Host_"};
    return std::ranges::any_of(kinds, [&](std::string_view kind) { return key.starts_with(kind); });
}

}  // namespace

std::map<std::string, Json> ReadLanguages(const std::vector<const Source*>& sources) {
    std::map<std::string, Json> languages;
    for (const Source* source : sources) {
        constexpr int offered = 15;  // framework::ProjectSetting accepts no later ones
        // An unknown name gives the end of the array, 23, so this one test catches it as well as a
        // late column: "id" has index 14 and passes, "th" has 15 and doesn't.
        if (std::ranges::find(columns, source->Bare(), &Column::file) - columns >= offered)
            throw Fault(*source, 1, "the game can't offer a language of this name");
        const Json own = ReadJson(*source);
        for (const auto& [key, text] : own.items())
            if (!text.is_string() || engine::Trim(text.get_ref<const std::string&>()).empty())
                throw Fault(*source, source->LineOf('"' + key + '"'), fmt::format("\"{}\" is empty", key));
        // Several lists can have the same language. For a key in more than one of them the later
        // source wins, so the order of `sources` matters.
        languages[source->Bare()].update(own);
    }
    // Checked before the loop below, where languages["en"] would otherwise insert an entry during
    // the iteration.
    if (!languages.contains("en")) throw Fault("texts/en.json", 1, "is missing");
    for (auto& [_, texts] : languages)
        for (const auto& [key, english] : languages["en"].items())
            if (!texts.contains(key)) texts[key] = english;
    return languages;
}

void CheckOffer(const Source& setting, const std::vector<const Source*>& languages) {
    int library = 0;  // a bit for each language, as in framework::LibraryOf()
    // Chinese (zh-cn, index 0) and English (index 2) together give 1 + 4 = 5.
    for (size_t i = 0; i < std::size(columns); ++i)
        if (std::ranges::find(languages, columns[i].file, &Source::Bare) != languages.end()) library |= 1 << i;
    const Json offer = ReadJson(setting);
    // A missing langLibrary is read as null, which equals no number and so is a fault too. The
    // test for an object comes first because value() throws on anything else.
    if (!offer.is_object() || offer.value("langLibrary", Json()) != library)
        throw Fault(setting, setting.LineOf("langLibrary"),
                    fmt::format("langLibrary must be {} to offer the languages of texts/", library));
}

namespace {
template <size_t count>
Json Rows(const std::map<std::string, Json>& languages, const Column (&header)[count],
          bool (*isWanted)(std::string_view)) {
    // An explicit array, so that no rows give [] and not null.
    Json rows = Json::array();
    // English decides which rows exist. A key that only another language has gets no row.
    for (const auto& [key, _] : languages.at("en").items()) {
        if (!isWanted(key)) continue;
        Json& row = rows.emplace_back();
        row["id"] = key;
        for (const Column& column : header) {
            const auto language = languages.find(std::string(column.file));
            // A language without a list still gets its column, with empty texts. at() finds each
            // key because ReadLanguages has filled the gaps.
            row[std::string(column.name)] = language == languages.end() ? Json("") : language->second.at(key);
        }
    }
    return rows;
}
}  // namespace

std::string LanguageTable(const std::vector<const Source*>& languages) {
    return Json{{"Datas", Rows(ReadLanguages(languages), columns, [](std::string_view) { return true; })}}.dump();
}

std::string FirstTexts(const std::vector<const Source*>& languages) {
    return Rows(ReadLanguages(languages), firstColumns, IsNeededFirst).dump();
}

namespace {
// Maps a kind to the numbers written as VoiceType and Ptype.
struct Play {
    std::string_view kind;
    int voice, play;
};
constexpr Play plays[] = {{"music", 1, 2}, {"loop", 2, 2}, {"effect", 2, 1}};
}  // namespace

std::vector<SoundRow> ReadSounds(const Source& list) {
    std::vector<SoundRow> sounds;
    engine::FromJson(ReadJson(list), sounds);
    for (const SoundRow& sound : sounds)
        if (std::ranges::find(plays, sound.kind, &Play::kind) == std::end(plays))
            throw Fault(list, list.LineOf(fmt::format("\"id\": {},", sound.id)), "kind must be music, loop or effect");
    return sounds;
}

std::map<std::string, std::string> SoundTables(const std::vector<SoundRow>& sounds) {
    std::map<std::string, Json> tables;
    for (const SoundRow& sound : sounds) {
        // Dereferenced without a check, so the rows must come from ReadSounds, which refuses
        // unknown kinds.
        const Play& play = *std::ranges::find(plays, sound.kind, &Play::kind);
        // The first sound of a game creates its table, so a game without sounds gets none.
        tables[sound.game]["Datas"].push_back(
            {{"id", sound.id},
             {"VoiceType", play.voice},
             {"Atype", 1},
             {"Ptype", play.play},
             {"StartTime", 0},
             {"EndTime", 0},
             {"Vol", sound.volume},
             {"ResPath", "sound/" + std::filesystem::path(sound.file).stem().string()}});
    }
    std::map<std::string, std::string> texts;
    for (const auto& [game, table] : tables) texts[game] = table.dump();
    return texts;
}

}  // namespace packer
