/*
 * Adds three numbers to the event manager, state, result and rate, which start at 0 and are read
 * through getters.
 */
#pragma once

#include "client/managers/cltEventContentsManagerClient.h"

#include <cstdint>

class cltEventContentsFishManagerClient : public cltEventContentsManagerClient
{
public:
    int32_t GetFishState() const { return fishState; }
    int32_t GetResult() const { return result; }
    int32_t GetRate() const { return rate; }

private:
    int32_t fishState = 0;
    int32_t result = 0;
    int32_t rate = 0;
};
