/*
 * Fills a read-only edit box with coloured lines, wraps them into rows and finds the link under a
 * click. AppendChatMessage puts speaker and server before the text, and the plain and the rich way
 * both end in Append, which writes the characters to buffer and their layout to lines. These two
 * must stay in step, as first and count of a row are places in buffer; DropOldLines therefore
 * shortens both. ClickLink stores what was hit before it raises the event, and GetClickedLink
 * hands it out afterwards.
 */
#include "base/OneLine.h"
#include "core/Format.h"
#include "game/cltClient.h"
#include "game/common/UIColorTable.h"
#include "game/world/cltServerList.h"
#include "platform/Font.h"
#include "platform/LineBreaks.h"
#include "ui/CDUIDialog.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIEditBox.h"
#include "ui/EmoticonFrames.h"
#include "ui/RichText.h"

#include <algorithm>
#include <utility>

namespace
{
    // Rows are wrapped and clicks measured with this width, so it has to equal the size that the
    // drawing code uses for images.
    constexpr int32_t kImageSize = 30;
    constexpr int32_t kHangingIndent = 12; // no row that goes on looks like somebody who speaks
    constexpr int32_t kLoudspeaker = 28;   // chat kind that names the speaker's server

    // An empty result means that no server is to be shown, either because the message does not
    // call for one or because the list does not know its number.
    std::u16string ServerName(const ChatMessage& message)
    {
        const bool named =
            message.kind == kLoudspeaker || (message.serverId && pclClient->HasServerAttribute(kServerSeveralServers));
        WorldRecord world;
        return named && pclClient->GetServerList().FindServer(message.serverId, world) ? std::u16string(world.name)
                                                                                       : std::u16string();
    }
}

bool CDUIEditBox::AppendChatMessage(const ChatMessage& message, const EditLink* link)
{
    std::u16string line = message.text;
    if (!message.speaker.empty())
    {
        const std::u16string server = ServerName(message);
        // A message without a speaker skips this step and keeps its text as it came. The places in
        // a link are applied to the finished line, so they must count the prefix: in "[A] : hi"
        // the h is at 6.
        line = OneLine(server.empty() ? Format(u"[%s] : %s", message.speaker, message.text)
                                      : Format(u"[%s][%s] : %s", server, message.speaker, message.text));
    }
    const Color color = GetColorByIndex(message.colorIndex);
    return mode & kRich ? AppendRichText(line.c_str(), color, link, kHangingIndent)
                        : AppendText(line.c_str(), color, link, kHangingIndent);
}

bool CDUIEditBox::AppendText(const char16_t* text, Color color, const EditLink* link, int32_t indent)
{
    return text && Append(text, color, link, false, indent);
}

bool CDUIEditBox::AppendRichText(const char16_t* text, Color color, const EditLink* link, int32_t indent)
{
    if (!text)
        return false;
    std::u16string coded = text;
    // Tokens are replaced in place, so there must be room to grow: 10 characters get 257 places,
    // 200 get 401. The unused ones are zero, which is why c_str() is passed on below and not the
    // string with its full size.
    coded.resize(std::max<size_t>(coded.size() * 2, 256) + 1);
    if (dialog && dialog->GetResourceManager())
        dialog->GetResourceManager()->ReplaceEmoticonTokens(coded.data(), int32_t(coded.size()));
    return Append(coded.c_str(), color, link, true, indent);
}

