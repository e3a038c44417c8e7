/*
 * Writes the explanation of one item, line by line, into an ItemText. The methods of ItemLines
 * read the item itself (grade, state, period, variant) and its table record, pick a help text by
 * number and append it with the values filled in; where there is nothing to tell, they mostly
 * append nothing. They share the one text, so the order of the calls is the order of the lines,
 * and whatever goes beyond 1,023 characters is cut off. Options sends its values through
 * OptionLine, which takes the wording of a slot from kOptions.
 */
#include "game/item/ItemLines.h"

#include "game/char/Lookups.h"
#include "game/char/cltEmoManager.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/AttackWords.h"
#include "game/common/ClassTypes.h"
#include "game/common/CommonTexts.h"
#include "game/common/DateTexts.h"
#include "game/common/UIColorTable.h"
#include "game/dungeon/cltGuildIndunMangerClient.h"
#include "game/housing/cltHousingSofumInfo.h"
#include "game/item/cltRandomCapabilityInfo.h"
#include "game/starstone/cltSofumInfo.h"

#include <algorithm>

// Columns of the tables of single classes.
enum ClassValue
{
    // Class values are numbered per class, so one number has several meanings: value 1 is a skill
    // for a book, a table for a gesture and a level for a jewel. Check the class before reading
    // one.
    kSkillOne = 1, // books
    kSkillTwo = 2,
    kSkillLevel = 3, // books and gestures
    kBookOfMaster = 8,
    kGesture = 1, // gestures: table and number
    kGestureNumber = 2,
    kArtValue = 1,
    kMercenaryLevel = 1, // jewels
    kDungeonGroup = 4,   // keys
    kTalismanGrade = 26,
    // Furniture adds its own number to this: its value(1) is class value 11, its value(5) class
    // value 15.
    kFurniture = 10, // before the values 1..6 of furniture
};

enum ItemClassNumber
{
    kMech = 8,
    kFood = 29,
    kBook = 34,
    kJewel = 39,
    kKey = 46,
    kGestureItem = 47,
    kTalisman = 72,
};

// Only the plus has to be added, as %d writes the minus itself; 0 gets no sign.
std::u16string SignedNumber(int32_t value) { return Format(value > 0 ? u"+%d" : u"%d", value); }

// Tags carry the colour's index itself, fonts the colour looked up for it. The mask drops the top
// byte, so that 0xFFFF8800 gives the six digits ff8800 and not eight. Plain text gets no mark at
// all.
void ItemText::Open(int32_t colour)
{
    if (colours == Tags)
        Append(Format(u"<C%02d>", colour));
    else if (colours == Fonts)
        Append(Format(u"<font color=\"#%06x\">", uint32_t(GetColorByIndex(colour)) & 0xFFFFFF));
}

// Does not check whether a run is open: each Close, and so each Switch, needs an Open before it.
void ItemText::Close()
{
    if (colours == Tags)
        Append(u"</C>");
    else if (colours == Fonts)
        Append(u"</font>");
}

void ItemLines::TypeName() { text.Line(2823, pclLogic->GetItemManager().GetItemTypeNameOfItem(item.unique)); }

// An attack class without a name for this item class gets no line.
void ItemLines::AttackType()
{
    if (const char16_t* const name = GetAttackTypeName(info.GetCondition().attackClass, char16_t(info.GetClass())))
        text.Print(GetText_Interface(363), name);
}

// 0 means that either sex may wear it; 1 takes the first text, any other value the second.
void ItemLines::SexOnly()
{
    if (const int32_t sex = info.GetCondition().sex)
        text.Help(sex == 1 ? 5126 : 5128);
}

