// One kind of character, monster, townsman or mount. Most values are whole numbers of the attack table and stay under
// their column; the getters name those whose use is known.
#pragma once

#include "game/char/KindFlag.h"
#include "game/char/cltCharAnimationManager.h"
#include "game/common/cltCharItemInfo.h"

#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

enum class AttackClass : int32_t; // these three: game/common/AttackWords.h
enum class SynType : int32_t;
enum class WeaponType : int32_t;

struct KindCraftList
{
    static constexpr int32_t kMax = 20;

    uint8_t count = 0;
    uint8_t entries[kMax] = {};
    uint8_t limits[kMax] = {};

    int32_t GetCount() const { return count; }
    int32_t GetEntry(int32_t position) const { return position >= 0 && position < count ? entries[position] : 0; }
    int32_t GetLimit(int32_t position) const { return position >= 0 && position < count ? limits[position] : 0; }
    bool Add(int32_t entry, int32_t limit); // false when full
};
static_assert(sizeof(KindCraftList) == 41);

// What a mercenary's kind costs and becomes.
struct GradeInfo
{
    bool set = false;
    int32_t employ = 0; // from here to `value8`: the columns of the one-level mercenary table
    int32_t value4 = 0;
    int32_t grade = 0; // of the attack table
    int32_t values[4] = {};
    int32_t baseKind = 0;
    int32_t next[4] = {};
    int64_t cost = 0;
    int16_t heroLevel = 1;
    int32_t value10 = 0;

    bool HasNextKind() const { return next[0] > 0; }
};

struct KindViewPlacement // how a dialog shows the model
{
    float scale = 1;
    float x = 0, y = 0, z = 0;
    float adjustX = 0, adjustY = 0, adjustZ = 0;
};

struct RideInfo
{
    uint8_t type = 0;
    char code[32] = {};
    bool flag = false;
    KindViewPlacement view;
    int32_t kind = 0;
};

class cltKindInfo
{
public:
    static constexpr int32_t kColumns = 102; // of the attack table, counted from 1
    // Numbers of the attack table, by their names there or what they are for. What somebody is worth in contests, and
    // what his rates are there, counts by his member type.
    enum Column : int32_t
    {
        Gender = 5,
        MagicLevel = 13, // of the first of five magics, each second column
        CarriedWeapon = 23,
        Illustration,
        NearRange,
        FarRange,
        MinDmg,
        MaxDmg,
        AC,
        Critical,
        Escape,
        Str = 38,
        Dex,
        Vit,
        Intl,
        Exp,
        MinPower = 46,
        MaxPower,
        IncPower,
        MagicDef,
        ExpTable = 51,
        BfMoveRange = 65,
        BfMinAttackRange,
        BfAttackRange,
        BfSightRange,
        BfFollowRange,
        CellWidth = 71,
        CellHeight,
        MtStr = 74, // for member type 2, in place of the ordinary ones
        MtDex,
        MtVit,
        MtMag,
        MtMinDmg,
        MtMaxDmg,
        MtAC,
        MtMdef,
        StatRate = 84, // these, in thousandths, for member type 1, and the offsets that are added to their results
        AttackRate,
        AttackOffset,
        LifeRate,
        LifeFactor,
        LifeFactor2, // for type 2
        LifeOffset2,
        StatRate3, // for type 3
        AttackRate3,
        AttackOffset3,
        LifeRate3,
        LifeFactor3,
        Duration = 99, // in seconds
        DavMark,
    };
    enum Counter
    {
        CountNum,
        CountMonInfo,
        CountMade,
        CountErase,
        CountGrade,
        CountPushToSolHall,
        CountGetFromSolHall,
        kCounters
    };

    cltKindInfo() : animations(*this) {}
    cltKindInfo(const cltKindInfo&) = delete;
    cltKindInfo& operator=(const cltKindInfo&) = delete;

    int32_t GetKind() const { return kind; }
    const char* GetCode() const { return code; } // its key without "KIND_"

