// The two files of the groups: a table that people write, and the form in which the tools save it.
#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "core/Format.h"
#include "core/Utf.h"
#include "game/char/Lookups.h"
#include "game/event/cltEventCharManager.h"
#include "game/world/cltMapManager.h"
#include "game/world/cltNPCManagerCommon.h"
#include "platform/File.h"
#include "platform/Prompt.h"

#include <algorithm>
#include <cstring>

// The two forms differ in what they keep: the saved file holds each group at its place, while the
// table is numbered anew when it is read.
static constexpr char16_t kTable[] = u"npcgroup/NPCGroupInfo.ndt", kFile[] = u"npcgroup/NPCGroupInfo.dat";
static constexpr char16_t kSection[] = u"NPCGroupFileData";
// The reader takes a number 1 for the start of the second side only after this many rows, and the
// export fills up to it. Both have to use the same value.
static constexpr size_t kRowsOfFirstSide = 10; // at least

// Each service area is a country of its own.
static int32_t ThisCountry() { return 1 << std::clamp(pclLogic->GetServiceArea() - 1, 0, 30); }

namespace
{
    // These records are copied byte for byte from and to the saved file, so order, widths and
    // unused bytes are part of its format.
    struct FileMember
    {
        int32_t kind, count, level;
        uint8_t notCaptain, unused[23];
    };
    static_assert(sizeof(FileMember) == 36);

    struct FileGroup
    {
        int32_t maxGroups, map, x, y, radius, delay, minBattles, maxBattles;
        uint8_t bossSwitch, unused33[3];
        float look;
        int32_t eventChar, lifeTime;
        uint8_t deleteGroupList, mixBattleArray, specialChar, useBattle;
        int32_t country, minimapText;
        uint8_t noGhost, unused61[23];
        FileMember members[NPCGroup::kMembers];
    };
    // The fields before the members take 84 bytes, and ten members of 36 bytes make 360, together
    // 444. A change of kMembers would therefore stop the build here instead of shifting the
    // records that follow.
    static_assert(sizeof(FileGroup) == 444);
}

// --- From records to groups ------------------------------------------------------------------------------------------

void cltNPCManagerCommon::FreeGroups()
{
    for (auto& side : groups)
        for (std::unique_ptr<NPCGroup>& group : side)
            group.reset();
}

// Both readers put their groups in through here, so the checks are the same for table and saved
// file. With filtered set, groups of other countries and kinds that are switched off are left out.
void cltNPCManagerCommon::TakeGroup(int32_t side, int32_t place, NPCGroup group, bool filtered)
{
    if (!IsSide(side) || place < 1 || place >= kGroups)
        return;
    // The slot is emptied before the checks, so a refused record leaves no older group behind.
    // Records with maxGroups 0 are the empty ones and end here.
    groups[side][place].reset();
    if (group.maxGroups < 1 || group.map < 0 || group.map >= cltMapManager::kMaps ||
        (filtered && !group.IsInCountry(ThisCountry())))
        return;
    group.radius = std::max(group.radius, 1);
    // The members are taken out and added again one by one, because AddMember drops repeated kinds
    // and those beyond the limit. It compares with what is already in the group, which therefore
    // has to start empty.
    const std::vector<NPCGroup::Member> members = std::move(group.members);
    group.members.clear();
    if (group.IsOfEventChar())
    {
        if (const EventCharRecord* const brought = pclLogic->GetEventCharTable().GetEventChar(group.eventChar);
            brought && brought->captain > 0)
            group.AddMember({ .kind = brought->captain, .count = 1, .level = 1 });
    }
    else
        for (const NPCGroup::Member& member : members)
        {
            const cltKindInfo* const info = FindKindInfo(member.kind);
            // A kind that is not known at all passes even when filtered; PurgeUnknownKinds is what
            // removes those. Kind 0 marks an unused member.
            if (member.kind != 0 && !(filtered && info && !info->IsAvailable()))
                group.AddMember(member);
        }
    groups[side][place] = std::make_unique<NPCGroup>(std::move(group));
}

void cltNPCManagerCommon::LoadGroups(int32_t side, bool filtered)
{
    // The table wins as long as it exists; the saved file is read only without it.
    if (platform::FileExists(kTable))
        ReadGroupFileNdt(side, filtered);
    else
        ReadGroupFileDat(side, filtered);
}

// --- The table -------------------------------------------------------------------------------------------------------

