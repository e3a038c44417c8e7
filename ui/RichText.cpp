/*
 * Splits a line into emoticon codes and the text between them, then measures or draws the pieces
 * from left to right. Both functions use the same splitting and the same advance, so a measured
 * width fits what is drawn.
 */
#include "ui/RichText.h"

#include "platform/Font.h"
#include "ui/CDUIDialog.h"
#include "ui/EmoticonFrames.h"
#include "ui/FontRecord.h"

namespace
{
    // Takes the next emoticon, or the text before it.
    std::u16string_view TakePiece(std::u16string_view& rest, bool& isImage)
    {
        // `rest` must not be empty, as at least one character is taken. With a code in the middle
        // of "ab<code>c", three calls give "ab", the code and "c".
        isImage = EmoticonFrames::IsCode(rest);
        size_t length = isImage ? EmoticonFrames::kCodeLength : 1;
        while (!isImage && length < rest.size() && !EmoticonFrames::IsCode(rest.substr(length)))
            length++;
        const std::u16string_view piece = rest.substr(0, length);
        rest.remove_prefix(length);
        return piece;
    }
}

int32_t RichTextWidth(const platform::Font& font, std::u16string_view text, int32_t imageSize)
{
    int32_t width = 0;
    for (bool isImage; !text.empty();)
    {
        const std::u16string_view piece = TakePiece(text, isImage);
        // The x position behind the last character is the width of the piece.
        width += isImage ? imageSize : font.XAt(piece, int32_t(piece.size()));
    }
    return width;
}

void DrawRichText(CDUIDialog& dialog, const CDUIElement& textElement, CDUIElement& imageElement,
    std::u16string_view text, Rect rect, int32_t imageSize, const TextEffect& effect, int32_t order)
{
    const FontRecord* const font = dialog.GetFont(textElement.font);
    CDUIDialogResourceManager* const manager = dialog.GetResourceManager();
    if (!font || !manager)
        return;
    // Pieces that would start at or beyond the right edge are left out, but an emoticon that
    // starts before it keeps its full size.
    for (bool isImage; !text.empty() && rect.left < rect.right;)
    {
        const std::u16string_view piece = TakePiece(text, isImage);
        if (!isImage)
        {
            dialog.DrawText(piece, textElement, rect, &effect);
            rect.left += font->font->XAt(piece, int32_t(piece.size()));
            continue;
        }
        EmoticonFrames image;
        image.Set(manager, piece);
        if (image.Show(*manager, imageElement))
            dialog.DrawSharedSprite(
                order, imageElement, { rect.left, rect.top, rect.left + imageSize, rect.top + imageSize });
        // The place is used up even when the picture could not be shown, so the text behind it
        // does not shift.
        rect.left += imageSize;
    }
}
