/*
 * Interprets the fixed data shared by all items of one unique: flags, permitted classes, crafting
 * materials, options by grade and the default period. ParseClassMask and ParseMaterials turn table
 * texts into masks and a material list, which the later checks read. ParseMaterials looks up other
 * items, so the manager must already know them when it runs.
 */
#include "game/item/cltItemInfo.h"

#include "core/Format.h"
#include "game/char/cltKindInfoSet.h"
#include "game/cltClient.h"
#include "game/common/ClassTypes.h"
#include "game/common/Texts.h"
#include "game/item/ItemKeywords.h"
#include "game/item/cltItemManagerCommon.h"
#include "game/world/cltSystemControlInfo.h"

#include <algorithm>

bool cltItemInfo::HasFlag(ItemFlag bits) const
{
    // Only a query for Collection alone takes the system control into account; combined with other
    // bits it is a plain flag test.
    if (bits != Collection)
        return HasAny(flags, bits);
    return HasAny(flags, Collection) && !pclClient->GetSystemControl().IsItemControlled(GetUnique());
}

bool cltItemInfo::IsAllowedForClass(uint64_t classBits, int32_t mask) const
{
    // An unrestricted item passes with any mask number. Otherwise one shared bit is enough: mask
    // 0110 admits class bits 0010. Mask numbers other than 0 and 1 are refused before they can
    // index the array.
    return !HasClassRestriction() ||
           ((mask == 0 || mask == 1) && (HasAny(flags, AnyClass) || (classMasks[mask] & classBits)));
}

void cltItemInfo::AddClassBits(uint64_t bits, int32_t mask)
{
    // The test also catches the -1 that ParseClassMask starts with.
    if (mask == 0 || mask == 1)
        classMasks[mask] |= bits;
}

void cltItemInfo::ParseClassMask(std::u16string_view text)
{
    classMasks[0] = classMasks[1] = 0;
    if (text == u"NULL")
        return;
    std::u16string name;
    // Runs one step past the end, so that the last name, which has no plus sign after it, is
    // handled too. Spaces are dropped wherever they stand.
    for (size_t i = 0; i <= text.size(); i++)
    {
        if (i < text.size() && text[i] != u'+')
        {
            if (text[i] != u' ')
                name += text[i];
            continue;
        }
        int32_t mask = -1;
        if (const uint64_t bits = name.empty() ? 0 : cltClassTypeIndexHashWrap::GetClassMask(name.c_str(), &mask))
            AddClassBits(bits, mask);
        name.clear();
    }
}

