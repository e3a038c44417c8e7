// A client that has all its managers, though nothing was loaded: a test fills or replaces those that it is about.
#pragma once

#include "game/cltClient.h"

class EmptyManagers : public cltClient
{
protected:
    explicit EmptyManagers(const LaunchInfo& launch = {}, platform::Window* window = nullptr);
};
