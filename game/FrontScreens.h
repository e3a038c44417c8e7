// Where cltClient::ReturnToFront leads.
#pragma once

#include <cstdint>

enum FrontScreen : int32_t
{
    kLoginScreen,
    kWorldsScreen,
    kCharactersScreen,
};

bool IsServerSilent(); // the game server: nobody has to wait for its answer

inline constexpr int32_t kStateCharChoice = 11; // of the game: the player chooses his hero
