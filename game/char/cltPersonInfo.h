// All that is known of one player character as a person: name, place, squad, items, buffs, collections. The server
// fills it; nearly every game dialog reads it. cltPersonInfoManager holds one for each character slot.
#pragma once

#include "core/Idle.h"
#include "core/WhoIds.h"
#include "game/battle/cltBattleGageSlots.h"
#include "game/char/CraftJob.h"
#include "game/char/cltBuffInfo.h"
#include "game/char/cltDictionaryBook.h"
#include "game/char/cltHeroSpecialization.h"
#include "game/char/cltMapMarks.h"
#include "game/char/cltMonsterBook.h"
#include "game/char/cltPersonName.h"
#include "game/char/cltSolInfo.h"
#include "game/char/cltSolTalismanSlots.h"
#include "game/char/cltTitleInfo.h"
#include "game/item/cltItem.h"
#include "net/records/ItemMall.h"

#include <array>
#include <map>
#include <memory>
#include <utility>
#include <vector>

// One entry of the making-skill and life-skill arrays below. The array index says which skill it
// is, so the record carries no id of its own.
struct SkillLevel
{
    uint8_t level = 0;
    int64_t exp = 0;
};

struct MarketItem // put up for sale by the person
{
    cltItem item;
    int64_t price = 0;
};

struct MentorRecord // the one who guides the player, or whom he guides
{
    char16_t name[24] = {};
    PersonId partner; // 0: none
    CharId partnerChar;
    int32_t progress = 0;  // of both
    bool isListed = false; // the player offers himself
};

// Callers work on the record through references and pointers into its own members, so these live
// as long as the person object does. Methods that take an index answer a bad one with null, 0 or
// an empty text, so a pointer has to be tested before use.
class cltPersonInfo
{
public:
    static constexpr int32_t kPlaces = 12; // 0 master, 1..8 squad, 9..11 helpers
    // The master is counted here, so the squad is places 0..8. A loop that ends at kSquad leaves
    // out the helpers in 9..11, and one that ends at kPlaces takes them in.
    static constexpr int32_t kSquad = 9;
    // The values are indices into counters, and kCounters (9 now) gives that array its size. A new
    // counter therefore has to stand before kCounters.
    enum Counter
    {
        PowerBattle,
        PowerBattle2,
        Fishing,
        Deposit,
        Mileage,
        Riding,
        TradingPost,
        ProtectItemDrop,
        MonsterParty,
        kCounters
    };

    cltPersonInfo();
    // Virtual because cltPersonInfoChild owns more than this base, which has to be released when
    // it is deleted through a base pointer.
    virtual ~cltPersonInfo();
    // Copying by constructor or assignment is shut off, so a record is taken over only by an
    // outspoken call of Copy().
    cltPersonInfo(const cltPersonInfo&) = delete;
    cltPersonInfo& operator=(const cltPersonInfo&) = delete;

    // Neither Reset nor Copy is virtual. cltPersonInfoChild hides both with its own, which call
    // these first; a call through a cltPersonInfo reference leaves the fields of the child as they
    // were.
    void Reset();
    void Copy(const cltPersonInfo& other);
    void CreateItemContainers(); // new, empty ones for every place

    // Squad
    cltSolInfo* GetSol(int32_t place) { return place >= 0 && place < kPlaces ? &sols[place] : nullptr; }
    // Each place from 0 to 11 gives a pointer, whether somebody is in it or not. A caller who
    // needs a real member asks IsUsed() after the test for null.
    const cltSolInfo* GetSol(int32_t place) const { return place >= 0 && place < kPlaces ? &sols[place] : nullptr; }
    cltSolInfo& GetMaster() { return sols[0]; }
    const cltSolInfo& GetMaster() const { return sols[0]; }
    int16_t GetLevel() const { return sols[0].GetLevel(); }
    const char16_t* GetSolName(int32_t place) const;
    int32_t GetEffectiveLevel(const cltSolInfo& member) const; // with the buff that raises it

    // Guild
    GuildId GetGuildIndex() const { return guildIndex; }
    bool HasGuild() const { return bool(guildIndex); }
    void SetGuild(GuildId index, const char16_t* name, int32_t value1, int32_t value2);
    void ClearGuild();
    const char16_t* GetGuildName() const { return guildName; }
    // Only i == 1 picks the second value. Every other number, such as 0, 7 or -1, reads the first,
    // so the index cannot leave the array.
    int32_t GetGuildValue(int32_t i) const { return guildValues[i == 1]; }

    // Buffs
    cltBuffInfo& GetBuffs() { return buffs; }
    const cltBuffInfo& GetBuffs() const { return buffs; }
    bool HasBuff(int32_t kind) const; // in effect now
    int32_t GetBuffSubKind() const { return buffSubKind; }
    void SetBuffSubKind(int32_t subKind); // 0..4

