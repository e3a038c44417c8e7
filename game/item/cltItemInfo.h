// All that is true of every item of one unique number (and variant): its class, price, conditions, materials, options.
// The item tables fill it at start-up; afterwards it is read only, but for the flags that the item limits change.
#pragma once

#include "core/Idle.h"
#include "game/char/StatusFlags.h"
#include "game/item/EquipValue.h"
#include "game/item/ItemClass.h"
#include "game/item/UseCondition.h"
#include "game/item/cltItem.h"

#include <span>
#include <string>
#include <vector>

struct RideInfo;

class cltItemInfo
{
public:
    static constexpr int32_t kOptionSlots = 67;
    static constexpr int32_t kMaterials = 15;

    using enum ItemFlag;

    struct Price
    {
        int64_t price = 0;
        int16_t craftSkill = 0;
        int16_t craftLevel = 0;
        int32_t craftLast = 0;
    };
    struct Skill
    {
        int32_t magic = 0, grade = 0, baseLevel = 0, levelStep = 0, value = 0;
    };
    struct Material
    {
        int32_t unique = 0;
        int32_t count = 0;
    };
    struct KindValue
    {
        int32_t kind = 0;
        int32_t value = 0;
    };
    struct CarriedItem
    {
        int32_t unique = 0;
        int32_t count = 0;
    };
    struct Makeable // what CountMakeable answers
    {
        int32_t count = 0;
        int32_t reason = 0;  // 1 a material is missing, 3 the craft skill is too low
        int32_t missing = 0; // that material or skill
    };

    bool HasFlag(ItemFlag bits) const; // exactly Collection also asks the timed item list
    ItemFlag GetFlags() const { return flags; }
    void SetFlag(ItemFlag bits, bool on) { flags = on ? flags | bits : flags & ~bits; }

    bool HasClassRestriction() const { return classMasks[0] || classMasks[1]; }
    bool IsAllowedForClass(uint64_t classBits, int32_t mask) const;
    uint64_t GetClassMask(int32_t mask) const { return mask == 0 || mask == 1 ? classMasks[mask] : 0; }
    void AddClassBits(uint64_t bits, int32_t mask);
    void ParseClassMask(std::u16string_view text); // "CLS_MONK+CLS_MIKO"

    void SetMaterialText(std::u16string_view text) { materialText = text; }
    void ParseMaterials(const cltItemManagerCommon& manager);
    bool GetMaterial(int32_t index, int32_t* unique, int32_t* count) const; // 0..14; false for an empty pair
    bool FindMaterialCount(int32_t unique, int32_t* count) const;
    bool IsCraftPriced() const; // can be crafted
    // Skill levels by craft skill number; none: not asked.
    bool CountMakeable(
        std::span<const uint8_t> skillLevels, std::span<const CarriedItem> carried, Makeable& result) const;

    float GetOptionAtGrade(int32_t slot, int32_t grade) const;
    bool HasAnyOption() const;
    bool GetDefaultPeriodText(char16_t (&text)[32]) const;

    int32_t GetUnique() const { return baseItem.unique; }
    int32_t GetVariant() const { return baseItem.variant; }
    ItemClass GetClass() const { return itemClass; }
    int32_t GetKind() const { return kind; } // use kind
    int32_t GetSubKind() const { return subKind; }
    int32_t GetSubtype() const { return subtype; }
    const char16_t* GetSubtypeName() const { return subtypeName.c_str(); }
    int32_t GetSoundKind() const { return soundKind; }
    int32_t GetIconFile() const { return iconFile; }
    int32_t GetIconIndex() const { return iconIndex; }
    const char16_t* GetName() const { return name.c_str(); }
    const char16_t* GetShortText() const { return shortText.empty() ? nullptr : shortText.c_str(); }
    int32_t GetLevel() const { return condition.minLevel; }
    const UseCondition& GetCondition() const { return condition; }
    int64_t GetPrice() const { return price.price; }
    int16_t GetCraftSkill() const { return price.craftSkill; }
    int16_t GetCraftSkillLevel() const { return price.craftLevel; }
    int32_t GetCraftUnit() const { return yield; }
    uint8_t GetQuality() const { return quality; }
    uint8_t GetGradeKind() const { return gradeKind; }
    int32_t GetRuleNumber() const { return ruleNumber; }
    int32_t GetSpecialEnchantKind() const { return specialEnchantKind; }
    int32_t GetEnchantGroup() const { return enchantGroup; }
    int32_t GetLinkedItem() const { return linkedItem; }
    int32_t GetDictionarySlot() const { return dictionarySlot; }    // -1: none
    SkillId GetTaughtSkill() const { return { GetClassValue(1) }; } // of a book
    int32_t GetSkillMagic() const { return skill.magic; }
    int32_t GetSkillGrade() const { return skill.grade; }
    const Skill& GetSkill() const { return skill; }
    const cltItem& GetBaseItem() const { return baseItem; }
    int32_t GetHelpTextId(int32_t which) const { return which == 0 || which == 1 ? helpTexts[which] : 0; }
    const char16_t* GetSetKey() const { return longTexts[0].c_str(); } // empty or "NULL": belongs to no set
    const char* GetMapCode() const;                                    // "MAP00" when none
    int32_t GetUseIndex() const;                                       // buff kind of the use kind
    int32_t GetRestTime() const;                                       // milliseconds until it can be used again
    const RideInfo* GetKindInfo() const;
    int32_t GetEquipValue(int32_t number) const // an equip::Value
    {
        return number >= 1 && number <= equip::HealedMana ? equipValues[number] : 0;
    }
    int32_t GetSummonKind() const { return summonKinds.empty() ? 0 : summonKinds[0]; }

