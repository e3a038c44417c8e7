/*
 * Reads the newer item sets and tells which bonuses a number of worn parts brings. The constructor
 * loads the groups, then each group's bonuses, and maps each part to the index of its set; nothing
 * changes after that. The tool tip goes from the item to its set, counts the worn parts and marks
 * each bonus as reached or not, with DescribeEffect putting the effects into words.
 */
#include "game/item/cltNewItemSetManager.h"

#include "base/NamedText.h"
#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "base/Strings.h"
#include "core/Format.h"
#include "game/char/Lookups.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/item/ItemKeywords.h"

#include <algorithm>
#include <iterator>

int32_t NewItemSet::CountWorn(std::span<const int32_t> worn) const
{
    // Counts parts of the set, not worn items: with parts 11 and 12 and three zeros, wearing 11
    // twice gives 1. Empty places are 0 on both sides and must not match.
    return int32_t(
        std::ranges::count_if(parts, [&](int32_t part) { return part > 0 && std::ranges::count(worn, part) > 0; }));
}

// --- The table -------------------------------------------------------------------------------------------------------

bool cltNewItemSetManager::ParseEffect(std::u16string_view text, int32_t& kind, int32_t& value)
{
    // An ability's name may itself hold an underscore, so each one is tried as the border until
    // the text before it is known. "SPEEDUP_15" splits into SPEEDUP and 15; for "A_B_5" first A is
    // looked up, then A_B. If nothing fits, value stays untouched.
    for (size_t at = text.find(u'_'); at != text.npos; at = text.find(u'_', at + 1))
        if (FindAbilityByName(text.substr(0, at), kind))
        {
            value = int32_t(ParseInteger(text.substr(at + 1)));
            return true;
        }
    return false;
}

int32_t cltNewItemSetManager::ParseTarget(std::u16string_view text)
{
    if (text == u"AT_HERO")
        return ItemSetBonus::kHero;
    if (text == u"AT_ALL")
        return ItemSetBonus::kAll;
    if (text == u"AT_SOL")
        return ItemSetBonus::kMercenaries;
    // An empty cell and NULL are the regular ways to say no target; other unknown words are
    // reported and also give 0.
    if (!text.empty() && text != u"NULL")
        ShowMessageBoxF(u"Not Find ItemSetCAbilityAtb", u"%s", text);
    return 0;
}

cltNewItemSetManager::cltNewItemSetManager()
{
    const std::u16string path = LanguagePath(u"Item/NewItemSetInfo.ndt");
    NewItemSet set;
    // The same set object is filled again for each row and copied into the list; its bonuses are
    // still empty then.
    ReadSection(
        path, nullptr, u"GROUP", [&] { sets.push_back(set); }, set.key, kSkipCell, set.parts[0], set.parts[1],
        set.parts[2], set.parts[3], set.parts[4], set.nameText);
    for (size_t i = 0; i < sets.size(); i++)
    {
        for (const int32_t part : sets[i].parts)
            if (part != 0)
                setOfItem[part] = i;
        ItemSetBonus bonus;
        int32_t stats[13];
        std::u16string effects[3], targets[3];
        const auto add = [&]
        {
            std::ranges::copy(stats, bonus.stats.begin());
            for (size_t place = 0; place < bonus.effects.size(); place++)
            {
                // The bonus is reused from row to row. Without this reset, a cell that ParseEffect
                // cannot read would keep the effect of the row before; kind 0 has no phrase and so
                // shows no line.
                ItemSetBonus::Effect& effect = bonus.effects[place] = {};
                ParseEffect(effects[place], effect.kind, effect.value);
                effect.target = ParseTarget(targets[place]);
            }
            sets[i].bonuses.push_back(bonus);
        };
        ReadSection(path, nullptr, sets[i].key, add, kSkipCell, bonus.parts, stats, effects[0], targets[0], effects[1],
            targets[1], effects[2], targets[2], bonus.description);
    }
}

const NewItemSet* cltNewItemSetManager::FindSetOfItem(int32_t unique) const
{
    const auto found = setOfItem.find(unique);
    // A set without a name text counts as not in use and is treated like none.
    return found == setOfItem.end() || sets[found->second].nameText == 0 ? nullptr : &sets[found->second];
}

const char16_t* cltNewItemSetManager::GetActiveDescription(std::span<const int32_t> worn) const
{
    const char16_t* description = nullptr;
    for (const NewItemSet& set : sets)
        if (const int32_t count = set.CountWorn(worn); count > 1)
            for (const ItemSetBonus& bonus : set.bonuses)
                if (bonus.parts <= count)
                    description = bonus.description.c_str();
    return description;
}

// --- What the tool tip says ------------------------------------------------------------------------------------------

