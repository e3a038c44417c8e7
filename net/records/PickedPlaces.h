// Where the player's things and mercenaries are, as requests say it. The bag is sorted and mercenaries change places at
// any time, so only what was picked makes a place (game/item/PickedItem.h, game/char/PickedMember.h), and only to send
// it at once: a record that has one can be moved but not copied, so no question keeps it.
//
//     struct SellRequest
//     {
//         static constexpr uint16_t kType = GAMEMSG_REQUEST_SELL;
//         SquadPlace32 owner; // of the bag
//         BagPlace16 slot;
//         …
//     Send(SellRequest{ .owner = picked.GetOwner(), .slot = picked });
#pragma once

#include <concepts>
#include <cstddef>
#include <cstdint>
#include <cstring>

class PickedItem;
class PickedMember;

template <class Of>
class PlaceNow
{
public:
    PlaceNow(const PlaceNow&) = delete;
    PlaceNow& operator=(const PlaceNow&) = delete;

private:
    friend PickedItem;
    friend PickedMember;
    template <class, class>
    friend class SentPlace;

    explicit constexpr PlaceNow(int32_t number) : number(number) {}

    int32_t number;
};

using BagPlace = PlaceNow<struct OfBag>;
using SquadPlace = PlaceNow<struct OfSquad>; // 0 the hero
using HallPlace = PlaceNow<struct OfHall>;
using GroupPlace = PlaceNow<struct OfGroup>; // of the squad or a hall, whichever the record names

// A record's field. Who reads the record takes it for a number.
template <class Place, class Number>
class SentPlace
{
public:
    constexpr SentPlace() = default; // 0
    constexpr SentPlace(const Place& place) : number(Number(place.number)) {}
    template <std::convertible_to<Place> Picked>
    constexpr SentPlace(const Picked& picked) : SentPlace(static_cast<Place>(picked))
    {
    }
    static constexpr SentPlace None() { return Place(-1); }

    SentPlace(SentPlace&&) = default;
    SentPlace& operator=(SentPlace&&) = default;
    ~SentPlace() = default;

    constexpr operator Number() const { return number; }

private:
    Number number = 0;
};

using BagPlace8 = SentPlace<BagPlace, uint8_t>;
using BagPlace16 = SentPlace<BagPlace, int16_t>;
using BagPlace32 = SentPlace<BagPlace, int32_t>;
using SquadPlace8 = SentPlace<SquadPlace, uint8_t>;
using SquadPlace16 = SentPlace<SquadPlace, int16_t>;
using SquadPlace32 = SentPlace<SquadPlace, int32_t>;
using HallPlace8 = SentPlace<HallPlace, uint8_t>;
using HallPlace16 = SentPlace<HallPlace, int16_t>;
using HallPlace32 = SentPlace<HallPlace, int32_t>;
using GroupPlace16 = SentPlace<GroupPlace, uint16_t>;

struct ItemEntryBytes // an ItemEntry: a thing and where it lies among what is carried
{
    std::byte bytes[80] = {};
};

struct ItemLocationBytes // an ItemLocation: a place in any container
{
    std::byte bytes[16] = {};
};

template <class Bytes>
class SentThing : public Bytes
{
public:
    constexpr SentThing() = default; // nothing

    SentThing(SentThing&&) = default;
    SentThing& operator=(SentThing&&) = default;
    ~SentThing() = default;

private:
    friend PickedItem;

    template <class Thing>
    static SentThing Pack(const Thing& thing)
    {
        SentThing sent;
        static_assert(sizeof thing == sizeof sent.bytes);
        std::memcpy(sent.bytes, static_cast<const void*>(&thing), sizeof thing);
        return sent;
    }
};

using BagEntry = SentThing<ItemEntryBytes>;
using BagLocation = SentThing<ItemLocationBytes>;
