/*
 * Edits the table of event squads: a squad has member slots, and a member has a drop item, worn
 * items and skills. OnOpen makes the table and fills the choice lists; the buttons then change the
 * table in memory, and Save writes it to kFile. Handlers look up their target anew from the chosen
 * rows, through GetSquad, GetMember and GetPlace, and do nothing where that gives null. After a
 * change they redraw from the level they touched downwards: ShowSquad calls ListMembers, that
 * calls ShowMember, and that calls ListItems and ListSkills.
 */
#include "tools/cltDevEventCharInfo.h"

#include "core/Utf.h"
#include "game/char/Lookups.h"
#include "game/char/cltSkillManager.h"
#include "platform/CodePage.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/ListRefill.h"

#include <algorithm>

static constexpr char16_t kFile[] = u"CharInfo/EventChar.dat";
// An empty place still has the plain grade, because ranks are shown as grade minus kPlainGrade: a
// zero there would read as a rank other than 0.
static constexpr EventCharItem kNothing{ .grade = kPlainGrade };

const PlannedLayout& cltDevEventCharInfo::Layout() const
{
    using D = cltDevEventCharInfo;
    // Bind ties a control to a field of the class, while Unnamed is for buttons that the code does
    // not touch later. The numbers tie these rows to those in spots, so a new control needs a row
    // in both.
    static constexpr ControlBinding controls[] = {
        Bind<&D::squads>(2202, u"EventChar", Change<&D::ChooseSquad>),
        Bind<&D::name>(1606, u"Name"),
        Unnamed<CDUIButton>(2093, u"Add", Click<&D::AddSquad>),
        Unnamed<CDUIButton>(2488, u"Set", Click<&D::RenameSquad>),
        Unnamed<CDUIButton>(2428, u"Del", Click<&D::DeleteSquad>),
        Unnamed<CDUIButton>(1089, u"Load", Click<&D::Load>),
        Unnamed<CDUIButton>(2438, u"Save", Click<&D::Save>),

        Bind<&D::members>(2407, u"GroupInfo", Change<&D::ShowMember>),
        Bind<&D::kinds>(2316, u"Kind"),
        Bind<&D::level>(1607, u"Level", kDigits),
        Bind<&D::types>(2437, u"Type", Change<&D::ChooseType>),
        Bind<&D::itemNames>(2425, u"Item"),
        Bind<&D::count>(2429, u"Num", kDigits, Change<&D::LimitCount>),
        Bind<&D::rank>(2430, u"Rank(-3~10)"),
        Bind<&D::kindItem>(2267, u"Use KindInfoItem"),
        Bind<&D::kindSkill>(2268, u"Use KindInfoSkill"),
        Unnamed<CDUIButton>(2433, u"AddSol", Click<&D::AddMember>),
        Unnamed<CDUIButton>(2434, u"SetSol", Click<&D::SetMember>),
        Unnamed<CDUIButton>(1087, u"DelSol", Click<&D::DeleteMember>),
        Unnamed<CDUIButton>(2460, u"Del Item", Click<&D::DeleteDropItem>),

        Bind<&D::captain>(2435, u"Captain"),
        Unnamed<CDUIButton>(1088, u"SetCaptain", Click<&D::SetCaptain>),
        Bind<&D::enemies>(2452, u"Enemytype", Change<&D::SetEnemies>),
        Bind<&D::mixed>(2520, u"MixPosition", Change<&D::SetMixed>),
        Bind<&D::uses>(2453, u"UseType"),
        Bind<&D::useNames>(2454, u""),
        Unnamed<CDUIButton>(2455, u"AddUse", Click<&D::AddUse>),
        Unnamed<CDUIButton>(2456, u"DelUse", Click<&D::DeleteUse>),

        Bind<&D::items>(2457, u"EquipItem"),
        Unnamed<CDUIButton>(2459, u"Set EquipItem", Click<&D::SetItem>),
        Unnamed<CDUIButton>(2458, u"Del EquipItem", Click<&D::DeleteItem>),
        Unnamed<CDUIButton>(2464, u"CopyAll", Click<&D::CopyAll>),
        Unnamed<CDUIButton>(2522, u"Copy", Click<&D::CopyItem>),
        Unnamed<CDUIButton>(2465, u"Paste", Click<&D::Paste>),
        Unnamed<CDUIButton>(2466, u"Clear", Click<&D::ClearCopies>),

        Bind<&D::skills>(2521, u"Skills", Change<&D::ShowSkill>),
        Bind<&D::skillNames>(2431, u"Name"),
        Bind<&D::skillLevel>(2432, u"Level", kDigits),
        Unnamed<CDUIButton>(2468, u"AddSkill", Click<&D::AddSkill>),
        Unnamed<CDUIButton>(1159, u"DelSkill", Click<&D::DeleteSkill>),
        Unnamed<CDUIButton>(2, u"Exit", Click<&D::Hide>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr ControlSpot spots[] = {
        { 2202, 10, 52, 210, 400 },
        { 1606, 60, 460, 160 },
        { 2093, 10, 486, 66 },
        { 2488, 82, 486, 66 },
        { 2428, 154, 486, 66 },
        { 1089, 10, 512, 102 },
        { 2438, 118, 512, 102 },

        { 2407, 232, 52, 200, 170 },
        { 2316, 290, 230, 142 },
        { 1607, 290, 256, 60 },
        { 2437, 290, 282, 142 },
        { 2425, 290, 308, 142 },
        { 2429, 290, 334, 50 },
        { 2430, 382, 360, 50 },
        { 2267, 232, 386, 190 },
        { 2268, 232, 408, 190 },
        { 2433, 232, 434, 64 },
        { 2434, 300, 434, 64 },
        { 1087, 368, 434, 64 },
        { 2460, 232, 460, 200 },

        { 2435, 500, 34, 150, 20, true },
        { 1088, 656, 34, 84 },
        { 2452, 520, 60, 220 },
        { 2520, 446, 86, 150 },
        { 2453, 446, 128, 180, 96 },
        { 2454, 634, 128, 106 },
        { 2455, 634, 154, 106 },
        { 2456, 634, 180, 106 },

        { 2457, 446, 250, 294, 202 },
        { 2459, 446, 460, 144 },
        { 2458, 596, 460, 144 },
        { 2464, 446, 486, 70 },
        { 2522, 521, 486, 70 },
        { 2465, 596, 486, 70 },
        { 2466, 670, 486, 70 },

        { 2521, 752, 52, 190, 110 },
        { 2431, 800, 170, 142 },
        { 2432, 800, 196, 60 },
        { 2468, 752, 222, 92 },
        { 1159, 850, 222, 92 },
        { 2, 850, 512, 92 },
    };
    static constexpr PlannedLayout layout = PlanWindow(u"Event Char Infomation", { 952, 542 }, controls, spots);
    return layout;
}
REGISTER_DIALOG(cltDevEventCharInfo, cltDevEventCharInfo::kId);

void cltDevEventCharInfo::OnOpen()
{
    // This comes before all else that reads the table, since GetSquad goes straight through the
    // optional. On a second opening emplace() destroys the old table first, and edits that were
    // not saved go with it.
    table.emplace();
    FillKinds(*kinds);
    pclLogic->GetItemManager().FillItemTypeList(*types, true);
    // No type is chosen at first, so the list of items stays empty until ChooseType or ShowMember
    // fills it.
    types->SetSelectedIndex(-1);
    itemNames->RemoveAllItems();
    FillSkills(*skillNames);
    enemies->RemoveAllItems();
    for (const int32_t type : { 1, 2 })
        enemies->AddTextItem(GetEnemyTypeByValue(type), type);
    useNames->RemoveAllItems();
    // The names end with a null. The value of a row is the flag itself, not its index: the first
    // has 1, the fourth 8. AddUse can therefore put it into the flags as it is.
    for (int32_t i = 0; const char* const use = cltEventCharManager::GetFlagName(i); i++)
        useNames->AddTextItem(ToUtf16(use), int64_t(1) << i);
    PutNumber(*count, 1);
    PutNumber(*rank, 0);
    ClearCopies();
    ListSquads();
    ShowSquad();
}

void cltDevEventCharInfo::Load()
{
    table->LoadFile(kFile);
    // ListSquads fills just the list of squads; ShowSquad must follow to replace the details of
    // what was there before the file was read.
    ListSquads();
    ShowSquad();
}

void cltDevEventCharInfo::Save()
{
    table->SaveFile(kFile);
    ListSquads();
    ShowSquad(); // one without a captain has gone
}

// --- Squads ----------------------------------------------------------------------------------------------------------

void cltDevEventCharInfo::ListSquads()
{
    const ListRefill refill(*squads);
    // Record 0 is left out. Records without a squad still get a row with their number, and the
    // value of the row is the record's index, which GetSquad hands back to the table.
    for (int32_t i = 1; i < cltEventCharManager::kRecords; i++)
    {
        const EventCharRecord* const squad = table->GetEventChar(i);
        AddRow(*squads, Format(u"%d: %s", i, squad ? platform::FromCodePage(squad->name) : u""), i);
    }
}

void cltDevEventCharInfo::ChooseSquad()
{
    members->ClearSelection(); // that was another squad's
    ShowSquad();
}

// Works without a squad, too: the name, captain and uses are emptied, the enemy type goes to 1 and
// the members are listed as blank rows. Callers need not check first.
void cltDevEventCharInfo::ShowSquad()
{
    const EventCharRecord* const squad = GetSquad();
    name->SetText(squad ? platform::FromCodePage(squad->name) : u"");
    captain->SetText(squad ? FindKindName(squad->captain) : u"");
    SelectByValue(*enemies, squad ? squad->enemyType : 1);
    mixed->SetChecked(squad && squad->extra);
    uses->RemoveAllItems();
    // Name i belongs to bit i, so flags of 5 list the first and the third name. A row keeps its
    // bit as its value, for DeleteUse to clear.
    for (int32_t i = 0; const char* const use = cltEventCharManager::GetFlagName(i); i++)
        if (squad && HasAny(squad->flags, EventCharFlag(1u << i)))
            AddRow(*uses, ToUtf16(use), int64_t(1) << i);
    ListMembers();
}

void cltDevEventCharInfo::AddSquad()
{
    // Names are kept in the code page, so what is typed is converted here and back again in
    // ListSquads and ShowSquad.
    table->AddRecord(platform::ToCodePage(name->GetText()));
    ListSquads();
}

void cltDevEventCharInfo::RenameSquad()
{
    table->SetName(int32_t(ChosenValue(*squads)), platform::ToCodePage(name->GetText()));
    ListSquads();
}

void cltDevEventCharInfo::DeleteSquad()
{
    table->DeleteRecord(int32_t(ChosenValue(*squads)));
    ListSquads();
    // The details still show the deleted squad until this redraws them.
    ShowSquad();
}

void cltDevEventCharInfo::SetCaptain()
{
    // The captain comes from the same box that gives a member's kind, or is 0 if nothing is chosen
    // there. The redraw afterwards sets that box back to the kind of the chosen member, if there
    // is one.
    if (EventCharRecord* const squad = GetSquad())
        squad->captain = int32_t(ChosenValue(*kinds, 0));
    ShowSquad();
}

void cltDevEventCharInfo::SetEnemies()
{
    // Written at once and without a redraw, since the control already shows the new value.
    if (EventCharRecord* const squad = GetSquad())
        squad->enemyType = int32_t(ChosenValue(*enemies, 1));
}

void cltDevEventCharInfo::SetMixed()
{
    if (EventCharRecord* const squad = GetSquad())
        squad->extra = mixed->IsChecked();
}

void cltDevEventCharInfo::AddUse()
{
    // Nothing chosen gives 0, which changes no flag, and a use that is already there stays as it
    // is.
    if (EventCharRecord* const squad = GetSquad())
        squad->flags |= EventCharFlag(ChosenValue(*useNames, 0));
    ShowSquad();
}

void cltDevEventCharInfo::DeleteUse()
{
    // Clears just the chosen bit: flags of 5 without 4 leave 1. With nothing chosen the mask is
    // the inverse of 0 and keeps all flags.
    if (EventCharRecord* const squad = GetSquad())
        squad->flags &= ~EventCharFlag(ChosenValue(*uses, 0));
    ShowSquad();
}

// --- Members ---------------------------------------------------------------------------------------------------------

EventCharSlot* cltDevEventCharInfo::GetMember()
{
    EventCharSlot* const member = table->GetSlot(GetSquad(), int32_t(ChosenValue(*members)));
    // A slot whose kind is 0 is free and counts as no member. The edit buttons thus leave free
    // slots alone, and filling one is left to AddMember.
    return member && member->kind ? member : nullptr;
}

void cltDevEventCharInfo::ListMembers()
{
    {
        // The inner block ends the refill before ShowMember asks which row is chosen.
        const ListRefill refill(*members);
        const EventCharRecord* const squad = GetSquad();
        for (int32_t i = 0; i < EventCharRecord::kSlots; i++)
        {
            // All slots get a row, free ones just a number. People count from 1 and the value from
            // 0: slot 0 reads "1:" and GetMember gets 0 for it.
            const std::u16string monster = squad ? FindKindName(squad->slots[size_t(i)].kind) : u"";
            AddRow(*members, Format(monster.empty() ? u"%d:" : u"%d: %s", i + 1, monster), i);
        }
    }
    ShowMember();
}

// Without a member the boxes keep what they say, so they can serve for the next AddMember. The two
// lists at the end are refilled either way, else they would still show the things of the last
// member.
void cltDevEventCharInfo::ShowMember()
{
    if (const EventCharSlot* const member = GetMember())
    {
        SelectByValue(*kinds, member->kind);
        PutNumber(*level, member->level);
        // The order matters: the type decides which items are in the list, and the weapon can be
        // selected there only after FillItemsOfType has put it in.
        SelectByValue(*types, int32_t(pclLogic->GetItemManager().GetItemTypeIndex(member->weapon.unique)));
        FillItemsOfType(*itemNames, ItemClass(ChosenValue(*types)));
        SelectByValue(*itemNames, member->weapon.unique);
        PutNumber(*count, member->weapon.count);
        PutNumber(*rank, member->weapon.grade - kPlainGrade);
        kindItem->SetChecked(member->defaultWeapon);
        kindSkill->SetChecked(member->defaultSkills);
    }
    ListItems();
    ListSkills();
}

// Reads the item boxes for both uses: the drop item may have a count of 0, a worn item needs at
// least 1. The numbers are clamped before they are narrowed, so 70,000 becomes 10,000 and does not
// wrap around in 16 bits. The rank is turned back into a grade by adding kPlainGrade, the reverse
// of ShowMember. An item of 0 means that none is chosen.
EventCharItem cltDevEventCharInfo::ReadItem(int32_t minCount) const
{
    constexpr int32_t max = 10'000;
    return { .unique = int16_t(ChosenValue(*itemNames, 0)),
        .count = int16_t(std::clamp(NumberIn(*count), minCount, max)),
        .grade = uint8_t(std::clamp(NumberIn(*rank), kMinRank, kBestRank) + kPlainGrade) };
}

EventCharSlot cltDevEventCharInfo::ReadMember() const
{
    constexpr int32_t highestLevel = 200;
    const int32_t wanted = NumberIn(*level);
    EventCharSlot member;
    member.kind = int32_t(ChosenValue(*kinds, 0));
    // A level outside 1 to 200 becomes 0 and is not brought to the nearest limit: 200 stays 200,
    // but 201 gives 0.
    member.level = int16_t(wanted >= 1 && wanted <= highestLevel ? wanted : 0);
    member.weapon = ReadItem(0);
    member.defaultWeapon = kindItem->IsChecked();
    member.defaultSkills = kindSkill->IsChecked();
    // The places are filled by hand so that they get the plain grade of kNothing.
    member.equipment.fill(kNothing);
    member.extras.fill(kNothing);
    return member;
}

void cltDevEventCharInfo::AddMember()
{
    if (EventCharRecord* const squad = GetSquad())
        squad->AddSlot(ReadMember());
    ListMembers();
}

void cltDevEventCharInfo::SetMember()
{
    // A free slot is not filled here, since GetMember gives null for it.
    if (EventCharSlot* const member = GetMember())
    {
        // ReadMember builds a whole new slot with empty places and no skills taken over, so what
        // the boxes do not cover must be copied back before the old slot is overwritten.
        EventCharSlot changed = ReadMember();
        changed.equipment = member->equipment; // these have buttons of their own
        changed.extras = member->extras;
        changed.skills = member->skills;
        // An item without a name cannot be picked from the list, so the boxes read 0 although the
        // member has one. If the old item has a name, 0 is taken as a wish to have none.
        if (!changed.weapon.unique && ItemName({ member->weapon.unique }).empty())
            changed.weapon = member->weapon; // a thing that nobody can choose here
        *member = changed;
    }
    ListMembers();
}

void cltDevEventCharInfo::DeleteMember()
{
    // The slot is emptied where it is; the other members keep their slots and numbers.
    if (EventCharSlot* const member = GetMember())
        *member = {};
    ListMembers();
}

void cltDevEventCharInfo::ChooseType() { FillItemsOfType(*itemNames, ItemClass(ChosenValue(*types))); }

// Things with a grade do not stack.
void cltDevEventCharInfo::LimitCount()
{
    constexpr int32_t max = 10'000;
    // Without a known type the higher limit holds.
    const cltItemTypeInfo* const type = pclLogic->GetItemManager().GetItemType(ItemClass(ChosenValue(*types)));
    const int32_t limit = type && type->HasFlag(cltItemTypeInfo::Graded) ? 1 : max;
    // Smaller numbers are left as typed. What is written back equals the limit, so a further call
    // finds nothing to change.
    if (NumberIn(*count) > limit)
        PutNumber(*count, limit);
}

// --- What they carry -------------------------------------------------------------------------------------------------

static EventCharItem& PlaceOf(EventCharSlot& member, size_t place)
{
    // One index runs over both arrays: first the equipment, then the extras. It must stay below
    // kPlaces.
    return place < EventCharSlot::kEquipment ? member.equipment[place]
                                             : member.extras[place - EventCharSlot::kEquipment];
}

static int32_t PositionOf(size_t place) // as the item manager numbers it
{
    constexpr size_t firstExtra = 23;
    // The numbering has a gap between the two arrays: the last piece of equipment is kEquipment -
    // 1, and the first extra is 23, the next 24. Use this number just for the item manager and the
    // plain place for PlaceOf.
    return int32_t(place < EventCharSlot::kEquipment ? place : firstExtra + place - EventCharSlot::kEquipment);
}

// The answer points into the table, so writing through it changes the squad itself. It is null
// without a member or without a chosen row.
EventCharItem* cltDevEventCharInfo::GetPlace()
{
    EventCharSlot* const member = GetMember();
    const auto place = ChosenValue(*items);
    return member && place >= 0 ? &PlaceOf(*member, size_t(place)) : nullptr;
}

void cltDevEventCharInfo::ListItems()
{
    const ListRefill refill(*items);
    EventCharSlot* const member = GetMember();
    // The rows are there even without a member, all of them empty, and the value of a row is the
    // place that GetPlace reads back.
    for (size_t i = 0; i < kPlaces; i++)
    {
        const EventCharItem item = member ? PlaceOf(*member, i) : kNothing;
        const char16_t* const place = pclLogic->GetItemManager().GetEquipSlotName(PositionOf(i));
        AddRow(*items,
            item.unique > 0
                ? Format(u"%s:%s(R:%d)", place ? place : u"", ItemName({ item.unique }), item.grade - kPlainGrade)
                : Format(u"%s:", place ? place : u""),
            int64_t(i));
    }
}

void cltDevEventCharInfo::DeleteDropItem()
{
    if (EventCharSlot* const member = GetMember())
        member->weapon = kNothing;
    // The drop item is shown in the boxes, not in the list of worn things, so the whole member is
    // shown again.
    ShowMember();
}

void cltDevEventCharInfo::SetItem()
{
    EventCharItem* const place = GetPlace();
    EventCharItem item = ReadItem(1);
    // The type also tells whether the item exists: with nothing chosen or an item without a type
    // record, the place keeps what it had.
    const cltItemTypeInfo* const type = pclLogic->GetItemManager().GetTypeRecordOfItem(item.unique);
    if (!place || !type)
        return;
    // Whatever the rank box says, a thing without grades is stored with the plain one.
    if (!type->HasFlag(cltItemTypeInfo::Graded))
        item.grade = kPlainGrade;
    *place = item;
    ListItems();
}

void cltDevEventCharInfo::DeleteItem()
{
    if (EventCharItem* const place = GetPlace())
        *place = kNothing;
    ListItems();
}

void cltDevEventCharInfo::CopyAll()
{
    EventCharSlot* const member = GetMember();
    for (size_t i = 0; member && i < copies.size(); i++)
        copies[i] = PlaceOf(*member, i);
    // The pointer becomes a bool: true if there was a member to copy from. Paste needs this to
    // know whether the whole array counts.
    copiedAll = member;
}

void cltDevEventCharInfo::CopyItem()
{
    const EventCharItem* const place = GetPlace();
    if (!place || place->unique < 1)
        return;
    // A single thing uses the first entry; the others keep older content, which Paste ignores
    // while copiedAll is false.
    copies[0] = *place;
    copiedAll = false;
}

// Pastes in one of two ways. After CopyAll the places of the chosen member are overwritten one by
// one, empty ones included. Otherwise the first entry goes into the chosen place, wherever it came
// from; after ClearCopies that entry is kNothing, so pasting empties the place.
void cltDevEventCharInfo::Paste()
{
    EventCharSlot* const member = GetMember();
    for (size_t i = 0; copiedAll && member && i < copies.size(); i++)
        PlaceOf(*member, i) = copies[i];
    if (EventCharItem* const place = GetPlace(); place && !copiedAll)
        *place = copies[0];
    ListItems();
}

void cltDevEventCharInfo::ClearCopies()
{
    copies.fill(kNothing);
    copiedAll = false;
}

// --- What they can do ------------------------------------------------------------------------------------------------

void cltDevEventCharInfo::ListSkills()
{
    const ListRefill refill(*skills);
    const EventCharSlot* const member = GetMember();
    const cltSkillManager& manager = pclLogic->GetSkillManager();
    // Free and nameless skills get no row, so a row and its skill can have different numbers: with
    // skills in entries 0 and 2, the second row has the value 2. ShowSkill and DeleteSkill must go
    // by the value.
    for (size_t i = 0; member && i < member->skills.size(); i++)
    {
        const EventCharSkill& skill = member->skills[i];
        if (const std::u16string words = manager.GetSkillName(skill.skill); skill.skill && !words.empty())
            AddRow(*skills, Format(u"%s - lv.%d", words, skill.level), int64_t(i));
    }
}

void cltDevEventCharInfo::ShowSkill()
{
    const EventCharSlot* const member = GetMember();
    const auto chosen = ChosenValue(*skills);
    if (!member || chosen < 0)
        return;
    SelectByValue(*skillNames, member->skills[size_t(chosen)].skill.value);
    PutNumber(*skillLevel, member->skills[size_t(chosen)].level);
}

void cltDevEventCharInfo::AddSkill()
{
    EventCharSlot* const member = GetMember();
    const EventCharSkill skill{ .skill{ int32_t(ChosenValue(*skillNames, 0)) }, .level = NumberIn(*skillLevel) };
    // A skill that the member already has is refused, also with another level; to change the
    // level, delete it and add it again.
    if (!member || !skill.skill || skill.level < 1 ||
        std::ranges::count(member->skills, skill.skill, &EventCharSkill::skill))
        return;
    // An entry is free if it has no skill or a level below 1. If none is free, nothing is added
    // and no message appears.
    const auto free =
        std::ranges::find_if(member->skills, [](const EventCharSkill& each) { return !each.skill || each.level < 1; });
    if (free != member->skills.end())
        *free = skill;
    ListSkills();
}

void cltDevEventCharInfo::DeleteSkill()
{
    EventCharSlot* const member = GetMember();
    const auto chosen = ChosenValue(*skills);
    if (!member || chosen < 0)
        return;
    // The later skills move up by one, so no hole is left: A, B, C, D without B is first A, C, D,
    // D and then loses its last. Copying forwards is right here because the target lies before the
    // source.
    std::copy(member->skills.begin() + chosen + 1, member->skills.end(), member->skills.begin() + chosen);
    member->skills.back() = {};
    skills->ClearSelection(); // nobody has chosen the next one
    ListSkills();
}
