// Who is aboard a ship, and how many turns each has to stay there.
#pragma once

#include <array>
#include <cstddef>
#include <cstdint>

class cltBFTransport
{
public:
    static constexpr int32_t kPlaces = 5;

    int32_t GetCount() const;
    bool HasRoom() const { return GetCount() < kPlaces; }
    bool Add(int32_t passenger, int32_t wait);
    bool Remove(int32_t passenger);
    void Reset() { places = {}; }
    int32_t GetPassenger(int32_t place) const { return place >= 0 && place < kPlaces ? places[size_t(place)].id : -1; }
    int32_t GetWait(int32_t passenger) const; // 0 for one who is not aboard
    void SetPassenger(int32_t place, int32_t passenger);
    void CountTurn(); // each wait is a turn shorter

private:
    struct Place
    {
        int32_t id = -1, wait = -1;
    };
    int32_t Find(int32_t passenger) const;

    std::array<Place, kPlaces> places;
};
