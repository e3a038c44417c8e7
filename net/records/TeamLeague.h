// The team league of the battlefield: teams of one to three players, each with some of his mercenaries.
#pragma once

#include "net/TextField.h"
#include "net/records/PickedPlaces.h"

#include <cstddef>
#include <cstdint>

// Plain records for the whole course of the league: a team applies, meets in a room, plays, and
// looks up matches and results. Their layouts are fixed, so unused members hold the places of
// bytes that nobody reads here, and the asserts catch a member that moves. Among the defaults, -1
// marks a team or person that is not there, and 255 a mode that is not chosen. The applications,
// the room and the rows of the match list speak of the same modes, but the filter of the match
// list counts in its own way.
enum TeamLeagueMode : int32_t // players in a team
{
    kOneAgainstOne = 0,
    kTwoAgainstTwo = 1,
    kThreeAgainstThree = 2,
    kNoTeamMode = 255,
};

struct TeamLeagueStatus // GAMEMSG_RESPONSE_BFTEAMLEAGUE_STATUS
{
    uint8_t status = 0, unused1[3] = {};
    int32_t milliseconds = 0;
    int32_t unused8 = 0;
    int32_t applicants = 0;
    uint8_t countsOnly = 0;
};
// countsOnly is one byte at 16; the alignment of int32_t rounds the 17 bytes up to 20.
static_assert(sizeof(TeamLeagueStatus) == 20);

struct TeamLeagueApplied // GAMEMSG_RESPONSE_BFTEAMLEAGUE_APPLY
{
    enum Step : int32_t
    {
        kChoosesMode,
        kNamesMercenaries,
        kIsDone,
    };

    int32_t team = 0; // below 1: refused
    // One of Step, counted from 0, but kept as a plain int32_t: a number outside the enum can
    // arrive.
    int32_t step = 0;
    uint8_t slots[4] = {}; // of the squad
    int32_t joins = -1;    // the team that has invited him
    int32_t mode = kNoTeamMode;
};

struct TeamLeagueModeNews // GAMEMSG_RESPONSE_BFTEAMLEAGUE_SETUSERMODE
{
    int32_t unused0 = 0;
    uint8_t mode = 0, unused5[7] = {};
    uint8_t slots[4] = {};
    int32_t joins = -1;
};
// The mode is one byte at 4 here, not an int32_t as in TeamLeagueApplied; with seven unused bytes
// behind it the slots begin at 12.
static_assert(offsetof(TeamLeagueModeNews, slots) == 12);

struct TeamLeagueSlots // GAMEMSG_RESPONSE_BFTEAMLEAGUE_SETAPPLYSOL
{
    int32_t unused0[2] = {};
    uint8_t slots[4] = {};
};

struct BFTeamRoomInfo // GAMEMSG_RESPONSE_BFTEAMLEAGUE_ROOMINFO
{
    struct Member
    {
        int32_t kind = 0;
        TextField<30> name;
        int16_t level = 0;
        uint8_t unused66[46] = {};
    };
    struct Mercenary
    {
        int32_t kind = 0;
        uint8_t unused4[108] = {};
    };

    int32_t room = -1, unused4 = 0;
    Member members[3]; // the others; the third place is not used
    Mercenary mercenaries[2][3];
    uint8_t unused1016[336] = {};
    int32_t ownPoint = 0;
    int32_t unused1356[2] = {};
    uint8_t mayInvite = 0, unused1365[15] = {};
    int32_t mode = kThreeAgainstThree;
    int32_t rating = 0;
    int32_t roomId = 0;
};
// A member and a mercenary take 112 bytes each: 8 + 3 * 112 = 344, six mercenaries reach 1016, and
// 336 unused bytes reach 1352.
static_assert(offsetof(BFTeamRoomInfo, mercenaries) == 344 && offsetof(BFTeamRoomInfo, ownPoint) == 1352 &&
              offsetof(BFTeamRoomInfo, mayInvite) == 1364 && offsetof(BFTeamRoomInfo, roomId) == 1388);

struct TeamLeagueInvitation // GAMEMSG_RESPONSE_BFTEAMLEAGUE_INVITEPARTY
{
    TextField<24> inviter;
    int32_t team = -1;
};

struct BFTeamMatchEntry
{
    TextField<24> first, second;
    int32_t unused96[2] = {};
    int32_t firstValue = 0, secondValue = 0;
    uint8_t unused112[2] = {}, mode = 0, unused115 = 0;
};
static_assert(sizeof(BFTeamMatchEntry) == 116);

