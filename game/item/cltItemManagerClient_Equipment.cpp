// Worn items explained in blocks, each value beside that of what the selected squad member wears in its place.
#include "game/char/KZPannelManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/AttackWords.h"
#include "game/item/ItemKeywords.h"
#include "game/item/ItemLines.h"
#include "game/item/ShownHunter.h"
#include "game/item/StarStoneTexts.h"
#include "game/item/cltPItemInfo.h"

#include <algorithm>

// The worn item to compare with, and whether a comparison makes sense for that member.
struct WornPartner
{
    // Stays null when the member wears nothing of the same type.
    const cltItem* item = nullptr;
    const cltItemInfo* info = nullptr;
    // Set only when `item` and `info` were both found, so code that has tested it may use the two
    // pointers without a check.
    bool comparable = false;
};

// Asks two things: whether the attack type fits the member's own, and whether the class mask
// admits the member's class. Either one can refuse.
static bool CanWear(const cltSolInfo& member, const cltItem& item)
{
    const cltKindInfo* const kind = member.GetKindInfo();
    const cltItemInfo* const info = FindItemInfo(item);
    if (!kind || !info)
        return false;
    const AttackClass wanted = item.GetConditionAttackType(), own = kind->GetAttackClass();
    const ItemClass type = info->GetClass();
    const bool isJewellery = type == ItemClass::Necklace || type == ItemClass::Ring || type == ItemClass::Earring ||
                             type == ItemClass::Bracelet;
    // A member of the Bomb attack class may also wear what asks for Range, but not jewellery: a
    // bow-like condition on a weapon passes, the same condition on a ring does not.
    const bool throwsBombs = own == AttackClass::Bomb && !isJewellery;
    if (wanted != AttackClass::None && wanted != own && !(throwsBombs && wanted == AttackClass::Range))
        return false;
    const int32_t variant = kind->GetClassVariant();
    // A mask of 0 admits everyone. The signed comparison treats a mask with its highest bit set
    // the same way, so the class is asked for positive masks only.
    return int64_t(info->GetClassMask(variant)) <= 0 || info->IsAllowedForClass(kind->GetSelectedValue64(), variant);
}

// The result tells whether the explanation can go on, not whether a partner was found. Without a
// member, or with nothing worn of that type, it is true and `partner` stays not comparable, which
// gives plain lines. It is false only when the member has no item info.
static bool FindPartner(const cltItem& item, WornPartner& partner)
{
    const cltPersonInfoChild* const person = FindOwnPerson();
    const int32_t place = pclClient->GetSquadSelection().GetSelected();
    const cltSolInfo* const hunter = FindShownHunter();
    // A shown hunter goes before the selected squad member, and `place` then no longer decides who
    // is compared.
    const cltSolInfo* const member = hunter ? hunter : person ? person->GetSol(place) : nullptr;
    if (!member)
        return true;
    const cltPItemInfo* const worn = member->GetItemInfo();
    if (!worn)
        return false;
    const auto found = std::find_if(worn->GetWorn(), worn->GetWorn() + cltPItemInfo::kWornSlots,
        [&](const cltItem& other) { return other.GetTypeIndex() == item.GetTypeIndex(); });
    if (found == worn->GetWorn() + cltPItemInfo::kWornSlots)
        return true;
    partner.item = found;
    // An item for the master only is compared just when place 0 is selected and no hunter is
    // shown. With place 2, for instance, `info` stays null, and the comparison is dropped below.
    if (!pclLogic->GetItemManager().HasItemInfoFlag2(item.unique, UseCondition::MasterOnly) || (place == 0 && !hunter))
        partner.info = FindItemInfo(*found);
    partner.comparable = partner.info && CanWear(*member, item);
    return true;
}

namespace
{
    // Writes value lines, with a difference behind them when there is a comparable partner. It
    // keeps references, so the text, the item and the partner must outlive it. The partner's
    // readers give 0 without a comparison, which lets callers work out the difference
    // unconditionally.
    class EquipValues
    {
    public:
        EquipValues(ItemText& text, const cltItem& item, const WornPartner& partner)
            : text(text), item(item), partner(partner)
        {
        }

