/*
 * Keeps the event squads by number, makes mercenaries of their members and carries the whole table
 * between memory and a binary file. LoadFile turns each fixed-size FileRecord into an
 * EventCharRecord, with kind codes resolved to numbers. Squads with a code that cannot be resolved
 * also keep their raw bytes in unread, and SaveFile merges these back, so that saving does not
 * lose them. Kinds and items come from pclLogic, which has to be ready before the constructor
 * loads the file.
 */
#include "game/event/cltEventCharManager.h"

#include "base/ShowMessageBoxF.h"
#include "core/Case.h"
#include "core/Format.h"
#include "core/Utf.h"
#include "game/char/Lookups.h"
#include "game/char/SkillRecord.h"
#include "game/char/cltSolInfo.h"
#include "game/item/cltPItemInfo.h"
#include "platform/CodePage.h"
#include "platform/File.h"
#include "platform/Prompt.h"

#include <cstring>
#include <iterator>

// The position in this list is the number of the flag's bit: "TUTORIAL" at 2 is 1 << 2 = 4. The
// file stores the bits, so a new name belongs at the end; an insertion would change the meaning of
// stored flags.
static constexpr const char* kFlagNames[] = { "TOURNAMENT", "QUEST", "TUTORIAL", "GUILDFIGHT", "DEMO_TUTO",
    "DEMO_SPIRITFOREST", "DEMO_HWANGHO", "DEMO_SEAPALACE", "DEMO_ANGKOR", "DEMO_INSECTNEST", "DEMO_INDUS",
    "DEMO_BRANCASTLE", "DEMO_SKYGARDEN", "DEMO_LABYRINTH", "DEMO_LOSTVOLCANO", "DEMO_PYRAMID", "DEMO_KESTROS",
    "MID_BOSS", "TREASURE", "TRAINING", "FIGHTGAME", "NATIONWAR", "BATTLEHELP", "LEAGUERENTAL", "SOLRENTAL",
    "TUTORIAL_NOTFORSALE", "TUTORIAL_1", "TUTORIAL_2" };

// records gets its full size first, because LoadFile leaves it alone when the file cannot be read,
// and the other methods index it up to kRecords.
cltEventCharManager::cltEventCharManager() : records(kRecords) { LoadFile(u"CharInfo/EventChar.dat"); }

EventCharFlag cltEventCharManager::GetFlagByName(std::string_view name)
{
    for (size_t i = 0; i < std::size(kFlagNames); i++)
        if (EqualNoCase(name, std::string_view(kFlagNames[i])))
            return EventCharFlag(1u << i);
    return {};
}

const char* cltEventCharManager::GetFlagName(int32_t position)
{
    // The cast turns -1 into 4294967295, so one comparison refuses negative positions too.
    return uint32_t(position) < std::size(kFlagNames) ? kFlagNames[position] : nullptr;
}

EventCharRecord* cltEventCharManager::GetEventChar(int32_t number)
{
    return number > 0 && number < kRecords && records[number].IsUsed() ? &records[number] : nullptr;
}

EventCharSlot* cltEventCharManager::GetSlot(EventCharRecord* record, int32_t slot) const
{
    return record && record->IsUsed() && uint32_t(slot) < record->slots.size() ? &record->slots[slot] : nullptr;
}

std::vector<int32_t> cltEventCharManager::GetRecordsWithFlag(EventCharFlag flag) const
{
    std::vector<int32_t> found;
    for (int32_t i = 0; i < kRecords; i++)
        if (records[i].IsUsed() && HasAny(records[i].flags, flag))
            found.push_back(i);
    return found;
}

bool cltEventCharManager::AddRecord(std::string_view name)
{
    int32_t free = 1;
    // A place in unread may look unused but is not free: SaveFile would mix the kept members into
    // a new squad there.
    while (free < kRecords && (records[free].IsUsed() || unread.contains(free)))
        free++;
    if (name.empty() || free == kRecords)
        return false;
    records[free] = {};
    // 255 characters leave room for the closing zero in FileRecord::name.
    records[free].name = name.substr(0, 255);
    return true;
}

bool cltEventCharManager::DeleteRecord(int32_t number)
{
    EventCharRecord* const record = GetEventChar(number);
    if (record)
    {
        *record = {};
        // Without this SaveFile would find the kept bytes at an unused place and write the deleted
        // squad back.
        unread.erase(number);
    }
    return record;
}

bool cltEventCharManager::SetName(int32_t number, std::string_view name)
{
    // An empty name is refused because it marks an unused place in the file; FromFile would drop
    // the squad at the next load.
    EventCharRecord* const record = name.empty() ? nullptr : GetEventChar(number);
    if (record)
        record->name = name.substr(0, 255);
    return record;
}

