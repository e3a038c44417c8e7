// Bright parts of the picture glow.
#pragma once

class HDRScene
{
public:
    static void SetEnabled(bool on);
};
