/*
 * Shows a text on a panel beside the HUD's origin while the notice is on. SetEnabled switches it,
 * SetText fills it in once it is on, and Draw puts up the panel anew in each frame. Turning it off
 * clears the text and unloads the panel's picture.
 */
#include "present/CVillageNotice.h"

#include "base/NProfiler.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "platform/Font.h"
#include "present/NScreenTextureDraw.h"
#include "present/ScreenSpace.h"
#include "present/cltD3DFontManager.h"

static constexpr int32_t kPanel = 22;

bool CVillageNotice::SetEnabled(bool on, int32_t x, int32_t y)
{
    // Kept even if the state stays the same. Only HidePanel uses it; Draw takes its place from the
    // HUD.
    corner = { x, y };
    if (on == enabled)
        return false;
    enabled = on;
    if (!on)
    {
        // Otherwise the next place would start with the text of the last one.
        text.clear();
        HidePanel();
    }
    return true;
}

void CVillageNotice::SetText(std::u16string_view newText, bool show)
{
    constexpr size_t longest = 255;
    if (!enabled)
        return;
    text = show ? newText.substr(0, longest) : std::u16string_view();
    if (!show)
        HidePanel();
}

void CVillageNotice::HidePanel() const
{
    NScreenTextureDraw& pictures = pclClient->GetScreenTexture();
    pictures.ShowAt(kPanel, false, corner.x, corner.y, 1, kScreenStill, false, false);
    pictures.Unload(kPanel);
}

void CVillageNotice::Draw()
{
    PROFILE("CVillageNotice::Draw");
    constexpr int32_t besidePointer = 30, width = 332, height = 134, margin = 10;
    constexpr Color white = 0xFFFFFFFF, shadow = 0xFF808080;
    constexpr uint32_t format = platform::kTextCentre | platform::kTextMiddle | platform::kTextWrap;
    if (!enabled || text.empty())
        return;
    const cltCharClient* const own = FindOwnChar();
    if (!own || own->IsInBattle())
    {
        // This also drops the text, so after a battle the notice stays away until it is turned on
        // and given a text again.
        SetEnabled(false, 0, 0);
        return;
    }
    const Point origin = pclClient->GetHudOrigin();
    const int32_t left = origin.x + besidePointer, top = origin.y;
    NScreenTextureDraw& pictures = pclClient->GetScreenTexture();
    pictures.ShowAt(kPanel, true, left, top, 1, kScreenStill, false, false);
    pictures.SetScreenRect(kPanel, left, top, width, height, false, 0);
    pictures.DrawOne(kPanel);
    const Rect inside{ left + margin, top + margin, left + width, top + height };
    GetScreenFonts().DrawText(text.c_str(), &inside, -1, white, true, 0, format, shadow);
}
