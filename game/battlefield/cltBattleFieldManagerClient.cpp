/*
 * Holds the client's one battlefield room and passes frames, mouse input and questions on to it,
 * sends the player's applications and orders to the server, and keeps the wins in a row and the
 * portrait table. The room object is made with the manager and stays the same one when a
 * battlefield opens, so a reference from GetRoom holds as long as the manager does. Requests take
 * room and team from that object and leave its state alone.
 */
#include "game/battlefield/cltBattleFieldManagerClient.h"

#include "base/NProfiler.h"
#include "base/ReadTable.h"
#include "core/WindowIds.h"
#include "engine/scene/NCameraController.h"
#include "engine/scene/NTPathCellGrid.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBFTriggerManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/PickedMember.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltKindInfoSet.h"
#include "game/cltClient.h"

#include <algorithm>

// Both shortcuts go through pclClient, so they may be used only once it and its battlefield
// manager exist.
cltBattleFieldRoomInfoClient& FieldRoom() { return pclClient->GetBattleField().GetRoom(); }
cltBFCharManagerClient& FieldFighters() { return pclClient->GetBattleField().GetChars(); }

// pclLogic must be there with its kinds loaded, because LoadViewPositions turns kind codes into
// numbers at once and does not look them up again.
cltBattleFieldManagerClient::cltBattleFieldManagerClient() : room(std::make_unique<cltBattleFieldRoomInfoClient>())
{
    LoadViewPositions();
    pclLogic->GetBattlefieldData().LoadMonsterViewMapList();
}

// Needs the full room class, which the header only declares, to delete the room.
cltBattleFieldManagerClient::~cltBattleFieldManagerClient() = default;

cltBFCharManagerClient& cltBattleFieldManagerClient::GetChars() const { return room->GetChars(); }
cltBFTriggerManagerClient* cltBattleFieldManagerClient::GetTriggers() const { return room->GetTriggers(); }

void cltBattleFieldManagerClient::Action() { room->Action(); }

void cltBattleFieldManagerClient::MouseOperation(const MouseInputRecord& event)
{
    PROFILE("cltBattleFieldManagerClient::MouseOperation");
    // Clicks while the player is entering or leaving are dropped here, before any fighter sees
    // them.
    if (room->GetPhase() == cltBattleFieldRoomInfoClient::kInBattle)
        GetChars().MouseOperation(event);
}

bool cltBattleFieldManagerClient::OnRoomOpen(const BFOpen& open)
{
    // Comes before the check, so a refused opening clears the wins too. OnContinueWinInfo keeps
    // old rates where it gets no positive one, so without this the rates of an earlier room would
    // live on.
    ClearContinueWinInfo();
    if (open.room < 0)
        return false;
    room->Open(open);
    return true;
}

bool cltBattleFieldManagerClient::IsOwnTeamActive() const { return GetChars().IsMyTurn(); }

bool cltBattleFieldManagerClient::FocusCameraOnCell(int32_t x, int32_t y, bool onlyFree) const
{
    // One of the two bits is enough to refuse a cell.
    constexpr uint16_t kBlocked = 0x101;
    const NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    // The path grid is asked at doubled coordinates: cell 3, 5 is looked up at 6, 10, and only
    // that one path cell counts. Without onlyFree the grid is not asked at all.
    if (!world || (onlyFree && world->GetPath().GetCellAttribute({ 2 * x, 2 * y }) & kBlocked))
        return false;
    world->GetCamera().SetTarget(world->GetTerrain().GetCellCenterPosition({ x, y }));
    return true;
}

// --- Asking ----------------------------------------------------------------------------------------------------------

static BFApplyRequest MakeRequest(int32_t room, int32_t team, std::span<const PickedMember> members)
{
    BFApplyRequest request{ .room = room, .team = uint8_t(team) };
    // Fills every place of the record: two members take places 0 and 1, and the rest become None.
    // Members beyond the last place are left out.
    for (size_t i = 0; i < std::size(request.places); i++)
        request.places[i] = i < members.size() ? SquadPlace8(members[i]) : SquadPlace8::None();
    return request;
}

bool cltBattleFieldManagerClient::ApplyToRoom(std::span<const PickedMember> members, bool flag) const
{
    constexpr int32_t kInOtherRoom = 2003;
    const cltCharClient* const own = FindOwnChar();
    // Closed before the check, so the window goes away on a refusal as well.
    pclClient->CloseDialog(kBattleFieldApplySolWindow);
    // An instance of 0 or more means that he is on a battleground already; a missing own character
    // gets the same line of text.
    if (!own || own->GetBattlegroundInstance() >= 0)
    {
        ShowLine(NotifyText(kInOtherRoom));
        return false;
    }
    BFApplyRequest request = MakeRequest(room->GetRoomId(), room->GetOwnTeam(), members);
    request.flag = flag;
    pclClient->SendMsg(cltMsg(kRequestBFApply, request));
    // True says that the request was sent, not that the server has accepted it.
    return true;
}

