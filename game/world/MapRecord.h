// What the map table says of one map. Members called column… are only kept for their readers in other rooms.
#pragma once

#include "core/Bits.h"
#include "core/Idle.h"
#include "game/world/MapPosition.h"

enum MapAccess : int32_t
{
    kAccessAnyone = 0,
    kAccessSolo = 1,
    kAccessParty = 2,
    kAccessGuild = 3,
    kAccessNation = 4,
    kAccessPerson = 5,
    kAccessRaidGroup = 6,
    kAccessMaxLevel = 8,
};

enum class MapFlag : uint32_t
{
    Fights = 0x1,
    MayBeKept = 0x2, // among the favourite places
};
template <>
inline constexpr bool kIsBits<MapFlag> = true;

struct MapRecord
{
    char16_t name[100] = {};
    int32_t nameText = 0; // in the Map table
    int32_t levelLimit = 0, recommendedLevel = 0;
    int32_t type = 0; // the files' folder: GetMapTypeName
    int32_t village = 0;
    int32_t parentMap = 0; // whose gates lead out
    int32_t linkedMap = -1;
    int32_t battleMap = -1;
    int32_t indunKind = 0;
    int32_t accessKind = kAccessAnyone;
    int32_t musicSet = -1, battleMusicSet = 0;
    int32_t buffKind = 215; // none
    MapFlag flags{};
    MapPosition startPoint;
    char atmosphere[64] = "NULL";
    uint8_t group = 255, continent = 255; // none

    bool isReturnPoint = false;
    bool isOpen = true;
    bool isDefined = false; // by a row of the table
    bool isRestricted = false;
    bool isColosseum = false;
    bool hasWaves = false; // monsters come one after the other; the server tells which is next
    int32_t stayTime = 0;  // seconds until the player must leave; 0: no limit

    bool column35 = false, column36 = false, column37 = false, column42 = false;
    int32_t column13 = 0, column30 = -1, column39 = 0;
    Idle<bool> column11, column14, column17, column26, column29, column44;
    Idle<int32_t> column12, column15, column18, column19, column33, column34;
};

struct HuntMap
{
    enum Kind : int32_t
    {
        kNone = -1,
        kAll = 0,
    };

    int32_t kind = kNone;
    int32_t nameText = 0; // in the Gate table
    int32_t parentMap = -1;
    bool isOpen = true;
    int32_t maps[40]; // -1: none
    bool enabled[40];

    int32_t GetMapAt(int32_t index) const // -1 when closed
    {
        return index >= 0 && index < 40 && enabled[index] ? maps[index] : -1;
    }
};
