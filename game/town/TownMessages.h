// What a player asks of a town's buildings, and what they tell him.
#pragma once

#include "core/WhoIds.h"
#include "game/item/cltItem.h"
#include "net/GameRequest.h"
#include "net/TextField.h"
#include "net/records/PickedPlaces.h"

#include <cstddef>
#include <cstdint>

// --- Any building ---

struct SetFeeRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SETFEE;

    int32_t village = 0;
    int32_t structure = 0; // its kind
    // cltStrInfo::feeRate counts in thousandths from the same floor of 10, which is one percent.
    int32_t fee = 0;       // 10..100
};

struct PayTaxRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PAYTAX;

    int32_t village = 0;
    int32_t structure = 0;
    // Holds eight bytes so that amount starts at 16; without them the record would shrink to 16
    // bytes and the check below would fail.
    int64_t unused8 = 0;
    int64_t amount = 0;
};
static_assert(sizeof(PayTaxRequest) == 24);

// --- Bank ---

inline constexpr uint16_t kRequestDeposit = 3093;
inline constexpr uint16_t kRequestDepositAll = 3094;
inline constexpr uint16_t kRequestWithdraw = 3095;
inline constexpr uint16_t kRequestWithdrawAll = 3096;

// --- Warehouse ---

struct WarehousePage // GAMEMSG_RESPONSE_WAREHOUSE_PAGEINFO
{
    static constexpr uint16_t kRequest = 4011; // with the page's number
    static constexpr int32_t kSlots = 24;

    int32_t received = 0;
    // -1 tells a record that has not been filled yet from one that holds page 0.
    int32_t page = -1;
    cltItem items[kSlots];
};
// Eight bytes of header and 24 items of 56 bytes make 1352. A change in cltItem's size stops the
// build here instead of silently shifting the slots.
static_assert(sizeof(WarehousePage) == 8 + 24 * 56);

// One layout serves both answers, so only the message number tells storing from taking back.
struct WarehouseSlot // GAEMMSG_RESPONSE_WAREHOUSE_STOREITEM and _RESTOREITEM
{
    int32_t page = 0;
    int32_t slot = 0;
    cltItem item;
    int64_t money = 0;
};
// Page and slot take 8 bytes and the item 56, so money starts at 64.
static_assert(offsetof(WarehouseSlot, money) == 64);

struct WarehouseStore
{
    static constexpr uint16_t kType = 4015;

    SquadPlace32 member;
    BagPlace32 slot;
    int32_t page = 0;
    int32_t unused12 = 0;
    cltItem item; // with the amount as its count
};
// The four fields before the item fill 16 bytes, and the item's 56 bring the record to 72.
static_assert(offsetof(WarehouseStore, item) == 16 && sizeof(WarehouseStore) == 72);

struct WarehouseTake
{
    static constexpr uint16_t kType = 4017;

    int32_t unused0 = 0;
    int32_t page = 0, slot = 0;
    int32_t unused12 = 0;
    cltItem item; // with the amount as its count
};
// The sizes match WarehouseStore, but page stands second here and third there, so the two records
// cannot replace each other.
static_assert(offsetof(WarehouseTake, item) == 16 && sizeof(WarehouseTake) == 72);

// --- Warp station ---

struct WarpStationList // GAMEMSG_RESPONSE_WARPSTATIONLIST
{
    static constexpr uint16_t kRequest = 3138; // with the kind
    // The int32_t base gives the values the same width as the kind field that carries them.
    enum Kind : int32_t
    {
        kVillages = 0,
        kColosseum = 1,
        kSharedVillages = 2, // of players from several servers
    };
    struct Station
    {
        int32_t village = 0;
        int32_t fee = 0; // for each level
    };

    int32_t kind = kVillages;
    // The length is fixed: 4 bytes of kind and 110 stations of 8 bytes make the 884 checked below.
    Station stations[110];
};
static_assert(sizeof(WarpStationList) == 884);

struct WarpByStationRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_WARPBYWARPSTATION;

    int32_t from = 0, fromFee = 0;
    int32_t to = 0, toFee = 0;
    int32_t unused16 = 0;
};
static_assert(sizeof(WarpByStationRequest) == 20);

struct ColosseumWarpRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_COL_WARPBYWARPSTATION;

    int32_t village = 0, fee = 0;
};

// --- Training school ---

struct TrainingRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_TRAININGSCHOOL_TRAININGSTART;

    int32_t opponent = 0;
    int32_t village = 0;
    int32_t kind = 0;
};

// --- City hall ---

struct RuleVillageRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_APPLYRULEVILLAGE;

    // The two 16-bit fields share the first four bytes, so points starts at 4.
    int16_t village = 0, unused2 = 0;
    int32_t points = 0;
};

struct BuildRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_BUILDSTRUCTURE;

    int32_t site = 0; // 0..8
    int32_t structure = 0;
};
inline constexpr uint16_t kRequestDestroyStructure = 3654; // the site alone

struct ChiefRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_BECHIEF;

    int32_t person = 0;
    // Both are 16 bits wide here, unlike the 32-bit pair in SetFeeRequest and PayTaxRequest.
    int16_t village = 0, structure = 0;
};

struct VillageMessageRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SETSTRUCTUREMESSAGE;

    int32_t village = 0;
    int32_t mode = 1;
    TextField<256> text;
};

struct MoneyToGuildRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_INPUTMONEYTOGUILD;

    // unused4 fills the gap before amount, which starts at 8.
    int32_t village = 0, unused4 = 0;
    int64_t amount = 0;
};