bool cltBattleFieldManagerClient::ApplyTeamToRoom(int32_t team, std::span<const PickedMember> members) const
{
    // Checked before MakeRequest cuts the team to a byte, where -1 would turn into 255.
    if (team < 0 || team >= bf::kTeams)
        return false;
    BFApplyRequest request = MakeRequest(room->GetRoomId(), team, members);
    request.asTeam = 1;
    pclClient->SendMsg(cltMsg(kRequestBFApply, request));
    return true;
}

void cltBattleFieldManagerClient::RequestStrategicPosition(int32_t kind, bool on, int32_t team, int32_t slot) const
{
    // The player's own team goes first, the team asked about after it. Team and slot are cut to a
    // byte without a check, so callers must keep them within 0 to 255.
    pclClient->SendMsg(
        cltMsg(kRequestBFStrategicPosition, BFStrategicRequest{ room->GetRoomId(), uint8_t(room->GetOwnTeam()),
                                                uint8_t(team), uint8_t(slot), uint8_t(on), kind }));
}

void cltBattleFieldManagerClient::RequestFireTest() const
{
    // With nobody selected nothing is sent.
    if (const cltBFCharClient* const character = GetChars().GetSelectedChar())
        pclClient->SendMsg(cltMsg(kRequestBFFireTest, BFNumber{ character->GetCharId() }));
}

// --- Wins in a row ---------------------------------------------------------------------------------------------------

void cltBattleFieldManagerClient::OnContinueWinInfo(const BFContinueWin& info)
{
    wins.count = info.count;
    // The count is replaced each time, but a rate only by a positive one: a zero leaves the rate
    // that was told before.
    for (size_t type = 0; type < std::size(wins.rates); type++)
        if (info.rates[type] > 0)
            wins.rates[type] = info.rates[type];
}

bool cltBattleFieldManagerClient::IsContinueWinActive() const
{
    return room->GetRoomKind() == bf::All && room->GetMode() == 1 && wins.count > 0;
}

float cltBattleFieldManagerClient::GetContinueWinRate(int32_t type) const
{
    // The sign is tested before the cast, since a negative type would become a huge index. An
    // unknown type has the rate 0, and so no bonus.
    return type >= 0 && size_t(type) < std::size(wins.rates) ? wins.rates[type] : 0;
}

int32_t cltBattleFieldManagerClient::GetContinueWinBonus(int32_t type) const
{
    // The fraction is cut off: 3 wins at a rate of 2.5 make 7.5, which gives 7. The kind of room
    // is not asked here; that is up to IsContinueWinActive.
    return wins.count > 0 ? int32_t(float(wins.count) * GetContinueWinRate(type)) : 0;
}

// --- Portraits -------------------------------------------------------------------------------------------------------

void cltBattleFieldManagerClient::LoadViewPositions()
{
    // The table names kinds by code while a row keeps numbers, so the codes are read into these
    // strings first. Their count comes from the row's own array, so that the two always fit.
    std::u16string kinds[std::tuple_size_v<decltype(BFViewPosition::kinds)>];
    BFViewPosition row;
    // Works on the columns that stand in kinds and row, and appends a copy, because row is used
    // again for the next line.
    const auto take = [&]
    {
        std::ranges::transform(kinds, row.kinds.begin(),
            [](const auto& key) { return pclLogic->GetKindInfoSet().FindKindIndexByWideCode(key.c_str()); });
        viewPositions.push_back(row);
    };
    ReadTable(u"NBattleField/BF_CharViewPosition.ndt", nullptr, take, kinds, row.view.left, row.view.top,
        row.view.right, row.view.bottom, row.x, row.y, row.grows, row.column18);
}

const BFViewPosition* cltBattleFieldManagerClient::FindViewPosition(int32_t kind) const
{
    const auto found = std::ranges::find_if(
        viewPositions, [kind](const BFViewPosition& row) { return std::ranges::count(row.kinds, kind) > 0; });
    // The first row that lists the kind wins. Kind 0 or less answers null whatever the rows hold.
    // Rows are added only in the constructor, so the pointer stays good as long as the manager.
    return kind > 0 && found != viewPositions.end() ? &*found : nullptr;
}
