// The fights between servers: when they are held, their rooms, and who waits for one.
#pragma once

#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct ServerFightLeague
{
    int32_t entry = -1; // 0..5
    int32_t league = 0;
    int32_t fightsLeft = 0;
    int32_t hours[11] = {}; // at which it opens; 0: none
    int32_t mapText = 0;
    int32_t levels[2] = {};
    uint8_t unused68[5] = {};
    uint8_t days[7] = {}; // from Sunday on
};
static_assert(offsetof(ServerFightLeague, fightsLeft) == 8 && offsetof(ServerFightLeague, days) == 73 &&
              sizeof(ServerFightLeague) == 80);

struct ServerFightRoom
{
    enum State : int32_t
    {
        kIdle = 0,
        kTakesReservations = 1,
        kOpen = 2,
        kRuns = 3,
        kFull = 4,
    };

    int32_t id = -1; // to enter it
    int32_t max = 0;
    int32_t number = -1; // of its league; below 0: it says nothing
    int32_t state = kIdle;
    int16_t server = -1; // below 0: the player's own
    int16_t unused18 = 0;
    uint32_t left = 0; // milliseconds
    int16_t counts[2] = {};
    uint8_t inside[2] = {}; // both: the player looks into it
};
static_assert(offsetof(ServerFightRoom, left) == 20 && offsetof(ServerFightRoom, inside) == 28);

struct ServerFightStatus
{
    enum Status : int32_t
    {
        kAnnounced = 0,
        kOpen = 1,
        kRuns = 3,
        kOver = 4,
    };

    int32_t status = 0;
    int32_t league = 0;
    uint32_t left = 0; // milliseconds
    int32_t count = 0;
    uint8_t unused16 = 0;
    uint8_t closed = 0;
};

struct ServerFightWaiting
{
    int32_t first = -1, room = -1; // both from 0 on
    int32_t page = 1, total = 0;
    TextField<24> names[20];
    int32_t values[20] = {};
    uint8_t mayCancel = 0;
};
static_assert(offsetof(ServerFightWaiting, mayCancel) == 1056);

struct ServerFightReservation
{
    int32_t first = -1, room = -1;
    uint8_t fromList = 0;
};

inline constexpr uint16_t kRequestFightRooms = 3526;
inline constexpr uint16_t kRequestLookIntoFight = 4278;
inline constexpr uint16_t kRequestFightReservation = 4282;
inline constexpr uint16_t kRequestFightReservationEnd = 4284;
inline constexpr uint16_t kRequestFightWaiting = 4286;
inline constexpr uint16_t kRequestWarpToFight = 4497;
