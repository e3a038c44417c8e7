// One member of a squad: the master (place 0) or a mercenary. The person record holds twelve.
#pragma once

#include "core/WhoIds.h"
#include "game/char/SolRecord.h"
#include "game/char/StatusFlags.h"

#include <memory>
#include <span>
#include <string_view>
#include <vector>

class cltKindInfo;
class cltPItemInfo;
struct BattleSolRecord;
struct cltCharAppearance;

struct LookPair // an item to show in place of the worn one
{
    int16_t position = 0;
    int16_t unique = 0;
};
bool ShortPairListFind(const std::vector<LookPair>& list, int16_t position, int16_t& unique);

class cltSolInfo
{
public:
    cltSolInfo();
    ~cltSolInfo();
    cltSolInfo(cltSolInfo&&) noexcept;
    cltSolInfo& operator=(cltSolInfo&&) noexcept;

    // The 976 bytes of a message. False, and nothing changes, when they are not all there.
    bool ReadWire(std::span<const std::byte> bytes);
    SolRecord& GetRecord() { return record; }
    const SolRecord& GetRecord() const { return record; }

    void Copy(const cltSolInfo& other);
    void CopyWithItems(const cltSolInfo& other);
    void Reset(); // the container is emptied and stays

    int64_t GetSolId() const { return record.id; }
    int32_t GetKind() const { return record.kind; }
    void SetKind(int32_t kind) { record.kind = kind; }
    bool IsUsed() const { return record.kind > 0; }
    cltKindInfo* GetKindInfo() const; // null without a kind
    const char16_t* GetName() const { return record.name; }
    void SetName(std::u16string_view name);
    int32_t GetLife() const { return record.life; }
    void SetLife(int32_t life) { record.life = life; }
    int32_t GetMana() const { return record.mana; }
    void SetMana(int32_t mana) { record.mana = mana; }
    void Heal(); // life and mana to the full
    int16_t GetLevel() const { return record.level; }
    void SetLevel(int16_t level) { record.level = level; }
    int16_t GetSkillPoints() const { return record.skillPoints; }
    void SetSkillPoints(int16_t points) { record.skillPoints = points; }
    SolSkillSlot* GetSkill(int32_t i) { return i >= 0 && i < 5 ? &record.skills[i] : nullptr; }
    const SolSkillSlot* GetSkill(int32_t i) const { return i >= 0 && i < 5 ? &record.skills[i] : nullptr; }
    uint8_t GetPositionByte() const { return record.position; }
    void SetPositionByte(uint8_t position) { record.position = position; }
    uint8_t GetBonusPoint(int32_t stat) const { return stat >= 0 && stat < 4 ? record.allotted[stat] : 0; }
    uint8_t GetSlotKind() const { return record.slotKind; }
    void SetSlotKind(uint8_t kind) { record.slotKind = kind; }
    bool IsSlot(uint8_t kind) const { return record.slotKind == kind; }
    PackedTime GetPeriod() const { return record.period; }
    void SetPeriod(PackedTime period) { record.period = period; }
    bool IsPeriodActive() const; // always, for a slot that no period binds
    int32_t GetMemberType() const { return record.memberType; }
    void SetMemberType(int32_t type) { record.memberType = type; }
    bool IsSpecialType() const { return record.memberType >= 1 && record.memberType <= 3; }
    CharId GetOwnerUnique() const { return record.ownerUnique; }
    void SetOwnerUnique(CharId id) { record.ownerUnique = id; }
    uint8_t GetTakePart() const { return record.takePart; }
    void SetTakePart(uint8_t on) { record.takePart = on; }
    uint8_t GetSemiAuto() const { return record.semiAuto; }
    void SetSemiAuto(uint8_t on) { record.semiAuto = on; }
    int32_t GetSkin() const;    // 0: none that its kind can wear
    bool SetSkin(int32_t skin); // false when its kind cannot wear it

    int64_t GetExp() const { return int64_t(uint64_t(record.exp[1]) << 32 | record.exp[0]); }
    void SetExp(int64_t exp);
    bool AddExp(int64_t gain); // a level up or down?
    int32_t GetGrade() const;  // 0..9

    // Items
    cltPItemInfo* GetItemInfo() { return items.get(); }
    const cltPItemInfo* GetItemInfo() const { return items.get(); }
    bool HasCharItem() const { return items != nullptr; }
    bool HasCharItemArray() const; // a second list
    void CreateItemInfo();         // each replaces the container by a new, empty one
    void CreateMasterItemInfo();
    void CreateNpcItemInfo();
    void CreateSolItemInfo();
    void ReleaseItems();
    int32_t GetWeaponKind() const;     // of the second hand; -1 none
    int32_t GetEquipmentValue() const; // how much faster the mount, or else the boots, make him
    float GetEquipEffectSum(int32_t optionSlot) const;

    // Skills
    // The level that the kind can reach, and whether the member is there. `skill` 1 counts the classes that change into
    // another one by their first form.
    bool CanUseSkill(SkillId skill, const cltSolInfo* owner) const;
    int32_t GetSkillRequiredLevel(SkillId skill) const;
    void RaiseMagicLevel();
    void ResetSkillSlots();

    // Bonuses
    int32_t GetBattlePower();
    int32_t SumSetValue(int32_t effect) const;
    int32_t GetMemberBonus(int32_t row, int32_t i) const; // row 0 flat, 1 percent
    void ClearMemberBonus();
    bool AddBonusEntry(const SolBonusEntry& entry, int32_t group);
    void ClearBonusLists();

    // Looks
    const std::vector<LookPair>& GetLookList() const { return lookList; }
    void ResetLookList() { lookList.clear(); }
    void FillLookList(std::span<const LookPair> pairs);
    void ApplyLookOverrides(cltCharAppearance& appearance) const;
    static void ApplyLookOverrides(cltCharAppearance& appearance, std::span<const uint16_t> told); // by worn place
    void FillSummary(BattleSolRecord& summary);

private:
    SolRecord record;
    std::vector<LookPair> lookList;
    std::unique_ptr<cltPItemInfo> items;
};
