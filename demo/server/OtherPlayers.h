// Villagers who are players like the one at the screen: he can trade, go and write with them.
#pragma once

#include "demo/Foreign.h"

#include <algorithm>
#include <cstdint>
#include <iterator>
#include <string_view>

struct OtherPlayer
{
    Given<CharId> charId;
    Given<PersonId> personId;
    const char16_t* name;
    uint8_t level;
    int32_t kind; // what he looks like
    const char16_t* greeting;
};

inline constexpr OtherPlayer kOtherPlayers[] = {
    { 72, 310'462, u"Mira", 12, 41, u"Trade is the best way to meet people." },
    { 73, 310'503, u"Elin", 7, 42, u"I never walk alone." },
    { 74, 310'804, u"Joren", 15, 1, u"Everything must go." },
};

inline constexpr const OtherPlayer &kMira = kOtherPlayers[0], &kElin = kOtherPlayers[1], &kJoren = kOtherPlayers[2];

inline const OtherPlayer* FindOtherPlayer(CharId charId) // null: nobody
{
    const auto* const found = std::ranges::find(kOtherPlayers, charId, &OtherPlayer::charId);
    return found == std::end(kOtherPlayers) ? nullptr : found;
}

inline const OtherPlayer* FindOtherPerson(PersonId personId)
{
    const auto* const found = std::ranges::find(kOtherPlayers, personId, &OtherPlayer::personId);
    return found == std::end(kOtherPlayers) ? nullptr : found;
}

// Who is far away is known as a person alone.
inline const OtherPlayer* FindOtherPlayer(CharId charId, PersonId personId)
{
    return personId ? FindOtherPerson(personId) : FindOtherPlayer(charId);
}

inline const OtherPlayer* FindOtherPlayer(std::u16string_view name)
{
    const auto* const found =
        std::ranges::find_if(kOtherPlayers, [&](const OtherPlayer& player) { return player.name == name; });
    return found == std::end(kOtherPlayers) ? nullptr : found;
}
