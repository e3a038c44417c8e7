// An item explained in one text: what it is, who may use it, what it gives.
#include "base/ShowMessageBoxF.h"
#include "game/char/Lookups.h"
#include "game/item/ItemLines.h"

#include <algorithm>

// Lines that only items of the class have.
static void AppendClassLines(ItemLines& lines, ItemText& text, const cltItem& item, const cltItemInfo& info)
{
    const int32_t kind = info.GetKind();
    switch (info.GetClass())
    {
        case ItemClass::Helmet:
        case ItemClass::Armor:
        case ItemClass::Pants:
        case ItemClass::Shield:
        case ItemClass::Orb:
            // Classes 1 to 6 have the texts 3550 to 3555, so class 3 shows 3552. Other values give
            // no line.
            if (const int32_t armour = item.GetDefenceClass(); armour >= 1 && armour <= 6)
                text.Append(GetText_TextMgr(3549 + armour));
            break;
        case ItemClass::Summon:
            if (FindKindInfo(info.GetSummonKind()))
                text.Line(29, FindKindName(info.GetSummonKind()));
            break;
        case ItemClass::Food:
            if (info.rate > 0)
                text.Line(kind == 233 ? 4739 : 5);
            // Food shares the healing and status lines below; only the line for its rate is its
            // own.
            [[fallthrough]];
        case ItemClass::Heal:
        {
            lines.Healing();
            lines.Statuses();
            static constexpr int32_t cures[] = { 3544, 3545, 5607 };
            // Effects 1 to 3 pick cures[0] to cures[2]; 0 means no such effect and gives no line.
            if (info.healEffect >= 1 && info.healEffect <= 3)
                text.Print(GetText_TextMgr(cures[info.healEffect - 1]));
            if (kind == 1)
                text.Line(6);
            break;
        }
        case ItemClass::Book:
            lines.BookSkills();
            lines.Amounts();
            lines.BookTarget();
            break;
        case ItemClass::Gem:
            lines.SummonedMercenary();
            lines.SummonGrade();
            break;
        case ItemClass::Pack: lines.Pack(); break;
        case ItemClass::Kit:
            // For a kit the variant holds the unique number of the item it is about, and subValue
            // the amount put into the text. 0 means that no item is named, so the line is left
            // out.
            if (item.variant > 0)
                text.Fill(GetText_ItemHelper(item.kitKind == 0   ? 21
                                             : item.kitKind == 2 ? 20
                                                                 : 19),
                    u"itemname", ItemName({ item.variant }), u"$itemnum", item.subValue);
            break;
        case ItemClass::Key: lines.GuildDungeon(); break;
        case ItemClass::Emotion:
            lines.Emotion();
            if (info.GetClassValue(3) > 0)
                text.Line(334, info.GetClassValue(3));
            break;
        case ItemClass::Building: lines.Furnishing(); break;
        case ItemClass::Etc:
            if (info.wideValues[0] > 0)
                text.Fill(GetText_ToolTip(169), u"$8num", info.wideValues[0]);
            // Sub kinds 1 to 3 select the texts 10 to 12.
            if (kind == 15 && info.GetSubKind() >= 1 && info.GetSubKind() <= 3)
                text.Line(9 + info.GetSubKind());
            break;
        case ItemClass::Art: lines.Art(); break;
        case ItemClass::Talisman: lines.Description(); break;
        default: break;
    }
}

// What the worn item adds, one line a value. The last columns say how the number reads.
static void AppendEquipValues(ItemText& text, const cltItem& item, const cltItemInfo& info)
{
    // The shared reader of this function. Its result decides whether a line appears, even where
    // the number shown is then taken from the table.
    const auto read = [&](int32_t value) { return item.ReadEquipValue(value, {}, {}); };
    const int32_t min = read(equip::MinDamage), max = read(equip::MaxDamage);
    if (min || max)
        text.Line(114, min, max);

    const std::pair<int32_t, const char16_t*> signedLines[] = { { equip::Strength, GetText_ToolTip(5) },
        { equip::Dexterity, GetText_ToolTip(6) }, { equip::Vitality, GetText_ToolTip(7) },
        { equip::Intelligence, GetText_ItemHelper(115) } };
    // Pairs are printed in the order of the array, and a value of 0 is skipped. SignedNumber
    // supplies the sign for gains and losses alike.
    for (const auto& [value, line] : signedLines)
        if (const int32_t amount = read(value))
            text.Print(line, SignedNumber(amount));
    if (const int32_t amount = item.ReadExtraValue1({}))
        text.Line(119, amount);

    const auto plain = [&](int32_t value, int32_t line)
    {
        if (const int32_t amount = read(value))
            text.Line(line, amount);
    };
    plain(equip::MagicDefence, 22);
    // Relies on the resistance numbers being consecutive and in the order of kResistanceLines.
    for (int32_t i = 0; i < int32_t(std::size(kResistanceLines)); i++)
        plain(equip::Resistance + i, kResistanceLines[i]);
    plain(equip::ActivePower, 249);

    // Of these the stones count for whether there is a line, but the line shows the item's own value.
    if (read(equip::EscapeRate))
        text.Line(23, info.GetEquipValue(equip::EscapeRate) / 10.0);
    if (read(equip::Speed))
        text.Line(345, info.GetEquipValue(equip::Speed));
    static constexpr std::pair<int32_t, int32_t> ownLines[] = { { equip::SkillLevel, 386 }, { equip::SeriesHit, 758 },
        { equip::Critical, 757 } };
    for (const auto& [value, line] : ownLines)
        if (read(value) > 0)
            text.Line(line, info.GetEquipValue(value));
}

