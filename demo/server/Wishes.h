// What the other players do for whom asks them in private words; the word is somewhere in what he says:
//
//     ON_WISH(u"war", u"To the walls!", BeginNationWar);
#pragma once

#include "core/Registered.h"
#include "demo/server/OtherPlayers.h"

class GamePeer;

struct Wish
{
    std::u16string_view word, answer;
    void (*grant)(GamePeer& player, const OtherPlayer& asked);
};
#define ON_WISH(word, answer, function) static const Registered<Wish> wish_##function({ word, answer, &function })

void Grant(GamePeer& player, std::u16string_view word, const OtherPlayer& asked = kOtherPlayers[0]); // without words
