#include "platform/WebPage.h"

#include "core/Case.h"
#include "core/Log.h"
#include "core/Utf.h"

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

    bool OpenWebPage(std::u16string_view address)
    {
        if (!IsWebAddress(address))
        {
            LogWarning("Not opened, since it is no web address: %s", address);
            return false;
        }
        if (recorder)
        {
            recorder->opened.emplace_back(address);
            return true;
        }
        if (SDL_OpenURL(ToUtf8(address).c_str()) == 0)
            return true;
        LogWarning("No browser could be started");
        return false;
    }

    RecordedWebPages::RecordedWebPages() { recorder = this; }
    RecordedWebPages::~RecordedWebPages() { recorder = nullptr; }
}