    bool HasAtbFlag(uint64_t mask) const { return (atbFlags & mask) != 0; }
    bool HasAtbFlag(KindFlag flag) const { return HasAtbFlag(uint64_t(flag)); }
    uint64_t GetAtbFlags() const { return atbFlags; }
    bool HasVariantAtbFlag(uint64_t classMask, int32_t variant) const
    {
        return variant == classVariant && (GetSelectedValue64() & classMask) != 0;
    }
    uint64_t GetSelectedValue64() const
    {
        return classVariant == 0 || classVariant == 1 ? classFlags[classVariant] : 0;
    }
    int32_t GetClassVariant() const { return classVariant; }
    uint32_t GetImmuneFlags() const { return immuneFlags; }

    int32_t GetColumn(Column column) const { return columns[column]; }
    int32_t GetAttackType() const { return attackType; }
    WeaponType GetWeaponType() const { return weaponType; }
    int32_t GetEquipType() const { return equipType; }
    int32_t GetEscapeRateIndex() const { return escapeRateIndex; }
    AttackClass GetAttackClass() const { return attackClass; }
    SynType GetSynType() const { return synType; }
    int16_t GetLevel() const { return level; }
    uint8_t GetDifficulty() const { return difficulty; }
    int32_t GetMinDamage() const { return columns[MinDmg]; }
    int32_t GetMaxDamage() const { return columns[MaxDmg]; }
    // STR, DEX, VIT and INT are 0 to 3.
    int32_t GetStat(int32_t stat) const { return stat >= 0 && stat < 4 ? columns[Str + stat] : 0; }
    int32_t GetDefExp() const { return columns[Exp]; }
    int16_t GetMinPower() const { return int16_t(columns[MinPower]); }
    int16_t GetMaxPower() const { return int16_t(columns[MaxPower]); }
    int16_t GetIncPower() const { return int16_t(columns[IncPower]); }
    int32_t GetMagic(int32_t place) const { return place >= 0 && place < 5 ? magics[place] : 0; }
    int32_t GetMagicValue(int32_t place) const { return place >= 0 && place < 5 ? columns[MagicLevel + 2 * place] : 0; }
    int32_t GetBfMoveRange() const { return columns[BfMoveRange]; }
    int32_t GetBfMinAttackRange() const { return columns[BfMinAttackRange]; }
    int32_t GetBfAttackRange() const { return columns[BfAttackRange]; }
    int32_t GetBfSightRange() const { return columns[BfSightRange]; }
    int32_t GetBfFollowRange() const { return columns[BfFollowRange]; }
    int32_t GetBfAttackType() const { return bfAttackType; }
    int32_t GetCellWidth() const { return columns[CellWidth]; }
    int32_t GetCellHeight() const { return columns[CellHeight]; }
    int32_t GetBaseKind() const { return baseKind; }
    int32_t GetDurationMs() const { return columns[Duration] * 1000; }

    // Their columns are assumed: the tables name them nowhere.
    int32_t GetGender() const { return columns[Gender]; }
    int32_t GetPortraitGroup() const { return value1; }
    int32_t GetPortraitCell() const { return value2; }
    int32_t GetWalkSpeed() const { return value3; }
    bool HasDavMark() const { return columns[DavMark] == 1; }
    int32_t GetExpTable() const { return columns[ExpTable]; }

    const char* GetModelName() const { return modelName; }
    const char* GetHandModel(int32_t hand) const { return hand == 0 || hand == 1 ? handModels[hand] : ""; }
    int32_t GetSoundEvent(int32_t event) const { return event >= 0 && event < 6 ? soundEvents[event] : 0; }
    const KindViewPlacement& GetViewPlacement() const { return view; }
    const cltCharAnimationManager& GetAnimations() const { return animations; }
    int32_t GetAttackAction(int32_t position) const
    {
        return position >= 0 && position < attackActionCount ? attackActions[position] : 0;
    }
    int32_t GetAttackActionCount() const { return attackActionCount; }
    const int32_t (&GetHitEffects() const)[2] { return hitEffects; } // normal, critical; 0 none
    int32_t GetEffect(int32_t place) const { return place >= 0 && place < 3 ? effects[place] : 0; }
    const std::vector<int32_t>& GetItemValues() const { return itemValues; }

