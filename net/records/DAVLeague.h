// The league of duels with chosen mercenaries (DAV): the room where they are banned and picked, matches, ranks.
#pragma once

#include "core/SysTime.h"
#include "core/WhoIds.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

inline constexpr int32_t kDAVSquad = 9; // the hero and eight mercenaries
inline constexpr int32_t kDAVSpectator = 3;
inline constexpr uint8_t kDAVNoTier = 7; // 0 is the highest

enum DAVPhase : int32_t
{
    kDAVNoPhase = 0,
    kDAVHeroPick = 1,
    kDAVBan = 2,
    kDAVPick = 3,
    kDAVSwitch = 4,
};

// --- The room --------------------------------------------------------------------------------------------------------

struct DAVRoomKeys // GAMEMSG_RESPONSE_DAV_START_BANPICKROOM, and what every request of the room begins with
{
    int32_t key = 0;
    int32_t side = 0; // 0, 1, or kDAVSpectator
};

struct DAVPickRequest // GAMEMSG_REQUEST_DAV_SELECT_PICKLIST
{
    DAVRoomKeys room;
    int32_t kind = 0;    // 0: ready
    uint8_t isFinal = 0; // else the others see what he thinks of
    uint8_t unused13[3] = {};
};
static_assert(sizeof(DAVPickRequest) == 16);

struct DAVPickNews // GAMEMSG_RESPONSE_DAV_SELECT_PICKLIST
{
    int32_t phase = 0, side = 0, kind = 0, slot = 0;
    uint8_t isFinal = 0;
};
static_assert(sizeof(DAVPickNews) == 20);

struct DAVTurnNews // GAMEMSG_RESPONSE_DAV_SHOW_REMAINTIME
{
    int32_t phase = 0, side = 0;
    int32_t milliseconds = 0;
    int32_t first = 0, end = 0; // slots that are filled now
};

struct DAVSwitchRequest // GAMEMSG_REQUEST_DAV_SWITCHSOL
{
    DAVRoomKeys room;
    int32_t first = 0, second = 0;
};

struct DAVSwitchPlaces // GAMEMSG_RESPONSE_DAV_SHOW_SWITCHSOLDLG
{
    int32_t kinds[kDAVSquad] = {};
};

struct DAVSwitchNews // GAMEMSG_RESPONSE_DAV_SWITCHSOL: who stands where now
{
    int32_t kinds[2] = {}, slots[2] = {};
};

struct DAVPracticeNews // GAMEMSG_RESPONSE_DAV_PRACTICE_MESSAGE
{
    enum Type : int32_t
    {
        kBegins = 1,
        kPicks = 3,
        kSwitches = 4,
    };
    int32_t type = 0, value = 0;
};

// --- Matches ---------------------------------------------------------------------------------------------------------

struct DAVSearchNews // GAMEMSG_RESPONSE_DAV_SEARCHOPPONENT
{
    enum Reason : uint8_t
    {
        kCancelled = 0,
        kGoesOn = 1,
        kDeclined = 2, // by the opponent
    };
    uint8_t isSearching = 0;
    uint8_t reason = kCancelled;
};

struct DAVAcceptAnswer // GAMEMSG_REQUEST_DAV_ACCEPTBATTLEANSWER
{
    uint8_t accepts = 0;
    uint8_t isTimeOut = 0;
};

struct DAVInfo // GAMEMSG_RESPONSE_DAV_INFOUPDATE: the player's standing
{
    uint8_t tier = kDAVNoTier, unused1[3] = {};
    int32_t rating = 0, wins = 0, losses = 0;
    int32_t value16 = 0, unused20 = 0;
    int64_t points = 0; // of the league
    uint8_t isOn = 0, unused33[3] = {};
    int32_t tierChange = 0; // 1 up, 2 down
};
static_assert(offsetof(DAVInfo, points) == 24 && offsetof(DAVInfo, tierChange) == 36);