// "123(5)+456(1)": uniques with their counts.
void cltItemInfo::ParseMaterials(const cltItemManagerCommon& manager)
{
    // Counts accepted materials only. A rejected entry leaves no gap, which lets IsCraftPriced
    // look at the first place alone.
    int32_t found = 0;
    std::u16string unique;
    int32_t count = 0;
    bool inCount = false;
    for (const char16_t unit : materialText)
    {
        if (unit == u'+')
        {
            unique.clear();
            inCount = false;
        }
        else if (unit == u'(')
        {
            inCount = true;
            count = 0;
        }
        else if (unit == u')')
        {
            // The word NULL in place of a number ends the parsing at once.
            if (unique == u"NULL")
                return;
            int32_t number = 0;
            // Digits stop being taken once the number reaches 100,000, so it stays below 1,000,000
            // and cannot overflow. Characters other than digits are ignored.
            for (const char16_t digit : unique)
                number = digit >= u'0' && digit <= u'9' && number < 100'000 ? number * 10 + (digit - u'0') : number;
            // A material is kept only with a count of 1..9,999, a free place and a unique the
            // manager knows.
            if (count >= 1 && count <= 9'999 && found < kMaterials && manager.GetItemInfo({ number }))
                materials[found++] = { number, count };
            inCount = false;
        }
        else if (inCount)
            count = unit >= u'0' && unit <= u'9' && count < 100'000 ? count * 10 + (unit - u'0') : count;
        else if (unit != u' ')
            unique += unit;
    }
}

bool cltItemInfo::GetMaterial(int32_t index, int32_t* unique, int32_t* count) const
{
    // On false the two outputs are left untouched.
    if (index < 0 || index >= kMaterials || materials[index].unique <= 0)
        return false;
    *unique = materials[index].unique;
    *count = materials[index].count;
    return true;
}

bool cltItemInfo::FindMaterialCount(int32_t unique, int32_t* count) const
{
    for (const Material& material : materials)
        if (material.unique > 0 && material.count > 0 && material.unique == unique)
        {
            *count = material.count;
            return true;
        }
    return false;
}

bool cltItemInfo::IsCraftPriced() const
{
    return price.price > 0 && materials[0].unique > 0 && HasAny(flags, Craftable);
}

// Works out how many items the carried materials allow. On a shortage result names the cause: 3
// with the skill, or 1 with the first material that falls short. With nothing carried, or no
// materials listed, it returns false and leaves result as it was.
bool cltItemInfo::CountMakeable(
    std::span<const uint8_t> skillLevels, std::span<const CarriedItem> carried, Makeable& result) const
{
    if (carried.empty())
        return false;
    if (price.craftSkill > 0 && price.craftLevel > 0 && size_t(price.craftSkill) < skillLevels.size() &&
        skillLevels[size_t(price.craftSkill)] < price.craftLevel)
    {
        result = { 0, 3, price.craftSkill };
        return false;
    }
    int32_t min = 10'000;
    bool any = false;
    for (const Material& material : materials)
    {
        if (material.unique <= 0 || material.count <= 0)
            continue;
        // Only the first entry with this unique is read, so carried must hold a total per unique
        // if several stacks are to count.
        const auto found = std::ranges::find(carried, material.unique, &CarriedItem::unique);
        const int32_t allowed = found == carried.end() ? 0 : found->count / material.count;
        if (allowed == 0)
        {
            result = { 0, 1, material.unique };
            return false;
        }
        // The scarcest material decides. With 17 of one at 5 each and 8 of another at 2 each, 3
        // and 4 rounds are possible; 3 rounds at a yield of 2 make 6.
        min = std::min(min, allowed);
        any = true;
    }
    if (any)
        result = { min * yield, 0, 0 };
    return any;
}

// What each grade from 5 to 16 adds to an option. Grades and options that are not listed add nothing.
struct OptionGrowth
{
    // Both ends are included. The index into added is the grade minus 5.
    int8_t first, last; // option slots
    float added[12];
};

// The ranges must not overlap, since the first matching row is taken. A row with fewer than twelve
// numbers is filled up with zeros.
static constexpr OptionGrowth kOptionGrowth[] = {
    { 4, 5, { 0, 0.1f, 0.2f, 0.3f, 0.4f, 0.6f, 0.8f, 1.1f, 1.4f, 1.7f, 2 } },
    { 15, 17, { 0, 2, 4, 6, 8, 11, 14, 18, 22, 26, 30, 34 } },
    { 18, 18, { 0, 2000, 4000, 6000, 8000, 11000, 14000, 18000, 22000, 26000, 30000, 34000 } },
    { 19, 19, { 0, 2, 4, 6, 8, 11, 14, 18, 22, 26, 30, 34 } },
    { 20, 21, { 0, 0.3f, 0.6f, 0.9f, 1.2f, 1.7f, 2.2f, 2.9f, 3.6f, 4.3f, 5, 6 } },
    { 25, 25, { 0, 0.1f, 0.2f, 0.3f, 0.4f, 0.6f, 0.8f, 1.1f, 1.4f, 1.7f, 2, 2.3f } },
    { 36, 36, { 0, 600, 1200, 1800, 2400, 3000, 3600, 4200, 4800, 5400, 6000, 6400 } },
    { 37, 37, { 0, 1000, 1500, 2000, 2500, 3000, 3500, 4000, 4500, 5000, 5500, 6000 } },
    { 38, 38, { 0, 2, 4, 6, 8, 11, 14, 18, 22, 26, 30, 34 } },
    { 41, 41, { 0, 2, 4, 6, 8, 11, 14, 18, 22, 26, 30, 34 } },
    { 45, 48, { 0, 2, 4, 6, 8, 10, 12, 14, 16, 18, 20, 22 } },
    { 49, 49, { 0, -5, -10, -15, -20, -25, -30, -35, -40, -45, -50, -55 } },
    { 50, 50, { 0, 2, 4, 6, 8, 10, 12, 14, 16, 18, 20, 22 } },
    { 51, 51, { 0, 5, 10, 15, 20, 25, 30, 35, 40, 45, 50, 55 } },
    { 52, 54, { 0, 2, 4, 6, 8, 10, 12, 14, 16, 18, 20, 22 } },
    { 55, 55, { 0, 4, 8, 12, 16, 20, 24, 28, 32, 36, 40, 44 } },
    { 56, 56, { 0, 2, 4, 6, 8, 10, 12, 14, 16, 18, 20, 22 } },
    { 57, 57, { 0, 5, 10, 15, 20, 25, 30, 35, 40, 45, 50, 55 } },
    { 63, 63, { 0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 12 } },
    { 64, 64, { 0, 0.1f, 0.2f, 0.3f, 0.4f, 0.6f, 0.8f, 1.1f, 1.4f, 1.7f, 2, 2.3f } },
};

float cltItemInfo::GetOptionAtGrade(int32_t slot, int32_t grade) const
{
    const int32_t base = slot >= 0 && slot < kOptionSlots ? optionValues[slot] : 0;
    // An option the item does not have stays 0 at any grade, so growth never creates one.
    if (base <= 0)
        return 0;
    const int32_t steps = grade - 5;
    // Below grade 5 the steps are negative and these options shrink: slot 61 with base 20 gives 16
    // at grade 3. Slot 60 grows by a tenth of its base per step, so 50 becomes 65 at grade 8.
    switch (slot) // these grow at any grade
    {
        case 14: return float(base + steps);
        case 60: return float(base + int32_t(int64_t(base) * steps / 10));
        case 61: return float(base + 2 * steps);
        case 62: return float(base + 5 * steps);
        default: break;
    }
    const auto growth = std::ranges::find_if(
        kOptionGrowth, [&](const OptionGrowth& row) { return slot >= row.first && slot <= row.last; });
    if (growth == std::end(kOptionGrowth))
        return float(base);
    // Outside the table the whole option is 0, base included. For slots 4 and 5 this already holds
    // at grade 16.
    if (steps < 0 || steps > 11 || (slot <= 5 && steps == 11))
        return 0;
    return float(base) + growth->added[steps];
}

bool cltItemInfo::HasAnyOption() const
{
    return std::ranges::any_of(optionValues, [](int32_t value) { return value > 0; });
}

bool cltItemInfo::GetDefaultPeriodText(char16_t (&text)[32]) const
{
    if (!periodShown)
        return false;
    // A negative period gets a fixed text instead of a duration, and must be caught before the
    // division below.
    if (defaultPeriod < 0)
    {
        CopyText(text, std::size(text), GetText_ItemHelper(490));
        return true;
    }
    // The period is in hours: 50 gives 2 days and 2 hours on two lines, and 48 gives the day line
    // only. A period of 0 returns false with text untouched.
    const int32_t days = defaultPeriod / 24, hours = defaultPeriod % 24;
    if (days < 1 && hours < 1)
        return false;
    // AppendText continues what is there, so the buffer has to start as an empty string.
    text[0] = 0;
    if (days >= 1)
        AppendText(text, Format(GetText_ItemHelper(488), days) + u"\r\n");
    if (hours >= 1)
        AppendText(text, Format(GetText_ItemHelper(489), hours));
    return true;
}

const char* cltItemInfo::GetMapCode() const { return FindMapCode(map); }

int32_t cltItemInfo::GetUseIndex() const { return KindToUseIndex(kind); }

const RideInfo* cltItemInfo::GetKindInfo() const { return pclLogic->GetKindInfoSet().GetSecondaryInfo(secondaryKind); }

int32_t cltItemInfo::GetRestTime() const
{
    // The class values are laid out differently by class, so the index depends on it; classes
    // other than these two answer 0.
    return itemClass == ItemClass::ActiveScroll ? GetClassValue(2)
           : itemClass == ItemClass::Quest      ? GetClassValue(12)
                                                : 0;
}
