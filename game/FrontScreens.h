// Where cltClient::ReturnToFront leads.
#pragma once

#include <cstdint>

enum FrontScreen : int32_t
{
    kLoginScreen,
    kWorldsScreen,
    kCharactersScreen,
};
