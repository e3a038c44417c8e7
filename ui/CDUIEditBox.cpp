/*
 * Keeps the text of an edit box, breaks it into lines and moves the caret. The buffer holds the
 * characters, each line is a range of them, and caret and anchor are positions in the buffer with
 * the selection between. An edit changes the buffer, then calls Reflow, then PlaceCaret; that
 * order matters, because showing the caret reads the new lines. Read-only boxes are filled through
 * the append methods instead, and Reflow leaves their lines alone.
 */
#include "ui/CDUIEditBox.h"

#include "platform/Clipboard.h"
#include "platform/Font.h"
#include "ui/CDUIDialog.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/FontRecord.h"
#include "ui/UiHost.h"

#include <algorithm>

namespace
{
    constexpr int32_t kEmoticonHeight = 30;
    constexpr int32_t kMaxPasted = 1023;

    bool IsDigit(char16_t character) { return character >= u'0' && character <= u'9'; }
}

CDUIEditBox::CDUIEditBox(CDUIDialog* dialog, int32_t type) : CDUIControl(dialog, type), lines(1), scrollBar(dialog)
{
    scrollBar.SetOwner(this);
}

// --- Text ---

void CDUIEditBox::SetText(const char16_t* text, bool selectAll)
{
    if (!text)
        return;
    // Null text has left the box untouched by now, while empty text clears it.
    ClearText();
    if (!*text)
        return;
    if (IsReadOnly())
    {
        mode& kRich ? AppendRichText(text, textColor) : AppendText(text, textColor);
        return;
    }
    // Text set by the program is cut to the buffer's limit only; maxLength and the digits rule
    // bind what is typed or inserted.
    buffer.SetText(std::u16string_view(text).substr(0, CDUITextBuffer::kMaxLength));
    Reflow();
    PlaceCaret(GetLength(), false);
    // The caret stands at the end, so an anchor at 0 selects everything.
    if (selectAll)
        anchor = 0;
}

void CDUIEditBox::ReplaceText(const char16_t* text, int32_t caretDelta, bool selectAll)
{
    // Taken before SetText, which resets the caret. With the caret at 5 and a delta of -2 it
    // returns to 3, or to the end of a shorter text.
    const int32_t kept = caret + caretDelta;
    SetText(text, selectAll);
    if (!selectAll)
        PlaceCaret(kept, false);
}

void CDUIEditBox::ClearText()
{
    buffer.Clear();
    composition = {};
    // One empty line remains, since the caret code indexes the lines without asking whether there
    // are any.
    lines.assign(1, {});
    caret = anchor = scrollX = 0;
    clickedLink.clear();
    UpdateScroll();
}

bool CDUIEditBox::InsertText(const char16_t* text, bool atEnd)
{
    if (!text || IsReadOnly())
        return false;
    std::u16string_view added = text;
    // One forbidden character refuses the whole text, whereas text that is too long is merely cut
    // below.
    if (!std::all_of(added.begin(), added.end(), [&](char16_t c) { return IsAllowed(c); }))
        return false;
    // With a maxLength of 10 and 8 characters present, "abcd" goes in as "ab".
    added = added.substr(0, size_t(std::max(maxLength - GetLength(), 0)));
    const int32_t place = atEnd ? GetLength() : caret;
    if (!buffer.InsertString(place, added))
        return false;
    Reflow();
    PlaceCaret(place + int32_t(added.size()), false);
    return true;
}

bool CDUIEditBox::IsLineLimitReached() const { return (mode & kMultiLine) && GetLineCount() >= maxLines; }

void CDUIEditBox::RemoveRange(int32_t from, int32_t to)
{
    buffer.Remove(from, to - from);
    Reflow();
    PlaceCaret(from, false);
}

void CDUIEditBox::DeleteSelection()
{
    if (caret != anchor && !IsReadOnly())
        RemoveRange(std::min(caret, anchor), std::max(caret, anchor));
}

void CDUIEditBox::CopyToClipboard()
{
    if (caret == anchor || (mode & (kPassword | kNoClipboard)))
        return;
    const auto [from, to] = std::minmax(caret, anchor);
    platform::SetClipboardText(std::u16string_view(buffer.GetText()).substr(size_t(from), size_t(to - from)));
}