        int32_t Read(int32_t value) const { return item.ReadEquipValue(value, {}, {}); }
        int32_t ReadPartner(int32_t value) const
        {
            return partner.comparable ? partner.item->ReadEquipValue(value, {}, {}) : 0;
        }
        // The number from the item table, whereas ReadPartner asks the worn item itself.
        int32_t PartnerOwn(int32_t value) const { return partner.comparable ? partner.info->GetEquipValue(value) : 0; }

        void Damage();
        // Prints nothing for 0, even if the worn item has such a value. Negative amounts do get a
        // line.
        void Signed(int32_t value, const char16_t* format)
        {
            if (const int32_t amount = Read(value))
                Line(format, SignedNumber(amount), amount - ReadPartner(value));
        }
        // Takes the difference from the table value of the worn item, through PartnerOwn.
        void AgainstOwn(int32_t value, int32_t line)
        {
            if (const int32_t amount = Read(value))
                Line(GetText_ItemHelper(line), amount, amount - PartnerOwn(value));
        }
        template <class T, class Difference>
        void Line(const char16_t* format, const T& amount, Difference difference, std::u16string_view form = u"%d");

    private:
        // Closes the colour of the difference and takes up 27 again, the colour that AppendValues
        // opens for the whole block. Another colour there needs the same change here.
        void EndComparison() { text.Append(u"</C><C27>\n"); }

        ItemText& text;
        const cltItem& item;
        const WornPartner& partner;
    };
}

// With a comparison the line loses its break, which then stands behind the difference.
template <class T, class Difference>
void EquipValues::Line(const char16_t* format, const T& amount, Difference difference, std::u16string_view form)
{
    std::u16string_view line(format);
    if (!partner.comparable)
        return text.Append(Format(line, amount));
    // Cuts the two characters of the line break; the minimum keeps a shorter text from being cut
    // past its start.
    line.remove_suffix(std::min<size_t>(2, line.size()));
    text.Append(Format(line, amount));
    // A minus comes from the number itself, a plus has to be written. 12 against 15 gives (-3) in
    // colour 08, 12 against 10 gives (+2) in colour 19; equal values give (+0) in colour 19.
    text.Append(difference < 0 ? u"</C> <C08>(" : u"</C> <C19>(+");
    text.Append(Format(form, difference));
    text.Append(u")");
    EndComparison();
}

void EquipValues::Damage()
{
    const int32_t min = Read(equip::MinDamage), max = Read(equip::MaxDamage);
    // One end of the range is enough for a line, so 0 to 5 is still shown.
    if (!min && !max)
        return;
    std::u16string_view line = GetText_ItemHelper(114);
    if (!partner.comparable)
        return text.Append(Format(line, min, max));
    line.remove_suffix(std::min<size_t>(2, line.size()));
    text.Append(Format(line, min, max));

    const int32_t first = min - ReadPartner(equip::MinDamage), second = max - ReadPartner(equip::MaxDamage);
    // The sum of both differences decides the main colour. With 10 to 30 against 12 to 25 they are
    // -2 and +5, together +3, so the main colour is 19.
    const bool worse = first + second < 0;
    text.Append(worse ? u"</C> <C08>" : u"</C> <C19>");
    // The part that goes the other way has the other colour.
    const char16_t* form = u"(+%d - +%d)";
    // Four cases by sign, with 0 counted as a gain. In the example above only the first is
    // negative and the whole is not worse, so -2 is set in colour 08 and the text returns to 19
    // for +5. When both are negative, the whole is worse and one colour is enough.
    if (first < 0 && second < 0)
        form = u"(%d - %d)";
    else if (first < 0)
        form = worse ? u"(%d - </C><C19>+%d</C><C08>)" : u"(</C><C08>%d</C><C19> - +%d)";
    else if (second < 0)
        form = worse ? u"(</C><C19>+%d</C><C08> - %d)" : u"(+%d - </C><C08>%d</C><C19>)";
    text.Print(form, first, second);
    EndComparison();
}

static void AppendStoneOptions(ItemText& text, const cltItem& item)
{
    if (item.CountFilledSockets() == 0)
        return;
    // The order here is the order of the lines. Kinds 17 and 18 are absent because AppendValues
    // adds them to the skill level and active power lines.
    for (const int32_t kind : { 19, 21, 22, 23, 25, 24 })
        if (const int32_t amount = GetStarStoneOptionAmount(item, kind))
            text.Print(
                u"%s\n", Format(GetText_ItemHelper(GetStarStoneOptionTextId(kind)), amount > 0 ? u"+" : u"", amount));
}