// Collects the description in one ItemText and puts it into the name and type template at the very
// end. `out` is therefore not written when a check fails.
bool cltItemManagerClient::MakeItemExplanation(
    const cltItem* item, char16_t* out, int32_t size, int32_t countFlag, int32_t wrap) const
{
    // Joins the argument checks to the lookup, so a null item, a null buffer or a size below 1
    // ends in the same false as an unknown item.
    const cltItemInfo* const info = item && out && size > 0 ? GetItemInfo(*item) : nullptr;
    if (!info || info->GetClass() == ItemClass::None)
        return false;
    const ItemClass itemClass = info->GetClass();
    // None has already been turned away above; this catches numbers outside the enumeration before
    // they choose any lines.
    if (itemClass < ItemClass::None || itemClass > ItemClass::Talisman)
    {
        ShowMessageBoxF(u"GetExplain()", u"238304:%d", int32_t(itemClass));
        return false;
    }
    const bool isFurniture = cltItem::UsesVariant(itemClass);
    // Furniture must have a subtype from 1 to 24. Other items are not asked for theirs.
    if (isFurniture && (info->GetSubtype() < 1 || info->GetSubtype() > 24))
    {
        ShowMessageBoxF(u"GetExplain()", u"Subtype:%d", info->GetSubtype());
        return false;
    }

    ItemText text;
    // Writes into the same `text` that is appended to directly here, so the order of the calls
    // below is the order of the lines shown.
    ItemLines lines(*item, *info, text);
    lines.SexOnly();
    char16_t conditions[1024] = {};
    // Goes through a buffer of its own because the condition writes to a plain character array; it
    // is added only when AppendText reports success.
    if (info->GetCondition().AppendText(char16_t(itemClass), conditions))
        text.Append(conditions);
    AppendClassLines(lines, text, *item, *info);
    AppendEquipValues(text, *item, *info);
    if (itemClass != ItemClass::Mech)
        lines.SkillBonus();
    // Types counted by variant show the house durability in place of the periods and the ordinary
    // durability.
    if (HasItemTypeFlag(item->unique, cltItemTypeInfo::ByVariant))
        lines.HouseDurability();
    else
    {
        lines.DefaultPeriod();
        // The item's own period follows the default one of its kind, and only if hours are set on
        // this very item.
        if (item->period.hours > 0)
            lines.OwnPeriod();
        lines.Durability();
    }
    lines.State();
    lines.Classes(wrap);
    // Applies to any class with a rate, so food shows this line besides the one from
    // AppendClassLines.
    if (info->rate > 0)
        text.Print(GetText_ToolTip(3), info->rate);
    if (info->useValue > 0)
        text.Line(498, info->useValue);
    lines.UseNotices();
    lines.FlagNotices();
    lines.CraftOrigin();
    if (isFurniture)
    {
        lines.Furniture();
        lines.Placement();
    }
    if (info->GetSpecialEnchantKind() > 0)
    {
        text.NewLine();
        text.Help(4568);
    }
    // One nonzero slot kind is enough to list the sockets; the blank line is written only then.
    if (std::ranges::any_of(item->slotKind, [](uint8_t kind) { return kind != 0; }))
    {
        text.NewLine();
        lines.Sockets();
    }
    lines.Options();

    const std::u16string name = item->GetFullName();
    // Without a name the template is skipped: the result is true, but `out` keeps its former
    // content.
    if (name.empty())
        return true;
    const char16_t* const type = GetItemTypeNameOfItem(item->unique);
    // Only 1 selects the template with the number of items; any other value uses text 9, which
    // gets no count. Both are limited to `size` characters.
    if (countFlag == 1)
        FormatNamedText(out, size_t(size), GetText_ToolTip(8), u"itemname", name.c_str(), u"$itemnum", item->count,
            u"itemtype", type, u"itemdesc", text.Get());
    else
        FormatNamedText(out, size_t(size), GetText_ToolTip(9), u"itemname", name.c_str(), u"itemtype", type,
            u"itemdesc", text.Get());
    return true;
}
