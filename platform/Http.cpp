/*
 * Sends web requests through libcurl and hands back status, body and error text. A Request sets up
 * one transfer with its allowed protocols, limits and a callback for incoming bytes; the Http
 * functions add their own options through Set and then call Run once. HttpGet and HttpPost gather
 * the body in memory, while HttpDownload points the callbacks at a file. Curl holds bare pointers
 * to these targets, so they must outlive Run.
 */
#include "platform/Http.h"

#include "core/Format.h"
#include "core/Utf.h"
#include "platform/File.h"

#include <curl/curl.h>

#include <csignal>
#include <memory>

namespace platform
{
    namespace
    {
        constexpr size_t kMaxBody = 16 << 20;

        struct CurlFree
        {
            void operator()(CURL* curl) const { curl_easy_cleanup(curl); }
            void operator()(CURLU* url) const { curl_url_cleanup(url); }
            void operator()(char* text) const { curl_free(text); }
        };

        // Lets curl split the address and compares the host alone, so a longer name that merely
        // begins with localhost does not pass. An address that curl cannot parse counts as
        // foreign.
        bool IsThisMachine(const std::string& address)
        {
            const std::unique_ptr<CURLU, CurlFree> url(curl_url());
            char* host = nullptr;
            if (curl_url_set(url.get(), CURLUPART_URL, address.c_str(), 0) != CURLUE_OK ||
                curl_url_get(url.get(), CURLUPART_HOST, &host, 0) != CURLUE_OK)
                return false;
            const std::unique_ptr<char, CurlFree> owner(host);
            const std::string_view name = host;
            return name == "localhost" || name == "127.0.0.1" || name == "[::1]";
        }

        // Returning less than size makes curl stop with CURLE_WRITE_ERROR, which Run reports as
        // isUnwritten. The test comes before the append, so the body never outgrows kMaxBody.
        size_t AddToBody(char* data, size_t, size_t size, void* user)
        {
            auto& body = *static_cast<std::string*>(user);
            if (body.size() + size > kMaxBody)
                return 0; // ends the transfer
            body.append(data, size);
            return size;
        }

        size_t WriteToFile(char* data, size_t, size_t size, void* user)
        {
            return static_cast<File*>(user)->Write(data, size) ? size : 0;
        }

        // Curl passes the total first, HttpProgress wants the bytes so far first. A result other
        // than 0 aborts the transfer; an empty function lets it run on.
        int TellProgress(void* user, curl_off_t total, curl_off_t done, curl_off_t, curl_off_t)
        {
            const auto& progress = *static_cast<const HttpProgress*>(user);
            return progress && !progress(done, total);
        }

        class Request
        {
        public:
            explicit Request(const std::string& address, HttpSafety safety = HttpSafety::Encrypted)
            {
                // curl_global_init has to come before the first handle; the static runs it once,
                // even when several workers arrive together.
                static const bool started = []
                {
                    std::signal(SIGPIPE, SIG_IGN); // a closed connection is an answer, not the program's end
                    return curl_global_init(CURL_GLOBAL_DEFAULT) == CURLE_OK;
                }();
                curl.reset(started ? curl_easy_init() : nullptr);
                Set(CURLOPT_URL, address.c_str());
                const bool any = safety == HttpSafety::Any;
                Set(CURLOPT_PROTOCOLS_STR, any || IsThisMachine(address) ? "https,http" : "https");
                // Even a request that starts on this machine over http may be redirected to https
                // only, unless the caller chose Any.
                Set(CURLOPT_REDIR_PROTOCOLS_STR, any ? "https,http" : "https");
                Set(CURLOPT_FOLLOWLOCATION, 1L);
                Set(CURLOPT_MAXREDIRS, 5L);
                Set(CURLOPT_NOSIGNAL, 1L);
                Set(CURLOPT_CONNECTTIMEOUT, 10L);
                Set(CURLOPT_ERRORBUFFER, error);
                Set(CURLOPT_WRITEFUNCTION, AddToBody);
                Set(CURLOPT_WRITEDATA, &answer.body);
            }

