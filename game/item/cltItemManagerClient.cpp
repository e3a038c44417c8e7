/*
 * Answers the client's smaller questions about items: the colour of a quality, the sound of an
 * action, the crafting text and the products of a material. Most methods start from the item's
 * unique number, and a lookup that finds nothing ends quietly with 0 or without a sound. The
 * constructor fills the colour table that the colour methods read later. Texts and rows go into
 * buffers of the caller, and sounds are queued at pclLogic.
 */
#include "game/item/cltItemManagerClient.h"

#include "base/NamedText.h"
#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "base/Strings.h"
#include "core/Case.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltSkillManager.h"
#include "game/common/Texts.h"
#include "game/common/cltCommonLogic.h"
#include "game/item/ItemKeywords.h"

#include <algorithm>
#include <iterator>

cltItemManagerClient::cltItemManagerClient() { LoadColorGrade(u"Item/Help/ColorGrade.ndt"); }

void cltItemManagerClient::LoadColorGrade(const char16_t* path)
{
    std::u16string_view quality;
    uint8_t red, green, blue;
    // The lambda runs once the cells of a row stand in the variables below it; the second cell is
    // skipped. Red takes the lowest byte: 255, 128, 0 becomes 0x0080FF.
    ReadTable(
        path, nullptr, [&] { colours[size_t(FindQualityByName(quality))] = uint32_t(red | green << 8 | blue << 16); },
        quality, kSkipCell, red, green, blue);
}

uint32_t cltItemManagerClient::GetGradeColor(int32_t unique) const
{
    const auto* const info = GetItemInfo({ unique });
    return info ? GetQualityColor(info->GetQuality()) : 0;
}

void cltItemManagerClient::PlayItemSound(int32_t sound) const { pclLogic->QueueEffectSound(int16_t(sound)); }

void cltItemManagerClient::PlayItemActionSound(int32_t unique, int32_t action) const
{
    struct Sounds
    {
        int32_t kind; // of the item
        // Indexed by action / 2, so actions 1, 2 and 4 use places 0, 1 and 2. Places a row leaves
        // out are 0, which means silence: kind 24 has no sound for action 4.
        int32_t byAction[3];
    };
    static constexpr Sounds sounds[] = { { 2, { 207, 207, 252 } }, { 3, { 208, 208, 208 } }, { 4, { 209, 235, 250 } },
        { 5, { 210, 234, 251 } }, { 6, { 211, 211, 248 } }, { 7, { 212, 212, 252 } }, { 12, { 213, 213, 252 } },
        { 13, { 219, 219, 253 } }, { 14, { 217, 217, 254 } }, { 15, { 218, 218, 252 } }, { 16, { 221, 221, 253 } },
        { 17, { 219, 219, 248 } }, { 18, { 220, 220, 252 } }, { 19, { 0, 0, 254 } }, { 20, { 0, 0, 249 } },
        { 23, { 221, 221 } }, { 24, { 222, 236 } }, { 25, { 223, 223 } }, { 26, { 224, 224 } }, { 27, { 225 } },
        { 28, { 226 } }, { 29, { 227 } }, { 30, { 228 } }, { 31, { 229, 238 } }, { 32, { 230, 237 } }, { 33, { 231 } },
        { 34, { 232 } }, { 35, { 0, 239 } }, { 36, { 0, 240 } }, { 37, { 0, 242 } }, { 38, { 0, 241 } },
        { 39, { 223, 223, 223 } } };

    const auto* const info = GetItemInfo({ unique });
    if (!info)
        return;
    // Must come before the table is read: action 3 would share place 1 with action 2, and 6 or
    // more would index past the row.
    if (action != 1 && action != 2 && action != 4)
    {
        ShowMessageBoxF(u"fdsfs9vj", u"fds3f:%d", action);
        return;
    }
    // A sound kind without a row is silent as well. Kind 4 with action 4 finds { 209, 235, 250 }
    // and plays 250.
    const auto row = std::ranges::find(sounds, info->GetSoundKind(), &Sounds::kind);
    if (const int32_t sound = row == std::end(sounds) ? 0 : row->byAction[action / 2])
        PlayItemSound(sound);
}

