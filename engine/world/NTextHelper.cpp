/*
 * Keeps a queue of text lines and draws them downwards over the picture. AddText queues a line
 * without a start time, the next Update stamps it, and later ones drop it when its seconds have
 * passed. Draw only reads the queue, so lines expire through Update alone.
 */
#include "engine/world/NTextHelper.h"

#include "platform/Canvas.h"

static constexpr size_t kMaxLines = 100;
static constexpr float kUnset = -1;

static const platform::Font& GetFont()
{
    static const platform::Font& font = *platform::FindFont(u"", 13);
    return font;
}

NTextHelper& NTextHelper::GetHelper()
{
    static NTextHelper helper;
    return helper;
}

void NTextHelper::AddText(const char16_t* text, int32_t length, Color colour, uint32_t lineFlags, float seconds)
{
    while (lines.size() > kMaxLines)
        lines.pop_front();
    const Line line{ std::u16string(text, size_t(length)), colour, lineFlags, seconds, kUnset };
    if (lineFlags & kAtHead)
        lines.push_front(line);
    else if (lineFlags & kAtTail)
        lines.push_back(line);
}

void NTextHelper::Update(float time)
{
    for (Line& line : lines)
        if (line.start == kUnset)
            line.start = time;
    // A line with 0 seconds fails the first test and so never expires.
    std::erase_if(lines, [&](const Line& line) { return line.seconds > 0 && time - line.start > line.seconds; });
}

void NTextHelper::Draw(NiRenderer*, int32_t x, int32_t y, const Rect* clip)
{
    platform::Canvas& canvas = platform::GetCanvas();
    const Size size = canvas.TargetSize();
    const Rect area = clip ? *clip : Rect{ 0, 0, size.width, size.height };
    const int32_t height = GetFont().Height(), rest = area.bottom - height;
    // With the area's bottom at 600 and a height of 20, rest is 580: kBottom adds 580 to y,
    // kMiddle 290, and kBottom wins over kMiddle.
    y += flags & kBottom ? rest : flags & kMiddle ? rest / 2 : 0;
    for (const Line& line : lines)
    {
        const int32_t space = area.right - GetFont().Width(line.text);
        const int32_t left = x + (line.flags & kRight ? space : line.flags & kCentred ? space / 2 : 0);
        platform::TextStyle style{ line.colour };
        style.edge = line.flags & kShadow ? platform::TextEdge::Shadow : platform::TextEdge::None;
        if (left < area.right && y < area.bottom)
            canvas.DrawText(GetFont(), line.text, { left, y, area.right, y + height }, style);
        y += height;
    }
}
