// Web requests, over https; plain http only to this machine, or where the caller can do with answers that anybody may
// have changed. Every call blocks, for the time given at most: workers
// call it, never the main thread.
#pragma once

#include <chrono>
#include <functional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace platform
{
    struct HttpAnswer
    {
        int status = 0;           // 200 and so on; 0 when no answer came
        std::string body;         // at most 16 MiB
        std::string error;        // why there is no answer
        bool isUnwritten = false; // it came, but could not be kept
        bool IsOk() const { return status >= 200 && status < 300; }
    };

    using HttpFields = std::vector<std::pair<std::string, std::string>>; // sent escaped, as a form

    enum class HttpSafety
    {
        Encrypted,
        Any,
    };

    HttpAnswer HttpGet(const std::string& address, std::chrono::seconds limit = std::chrono::seconds(15),
        HttpSafety safety = HttpSafety::Encrypted);
    HttpAnswer HttpPost(
        const std::string& address, const HttpFields& fields, std::chrono::seconds limit = std::chrono::seconds(15));

    // To a file, by way of a second one, so that a broken download never stands under the name. The callback gets the
    // bytes so far and the total (0 when unknown) and ends the download by answering false.
    using HttpProgress = std::function<bool(int64_t done, int64_t total)>;
    HttpAnswer HttpDownload(const std::string& address, std::u16string_view path, const HttpProgress& progress = {},
        HttpSafety safety = HttpSafety::Encrypted);

    std::string EscapeUrl(std::string_view text);
}
