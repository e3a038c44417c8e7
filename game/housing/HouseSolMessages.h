// Mercenaries at home: those who live in the player's house, those who train there, and those who begin to work there.
#pragma once

#include "game/char/SolRecord.h"
#include "game/housing/HouseMessages.h"
#include "net/GameRequest.h"
#include "net/TextField.h"
#include "net/records/PickedPlaces.h"

#include <algorithm>
#include <cstring>
#include <span>

inline constexpr int32_t kHouseTrainees = 9;

// --- Who lives there -------------------------------------------------------------------------------------------------

struct HouseWishes // GAMEMSG_RESPONSE_HOUSING_GIFTSOLLIST: new ones
{
    HouseWish wishes[kHouseSolHalls];
};
static_assert(sizeof(HouseWishes) == 180);

struct HouseHallNews // GAMEMSG_RESPONSE_HOUSING_SOLHALLSETUP: he moves in
{
    int32_t hall = 0, unused4 = 0;
    HouseSolHall sol;
};
// The unused four bytes after the hall keep sol at offset 8.
static_assert(offsetof(HouseHallNews, sol) == 8);

struct HouseHallOutRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_HOUSING_SOLHALLOUT;
    HallPlace32 hall;
    int16_t place = -1; // of the squad, a free one; -1: any
    int16_t unused6 = 0;
};

struct HouseHallDetails // GAMEMSG_RESPONSE_HOUSING_SOLHALL_FULLINFO; _INPUTSOLHUNT: the place among the trainees
{
    static constexpr uint16_t kRequest = 3323; // one byte: the hall

    uint8_t hall = 0;
    uint8_t unused1[3] = {};
    // The record stays raw bytes in the message; HouseTrainee copies it into a real SolRecord
    // before its fields are used.
    std::byte sol[sizeof(SolRecord)] = {};
    uint8_t unused980[4] = {};
    cltItem items[15];
};
static_assert(offsetof(HouseHallDetails, sol) == 4 && offsetof(HouseHallDetails, items) == 984);
// The record takes 976 bytes, from 4 to 980, and four unused ones follow. From 984 on the 15 items
// share 840 bytes, which makes 56 for each.
static_assert(sizeof(HouseHallDetails) == 1824);

struct HouseGift // GAMEMSG_RESPONSE_HOUSING_GIFTSOL
{
    static constexpr uint16_t kRequest = 3320; // one byte: the hall
    static constexpr uint8_t kRefused = 0x80;

    uint8_t hall = 0;
    uint8_t flags = 0;
    uint8_t unused2[6] = {};
    int64_t exp = 0;
    int32_t bonus = 0;
};
// Two bytes and six unused ones put the 64-bit exp on an eight-byte boundary.
static_assert(offsetof(HouseGift, exp) == 8 && offsetof(HouseGift, bonus) == 16);

struct HouseSolLevel // GAMEMSG_RESPONSE_HOUSING_SOLLEVELUP
{
    uint8_t hall = 0;
    uint8_t unused1[3] = {};
    int16_t level = 0;
};

// --- Who trains there ------------------------------------------------------------------------------------------------

struct HouseTrainee
{
    HouseTrainee() = default;
    // Takes copies, so the trainee does not depend on the message once it is built. EndName has to
    // come after the memcpy, which overwrites the whole record, the name included. Both item
    // arrays must keep the same length, because the copy writes as many items as the message has.
    explicit HouseTrainee(const HouseHallDetails& told)
    {
        std::memcpy(static_cast<void*>(&sol), told.sol, sizeof sol);
        sol.EndName();
        std::ranges::copy(told.items, items);
    }

    SolRecord sol;
    cltItem items[15]; // that he wears
};

// Null outside.
inline const SolRecord* GetSolInfoOfSquad(std::span<const HouseTrainee> squad, int32_t member)
{
    // The test for a negative member comes before the cast to size_t, which would turn -1 into a
    // huge index. With nine trainees, 0 to 8 give a record and 9 gives null.
    return member >= 0 && member < int32_t(squad.size()) ? &squad[size_t(member)].sol : nullptr;
}

struct HouseParty // GAMEMSG_RESPONSE_HOUSING_GETSOLHUNTINFO
{
    static constexpr uint16_t kRequest = 3339;
    enum State : int32_t
    {
        kReady = 0,
        kKept = 6, // the window stays as it is
    };