// Joins the class names of both variants with slashes. With wrapAbove at 6, a list of 12 names has
// 11 slashes, which is more than 6, so the fifth and tenth become line breaks and the names stand
// as 5, 5 and 2.
void ItemLines::Classes(int32_t wrapAbove)
{
    std::u16string list;
    for (int32_t variant = 0; variant < 2; variant++)
        if (const std::u16string names = GetClassMaskNames(info.GetClassMask(variant), variant); !names.empty())
            list.append(list.empty() ? u"" : u"/").append(names);
    if (list.empty())
        return;
    // A long list breaks behind every fifth name.
    if (wrapAbove > 0 && std::ranges::count(list, u'/') > wrapAbove)
        for (size_t at = 0, slashes = 0; (at = list.find(u'/', at)) != list.npos; at++)
            if (++slashes % 5 == 0)
                list.replace(at, 1, u"\r\n");
    // The cut comes after the wrapping, so a line break counts as two of the 255 characters.
    text.Line(9, Left(list, 255));
}

void ItemLines::WearerFlags()
{
    const UseFlag flags = info.GetCondition().flags;
    if (HasAny(flags, UseCondition::MasterOnly))
        text.Line(209);
    // The three flags share one text, which is added for each flag that is set.
    for (const UseFlag flag :
        { UseCondition::NotForHeroes, UseCondition::SpecialKindsOnly, UseCondition::PlainKindsOnly })
        if (HasAny(flags, flag))
            text.Line(650);
}

// The period is in hours and is shown in days only when it divides evenly: 48 gives 2 days, 36
// stays 36 hours. Items of kind 66 get no such line.
void ItemLines::DefaultPeriod()
{
    if (info.defaultPeriod <= 0 || info.GetKind() == 66)
        return;
    if (info.defaultPeriod % 24)
        text.Line(442, info.defaultPeriod);
    else
        text.Line(441, info.defaultPeriod / 24);
    text.NewLine();
}

// Shows the time this very item has left, unlike DefaultPeriod, which tells what its table grants.
// Without a current time, or with 0 hours, there is nothing to count down.
void ItemLines::OwnPeriod()
{
    const PackedTime* const now = pclLogic->GetCurDateTime();
    if (!now || item.period.hours == 0)
        return;
    char16_t left[512];
    FormatDurationText(*now, item.period, left, std::size(left), false, false, false, false, true);
    text.Append(left);
    text.NewLine();
}

static void DurabilityLine(ItemText& text, int32_t current, int32_t max)
{
    text.Fill(GetText_ItemHelper(24), u"$curdurability", current, u"$maxdurability", max);
}

// From grade 15 on the line is left out. A crafted item below that gets it even when its maximum
// is 0.
void ItemLines::Durability()
{
    if (item.grade < 15 && (item.maxDurability > 0 || item.state == cltItem::Crafted))
        DurabilityLine(text, item.durability, item.maxDurability);
}

// Furniture wears out with time.
void ItemLines::HouseDurability()
{
    const PackedTime* const now = pclLogic->GetCurDateTime();
    const int32_t days = info.defaultPeriod / 24;
    if (!now || days <= 0 || (item.period.start <= 0 && item.period.hours <= 0))
        return;
    // The remainder is first cut to whole hours and then rounded up to days: 25 hours show as 2
    // days, 24 hours and 59 minutes as 1.
    const auto hours = std::chrono::duration_cast<std::chrono::hours>(GetRemain(*now, item.period));
    DurabilityLine(text, int32_t(std::chrono::ceil<std::chrono::days>(hours).count()), days);
}

// The skill comes from the item's own extra value, its level from the table record. A value of 0
// or less, or a skill without a name, gives no line.
void ItemLines::SkillBonus()
{
    const auto& skills = pclLogic->GetSkillManager();
    const int32_t magic = item.ReadExtraValue4();
    const std::u16string name = magic > 0 ? skills.GetSkillName(skills.FindSkillIndexByMagic(magic)) : std::u16string();
    if (name.empty())
        return;
    const cltItemInfo::Skill& skill = info.GetSkill();
    // levelStep counts tenths of a level per grade above the plain one. Three grades above it,
    // with step 5 and base level 2, give 15 / 10 = 1, and so level 3. Dividing before multiplying
    // would lose the tenths.
    text.Line(485, name, (item.grade - cltItem::kPlainGrade) * skill.levelStep / 10 + skill.baseLevel);
}

