// The five places that a player remembers.
#pragma once

#include "net/GameRequest.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

// All three must be 0: map 3 at x 0, y 0 is taken. A default record is therefore free.
struct FavoritePlace // free when map, x and y are 0
{
    int32_t map = 0, x = 0, y = 0;
    int32_t value12 = 0;
    TextField<51> name;
    uint16_t unused118 = 0;
};
static_assert(sizeof(FavoritePlace) == 120);

struct FavoriteListRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_FAVORITE_LIST;
    uint8_t unused = 0;
};

struct FavoriteOnRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_FAVORITE_ON;

    uint8_t index = 0;
    // Keeps place at offset 4, which its int32_t fields need.
    uint8_t unused1[3] = {};
    FavoritePlace place;
};
static_assert(sizeof(FavoriteOnRequest) == 124);

struct FavoriteEditRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_FAVORITE_EDIT;

    uint8_t index = 0, unused1 = 0;
    TextField<51> name;
};
// The name starts at 2 and takes 51 * 2 = 102 bytes. Nothing here needs more than two-byte
// alignment, so the size stays 104.
static_assert(sizeof(FavoriteEditRequest) == 104);

struct FavoriteDeleteRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_FAVORITE_DEL;
    uint8_t index = 0;
};

struct FavoriteEdited
{
    int32_t result = 0; // 0: done
    uint8_t index = 0, unused5 = 0;
    TextField<51> name;
};
static_assert(offsetof(FavoriteEdited, name) == 6);

struct FavoriteDeleted
{
    int32_t result = 0;
    uint8_t index = 0;
};

// From map on, the fields lie as in FavoritePlace, 8 bytes later: its name at 16 is here at 24.
// isNamed follows those 120 bytes, at 128.
struct FavoriteStored
{
    int32_t result = 0;
    uint8_t index = 0;
    uint8_t unused5[3] = {};
    int32_t map = 0, x = 0, y = 0;
    int32_t unused20 = 0;
    TextField<51> name;
    uint16_t unused126 = 0;
    uint8_t isNamed = 0;
};
static_assert(offsetof(FavoriteStored, map) == 8);
static_assert(offsetof(FavoriteStored, name) == 24);
static_assert(offsetof(FavoriteStored, isNamed) == 24 + 104);
