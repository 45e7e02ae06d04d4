/*
 * Answers HTTP calls from memory the way an account service would: a login hands out a uid and a
 * token, and the calls about saves find their player by that token. Serve() records a call that
 * gets through, works out the correct answer with Answer(), and then either sends it or passes it
 * to a replacement set by a test. Because the answer is worked out first, an upload whose answer
 * is replaced has still been stored. Tests read and change the same state through the public
 * methods, so one mutex guards it.
 */
#pragma once
#include "engine/core/json.h"
#include "tests/web_server.h"

#include <map>
#include <mutex>
#include <string>
#include <vector>

namespace framework {

/// A minimal account service: knows players by their user id, and numbers their uploads.
class AccountServer {
public:
    struct Save {
        std::string text;
        int version = 0;
    };
    using Saves = std::map<std::string, Save>;

    std::string At() const { return web.At(); }

    // Returns a copy, which the caller can read without the lock. Asking for an unknown user adds
    // an entry with uid 0, which a login still reports as new.
    Saves SavesOf(const std::string& user) {
        const std::lock_guard lock(mutex);
        return players[user].saves;
    }
    /// Stores a save as if another device had uploaded it.
    void Put(const std::string& user, const std::string& key, std::string text) {
        const std::lock_guard lock(mutex);
        Save& save = Known(user).saves[key];
        // The old version is read before the assignment replaces it: a first save gets version 1,
        // the next one 2.
        save = {std::move(text), save.version + 1};
    }
    std::vector<WebCall> Calls() {
        const std::lock_guard lock(mutex);
        return calls;
    }

    /// Replaces the answers to calls of a path. Gets the correct answer and may send anything.
    using Replacement = std::function<void(const std::string& answer, const WebServer::Line& line)>;
    void ReplaceAnswers(const std::string& path, Replacement replacement) {
        const std::lock_guard lock(mutex);
        replacements[path] = std::move(replacement);
    }
    void RestoreAnswers() {
        const std::lock_guard lock(mutex);
        replacements.clear();
    }

    std::atomic<bool> isOutOfReach = false;
    std::atomic<bool> isStuck = false;  ///< uploads neither arrive nor fail

private:
    struct Player {
        int64_t uid = 0;
        Saves saves;
    };

    Player& Known(const std::string& user) {
        Player& player = players[user];
        // The map already holds the new entry here, so with a single player the uid is 1000 + 1 =
        // 1001. Tests rely on these numbers.
        if (player.uid == 0) player.uid = 1000 + int64_t(players.size());
        return player;
    }

    void Serve(const WebCall& call, const WebServer::Line& line) {
        // Such a call is neither recorded nor answered, so Calls() does not show it.
        if (isOutOfReach) return;
        if (isStuck && call.path == "/data/private/update") return void(line.WaitFor([&] { return line.HasHungUp(); }));
        std::string answer;
        // A copy, because it runs after the lock is released: it may wait for long, or call Put(),
        // which locks the same mutex. RestoreAnswers() doesn't affect a copy that is already
        // running.
        Replacement replacement;
        {
            const std::lock_guard lock(mutex);
            calls.push_back(call);
            answer = Answer(call);
            if (const auto found = replacements.find(call.path); found != replacements.end())
                replacement = found->second;
        }
        replacement ? replacement(answer, line) : void(line.Answer(answer));
    }

    std::string Answer(const WebCall& call) {
        const engine::Json asked = engine::ParseJson(call.body).value_or(engine::Json());
        engine::Json data = engine::Json::object();
        if (call.path == "/sys/nowTime") {
            data["nowTime"] = 1'767'225'600'000;
        } else if (call.path == "/auth/login") {
            // Must come before Known(), which gives the player a uid.
            data["isNewPlayer"] = players[asked["userId"]].uid == 0;
            const Player& player = Known(asked["userId"]);
            data["uid"] = player.uid;
            data["token"] = "secret-" + std::to_string(player.uid);
        } else {
            Player* player = nullptr;
            for (auto& [user, each] : players)
                if (call.Header("token") == "secret-" + std::to_string(each.uid)) player = &each;
            if (!player) return R"({"code":1004,"msg":"who are you?"})";
            AnswerPlayer(call.path, asked, player->saves, data);
        }
        return engine::Json{{"code", 0}, {"msg", ""}, {"data", data}}.dump();
    }

    static void AnswerPlayer(const std::string& path, const engine::Json& asked, Saves& saves, engine::Json& data) {
        data["version"] = engine::Json::object();
        if (path == "/data/private/update") {
            for (const auto& [key, text] : asked["Datas"].items()) {
                // The version rises even if the text is the same as before, so a repeated upload
                // counts again.
                saves[key] = {text, saves[key].version + 1};
                data["version"][key] = saves[key].version;
            }
            return;
        }
        if (!asked.contains("keys")) return;
        for (const std::string key : asked["keys"]) {
            // Keys without a save are left out of the answer; the lookups below would otherwise
            // create empty saves for them.
            if (!saves.contains(key)) continue;
            data["version"][key] = saves[key].version;
            if (path == "/data/private/get") data["data"][key] = saves[key].text;
        }
    }

    std::mutex mutex;  ///< guards the members below
    std::map<std::string, Player> players;
    std::map<std::string, Replacement> replacements;
    std::vector<WebCall> calls;

    // Declared last, so that it is created after the state its handler uses, and destroyed before
    // it.
    WebServer web{[this](const WebCall& call, const WebServer::Line& line) { Serve(call, line); }};
};

}  // namespace framework