// Both bound states read the same here; they differ in FlagNotices, which says nothing for
// BoundQuietly.
void ItemLines::State()
{
    if (item.state == cltItem::Bound || item.state == cltItem::BoundQuietly)
        text.Line(25);
    else if (item.state == cltItem::Sealed)
        text.Line(26);
}

void ItemLines::UseNotices()
{
    const bool inBattle = info.useMarks[1], onSelf = info.useMarks[2], onOthers = info.useMarks[3],
               inPeace = info.useMarks[4];
    // Picks one of three texts: 127 for battle only, 126 for battle and peace, 128 for peace only.
    if (info.HasFlag(cltItemInfo::Usable) && (inPeace || inBattle))
        text.Line(!inPeace ? 127 : inBattle ? 126 : 128);
    // What follows concerns use in battle, so an item for peace alone ends here.
    if (!inBattle)
        return;
    if (!onSelf)
        text.Line(263);
    if (info.amounts[1] > 0)
        text.Line(129, info.amounts[1]);
    // Either amount opens the block, but the marks choose the lines: an item with onOthers alone
    // shows amounts[3] and leaves amounts[2] out.
    if (info.amounts[2] > 0 || info.amounts[3] > 0)
    {
        if (onOthers)
            text.Line(130, info.amounts[3]);
        if (onSelf)
            text.Line(223, info.amounts[2]);
    }
    if (info.amounts[4] > 0)
        text.Line(476, info.amounts[4]);
}

// With stateCounts false a sealed item is judged for the auction by its flags alone, as if it were
// not sealed.
void ItemLines::FlagNotices(bool stateCounts)
{
    if (item.state == cltItem::BoundQuietly)
        return;
    const auto& items = pclLogic->GetItemManager();
    if (items.HasItemTypeFlag(item.unique, cltItemTypeInfo::NeverMaterial) ||
        !items.HasItemInfoFlag(item.unique, cltItemInfo::Tradeable))
        text.Line(329);
    // The auction needs the flag in both the type record and the item record; one of them missing
    // is enough for the notice.
    if ((stateCounts && item.state == cltItem::Sealed) ||
        !items.HasItemTypeFlag(item.unique, cltItemTypeInfo::Auction) ||
        !items.HasItemInfoFlag(item.unique, cltItemInfo::Auction))
        text.Line(327);
    if (info.HasFlag(cltItemInfo::NoticeLine))
        text.Line(6052);
}

// Needs both the crafted state and a craft skill with a name; the level shown comes from the
// table's price data, not from the item.
void ItemLines::CraftOrigin()
{
    const char16_t* const craft = cltSkillManager::GetMakeSkillName(uint8_t(info.GetCraftSkill()));
    if (item.state != cltItem::Crafted || !craft)
        return;
    text.Fill(GetText_ItemHelper(643), u"$craftlv", info.price.craftLast, u"craftname", craft);
    text.NewLine();
}

void ItemLines::Placement()
{
    const cltHousingSofumInfo& kinds = pclLogic->GetHousingSofumInfo();
    const SofumKind* const kind = kinds.FindSofumKindRecordByItem(item);
    if (!kind)
        return;
    // The strings are kept in variables because Fill gets bare pointers into them, which must stay
    // valid until the line is written.
    const std::u16string rooms = kinds.GetSofumStyleText(kind->code), spaces = kinds.GetSofumSpaceText(kind->code);
    text.Fill(GetText_ItemHelper(894), u"targetzone", rooms.c_str(), u"targetspace", spaces.c_str());
    text.NewLine();
}

void ItemLines::Furniture()
{
    const auto value = [&](int32_t i) { return info.GetClassValue(kFurniture + i); };
    const int32_t subtype = info.GetSubtype();
    // The subtypes are those set in ItemTables.cpp: 23 is MyHome, which has none of these three
    // values, 3 is Storage and 24 is Tool, each with one value more.
    if (subtype != 23)
    {
        text.Line(2979, value(1));
        text.Line(868, value(2));
        text.Line(869, value(3));
    }
    if (subtype == 3)
    {
        text.NewLine();
        text.Fill(GetText_ItemHelper(893), u"$invenstandard", value(4));
    }
    else if (subtype == 24)
        text.Line(872, value(5));
    text.NewLine();
}