    const std::vector<int32_t>& GetLinkedKinds() const { return linkedKinds; }
    int32_t GetFirstLinkedKind() const { return linkedKinds.empty() ? 0 : linkedKinds[0]; }
    const GradeInfo& GetGradeInfo() const { return grade; }
    int32_t GetFamily() const { return grade.baseKind > 0 ? grade.baseKind : kind; } // one for all its grades
    bool HasNextGrade() const { return grade.HasNextKind(); }
    const KindCraftList& GetCraftList(int32_t list) const { return craftLists[list == 1]; } // 0 skills, 1 groups
    int32_t GetMonsterValue(int32_t place) const { return monsterValues[place == 1]; }
    int32_t GetEtcValue(int32_t place) const { return etcPair[place == 1]; }
    bool GetEtcFlag1() const { return etcFlag1; }
    bool GetEtcFlag2() const { return etcFlag2; }
    bool IsAvailable() const { return available; }
    bool IsDefence() const { return defence; }
    int32_t GetCounter(Counter counter) const { return counters[counter]; }

    // What others change while the game runs.
    void SetStageValues(int32_t first, int32_t second) { stageValues = { first, second }; }
    const std::array<int32_t, 2>& GetStageValues() const { return stageValues; }
    void TakeSkinBase(const cltKindInfo& base); // a skin fights like the kind that wears it
    void SetAvailable(bool on) { available = on; }
    void SetEtcFlag2(bool on) { etcFlag2 = on; }
    void AddAtbFlag(KindFlag flag) { atbFlags |= uint64_t(flag); }
    void RemoveAtbFlags(uint64_t flags) { atbFlags &= ~flags; }
    void SetModelName(const char* name);
    void AddAnimation(const AniEntry& entry);
    void Count(Counter counter) { counters[counter]++; }

private:
    friend class cltKindInfoSet;
    friend struct KindTableReader; // the loaders of the kind tables

    int32_t kind = 0;
    char16_t name[32] = u"NONAME"; // may be a reference that GetKindName resolves
    char code[32] = {};
    char modelName[32] = {};
    char handModels[2][32] = {};
    bool available = true, etcFlag1 = false, etcFlag2 = true, defence = false;
    uint8_t difficulty = 0;
    int16_t level = 1;
    uint64_t atbFlags = 0;
    uint64_t classFlags[2] = {};
    int32_t classVariant = 0;
    uint32_t immuneFlags = 0;
    int32_t columns[kColumns] = {};
    int32_t attackType = 0, equipType = 0, escapeRateIndex = 0;
    WeaponType weaponType{};
    AttackClass attackClass{};
    SynType synType{};
    int32_t bfAttackType = 0, baseKind = 0;
    int32_t value1 = 0, value2 = 0, value3 = 0;
    int32_t magics[5] = {}, effects[3] = {}, hitEffects[2] = {}, soundEvents[6] = {};
    int32_t monsterValues[2] = { -1, 0 }, etcPair[2] = {};
    int32_t attackActions[5] = {}, attackActionCount = 0;
    int32_t counters[kCounters] = {};
    std::array<int32_t, 2> stageValues{};
    std::vector<int32_t> itemValues, linkedKinds;
    std::vector<const char16_t*> explains;
    int32_t uniqueExplain = 0;
    KindCraftList craftLists[2];
    GradeInfo grade;
    KindViewPlacement view;
    cltCharAnimationManager animations;
    std::unique_ptr<cltCharItemInfo> drops; // once the server has sent them
};