static std::u16string DescribeEffect(const ItemSetBonus::Effect& effect)
{
    static constexpr struct
    {
        int32_t kind, text;
        const char16_t* place; // null: printf's
    } phrases[] = { { 7, 5655, u"$NDef" }, { 9, 5985, u"$NAtt" }, { 17, 4591, nullptr },
        { 20, 4582, u"$MAGICATDMGINC" }, { 60, 4582, u"$MAGICATDMGINC" }, { 32, 4899, u"$HitRecoveryHP" },
        { 34, 4932, u"$speed" }, { 35, 4933, u"$bgspeed" }, { 39, 5655, u"$NDef" }, { 40, 5656, u"$TBSDef" },
        { 43, 6821, u"$ACTIVENUM" }, { 58, 5497, nullptr }, { 59, 5498, nullptr }, { 61, 5673, u"$MAGICATDMGINC" } };
    constexpr int32_t ofHero = 4935, ofMercenaries = 5654, mercenariesOnly = 5659, withRemark[] = { 17, 39, 40 };
    const auto phrase = std::ranges::find(phrases, effect.kind, [](const auto& each) { return each.kind; });
    // Kinds without a phrase give no line at all.
    if (phrase == std::end(phrases))
        return {};
    const char16_t* const words = GetText_ItemHelper(phrase->text);
    char16_t text[256] = {};
    // Two kinds of text: those with a named place get the value put in there, the others are
    // printf formats.
    if (phrase->place)
        FormatNamedText(text, words, phrase->place, effect.value);
    else
        CopyText(text, std::size(text), Format(std::u16string_view(words), effect.value));
    std::u16string line = text;
    // Targets are tested as bits. Kind 39 for mercenaries gets its phrase, then the remark 5659,
    // then 5654; a target of kAll adds neither remark nor owner.
    const bool forMercenaries = effect.target & ItemSetBonus::kMercenaries;
    if (forMercenaries && std::ranges::count(withRemark, effect.kind) > 0)
        line += GetText_ItemHelper(mercenariesOnly);
    if (effect.target & ItemSetBonus::kHero)
        line += GetText_ItemHelper(ofHero);
    else if (forMercenaries)
        line += GetText_ItemHelper(ofMercenaries);
    return Format(u" %s \r\n", line);
}

static std::u16string MakeBonusLines(const ItemSetBonus& bonus, bool isReached)
{
    // Runs parallel to the 13 stats of a bonus: the text at a position names the stat at the same
    // position.
    static constexpr int32_t statTexts[] = { 5346, 5347, 5348, 5349, 5350, 5351, 5352, 5353, 5354, 5355, 5356, 5357,
        6687 };
    std::u16string text = isReached ? u"<C25>" : u"";
    for (size_t stat = 0; stat < bonus.stats.size(); stat++)
        if (bonus.stats[stat] > 0)
            text += Format(u"\r\n %s : %d", GetText_Interface(statTexts[stat]), bonus.stats[stat]);
    text += u"\r\n";
    for (const ItemSetBonus::Effect& effect : bonus.effects)
        text += DescribeEffect(effect);
    return text + (isReached ? u"</C>" : u"");
}

bool cltNewItemSetManager::MakeSetItemExplanation(
    int32_t unique, std::u16string& out, std::span<const int32_t> worn) const
{
    constexpr int32_t parts = 5932, interfaceTexts = 8, whole = 4935, wholeSet = 4938;
    const NewItemSet* const set = FindSetOfItem(unique);
    if (!set || set->bonuses.empty())
        return false;
    out += Format(u"<C25>[%s]</C>\n", GetText_Interface(set->nameText));
    for (const int32_t part : set->parts)
        if (const std::u16string& name = ItemName({ part }); !name.empty())
            out += Format(std::ranges::count(worn, part) > 0 ? u"<C25> %s</C>\n" : u" %s\n", name);
    // By now the heading and the parts are already in out, so a caller that gets false has to
    // discard what was appended.
    if (!HasText(parts, interfaceTexts))
        return false;
    const int32_t count = set->CountWorn(worn);
    bool all = true;
    for (const ItemSetBonus& bonus : set->bonuses)
    {
        const bool isReached = count >= bonus.parts;
        // With 3 parts worn and bonuses for 2, 3 and 5, the first two are coloured and the third
        // is not, and all ends false. The closing line needs every bonus reached and a last
        // description other than NULL.
        all &= isReached;
        out += Format(isReached ? u"\n<C25>%d %s : </C>" : u"\n%d %s : ", bonus.parts, GetText_Interface(parts)) +
               MakeBonusLines(bonus, isReached);
    }
    if (all && set->bonuses.back().description != u"NULL")
        out += Format(u"<C25>%s %s</C>", GetText_ItemHelper(whole), GetText_ItemHelper(wholeSet));
    return true;
}