static void AppendHead(
    ItemText& text, ItemLines& lines, const cltItem& item, const cltItemInfo& info, int32_t mark, int32_t markValue)
{
    const UseCondition& condition = info.GetCondition();
    text.Open(2);
    lines.TypeName();
    lines.AttackType();
    lines.SexOnly();
    lines.Classes();
    text.Switch(8);
    lines.WearerFlags();
    text.Switch(2);
    if (condition.minLevel)
        text.Line(109, condition.minLevel);
    text.Close();
    // 5 is the default and stands for an item without a grade, which gets no line.
    if (info.GetGradeKind() != 5)
        text.Print(
            u"%s\r\n", Format(GetText_ItemHelper(5954), GetText_ItemHelper(FindGradeKindValue(info.GetGradeKind()))));
    text.Open(8);
    if (HasAny(condition.flags, UseCondition::TwoHanded))
        text.Line(437);
    text.Close();
    // The default 255 gives no line; 1 shows text 5960 and 0 shows text 5961.
    if (info.optionType <= 1)
    {
        text.Help(info.optionType == 1 ? 5960 : 5961);
        text.NewLine();
    }
    text.Open(20);
    lines.OwnPeriod();
    text.Close();
    // The state BoundQuietly suppresses the flag notices.
    if (item.state != cltItem::BoundQuietly)
    {
        text.Open(8);
        lines.FlagNotices();
        text.Close();
    }
    if (mark == 1)
    {
        // The low 16 bits carry the unique number of the marked item, but bit 0x8000 says that
        // there is none to look up. 1200 names item 1200; 0x8005, or a number without an item,
        // leads to the general text 3291.
        const cltItemInfo* const marked = markValue & 0x8000 ? nullptr : FindItemInfo({ markValue & 0xFFFF });
        text.Open(10);
        if (marked)
            text.Print(GetText_Notify(3289), marked->GetName());
        else
            text.Append(GetText_Notify(3291));
        text.Close();
    }
}

// Fills the block in a fixed order. Some lines compare with what the worn item reads, others with
// its table value; the resistances, stones and summon lines show no difference.
static void AppendValues(
    ItemText& text, ItemLines& lines, const cltItem& item, const cltItemInfo& info, const WornPartner& partner)
{
    EquipValues values(text, item, partner);
    text.Open(27);
    values.Damage();
    if (const int32_t life = item.ReadExtraValue1({}))
        values.Line(GetText_ItemHelper(119), life, life - (partner.comparable ? partner.item->ReadExtraValue1({}) : 0));
    values.Signed(equip::Strength, GetText_ToolTip(5));
    values.Signed(equip::Dexterity, GetText_ToolTip(6));
    values.Signed(equip::Intelligence, GetText_ItemHelper(115));
    values.Signed(equip::Vitality, GetText_ToolTip(7));
    values.AgainstOwn(equip::MagicDefence, 22);
    values.AgainstOwn(equip::SeriesHit, 758);
    values.AgainstOwn(equip::Critical, 757);
    // Kept in tenths of a percent: 125 against 100 reads 12.5% and (+2.5%). Dividing by 10.0 keeps
    // the fraction and matches the %f in the form.
    if (const int32_t tenths = values.Read(equip::EscapeRate))
        values.Line(
            GetText_ItemHelper(23), tenths / 10.0, (tenths - values.PartnerOwn(equip::EscapeRate)) / 10.0, u"%3.1f%%");
    // The star stones' share is added before the test, so stones alone can bring the line about.
    // The skill level below works the same way with kind 17.
    if (const int32_t amount = values.Read(equip::ActivePower) + GetStarStoneOptionAmount(item, 18))
        values.Line(GetText_ItemHelper(249), amount, amount - values.ReadPartner(equip::ActivePower));
    if (const int32_t amount = values.Read(equip::SkillLevel) + GetStarStoneOptionAmount(item, 17))
        values.Line(GetText_ItemHelper(386), amount, amount - values.PartnerOwn(equip::SkillLevel));
    if (info.GetClass() != ItemClass::Mech)
        lines.SkillBonus();
    AppendStoneOptions(text, item);
    // The resistances have consecutive numbers from equip::Resistance on, in the order of
    // kResistanceLines; the two must be kept in step.
    for (int32_t i = 0; i < int32_t(std::size(kResistanceLines)); i++)
        if (const int32_t amount = values.Read(equip::Resistance + i))
            text.Line(kResistanceLines[i], amount);
    if (FindKindInfo(info.GetSummonKind()))
        text.Line(29, FindKindName(info.GetSummonKind()));
    // Read from the table on both sides, unlike most values above.
    if (const int32_t speed = info.GetEquipValue(equip::Speed))
        values.Line(GetText_ItemHelper(345), speed, speed - values.PartnerOwn(equip::Speed), u"%d%%");
    lines.Durability();
    text.Close();
}

