// Short diagnostic lines in the upper left of the screen, and the countdowns and notices drawn with them.
#pragma once

#include "core/Lifetime.h"

#include <array>
#include <cstdint>
#include <string>
#include <vector>

class cltMessage
{
public:
    static constexpr size_t kLines = 10;
    static constexpr size_t kLineLength = 255;

    int32_t SetMsg(const char16_t* text, int32_t, uint32_t colour); // the line's place
    void Show3D(int32_t x, int32_t y);                              // once a drawn frame
    int32_t SetCountdown(int32_t slot, uint32_t milliseconds);      // slots 0..4; 0 ends it
    void ClearCountdowns() { countdowns = {}; }
    void SetFirstNumber(int32_t number);
    void SetSecondNumber(int32_t number);
    void DropOldestLine();

private:
    struct Countdown
    {
        uint32_t duration = 0, start = 0;
    };
    bool TakeRemaining(int32_t slot, uint32_t& remaining); // false when the countdown is over
    void DrawCountdowns(bool inBattle);
    static void DrawExitHint(int32_t map, bool onSpecialMap, bool inBattle, int32_t x, int32_t y);
    static void DrawDeveloperView();

    std::vector<std::u16string> lines; // oldest first
    int32_t displayTimer = 0;          // frames
    std::array<Countdown, 5> countdowns;
    bool hasNumbers = false;
    int32_t numbers[2] = {};
    Lives ofPlace{ LivesFor::Place, hasNumbers, numbers, countdowns[1] }; // of its waves
    Lives ofHero{ LivesFor::Hero, *this };
};

void ShowPatchProgressLine();
