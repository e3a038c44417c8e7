/*
 * Decides on the client whether the player may start a combat or enter a room, and fills the
 * record that accepts a room. Both checks look up the own character anew and show a refusal
 * themselves, so a caller just stops on false. Without an own character they return false and show
 * nothing.
 */
#include "dialogs/pvp/CombatRooms.h"

#include "dialogs/league/LeagueNames.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/ContentRules.h"

static void ShowNotice(int32_t text) { pclClient->ShowNotifyMsg(texts::CombatMatch.Get(), MessageBoxText(text).Get()); }

TextId CombatSizeText(const CombatRoom& room) { return InterfaceText(room.isNine == 1 ? 1595 : 1596); }

bool MayStartCombat()
{
    constexpr int32_t busy = 758;
    const cltCharClient* const self = FindOwnChar();
    if (self && self->GetStatus().Test(cltCharStatus::LeftAlone))
        ShowNotice(busy);
    return self && !self->GetStatus().Test(cltCharStatus::LeftAlone);
}

bool MayEnterRoom(const CombatRoom& room)
{
    constexpr int32_t wrongRange = 744, tooPoor = 741, tooMuch = 740;
    const cltCharClient* const self = FindOwnChar();
    if (!self)
        return false;
    const int32_t level = self->GetLevel(), own = GetOwnLeague().leagueClass;
    int32_t refusal = 0;
    // Both ends of the class and level ranges are allowed. The first failing test decides the
    // message, so a wrong level hides a lack of money.
    if (own < room.lowestClass || own > room.highestClass || level < room.lowestLevel || level > room.highestLevel)
        refusal = wrongRange;
    else if (room.stake > self->GetMoney())
        refusal = tooPoor;
    else if (room.stake > GetCombatStakeLimit(level))
        refusal = tooMuch;
    if (refusal)
        ShowNotice(refusal);
    return !refusal;
}

bool IsOwnRoom(const CombatRoom& room)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    return self && room.id != -1 && room.ownerPerson == self->GetPersonId().value;
}

CombatAcceptance AcceptRoom(const CombatRoom& room, bool isInvited, int32_t secret)
{
    // An invited player's secret goes out as 0. Otherwise it is cut to 16 bits: 70000 would become
    // 4464.
    return { .room = room.id,
        .ownerPerson = room.ownerPerson,
        .isInvited = isInvited,
        .key = room.key,
        .secret = int16_t(isInvited ? 0 : secret) };
}
