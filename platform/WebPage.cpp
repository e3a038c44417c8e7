/*
 * Hands web addresses to the player's browser and refuses what is not http or https. A plain
 * address goes straight to StartBrowser; one with a key is first written into a small page, and
 * the browser gets that page's file address. Both ways end in StartBrowser, where a living
 * RecordedWebPages takes the call instead.
 */
#include "platform/WebPage.h"

#include "core/Case.h"
#include "core/Format.h"
#include "core/Log.h"
#include "core/Utf.h"
#include "platform/File.h"
#include "platform/Paths.h"

#include <SDL2/SDL_misc.h>

#include <algorithm>

namespace platform
{
    static RecordedWebPages* recorder;

    bool IsWebAddress(std::u16string_view address)
    {
        const bool clean =
            std::ranges::none_of(address, [](char16_t c) { return c <= u' ' || c == u'"' || c == 0x7F; });
        for (const std::u16string_view scheme : { u"http://", u"https://" })
        {
            if (address.size() > scheme.size() && EqualNoCase(address.substr(0, scheme.size()), scheme))
                return clean && address[scheme.size()] != u'/';
        }
        return false;
    }

    bool IsSecureWebAddress(std::u16string_view address)
    {
        constexpr std::u16string_view scheme = u"https://";
        return EqualNoCase(address.substr(0, scheme.size()), scheme);
    }

    static bool StartBrowser(std::u16string_view address, const std::string& given)
    {
        if (recorder)
        {
            recorder->opened.emplace_back(address);
            recorder->given = given;
            return true;
        }
        if (SDL_OpenURL(given.c_str()) == 0)
            return true;
        LogWarning("No browser could be started");
        return false;
    }

    bool OpenWebPage(std::u16string_view address)
    {
        if (IsWebAddress(address))
            return StartBrowser(address, ToUtf8(address));
        LogWarning("Not opened, since it is no web address: %s", address);
        return false;
    }

    static constexpr std::u16string_view kLeadingPage = u"ToWebPage.html";

    // Works in one pass over the bytes, so the & of a replacement is not replaced again: & with
    // "&#%d;" gives "&#38;", a blank with "%%%02X" gives "%20".
    static std::string Replaced(std::string_view text, std::string_view special, const char* format)
    {
        std::string out;
        for (const char c : text)
            out += special.find(c) == std::string_view::npos ? std::string(1, c) : Format(format, uint8_t(c));
        return out;
    }

    bool OpenSecretWebPage(std::u16string_view address)
    {
        if (!IsWebAddress(address))
            return OpenWebPage(u""); // the log must not hold the key
        // Static, so that the page is removed when the program ends normally and the browser has
        // until then to read it.
        static struct Remover
        {
            std::filesystem::path path;
            ~Remover()
            {
                std::error_code error;
                std::filesystem::remove(path, error);
            }
        } leader;
        const std::string page = Format("<!doctype html><meta charset=\"utf-8\">"
                                        "<meta name=\"referrer\" content=\"no-referrer\">"
                                        "<meta http-equiv=\"refresh\" content=\"0; url=%s\">\n",
            Replaced(ToUtf8(address), "&<>'", "&#%d;"));
        if (!WriteFile(kLeadingPage, page))
        {
            LogWarning("The page that leads to a web page cannot be written");
            return false;
        }
        // Absolute, because a file address needs the whole path and the removal must not depend on
        // the working directory.
        leader.path = std::filesystem::absolute(FindUserPath(kLeadingPage));
        return StartBrowser(address, "file://" + Replaced(leader.path.string(), " %#?\"<>\\^`{|}", "%%%02X"));
    }

    void ForgetSecretWebPage() { DeleteFile(kLeadingPage); }

    // One at a time: a second would take over the pointer, and the end of either clears it.
    RecordedWebPages::RecordedWebPages() { recorder = this; }
    RecordedWebPages::~RecordedWebPages() { recorder = nullptr; }
}
