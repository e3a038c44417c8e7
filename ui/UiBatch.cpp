/*
 * Sends pictures and texts to the canvas, either at once or by way of two lists that DrawKept
 * empties. A call for a layer below 1 closes the batch first, so that what was kept before it also
 * lands beneath it. Kept entries point to their texture record and font, which must therefore live
 * until the batch closes.
 */
#include "ui/UiBatch.h"

#include "ui/TextureRecord.h"

#include <algorithm>

void UiBatch::DrawImages(
    int16_t layer, int32_t order, const TextureRecord& texture, std::span<const platform::ImagePart> parts, Color color)
{
    if (layer >= 1)
    {
        // Each part becomes an entry of its own, with the order and colour of the whole call.
        for (const platform::ImagePart& part : parts)
            images.push_back({ layer, order, &texture, part, color });
        return;
    }
    Close();
    platform::GetCanvas().DrawImages(texture.texture.get(), parts, color);
}

void UiBatch::DrawText(int16_t layer, const platform::Font& font, std::u16string_view text, const Rect& box,
    const platform::TextStyle& style)
{
    if (layer >= 1)
    {
        // The text is copied, because the view may end before the batch is drawn.
        texts.push_back({ &font, std::u16string(text), box, style });
        return;
    }
    Close();
    platform::GetCanvas().DrawText(font, text, box, style);
}

void UiBatch::DrawKept()
{
    platform::Canvas& canvas = platform::GetCanvas();
    // Stable, so that pictures of equal order keep the order in which they were drawn.
    std::stable_sort(images.begin(), images.end(), [](const Image& a, const Image& b) { return a.order < b.order; });
    for (size_t i = 0; i < images.size(); i++)
    {
        if (images[i].drawn)
            continue;
        // Takes along all later pictures of the same layer and texture. Textures A, B, A with
        // orders 1, 2, 3 are drawn as A, A, B: the third comes before the second in spite of its
        // order.
        for (size_t j = i; j < images.size(); j++)
        {
            Image& image = images[j];
            if (image.drawn || image.layer != images[i].layer || image.texture != images[i].texture)
                continue;
            canvas.DrawImages(image.texture->texture.get(), { &image.place, 1 }, image.color);
            image.drawn = true;
        }
    }
    for (const Text& text : texts)
        canvas.DrawText(*text.font, text.text, text.box, text.style);
    // Close looks at whether the lists are empty, so they must be cleared or the same things would
    // be drawn again.
    images.clear();
    texts.clear();
}
