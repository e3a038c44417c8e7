/*
 * Takes in short texts and draws them over the game until they age out. Both text setters feed
 * AddLine, which cuts a text into lines and splits each into runs of letters and emoticons.
 * ShowLines drops the lines that are too old, ShowLine works out place and opacity, and DrawLine
 * paints panel, icons and letters; status and time line go straight to DrawLine. The messages'
 * height reaches the guild fight's lines through a variable that both instances share.
 */
#include "present/cltTextMotion.h"

#include "base/NProfiler.h"
#include "game/cltClient.h"
#include "game/common/LineColour.h"
#include "game/common/Texts.h"
#include "game/common/UIColorTable.h"
#include "platform/Canvas.h"
#include "platform/Clock.h"
#include "present/NGameImageConverter.h"
#include "present/ScreenSpace.h"
#include "present/cltD3DFontManager.h"

#include <algorithm>

namespace
{
    constexpr size_t kMaxLines = 5, kMaxText = 255;
    // Fading has its own span, apart from lineLife: with a life of 8000 ms a line is invisible for
    // its last 3000 but still takes up its row.
    constexpr float kFadeMs = 5000;
    constexpr int32_t kIconWidth = 15, kPanelEdge = 9;
    // The panel is lower than the letters.
    constexpr uint32_t kLineFormat =
        platform::kTextCentre | platform::kTextMiddle | platform::kTextOneLine | platform::kTextUnclipped;

    // Codes 0 to 4 choose from the table; any other, such as -1 or 5, gives plain 0 whatever the
    // alpha.
    Color LineColor(int32_t code, float alpha)
    {
        constexpr Color colors[] = { 0xFFFFFF, 0xFF4242, 0xE1D45B, 0x2AFF70, 0x82FF41 };
        return code >= 0 && size_t(code) < std::size(colors) ? WithAlpha(colors[code], alpha) : 0;
    }

    // Drops what stands from a "<" to the next ">": "a<x>b <3" becomes "ab <3", as no ">" follows
    // the second one.
    std::u16string WithoutTags(std::u16string_view text)
    {
        std::u16string plain;
        for (size_t at = 0; at < text.size(); at++)
            if (const size_t end = text[at] == u'<' ? text.find(u'>', at) : text.npos; end != text.npos)
                at = end;
            else // also the "<" of a heart
                plain += text[at];
        return plain;
    }
}

cltTextMotion::cltTextMotion() : panel(LoadScreenPicture(u"NGImg/TextMotion_BG_9X9.tga")) {}

cltTextMotion::~cltTextMotion() = default;

// The view points into the stored line and must not be kept once that line is pushed out or
// expires.
std::u16string_view cltTextMotion::GetLine(int32_t index) const
{
    return index >= 0 && size_t(index) < lines.size() ? lines[size_t(index)].text : std::u16string_view();
}

// --- Adding ----------------------------------------------------------------------------------------------------------

void cltTextMotion::SetLineforText(const char16_t* text, int32_t colour, bool show)
{
    if (!text)
        return;
    char16_t filtered[kMaxText + 1];
    CopyText(filtered, std::size(filtered), text);
    pclClient->ReplaceFilteredWords(filtered, int32_t(std::size(filtered)));
    AddLine(filtered, colour);
    // One flag covers the whole queue: false also hides the lines already there, and hidden lines
    // are not dropped for age.
    showLines = show;
}

void cltTextMotion::SetLineforTextDirect(const char16_t* text, int32_t colour, bool show)
{
    // Nothing is filtered here, and a text of more than 255 units is refused whole, not cut.
    if (!text || std::u16string_view(text).size() > kMaxText)
        return;
    AddLine(text, colour);
    showGuildFight = show;
}

void cltTextMotion::AddLine(std::u16string text, int32_t colour)
{
    for (std::u16string_view rest = text; !rest.empty();)
    {
        const size_t end = rest.find(u"\r\n");
        // A break with nothing behind it starts no further line: "A\r\nB" gives two lines, "A\r\n"
        // one.
        const bool another = end != rest.npos && end + 2 < rest.size();
        // Room is made before adding, so a text of seven lines leaves its last five.
        if (lines.size() == kMaxLines)
            lines.pop_front();
        auto& line = lines.emplace_back();
        line.text = WithoutTags(rest.substr(0, another ? end : rest.npos));
        // Segments hold positions in line.text, so they are made after the tags are gone and must
        // be made anew whenever the text changes.
        line.segments = SplitEmoticons(line.text);
        line.start = GetPresentClock();
        line.colour = colour;
        rest = another ? rest.substr(end + 2) : std::u16string_view();
    }
}