struct TeamLeagueMatches // GAMEMSG_RESPONSE_BFTEAMLEAGUE_MATCHLIST
{
    static constexpr int32_t kRows = 20;

    BFTeamMatchEntry matches[kRows];
    int32_t total = 0;
    uint16_t page = 1;
};
// A row has 116 bytes, so 20 rows end at 2320. TeamLeagueMatchesRequest asks for kRows too, so
// both change together.
static_assert(offsetof(TeamLeagueMatches, total) == 2320);

struct BFTeamMatchInfo // GAMEMSG_RESPONSE_BFTEAMLEAGUE_MATCHINFO
{
    struct Player
    {
        TextField<24> name;
        uint8_t isLeader = 0, unused49[3] = {};
        int32_t value52 = -1, value56 = -1; // below 0: nobody
    };
    Player players[2][3];
    int32_t ranks[2] = {};
};
// A player takes 48 + 4 + 8 = 60 bytes, and six of them 360.
static_assert(offsetof(BFTeamMatchInfo, ranks) == 360);

struct BFTeamRewardInfo // GAMEMSG_RESPONSE_BFTEAMLEAGUE_REWARD
{
    int32_t unused0[2] = {};
    int32_t experience = -1, unused12 = 0;
    int32_t workExperience = -1, unused20 = 0;
    int32_t items[3] = {}, counts[3] = {};
    int32_t point = 0, pointChange = 0;
    int32_t won = 0, lost = 0;
    uint8_t isVictory = 0;
};
static_assert(offsetof(BFTeamRewardInfo, isVictory) == 64);

struct TeamLeagueResult // a match that was played
{
    uint8_t kind = 0, unused1[3] = {};
    TextField<24> names[3];
    uint8_t result = 0, unused149[3] = {}; // 1: won
    int32_t match = 0, unused156 = 0;      // 0: there is none
    int64_t time = 0;
};
// The int64_t needs a multiple of 8: match ends at 156, and unused156 names the gap up to 160.
static_assert(sizeof(TeamLeagueResult) == 168 && offsetof(TeamLeagueResult, time) == 160);

struct TeamLeagueResults // GAMEMSG_RESPONSE_BFTEAMLEAGUERECENTRECORDINFO
{
    static constexpr int32_t kEntries = 20;

    int32_t team = -1, unused4 = 0;
    TeamLeagueResult lists[2][kEntries];
};

struct TeamLeagueRecord // GAMEMSG_RESPONSE_BFTEAMLEAGUETOTALRECORDINFO: of single players and of teams
{
    // Nine bytes of members would round up to 12; the alignment makes them 16, which the size of
    // 48 below relies on.
    struct alignas(8) Score
    {
        int32_t won = 0, lost = 0;
        uint8_t streak = 0;
    };
    int32_t team = -1;
    int32_t ratings[2] = {};
    int32_t unused12 = 0;
    Score scores[2];
};
static_assert(offsetof(TeamLeagueRecord, scores) == 16 && sizeof(TeamLeagueRecord) == 48);

// --- Requests ---

struct TeamLeagueModeRequest // GAMEMSG_REQUEST_BFTEAMLEAGUE_SETUSERMODE
{
    int32_t one = 1, mode = 0, place = -1, none = -1;
};

struct TeamLeagueSlotsRequest // GAMEMSG_REQUEST_BFTEAMLEAGUE_SETAPPLYSOL
{
    int32_t one = 1, mode = 0;
    SquadPlace8 slots[4];
};

struct BFTeamJoinPartyRecord // GAMEMSG_REQUEST_BFTEAMLEAGUE_JOINPARTY
{
    int32_t kind = 1, team = -1;
    uint8_t isInvited = 1, hasSlots = 0;
    SquadPlace8 slots[4];
    uint8_t accepts = 0, unused15 = 0;
};
static_assert(sizeof(BFTeamJoinPartyRecord) == 16);

struct TeamLeagueMatchesRequest // GAMEMSG_REQUEST_BFTEAMLEAGUE_MATCHLIST
{
    // Not a TeamLeagueMode: one against one is 0 there and 1 here, and two against two has no
    // filter of its own.
    uint8_t filter = 0, unused1 = 0; // 0 all, 1 one against one, 2 three against three
    uint16_t one = 1;
    int32_t page = 1, rows = TeamLeagueMatches::kRows;
};
