// A message box with a formatted text of at most 255 characters.
#pragma once

#include "core/Format.h"
#include "platform/Prompt.h"

template <class... Args>
void ShowMessageBoxF(std::u16string_view caption, std::u16string_view format, const Args&... args)
{
    platform::ShowPrompt(caption, Format(format, args...).substr(0, 255));
}
