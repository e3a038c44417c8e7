// Collection books: one item of every kind is given to them, and can be had back.
#pragma once

#include "net/GameRequest.h"
#include "net/records/PickedPlaces.h"

#include <cstdint>

struct DictionaryRequest // GAMEMSG_REQUEST_SETDICTIONARYINFO
{
    uint8_t registers = 0; // else it is taken out
    uint8_t book = 0, unused2[2] = {};
    int32_t entry = 0;
    int32_t container = 2; // what is carried
    SquadPlace32 member = SquadPlace32::None();
    BagPlace32 position = BagPlace32::None();
    uint8_t hasPosition = 0, unused21[3] = {};
    int32_t count = 1;
};
static_assert(sizeof(DictionaryRequest) == 28);

struct DictionaryChange // GAMEMSG_RESPONSE_SETDICTIONARYINFO
{
    struct Entry
    {
        uint8_t book = 0, unused1[3] = {};
        int32_t entry = 0;
        uint32_t low = 0, high = 0; // the word of flags that holds it
    };
    int32_t unused0 = 0;
    uint8_t registers = 0;
    uint8_t book = 0, unused6[2] = {};
    int32_t entry = 0;
    int32_t unused12 = 0;
    uint32_t low = 0, high = 0;
    Entry better[3]; // the same place in the books of better items
    uint16_t count = 0, shownCount = 0;
};
static_assert(sizeof(DictionaryChange) == 76);

struct DictionaryUseRequest // a key is used from its book
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_USEDICTIONARYITEM;

    uint8_t book = 0, unused1[3] = {};
    int32_t entry = 0;
};
static_assert(sizeof(DictionaryUseRequest) == 8);