void cltTextMotion::SetLineStyle(uint8_t fontSlot, uint32_t lifeMs)
{
    olderFont = fontSlot;
    lineLife = lifeMs;
}

void cltTextMotion::SetLine(Line& line, const char16_t* text)
{
    // Emptying first also clears isSet, which is how a null text removes the line.
    line = {};
    if (!text)
        return;
    line.text = std::u16string_view(text).substr(0, kMaxText);
    line.segments = SplitEmoticons(line.text);
    line.isSet = true;
}

void cltTextMotion::SetVillageGuild(const char16_t* text, int32_t value)
{
    banner = {};
    if (!text)
        return;
    constexpr int16_t kFont = 15;
    Rect size;
    GetScreenFonts().CalcTextRect(&size, text, -1, 0, kFont);
    const int32_t width = size.Width(), x = (GetScreenSize().width - width) / 2;
    // Scaled from a height of 768: there y is 100, at 1080 it is 140.
    const int32_t y = int32_t(float(GetScreenSize().height) / 768 * 100);
    banner.text = std::u16string_view(text).substr(0, kMaxText);
    banner.active = true;
    banner.start = GetPresentClock();
    banner.alpha = 1;
    banner.twoLines = value > 0;
    banner.first = banner.twoLines ? Rect{ x, y + 40, x + width, y + 85 } : Rect{ x, y + 35, x + width, y + 122 };
    // Twice as wide as the first box and centred with it: with width 200 and x 400 it runs from
    // 300 to 700.
    banner.second = { x - width / 2, y + 80, x + width + width / 2, y + 122 };
}

// --- Drawing ---------------------------------------------------------------------------------------------------------

void cltTextMotion::ShowVillageGuild()
{
    PROFILE("cltTextMotion::ShowVillageGuild");
    if (!banner.active)
        return;
    if (IsLoadingScreenShown())
    {
        // The four seconds begin anew until the loading screen is gone, so the banner gets its
        // full time in view.
        banner.start = GetPresentClock();
        return;
    }
    // Each call takes off 0.05, so the fade lasts about twenty calls, however long a frame is.
    if (GetPresentClock() - banner.start >= 4000)
        banner.alpha -= 0.05f;
    if (banner.alpha <= 0)
    {
        banner = {};
        return;
    }
    auto& fonts = GetScreenFonts();
    const Color shadow = WithAlpha(0, banner.alpha);
    constexpr uint32_t kFormat = platform::kTextCentre; // at the top: the messages begin below it
    fonts.DrawText(
        banner.text.c_str(), &banner.first, -1, WithAlpha(0xFFFF00, banner.alpha), true, 15, kFormat, shadow);
    if (banner.twoLines)
        fonts.DrawText(GetText_Notify(317), &banner.second, -1, AlphaWhite(banner.alpha), true, 14, kFormat, shadow);
}

void cltTextMotion::ShowLineforText()
{
    PROFILE("cltTextMotion::ShowLineforText");
    ShowLines(showLines);
}

void cltTextMotion::ShowGuildFightText()
{
    PROFILE("cltTextMotion::ShowGuildFightText");
    ShowLines(showGuildFight);
}

void cltTextMotion::ShowLines(bool& shown)
{
    // A guild fight's lines, which have an instance of their own, go on below the messages, which are drawn first.
    static int32_t messagesHeight = 0;
    // The reference serves twice: its address tells messages from guild-fight lines, and the flag
    // is cleared through it when the queue runs empty.
    const bool isMessage = &shown == &showLines;
    const int32_t shift = isMessage ? 0 : messagesHeight;
    // Reset before the early returns, so that hidden messages leave no gap above the guild fight's
    // lines.
    if (isMessage)
        messagesHeight = 0;
    if (!shown)
        return;
    const uint32_t now = GetPresentClock();
    if (IsLoadingScreenShown())
    {
        for (auto& line : lines)
            line.start = now;
        return;
    }
    // Lines stand in the order of their starts, so this can stop at the first one young enough.
    while (!lines.empty() && now - lines.front().start >= lineLife)
        lines.pop_front();
    shown = !lines.empty();

    if (isMessage && shown)
        messagesHeight = int32_t(lines.size()) * (GetScreenFonts().GetFontHeight(newestFont) + 10);
    // isMessage counts as 0 or 1: of three messages two are drawn here, of three guild-fight lines
    // all. Adding on the left avoids size() - 1, which would wrap for an empty queue.
    for (size_t i = 0; i + isMessage < lines.size(); i++) // the newest message waits for the windows
        ShowLine(i, shift);
}