static void AppendNotes(ItemText& text, ItemLines& lines, const cltItemInfo& info)
{
    text.Open(25);
    lines.State();
    lines.CraftOrigin();
    if (info.GetHelpTextId(0) > 0 && HasText(info.GetHelpTextId(0), 17))
    {
        text.NewLine();
        lines.Description();
    }
    // Tested before the line break is written, so an item without keys leaves no blank line.
    if (const std::u16string& keys = info.longTexts[1]; !keys.empty() && keys != u"NULL")
    {
        // Must start empty, because AppendItemKeyTexts adds to what the buffer holds.
        char16_t names[1024] = {};
        pclLogic->GetItemManager().AppendItemKeyTexts(keys.c_str(), names);
        text.NewLine();
        text.Append(names);
    }
    lines.HighGradeDescription();
    if (info.GetSpecialEnchantKind() > 0)
    {
        text.NewLine();
        text.Help(4568);
    }
    text.Close();
}

static void MakeSockets(ItemText& text, ItemLines& lines, const cltItem& item, uint8_t colours)
{
    // An item with sockets is described by its stones, and its slot kinds are then not listed,
    // even if the stone text comes out empty. Slot kinds get their lines only without sockets.
    if (item.CountSockets() > 0)
    {
        char16_t stones[1023] = {};
        if (MakeSocketText(item, stones, int32_t(std::size(stones)), colours == ItemText::Tags) && *stones)
            text.Print(u"#%s", stones);
    }
    else if (std::ranges::any_of(item.slotKind, [](uint8_t kind) { return kind != 0; }))
    {
        text.Open(22);
        lines.Sockets();
        text.Close();
    }
}

// Checks everything before the first block is written, so a false result leaves the caller's
// blocks untouched. Without `compare` the partner keeps its defaults and the value lines come out
// plain.
bool cltItemManagerClient::MakeEquipExplanationParts(const cltItem& item, const TextBlocks& blocks, uint8_t colourMode,
    bool compare, int32_t mark, int32_t markValue) const
{
    const cltItemInfo* const info = GetItemInfo(item);
    WornPartner partner;
    if (!info || info->GetClass() == ItemClass::None || (compare && !FindPartner(item, partner)))
        return false;
    // Gives each block a text of its own, so no open colour or leftover runs from one block into
    // the next. ItemLines writes into that text, hence the order of the two declarations.
    const auto make = [&](TextBlock& block, auto fill)
    {
        ItemText text(colourMode);
        ItemLines lines(item, *info, text);
        fill(text, lines);
        text.CopyTo(block);
    };
    make(blocks.head, [&](ItemText& text, ItemLines& lines) { AppendHead(text, lines, item, *info, mark, markValue); });
    make(blocks.values, [&](ItemText& text, ItemLines& lines) { AppendValues(text, lines, item, *info, partner); });
    make(blocks.notes, [&](ItemText& text, ItemLines& lines) { AppendNotes(text, lines, *info); });
    make(blocks.sockets, [&](ItemText& text, ItemLines& lines) { MakeSockets(text, lines, item, colourMode); });
    make(blocks.options,
        [&](ItemText&, ItemLines& lines)
        {
            // A broken item lists no options, but its block still goes through CopyTo.
            if (!item.IsBroken())
                lines.Options(10, 34);
        });
    return true;
}
