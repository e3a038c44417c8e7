// Lines over the game: system messages in the middle of the screen, the area's banner, status and time. The client has
// two, for messages and for the guild fight.
#pragma once

#include "core/Geometry.h"
#include "present/TextSegment.h"

#include <cstdint>
#include <deque>
#include <memory>
#include <string>

namespace platform::gpu
{
    class Texture;
}

class cltTextMotion
{
public:
    cltTextMotion();
    ~cltTextMotion();

    // Five lines at most, for five seconds each. Colour tags are taken out; each line of the text is one of the five.
    void SetLineforText(const char16_t* text, int32_t colour, bool show = true);
    void SetLineforTextDirect(const char16_t* text, int32_t colour, bool show = true); // the guild-fight lines
    void SetLineStyle(uint8_t fontSlot, uint32_t lifeMs);
    void SetVillageGuild(const char16_t* text, int32_t value); // the area's banner; -1 when the map changes

    void SetStatusLine(const char16_t* text) { SetLine(statusLine, text); }
    void ClearStatusLine() { SetLine(statusLine, nullptr); }
    bool IsStatusLineSet() const { return statusLine.isSet; }
    void SetTimeLine(const char16_t* text) { SetLine(timeLine, text); }
    void ClearTimeLine() { SetLine(timeLine, nullptr); }
    bool IsTimeLineSet() const { return timeLine.isSet; }

    // In this order, once a frame.
    void ShowVillageGuild();
    void ShowLineforText();
    void ShowNewestLine();           // over the window that was clicked at
    void ShowMovePosLineforText() {} // positioned lines: nothing in the game adds one
    void DrawStatusLine();
    void DrawTimeLine();
    void ShowGuildFightText();

    int32_t GetLineCount() const { return int32_t(lines.size()); }
    std::u16string_view GetLine(int32_t index) const; // 0 is the oldest

private:
    struct Line
    {
        std::u16string text;
        std::vector<TextSegment> segments;
        uint32_t start = 0;
        int32_t colour = 0;
        bool isSet = false; // status and time line
    };

    struct Banner
    {
        std::u16string text;
        bool active = false, twoLines = false;
        uint32_t start = 0;
        Rect first, second;
        float alpha = 0;
    };

    void AddLine(std::u16string text, int32_t colour);
    void ShowLines(bool& shown);
    void ShowLine(size_t index, int32_t shift);
    void DrawLine(Line& line, int16_t fontSlot, const Rect& rect, uint32_t colour, float alpha);
    static void SetLine(Line& line, const char16_t* text);

    std::deque<Line> lines; // the oldest first
    Line statusLine, timeLine;
    Banner banner;
    int16_t olderFont = 0, newestFont = 2;
    uint32_t lineLife = 5000;
    bool showLines = false, showGuildFight = false;
    std::shared_ptr<platform::gpu::Texture> panel;
};