// --- As mercenaries --------------------------------------------------------------------------------------------------

static void TeachSkills(cltSolInfo& sol, const EventCharSlot& member, bool ofKind)
{
    const cltKindInfo* const info = FindKindInfo(member.kind);
    for (int32_t i = 0; i < int32_t(member.skills.size()); i++)
    {
        // Either the kind's own skills or those listed for the member; both keep their index, so
        // skill i goes to the mercenary's slot i.
        const EventCharSkill skill =
            ofKind ? EventCharSkill{ FindSkillOfMagic(info ? info->GetMagic(i) : 0), info ? info->GetMagicValue(i) : 0 }
                   : member.skills[i];
        if (!skill.skill || skill.level < 1)
            continue;
        SolSkillSlot& slot = *sol.GetSkill(i);
        slot.skill = skill.skill;
        slot.level = uint8_t(skill.level);
        slot.useInBattle = 1;
        sol.SetSkillPoints(int16_t(std::max(0, sol.GetLevel() - skill.level)));
    }
}

static void Equip(cltSolInfo& sol, int32_t place, const EventCharItem& kept)
{
    cltItem item;
    cltItem* const worn = sol.GetItemInfo()->GetRecord(place);
    // The item is made aside and copied at the end, so what is worn stays as it is when MakeItem
    // fails.
    if (!worn || kept.unique < 1 || !pclLogic->GetItemManager().MakeItem({ kept.unique }, kept.grade, 0, &item))
        return;
    item.count = kept.count;
    *worn = item;
}

// What his class cannot wear is left out.
static void EquipFitting(cltSolInfo& sol, int32_t place, const EventCharItem& kept)
{
    const cltItemInfo* const item = FindItemInfo({ kept.unique });
    // The kind must have been set on sol before, as MakeSolFromSlot does; without one nothing is
    // put on.
    const cltKindInfo* const kind = sol.GetKindInfo();
    if (item && kind && item->IsAllowedForClass(kind->GetSelectedValue64(), kind->GetClassVariant()))
        Equip(sol, place, kept);
}

// Kind and level come first, since skills and equipment are chosen by them. False means an empty
// place, a member without a kind or a mercenary without item records; in the last case sol has
// already been changed.
bool cltEventCharManager::MakeSolFromSlot(
    int32_t number, int32_t slot, cltSolInfo& sol, int32_t forcedLevel, bool forceDefaults)
{
    constexpr int32_t weaponPlace = 0, extrasFrom = 23;
    EventCharSlot* const member = GetSlot(GetEventChar(number), slot);
    if (!member || member->kind < 1)
        return false;
    // member points into records, so the forced level stays in the squad: later calls without one
    // use it, and SaveFile writes it.
    if (forcedLevel > 0)
        member->level = int16_t(forcedLevel);
    sol.SetKind(member->kind);
    sol.SetLevel(member->level);
    sol.SetPositionByte(uint8_t(slot));
    if (!sol.HasCharItem())
        return false;
    // The kind's skills win whenever defaults are asked for. A forced level without them teaches
    // nothing: with forcedLevel 30, defaultSkills 0 and forceDefaults false, neither branch runs.
    if (member->defaultSkills == 1 || forceDefaults)
        TeachSkills(sol, *member, true);
    else if (forcedLevel <= 0)
        TeachSkills(sol, *member, false);

    // A forced level also overrides the listed weapon, as the default one is made to suit kind and
    // level.
    if (member->defaultWeapon == 1 || forcedLevel > 0)
        pclLogic->GetItemManager().MakeDefaultWeapon(
            member->kind, member->level, sol.GetItemInfo()->GetRecord(weaponPlace));
    else
        Equip(sol, weaponPlace, member->weapon);
    for (int32_t i = 0; i < int32_t(member->equipment.size()); i++)
        EquipFitting(sol, i, member->equipment[i]); // what is listed for the weapon's place holds
    // The first extra goes to place 23, the next to 24.
    for (int32_t i = 0; i < int32_t(member->extras.size()); i++)
        EquipFitting(sol, extrasFrom + i, member->extras[i]);
    sol.GetBattlePower();
    return true;
}

// --- The file --------------------------------------------------------------------------------------------------------

namespace
{
    // This is the layout in the file, byte for byte, so no field may move. The unused fields fill
    // the gaps and carry their offsets: 32 bytes of kind, 2 of level and 1 for defaultWeapon lead
    // to 35. The 17 items of 6 bytes start at 42 and end at 144, where defaultSkills stands.
    struct FileSlot
    {
        char kind[32];
        uint16_t level;
        uint8_t defaultWeapon, unused35;
        int16_t weapon, weaponCount;
        uint8_t weaponGrade, unused41;
        EventCharItem equipment[15];
        EventCharItem extras[2];
        uint8_t defaultSkills, unused145[3];
        EventCharSkill skills[5];
    };
    static_assert(sizeof(FileSlot) == 188);

