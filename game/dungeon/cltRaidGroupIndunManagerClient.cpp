/*
 * Reads the raid group dungeons block by block and answers for them by name or dungeon. A slot is
 * null until its block has been read completely, so lookups must allow for that. Warp, give-up and
 * rank requests go to the server, while events about the stay end in the shared ShowIndunEvent
 * with this kind's own button and window.
 */
#include "game/dungeon/cltRaidGroupIndunManagerClient.h"

#include "base/NDataLoader.h"
#include "core/WindowIds.h"
#include "game/cltClient.h"
#include "game/dungeon/cltIndunSuccess.h"
#include "game/dungeon/cltStrategyManager.h"
#include "net/GameRequest.h"
#include "net/cltMsg.h"
#include "net/records/IndunRequests.h"

#include <algorithm>

int32_t cltRaidGroupIndunManagerClient::FindTypeInfoByName(const char16_t* name)
{
    static constexpr std::u16string_view names[] = { u"TEST", u"KOYOTE", u"DADAMI" };
    const auto found = std::ranges::find(names, std::u16string_view(name ? name : u""));
    // TEST is 1, KOYOTE 2, DADAMI 3; an unknown or null name gives 0.
    return found == std::end(names) ? 0 : int32_t(found - names) + 1;
}

// A block is five rows, most with a line of headings before them. Null when something is missing or wrong.
static std::unique_ptr<IndunTypeInfo> ReadBlock(NDataLoader& table)
{
    constexpr int32_t maxDungeon = 299;
    auto info = std::make_unique<IndunTypeInfo>();
    int32_t seconds = 0;
    std::u16string flag, troop, condition;
    table.SkipLines(1);
    if (!table.ReadRow(info->type, info->nameText, seconds, info->value4, flag, info->picture))
        return nullptr;
    info->timeLimit = seconds * 1000;
    // Here a dungeon is enabled unless the word is exactly FALSE.
    info->isEnabled = flag != u"FALSE";
    table.SkipLines(1);
    if (!table.ReadRow(info->value6))
        return nullptr;
    table.SkipLines(1);
    // The condition's row follows directly, without a heading between.
    if (!table.ReadRow(info->dungeon, troop) || info->dungeon > maxDungeon || !table.ReadRow(condition))
        return nullptr;
    info->troop = pclLogic->GetStrategyManager().FindTroopIndex(troop.c_str());
    info->condition = cltIndunSuccess::Create(condition.c_str());
    // The order matters: the condition reads its own lines from where the table now stands, and
    // only then is the entrance looked up. An unknown keyword, a failed Load or a missing entrance
    // discards the whole block.
    return info->condition && info->condition->Load(table) && info->entrance.Find(info->dungeon) ? std::move(info)
                                                                                                 : nullptr;
}

void cltRaidGroupIndunManagerClient::LoadRaidGroupIndunInfo()
{
    // Emptied first, so that a file that cannot be read leaves no old dungeons behind.
    for (auto& type : types)
        type.reset();
    NDataLoader table;
    if (!table.LoadFile(u"NMap/RaidGroupIndunInfo.ndt") || !table.FindDataBegin())
        return;
    std::u16string name;
    // A block with an unknown name lands in slot 0, where a later one replaces it. The two lines
    // skipped afterwards lead to the next name.
    for (table.SkipLines(1); table.ReadRow(name); table.SkipLines(2))
        types[size_t(FindTypeInfoByName(name.c_str()))] = ReadBlock(table);
}

IndunTypeInfo* cltRaidGroupIndunManagerClient::FindTypeInfoByDungeon(int32_t dungeon)
{
    // Slot 0 is included, so a dungeon whose name is unknown can still be found by its number.
    constexpr size_t searched[] = { 0, 2, 3 }; // not the test
    for (const size_t type : searched)
        if (types[type] && types[type]->dungeon == dungeon)
            return types[type].get();
    return nullptr;
}

void cltRaidGroupIndunManagerClient::SetTimeRecords(std::span<const IndunTimeRecord> told)
{
    // Surplus records are cut off; with fewer than there are slots, the rest keep their old
    // values.
    std::ranges::copy(told.first(std::min(told.size(), times.size())), times.begin());
}

void cltRaidGroupIndunManagerClient::RequestWarp() const
{
    pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_RAIDGROUPINDUNWARP, sizeof stay.key, &stay.key));
}

void cltRaidGroupIndunManagerClient::RequestGiveUp() const
{
    pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_RAIDGROUPINDUNGIVEUP, sizeof stay.key, &stay.key));
}

void cltRaidGroupIndunManagerClient::RequestRankInfo(int32_t key, int32_t page, int32_t current)
{
    // If it is too early to ask again, the event is raised on the spot and no request goes out.
    if (rankPause.MayAsk(key))
        pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_RAIDGROUPINDUNGETRANKINFO, IndunRankRequest{ key, page, current }));
    else
        OnRaidGroupIndunEvent(kIndunRankList);
}

void cltRaidGroupIndunManagerClient::LeaveDungeon()
{
    // The event comes before the clearing because it is shown with the data of the stay. Outside a
    // dungeon no event is raised, but the stay is cleared all the same.
    if (stay.IsInDungeon())
        OnRaidGroupIndunEvent(kIndunClosed);
    stay = {};
}

void cltRaidGroupIndunManagerClient::OnRaidGroupIndunEvent(int32_t event)
{
    ShowIndunEvent(event, stay, kLeftRaidDungeonButton, kRaidGroupIndunWindow);
}