    uint8_t unused0[24] = {};
    int32_t number = 0;
    int32_t state = kReady;
    cltItem loot[20];
    // Members come in the same form as the details of a hall, so a HouseTrainee can be built from
    // each of them.
    HouseHallDetails members[kHouseTrainees];
    int32_t values[kHouseTrainees][2] = {};
    int32_t summary[6] = {};
    uint8_t opens = 0, refreshes = 0;
    uint8_t unused17666[2] = {};
    int32_t left = -1; // how often they can train today
};
// Loot begins at 32 and takes 20 times 56 bytes, up to 1,152. Nine members of 1,824 bytes lead to
// 17,568, the values add 72 and the summary 24, which puts opens at 17,664. A change to cltItem or
// SolRecord therefore shows up here.
static_assert(offsetof(HouseParty, number) == 24 && offsetof(HouseParty, opens) == 17'664 &&
              offsetof(HouseParty, left) == 17'668);

struct HousePartyRequest
{
    int16_t party = 0;
    uint8_t opens = 0, refreshes = 0;
};

struct HuntingGrounds // GAMEMSG_RESPONSE_HOUSING_GETSOLHUNTMAPINFO
{
    static constexpr int32_t kGrounds = 100;
    struct Ground
    {
        int32_t map = 0; // 0: none
        TextField<32> picture;
        uint8_t unused68[64] = {};
        uint8_t isHidden = 0;
        uint8_t unused133[3] = {};
    };
    Ground grounds[kGrounds];
    uint8_t reopens = 0;
};
// One ground takes 4 + 64 + 64 + 1 + 3 = 136 bytes, and a hundred of them put reopens at 13,600.
// The array has a fixed length, so entries whose map is 0 have to be passed over.
static_assert(offsetof(HuntingGrounds::Ground, isHidden) == 132 && offsetof(HuntingGrounds, reopens) == 13'600);

// One byte wide, because HouseTraineeIn and HouseTraineeOut carry it as their first byte.
enum class HouseSolSource : uint8_t
{
    Squad,
    Hall, // that the account has
    House,
};

struct HouseTraineeIn
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_HOUSING_INPUTSOLHUNT;
    HouseSolSource source = HouseSolSource::Squad;
    uint8_t unused1 = 0;
    GroupPlace16 index; // there
    uint16_t party = 0;
    uint16_t place = 0;
};
static_assert(sizeof(HouseTraineeIn) == 8);

// Unlike in HouseTraineeIn, the place is a single byte here and no index is sent, so the two
// requests cannot share one struct.
struct HouseTraineeOut
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_HOUSING_OUTPUTSOLHUNT;
    HouseSolSource target = HouseSolSource::Squad;
    uint8_t unused1 = 0;
    uint16_t party = 0;
    uint8_t place = 0;
    uint8_t unused5 = 0;
};
static_assert(sizeof(HouseTraineeOut) == 6);

struct TrainingNeed // GAMEMSG_RESPONSE_HOUSING_TRAINING_INFO has nine
{
    static constexpr uint16_t kRequest = 3364; // two bytes: the party

    int32_t item = 0, count = 0;
    int32_t price = 0, minutes = 0;
};
static_assert(sizeof(TrainingNeed) == 16);

struct TrainingGain
{
    int32_t exp = 0, bonus = 0;
};

struct TrainingStart // GAMEMSG_RESPONSE_HOUSING_TRAINING_START
{
    static constexpr uint16_t kRequest = 3362; // two bytes: the party

    int32_t result = 0;
    int16_t party = 0;
    int16_t unused6 = 0;
    // One gain for each of the nine places in the party, whether or not somebody trains there.
    TrainingGain gains[kHouseTrainees];
};
static_assert(offsetof(TrainingStart, gains) == 8);

// --- Who begins to work there, and who ends --------------------------------------------------------------------------

enum class JobChange : int16_t
{
    Begins = 0,
    Ends = 1,
};

struct HouseJobHolder // GAMEMSG_RESPONSE_HOUSING_SOLCHANGELIST has twenty
{
    static constexpr uint16_t kRequest = 3273;

    TextField<24> name;
    int32_t jobKind = 0; // 0: there is none
    int32_t unused52 = 0;
    int64_t id = 0;
    int32_t kind = 0;
    uint8_t unused68[28] = {};
};
// The name takes 48 bytes, jobKind and the unused value 8 more, which puts id at 56.
static_assert(offsetof(HouseJobHolder, id) == 56 && sizeof(HouseJobHolder) == 96);

struct JobChangeRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_HOUSING_CHANGEHOUSINGSOL;
    static constexpr int64_t kFee = 10'000'000;
    static constexpr int32_t kNoHouse = 1426; // a notice

    SquadPlace8 place;
    uint8_t unused1[7] = {};
    int64_t id = 0;
    int32_t unused16 = 0;
    JobChange change = JobChange::Begins;
    int16_t unused22 = 0;
};
// The place is a single byte, so seven unused ones bring id to offset 8; the fields after it fill
// 16 to 24.
static_assert(sizeof(JobChangeRequest) == 24);

struct JobChangeNews // GAMEMSG_RERESPONSE_HOUSING_CHANGEHOUSINGSOL
{
    JobChange change = JobChange::Begins;
    int16_t job = 0;
    int32_t kind = 0;
};