void cltTextMotion::ShowNewestLine()
{
    // Relies on ShowLineforText earlier in the frame, which drops expired lines and clears
    // showLines with the last.
    if (showLines && !lines.empty())
        ShowLine(lines.size() - 1, 0);
}

void cltTextMotion::ShowLine(size_t index, int32_t shift)
{
    Line& line = lines[index];
    // A long-lived line is held invisible once it has faded.
    const float alpha = std::max(1 - float(GetPresentClock() - line.start) / kFadeMs, 0.0f);
    const int16_t font = index + 1 == lines.size() ? newestFont : olderFont;
    const Size screen = GetScreenSize();
    const int32_t left = screen.width / 2 - 500;
    // The newest line is also spaced by the older font, so it keeps its top when a newer one
    // follows.
    const int32_t step = GetScreenFonts().GetFontHeight(olderFont) + 10;
    const int32_t top = screen.height / 2 - 210 + shift + int32_t(index) * step;
    DrawLine(line, font, { left, top, left + 1000, top + GetScreenFonts().GetFontHeight(font) },
        LineColor(line.colour, alpha), alpha);
}

void cltTextMotion::DrawLine(Line& line, int16_t fontSlot, const Rect& rect, uint32_t colour, float alpha)
{
    if (line.segments.empty())
        return;
    auto& fonts = GetScreenFonts();
    const auto& font = fonts.GetFont(fontSlot);
    const auto textOf = [&](const TextSegment& segment)
    { return std::u16string_view(line.text).substr(size_t(segment.start), size_t(segment.length)); };

    std::vector<int32_t> widths;
    int32_t whole = 0;
    for (const auto& segment : line.segments)
    {
        // Rounded down to an even width, 37 to 36, so that halving it below is exact.
        widths.push_back(segment.isEmoticon ? kIconWidth : font.Width(textOf(segment)) / 2 * 2);
        whole += widths.back();
    }
    // Centred by its first run, so that icons behind it do not push the text about.
    const int32_t left = GetScreenSize().width / 2 - (line.segments[0].isEmoticon ? 0 : widths[0] / 2);

    if (panel)
    {
        // Corners keep their 9 pixels while the edges and the middle stretch. For a rect from 100
        // to 120 the rows are cut at 94, 103, 117 and 126.
        const int32_t xs[] = { left - kPanelEdge, left, left + whole, left + whole + kPanelEdge };
        const int32_t ys[] = { rect.top + 3 - kPanelEdge, rect.top + 3, rect.bottom - 3, rect.bottom - 3 + kPanelEdge };
        for (int32_t row = 0; row < 3; row++)
            for (int32_t column = 0; column < 3; column++)
                platform::GetCanvas().DrawImage(panel.get(), Rect{ column * 9, row * 9, column * 9 + 9, row * 9 + 9 },
                    Rect{ xs[column], ys[row], xs[column + 1], ys[row + 1] }, AlphaWhite(alpha));
    }

    int32_t x = left;
    // x moves on in the loop header, so the continue after an emoticon advances it too.
    for (size_t i = 0; i < line.segments.size(); x += widths[i++])
    {
        auto& segment = line.segments[i];
        if (segment.isEmoticon)
        {
            DrawEmoticon(segment, { x, rect.top, x + kIconWidth, rect.bottom }, AlphaWhite(alpha));
            segment.Animate(platform::Clock::Milliseconds());
            continue;
        }
        const Rect box{ x, rect.top + 3, x + widths[i], rect.bottom };
        fonts.DrawText(line.text.c_str() + segment.start, &box, segment.length, colour, true, fontSlot, kLineFormat,
            WithAlpha(0, alpha));
    }
}

void cltTextMotion::DrawStatusLine()
{
    // The rect sets the height alone; DrawLine centres on the screen by itself. The 0.7 goes to
    // panel, icons and shadow, not to the letters' colour.
    if (statusLine.isSet)
        DrawLine(statusLine, 13, { 0, 85, GetScreenSize().width, 100 }, GetColorByIndex(23), 0.7f);
}

void cltTextMotion::DrawTimeLine()
{
    if (timeLine.isSet)
        DrawLine(timeLine, 13, { 0, 85, GetScreenSize().width, 100 }, GetColorByIndex(23), 0.7f);
}
