// What a battle does to the characters on the road, and what the player does with his squad in it.
#include "game/PlayerNews.h"
#include "game/char/KZPannelManager.h"
#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/PickedMember.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/cltClient.h"
#include "game/common/LineColour.h"
#include "game/common/Texts.h"

// In a battle the fighter's own figure falls. Heroes walk on, weak as they are: nothing would raise them on the road.
void cltCharManager::OnSolDeath(CharSlot slot, int32_t place)
{
    cltCharClient* const character = GetUserChar(slot);
    if (place != 0 || !character || IsPlayer(character->GetCharUnique()) || character->IsInBattle())
        return;
    cltOrderData order;
    order.Set(OrderKind::Die, 0);
    character->SetPendingOrder(order);
}

void cltCharManager::LeaveBattleMode()
{
    for (const CharSlot slot : active)
        if (cltCharClient* const character = GetUserChar(slot))
            character->SetBattleRoomIndex(-1);
}

// One who waits in reserve takes the selected member's place.
void cltCharClient::RequestReserveSwap(int32_t reserve, bool)
{
    struct Request
    {
        int32_t kind = 15;
        SquadPlace8 slot;
        HallPlace8 reserve;
    };
    constexpr uint16_t kRequestSwap = 3103, kSize = 6;
    constexpr int32_t kNotTheMaster = 169, kNobody = 170, kNotThisOne = 3176, kHasFought = 1194, kOnBattlefield = 1338,
                      kFallen = 171, kTimeIsOver = 173;
    const auto& persons = pclLogic->GetPersonInfoManager();
    const cltStoredSolInfo* const waiting = persons.GetTableEntry(kOwnSlot, reserve);
    KZPannelManager& selection = pclClient->GetSquadSelection();
    if (GetBattleRoomIndex() < 0 || !waiting || !waiting->IsUsed())
        return;
    const auto refuse = [](int32_t text) { ShowLine(NotifyText(text)); };
    const int32_t slot = selection.GetSelected();
    const cltSolInfo* const member = GetPersonInfo() ? GetPersonInfo()->GetSol(slot) : nullptr;
    if (slot == 0)
        return refuse(kNotTheMaster);
    if (!member || !member->IsUsed())
        return refuse(kNobody);
    if (IsLent(*member))
        return refuse(kNotThisOne);
    if (member->GetSlotKind() == 1 || waiting->IsSlot(1))
        return refuse(kHasFought);
    if (GetBattlefieldIndex() >= 0)
        return refuse(kOnBattlefield);
    if (member->GetLife() <= 0)
        return refuse(kFallen);
    if (!persons.IsTableEntryCurrent(kOwnSlot, reserve))
        return refuse(kTimeIsOver);
    const Request request{ .slot = PickedMember::InSquad(slot),
        .reserve = PickedMember::At(PickedMember::Hall, reserve) };
    SendMsg(cltMsg(kRequestSwap, kSize, &request));
    selection.Select(0);
}
