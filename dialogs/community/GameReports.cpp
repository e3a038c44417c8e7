/*
 * Writes tab-separated UTF-16 text files from what the client holds in memory. WriteCharacterList
 * records the characters in the user slots under a name made from the local time, while
 * WriteKindLists writes three files with fixed names: drops, places of monsters and places of all
 * other kinds. Kinds are walked from 1 up to and including kMaxKind, and numbers without an entry
 * are passed over.
 */
#include "dialogs/community/GameReports.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/cltCharItemInfo.h"
#include "game/world/cltMapManager.h"
#include "game/world/cltNPCManagerClient.h"
#include "platform/Clock.h"
#include "platform/TextFile.h"

#include <algorithm>
#include <vector>

using platform::TextEncoding;
using platform::TextFile;
using platform::TextMode;

// Looks the order up in a table of pairs, so the table's sequence does not matter. An order that
// is not in it keeps its number: 42 would give "Order42".
static std::u16string NameOf(OrderKind order)
{
    static constexpr struct
    {
        OrderKind order;
        const char16_t* name;
    } names[] = { { OrderKind::None, u"None" }, { OrderKind::Wait, u"Wait" }, { OrderKind::Stop, u"Stop" },
        { OrderKind::Seat, u"Seat" }, { OrderKind::StandUp, u"StandUp" }, { OrderKind::Sleep, u"Sleep" },
        { OrderKind::WakeUp, u"WakeUp" }, { OrderKind::Move, u"Move" }, { OrderKind::Rush, u"Rush" },
        { OrderKind::Attack, u"Attack" }, { OrderKind::Follow, u"Follow" }, { OrderKind::Die, u"Die" },
        { OrderKind::Dead, u"Dead" }, { OrderKind::Magic, u"Magic" }, { OrderKind::BeHit, u"BeHit" },
        { OrderKind::Evade, u"Evade" }, { OrderKind::Guard, u"Guard" } };
    const auto* const found = std::ranges::find(names, order, [](const auto& row) { return row.order; });
    return found == std::end(names) ? Format(u"Order%d", int32_t(order)) : std::u16string(found->name);
}

void WriteCharacterList()
{
    const SysTime now = platform::Clock::LocalTime();
    // Every part is padded with zeros, so names sort by time: five past nine in the morning ends
    // in "_090500". Two calls within the same second use the same name.
    TextFile file(Format(u"Config/CharLogClient_%04d%02d%02d_%02d%02d%02d.txt", now.year, now.month, now.day, now.hour,
                      now.minute, now.second),
        TextMode::Write, TextEncoding::Utf16);
    if (!file.IsOpen())
        return;
    file.Write(u"CharUnique\tName\tMap\tPosX\tPosY\tOrder\n");
    // Slot 0 is left out, and kUserSlots itself is no longer part of the range.
    for (CharSlot slot{ 1 }; slot.value < cltCharManager::kUserSlots; slot.value++)
    {
        const cltCharClient* const character = FindCharacter(slot);
        // A character object alone is not enough; the manager must also count its slot as used.
        if (!character || !pclClient->GetCharManager().IsCharSlotUsed(slot))
            continue;
        const int32_t map = character->GetMapIndex();
        // A map can lack a name. The column then holds just the number, as in "(17)".
        const char16_t* const name = pclClient->GetMapManager().GetMapName(map);
        file.Print(u"%d\t%s\t%s(%d)\t%d\t%d\t%s\n", character->GetCharUnique().value, character->GetName(),
            name ? name : u"", map, character->GetMapX(), character->GetMapY(),
            NameOf(character->GetCurrentOrder().kind));
    }
}

static void WriteDrops()
{
    TextFile file(u"Monster DropItemInfo.txt", TextMode::Write, TextEncoding::Utf16);
    const SysTime now = platform::Clock::LocalTime();
    file.Write(u"Monster DropItemInfo\nVer. 0.0\n");
    file.Print(u"%04d-%02d-%02d\n\n", now.year, now.month, now.day);
    file.Write(u"Monster Name\tMonster Level\tItem Name\tItem Num\tDrop Rate(%)\n");
    for (int32_t kind = 1; kind <= cltKindInfoSet::kMaxKind; kind++)
    {
        const cltKindInfo* const info = FindKindInfo(kind);
        if (!info || !info->HasAtbFlag(KindFlag::MONSTER))
            continue;
        // Name and level open the line and each drop adds three more columns, so a monster with
        // two drops fills eight. The line ends after the last drop, and a monster without drops
        // still gets its line.
        file.Print(u"%s\t%d\t", FindKindName(kind), info->GetLevel());
        for (const DropRow& row : pclClient->GetKindInfoSet().BuildDropList(kind))
            file.Print(u"%s\t%s\t%s\t", row.name, row.count, row.rate);
        file.Write(u"\n");
    }
}

// ofMonsters picks the half of the kinds to write: true keeps those with the MONSTER flag, false
// those without it. The two calls in WriteKindLists thus share no kind.
static void WritePlaces(const char16_t* path, const char16_t* head, bool ofMonsters)
{
    constexpr size_t max = 100;
    TextFile file(path, TextMode::Write, TextEncoding::Utf16);
    file.Write(head);
    const cltNPCManagerClient& npcs = pclClient->GetNPCManager();
    for (int32_t kind = 1; kind <= cltKindInfoSet::kMaxKind; kind++)
    {
        const cltKindInfo* const info = FindKindInfo(kind);
        if (!info || info->HasAtbFlag(KindFlag::MONSTER) != ofMonsters)
            continue;
        // One line for each place, so a kind that stands nowhere does not appear in the file.
        for (const NPCGroupPlace& place :
            npcs.ListMapsWithKind(pclClient->HasServerAttribute(kServerSeveralServers), kind, max))
            file.Print(u"%s\t%s\t%d\t%d\n", FindKindName(kind), place.title, place.x, place.y);
    }
}

void WriteKindLists()
{
    WriteDrops();
    WritePlaces(u"Monster SponLocationInfo.txt", u"Monster SponLocationInfo\nMonster Name\tMapName\tX\tY\n", true);
    WritePlaces(u"NPC SponLocationInfo.txt", u"NPC SponLocationInfo\nNPC Name\tMapName\tX\tY\n", false);
}
