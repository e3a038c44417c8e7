// Where cltClient::ReturnToFront leads.
#pragma once

#include <cstdint>

enum FrontScreen : int32_t
{
    kLoginScreen,
    kWorldsScreen,
    kCharactersScreen,
};

inline constexpr int32_t kStateCharChoice = 11; // of the game: the player chooses his hero
