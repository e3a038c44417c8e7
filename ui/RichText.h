// One line of text with emoticons in it, as lists and logs show it.
#pragma once

#include "core/Geometry.h"

#include <cstdint>
#include <string_view>

class CDUIDialog;
struct CDUIElement;
struct TextEffect;
namespace platform
{
    class Font;
}

int32_t RichTextWidth(const platform::Font& font, std::u16string_view text, int32_t imageSize);
void DrawRichText(CDUIDialog& dialog, const CDUIElement& textElement, CDUIElement& imageElement,
    std::u16string_view text, Rect rect, int32_t imageSize, const TextEffect& effect, int32_t order);
