/*
 * Keeps up to five notices and slides them through the right edge of the screen one at a time. Add
 * filters a text, breaks it into pieces and stores both in a slot; Action picks the next filled
 * slot, moves its notice in and out by the clock and then empties it; Draw paints what Action has
 * chosen. They meet in the index of the shown slot: while it is set, that slot must hold a notice,
 * since GetPlace, OnClick and Draw read it without asking.
 */
#include "present/CResidentLoginDraw.h"

#include "base/NProfiler.h"
#include "game/cltClient.h"
#include "game/common/ColourMarks.h"
#include "platform/Canvas.h"
#include "platform/Clock.h"
#include "present/NGameImageConverter.h"
#include "present/ScreenSpace.h"
#include "present/cltD3DFontManager.h"

#include <algorithm>

namespace
{
    constexpr int32_t kTop = 400, kWidth = 160, kHeight = 90, kMargin = 10, kLastLine = 70; // pixels
    constexpr int32_t kLineWidth = kWidth - 2 * kMargin, kIconWidth = 15;
    constexpr int16_t kFont = 0;
    // The width of 160 takes 5 seconds to come in and 2 to go out.
    constexpr float kSpeedIn = 32, kSpeedOut = 80; // pixels a second
}

void CResidentLoginDraw::Add(const char16_t* text, int32_t id, uint8_t kind, int32_t key, int32_t server)
{
    if (!text || id <= 0)
        return;
    // The shown notice is left alone, so its text does not change while it is being read; a newer
    // one with the same key gets a place of its own.
    const auto waits = [&](size_t slot) { return notices[slot] && notices[slot]->key == key && shown != slot; };
    size_t slot = 0;
    while (slot < kSlots && !(key && waits(slot)))
        slot++;
    if (slot == kSlots)
        slot = size_t(std::ranges::find(notices, false, &std::optional<Notice>::has_value) - notices.begin());
    if (slot == kSlots)
        return;

    char16_t words[256];
    CopyText(words, std::size(words), text);
    pclClient->ReplaceFilteredWords(words, int32_t(std::size(words)));
    // The pieces hold offsets into the text, so the marks must be gone before LayOut, and the very
    // string that was laid out is stored.
    const std::u16string plain = TakeColourMarks(words);
    Notice notice{ .text = plain, .pieces = LayOut(plain), .id = id, .key = key, .server = server, .kind = kind };
    notice.left = float(GetScreenSize().width);
    // A text that leaves nothing to draw changes nothing, even where it would have replaced
    // another.
    if (!notice.pieces.empty())
        notices[slot] = std::move(notice);
}

// Words go to the next line whole, unless they are longer than one.
std::vector<CResidentLoginDraw::Piece> CResidentLoginDraw::LayOut(const std::u16string& text)
{
    const platform::Font& font = GetScreenFonts().GetFont(kFont);
    const int32_t lineHeight = font.Height();
    std::vector<Piece> pieces;
    Point pen;
    const auto put = [&](const TextSegment& segment, int32_t width)
    {
        // Only a line that has begun is broken: with the pen at 100, a word of 50 would end at
        // 150, beyond 140, and starts the next line instead.
        if (pen.x && pen.x + width > kLineWidth)
            pen = { 0, pen.y + lineHeight };
        pieces.push_back({ segment, { pen.x, pen.y, pen.x + width, pen.y + lineHeight } });
        pen.x += width;
    };
    for (const TextSegment& segment : SplitEmoticons(text))
    {
        if (segment.isEmoticon)
        {
            put(segment, kIconWidth);
            continue;
        }
        const int32_t end = segment.start + segment.length;
        for (int32_t at = segment.start; at < end;)
        {
            if (text[size_t(at)] == u'\n' || text[size_t(at)] == u'\r')
            {
                if (text[size_t(at++)] == u'\n')
                    pen = { 0, pen.y + lineHeight };
                continue;
            }
            const size_t blank = text.find_first_of(u" \r\n", size_t(at));
            // A blank belongs to the word before it, a line break does not: in "ab cd" the first
            // word stops at 3. The limit is needed because the search runs on past the end of this
            // segment.
            int32_t stop = blank == text.npos ? end : std::min(int32_t(blank) + (text[blank] == u' '), end);
            const auto wordTo = [&](int32_t to)
            { return std::u16string_view(text).substr(size_t(at), size_t(to - at)); };
            // One character stays in any case, or the outer loop would not get on.
            while (stop > at + 1 && font.Width(wordTo(stop)) > kLineWidth)
                stop--;
            TextSegment word;
            word.start = at;
            word.length = stop - at;
            // A blank at the end takes room only before another word.
            const std::u16string stretched = std::u16string(wordTo(stop)) + u'|';
            // The bar makes the blank count and is then taken off again. The limit keeps a word
            // that fits without its blank inside the line.
            put(word, std::min(font.Width(stretched) - font.Width(u"|"), kLineWidth));
            at = stop;
        }
    }
    return pieces;
}

