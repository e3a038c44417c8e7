// The pictures before the login: the makers' logo, then the edition's notices.
#pragma once

#include <cstdint>

class NScreenTextureDraw;

class LogoScreen
{
public:
    void Start() { phase = Phase::FadeIn; }
    bool Step(NScreenTextureDraw* pictures, uint32_t now); // false: over

private:
    enum class Phase
    {
        Waiting,
        FadeIn,
        FadeOut,
        Notices,
        Over,
    };

    void ShowAll(NScreenTextureDraw& pictures, int32_t first, int32_t count, bool on, float alpha);

    Phase phase = Phase::Waiting;
    float alpha = 0;
    uint32_t lastStep = 0;
    uint32_t noticesSince = 0;
};
