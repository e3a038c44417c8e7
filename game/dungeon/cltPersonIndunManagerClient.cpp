/*
 * Keeps the table of one-person dungeons, indexed by type, and sends the player's requests about
 * the dungeon he is in. A key's place in the name list is its type, and the tables, time records
 * and lookups build on that number. LoadIndunInfo fills the types from one file and then lets a
 * second one override which are enabled. Requests carry the key of the current stay, and events go
 * to the window through OnPersonIndunEvent.
 */
#include "game/dungeon/cltPersonIndunManagerClient.h"

#include "base/ReadTable.h"
#include "core/WindowIds.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/dungeon/cltIndunSuccess.h"
#include "game/dungeon/cltStrategyManager.h"
#include "game/item/AtlasStoneUseTable.h"
#include "net/GameRequest.h"
#include "net/cltMsg.h"
#include "net/records/IndunRequests.h"

#include <algorithm>
#include <iterator>

// The type of the key TEST, so it must follow if the name list changes.
static constexpr int32_t kTest = 41;

int32_t FindPersonIndunIndex(const char16_t* key)
{
    // The order is the numbering: SECRET is 1, TEST 41, PERSON004 46. A name put in the middle
    // would shift the types after it, so new ones belong at the end, with kTypes raised to match.
    static constexpr std::u16string_view names[] = { u"SECRET", u"ARACHNE", u"DEATH", u"TOWER1", u"TOWER2", u"TOWER3",
        u"LERNA", u"CONSTAN", u"TREASURE1", u"TREASURE2", u"TREASURE3", u"TREASURE4", u"VALLEY", u"KDG", u"FOGSHORE1",
        u"FOGSHORE2", u"FOGSHORE3", u"ORIMINE", u"UNDEAD", u"CHINABATTLE1", u"CHINABATTLE2", u"SCDRAGON", u"TRENTONWAR",
        u"CHERRYBLOSSOM", u"SKYGARDEN", u"DTTESTBEGIN1", u"DTTESTBEGIN2", u"DTTESTBEGIN3", u"WONDERLAND", u"OPTOWER1",
        u"OPTOWER2", u"OPTOWER3", u"OPTOWER4", u"OPTOWER5", u"OPTOWER6", u"OPTOWER7", u"GRIMREAPER", u"KZCTRLDUN",
        u"SECRETHARD", u"LIFE", u"TEST", u"OPTOWER8", u"PERSON001", u"PERSON002", u"PERSON003", u"PERSON004" };
    // A null key is searched as an empty one, which matches no name and gives 0.
    const auto found = std::ranges::find(names, std::u16string_view(key ? key : u""));
    return found == std::end(names) ? 0 : int32_t(found - names) + 1;
}

int32_t cltPersonIndunManagerClient::FindTypeInfoByName(const char16_t* name) const
{
    return FindPersonIndunIndex(name);
}

void cltPersonIndunManagerClient::LoadIndunInfo()
{
    constexpr int32_t max = 100;
    constexpr const char16_t* section = u"PERSONINDUNINFO";
    int32_t nameText, seconds, value4, isEnabled, value6, dungeon, taken = 0;
    std::u16string key, picture, troop, condition;
    const auto add = [&]
    {
        const int32_t type = FindPersonIndunIndex(key.c_str());
        // An unknown key is skipped without counting towards max; returning true goes on to the
        // next row.
        if (type == 0)
            return true;
        IndunTypeInfo& info = types[size_t(type)];
        // The whole entry is cleared, its reset settings too, so the reset table has to be loaded
        // after this one.
        info = {};
        info.type = type;
        info.nameText = nameText;
        info.value4 = value4;
        info.value6 = value6;
        info.timeLimit = seconds * 1000;
        info.isEnabled = isEnabled == 1;
        info.picture = picture;
        info.dungeon = dungeon;
        // The name is looked up at once, so the strategy manager must already know its troops.
        info.troop = pclLogic->GetStrategyManager().FindTroopIndex(troop.c_str());
        info.entrance.Find(dungeon);
        info.condition = cltIndunSuccess::Create(condition.c_str());
        return ++taken < max;
    };
    const std::u16string path = LanguagePath(u"NMap/PersonIndunInfo.ndt");
    if (!ReadSection(path, nullptr, section, add, key, nameText, seconds, value4, isEnabled, picture, value6, dungeon,
            troop, condition))
        return;
    cltIndunSuccess::Target values;
    ReadSection(
        path, nullptr, u"REWARDTABLE",
        [&]
        {
            // A type whose condition keyword was unknown has no condition, and its row is ignored.
            if (IndunTypeInfo* const info = GetTypeInfo(FindPersonIndunIndex(key.c_str())); info && info->condition)
                info->condition->Set(values);
        },
        key, values.a, values.b, values.c, values.d);
    // Read last, because it overwrites the isEnabled that the main table has set.
    ReadSection(
        LanguagePath(u"NMap/PersonIndunNationInfo.ndt"), nullptr, section,
        [&]
        {
            if (IndunTypeInfo* const info = GetTypeInfo(FindPersonIndunIndex(key.c_str())))
                info->isEnabled = isEnabled == 1;
        },
        key, isEnabled);
}

IndunTypeInfo* cltPersonIndunManagerClient::FindTypeInfoByDungeon(int32_t dungeon)
{
    for (int32_t type = 1; type < kTypes; type++)
        if (type != kTest && dungeon > 0 && types[size_t(type)].dungeon == dungeon)
            return &types[size_t(type)];
    return nullptr;
}

void cltPersonIndunManagerClient::SetTimeRecords(std::span<const IndunTimeRecord> told)
{
    // Records are placed by type. If 50 are told, the first 47 are taken; if 10 are told, the
    // other 37 stay as they were.
    std::ranges::copy(told.first(std::min(told.size(), times.size())), times.begin());
}

// --- What the player asks for ----------------------------------------------------------------------------------------

void cltPersonIndunManagerClient::RequestWarp() const
{
    pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_PERSONINDUNWARP, sizeof stay.key, &stay.key));
}

void cltPersonIndunManagerClient::RequestGiveUp() const
{
    pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_PERSONINDUNGIVEUP, sizeof stay.key, &stay.key));
}

void cltPersonIndunManagerClient::RequestUseStone() const
{
    constexpr int32_t stonesMissing = 1400;
    // The stones are counted here first, so that a player without enough gets the red line at once
    // and no message is sent. Without a character of his own the same line appears.
    const cltCharClient* const own = FindOwnChar();
    if (own &&
        pclLogic->GetItemManager().GetStoneUse().HasEnoughStones(AtlasStoneUseTable::PersonDungeon, *own, stay.key))
        pclClient->SendMsg(
            cltMsg(GAMEMSG_REQUEST_USEATLASSTONE, AtlasStoneRequest{ .useKind = AtlasStoneUseTable::PersonDungeon }));
    else
        ShowLine(NotifyText(stonesMissing), kLineRed);
}

void cltPersonIndunManagerClient::RequestRankInfo(int32_t key, int32_t page, int32_t current)
{
    // When the pause refuses the key, the list event is raised without asking, so the window works
    // with the ranks already held.
    if (rankPause.MayAsk(key))
        pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_PERSONINDUNGETRANKINFO, IndunRankRequest{ key, page, current }));
    else
        OnPersonIndunEvent(kIndunRankList);
}

void cltPersonIndunManagerClient::OnPersonIndunEvent(int32_t event)
{
    ShowIndunEvent(event, stay, kLeftPersonDungeonButton, kPersonIndunWindow);
}