void ItemLines::BookSkills()
{
    const auto& skills = pclLogic->GetSkillManager();
    // An empty name stands for no skill. The level belongs to the first skill and is left out with
    // it, while the second skill is shown independently.
    const auto nameOf = [&](int32_t value) { return skills.GetSkillName({ info.GetClassValue(value) }); };
    if (const std::u16string one = nameOf(kSkillOne); !one.empty())
    {
        text.Line(7, one);
        text.Line(8, info.GetClassValue(kSkillLevel));
    }
    if (const std::u16string two = nameOf(kSkillTwo); !two.empty())
        text.Line(216, two);
}

// Only the value 1 selects the first text; 0 and all others take the second.
void ItemLines::BookTarget() { text.Help(info.GetClassValue(kBookOfMaster) == 1 ? 219 : 220); }

void ItemLines::Amounts()
{
    if (info.wideValues[0] > 0)
        text.Fill(GetText_ToolTip(169), u"$8num", info.wideValues[0]);
    if (info.wideValues[1] > 0)
        text.Fill(GetText_ToolTip(210), u"num", GroupedNumber(info.wideValues[1]));
}

void ItemLines::Statuses()
{
    if (info.statusMask.IsEmpty())
        return;
    // There is one place per status bit, and the size goes along with the array as the limit for
    // the search.
    const StatusPicture* found[kStatusBits];
    const int32_t count = pclLogic->GetCharManager().GetStatusPictures().FindStatusEntriesByFlags(
        info.statusMask, found, int32_t(std::size(found)));
    for (int32_t i = 0; i < count; i++)
        text.Line(118, GetText_Magic(found[i]->text));
}

// The amounts are read from the item, not from its table. Any amount but 0 is shown, and kind 233
// has wordings of its own.
void ItemLines::Healing()
{
    const bool inHouse = info.GetKind() == 233;
    if (const int32_t life = item.ReadExtraValue2())
        text.Line(inHouse ? 4742 : 116, life);
    if (const int32_t mana = item.ReadExtraValue3())
        text.Line(inHouse ? 4743 : 117, mana);
}

// An unknown kind gives no line, whereas a known kind without a grade gets a text that says so.
void ItemLines::SummonGrade()
{
    const cltKindInfo* const kind = FindKindInfo(info.GetSummonKind());
    if (!kind)
        return;
    if (kind->GetGradeInfo().grade > 0)
        text.Line(256, kind->GetGradeInfo().grade);
    else
        text.Help(257);
}

// A variant above 0 on the jewel itself takes precedence over its table: variant 30 with table
// level 10 gives 30, variant 0 gives 10.
int32_t SummonLevelOf(const cltItem& jewel, const cltItemInfo& info)
{
    return jewel.variant > 0 ? jewel.variant : info.GetClassValue(kMercenaryLevel);
}

void ItemLines::SummonedMercenary()
{
    if (!FindKindInfo(info.GetSummonKind()))
        return;
    text.Fill(
        GetText_ItemHelper(5259), u"$Level", SummonLevelOf(item, info), u"Sol", FindKindName(info.GetSummonKind()));
}

void ItemLines::Pack()
{
    switch (info.GetUnique())
    {
        case 20798:
        case 20799:
        case 20800:
        case 20805:
        case 20810:
        case 20815: text.Line(13); break;
        case 20820:
        case 20825:
        case 20830: text.Line(14); break;
        case 20835: text.Line(15); break;
        case 20838:
        case 20839:
        case 20840: text.Line(16); break;
        default: break;
    }
    text.Line(17);
}

void ItemLines::Art()
{
    // The sign of the variant selects the text: above 0 the one with the table's value, below 0
    // text 177, and 0 itself text 175.
    if (item.variant > 0)
        text.Line(176, info.GetClassValue(kArtValue));
    else
        text.Help(item.variant < 0 ? 177 : 175);
}

