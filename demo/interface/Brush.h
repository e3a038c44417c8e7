// Small pictures for the interface: shapes from arithmetic, smooth at their edges.
#pragma once

#include "platform/Image.h"

#include <functional>

namespace demo
{
    using Shape = std::function<Color(float x, float y)>; // in pixels from the area's corner; alpha 0 where it is not

    void Draw(platform::Image& picture, Rect area, const Shape& shape); // over what is there
    void Paste(platform::Image& picture, const platform::Image& part, Point at, Rect within);

    Color Mix(Color from, Color to, float share);
    Color Fade(Color color, float alpha);

    struct BoxLook
    {
        float radius = 4;
        Color top = 0, bottom = 0; // of its face
        Color border = 0;
        float borderWidth = 1;
        Color shine = 0; // a line inside the upper border, which fades on its way down
    };
    void DrawBox(platform::Image& picture, Rect area, const BoxLook& look);
    void DrawWindow(platform::Image& picture, Rect area, int32_t title, Color bar); // with a title as high as that
    void DrawDisc(platform::Image& picture, Rect area, Color inside, Color edge);
    enum class Direction : uint8_t
    {
        Up,
        Down,
        Left,
        Right,
    };
    void DrawArrow(platform::Image& picture, Rect area, Direction direction, Color color);
    void DrawLine(platform::Image& picture, Rect area, Point from, Point to, float width, Color color);
}
