// A client that has all its managers, though nothing was loaded: a test fills or replaces those that it is about.
#pragma once

#include "game/cltClient.h"
#include "platform/Prompt.h"

class EmptyManagers : public cltClient
{
protected:
    // What they miss while they are made is told to nobody.
    explicit EmptyManagers(const LaunchInfo& launch = {}, platform::Window* window = nullptr,
        const platform::ScriptedPrompts& unheard = platform::ScriptedPrompts());
};
