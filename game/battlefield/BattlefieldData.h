// The battlefield's tables: the kinds of objects that stand there (buildings, gates, trees, traps), what these make and
// how they are improved, the halls, and which monsters live on which map.
#pragma once

#include "core/Geometry.h"
#include "core/Idle.h"
#include "game/common/TextId.h"

#include <cstdint>
#include <map>
#include <memory>
#include <span>
#include <string>
#include <vector>

namespace bf
{
    enum ObjectFlag : uint32_t
    {
        Stone = 1 << 0,
        Tree = 1 << 1,
        Unbreakable = 1 << 2,
        Building = 1 << 3,
        Main = 1 << 4,
        Cure = 1 << 5,
        Upgrade = 1 << 6,
        NetTrap = 1 << 7,
        FireTrap = 1 << 8,
        WaterStone = 1 << 9,
        Make = 1 << 10,
        ShipMake = 1 << 11,
        Summon = 1 << 12,
        Buff = 1 << 13,
        GuardTower = 1 << 14,
        Gate = 1 << 15,
        Burn = 1 << 16,
        MagicTower = 1 << 17,
    };

    enum RoomKind : int32_t
    {
        Guild = 0,
        Nation = 1,
        Person = 2,
        Raid = 3,
        All = 4,
        One = 5,
        NormalBattle = 6,
        HousingSolHunter = 7,
        HousingGuildHunter = 8,
        TeamLeague = 9,
    };

    uint32_t ParseObjectFlags(std::u16string_view names); // joined by plus signs; unknown ones add nothing
    int32_t FindUpgradeKind(std::u16string_view name);    // 0 SUPPLY … 15 DEFENCEUP_SHIP, -1
    int32_t FindRoomKind(std::u16string_view name);       // -1
}

// Objects are known by their kind, 1 to 349.
void LoadObjectKindIndex();
int32_t FindObjectKindIndex(std::u16string_view key); // 0 when unknown
const char16_t* FindObjectKindName(int32_t kind);     // null when unknown

struct BFObjectInfo // members called column… are kept for readers that give them a meaning
{
    TextId GetDescription() const { return descText > 0 ? TextId{ .table = 26, .id = descText } : TextId{}; }
    uint32_t GetSort() const // the first that it is of those to which a button leads; 0: none
    {
        for (const uint32_t sort : { bf::Main, bf::Upgrade, bf::Make, bf::ShipMake })
            if (flags & sort)
                return sort;
        return 0;
    }
    Point GetCornerAround(Point centre) const // where it begins when its middle lies there
    {
        return { centre.x - (width + 1) / 2 + 1, centre.y - (height + 1) / 2 + 1 };
    }
    int32_t kind = 0; // 0: there is no such object
    std::u16string name;
    uint8_t width = 0, height = 0; // in cells, as it stands unturned
    int32_t objectKey = 0;         // of the model's definition; it cannot be placed without one
    Idle<int32_t> attackType;
    uint32_t flags = 0;    // bf::ObjectFlag
    int32_t descText = 0;  // 0: none
    int32_t buildItem = 0; // whose use places it
    int32_t selectSound = -1;
    int32_t effect = -1;
    float buffRates[3] = {}; // for units that it stands by
    float buffLifeRate = 0;
    int16_t cameraYaw = 0; // degrees

    int16_t column7 = 0, column8 = 0, column9 = 0;
    int32_t column10 = 0, column11 = 0, column12 = 0;
    float column13 = 0;
    int32_t column14 = 0, column15 = 0, column16 = 0;
    bool column17 = false;
    uint8_t column18 = 0;
    float column19 = 0;
    int32_t column23 = 0;
    int16_t column24 = 1;
    int32_t column26 = 2, column31 = 0, column33 = 0;
};

struct BFUpgrade
{
    int32_t kind = -1;
    bool noPrerequisite = false;
    uint32_t objectFlags = 0;
    int32_t needKinds[3] = { -1, -1, -1 };
    int32_t needLevels[3] = {};
    uint64_t targetFlags = 0; // kinds of characters that it serves: KindFlag
    uint32_t targetJobs = 0;  // 1 melee, 2 ranged, 4 magic, 8 bomb
    int32_t level = 0;
    float bonusRates[2] = {};
    int32_t moveBonus = 0, rangeBonus = 0, sightBonus = 0;
    int64_t price = 0;
    int32_t resourceCost = 0;
    int32_t nameText = 0; // in the TextMgr table
    int32_t column19 = 0, column20 = 0, column22 = 0, column23 = 0, column24 = 0;
};

struct BFProduct
{
    int32_t objectKind = 0, charKind = 0;
    int64_t price = 0;
    int32_t resourceItem = 0, resourceCost = 0; // what it takes besides, and how many; 0: none
    Idle<std::u16string> column2;
    int32_t column4 = 0, column6 = 0, column9 = 0;
};

struct BFHallEntry
{
    int32_t area = 0, areaName = 0; // names: of the Map table
    int32_t id = 0, missionName = 0;
    bool isEnabled = false;
    int32_t roomKind = bf::Raid;
};

struct BFMonsterMap
{
    int32_t map = 0;
    std::vector<int32_t> kinds;
    int32_t road = 0, x = 0, y = 0; // the map from which one gets there, and where
};

class BattlefieldData
{
public:
    static constexpr int32_t kObjectKinds = 350;

    BattlefieldData(); // reads the tables; one that is missing stays empty

    const BFObjectInfo* GetObjectInfo(int32_t kind) const; // null outside 0..349
    int32_t FindBuiltWith(int32_t item) const;             // the first kind that the item lays on the ground; 0: none
    const BFProduct* GetProduct(int32_t position) const;
    const BFHallEntry* GetHall(int32_t position) const;
    const BFHallEntry* FindHall(int32_t id) const;
    bool GetUsePointCost(int32_t useKind, int32_t count, int32_t& cost) const;
    bool HasUsePointKind(int32_t useKind) const;

    // By the room's number of its set, each read when it is first asked for.
    std::span<const BFUpgrade> GetUpgradeTable(int32_t number);
    const BFUpgrade* GetUpgrade(int32_t number, int32_t upgrade); // null past the end

    void LoadMonsterViewMapList();
    const BFMonsterMap* GetMonsterView(int32_t map);                      // null when there is none
    std::vector<const BFMonsterMap*> ListMonsterMaps(int32_t kind) const; // where it lives, by map

private:
    struct UsePoints
    {
        int32_t kind = 0, base = 0, step = 0;
    };

    void LoadObjects();
    void LoadProducts();
    void LoadHalls();
    void LoadUsePoints();

    std::vector<BFObjectInfo> objects;
    std::vector<BFProduct> products;
    std::vector<BFHallEntry> halls;
    std::vector<UsePoints> usePoints;
    std::map<int32_t, std::vector<BFUpgrade>> upgrades;
    std::map<int32_t, BFMonsterMap> monsterMaps;
};
