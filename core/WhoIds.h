// Who somebody is, in numbers that nobody can take for each other: a character's, which the server gives him for as
// long as he is on a map, that of the person behind him, which stays, his guild's and his nation's. 0 and below are
// nobody. (A slot, the character's place in the map's table, is a plain int32_t.)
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

using CharId = WhoId<struct CharIdTag>;
using PersonId = WhoId<struct PersonIdTag>;
using GuildId = WhoId<struct GuildIdTag>;
using NationId = WhoId<struct NationIdTag>;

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
