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

// Somebody who may live on another server, as messages carry him. Each server counts its own people, so his number
// alone is somebody else's here, too: it neither compares with him nor stands for him. What game/char/HomeServers.h
// says of him is true on the player's own server.
class FullPersonId
{
public:
    constexpr FullPersonId() = default;
    constexpr FullPersonId(int32_t server, PersonId number) : server(server), number(number) {}
    explicit constexpr FullPersonId(PersonId number) : number(number) {} // nobody tells the server: it is the own one

    explicit constexpr operator bool() const { return bool(number); }
    friend constexpr auto operator<=>(const FullPersonId&, const FullPersonId&) = default;

    constexpr int32_t GetServer() const { return server; }
    constexpr PersonId NumberThere() const { return number; } // for messages that know where he lives

    // As the value of a list's row, whose lower half is the number.
    constexpr int64_t ToValue() const { return int64_t(uint64_t(uint32_t(server)) << 32 | uint32_t(number.value)); }
    static constexpr FullPersonId FromValue(int64_t value) { return { int32_t(value >> 32), { int32_t(value) } }; }

private:
    int32_t server = 0;
    PersonId number;
};

using ShortCharId = Short<CharId>;
using ShortNationId = Short<NationId>;
