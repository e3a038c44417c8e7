// The hall where mercenaries wait. One message carries all that happens there, told apart by its command.
#pragma once

#include "net/GameRequest.h"
#include "net/TextField.h"
#include "net/records/PickedPlaces.h"

#include <cstddef>
#include <cstdint>

struct HallCommand // of GAMEMSG_REQUEST_TGAMEMSG
{
    static constexpr int32_t kRent = 10, kPage = 11, kDetails = 12, kPutIn = 13, kTakeBack = 14, kExchange = 15,
                             kGoHome = 16, kLeaguePage = 22, kLeagueExchange = 23;
};

#pragma pack(push, 1)
template <class T>
struct HallRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_TGAMEMSG;
    int32_t command = 0;
    T value = {};
};

struct HallMove // of a squad member into a place, or an exchange of the two
{
    SquadPlace8 member;
    HallPlace8 index;
};

struct HallRent // an item that rents a place
{
    uint8_t container = 0;
    uint8_t unused1[3] = {};
    int32_t item = 0;
    int32_t useKind = 204;
    BagPlace16 position;
    int16_t count = 1;
    uint8_t unused16[16] = {};
    HallPlace8 index;
};
static_assert(sizeof(HallRent) == 33);

struct WaitingSol // what a page tells of one
{
    int32_t kind = 0; // 0: nobody waits there
    int16_t level = 0;
    uint8_t slotKind = 0;
    uint8_t grade = 0;
    int64_t exp = 0;
    uint32_t period[2] = {}; // PackedTime: how long he is lent
    uint32_t rented[2] = {}; // … and until when the place is his: a date, or an hour and how many follow
    std::byte skills[20] = {};
    TextField<24> name;
    uint8_t unused100[20] = {};
};
static_assert(sizeof(WaitingSol) == 120);
#pragma pack(pop)

struct HallNews // GAMEMSG_RESPONSE_TGAMEMSG
{
    enum Kind : int32_t
    {
        kPage = 2,
        kDetails = 3,
        kNames = 4, // over all heads: shown, or no more
        kRent = 5,
        kOne = 6,
        kDetails2 = 7,
        kStored = 8,
        kPutIn = 9,
        kTakenBack = 10,
        kExchanged = 11,
    };
    int32_t kind = 0;
    uint8_t index = 0;  // of a place, or a squad member
    uint8_t index2 = 0; // the place, where `index` is a member
};

struct HallPageNews
{
    int32_t kind = HallNews::kPage;
    WaitingSol places[10];
    uint8_t page = 0; // from 1
};
static_assert(offsetof(HallPageNews, page) == 1204);

struct HallLeaguePageNews // for the team league's choice, which shows fewer at once
{
    static constexpr int32_t kKind = 22, kPlaces = 8;

    int32_t kind = kKind;
    WaitingSol places[kPlaces];
    uint8_t page = 0; // from 1
};
static_assert(offsetof(HallLeaguePageNews, page) == 964);

struct HallRentNews
{
    int32_t kind = HallNews::kRent;
    uint8_t index = 0, unused5[3] = {};
    uint32_t rented[2] = {};
};
