// Who somebody is, in numbers that nobody can take for each other; 0 and below are nobody.
#pragma once

#include <compare>
#include <cstddef>
#include <cstdint>
#include <functional>

template <class Whose>
struct WhoId
{
    int32_t value = 0;

    explicit constexpr operator bool() const { return value > 0; }
    friend constexpr auto operator<=>(const WhoId&, const WhoId&) = default;
};

using CharId = WhoId<struct CharIdTag>;     // a character's, from the server, for as long as he is on a map
using PersonId = WhoId<struct PersonIdTag>; // of the person behind him, which stays
using GuildId = WhoId<struct GuildIdTag>;
using NationId = WhoId<struct NationIdTag>;

// Places in the program's own tables, which no server knows.
using CharSlot = WhoId<struct CharSlotTag>; // of a character on the map
using FigureId = WhoId<struct FigureIdTag>; // of a fighter in a turn battle

inline constexpr CharSlot kOwnSlot{ 1 }; // the player's character

template <class Id>
struct ShortId // as many messages carry it
{
    int16_t value = 0;

    constexpr ShortId() = default;
    constexpr ShortId(Id id) : value(int16_t(id.value)) {}
    constexpr operator Id() const { return { value }; }
    explicit constexpr operator bool() const { return value > 0; }
};

using ShortCharId = ShortId<CharId>;
using ShortNationId = ShortId<NationId>;

template <class Whose>
struct std::hash<WhoId<Whose>>
{
    size_t operator()(WhoId<Whose> id) const { return std::hash<int32_t>()(id.value); }
};