void ItemLines::Emotion()
{
    const char16_t* const name =
        pclLogic->GetEmoticonInfo().GetName(info.GetClassValue(kGesture), info.GetClassValue(kGestureNumber));
    if (name)
        text.Line(333, name);
}

void ItemLines::GuildDungeon()
{
    // The class is checked first because class value 4 means something else outside keys; group 0
    // then skips the search.
    const int32_t group = info.GetClass() == ItemClass::Key ? info.GetClassValue(kDungeonGroup) : 0;
    if (const char16_t* const name = group > 0 ? pclLogic->GetGuildIndunManager().GetIndunGroupName(group) : nullptr)
        text.Line(321, name);
}

void ItemLines::Furnishing()
{
    if (const std::u16string name = pclLogic->GetSofumInfo().FindSofumItemName(item.unique); !name.empty())
        text.Line(106, name);
}

bool ItemLines::Description()
{
    const int32_t id = info.GetHelpTextId(0);
    if (id <= 0 || !HasText(id, 17))
        return false;
    // Help appends the text as it stands, so a percent sign in an ordinary description is not
    // taken for a place to fill. Only talisman texts go through the formatter.
    if (info.GetClass() != ItemClass::Talisman)
        text.Help(id);
    else
    {
        // Each grade has its number at twice its own index: grade 1 reads class value 2, grade 11
        // reads 22. Any other grade shows 0 and reads no value.
        const int32_t grade = info.GetClassValue(kTalismanGrade);
        text.Line(id, info.GetClassValue(1), grade >= 1 && grade <= 11 ? info.GetClassValue(2 * grade) : 0);
    }
    return true;
}

// The second help text is for grades from 16 up; grade 15 itself does not get it.
void ItemLines::HighGradeDescription()
{
    const int32_t id = info.GetHelpTextId(1);
    if (id <= 0 || item.grade <= 15 || !HasText(id, 17))
        return;
    text.NewLine();
    text.Help(id);
}

void ItemLines::Sockets()
{
    text.Append(texts::SocketsTitle.Get());
    // The buffer starts as an empty string, so an item for which nothing is written adds only the
    // title.
    char16_t lines[1024] = {};
    cltItem::AppendOptionLines(lines, item);
    text.Append(lines);
}

bool ItemLines::HasExtraOptions() const
{
    return std::ranges::any_of(item.extra, [](int16_t option) { return option != 0; });
}

bool ItemLines::HasOptions() const { return HasExtraOptions() || info.HasAnyOption(); }

// An item with extra options shows those in place of its own.
void ItemLines::Options(int32_t extraColour, int32_t ownColour)
{
    if (!HasOptions())
        return;
    const bool extra = HasExtraOptions();
    // extraColour decides whether there is a coloured run at all: when it is 0, ownColour is
    // ignored too. Close below tests the same condition, so the marks stay paired.
    if (extraColour)
        text.Open(extra ? extraColour : ownColour);
    if (extra)
    {
        text.Append(GetText_Interface(6820));
        for (const int16_t option : item.extra)
        {
            int32_t slot = 0;
            // GetRate also sets the slot to which the packed option belongs. The cast keeps the
            // bits of a negative int16_t as a number from 32768 up; entries without a positive
            // value are skipped.
            const float value = pclClient->GetRandomCapabilities().GetRate(slot, uint16_t(option), item.grade);
            if (value > 0)
                OptionLine(text, slot, value);
        }
    }
    else
    {
        text.Help(4392);
        for (int32_t slot = 0; slot < cltItemInfo::kOptionSlots; slot++)
            if (const float value = item.GetOptionValue(slot); value > 0)
                OptionLine(text, slot, value);
    }
    if (extraColour)
        text.Close();
}

// Says how the value of one option slot is worded: the help text, and the way its number gets into
// it.
struct OptionForm
{
    int16_t slot;
    int16_t text;
    const char16_t* place; // a named place; else one of:
};
// These are told apart by null, empty string and leading percent sign, so null must be tested
// before the pointer is followed.
static constexpr const char16_t *kDecimal = nullptr, *kWhole = u"", *kWordsOnly = u"%"; // the last names no number

