// The item manager of the client: explanation texts, sounds, quality colours, and the checks of the item dialogs.
#pragma once

#include "core/Lifetime.h"
#include "game/item/ItemClass.h"
#include "game/item/ItemEntry.h"
#include "game/item/cltItemManagerCommon.h"
#include "game/item/cltItemUniqueList.h"

class CDUIComboBox;
class PickedItem;
class PickedMember;

class cltItemManagerClient : public cltItemManagerCommon
{
public:
    cltItemManagerClient();

    bool MakeItemExplanation(
        const cltItem* item, char16_t* text, int32_t size, int32_t countFlag, int32_t wrap) const override;
    using TextBlock = char16_t[1024];
    bool MakeItemExplanationParts(const cltItem* item, TextBlock& b1, TextBlock& b2, TextBlock& b3, TextBlock& b4,
        TextBlock& b5, uint8_t colourMode, bool compare, int32_t mark, int32_t markValue) const;
    struct TextBlocks
    {
        TextBlock &head, &values, &notes, &sockets, &options;
    };
    // Worn items: `compare` sets each value beside that of the item which the selected member wears in its place.
    bool MakeEquipExplanationParts(const cltItem& item, const TextBlocks& blocks, uint8_t colourMode, bool compare,
        int32_t mark, int32_t markValue) const;
    int32_t MakeItemSkillText(int32_t unique, int32_t, int32_t, char16_t (&text)[1024], int32_t variant) const override;
    int32_t MakeDictionaryLine(int32_t unique, char16_t* text);
    void AppendItemKeyTexts(const char16_t* keys, char16_t (&text)[1024]) const;

    void PlayItemSound(int32_t sound) const override;
    void PlayItemActionSound(int32_t unique, int32_t action) const override; // action 1, 2 or 4

    uint32_t GetGradeColor(int32_t unique) const;
    uint32_t GetQualityColor(int32_t quality) const { return quality >= 0 && quality < 5 ? colours[quality] : 0; }
    void LoadColorGrade(const char16_t* path);

    struct ProductRow
    {
        char16_t name[64];
        char16_t countText[20];
        int32_t unique;
    };
    int32_t GetItemsMadeFromMaterial(int32_t material, ProductRow* rows, int32_t* count) const;

    // True when the client handled the use itself.
    bool UseItem(const PickedItem& thing, const PickedMember& whom);

    // Checks of the enchant and strengthen dialogs: 0, or the code of a refusal. Modes: 0 enchant with a partner,
    // 1 strengthen, 2 special, 3 special and safe, 4 event materials, 6 talisman, 7 mount.
    struct StrengthenRequest
    {
        ItemEntry entries[3];
        int32_t mode = 0;
        int32_t preferred = 0;
    };
    int32_t CheckStrengthen(
        int32_t member, int32_t slot, int32_t, int32_t, ItemEntry (&out)[3], int32_t mode, int32_t preferred);
    int32_t CheckStrengthenByList(const StrengthenRequest& request, ItemEntry (&out)[3]);
    ItemEntry FindStrengthenMaterial(const ItemEntry& target, int32_t mode, int32_t preferred);
    int32_t CheckStrengthenMaterial(const ItemEntry& target, const ItemEntry& material, int32_t mode);
    int32_t CheckEnchantPair(const ItemEntry& first, const ItemEntry& candidate, int32_t);
    int32_t CheckTalismanPair(const ItemEntry& first, const ItemEntry& candidate, int32_t);
    ItemEntry FindEnchantPartner(const ItemEntry& entry, int32_t word);
    ItemEntry FindTalismanPartner(const ItemEntry& entry, int32_t word);

    cltItemUniqueList& GetSealList() { return sealList; }
    const cltItemUniqueList& GetSealList() const { return sealList; }

    struct SelectedMaterial
    {
        int32_t unique = 0, count = 0, value1 = 0, value2 = 0;
    };
    const SelectedMaterial& GetSelectedMaterial() const { return selectedMaterial; } // chosen by the last check

    // Combo boxes of the game master's tools.
    void FillItemTypeList(CDUIComboBox& combo, bool includeHidden) const;
    void FillItemListOfType(CDUIComboBox& combo, ItemClass itemClass, int32_t mode, bool hidden) const; // mode 1: all

private:
    std::array<uint32_t, 5> colours{}; // by quality
    SelectedMaterial selectedMaterial;
    cltItemUniqueList sealList;
    Lives ofHero{ LivesFor::Hero, selectedMaterial };
};