            // The value goes through C varargs without conversion, so numbers must already be
            // long: hence 1L and the casts.
            template <class T>
            void Set(CURLoption option, T value)
            {
                curl_easy_setopt(curl.get(), option, value);
            }

            // Good for one call, as the answer is moved out. A 404 is no failure to curl and comes
            // back with its status and page; a failed transfer gives status 0 and drops the part
            // of the body that had arrived.
            HttpAnswer Run()
            {
                const CURLcode result = curl_easy_perform(curl.get());
                if (result != CURLE_OK)
                    return { 0, {}, error[0] ? error : curl_easy_strerror(result), result == CURLE_WRITE_ERROR };
                long status = 0;
                curl_easy_getinfo(curl.get(), CURLINFO_RESPONSE_CODE, &status);
                answer.status = int(status);
                return std::move(answer);
            }

        private:
            std::unique_ptr<CURL, CurlFree> curl;
            HttpAnswer answer;
            char error[CURL_ERROR_SIZE] = {};
        };
    }

    HttpAnswer HttpGet(const std::string& address, std::chrono::seconds limit, HttpSafety safety)
    {
        Request request(address, safety);
        request.Set(CURLOPT_TIMEOUT, long(limit.count()));
        return request.Run();
    }

    HttpAnswer HttpPost(const std::string& address, const HttpFields& fields, std::chrono::seconds limit)
    {
        std::string form;
        // The fields a = "x y" and b = "1" become a=x%20y&b=1.
        for (const auto& [name, value] : fields)
            form += (form.empty() ? "" : "&") + EscapeUrl(name) + '=' + EscapeUrl(value);
        Request request(address);
        request.Set(CURLOPT_TIMEOUT, long(limit.count()));
        request.Set(CURLOPT_POSTFIELDSIZE, long(form.size()));
        // Curl keeps only the pointer, so form must live until Run returns.
        request.Set(CURLOPT_POSTFIELDS, form.c_str());
        return request.Run();
    }

    HttpAnswer HttpDownload(
        const std::string& address, std::u16string_view path, const HttpProgress& progress, HttpSafety safety)
    {
        const std::u16string part = std::u16string(path) + u".part";
        File file(part, OpenMode::Create);
        if (!file.IsOpen())
            return { 0, {}, Format("%s cannot be written", part), true };

        Request request(address, safety);
        // The whole time has no limit here; curl gives up once the speed stays below 1000 bytes a
        // second for 30 seconds.
        request.Set(CURLOPT_LOW_SPEED_LIMIT, 1000L); // a large file takes its time, a dead line does not
        request.Set(CURLOPT_LOW_SPEED_TIME, 30L);
        request.Set(CURLOPT_WRITEFUNCTION, WriteToFile);
        request.Set(CURLOPT_WRITEDATA, &file);
        request.Set(CURLOPT_NOPROGRESS, 0L);
        request.Set(CURLOPT_XFERINFOFUNCTION, TellProgress);
        request.Set(CURLOPT_XFERINFODATA, &progress);
        HttpAnswer answer = request.Run();
        file.Close();
        // Only a 2xx answer takes the name. An error page lands in the part file too and is
        // deleted below, leaving what stood at path.
        if (answer.IsOk() && !ReplaceFile(part, path))
            answer = { 0, {}, Format("%s cannot be written", path), true };
        if (!answer.IsOk())
            DeleteFile(part);
        return answer;
    }

    std::string EscapeUrl(std::string_view text)
    {
        std::string escaped;
        for (const char c : text)
        {
            const bool plain = (c >= '0' && c <= '9') || (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z') || c == '-' ||
                               c == '.' || c == '_' || c == '~';
            // The cast keeps bytes above 127 from turning negative where char is signed: é in
            // UTF-8 becomes %C3%A9.
            escaped += plain ? std::string(1, c) : Format("%%%02X", uint8_t(c));
        }
        return escaped;
    }
}
