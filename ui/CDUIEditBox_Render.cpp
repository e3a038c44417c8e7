/*
 * Draws the edit box from back to front: frame, rows of text, caret or composition, the language
 * mark and last the scroll bar. Render walks the visible rows and leaves each to DrawLine, with
 * GetSelected and DrawSelected adding the selection around it. Nearly all text goes through
 * elements[0], whose format is exchanged for the call and put back afterwards, while its font
 * colour is set anew where it matters. Horizontal places are shifted by scrollX, so text,
 * selection and caret have to subtract it alike.
 */
#include "game/common/Language.h"
#include "platform/Font.h"
#include "platform/Window.h"
#include "ui/CDUIDialog.h"
#include "ui/CDUIEditBox.h"
#include "ui/RichText.h"
#include "ui/UiHost.h"

#include <algorithm>
#include <utility>

namespace
{
    constexpr Color kSelectionColor = 0x7FC89C5C, kSelectedTextColor = 0xFFFFFFFF, kCaretColor = 0xFFFFFFFF,
                    kCompositionColor = 0xFFC8C8FF;
    // Elements 0 to 8 are the frame, and the emoticons follow as the tenth. The image size must
    // match the one used for wrapping and for clicks.
    constexpr int32_t kFrameParts = 9, kEmoticonElement = 9, kImageSize = 30;
}

void CDUIEditBox::Render(float elapsed, int32_t order)
{
    // The code below uses elements[0] without asking again, so an empty list has to stop here.
    if (!visible || elements.empty())
        return;
    // Rows must be up to date before LineOf and the loop below read them.
    if (reflowPending)
        Reflow();
    DrawFrame(elapsed, order);

    int32_t top = textRect.top;
    const int32_t caretRow = LineOf(caret);
    const bool typing = hasFocus && !IsReadOnly();
    const int32_t first = mode & kMultiLine ? std::max(scrollBar.GetPosition(), 0) : 0;
    for (int32_t row = first; row < GetLineCount(); row++)
    {
        const Line& line = lines[size_t(row)];
        // A box of one line gives its row the whole height of the text area, so that its text can
        // be centred.
        const int32_t size = mode & kMultiLine ? LineHeight(line) : textRect.Height();
        if (top + size > textRect.bottom && row > first) // one is there also where the edition's font is too high
            break;
        const int32_t begin = textRect.left + IndentOf(line);
        const Rect rect = { begin, top, textRect.right, top + size };
        if (!(mode & kHideText))
        {
            // The ground goes under the row and the chosen characters are drawn again over it,
            // hence the two tests around DrawLine.
            const Rect selected = GetSelected(line, rect);
            const bool isSelected = selected.left < selected.right;
            if (isSelected)
                dialog->DrawRect(selected, kSelectionColor);
            DrawLine(line, rect, order);
            if (isSelected)
                DrawSelected(line, rect, selected);
        }
        // Outside the test for kHideText, so the caret shows even where the text does not.
        if (typing && row == caretRow)
        {
            const int32_t left = begin + XOfCaret() - scrollX;
            // A row can be higher than plain text, for instance with images: at a size of 30 and a
            // lineHeight of 14 the caret starts 8 below the top.
            const int32_t middle = top + (size - lineHeight) / 2;
            if (composition.text.empty())
                DrawCaret(left, middle);
            else
                DrawComposition(left, middle);
        }
        top += size;
    }
    if (typing && refusesMethod)
    {
        const uint32_t format = std::exchange(elements[0].textFormat, DT_RIGHT | DT_VCENTER | DT_SINGLELINE);
        dialog->DrawText(LanguageMark(), elements[0], textRect);
        elements[0].textFormat = format;
    }
    if (scrollNeeded)
        scrollBar.Render(elapsed, order);
}

// A folder other than the three named ones gets the last mark.
const char16_t* CDUIEditBox::LanguageMark()
{
    const std::u16string_view language = GetLanguageFolder();
    return language == u"chn" ? u"简" : language == u"twn" ? u"繁" : language == u"jpn" ? u"あ" : u"가";
}

