// A scroll that gives a service for some time, as the player orders it.
#pragma once

#include <cstddef>
#include <cstdint>

struct ScrollOffer
{
    static constexpr uint16_t kType = 4410;
    enum Period : int32_t
    {
        Week,
        Month,
    };

    int32_t buffKind = -1;
    char16_t name[64] = {};
    int32_t nameText = 0;
    int32_t priceItem = -1, weekPrice = -1, monthPrice = -1;
    char16_t description[64] = {};
    std::byte unused276[392] = {};
    int32_t value = 0;
    int32_t period = Week;
};
static_assert(sizeof(ScrollOffer) == 676);