    // Below: the columns of the item tables.
    ItemClass itemClass = ItemClass::None;
    int32_t subtype = 0;
    int32_t iconFile = 0, iconIndex = 0;
    int32_t soundKind = 0;
    ItemFlag flags = Tradeable;
    int32_t kind = 0, subKind = 0;
    Price price;
    UseCondition condition;
    uint8_t quality = 0;   // 0 normal … 4 legend
    uint8_t gradeKind = 5; // 0 D … 4 S
    uint8_t optionType = 255;
    uint8_t map = 0;
    bool usable = true;       // can be worn at all
    uint8_t useMarks[7] = {}; // 1..6, where an item may be used
    std::u16string shortText, name, subtypeName, materialText;
    std::u16string longTexts[2];
    uint64_t classMasks[2] = {};
    int32_t equipValues[equip::HealedMana + 1] = {};
    int32_t optionValues[kOptionSlots] = {};
    Skill skill;
    int32_t ruleNumber = 0;
    int32_t defaultPeriod = 0; // hours; negative: unlimited
    bool periodShown = false;
    bool noGrade = false;
    bool jewelMark = false;
    Idle<int32_t> noGradeValues[4];
    int32_t limitValue = 0;
    int32_t handlerKind = 6;
    int32_t secondaryKind = 0; // mount or companion
    int32_t dictionarySlot = -1;
    int32_t extraValue = 0;
    // Which columns fill the next four is assumed: the tables name them nowhere.
    int32_t specialEnchantKind =
        0; // what can be set into its sockets; of a talisman how much of the linked item it takes
    int32_t linkedItem = 0;
    int32_t enchantGroup = 0;
    int32_t setId = 0; // of talismans
    int32_t yield = 0;
    int32_t nameColour = 0;
    int32_t helpTexts[2] = {};
    Material materials[kMaterials];
    cltItem baseItem;

    int32_t effect = -1; // of using it
    int32_t effectValue = 0;
    int32_t healEffect = 0;
    int32_t rate = 0; // percent, at most 100
    int32_t useValue = 0;
    int32_t amounts[6] = {}; // 1..5
    bool useBytes[4] = {};   // A..D
    StatusFlags statusMask;
    int64_t wideValues[3] = {}; // A, B, and the last of the ETC table
    std::vector<int32_t> summonKinds;
    int32_t skinKind = 0;
    int32_t gageSkill = 0;
    bool repairMark = false;
    Idle<KindValue> houseBuffs[3];
    Idle<int32_t> houseBuffValue;
    // Numbers that only the table of the item's own class fills, from 1 on in that table's order. Of worn items they
    // are those of WornValue, of house items the house values 1..9 and then the furniture values F1..F6.
    enum WornValue
    {
        ValueB = 1, // of armour its defence class
        ValueE,
        LookValue,
        LookValue2,
        LookPairFirst,
        LookPairSecond,
        RideValueB,
        RideValueC,
        RideValueD,
        RideValueE,
    };
    int32_t GetClassValue(int32_t number) const { return number >= 1 && number < 31 ? classValues[number] : 0; }
    int32_t classValues[31] = {};
};
