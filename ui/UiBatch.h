// The way of all dialogs' pictures and texts to the screen. Dialogs of layer 0 draw at once. What dialogs of a higher
// layer draw is kept until the batch closes, and then comes as one: first all pictures, by their order, those of one
// texture together, then all texts.
#pragma once

#include "core/Geometry.h"
#include "platform/Canvas.h"

#include <cstdint>
#include <span>
#include <string>
#include <vector>

struct TextureRecord;

class UiBatch
{
public:
    void DrawImages(int16_t layer, int32_t order, const TextureRecord& texture,
        std::span<const platform::ImagePart> parts, Color color);
    void DrawText(int16_t layer, const platform::Font& font, std::u16string_view text, const Rect& box,
        const platform::TextStyle& style);
    void Close()
    {
        if (!images.empty() || !texts.empty())
            DrawKept();
    }

private:
    void DrawKept();

    struct Image
    {
        int16_t layer;
        int32_t order;
        const TextureRecord* texture;
        platform::ImagePart place;
        Color color;
        bool drawn = false;
    };
    struct Text
    {
        const platform::Font* font;
        std::u16string text;
        Rect box;
        platform::TextStyle style;
    };

    std::vector<Image> images;
    std::vector<Text> texts;
};
