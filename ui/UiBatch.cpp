#include "ui/UiBatch.h"

#include "ui/TextureRecord.h"

#include <algorithm>

void UiBatch::DrawImage(
    int16_t layer, int32_t order, const TextureRecord& texture, const Rect& part, const RectF& target, Color color)
{
    if (layer >= 1)
    {
        images.push_back({ layer, order, &texture, part, target, color });
        return;
    }
    Close();
    platform::GetCanvas().DrawImage(texture.texture.get(), part, target, color);
}

void UiBatch::DrawText(int16_t layer, const platform::Font& font, std::u16string_view text, const Rect& box,
    const platform::TextStyle& style)
{
    if (layer >= 1)
    {
        texts.push_back({ &font, std::u16string(text), box, style });
        return;
    }
    Close();
    platform::GetCanvas().DrawText(font, text, box, style);
}

void UiBatch::Close()
{
    if (images.empty() && texts.empty())
        return;
    platform::Canvas& canvas = platform::GetCanvas();
    std::stable_sort(images.begin(), images.end(), [](const Image& a, const Image& b) { return a.order < b.order; });
    for (size_t i = 0; i < images.size(); i++)
    {
        if (images[i].drawn)
            continue;
        for (size_t j = i; j < images.size(); j++)
        {
            Image& image = images[j];
            if (image.drawn || image.layer != images[i].layer || image.texture != images[i].texture)
                continue;
            canvas.DrawImage(image.texture->texture.get(), image.part, image.target, image.color);
            image.drawn = true;
        }
    }
    for (const Text& text : texts)
        canvas.DrawText(*text.font, text.text, text.box, text.style);
    images.clear();
    texts.clear();
}
