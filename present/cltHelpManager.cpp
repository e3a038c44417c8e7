/*
 * Keeps a fixed set of notes, each known by its text, and draws them over the world. ShowAt finds
 * the note with that text or takes a free one, measures it once and moves it; it stays until
 * HideAll, or until Draw3D finds it off the screen or a loading screen shown.
 */
#include "present/cltHelpManager.h"

#include "base/NProfiler.h"
#include "platform/Canvas.h"
#include "platform/Font.h"
#include "present/NGameImageConverter.h"
#include "present/ScreenSpace.h"
#include "present/cltD3DFontManager.h"

#include <algorithm>

namespace
{
    constexpr int32_t kMargin = 8, kWidest = 220; // pixels
    constexpr size_t kLongest = 511;

    // Short texts get a note of their own width, others are broken into lines.
    Size SizeOf(const std::u16string& text)
    {
        // The width to wrap at goes in, and the measured size comes back in the same rectangle: a
        // text of 100 by 16 makes a note of 116 by 32.
        Rect measured{ 0, 0, kWidest, 1 };
        GetScreenFonts().CalcTextRect(&measured, text.c_str(), -1, platform::kTextWrap, 0);
        return { measured.Width() + 2 * kMargin, measured.Height() + 2 * kMargin };
    }

    bool IsOnScreen(const Rect& place)
    {
        const Size screen = GetScreenSize();
        return place.left <= screen.width && place.top <= screen.height && place.right >= 0 && place.bottom >= 0;
    }
}

bool cltHelpManager::ShowAt(const char16_t* text, int32_t x, int32_t y)
{
    // Cut before the search, so that a long text finds its own note again when it is shown once
    // more.
    const std::u16string wanted = text ? std::u16string(text).substr(0, kLongest) : std::u16string();
    if (wanted.empty())
        return false;
    auto note = std::ranges::find(notes, wanted, &Note::text);
    if (note == notes.end())
        note = std::ranges::find(notes, std::u16string(), &Note::text);
    if (note == notes.end())
        return false;
    if (note->text.empty())
    {
        const Size size = SizeOf(wanted);
        *note = { wanted, { 0, 0, size.width, size.height } };
    }
    // It stays whole at the screen's edges.
    const Size size{ note->place.Width(), note->place.Height() };
    // The upper limit comes first, so a note larger than the screen still begins at 0. On a screen
    // 1024 wide, a note of 116 asked for at 1000 goes to 908.
    x = std::max(std::min(x, GetScreenSize().width - size.width), 0);
    y = std::max(std::min(y, GetScreenSize().height - size.height), 0);
    note->place = { x, y, x + size.width, y + size.height };
    return true;
}

void cltHelpManager::HideAll() { notes.fill({}); }

bool cltHelpManager::IsShown(std::u16string_view text) const
{
    return std::ranges::find(notes, text, &Note::text) != notes.end();
}

void cltHelpManager::Draw3D()
{
    PROFILE("cltHelpManager::Draw3D");
    constexpr Color shadow = 0xFF808080, white = 0xFFFFFFFF;
    constexpr float panelAlpha = 0.6f;
    for (Note& note : notes)
    {
        if (note.text.empty())
            continue;
        if (IsLoadingScreenShown() || !IsOnScreen(note.place))
        {
            // Freed, not just skipped: it does not come back after loading unless ShowAt is called
            // again. As ShowAt keeps notes inside, one gets off the screen when the screen
            // shrinks.
            note = {};
            continue;
        }
        // Loaded at the first note drawn and then kept; as long as there is no picture, a plain
        // dark box stands in for it.
        if (!panel)
            panel = LoadScreenPicture(u"/NGimg/NeoUI/Neo_ToolTip.tga");
        const Rect& place = note.place;
        const RectF box{ float(place.left), float(place.top), float(place.right), float(place.bottom) };
        if (panel)
            platform::GetCanvas().DrawImage(
                panel.get(), { 0, 0, float(panel->Width()), float(panel->Height()) }, box, AlphaWhite(panelAlpha));
        else
            platform::GetCanvas().FillRect(box, WithAlpha(0, panelAlpha));
        const Rect inside{ place.left + kMargin, place.top + kMargin, place.right - kMargin, place.bottom - kMargin };
        GetScreenFonts().DrawText(note.text.c_str(), &inside, -1, white, true, 0, platform::kTextWrap, shadow);
    }
}