// Searched by slot, not indexed, so gaps are allowed: slots 26, 27, 34 and 35 have no entry and
// therefore show nothing.
static constexpr OptionForm kOptions[] = {
    { 1, 4399, u"$AUTOMAKE" },
    { 2, 4398, u"$FISHSPEED" },
    { 3, 4397, u"$RESTEXP" },
    { 4, 4393, kDecimal },
    { 5, 4394, kDecimal },
    { 6, 4395, u"$ATTEXP" },
    { 7, 4412, u"$NDef" },
    { 8, 4413, u"$TBSDef" },
    { 9, 4408, u"$NAtt" },
    { 10, 4409, u"$TBSAtt" },
    { 11, 4422, u"$USEFOOD" },
    { 12, 4423, u"$USEPOTION" },
    { 13, 4424, u"$USESCROLL" },
    { 14, 4509, kDecimal },
    { 15, 4554, kDecimal },
    { 16, 4555, kDecimal },
    { 17, 4591, kDecimal },
    { 18, 4692, u"$MAXHP" },
    { 19, 4714, kDecimal },
    { 20, 4582, u"$MAGICATDMGINC" },
    { 21, 4583, u"$MAGICATDMGDEC" },
    { 22, 4553, u"$TELUSEWILLDEC" },
    { 23, 4552, u"$AUTOPLUS" },
    { 24, 4590, u"$MAGICUSEEXP" },
    { 25, 4713, kDecimal },
    { 28, 4721, u"$StanAttDmg" },
    { 29, 4722, u"$StanDefDmg" },
    { 30, 4881, u"$WillMax" },
    { 31, 4893, u"$WillSpeed" },
    { 32, 4899, u"$HitRecoveryHP" },
    { 33, 4900, u"$HitRecoveryMP" },
    { 36, 4942, u"$CRASHDEF" },
    { 37, 5002, u"$MAXMP" },
    { 38, 5003, kDecimal },
    { 39, 5035, u"$NDef" },
    { 40, 5036, u"$TBSDef" },
    { 41, 5101, kDecimal },
    { 42, 5403, kWordsOnly },
    { 43, 5404, kWordsOnly },
    { 44, 5405, kWordsOnly },
    { 45, 5390, kDecimal },
    { 46, 5391, kDecimal },
    { 47, 5392, kDecimal },
    { 48, 5393, kDecimal },
    { 49, 5394, kWhole },
    { 50, 5395, kDecimal },
    { 51, 5396, kDecimal },
    { 52, 5397, kDecimal },
    { 53, 5398, kDecimal },
    { 54, 5399, kDecimal },
    { 55, 5400, kDecimal },
    { 56, 5401, kDecimal },
    { 57, 5402, kDecimal },
    { 58, 5497, kDecimal },
    { 59, 5498, kDecimal },
    { 60, 4582, u"$MAGICATDMGINC" },
    { 61, 5673, u"$MAGICATDMGINC" },
    { 62, 5749, kWhole },
    { 63, 5674, kWhole },
    { 64, 5688, kDecimal },
    { 65, 5723, kWhole },
    { 66, 5992, kWhole },
};

// Decimal forms keep the fraction and need a double for their format; the whole and named forms
// cut it off, so 7.9 shows as 7.
void ItemLines::OptionLine(ItemText& text, int32_t slot, float value)
{
    const auto form = std::ranges::find(kOptions, slot, &OptionForm::slot);
    if (form == std::end(kOptions))
        return;
    if (form->place == kDecimal)
        text.Line(form->text, double(value));
    else if (*form->place == u'%')
        text.Help(form->text);
    else if (!*form->place)
        text.Line(form->text, int32_t(value));
    else // "$TBSNDef" is what some texts call the place of "$TBSDef"
        text.Fill(GetText_ItemHelper(form->text), form->place, int32_t(value), u"$TBSNDef", int32_t(value));
}
