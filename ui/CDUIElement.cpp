/*
 * Blends a widget's colours over time and keeps two forms of each: four float channels that move,
 * and the packed colour that is drawn. Init stores the states and starts at the hidden one; each
 * Blend that still has a way to go calls Move, which steps the channels and packs them. The flag
 * arrived lets settled colours skip that work, so whatever changes the channels directly must
 * clear it.
 */
#include "ui/CDUIElement.h"

#include <algorithm>
#include <cmath>

namespace
{
    constexpr int kShifts[] = { 16, 8, 0, 24 }; // red, green, blue, alpha in a colour

    // The share of the way to the new colour that the passed time covers. All widgets of a frame ask for the same few.
    float BlendShare(float elapsed, float rate)
    {
        // The starting rate of -1 makes the first real request compute its share.
        static float lastElapsed, lastRate = -1, lastShare;
        if (elapsed != lastElapsed || rate != lastRate)
        {
            lastElapsed = elapsed;
            lastRate = rate;
            // Scaled by time, so the pace does not depend on the frame rate: rate 0.7 covers 0.3
            // of the way in 1/30 second and 0.51 in 1/15.
            lastShare = 1 - std::pow(rate, 30 * elapsed);
        }
        return lastShare;
    }
}

void CDUIBlendColor::Init(Color normal, Color disabled, Color hidden)
{
    states.fill(normal);
    states[DUI_STATE_DISABLED] = disabled;
    states[DUI_STATE_HIDDEN] = hidden;
    SetCurrent(hidden);
}

void CDUIBlendColor::Move(Color target, float elapsed, float rate)
{
    const float share = BlendShare(elapsed, rate);
    arrived = true;
    for (size_t i = 0; i < 4; i++)
    {
        const float goal = float(target >> kShifts[i] & 0xFF) / 255, way = goal - current[i];
        // About half of one step of 1/255. The channel then snaps to its goal, so the packed
        // colour equals the target exactly and Blend can stop.
        const bool isThere = std::abs(way) < 0.002f;
        current[i] = isThere ? goal : current[i] + way * share;
        arrived &= isThere;
    }
    Pack();
}

void CDUIBlendColor::Pack()
{
    // AddToCurrent can push channels outside 0 to 1, hence the clamp; adding 0.5 rounds to the
    // nearest step.
    shown = 0;
    for (size_t i = 0; i < 4; i++)
        shown |= Color(std::clamp(current[i], 0.0f, 1.0f) * 255 + 0.5f) << kShifts[i];
}

void CDUIBlendColor::Set(Color color)
{
    for (size_t i = 0; i < 4; i++)
        current[i] = float(color >> kShifts[i] & 0xFF) / 255;
    shown = color;
    arrived = true;
}

void CDUIBlendColor::SetCurrentAlpha(float alpha)
{
    current[3] = alpha;
    arrived = false;
    Pack();
}

void CDUIBlendColor::AddToCurrent(const double (&colors)[4])
{
    for (size_t i = 0; i < 4; i++)
        current[i] += float(colors[i]);
    arrived = false;
    Pack();
}

void CDUIElement::SetTexture(int32_t slot, const Rect* rect, Color color)
{
    texture = slot;
    textureRect = rect ? *rect : Rect{};
    textureColor.Init(color);
}

void CDUIElement::SetFont(int32_t slot, Color color, uint32_t format)
{
    font = slot;
    textFormat = format;
    fontColor.Init(color);
}

void CDUIElement::Refresh()
{
    textureColor.SetCurrent(textureColor.states[DUI_STATE_HIDDEN]);
    fontColor.SetCurrent(fontColor.states[DUI_STATE_HIDDEN]);
}