void CDUIEditBox::PasteFromClipboard()
{
    if (IsReadOnly() || (mode & kNoClipboard))
        return;
    DeleteSelection();
    // The cut comes before the filter, so characters left out later still count towards the limit.
    std::u16string text = platform::ClipboardText().substr(0, kMaxPasted);
    // What could not be typed is left out.
    std::erase_if(text, [&](char16_t c)
        { return !IsAllowed(c) || (c < u' ' && !((c == u'\n' || c == u'\r') && (mode & kMultiLine))); });
    InsertText(text.c_str(), false);
    if (!(mode & kMultiLine) || GetLineCount() <= maxLines)
        return;
    // With maxLines at 3, lines[3] is the fourth line, and the text goes from its first character
    // on.
    buffer.Remove(lines[size_t(maxLines)].first, GetLength());
    Reflow();
    PlaceCaret(std::min(caret, GetLength()), false);
}

// --- Settings ---

void CDUIEditBox::SetMode(uint32_t bits, bool on)
{
    mode = on ? mode | bits : mode & ~bits;
    UpdateRects();
}

void CDUIEditBox::SetLineSpacing(int32_t pixels)
{
    lineSpacing = pixels;
    UpdateRects();
}

int32_t CDUIEditBox::OnInit() { return dialog->InitControl(&scrollBar) ? 0 : -1; }

bool CDUIEditBox::CanHaveFocus() const { return visible && enabled; }

// --- Layout ---

const platform::Font* CDUIEditBox::GetFont() const
{
    // The font comes from the first element; without a dialog, elements or a font record the
    // result is null, and callers must test for it.
    const FontRecord* const font = dialog && !elements.empty() ? dialog->GetFont(elements[0].font) : nullptr;
    return font ? font->font : nullptr;
}

void CDUIEditBox::UpdateRects()
{
    CDUIControl::UpdateRects();
    constexpr int32_t border = 1, inset = 2;
    textRect = boundingBox;
    if (mode & kMultiLine)
    {
        const bool left = HasOptionFlag(OBJ_OPTION_LEFTSCROLL);
        (left ? textRect.left : textRect.right) += left ? scrollBarWidth : -scrollBarWidth;
        scrollBar.SetLocationAndSize(
            left ? boundingBox.left : boundingBox.right - scrollBarWidth, boundingBox.top, scrollBarWidth, height);
    }
    // Border and inset take 3 pixels on each side: a multi-line box 200 wide with a bar of 14
    // keeps 180 for text.
    textRect = { textRect.left + border + inset, textRect.top + border + inset, textRect.right - border - inset,
        textRect.bottom - border - inset };
    if (const platform::Font* const font = GetFont())
        lineHeight = font->Height() + lineSpacing;
    // The lines still fit the old width after this; the flag only notes that Reflow is due.
    reflowPending = true;
    UpdateScroll();
}

std::u16string_view CDUIEditBox::LineText(const Line& line) const
{
    std::u16string_view text = std::u16string_view(buffer.GetText()).substr(size_t(line.first), size_t(line.count));
    // Only the view is shortened. The line's count keeps its break, so the ranges stay joined
    // without gaps.
    while (!text.empty() && (text.back() == u'\n' || text.back() == u'\r'))
        text.remove_suffix(1);
    return text;
}

int32_t CDUIEditBox::LineHeight(const Line& line) const
{
    return line.hasImage ? std::max(lineHeight, kEmoticonHeight) : lineHeight;
}

int32_t CDUIEditBox::GetAvailableWidth() const { return textRect.Width(); }

