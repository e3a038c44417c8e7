// Lines of text over the picture, for developers: each stays for some seconds, a hundred at most.
#pragma once

#include "core/Geometry.h"
#include "engine/Forward.h"

#include <deque>
#include <string>

class NTextHelper
{
public:
    enum Flags : uint32_t
    {
        kMiddle = 0x200, // of the whole
        kBottom = 0x400,
        kCentred = 0x1000, // each line
        kRight = 0x2000,
        kAtHead = 0x10000, // where the line goes; without either it is dropped
        kAtTail = 0x20000,
        kShadow = 0x1000000,
    };

    static NTextHelper& GetHelper();

    void SetFlags(uint32_t value) { flags = value; }
    void AddText(const char16_t* text, int32_t length, Color colour, uint32_t flags, float seconds); // 0: for ever
    void Update(float time);
    void Draw(NiRenderer* renderer, int32_t x, int32_t y, const Rect* clip); // null: the whole picture
    size_t GetLineCount() const { return lines.size(); }

private:
    struct Line
    {
        std::u16string text;
        Color colour;
        uint32_t flags;
        float seconds, start;
    };

    std::deque<Line> lines;
    uint32_t flags = 0;
};
