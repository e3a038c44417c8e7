// Every item definition of the game and the look-ups over them. One per process, made and filled at start-up by the
// common logic; GetItemManager() leads to it. Look-ups of an unknown unique give null, 0 or false.
#pragma once

#include "core/Lifetime.h"
#include "game/item/DictionaryEntry.h"
#include "game/item/ItemClass.h"
#include "game/item/cltItemInfo.h"
#include "game/item/cltItemTypeInfo.h"

#include <array>
#include <map>
#include <memory>
#include <span>
#include <string_view>
#include <vector>

class AtlasStoneUseTable;
class cltPersonInfoChild;
class cltSolInfo;
class EnchantRateTable;
class MarketPriceTable;
class RideTable;
class SpecialStrengthenInfo;
class StoryBookTable;
class WeaponChangeTable;
struct MaterialRow;
struct MonsterItemGroup;
struct PriceRecord;

class cltItemManagerCommon
{
public:
    static constexpr int32_t kUniques = 30'000;
    static constexpr int32_t kSlots = 20'000;
    static constexpr int32_t kClasses = 128;
    static constexpr int32_t kVariants = 20;
    static constexpr int32_t kDictionarySlots = 1'280;
    static constexpr int32_t kWornSlots = 15;
    static constexpr int32_t kMaxMaterials = 10; // that the material rules list
    static constexpr int32_t kDropGroups = 150;

    cltItemManagerCommon();
    virtual ~cltItemManagerCommon();
    cltItemManagerCommon(const cltItemManagerCommon&) = delete;
    cltItemManagerCommon& operator=(const cltItemManagerCommon&) = delete;

    void LoadData(); // once, at start-up

    cltItemInfo* GetItemInfo(ItemKind kind) const;
    int32_t GetItemIndex(ItemKind kind) const; // slot 1..19999
    cltItemInfo* GetItemInfoAt(int32_t slot) const;
    const std::u16string& GetItemName(ItemKind kind) const; // empty: unknown
    bool GetItemIcon(ItemKind kind, int32_t* file, int32_t* index) const;

    // By unique: what all variants have in common
    bool GetItemIconOfItem(const cltItem* item, int32_t* file, int32_t* index) const; // kits keep the outputs
    ItemClass GetItemTypeIndex(int32_t unique) const;
    ItemClass FindClassNumber(int32_t unique) const; // the same, but Unknown without an item
    ItemTypeFlag GetItemTypeFlags(int32_t unique) const;
    bool HasItemTypeFlag(int32_t unique, ItemTypeFlag bits) const;
    bool HasItemInfoFlag(int32_t unique, ItemFlag bits) const;
    bool HasItemInfoFlag2(int32_t unique, UseFlag bits) const;  // of the use conditions
    cltItemTypeInfo* GetTypeRecordOfItem(int32_t unique) const; // classes 1..127
    cltItemTypeInfo* GetItemType(ItemClass itemClass) const;    // 0..127
    const char16_t* GetItemTypeNameOfItem(int32_t unique) const;
    int32_t GetEquipKindOfItem(int32_t unique) const; // group of the class, 8 when none
    const char16_t* GetShortTextIfFlag(int32_t unique, ItemTypeFlag typeBits) const;
    bool IsWithoutGrade(int32_t unique) const; // such items stack
    bool IsWithoutGradeStrict(int32_t unique) const;
    int32_t GetItemColorGrade(int32_t unique) const;
    int32_t GetBaseGrade() const { return cltItem::kPlainGrade; }
    bool IsSingleEquipItem(int32_t unique) const;
    bool CheckMaterialFlags(int32_t unique) const;
    uint8_t GetUseConditionByte(int32_t unique) const;
    bool GetSubtypeName(int32_t subtype, char16_t (&text)[64]) const;
    bool CheckUseCondition(int32_t unique, const cltPersonInfoChild& person, int32_t member,
        cltServerResponseValue* result, int32_t targetMember) const;