// The inner area and the eight parts around it.
void CDUIEditBox::DrawFrame(float elapsed, int32_t order)
{
    if (IsSkinned())
        return DrawFace(0, DUI_STATE_NORMAL, elapsed, 0.7f, boundingBox, order);
    const Rect& box = boundingBox;
    const int32_t xs[] = { box.left, box.left + 1, box.right - 1, box.right };
    const int32_t ys[] = { box.top, box.top + 1, box.bottom - 1, box.bottom };
    // Gives the cell in a grid of three by three for each element, counted row by row. Element 0
    // is cell 4, the middle; element 5 is column 2 of row 1, the right edge. In a box from 0 to
    // 100 that edge spans 99 to 100.
    constexpr int32_t cells[kFrameParts] = { 4, 0, 1, 2, 3, 5, 6, 7, 8 };
    for (size_t i = 0; i < std::min<size_t>(kFrameParts, elements.size()); i++)
    {
        if (!HasTexture(elements[i]))
            continue;
        const int32_t column = cells[i] % 3, row = cells[i] / 3;
        elements[i].textureColor.Blend(DUI_STATE_NORMAL, elapsed);
        dialog->DrawSprite(order, elements[i], { xs[column], ys[row], xs[column + 1], ys[row + 1] });
    }
}

void CDUIEditBox::DrawLine(const Line& line, Rect rect, int32_t order)
{
    CDUIElement& element = elements[0];
    // Just a read-only box with several lines shows the colour stored with its row; otherwise the
    // box's own colour applies.
    element.fontColor.SetCurrent(IsReadOnly() && (mode & kMultiLine) ? line.color : textColor);
    const uint32_t format =
        std::exchange(element.textFormat, DT_SINGLELINE | (mode & kMultiLine ? DT_TOP : DT_VCENTER));
    std::u16string_view text = LineText(line);
    // One star per character keeps the places of caret and selection valid. The string is declared
    // outside the test because text becomes a view of it and is used to the end of the method.
    const std::u16string stars(mode & kPassword ? text.size() : 0, u'*');
    if (mode & kPassword)
        text = stars;
    if (!composition.text.empty() && hasFocus && caret >= line.first && caret <= line.first + line.count)
    {
        // The text behind the caret makes room for what is being composed.
        const size_t before = std::min(size_t(caret - line.first), text.size());
        const int32_t left = rect.left - scrollX, split = left + XOf(text, int32_t(before));
        dialog->DrawText(text.substr(0, before), element, { left, rect.top, rect.right, rect.bottom }, &textEffect);
        // With "abcd", the caret at 2 and a composition 20 wide, "cd" starts 20 to the right of
        // its usual place, and DrawComposition fills the gap.
        const int32_t moved = split + XOf(composition.text, int32_t(composition.text.size()));
        dialog->DrawText(text.substr(before), element, { moved, rect.top, rect.right, rect.bottom }, &textEffect);
    }
    else
        DrawColours(line, text, rect, order);
    element.textFormat = format;
}

// Draws one piece more than there are changes. Piece 0 has the colour that DrawLine set, and the
// colour for the next piece is set after each one. With changes at 0 and 6 in ten characters the
// pieces are empty, 0 to 6 and 6 to 10. The changes must ascend, since end - from is unsigned.
void CDUIEditBox::DrawColours(const Line& line, std::u16string_view text, Rect rect, int32_t order)
{
    CDUIElement& element = elements[0];
    const bool hasImage = line.hasImage && elements.size() > size_t(kEmoticonElement);
    for (size_t from = 0, i = 0; i <= line.changes.size(); i++)
    {
        // A change can lie behind the visible text, as the row's count includes the line break, so
        // its place is cut to the text.
        const size_t end = i < line.changes.size() ? std::min(line.changes[i].at, text.size()) : text.size();
        const std::u16string_view part = text.substr(from, end - from);
        from = end;
        if (!part.empty() && hasImage)
            DrawRichText(*dialog, element, elements[kEmoticonElement], part, rect, kImageSize, textEffect, order);
        else if (!part.empty())
        {
            // Scrolled text starts left of the rectangle and would be drawn over the frame without
            // the clip.
            dialog->SetClip(&rect);
            dialog->DrawText(part, element, { rect.left - scrollX, rect.top, rect.right, rect.bottom }, &textEffect);
            dialog->SetClip(nullptr);
        }
        if (i == line.changes.size())
            return;
        // rect is this method's own copy, so moving its left edge on to the next piece does not
        // affect the caller.
        rect.left += hasImage ? RichTextWidth(*GetFont(), part, kImageSize) : XOf(part, int32_t(part.size()));
        // A change without a colour returns to that of the row.
        element.fontColor.SetCurrent(line.changes[i].colour.value_or(line.color));
    }
}