// A line for each member; the lines of a group have the same number, and numbers begin anew with the second side.
void cltNPCManagerCommon::ReadGroupFileNdt(int32_t side, bool filtered)
{
    // Both sides are emptied even if just one is wanted, so after reading a single side the other
    // has no groups.
    FreeGroups();
    NPCGroup row, group;
    NPCGroup::Member member;
    int32_t number = 0, groupNumber = 0, place = 0, atSide = 0;
    size_t rows = 0;
    const auto finish = [&]
    {
        // Place 0 means that no line has been read yet. Groups of the unwanted side are still
        // counted, since the change of side depends on them, but not stored.
        if (place > 0 && (side == kBothSides || side == atSide))
            TakeGroup(atSide, place, group, filtered);
    };
    const auto add = [&]
    {
        // A new number closes the group before it. With the numbers 1, 1, 2 the third line stores
        // place 1 with two members and opens place 2.
        if (rows == 0 || number != groupNumber)
        {
            finish();
            // The second side begins when the first has used its last place, or at a number 1 with
            // enough rows before it. This row is not yet counted in rows.
            const bool nextSide = atSide == 0 && (place == kGroups - 1 || (number == 1 && rows >= kRowsOfFirstSide));
            atSide += nextSide;
            // Places count the groups in their order and ignore the written number: groups
            // numbered 3 and 7 at the start land in places 1 and 2.
            place = nextSide ? 1 : place + 1;
            row.members.clear();
            group = row;
        }
        else
            row.members = std::move(group.members);
        rows++;
        groupNumber = number;
        if (row.members.size() < NPCGroup::kMembers)
            row.members.push_back(member);
        group = row; // the last line of a group says how it is
    };
    // The cells are read by position, so this order has to match the heading and RowsOf. The
    // skipped cell is the name, which is written only for people to read.
    ReadSection(kTable, nullptr, kSection, add, row.map, number, row.maxGroups, row.x, row.y, row.radius, row.look,
        row.delay, row.lifeTime, row.eventChar, row.minBattles, row.maxBattles, row.minimapText, row.country,
        row.deleteGroupList, row.mixBattleArray, row.specialChar, row.noGhost, row.useBattle, row.bossSwitch,
        member.kind, kSkipCell, member.count, member.notCaptain, member.level);
    // No further number follows to close the last group, so it is stored here.
    finish();
}

static std::u16string RowsOf(const NPCGroup& group, int32_t number)
{
    const std::u16string head =
        Format(u"%d\t%d\t%d\t%d\t%d\t%d\t%f\t%d\t%d\t%d\t%d\t%d\t%d\t%d\t%d\t%d\t%d\t%d\t%d\t%d\t", group.map, number,
            group.maxGroups, group.x, group.y, group.radius, group.look, group.delay, group.lifeTime, group.eventChar,
            group.minBattles, group.maxBattles, group.minimapText, group.country, group.deleteGroupList,
            group.mixBattleArray, group.specialChar, group.noGhost, group.useBattle, group.bossSwitch);
    // A group without members still writes one row, with a default member, because without a row
    // it would vanish from the table.
    const std::vector<NPCGroup::Member> nobody(1);
    std::u16string rows;
    for (const NPCGroup::Member& member : group.members.empty() ? nobody : group.members)
        rows += head + Format(u"%d\t%.31s\t%d\t%d\t%d\r\n", member.kind, FindKindName(member.kind), member.count,
                           member.notCaptain, member.level);
    return rows;
}

bool cltNPCManagerCommon::ExportGroupFileNdt() const
{
    // The byte order mark in front shows readers that the text is UTF-16.
    std::u16string text = Format(u"\xFEFF\r\n[%s]\r\n", std::u16string_view(kSection));
    text +=
        u"//MAPINDEX\tGROUP\tGROUPMAXNUM\tPOSX\tPOSY\tRADIUS\tLOOK\tDELAY\tLIFETIME\tEVENTCHARINDEX\tBATTLENUM_MIN\tBATTLENUM_MAX\tMINIMAPTEXT\tCOUNTRY\tDELGROUPLIST\tMIXBATTLEARRAY\tSPECIALCHAR\tNOGHOST\tUSEBATTLE\tBOSSGROUPSWITCH\tKIND\tNAME\tMAXNUM\tNOTCAPTAIN\tKINDLEVEL\r\n";
    size_t rows = 0;
    int32_t number = 0;
    for (int32_t side = 0; side < kSides; side++)
    {
        bool isFirst = side == 1;
        for (int32_t place = 1; place < kGroups; place++)
        {
            const NPCGroup* const group = groups[side][place].get();
            // The reader closes gaps between places, so a group may come back from the table at a
            // lower place than it had.
            if (!group)
                continue;
            // The second side begins where the number is 1 again, behind so many rows. Those that lack tell of nobody.
            for (int32_t filler = kGroups; isFirst && (rows < kRowsOfFirstSide || number == 1); rows++)
                text += RowsOf({ .maxGroups = 0, .members = {} }, number = filler++);
            // The first group of the second side is numbered 1 whatever its place, as the reader
            // looks for that number. Later ones have places above 1 and cannot be taken for
            // another start.
            number = isFirst ? 1 : place;
            isFirst = false;
            text += RowsOf(*group, number);
            // This has to agree with RowsOf, where a group without members takes one row too.
            rows += std::max<size_t>(group->members.size(), 1);
        }
    }
    text += u"\r\n";
    if (platform::WriteFile(kTable, { reinterpret_cast<const char*>(text.data()), text.size() * sizeof(char16_t) }))
        return true;
    platform::ShowPrompt(u"NDataWriter", kTable);
    return false;
}

// --- The saved form --------------------------------------------------------------------------------------------------