    // Searches
    int32_t FindItemByName(const char16_t* name, int32_t variant = 0) const;
    bool FindItemByNameAndVariant(const char16_t* name, int32_t* unique, int32_t* variant) const;
    int32_t FindItemTypeByName(const char16_t* name) const;       // class, -1 none
    ItemClass FindItemTypeByCode(std::u16string_view code) const; // Unknown: none
    ItemClass GetItemTypeIndexByCode(std::u16string_view code) const;
    bool HasItemTypeFlagByCode(std::u16string_view code, ItemTypeFlag bits) const;
    cltItemInfo* FindItemInfoByKeys(int32_t kind, int32_t subKind) const;
    const char16_t* GetTitleOfItem(int32_t title) const; // null when no item gives that one

    // Making, texts, materials
    bool MakeItem(ItemKind kind, int32_t grade, int32_t periodHours, cltItem* out) const;
    int32_t MakeExplanationOfUnique(ItemKind kind, char16_t* text, int32_t size) const;
    int32_t GetMaterialList(int32_t unique, int32_t, int32_t, MaterialRow* rows, int32_t* count) const; // 17 rows fit
    bool MakeDefaultWeapon(int32_t kind, int32_t level, cltItem* out) const;
    // Up to 100 (unique, count) pairs of what the carried materials allow.
    std::vector<cltItemInfo::CarriedItem> ListMakeableItems(
        std::span<const uint8_t> skillLevels, std::span<const cltItemInfo::CarriedItem> carried) const;

    // Prices
    PriceRecord* GetMarketPrice(ItemKind kind) const;
    void UpdateMarketPrice(int32_t unique, int64_t price, int32_t count, int32_t direct, int32_t variant);
    int32_t GetNpcBuyPrice(int32_t unique, int32_t saleFlag) const;

    // Equipment
    bool IsEquipableAt(const cltItem* item, int32_t slot) const;
    int32_t GetEquipSlotOfClass(ItemClass itemClass, int32_t, const cltSolInfo* member) const; // 0..14, -1
    int32_t GetEquipSlotOfItem(ItemClass itemClass, const cltPersonInfoChild& person, int32_t member) const;
    static bool IsBaseEquipSlot(int16_t slot) { return (slot >= 0 && slot <= 9) || slot == 14; }
    const char16_t* GetEquipSlotName(int32_t slot) const;
    void ApplyEquipSkillBonuses(const cltItem* fifteen, cltSolInfo& member) const;

    // Material rules
    int32_t GetRepairMaterial(int32_t unique) const;
    bool IsRepairMaterialFor(int32_t unique, int32_t material) const;
    int32_t FindCarriedRepairMaterial(int32_t unique, const cltPersonInfoChild& person) const;
    int32_t GetHighRepairMaterial(int32_t unique) const;
    bool IsHighRepairMaterial(int32_t unique, int32_t material) const;
    int32_t FindCarriedHighRepairMaterial(int32_t unique, const cltPersonInfoChild& person) const;
    int32_t GetLevelMaterialsA(int32_t unique, int32_t max, int32_t* out) const;
    int32_t GetLevelMaterialsB(int32_t unique, int32_t max, int32_t* out) const; // to enchant
    int32_t GetLevelMaterialsC(int32_t unique, int32_t max, int32_t* out) const; // to strengthen
    int32_t GetGradeStep(const cltItem* item) const;
    int32_t GetRepairCount(const cltItem* item) const;
    int32_t GetKitItemForClass(int32_t unique) const;
    int32_t GetBoxOfFoodItem(int32_t unique) const;
    int32_t GetBoxOfBookItem(int32_t unique) const;
    int32_t GetLinkedItemIfCarried(int32_t unique) const;
    int32_t GetSpecialEnchantKind(int32_t unique) const;
    int32_t GetSpecialEnchantKindOfItem(const cltItem* item) const;
    int32_t GetSetId(int32_t unique) const;
    int32_t GetSpecialStrengthenValue(int32_t safeMode, int32_t unique, int32_t* out) const;
    int32_t GetRideTableValue(int32_t unique, int32_t* out) const;
    bool GetWeaponChangeValue(int32_t unique, int32_t* out) const;

    // Collection books
    DictionaryEntry* GetDictionaryEntryOfItem(int32_t unique);
    int32_t GetDictionaryValue(int32_t unique); // registration bit, -1 none
    DictionaryEntry* FindDictionaryEntry(ItemClass itemClass, int32_t value, int32_t quality);
    DictionaryEntry* GetDictionaryEntry(ItemClass itemClass, int32_t slot);
    int32_t RegisterDictionaryItem(ItemClass itemClass, int32_t unique, int64_t value, int32_t slot);
    bool ClearDictionarySlot(ItemClass itemClass, int32_t slot);
    void CheckDictionaryOverlaps() const;