    struct FileRecord
    {
        char name[256];
        char captain[32];
        FileSlot slots[EventCharRecord::kSlots];
        EventCharFlag flags;
        char enemyType[25];
        uint8_t extra, unused[2];
    };
    // 256 + 32 for the names, 9 * 188 for the slots, 4 for the flags and 25 + 1 + 2 for the rest
    // make 2012.
    static_assert(sizeof(FileRecord) == 2012);
}

template <size_t N>
static std::string TextOf(const char (&text)[N])
{
    // Bounded, because a field filled to its last byte has no closing zero; of 32 bytes at most 31
    // are taken.
    return { text, strnlen(text, N - 1) };
}

template <size_t N>
static void Put(char (&out)[N], std::string_view text)
{
    // Writes no closing zero itself: out has to be zeroed beforehand, as SaveFile does with
    // file{}, and the last byte is left untouched.
    std::memcpy(out, text.data(), std::min(text.size(), N - 1));
}

// False for a kind that is switched off.
static bool FindKind(const std::string& code, int32_t& kind)
{
    kind = pclLogic->GetKindInfoSet().FindKindIndexByCode(code.c_str());
    const cltKindInfo* const info = FindKindInfo(kind);
    // A code without any kind info passes as well, which is why IsUnread also tests for a number
    // below 1.
    return !info || info->IsAvailable();
}

static bool IsUnread(const std::string& code) // no figure here has such a kind
{
    int32_t kind;
    return !code.empty() && (!FindKind(code, kind) || kind < 1);
}

static bool IsUnread(const FileSlot& slot) { return IsUnread(TextOf(slot.kind)); }

static EventCharRecord FromFile(const FileRecord& file)
{
    EventCharRecord record;
    // An unnamed record, or one whose captain is switched off, becomes an unused squad. LoadFile
    // keeps the bytes of the latter.
    if (!*file.name || !FindKind(TextOf(file.captain), record.captain))
        return {};
    record.name = TextOf(file.name);
    record.flags = file.flags;
    record.extra = file.extra;
    // An enemy type that is not found becomes at least 1, the same type that SaveFile falls back
    // to.
    record.enemyType = std::max(1, FindEnemyType(platform::FromCodePage(TextOf(file.enemyType)).c_str()));
    for (size_t i = 0; i < record.slots.size(); i++)
    {
        const FileSlot& from = file.slots[i];
        EventCharSlot slot;
        // A member that is skipped leaves its place empty instead of moving the others up, because
        // members are addressed by place.
        if (!*from.kind || !FindKind(TextOf(from.kind), slot.kind))
            continue;
        slot.level = int16_t(from.level);
        slot.defaultWeapon = from.defaultWeapon;
        slot.defaultSkills = from.defaultSkills;
        slot.weapon = { from.weapon, from.weaponCount, from.weaponGrade };
        std::ranges::copy(from.equipment, slot.equipment.begin());
        std::ranges::copy(from.extras, slot.extras.begin());
        std::ranges::copy(from.skills, slot.skills.begin());
        record.slots[i] = slot;
    }
    return record;
}

bool cltEventCharManager::LoadFile(std::u16string_view path)
{
    const std::optional<std::string> bytes = platform::ReadFile(path);
    uint32_t size = 0;
    if (!bytes || bytes->size() < sizeof size)
        return false;
    std::memcpy(&size, bytes->data(), sizeof size);
    // The old squads go only now that the new file has been read, so a failed load leaves them in
    // place.
    records.assign(kRecords, {});
    unread.clear();
    // The file opens with the size of its records, and the steps follow that size rather than
    // sizeof(FileRecord). With 2012, record 2 starts at 4 + 2 * 2012 = 4028.
    for (size_t i = 0, at = sizeof size; size > 0 && i < records.size() && at < bytes->size(); i++, at += size)
    {
        FileRecord file{};
        // The smallest of the three sizes counts: shorter records leave the rest of file zero,
        // longer ones lose their tail, and a cut-off last one is not read past the end.
        std::memcpy(&file, bytes->data() + at, std::min({ sizeof file, size_t(size), bytes->size() - at }));
        records[i] = FromFile(file);
        // One unresolved code, of the captain or of a member, is enough to keep the whole record.
        if (*file.name &&
            (IsUnread(TextOf(file.captain)) || std::ranges::any_of(file.slots, [](auto& s) { return IsUnread(s); })))
            unread[int32_t(i)] = { reinterpret_cast<const char*>(&file), sizeof file };
    }
    return true;
}

