// GAMEMSG_RESPONSE_LOGIN and GAMEMSG_RESPONSE_LOGINMANY: a character that comes into view.
#pragma once

#include "core/WhoIds.h"

#include <cstddef>
#include <cstdint>
#include <cstring>

struct cltCharLoginInfo
{
    // The rooms that read the two blocks know their classes.
    template <class T>
    T Status() const
    {
        return Copy<T>(status);
    }
    template <class T>
    T Appearance() const
    {
        return Copy<T>(appearance);
    }

    uint16_t kind = 0;
    int16_t npcValue = 0; // of merchants: their shop
    int32_t personValues[3] = {};
    CharId charId;         // 1..23499; 3500..21999 are monsters and NPCs
    int32_t serialNum = 0; // whoever has the same number later has another one
    int32_t value24 = 0;
    uint8_t level = 0; // 0: not told
    uint8_t unused29 = 0;
    int16_t mapType = 0; // 0: the map's own
    int16_t title = 0;   // that he wears
    int16_t map = 0;
    int16_t x = 0, y = 0; // tile
    uint8_t unused40[8] = {};
    std::byte status[48] = {};     // cltCharStatus
    std::byte appearance[48] = {}; // cltCharAppearance
    uint8_t unused144[8] = {};
    float heading = 0; // radians
    uint8_t unused156[8] = {};
    uint8_t value164 = 0;
    uint8_t unused165 = 0;
    uint8_t questMark = 0;    // set by the client: a running quest waits on this kind
    uint8_t eventContent = 0; // in which he takes part, if any; then his part and his team
    uint8_t eventPart = 0;
    uint8_t eventTeam = 0;
    uint8_t unused170[2] = {};
    int32_t value172 = 0;
    uint8_t value176 = 0;
    uint8_t unused177[7] = {};

private:
    template <class T, size_t N>
    static T Copy(const std::byte (&block)[N])
    {
        static_assert(sizeof(T) == N);
        T value;
        std::memcpy(static_cast<void*>(&value), block, N);
        return value;
    }
};
static_assert(offsetof(cltCharLoginInfo, charId) == 16);
static_assert(offsetof(cltCharLoginInfo, map) == 34);
static_assert(offsetof(cltCharLoginInfo, status) == 48);
static_assert(offsetof(cltCharLoginInfo, appearance) == 96);
static_assert(offsetof(cltCharLoginInfo, heading) == 152);
static_assert(offsetof(cltCharLoginInfo, questMark) == 166);
static_assert(offsetof(cltCharLoginInfo, value172) == 172);
static_assert(sizeof(cltCharLoginInfo) == 184);