    // Small tables
    int32_t GetConfirmBoxKind(int32_t unique) const; // 0: asks nothing
    int32_t GetPackItemBonus(int32_t unique) const;  // packs needed for the bonus
    bool CanRegisterAtAuction(const cltItem* item) const;
    MonsterItemGroup* GetGroupItemProbability(int32_t index); // 0..149; the first call only asks the server
    void SetGroupItemProbability(int64_t index, const MonsterItemGroup& group);

    // Side tables, each with its own header
    StoryBookTable& GetStoryBooks() const { return *storyBooks; }
    SpecialStrengthenInfo& GetSpecialStrengthen() const { return *specialStrengthen; }
    EnchantRateTable& GetEnchantRates() const { return *enchantRates; }
    WeaponChangeTable& GetWeaponChange() const { return *weaponChange; }
    AtlasStoneUseTable& GetStoneUse() const { return *stoneUse; }
    RideTable& GetRideTable() const { return *rideTable; }
    MarketPriceTable* GetPriceTable() const { return priceTable.get(); } // null before LoadData

    // What only the client does
    virtual bool MakeItemExplanation(const cltItem*, char16_t*, int32_t, int32_t, int32_t) const { return false; }
    virtual int32_t MakeItemSkillText(int32_t, int32_t, int32_t, char16_t (&)[1024], int32_t) const { return 0; }
    virtual void PlayItemSound(int32_t) const {}
    virtual void PlayItemActionSound(int32_t, int32_t) const {}

    // Called by the table readers.
    int32_t AddItemType(ItemClass itemClass, uint32_t flags, int32_t group, std::u16string_view code, int32_t textId);
    // Files the record under the unique and variant of its base item; answers the slot, or -1 when the table is full.
    // A record that is already there is replaced in its slot, and its place in the collection book becomes free.
    int32_t AddItem(cltItemInfo info, bool byVariant, int32_t dictionarySlot = -1);
    // While loading: 1 when a row for the own edition defined the item, 0 for one for all.
    int32_t& GetRegistrationMark(int32_t unique) { return registrationMarks[unique]; }

private:
    void LoadItemTables();
    void LoadSmallTables();                               // pack bonuses and confirmations
    DictionaryEntry* FindDictionary(ItemClass itemClass); // its first entry; null for a class of no group

    std::array<std::unique_ptr<cltItemTypeInfo>, kClasses> types;
    std::vector<std::unique_ptr<cltItemInfo>> items; // slot 0 stays empty
    std::vector<int16_t> slotOfUnique;
    std::vector<int16_t> slotOfVariant; // unique * kVariants + variant
    std::vector<bool> hasVariants;
    mutable std::map<std::pair<int32_t, int32_t>, int16_t> slotOfUse; // by kind and sub-kind, once somebody asks
    std::map<int32_t, int32_t> registrationMarks;                     // by unique
    std::unique_ptr<std::array<std::array<DictionaryEntry, kDictionarySlots>, 8>> dictionaries;

    std::map<int32_t, int32_t> packBonuses; // by unique, as the next
    struct Confirmation
    {
        int32_t kind = 0;
        std::vector<int32_t> related;
    };
    std::map<int32_t, Confirmation> confirmations;

    std::map<int32_t, std::unique_ptr<MonsterItemGroup>> dropGroups; // as far as the server has sent them
    bool dropGroupsRequested = false;
    Lives ofConnection{ LivesFor::Connection, dropGroups, dropGroupsRequested };
    std::unique_ptr<MarketPriceTable> priceTable;
    std::unique_ptr<StoryBookTable> storyBooks;
    std::unique_ptr<SpecialStrengthenInfo> specialStrengthen;
    std::unique_ptr<EnchantRateTable> enchantRates;
    std::unique_ptr<WeaponChangeTable> weaponChange;
    std::unique_ptr<AtlasStoneUseTable> stoneUse;
    std::unique_ptr<RideTable> rideTable;
};