static NPCGroup FromFile(const FileGroup& record)
{
    NPCGroup group{ .maxGroups = record.maxGroups,
        .map = record.map,
        .x = record.x,
        .y = record.y,
        .radius = record.radius,
        .delay = record.delay,
        .lifeTime = record.lifeTime,
        .look = record.look,
        .eventChar = record.eventChar,
        .deleteGroupList = record.deleteGroupList,
        .mixBattleArray = record.mixBattleArray,
        .specialChar = record.specialChar,
        .useBattle = record.useBattle,
        .noGhost = record.noGhost,
        .minBattles = record.minBattles,
        .maxBattles = record.maxBattles,
        .bossSwitch = record.bossSwitch,
        .country = record.country,
        .minimapText = record.minimapText,
        .members = {} };
    // Every slot is taken over, the empty ones included; TakeGroup sorts those out by their kind
    // 0.
    for (const FileMember& member : record.members)
        group.members.push_back({ member.kind, member.count, member.level, member.notCaptain });
    return group;
}

static FileGroup ToFile(const NPCGroup& group)
{
    // Starting from zero gives the unused bytes and the free member slots a fixed content, and
    // kind 0 marks those slots as empty for the reader.
    FileGroup record{};
    record.maxGroups = group.maxGroups;
    record.map = group.map;
    record.x = group.x;
    record.y = group.y;
    record.radius = group.radius;
    record.delay = group.delay;
    record.minBattles = group.minBattles;
    record.maxBattles = group.maxBattles;
    record.bossSwitch = uint8_t(group.bossSwitch);
    record.look = group.look;
    record.eventChar = group.eventChar;
    record.lifeTime = group.lifeTime;
    record.deleteGroupList = group.deleteGroupList;
    record.mixBattleArray = group.mixBattleArray;
    record.specialChar = group.specialChar;
    record.useBattle = group.useBattle;
    record.country = group.country;
    record.minimapText = group.minimapText;
    record.noGhost = group.noGhost;
    for (size_t i = 0; i < group.members.size(); i++)
    {
        // The group may hold no more than kMembers members, as the record has no room for others;
        // AddMember and the table reader keep to that.
        const NPCGroup::Member& member = group.members[i];
        record.members[i] = { member.kind, member.count, member.level, member.notCaptain, {} };
    }
    return record;
}

void cltNPCManagerCommon::ReadGroupFileDat(int32_t side, bool filtered)
{
    // Without the file the method leaves before FreeGroups, so the groups loaded earlier remain.
    const std::optional<std::string> bytes = platform::ReadFile(kFile);
    if (!bytes)
        return;
    FreeGroups();
    // The count stands in digits; the first record, which is empty, ends it.
    size_t at = 0;
    int32_t count = 0;
    // The cap keeps a long row of digits from overflowing: the largest value before it applies is
    // 1,000,000 * 10 + 9. A file that begins without digits is read as kGroups records for each
    // side.
    for (; at < bytes->size() && (*bytes)[at] >= '0' && (*bytes)[at] <= '9'; at++)
        count = std::min(count * 10 + (*bytes)[at] - '0', 1'000'000);
    if (at == 0)
        count = kGroups;
    for (int32_t atSide = 0; atSide < kSides; atSide++)
    {
        // The records of an unwanted side are read as well, since the second side begins only
        // behind all those of the first.
        const bool wanted = side == kBothSides || side == atSide;
        // Reading goes on after the message. TakeGroup refuses the places beyond the limit, while
        // the position still moves over them, so the second side is found where it begins.
        if (wanted && count > kGroups)
            ShowMessageBoxF(u"Error", u"GroupCount Over - Define %d, Data %d", kGroups, count);
        // A file that is cut short ends the loop at its last whole record, and the places after it
        // stay empty.
        for (int32_t place = 0; place < count && at + sizeof(FileGroup) <= bytes->size(); place++)
        {
            FileGroup record;
            // The records follow the digits directly and may lie at any offset, so the bytes are
            // copied out and not read through a cast pointer.
            std::memcpy(&record, bytes->data() + at, sizeof record);
            at += sizeof record;
            if (wanted)
                TakeGroup(atSide, place, FromFile(record), filtered);
        }
    }
}

bool cltNPCManagerCommon::WriteGroupFileDat() const
{
    std::string bytes = std::to_string(kGroups);
    for (const auto& side : groups)
        for (const std::unique_ptr<NPCGroup>& group : side)
        {
            // Empty slots, place 0 among them, are written as zeroed records, because a record's
            // position is its place. That makes 4 digits and 2 * 5000 * 444 bytes, 4,440,004 in
            // all.
            const FileGroup record = group ? ToFile(*group) : FileGroup();
            bytes.append(reinterpret_cast<const char*>(&record), sizeof record);
        }
    return platform::WriteFile(kFile, bytes);
}

bool cltNPCManagerCommon::SaveGroups() const
{
    // Yes writes the table, no the saved form. Both write only what is in memory, so after loading
    // one side or a filtered set, the groups left out would be absent from the file.
    return platform::AskYesNo(u"알림", u"ndt파일로 출력 하시겠습니까?") ? ExportGroupFileNdt() : WriteGroupFileDat();
}