// Lines of what the player types: they break at every line break, and before the character that does not fit.
void CDUIEditBox::Reflow()
{
    reflowPending = false;
    const platform::Font* const font = GetFont();
    // A one-line box, or one without a font to measure with, holds its whole text as a single
    // line.
    if (IsReadOnly() || !(mode & kMultiLine) || !font)
    {
        if (!IsReadOnly())
            lines.assign(1, { .first = 0, .count = GetLength(), .color = textColor });
        return;
    }
    const std::u16string& text = buffer.GetText();
    lines.assign(1, { .color = textColor });
    int32_t x = 0;
    for (int32_t i = 0; i < GetLength(); i++)
    {
        const char16_t character = text[size_t(i)];
        const bool isBreak = character == u'\n' || character == u'\r';
        const int32_t width = isBreak ? 0 : font->XAt({ &character, 1 }, 1);
        // At a width of 180 and 13 pixels a character, 13 fit (169) and the next would reach 182,
        // so it opens a line. Testing x keeps a character wider than the box from leaving an empty
        // line before it.
        if (x + width > GetAvailableWidth() && x > 0)
        {
            lines.push_back({ .first = i, .color = textColor });
            x = 0;
        }
        lines.back().count++;
        x += width;
        // Only \n opens a line; \r has no width and stays on its line, so \r\n breaks once. A \n
        // at the end leaves an empty last line for the caret.
        if (character == u'\n')
        {
            lines.push_back({ .first = i + 1, .color = textColor });
            x = 0;
        }
    }
    UpdateScroll();
}

void CDUIEditBox::UpdateScroll()
{
    // The line height is a divisor below, so it must be above zero.
    if (!(mode & kMultiLine) || lineHeight <= 0)
        return;
    int32_t total = 0;
    for (const Line& line : lines)
        total += LineHeight(line);
    scrollNeeded = total > textRect.Height() && GetLineCount() > 1;

    // A page is what fits from the end upward: lines with emoticons are taller.
    int32_t page = 0, room = textRect.Height();
    // With 50 pixels of room and heights 13, 30 and 13 from the end upward, 37 and 7 remain, then
    // -6 ends the loop with a page of 2.
    for (size_t i = lines.size(); i > 0 && (room -= LineHeight(lines[i - 1])) >= 0; i--)
        page++;
    scrollBar.SetPageSize(std::max(scrollNeeded ? page : textRect.Height() / lineHeight, 1));
    scrollBar.SetTrackRange(0, GetLineCount());
}

// A place between two wrapped lines belongs to the second.
int32_t CDUIEditBox::LineOf(int32_t index) const
{
    int32_t line = 0;
    while (line + 1 < GetLineCount() && lines[size_t(line) + 1].first <= index)
        line++;
    return line;
}

int32_t CDUIEditBox::XOf(std::u16string_view text, int32_t index) const
{
    const platform::Font* const font = GetFont();
    if (!font)
        return 0;
    // A password is measured in stars, so its characters' widths do not show. Otherwise the index
    // is held to the visible text, as a position behind the line break has no width of its own.
    return mode & kPassword ? font->XAt(u"*", 1) * index : font->XAt(text, std::min(index, int32_t(text.size())));
}

int32_t CDUIEditBox::XOfCaret() const
{
    const Line& line = lines[size_t(LineOf(caret))];
    return XOf(LineText(line), caret - line.first);
}

int32_t CDUIEditBox::IndentOf(const Line& line) const
{
    constexpr int32_t caretWidth = 2;
    const uint32_t format = GetTextPrintOption() & (DT_CENTER | DT_RIGHT);
    if (!format || line.hasImage)
        return line.indent;
    const std::u16string_view text = LineText(line);
    // Text still being composed takes up space too, so a centred or right-aligned line shifts
    // while it grows.
    const int32_t composed = hasFocus ? XOf(composition.text, int32_t(composition.text.size())) : 0;
    // A width of 100 and a text of 38 leave 60 beside the caret's 2: the indent is 30 when centred
    // and 60 when right-aligned.
    const int32_t spare = std::max(textRect.Width() - caretWidth - XOf(text, int32_t(text.size())) - composed, 0);
    return format & DT_CENTER ? spare / 2 : spare;
}

int32_t CDUIEditBox::GetCaretX() const
{
    return lines.empty()
               ? 0
               : textRect.left + IndentOf(lines[size_t(LineOf(caret))]) + XOfCaret() - scrollX - boundingBox.left;
}

