// What a village's lord has to say, shown beside the pointer while it rests on the way there.
#pragma once

#include "core/Geometry.h"

#include <string>
#include <string_view>

class CVillageNotice
{
public:
    bool SetEnabled(bool on, int32_t x, int32_t y);       // true: it was the other way before
    void SetText(std::u16string_view newText, bool show); // only while it is on
    void Draw();

private:
    void HidePanel() const;

    bool enabled = false;
    std::u16string text; // empty: the server has not answered
    Point corner;
};
