/*
 * Runs all web and file transfers on one background thread with curl's multi interface. Begin
 * queues a Transfer under the thread's mutex and wakes the loop in Serve, which wraps each one in
 * an Exchange and lets curl drive them together. Bytes and results go back through the Transfer,
 * guarded by its own mutex. While the thread runs, other threads touch curl only through Wake,
 * because curl_multi_wakeup is the one multi function that may be called from elsewhere.
 */
#include "engine/platform/web_thread.h"

#include "engine/core/strings.h"

#include <curl/curl.h>
#include <fmt/format.h>

#include <algorithm>
#include <climits>
#include <filesystem>
#include <map>

namespace engine {

namespace {

/// Bytes of a streamed answer that may wait for the game before the transfer is paused.
constexpr size_t mostWaiting = 1 << 20;

std::string AddressOf(const std::string& asked) {
    if (asked.find("://") != std::string::npos || asked.starts_with("file:")) return asked;
    std::error_code failed;
    const std::string path = std::filesystem::absolute(asked, failed).string();
    if (failed) return "";  // an empty address is refused later
    const std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> address(curl_url(), curl_url_cleanup);
    curl_url_set(address.get(), CURLUPART_SCHEME, "file", 0);
    curl_url_set(address.get(), CURLUPART_PATH, path.c_str(), CURLU_URLENCODE);
    char* text = nullptr;
    if (curl_url_get(address.get(), CURLUPART_URL, &text, 0) != CURLUE_OK) return asked;
    // The text belongs to curl, so it is copied before it is freed.
    const std::string made = text;
    curl_free(text);
    return made;
}

/// A transfer, as the web thread handles it.
class Exchange {
public:
    Exchange(TransferPtr shared, CURLM* all) : transfer(std::move(shared)), all(all), handle(curl_easy_init()) {
        const WebRequest& request = transfer->request;
        // Curl takes "name:" without a value as an order to leave that header out. "name;" sends
        // it empty.
        for (const auto& [name, value] : request.headers)
            headers = curl_slist_append(headers, value.empty() ? (name + ";").c_str() : (name + ": " + value).c_str());

        Set(CURLOPT_URL, AddressOf(request.address).c_str());
        Set(CURLOPT_PROTOCOLS_STR, "http,https,file");
        // A redirection can't lead from a server to a local file.
        Set(CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
        Set(CURLOPT_FOLLOWLOCATION, request.followsRedirections ? 1L : 0L);
        Set(CURLOPT_MAXREDIRS, 10L);
        Set(CURLOPT_ACCEPT_ENCODING, "");
        // Keeps curl from using signals for its timeouts, which doesn't work with several threads.
        Set(CURLOPT_NOSIGNAL, 1L);
        // 30 seconds become 30000. Zero and negative values both become 0, which means no limit to
        // curl.
        Set(CURLOPT_TIMEOUT_MS, long(std::max(0., request.timeout) * 1000));
        Set(CURLOPT_HTTPHEADER, headers);
        if (request.posts || !request.body.empty()) {
            Set(CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(request.body.size()));
            // Curl doesn't copy the body. It stays valid because `transfer` keeps the constant
            // request alive as long as this exchange.
            Set(CURLOPT_POSTFIELDS, request.body.data());
        }
        Set(CURLOPT_WRITEDATA, this);
        // The plus makes the lambda a plain function pointer, which a variadic C function needs.
        // Curl's second argument is always 1, so the third is the length in bytes.
        Set(
            CURLOPT_WRITEFUNCTION, +[](char* data, size_t, size_t size, void* self) {
                return static_cast<Exchange*>(self)->Take({data, size});
            });
        curl_multi_add_handle(all, handle);
    }

    // The handle must leave the multi handle before its cleanup, and the header list must outlive
    // the handle that uses it.
    ~Exchange() {
        curl_multi_remove_handle(all, handle);
        curl_easy_cleanup(handle);
        curl_slist_free_all(headers);
    }
    Exchange(const Exchange&) = delete;

    CURL* Handle() const { return handle; }
    bool IsCancelled() const { return transfer->isCancelled; }

    /// Resumes a paused transfer once the game has taken the waiting bytes.
    void GoOn() {
        if (!isPaused) return;
        {
            const std::lock_guard lock(transfer->mutex);
            if (!transfer->arrived.empty()) return;
        }
        // Curl may deliver the held piece from within this call, and Take may then pause again, so
        // the flag is cleared first. The lock is already released, since Take locks the same
        // mutex.
        isPaused = false;
        curl_easy_pause(handle, CURLPAUSE_CONT);
    }

    void Finish(CURLcode result) {
        long status = 0;
        curl_easy_getinfo(handle, CURLINFO_RESPONSE_CODE, &status);
        const char* scheme = nullptr;
        curl_easy_getinfo(handle, CURLINFO_SCHEME, &scheme);
        // Files have no response code, so a file that was read counts as 200.
        if (result == CURLE_OK && scheme && EqualsIgnoringCase(scheme, "file")) status = 200;

        const std::lock_guard lock(transfer->mutex);
        transfer->answer.status = int(status);
        // Comes first because Take stops such a transfer by returning 0, which curl reports merely
        // as a failed write.
        if (isTooLarge)
            transfer->answer.error = fmt::format("the answer is larger than {} bytes", transfer->request.largest);
        else if (result != CURLE_OK)
            transfer->answer.error = curl_easy_strerror(result);
        else if (status >= 300)
            transfer->answer.error = fmt::format("the server answered with status {}", status);
        // Set under the same lock as the answer, so whoever sees it there also sees the complete
        // answer.
        transfer->isDone = true;
    }

private:
    template <class Value>
    void Set(CURLoption option, Value value) {
        curl_easy_setopt(handle, option, value);
    }

    size_t Take(std::string_view piece) {
        const std::lock_guard lock(transfer->mutex);
        // Curl keeps a refused piece and passes it again later, so it isn't counted yet. The check
        // looks at what already waits, so `arrived` can exceed the limit by one piece.
        if (transfer->isStreamed && transfer->arrived.size() >= mostWaiting) {
            isPaused = true;
            return CURL_WRITEFUNC_PAUSE;
        }
        received += piece.size();
        isTooLarge = received > transfer->request.largest;
        if (isTooLarge || IsCancelled()) return 0;  // ends the transfer
        transfer->arrived += piece;
        return piece.size();
    }

    TransferPtr transfer;
    CURLM* all;
    CURL* handle;
    curl_slist* headers = nullptr;
    size_t received = 0;
    bool isPaused = false, isTooLarge = false;
};

CURLM* MakeHandle() {
    // The static variable makes the global setup run once, before the first handle is made.
    static const CURLcode isReady = curl_global_init(CURL_GLOBAL_DEFAULT);
    return isReady == CURLE_OK ? curl_multi_init() : nullptr;
}

}  // namespace

// Members are initialised in the order of their declaration. `thread` is the last, because Serve
// uses the others at once.
WebThread::WebThread() : all(MakeHandle()), thread(&WebThread::Serve, this) {}

WebThread::~WebThread() {
    // The flag is set before waking, so that the loop sees it. Curl's handle is freed after the
    // join, since the exchanges in Serve still need it until then.
    isEnding = true;
    Wake();
    thread.join();
    curl_multi_cleanup(all);
}

void WebThread::Begin(TransferPtr transfer) {
    {
        const std::lock_guard lock(mutex);
        begun.push_back(std::move(transfer));
    }
    Wake();
}

void WebThread::Wake() { curl_multi_wakeup(all); }

void WebThread::Serve() {
    std::map<CURL*, std::unique_ptr<Exchange>> running;
    while (!isEnding) {
        {
            const std::lock_guard lock(mutex);
            for (TransferPtr& each : begun) {
                auto exchange = std::make_unique<Exchange>(std::move(each), all);
                CURL* handle = exchange->Handle();
                running.emplace(handle, std::move(exchange));
            }
            begun.clear();
        }
        // Transfers dropped here don't reach Finish. Their destructor takes them out of curl.
        std::erase_if(running, [](const auto& each) { return each.second->IsCancelled(); });
        for (const auto& [handle, exchange] : running) exchange->GoOn();

        int count = 0;
        curl_multi_perform(all, &count);
        while (const CURLMsg* message = curl_multi_info_read(all, &count)) {
            if (message->msg != CURLMSG_DONE) continue;
            const auto done = running.find(message->easy_handle);
            // Reads the result before the erase, which removes the handle from curl and thereby
            // invalidates the message.
            done->second->Finish(message->data.result);
            running.erase(done);
        }
        // Sleeps until there is network activity, a curl timeout or a wake-up. A wake-up sent
        // before this call isn't lost: it makes the poll return at once.
        curl_multi_poll(all, nullptr, 0, running.empty() ? INT_MAX : 1000, nullptr);
    }
}

}  // namespace engine
