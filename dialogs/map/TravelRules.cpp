/*
 * Answers whether the player may travel, and sends a warp request once the map's file is there.
 * The questions are independent, and AskForWarp asks only about the file, so callers check level,
 * battle or events themselves. Most refusals tell the player the reason on the spot, so a caller
 * should not add a message of its own.
 */
#include "dialogs/map/TravelRules.h"

#include "core/Utf.h"
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/town/cltVillageManager.h"
#include "game/world/MapTypes.h"
#include "game/world/cltMapManager.h"
#include "patcher/NPatch.h"
#include "platform/File.h"
#include "present/managers/cltEventTournamentManager.h"
#include "ui/CDialogInterface.h"

bool MayTravelTo(int32_t map, bool tell)
{
    constexpr int32_t startingMap = 101;
    const cltCharClient* const self = FindOwnChar();
    // From map 101 only a game master may leave this way. This refusal, like that of a map out of
    // range, gives no message even if tell is set.
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!self || !person || map < 0 || map >= cltMapManager::kMaps ||
        (self->GetMapIndex() == startingMap && !IsGameMaster(self)))
        return false;
    const cltMapManager& maps = pclClient->GetMapManager();
    // Villages are open at every level.
    if (pclClient->GetVillageManager().GetVillageByte(maps.GetMapVillage(map)) == 1)
        return true;
    const int32_t level = maps.GetLevelLimit(map);
    if (person->GetLevel() >= level)
        return true;
    if (tell)
        CDialogInterface::Tell(NotifyText(1121).WithValues(level).c_str(), kLineWhite);
    return false;
}

bool IsMapInstalled(int32_t map)
{
    constexpr int32_t comesLater = 3062;
    constexpr int16_t refused = 3;
    const char* const type = GetMapTypeName(pclLogic->GetMapManager().GetMapType(map));
    const std::u16string file = ToUtf16(Format("nmap\\%s\\%s.Map", type ? type : "", type ? type : ""));
    // A map without a type name has no file to wait for and passes. Otherwise a type "abc" needs
    // nmap\abc\abc.Map, and the file must exist even when the request for it succeeds.
    if (!type || (RequestPatchFiles(file, {}, NPatch::kBehind) && platform::FileExists(file)))
        return true;
    CDialogInterface::Tell(NotifyText(comesLater), kLineGold);
    pclClient->QueueEffectSound(refused);
    return false;
}

void AskForWarp(const SystemWarpRequest& where)
{
    if (IsMapInstalled(where.map))
        CDialogInterface::Send(where);
}

bool IsHeldHere()
{
    const cltCharClient* const self = FindOwnChar();
    const bool fights = self && self->GetStatus().Test(cltCharStatus::Battleground);
    const bool isOnStage = self && self->GetStatus().Test(cltCharStatus::PopStage);
    if (fights || isOnStage)
        CDialogInterface::Tell(fights ? texts::NotInHere : texts::NotOnStage);
    return fights || isOnStage;
}

bool IsTravelForbidden()
{
    const bool forbidden = pclClient->GetEventTournaments().AnyEventHasFlag(cltEventTournamentManager::kNoWarpOrParty);
    if (forbidden)
        CDialogInterface::Tell(texts::NotDuringEvent);
    return forbidden;
}
