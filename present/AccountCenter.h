// The portal that holds the accounts of provider 78, asked over the web in the background. Its address, the game's name
// there and the key that signs requests are settings: "AccountCenter", "AccountCenterGame" and "AccountCenterKey".
#pragma once

#include <cstdint>

bool HasAccountCenter(); // this launch's account is one of its

// Whether the session that the program was started with is valid; the login manager then has its account. Ask until the
// answer is there.
enum AccountCenterAnswer : int32_t
{
    kAccountAsked = -1,
    kAccountRefused = 0,
    kAccountConfirmed = 1,
};
int32_t AccountCenterCheckSession();

void AccountCenterLogout(); // tells it that the account leaves the game