Rect CResidentLoginDraw::GetPlace() const
{
    const int32_t left = int32_t(notices[*shown]->left);
    return { left, kTop, left + kWidth, kTop + kHeight };
}

bool CResidentLoginDraw::HitTest(int32_t x, int32_t y) const { return shown && GetPlace().Contains({ x, y }); }

void CResidentLoginDraw::OnClick()
{
    if (!shown)
        return;
    const Notice& notice = *notices[*shown];
    if (notice.kind == kPersonId)
        pclClient->RequestSecretChat(FullPersonId{ notice.server, { notice.id } });
    else
        pclClient->RequestSecretChat(CharId{ notice.id });
}

void CResidentLoginDraw::Action()
{
    PROFILE("CResidentLoginDraw::Action");
    const uint32_t now = pclClient->GetClock();
    // The place after the chosen one is next, because the step runs once more before the loop
    // ends: from 1, with only 2 filled, it shows 2 and leaves next at 3. So a slot that is
    // refilled at once waits for the others.
    for (size_t i = 0; i < kSlots && !shown; i++, next = (next + 1) % kSlots)
        if (notices[next])
        {
            shown = next;
            // The first step is thus 0 long; otherwise the idle time before it would make the
            // notice jump.
            clock = now;
        }
    if (!shown)
        return;
    Notice& notice = *notices[*shown];
    const float seconds = float(now - std::exchange(clock, now)) / 1000;
    const auto screen = float(GetScreenSize().width);
    notice.left += notice.leaving ? seconds * kSpeedOut : -seconds * kSpeedIn;
    if (!notice.leaving && notice.left <= screen - kWidth)
    {
        notice.left = screen - kWidth;
        notice.leaving = true;
    }
    else if (notice.leaving && notice.left >= screen)
    {
        notices[*shown].reset();
        shown.reset();
    }
}

void CResidentLoginDraw::Draw()
{
    PROFILE("CResidentLoginDraw::Draw");
    constexpr Color white = 0xFFFFFFFF, shadow = 0xFF808080, plain = 0xA0101820;
    if (!shown)
        return;
    const Rect place = GetPlace();
    if (!panel)
        panel = LoadScreenPicture(u"NGImg/ResidentLogin.tga");
    if (panel)
        platform::GetCanvas().DrawImage(panel.get(), { 0, 0, float(panel->Width()), float(panel->Height()) }, place);
    else
        platform::GetCanvas().FillRect(place, plain);

    Notice& notice = *notices[*shown];
    for (auto& [segment, at] : notice.pieces)
    {
        // Pieces run from top to bottom, so those that follow are too low as well.
        if (at.top > kLastLine)
            break;
        const int32_t x = place.left + kMargin, y = place.top + kMargin;
        const Rect box{ x + at.left, y + at.top, x + at.right, y + at.bottom };
        if (segment.isEmoticon)
        {
            DrawEmoticon(segment, box, white);
            segment.Animate(platform::Clock::Milliseconds());
        }
        else
            GetScreenFonts().DrawText(notice.text.c_str() + segment.start, &box, segment.length, white, true, kFont,
                platform::kTextUnclipped, shadow);
    }
}