    // Registries
    cltDictionaryBook& GetDictionary() { return dictionary; }
    cltSolTalismanSlots& GetTalismans() { return talismans; }
    cltMonsterBook& GetMonsterBook() { return monsterBook; }
    cltMapMarks& GetMapMarks() { return mapMarks; }
    cltTitleInfo& GetTitles() { return titles; }
    const cltTitleInfo& GetTitles() const { return titles; }
    cltBattleGageSlots& GetGageSkills() { return gageSkills; }
    cltHeroSpecialization& GetHeroSpecs() { return heroSpecs; }
    int32_t CheckHeroSpec(int32_t id) const; // 0 can be learned, else -1..-8
    bool LearnHeroSpec(int32_t id) { return heroSpecs.Learn(id); }
    uint8_t GetHeroSpecLevel(int32_t id) const { return heroSpecs.GetLevel(id); }

    // Values by place or key; outside they are 0 and cannot be set
    int32_t GetStonePoint(uint8_t i) const { return i < stonePoints.size() ? stonePoints[i] : 0; }
    // The index is unsigned, so the upper bound is the only one to test: 11 is the last that is
    // stored, and 12 is ignored.
    void SetStonePoint(uint8_t i, int32_t points)
    {
        if (i < stonePoints.size())
            stonePoints[i] = points;
    }
    int32_t GetBoughtCount(int32_t unique) const;
    void SetBoughtCount(int32_t unique, int32_t count);
    // Here the index is signed and both ends are tested. MonsterParty (8) is the last that can be
    // read; kCounters itself gives 0.
    int32_t GetPointCounter(int32_t counter) const
    {
        return counter >= 0 && counter < kCounters ? counters[counter] : 0;
    }
    void SetPointCounter(int32_t counter, int32_t value)
    {
        if (counter >= 0 && counter < kCounters)
            counters[counter] = value;
    }
    // The pointer leads to the stored entry, so writing through it changes the person. The 50
    // repeats the size of makeSkills, and the two must change together.
    SkillLevel* GetMakeSkill(int32_t skill) { return skill >= 0 && skill < 50 ? &makeSkills[skill] : nullptr; }
    const SkillLevel* GetMakeSkill(int32_t skill) const
    {
        return skill >= 0 && skill < 50 ? &makeSkills[skill] : nullptr;
    }
    SkillLevel* GetLifeSkill(int32_t group) { return group >= 0 && group < 6 ? &lifeSkills[group] : nullptr; }
    const SkillLevel* GetLifeSkill(int32_t group) const
    {
        return group >= 0 && group < 6 ? &lifeSkills[group] : nullptr;
    }

    // Items kept outside the squad
    MarketItem* GetSaleItem(int32_t i) { return i >= 0 && i < 16 ? &saleItems[i] : nullptr; }
    bool HasMarketItem(int16_t unique) const; // of what stacks: it cannot be put up for sale again
    // The 90 repeats the size of the warehouse array; if one grows without the other, places are
    // either out of reach or outside the array.
    cltItem* GetWarehouse(int32_t i) { return i >= 0 && i < 90 ? &warehouse[i] : nullptr; }
    MallPage& GetItemMallStore() { return itemMallStore; } // what he has bought waits there; one page of it
    CraftJob& GetCraftJob() { return craftJob; }
    MentorRecord& GetMentor() { return mentor; }
    cltPersonName& GetTeacher() { return groups.teacher; } // of crafts; the pupils are the aliases
    cltPersonName& GetPartner() { return groups.partner; } // in life
    // The new list replaces the old one as a whole, and pointers into the former list must not be
    // used afterwards. It comes by value and is moved in, so a temporary costs no copy of the
    // names.
    void SetAcquaintances(std::vector<cltPersonName> friends) { groups.acquaintances = std::move(friends); }
    const cltPersonName* FindAcquaintance(PersonId person) const; // a friend of his own server; null: he is none

