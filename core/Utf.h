// UTF-8 and UTF-16. A sequence that is no character becomes U+FFFD; a lone surrogate too.
#pragma once

#include <string>
#include <string_view>

std::u16string ToUtf16(std::string_view utf8);
std::string ToUtf8(std::u16string_view utf16);
