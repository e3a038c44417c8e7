// What the windows of the smiths ask for.
#pragma once

#include "net/GameRequest.h"
#include "net/records/EquipExchange.h"

struct StrengthenRequest // GAMEMSG_REQUEST_ENCHANT5 and _ENCHANT2
{
    std::byte unused[24] = {};
    BagEntry target, sacrifice, material;
    int32_t kind = 1; // 1 stones of a smith, 5 those of the equipment box
    int32_t rule = -1;
    std::byte unused2[8] = {};
};
static_assert(sizeof(StrengthenRequest) == 280);

struct SpecialStrengthenRequest // GAMEMSG_REQUEST_ENCHANT3, the safe one _ENCHANT4
{
    std::byte unused[8] = {};
    BagEntry target, sacrifice, material;
    int32_t mode = 2; // 3 safe
    int32_t rule = -1;
    std::byte unused2[8] = {};
};
static_assert(sizeof(SpecialStrengthenRequest) == 264);

struct WorkRequest // GAMEMSG_REQUEST_PERFORMANCEUPGRADEITEM of mounts, GAMEMSG_REQUEST_ENCHANT1
{
    std::byte unused[16] = {};
    BagEntry target, sacrifice, material;
    int32_t kind = 0; // 2 mounts
    int32_t rule = -1;
    std::byte unused2[8] = {};
};
static_assert(sizeof(WorkRequest) == 272);

struct TalismanEnchantRequest // GAMEMSG_REQUEST_PERSON_TALISMAN_ENCHANT
{
    BagEntry target, sacrifice, material;
};
static_assert(sizeof(TalismanEnchantRequest) == 240);

struct ItemWorkRequest // GAMEMSG_REQUEST_TGAMEMSG
{
    enum Command : int32_t
    {
        Repair = 2,
        Break = 3,
    };
    int32_t command = Repair;
    BagEntry target, material;
};
static_assert(sizeof(ItemWorkRequest) == 164);

struct ConvertRequest // GAMEMSG_REQUEST_TGAMEMSG: mounts become something else
{
    int32_t command = 4;
    BagEntry item;
};
static_assert(sizeof(ConvertRequest) == 84);

struct AnalysisRequest // GAMEMSG_REQUEST_ANALYSIS_ITEM
{
    int32_t step = 0;
    int32_t value = 0;
    BagEntry target, material;
};
static_assert(sizeof(AnalysisRequest) == 168);

struct SealRequest // GAMEMSG_REQUEST_MATERIALSEAL
{
    BagEntry target, material;
};
static_assert(sizeof(SealRequest) == 160);

struct BoxMaterialRequest // GAMEMSG_REQUEST_EQUIPBOXSTRENGTHEN_CHECKMATERIAL
{
    BagEntry first, second;
    int32_t place = 0; // 0 an item, 2 its material
    std::byte unused[4] = {};
};
static_assert(sizeof(BoxMaterialRequest) == 168);

struct BoxRepeatRequest // GAMEMSG_REQUEST_EQUIPBOXSTRENGTHEN_AUTOINPUT
{
    int32_t unique = 0;
    BagPlace32 slot;
    uint8_t grade = 0;
    std::byte unused[3] = {};
    int32_t material = 0;
};
static_assert(sizeof(BoxRepeatRequest) == 16);

struct StoneOrder // GAMEMSG_REQUEST_KZSTONEREPIAR and _KZSTONECOMBINE
{
    int32_t unused = 0;
    BagPlace32 slot;
    int32_t count = 0;
};
static_assert(sizeof(StoneOrder) == 12);

struct NpcRepairRequest // GAMEMSG_REQUEST_NPCREPAIRITEM
{
    ItemBytes item;
    SquadPlace32 member;
    BagPlace32 slot;
    int32_t material = 0, count = 0;
    SquadPlace32 materialMember;
    BagPlace32 materialSlot;
};
static_assert(sizeof(NpcRepairRequest) == 80);

struct NpcRepairAllRequest // GAMEMSG_REQUEST_NPCREPAIRALLITEM
{
    SquadPlace8 member;
    uint8_t unused1 = 0;
    int16_t material = 0;
    int32_t count = 0;
    SquadPlace8 materialMember;
    uint8_t unused9[3] = {};
    BagPlace32 materialSlot;
};
static_assert(sizeof(NpcRepairAllRequest) == 16);

struct NpcRepairAnswer // GAMEMSG_RESPONSE_NPCREPAIRITEM
{
    int32_t unique;
};

struct MaterialCheck // GAMEMSG_REQUEST_ITEMVALIDCHECK
{
    int32_t unique = 0, count = 0;
    SquadPlace8 member;
    uint8_t unused9 = 0;
    BagPlace16 slot;
};
static_assert(sizeof(MaterialCheck) == 12);

struct MaterialCheckAnswer // GAMEMSG_RESPONSE_ITEMVALIDCHECK
{
    int32_t unused0 = 0;
    int32_t result = 0; // 1: it is as the client says
};

struct SocketRequest // GAMEMSG_REQUEST_ITEM_SOCKET
{
    BagEntry target, material;
    int32_t locks[3] = {}; // 1: stays as it is
    int32_t lockCount = 0;
};
static_assert(sizeof(SocketRequest) == 176);

struct ExtractSockets // what is rolled into one costume goes over to another
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_ITEM_SOCKET_EXTRACT;
    BagEntry source, destination, material;
};
static_assert(sizeof(ExtractSockets) == 240);

struct ExtraBagRequest // for more time, or the first
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SETEXTRAINVENINFO;
    int32_t bag = 0, unused4 = 0;
    BagLocation item; // with its serial number
    int16_t count = 0, one = 1;
    int32_t unused28 = 0;
};
static_assert(sizeof(ExtraBagRequest) == 32);