    // Data
    const char16_t* GetName() const { return name.name; }
    // Set takes id and text together, so the present id is handed back along with the new name.
    void SetName(std::u16string_view newName) { name.Set(name.id, newName); }
    PersonId GetPersonId() const { return name.id; }
    void SetPersonId(PersonId id) { name.id = id; }
    // A bad index gives an empty text and not null, so the result can go straight into a dialog.
    // GetAliasRecord gives null for the same index.
    const char16_t* GetAlias(int32_t i) const { return i >= 0 && i < 10 ? aliases[i].name : u""; }
    cltPersonName* GetAliasRecord(int32_t i) { return i >= 0 && i < 10 ? &aliases[i] : nullptr; }

// PersonValues.inc is a list of entries that is expanded twice, here into accessors and further
// down into fields. An entry PERSON_VALUE(int32_t, Foo, 0) would give GetFoo(), SetFoo() and a
// field Foo = 0, so a new value needs a line in the list only.
#define PERSON_VALUE(type, name, start)                                                                                \
    type Get##name() const { return values.name; }                                                                     \
    void Set##name(type value) { values.name = value; }
// An entry of this sort gets a setter but no getter.
#define PERSON_TOLD(type, name)                                                                                        \
    void Set##name(type value) { values.name = value; }
#include "game/char/PersonValues.inc"
#undef PERSON_VALUE
#undef PERSON_TOLD

    struct BattleRank
    {
        int32_t points = 0, secondPoints = 0;
    };
    BattleRank& GetBattleRank() { return groups.battleRank; }
    struct Looks // of the master
    {
        int16_t shapes[4] = {}; // head, hair, its colour, skin
        int16_t size = 0;       // percent
    };
    Looks& GetLookValues() { return groups.looks; }
    const Looks& GetLookValues() const { return groups.looks; }
    struct PasswordState // of the item shop
    {
        int32_t state = 0;
        int64_t date = 0;
    };
    PasswordState& GetPasswordState() { return groups.password; }
    int32_t GetPasswordDaysLeft() const;
    HourPeriod* GetExtraBagPeriod(int32_t bag) { return bag >= 0 && bag < 4 ? &groups.extraBags[bag] : nullptr; }
    // The pointer leads to the map itself. Indexing a std::map with a place it lacks adds an empty
    // item there, so a mere look should go through find().
    std::map<int32_t, cltItem>* GetExtraItems(int32_t list) // by place; they lie beside the bags
    {
        return list >= 0 && list < 4 ? &groups.extraItems[list] : nullptr;
    }
    struct EmoMasks
    {
        uint64_t emoticons = 0, animations = 0;
    };
    EmoMasks& GetEmoMasks() { return groups.emoMasks; }
    int32_t GetRewardPoints(int32_t kind) const; // what reward shops take, by their kind 0..14
    void SetRewardPoints(int32_t kind, int32_t points);
    struct EventRecord // as an event's server keeps it
    {
        std::array<int32_t, 15> values{};
    };
    EventRecord* GetEventRecord(int32_t event) { return event >= 0 && event < 28 ? &groups.events[event] : nullptr; }

protected:
    struct PersonValues
    {
// The second expansion of the list. The start value is used here and ignored by the accessors;
// both definitions must keep the same parameters, since the same entries feed them.
#define PERSON_VALUE(type, name, start) type name = start;
#define PERSON_TOLD(type, name) Idle<type> name;
#include "game/char/PersonValues.inc"
#undef PERSON_VALUE
#undef PERSON_TOLD
    } values;

    struct Groups
    {
        BattleRank battleRank;
        Looks looks;
        PasswordState password;
        std::array<HourPeriod, 4> extraBags{};
        std::array<std::map<int32_t, cltItem>, 4> extraItems;
        EmoMasks emoMasks;
        std::map<int32_t, int32_t> rewardPoints;
        cltPersonName teacher, partner;
        std::vector<cltPersonName> acquaintances;
        std::array<EventRecord, 28> events{};
    } groups;

    cltPersonName name;
    std::array<cltPersonName, 10> aliases;
    // The index is the place, and derived classes go through this array directly, without the
    // range test of GetSol().
    std::array<cltSolInfo, kPlaces> sols;

    // HasGuild() goes by this index alone and not by the name, which is why SetGuild takes index,
    // name and values together.
    GuildId guildIndex;
    char16_t guildName[20] = {};
    int32_t guildValues[2] = {};

    cltBuffInfo buffs;
    int32_t buffSubKind = 0;
    cltDictionaryBook dictionary;
    cltSolTalismanSlots talismans;
    cltMonsterBook monsterBook;
    cltMapMarks mapMarks;
    cltTitleInfo titles;
    cltBattleGageSlots gageSkills;
    cltHeroSpecialization heroSpecs;

    std::array<int32_t, 12> stonePoints{};
    // Entries are found by the key they carry and not by their position, unlike the counters.
    struct BoughtCount
    {
        int32_t unique = 0, count = 0;
    };
    std::array<BoughtCount, 100> boughtCounts;
    std::array<int32_t, kCounters> counters{};
    std::array<SkillLevel, 50> makeSkills;
    std::array<SkillLevel, 6> lifeSkills;
    std::array<MarketItem, 16> saleItems;
    std::array<cltItem, 90> warehouse;
    MallPage itemMallStore;
    CraftJob craftJob;
    MentorRecord mentor;
};