// A new line breaks before the word that does not fit, or, in a longer word, before the character.
bool CDUIEditBox::Append(std::u16string_view marked, Color color, const EditLink* link, bool rich, int32_t indent)
{
    const platform::Font* const font = GetFont();
    std::vector<ColourChange> changes;
    const std::u16string text = TakeColourMarks(marked, &changes);
    // This tests the text without its colour marks, so a line made of marks alone is refused too.
    if (!IsReadOnly() || (mode & kDigits) || text.empty() || !font)
        return false;

    if (!(mode & kMultiLine)) // nothing wraps there
    {
        const bool hasImage =
            rich && std::ranges::any_of(text, [&](const char16_t& c)
                        { return EmoticonFrames::IsCode(std::u16string_view(text).substr(size_t(&c - text.data()))); });
        // The changes count from the start of the new text, which is not the start of the row once
        // older text stands before it.
        if (GetLength() > 0)
            changes.clear();
        if (!buffer.InsertString(GetLength(), text))
            return false;
        lines.assign(1, { 0, GetLength(), color, {}, hasImage, 0, std::move(changes) });
        return true;
    }

    const int32_t oldCount = GetLineCount();
    // Measured before anything is added, with two rows of tolerance. Of 20 rows with a page of 8,
    // position 10 follows the new text and position 9 stays where the reader is.
    const bool atEnd = scrollBar.GetPosition() + scrollBar.GetPageSize() >= oldCount - 2;
    const bool first = GetLength() == 0;
    if (!first)
    {
        buffer.InsertString(GetLength(), u"\r\n");
        // The break belongs to the row it ends, so first + count remains the start of the next
        // row.
        lines.back().count += 2;
    }
    else
        lines.clear();

    const int32_t start = GetLength(), available = GetAvailableWidth() - (rich ? kImageSize / 2 : 0);
    if (!buffer.InsertString(start, text))
        return false;
    EditLink whole = link ? *link : EditLink{};
    // Each end is converted by stripping the marks from everything before it and taking the length
    // that is left: place 10 behind marks of 4 characters becomes 6.
    for (int32_t* const end : { &whole.start, &whole.end }) // they were counted with the marks
        *end = int32_t(TakeColourMarks(marked.substr(0, size_t(std::max(*end, 0)))).size());
    // Cuts one row out of the text and rebases colours and link to its start. For a row from 10
    // with 5 characters, changes at 2 and 12 become 0 and 2, and a link from 8 to 14 becomes 0 to
    // 4. The changes must come in ascending order, since a later one that starts before the row
    // replaces the earlier ones.
    const auto add = [&](size_t from, size_t count)
    {
        Line line = { start + int32_t(from), int32_t(count), color, whole, false, from ? indent : 0, {} };
        for (const ColourChange& change : changes)
            if (change.at < from + count)
            {
                if (change.at <= from) // what began in the line above goes on
                    line.changes.clear();
                line.changes.push_back({ std::max(change.at, from) - from, change.colour });
            }
        line.link.start -= int32_t(from);
        line.link.end -= int32_t(from);
        line.link.hasLink = whole.hasLink && line.link.end > 0 && line.link.start < int32_t(count);
        line.link.start = std::max(line.link.start, 0);
        for (size_t i = from; rich && i < from + count; i++)
            line.hasImage |= EmoticonFrames::IsCode(std::u16string_view(text).substr(i, from + count - i));
        lines.push_back(line);
    };

    // The row starts at from, word is the last place where it may break, and x and wordX are the
    // widths up to the current character and up to word.
    size_t from = 0, word = 0;
    int32_t x = 0, wordX = 0;
    for (size_t i = 0; i < text.size();)
    {
        const bool isImage = rich && EmoticonFrames::IsCode(std::u16string_view(text).substr(i));
        const size_t length = isImage ? EmoticonFrames::kCodeLength : 1;
        const int32_t width = isImage ? kImageSize : font->XAt({ &text[i], 1 }, 1);
        if (i > from && !isImage && platform::MayBreakBetween(text[i - 1], text[i]))
        {
            word = i;
            wordX = x;
        }
        if (text[i] == u'\n')
        {
            add(from, i + 1 - from);
            from = word = i + 1;
            x = wordX = 0;
        }
        else if (x + width > available - (from ? indent : 0) && x > 0)
        {
            // With 10 per character and 100 available, "hello world" overflows at d: the row ends
            // after the space at 6, and x falls from 100 to 40 for "worl". The continue then
            // measures d again in the new row. The test x > 0 lets a character wider than the row
            // stand alone instead of looping for ever.
            const size_t breakAt = word > from ? word : i;
            add(from, breakAt - from);
            x = word > from ? x - wordX : 0;
            from = word = breakAt;
            wordX = 0;
            continue;
        }
        else
            x += width;
        i += length;
        if (text[i - 1] == u' ')
        {
            word = i;
            wordX = x;
        }
    }
    add(from, text.size() - from);

    DropOldLines();
    UpdateScroll();
    // This comes last, when surplus rows are gone and UpdateScroll has seen the new count.
    if (atEnd)
        scrollBar.SetTrackPos(GetLineCount());
    return true;
}

// Counts rows, not messages, so a wrapped message can lose its upper part. With 103 rows and a
// limit of 100, the text before row 3 goes, and the view moves up by 3 to keep showing the same
// rows.
void CDUIEditBox::DropOldLines()
{
    const int32_t surplus = GetLineCount() - std::max(maxLines, 1);
    if (surplus <= 0 || !(mode & kMultiLine))
        return;
    const int32_t characters = lines[size_t(surplus)].first;
    buffer.Remove(0, characters);
    lines.erase(lines.begin(), lines.begin() + surplus);
    for (Line& line : lines)
        line.first -= characters;
    scrollBar.Scroll(-surplus);
}

bool CDUIEditBox::ClickLink(Point point, int32_t event)
{
    // Emptied first, so that after a click beside every link GetClickedLink returns false.
    clickedLink.clear();
    const platform::Font* const font = GetFont();
    if (!(mode & kLinks) || !font)
        return false;
    int32_t top = textRect.top;
    // Walks down from the first visible row, adding up heights as Render does, until the point
    // lies above a row's lower edge.
    for (size_t row = size_t(std::max(scrollBar.GetPosition(), 0)); row < lines.size(); row++)
    {
        const Line& line = lines[row];
        top += LineHeight(line);
        if (point.y >= top)
            continue;
        const std::u16string_view text = LineText(line);
        if (!line.link.hasLink)
            return false;
        const size_t from = std::min(size_t(line.link.start), text.size());
        const std::u16string_view part = text.substr(from, size_t(std::max(line.link.end - line.link.start, 0)));
        const int32_t left = textRect.left + IndentOf(line) + RichTextWidth(*font, text.substr(0, from), kImageSize);
        if (point.x < left || point.x >= left + RichTextWidth(*font, part, kImageSize))
            return false;
        // Text and value are copied before the event, because a handler may append lines and so
        // change buffer and lines. Of a link that wraps, this is just the part in the clicked row.
        clickedLink = part;
        clickedValue = line.link.value;
        Raise(event);
        return true;
    }
    return false;
}

// Reading does not use the link up; it stays until the next call of ClickLink. When false is
// returned, value is left untouched.
bool CDUIEditBox::GetClickedLink(char16_t* text, int32_t size, int32_t& value) const
{
    if (clickedLink.empty() || !text || size <= 0)
        return false;
    CopyText(text, size_t(size), clickedLink);
    value = clickedValue;
    return true;
}
