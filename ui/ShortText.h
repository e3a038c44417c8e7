// Texts that may be longer than their place.
#pragma once

#include <cstdint>
#include <string>

class CDUIListBox;

// One that takes more room than that ends in dots.
std::u16string Shorten(
    const CDUIListBox& list, const std::u16string& text, int32_t room, std::u16string_view dots = u"...");
