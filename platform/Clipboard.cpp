/*
 * Exchanges text with the system's clipboard through SDL, which uses UTF-8, and converts encoding
 * and line ends on the way.
 */
#include "platform/Clipboard.h"

#include "core/Utf.h"
#include "platform/WindowInner.h"

#include <memory>

// Game texts end their lines with CR LF, all others here with LF.

std::u16string platform::ClipboardText()
{
    if (!StartVideo())
        return {};
    const std::unique_ptr<char, decltype(&SDL_free)> utf8(SDL_GetClipboardText(), SDL_free);
    std::u16string text;
    char16_t before = 0;
    for (const char16_t unit : ToUtf16(utf8 ? utf8.get() : ""))
    {
        // A lone LF gains a CR; an existing CR LF stays as it is.
        if (unit == u'\n' && before != u'\r')
            text += u'\r';
        text += before = unit;
    }
    return text;
}

bool platform::SetClipboardText(std::u16string_view text)
{
    if (!StartVideo())
        return false;
    auto utf8 = ToUtf8(text);
    // Drops each CR, even one without LF.
    std::erase(utf8, '\r');
    return SDL_SetClipboardText(utf8.c_str()) == 0;
}