static void PutSlot(FileSlot& file, const EventCharRecord& record, size_t place)
{
    // A copy, so that the grade set below goes into the file but not into the squad in memory.
    EventCharSlot slot = record.slots[place];
    const cltItemManagerClient& items = pclLogic->GetItemManager();
    if (slot.weapon.unique > 0 && slot.weapon.count < 1)
        ShowMessageBoxF(
            u"aojfaf", u"Item Num = 0:%s, %d, %d", platform::FromCodePage(record.name), place, slot.weapon.unique);
    if (items.GetTypeRecordOfItem(slot.weapon.unique) &&
        !items.HasItemTypeFlag(slot.weapon.unique, ItemTypeFlag::Graded))
        slot.weapon.grade = cltItem::kPlainGrade;
    const cltKindInfo* const info = FindKindInfo(slot.kind);
    // The file's slot then keeps its empty kind, which PutUnread takes for a free place.
    if (!info)
        return;
    Put(file.kind, info->GetCode());
    file.level = uint16_t(slot.level);
    file.defaultWeapon = slot.defaultWeapon;
    file.weapon = slot.weapon.unique;
    file.weaponCount = slot.weapon.count;
    file.weaponGrade = slot.weapon.grade;
    std::ranges::copy(slot.equipment, file.equipment);
    std::ranges::copy(slot.extras, file.extras);
    file.defaultSkills = slot.defaultSkills;
    std::ranges::copy_if(slot.skills, file.skills, // the later ones move up
        [](const EventCharSkill& skill) { return skill.skill && skill.level > 0; });
}

// Members that could not be read keep their places, or take free ones.
static void PutUnread(FileRecord& file, const FileRecord& was)
{
    // A kept member returns to its own place if that is empty, else to the first empty one: if 3
    // is taken and 5 is the first without a kind, it goes to 5. When all are taken it is left out.
    for (size_t i = 0; i < std::size(file.slots); i++)
        if (IsUnread(was.slots[i]))
            if (FileSlot* const place = *file.slots[i].kind ? std::ranges::find_if(file.slots,
                                                                  [](const FileSlot& slot) { return !*slot.kind; })
                                                            : &file.slots[i];
                place != std::end(file.slots))
                *place = was.slots[i];
}

bool cltEventCharManager::SaveFile(std::u16string_view path)
{
    constexpr uint32_t size = sizeof(FileRecord);
    std::string bytes(reinterpret_cast<const char*>(&size), sizeof size);
    // Unused places are written too, because a squad's number is nothing but its position in the
    // file. That makes 4 + 1200 * 2012 = 2414404 bytes.
    for (int32_t number = 0; number < kRecords; number++)
    {
        EventCharRecord& record = records[number];
        FileRecord file{}, was{};
        // was stays zero when nothing is kept, so the tests of its name and codes below find them
        // empty.
        if (const auto kept = unread.find(number); kept != unread.end())
            std::memcpy(static_cast<void*>(&was), kept->second.data(), sizeof was);
        // PutSlot copies only real skills, so the places after them need a default EventCharSkill
        // first.
        for (FileSlot& slot : file.slots)
            std::ranges::fill(slot.skills, EventCharSkill());
        const cltKindInfo* const captain = record.IsUsed() ? FindKindInfo(record.captain) : nullptr;
        // When the captain's kind is not known here, its code is taken from the kept bytes and so
        // survives the saving.
        const std::string code = captain ? captain->GetCode() : TextOf(was.captain);
        // Neither a known captain nor a kept code: the squad is reported and removed from memory
        // as well, and its place is written empty.
        if (record.IsUsed() && !captain && !IsUnread(code))
        {
            platform::ShowPrompt(platform::FromCodePage(record.name), u"no setting captain");
            record = {};
            unread.erase(number);
        }
        else if (record.IsUsed())
        {
            Put(file.name, record.name);
            Put(file.captain, code);
            for (size_t i = 0; i < record.slots.size(); i++)
                PutSlot(file.slots[i], record, i);
            // Has to follow PutSlot for all places, since only then does an empty kind mean a free
            // place.
            PutUnread(file, was);
            file.flags = record.flags;
            const char16_t* const type = GetEnemyTypeByValue(record.enemyType);
            Put(file.enemyType, platform::ToCodePage(type ? type : GetEnemyTypeByValue(1)));
            file.extra = record.extra;
        }
        else if (*was.name)
            file = was;
        bytes.append(reinterpret_cast<const char*>(&file), sizeof file);
    }
    return platform::WriteFile(path, bytes);
}
