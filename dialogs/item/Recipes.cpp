/*
 * Serves the windows for crafting in three steps. FindRecipes picks the items that a skill and
 * level can make, and DescribeRecipe puts cost, required skill and materials into one text.
 * TakeAllMaterials then reserves the materials in a CraftMaterials, and AreStillThere checks that
 * reservation again just before it is used. The last two tell the player what is wrong themselves,
 * so a caller only needs to stop on false.
 */
#include "dialogs/item/Recipes.h"

#include "game/char/Lookups.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "present/managers/NumberTexts.h"
#include "ui/CDialogInterface.h"

#include <algorithm>

std::vector<const cltItemInfo*> FindRecipes(int32_t skill, int32_t level)
{
    const cltItemManagerClient& items = pclClient->GetItemManager();
    std::vector<const cltItemInfo*> found;
    // Slot 0 is passed over; the null check skips slots without an item.
    for (int32_t i = 1; i < cltItemManagerCommon::kSlots; i++)
        if (const cltItemInfo* const info = items.GetItemInfoAt(i);
            info && info->GetCraftSkill() == skill && info->GetCraftSkillLevel() <= level && info->IsCraftPriced() &&
            info->HasFlag(cltItemInfo::Collection) &&
            items.HasItemTypeFlag(info->GetUnique(), cltItemTypeInfo::Craftable))
            found.push_back(info);
    return found;
}

std::u16string DescribeRecipe(const CraftMaterials& materials)
{
    constexpr int32_t unitLine = 108, workLine = 663, skillLine = 4, enough = 464, missing = 419;
    const cltItemInfo* const info = FindItemInfo({ materials.GetProduct() });
    if (!info)
        return {};
    const char16_t* const skill = cltSkillManager::GetMakeSkillName(uint8_t(info->GetCraftSkill()));
    std::u16string text = ItemHelperText(unitLine).WithValues(materials.GetUnit()) +
                          ItemHelperText(workLine).With(u"num", GroupedNumber(info->GetPrice()));
    if (info->GetCraftSkillLevel() > 0 && skill)
        text += ItemHelperText(skillLine).With(u"skillname", skill, u"$skilllevel", info->GetCraftSkillLevel());
    for (const cltItemInfo::Material& each : info->materials)
    {
        const std::u16string& name = ItemName({ each.unique });
        if (name.empty())
            continue;
        // The need grows with the number of crafts: 3 of a material for 5 crafts makes 15.
        const int32_t held = materials.CountInSquad(each.unique), needed = each.count * materials.GetCrafts();
        // With none held the line reads as missing, even if the need works out as 0.
        text += InterfaceText(held > 0 && held >= needed ? enough : missing)
                    .With(u"itemname", name, u"havenum", GroupedNumber(held), u"neednum", GroupedNumber(needed));
    }
    return text;
}

bool TakeAllMaterials(CraftMaterials& materials)
{
    constexpr int16_t refusedSound = 171;
    constexpr int32_t notCarried = 145, tooFewInAll = 147;
    // Starts from nothing, so that materials taken in an earlier try are not counted again.
    materials.ReleaseAll();
    while (!materials.IsComplete())
        if (const CraftMaterials::Trouble trouble = materials.TakeNext(CraftMaterials::Bags::Squad); trouble.text)
        {
            CDialogInterface::Tell(NotifyText(trouble.text).With(u"itemname", ItemName({ trouble.unique })));
            if (trouble.text == notCarried || trouble.text == tooFewInAll)
                pclClient->QueueEffectSound(refusedSound);
            // What was taken before the trouble is not given back here; the next call begins by
            // releasing it.
            return false;
        }
    return true;
}

bool AreStillThere(CraftMaterials& materials)
{
    constexpr int32_t notCarried = 145;
    const int32_t missing = materials.ReleaseMissing();
    if (missing < 0 && materials.IsComplete())
        return true;
    // A negative index means that nothing had to be released, yet the set is incomplete. The first
    // need is named then, since -1 is no valid index.
    const std::u16string& name = ItemName({ materials.GetNeed(std::max(missing, 0)).unique });
    CDialogInterface::Tell(NotifyText(notCarried).With(u"itemname", name));
    return false;
}
