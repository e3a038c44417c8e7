// Lines over the game: system messages in the middle of the screen, the area's banner, status and time. The client has
// two, for messages and for the guild fight.
#pragma once

#include <cstdint>

enum LineColour : int32_t
{
    kLineWhite,
    kLineRed,
    kLineGold,
    kLineGreen,
    kLineLightGreen,
};

class cltTextMotion
{
public:
    // Five lines at most, for five seconds each.
    void SetLineforText(const char16_t* text, int32_t colour, bool show = true);
    void SetLineforTextDirect(const char16_t* text, int32_t colour, bool show = true); // the guild-fight lines
    void SetLineStyle(uint8_t fontSlot, uint32_t lifeMs);
    void SetVillageGuild(const char16_t* text, int32_t value); // the area's banner; -1 when the map changes

    void SetStatusLine(const char16_t* text);
    void ClearStatusLine();
    bool IsStatusLineSet() const;
    void SetTimeLine(const char16_t* text);
    void ClearTimeLine();
    bool IsTimeLineSet() const;

    void Action();
    // In this order, once a frame.
    void ShowVillageGuild();
    void ShowLineforText();
    void ShowMovePosLineforText();
    void DrawStatusLine();
    void DrawTimeLine();
    void ShowGuildFightText();
};
