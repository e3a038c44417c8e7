#pragma once

#include <string>
#include <string_view>

namespace platform
{
    std::u16string ClipboardText(); // empty when there is none
    bool SetClipboardText(std::u16string_view text);
}