struct DAVTierThresholds // GAMEMSG_RESPONSE_DAV_TIERRATING
{
    int32_t ratings[8] = {};
};

struct DAVTierNews // GAMEMSG_RESPONSE_DAV_CHANGETIER
{
    CharId charId;
    uint8_t tier = 0;
};

struct DAVOpenTime // GAMEMSG_RESPONSE_DAV_OPENTIME
{
    uint8_t isOpen = 0, unused1[3] = {};
    int32_t nextChange = 0; // seconds since 1970, in the server's local time
};

struct DAVOpenHours // GAMEMSG_RESPONSE_DAV_OPENTIMENOTICE
{
    int32_t values[4] = {};
};

struct DAVBurningTime // GAMEMSG_RESPONSE_DAV_BURNINGTIME
{
    uint8_t isOn = 0, unused1 = 0;
    SysTime end;
    int16_t unused18 = 0;
    int32_t seconds = 0, rate = 0;
};
static_assert(offsetof(DAVBurningTime, seconds) == 20);

struct DAVResult // GAMEMSG_RESPONSE_DAV_SHOW_RESULTDLG; of both players
{
    uint8_t isWon[2] = {}, unused2[10] = {};
    int32_t persons[2] = {};
    int32_t heroes[2] = {};
    int32_t ratingBefore[2] = {}, ratingAfter[2] = {};
    int32_t pointsBefore[2] = {}, pointsAfter[2] = {};
    int32_t wins[2] = {}, losses[2] = {};
    TextField<24> names[2];
    int32_t unused172 = 0;
    int64_t damage[2] = {}, magicDamage[2] = {}, recovery[2] = {};
    int32_t fainted[2] = {}, magics[2] = {}, moves[2] = {};
    uint8_t firstIsOwn = 0;
};
static_assert(offsetof(DAVResult, names) == 76 && offsetof(DAVResult, damage) == 176);
static_assert(offsetof(DAVResult, fainted) == 224 && offsetof(DAVResult, firstIsOwn) == 248);

struct DAVBattle // that goes on now
{
    int32_t unused0[2] = {};
    int32_t keys[2] = {};
    int32_t tiers[2] = {};
    int32_t ratings[2] = {};
    TextField<24> names[2];
    int32_t elapsed = 0; // milliseconds
    int32_t unused132 = 0;
    int32_t number = -1; // -1: none
    int32_t unused140 = 0;
};
static_assert(sizeof(DAVBattle) == 144);

struct DAVBattleInfo // GAMEMSG_RESPONSE_DAV_BATTLEINFO
{
    static constexpr int32_t kBattles = 100;
    DAVBattle battles[kBattles];
    int32_t lastPage = 0;
};

struct DAVObserveRequest // GAMEMSG_REQUEST_DAV_OBSERVE
{
    int32_t number = 0, keys[2] = {};
};

// --- Ranks -----------------------------------------------------------------------------------------------------------

struct DAVRankEntry
{
    int32_t rank = 0; // 0: none
    int32_t rating = 0;
    uint8_t tier = 0, unused9[7] = {};
    TextField<26> name;
};
static_assert(sizeof(DAVRankEntry) == 68);

inline constexpr int32_t kDAVRanksOfPage = 50;

struct DAVRankingPage // GAMEMSG_RESPONSE_DAV_RANKINGLIST
{
    uint8_t page = 0, pages = 0, unused2[2] = {};
    DAVRankEntry entries[kDAVRanksOfPage];
};

struct DAVRankingOfName // GAMEMSG_RESPONSE_DAV_RANKINGLISTBYNAME
{
    uint8_t page = 0, pages = 0, unused2[50] = {};
    int32_t place = 0; // of the found one, from 1
    DAVRankEntry entries[kDAVRanksOfPage];
};
static_assert(offsetof(DAVRankingOfName, place) == 52);

struct DAVRankSearch // GAMEMSG_REQUEST_DAV_RANKINGLISTBYNAME
{
    TextField<24> name;
};
