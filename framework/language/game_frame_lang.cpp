/*
 * Supplies two sets of texts that don't need the tables of the language module: a built-in array
 * looked up by GameFrameLangKey, and a small table read from the content and looked up by string.
 * Lookups without a language argument ask LangModule for the current one. FirstTexts reads the
 * table when its instance is created; if that fails, it logs an error, and a key without a row is
 * returned as its own text.
 */
#include "framework/language/game_frame_lang.h"

#include "engine/content/content.h"
#include "engine/core/json.h"
#include "engine/core/strings.h"
#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"

#include <algorithm>
#include <array>
#include <map>

namespace framework {

namespace {
constexpr std::string_view table = "Config/GFLanguageConfig";

struct BuiltIn {
    GameFrameLangKey key;
    std::array<std::string_view, 5> texts;  ///< zh-cn, zh-tw, en, ja, ko
};
// A row with fewer than five texts leaves the rest empty, as AntiAddictionTips does, and Get then
// returns an empty text.
constexpr BuiltIn builtIn[] = {
    {GameFrameLangKey::VideoNoReady,
     {"广告尚未准备好", "廣告尚未準備好", "The ad is not ready", "広告はまだ用意されていない",
      "광고가 현재 준비 중입니다"}},
    {GameFrameLangKey::AntiAddictionTips,
     {"抵制不良游戏,拒绝盗版游戏.注意自我保护,谨防受骗上当.适度游戏益脑,沉迷游戏伤身.合理安排时间,享受健康生活。"}},
    {GameFrameLangKey::True, {"确认", "確認", "Yes", "Yes", "Yes"}},
    {GameFrameLangKey::Fasle, {"取消", "取消", "No", "No", "No"}},
    {GameFrameLangKey::Evaluate_Title,
     {"你喜欢我们的游戏吗？", "你喜歡我們的遊戲嗎？", "Do you like our game?", "このゲームがお好きですか？",
      "게임을 좋아하나요?"}},
    {GameFrameLangKey::Evaluate_unLike,
     {"不喜欢，去吐槽！", "不喜歡，給些建議", "No,I want to complain", "いいえ、ツッコミへ！", "아니요, 피드백!"}},
    {GameFrameLangKey::Evaluate_wait, {"再玩一会", "再玩一會", "Review later", "もっと遊びに行く", "계속하기"}},
    {GameFrameLangKey::Evaluate_GoEvaluate,
     {"喜欢，去鼓励一下 :)", "喜歡，給點鼓勵 :)", "Yes,let's give you a big hand!", "いいね！良い評価を付ける",
      "좋아요, 평가하기 :)"}},
    {GameFrameLangKey::Login_Reconnect, {"重新连接", "重新連接", "Reconnect", "再接続", "다시 연결"}},
    {GameFrameLangKey::Login_GoLogin, {"去登陆", "去登陸", "To log in", "ログインします", "로그인하기"}},
    {GameFrameLangKey::Login_LoginTimeOut,
     {"          网络不佳，请检查网络", "          網絡不佳，請檢查網絡",
      "The network is poor, please check the network", "ネットワークが貧弱です。ネットワークを確認してください",
      "네트워크 상태가 좋지 않습니다. 네트워크를 확인하십시오."}},
};

/// Texts by key and name of the language.
struct FirstTexts : Single<FirstTexts> {
    using Row = std::map<std::string, std::string>;
    std::map<std::string, Row, std::less<>> rows;

    FirstTexts() {
        const std::optional<std::string> text = Content::Instance().Read(table);
        std::string reason = "is missing";
        const std::optional<Json> json = text ? ParseJson(*text, &reason) : std::nullopt;
        std::vector<Row> list;
        if (!json || !FromJson(*json, list)) CLog::Error(fmt::format("{}: {}", table, reason));
        // The row can't be const, because row["id"] adds an empty id where there is none. If an id
        // occurs twice, emplace keeps the first row.
        for (Row& row : list) rows.emplace(row["id"], row);
    }
};
}  // namespace

std::string_view GameFrameLang::Get(GameFrameLangKey key) {
    const auto row = std::ranges::find(builtIn, key, &BuiltIn::key);
    if (row == std::end(builtIn)) return "";
    // The columns follow the first five values of ELangType, so JA = 3 selects the fourth text. RU
    // = 5 is beyond them and gives the column of EN, 2.
    const auto column = size_t(LangModule::LangType());
    return row->texts[column < row->texts.size() ? column : size_t(ELangType::EN)];
}

std::string GameFrameLang::Get(std::string_view key) {
    return ReplaceAll(Get(key, LangModule::LangType()), "\\n", "\n");
}

std::string GameFrameLang::Get(std::string_view key, ELangType type) {
    const auto& rows = FirstTexts::Instance().rows;
    const auto row = rows.find(key);
    if (row == rows.end()) return std::string(key);
    // An empty cell counts as missing, so the search goes on to English and then to the key. The
    // columns must be named as ToName writes them, such as ZH_CN.
    for (const ELangType each : {type, ELangType::EN})
        if (const auto text = row->second.find(std::string(ToName(each))); text != row->second.end())
            if (!text->second.empty()) return text->second;
    return std::string(key);
}

}  // namespace framework
