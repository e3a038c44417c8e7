// What a control or a dialog draws with: a piece of a texture and a font, each with a colour for every state and the
// colour shown now, which moves softly from one to the next.
#pragma once

#include "core/Geometry.h"
#include "ui/DuiConstants.h"

#include <array>
#include <cstddef>
#include <cstdint>
#include <vector>

struct CDUIBlendColor
{
    std::array<Color, DUI_STATE_COUNT> states{};

    void Init(Color normal, Color disabled = 0xC8808080, Color hidden = 0);
    void Blend(int32_t state, float elapsed, float rate = 0.7f)
    {
        if (!arrived || shown != states[size_t(state)]) // most elements of a frame have long arrived
            Move(states[size_t(state)], elapsed, rate);
    }
    void SetCurrent(Color color)
    {
        if (!arrived || shown != color)
            Set(color);
    }
    void SetCurrentAlpha(float alpha);
    void AddToCurrent(const double (&colors)[4]);
    Color GetCurrent() const { return shown; }
    bool IsShown() const { return shown >> 24; }

private:
    void Move(Color target, float elapsed, float rate);
    void Set(Color color);
    void Pack();

    std::array<float, 4> current{}; // red, green, blue, alpha: 0 to 1
    Color shown = 0;                // the same as a colour
    bool arrived = false;
};

struct CDUIElement
{
    int32_t texture = -1; // slot of the dialog's texture table
    int32_t font = 0;     // slot of its font table
    uint32_t textFormat = 0;
    Rect textureRect;
    CDUIBlendColor textureColor;
    CDUIBlendColor fontColor;

    void SetTexture(int32_t slot, const Rect* rect, Color color = 0xFFFFFFFF);
    void SetFont(int32_t slot, Color color = 0xFFFFFFFF, uint32_t format = DT_CENTER | DT_VCENTER);
    void Refresh(); // back to the hidden colours, from which the element fades in
};

// A picture in parts that stretch in their own ways: three in a row or a column, or nine.
struct SkinPieces
{
    struct Piece
    {
        Rect part; // of the texture; empty: all of it
        Rect rect; // in dialog coordinates
    };
    int32_t texture = -1; // slot, as above
    CDUIBlendColor color;
    std::vector<Piece> pieces;
};

// The glow around a text: 0 none, 1 a shadow, 2 an outline.
struct TextEffect
{
    int32_t mode = 0;
    Color color = 0xFF191919;
};