int32_t CDUIEditBox::IndexAt(Point point) const
{
    const platform::Font* const font = GetFont();
    if (!font)
        return 0;
    const int32_t step = std::max(lineHeight, 1), down = std::max(point.y - textRect.top, 0) / step;
    // A point above the text counts as the first visible row, and one below the last line as that
    // line.
    const int32_t row = mode & kMultiLine ? std::min(scrollBar.GetPosition() + down, GetLineCount() - 1) : 0;
    const Line& line = lines[size_t(std::max(row, 0))];
    const std::u16string_view text = LineText(line);
    const int32_t x = point.x - textRect.left - IndentOf(line) + scrollX;
    if (mode & kPassword)
    {
        const int32_t star = std::max(font->XAt(u"*", 1), 1);
        // Rounds to the nearer edge of a star: at 8 pixels each, 11 gives 1 and 12 gives 2.
        return std::clamp((x + star / 2) / star, 0, GetLength());
    }
    bool rightHalf = false;
    const int32_t index = font->IndexAt(text, x, &rightHalf);
    // The right half of a character puts the caret behind it, but never past the visible text into
    // the line break.
    return line.first + std::min(index + (rightHalf && index < int32_t(text.size())), int32_t(text.size()));
}

void CDUIEditBox::ShowCaret()
{
    // Each showing starts the blink anew.
    blinkStart = ui::Clock();
    if (IsReadOnly())
        return;
    if (mode & kMultiLine)
        return scrollBar.ShowItem(LineOf(caret));
    const int32_t x = XOfCaret(), right = textRect.Width() - 2;
    // Scrolls no further than needed: with right at 100, a caret at 130 moves scrollX from 0 to
    // 30, and one at 20 then brings it back to 20.
    scrollX = std::clamp(scrollX, std::max(x - right, 0), x);
}

// --- Editing ---

bool CDUIEditBox::IsAllowed(char16_t character) const { return !(mode & kDigits) || IsDigit(character); }

bool CDUIEditBox::HasRoom() const
{
    if (GetLength() >= maxLength || GetLength() >= CDUITextBuffer::kMaxLength)
        return false;
    if (!IsLineLimitReached())
        return true;
    // On the last permitted line, a margin of one line height must stay free: at a width of 180
    // and a height of 13 the text may measure at most 166.
    const std::u16string_view last = LineText(lines.back());
    return XOf(last, int32_t(last.size())) < GetAvailableWidth() - lineHeight;
}

void CDUIEditBox::PlaceCaret(int32_t index, bool select)
{
    const std::u16string& text = buffer.GetText();
    index = std::clamp(index, 0, GetLength());
    // Never between the two halves of a line break or of a rare character.
    const auto isWithin = [&](char16_t first, char16_t second)
    { return (first == u'\r' && second == u'\n') || (first >> 10 == 0x36 && second >> 10 == 0x37); };
    // The step goes on in the direction of travel: in "a\r\nb" a move from 1 to 2 lands on 3, and
    // one from 3 to 2 lands on 1. Stepping back each time would hold the caret in front of the
    // pair.
    if (index > 0 && index < GetLength() && isWithin(text[size_t(index) - 1], text[size_t(index)]))
        index += index > caret ? 1 : -1;
    caret = index;
    // When selecting, the anchor stays put and the selection stretches to the caret.
    if (!select)
        anchor = caret;
    ShowCaret();
}

void CDUIEditBox::Changed()
{
    // The lines must be up to date by now; nothing is laid out here.
    ShowCaret();
    Raise(EVENT_DUI_EDITBOX_CHANGE);
}

bool CDUIEditBox::TypeCharacter(char16_t character)
{
    // Read-only boxes report the character as handled; false means it was refused.
    if (IsReadOnly())
        return true;
    DeleteSelection();
    // The lower limit lasts: maxLength is not raised again here.
    if (mode & kDigits)
        maxLength = std::min(maxLength, 20);
    // Overwriting inside the text needs no room, as the length stays the same. The change is
    // announced even on refusal, since the selection may already be gone.
    if (!IsAllowed(character) || (!HasRoom() && (insertMode || caret == GetLength())))
    {
        Changed();
        return false;
    }
    if (insertMode || caret == GetLength())
        buffer.InsertChar(caret, character);
    else
        buffer.At(caret) = character;
    Reflow();
    PlaceCaret(caret + 1, false);
    Changed();
    return true;
}
