/*
 * Keeps the passengers of a ship in a fixed array of places, where an id of -1 marks a free place
 * and each passenger has his own count of turns to wait.
 */
#include "game/battlefield/cltBFTransport.h"

#include <algorithm>

int32_t cltBFTransport::Find(int32_t passenger) const
{
    for (int32_t i = 0; i < kPlaces; i++)
        if (places[size_t(i)].id == passenger)
            return i;
    return -1;
}

int32_t cltBFTransport::GetCount() const
{
    return int32_t(std::ranges::count_if(places, [](const Place& place) { return place.id >= 0; }));
}

bool cltBFTransport::Add(int32_t passenger, int32_t wait)
{
    // Looking for -1 finds the first free place.
    const int32_t free = Find(-1);
    if (passenger < 0 || free < 0 || Find(passenger) >= 0)
        return false;
    places[size_t(free)] = { passenger, wait };
    return true;
}

bool cltBFTransport::Remove(int32_t passenger)
{
    // A negative id is stopped before Find, which would otherwise match a free place.
    const int32_t place = passenger >= 0 ? Find(passenger) : -1;
    if (place < 0)
        return false;
    places[size_t(place)] = {};
    return true;
}

int32_t cltBFTransport::GetWait(int32_t passenger) const
{
    const int32_t place = passenger >= 0 ? Find(passenger) : -1;
    return place >= 0 ? places[size_t(place)].wait : 0;
}

void cltBFTransport::SetPassenger(int32_t place, int32_t passenger)
{
    // Only the id is written; the place keeps its wait.
    if (place >= 0 && place < kPlaces)
        places[size_t(place)].id = passenger;
}

void cltBFTransport::CountTurn()
{
    // The wait stops at 0: a 2 becomes 1, then 0, and stays there.
    for (Place& place : places)
        if (place.id >= 0 && place.wait > 0)
            place.wait--;
}