// Cuts the selection to this row: caret 12 and anchor 4 give characters 0 to 2 in a row that
// starts at 10. The result is empty, with left not below right, if nothing of the row is chosen or
// the box is read-only.
Rect CDUIEditBox::GetSelected(const Line& line, const Rect& rect) const
{
    const auto [from, to] = std::minmax(caret, anchor);
    const std::u16string_view text = LineText(line);
    const int32_t first = std::max(from - line.first, 0), last = std::min(to - line.first, line.count);
    if (first >= last || IsReadOnly())
        return {};
    const int32_t left = rect.left - scrollX;
    return { std::max(left + XOf(text, first), rect.left), rect.top, std::min(left + XOf(text, last), rect.right),
        rect.bottom };
}

// The chosen characters once more, on their ground.
void CDUIEditBox::DrawSelected(const Line& line, const Rect& rect, const Rect& selected)
{
    CDUIElement& element = elements[0];
    const std::u16string text(LineText(line)), stars(text.size(), u'*');
    element.fontColor.SetCurrent(kSelectedTextColor);
    const uint32_t format =
        std::exchange(element.textFormat, DT_SINGLELINE | (mode & kMultiLine ? DT_TOP : DT_VCENTER));
    // The whole row is drawn and the clip lets through the chosen part, so the characters land
    // exactly on those drawn before.
    dialog->SetClip(&selected);
    dialog->DrawText(mode & kPassword ? stars : text, element,
        { rect.left - scrollX, rect.top, rect.right, rect.bottom }, &textEffect);
    dialog->SetClip(nullptr);
    element.textFormat = format;
}

void CDUIEditBox::DrawCaret(int32_t left, int32_t top)
{
    const uint32_t half = platform::CaretBlinkMs();
    // With a half period of 500 the caret shows from 0 to 499 and is hidden from 500 to 999. A
    // period of 0 means no blinking and must not reach the division.
    if (half && (ui::Clock() - blinkStart) / half % 2)
        return;
    int32_t wide = 2;
    // When overwriting, the caret covers the character that the next one replaces, but is never
    // narrower than 2.
    if (!insertMode && caret < GetLength())
        wide = std::max(XOf(std::u16string_view(buffer.GetText()).substr(size_t(caret), 1), 1), 2);
    dialog->DrawRect({ left, top, left + wide, top + lineHeight }, kCaretColor);
}

void CDUIEditBox::DrawComposition(int32_t left, int32_t top)
{
    CDUIElement& element = elements[0];
    const int32_t size = XOf(composition.text, int32_t(composition.text.size()));
    element.fontColor.SetCurrent(kCompositionColor);
    const uint32_t format = std::exchange(element.textFormat, DT_SINGLELINE);
    dialog->DrawText(composition.text, element, { left, top, left + size + 1, top + lineHeight }, &textEffect);
    element.textFormat = format;
    dialog->DrawRect({ left, top + lineHeight - 1, left + size, top + lineHeight }, kCompositionColor);
    // The place inside the composition has a caret of its own, which does not blink.
    const int32_t at = left + XOf(composition.text, composition.caret);
    dialog->DrawRect({ at, top, at + 2, top + lineHeight }, kCaretColor);
}
