// Who somebody is, in numbers that nobody can take for each other; 0 and below are nobody.
#pragma once

#include "core/NumberOf.h"

using CharId = NumberOf<struct CharIdTag>;     // a character's, from the server, for as long as he is on a map
using PersonId = NumberOf<struct PersonIdTag>; // of the person behind him, which stays
using GuildId = NumberOf<struct GuildIdTag>;
using NationId = NumberOf<struct NationIdTag>;

// Places in the program's own tables, which no server knows.
using CharSlot = NumberOf<struct CharSlotTag>; // of a character on the map
using FigureId = NumberOf<struct FigureIdTag>; // of a fighter in a turn battle

inline constexpr CharSlot kOwnSlot{ 1 }; // the player's character

using ShortCharId = Short<CharId>;
using ShortNationId = Short<NationId>;
