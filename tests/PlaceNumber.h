// A place as a client could send it, of nothing that was picked.
#pragma once

#include "net/records/PickedPlaces.h"

#include <bit>

template <class Place>
struct PlaceNumber;

template <class Place, class Number>
struct PlaceNumber<SentPlace<Place, Number>>
{
    static SentPlace<Place, Number> Of(Number number) { return std::bit_cast<SentPlace<Place, Number>>(number); }
};
