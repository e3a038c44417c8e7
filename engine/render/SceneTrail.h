// Lets the last pictures linger.
#pragma once

class SceneTrail
{
public:
    static void SetEnabled(bool on);
};