int32_t cltItemManagerClient::MakeItemSkillText(
    int32_t unique, int32_t, int32_t, char16_t (&text)[1024], int32_t variant) const
{
    const auto* const info = GetItemInfo({ unique, variant });
    if (!info || info->GetClass() == ItemClass::None)
        return 0;

    // Replaces what the buffer held; what follows is appended to it.
    CopyText(text, std::size(text), u"\r\n");
    char16_t line[256];
    // An item needs both a yield and a price to get the crafting lines; otherwise text 28 stands
    // in their place.
    if (info->GetCraftUnit() < 1 || info->GetPrice() <= 0)
        AppendFormat(text, u"\r\n%s", GetText_ItemHelper(28));
    else
    {
        if (HasItemTypeFlag(unique, cltItemTypeInfo::NotCraftableNow))
            AppendText(text, GetText_ItemHelper(107));
        AppendFormat(text, GetText_ItemHelper(113), info->GetCraftUnit());
        FormatNamedText(line, GetText_ItemHelper(663), u"num", GroupedNumber(info->GetPrice()).c_str());
        AppendText(text, line);
    }
    // Independent of the branch above, so the skill line can also follow text 28. It needs a level
    // above 0 and a skill name.
    const char16_t* const skill = pclLogic->GetSkillManager().GetMakeSkillName(uint8_t(info->GetCraftSkill()));
    if (info->GetCraftSkillLevel() > 0 && skill)
    {
        FormatNamedText(line, GetText_ItemHelper(4), u"skillname", skill, u"$skilllevel", info->GetCraftSkillLevel());
        AppendText(text, line);
    }
    return 1;
}

// On entry `count` is the room in `rows`, on return the number of rows filled. With an unknown
// material the result is 0 and `count` stays as it was.
int32_t cltItemManagerClient::GetItemsMadeFromMaterial(int32_t material, ProductRow* rows, int32_t* count) const
{
    const auto* const info = GetItemInfo({ material });
    if (!info || info->GetClass() == ItemClass::None)
        return 0;
    int32_t made = 0;
    // Slots are numbered from 1, and the first one without an item ends the search, as does a full
    // `rows`.
    for (int32_t slot = 1; made < *count; slot++)
    {
        const auto* const product = GetItemInfoAt(slot);
        if (!product)
            break;
        int32_t needed;
        if (!product->FindMaterialCount(material, &needed))
            continue;
        ProductRow& row = rows[made++];
        CopyText(row.name, std::size(row.name), product->GetName());
        FormatTo(row.countText, u"%d", needed);
        row.unique = product->GetUnique();
    }
    *count = made;
    return 1;
}

int32_t cltItemManagerClient::MakeDictionaryLine(int32_t unique, char16_t* text)
{
    if (!text || !GetDictionaryEntryOfItem(unique))
        return 0;
    // Three characters: the line break and its terminator, so `text` needs room for at least
    // these.
    CopyText(text, 3, u"\r\n");
    return 1;
}

// "ITEM_-123+ITEM_-456": six characters, then the number of the item's text.
void cltItemManagerClient::AppendItemKeyTexts(const char16_t* keys, char16_t (&text)[1024]) const
{
    if (!keys || EqualNoCase(keys, u"NULL"))
        return;
    // In "ITEM_-123" the dash belongs to the six skipped characters, so the number is 123, not
    // -123. Keys that give 0 or less are passed over.
    for (const auto key : Split(keys, u"+"))
        if (const auto id = int32_t(ParseReal(Mid(TrimBlanks(key), 6))); id > 0)
            AppendText(text, Format(GetText_ItemHelper(5203), GetText_Item(id)).substr(0, 255));
}
