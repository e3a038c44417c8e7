/*
 * Prints the participants and spectators of the client's battle room as text, with the squad
 * members of each participant. The number typed in is only checked for its range: 7 and 1499 both
 * show room 0, while 1500 is refused. When a check fails or the battle isn't active, the text
 * shown before stays.
 */
#include "tools/cltDevBattleInfo.h"

#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"

const PlannedLayout& cltDevBattleInfo::Layout() const
{
    using D = cltDevBattleInfo;
    static constexpr ControlBinding controls[] = {
        Bind<&D::room>(1605, u"Battle Index", kDigits, Enter<&D::ShowInfo>),
        Unnamed<CDUIButton>(1794, u"ShowInfo", Click<&D::ShowInfo>),
        Bind<&D::info>(1606, u""),
        Unnamed<CDUIButton>(2, u"Close", Click<&D::Hide>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr ControlSpot spots[] = {
        { 1605, 100, 34, 70 },
        { 1794, 176, 34, 90 },
        { 1606, 10, 62, 420, 330, true },
        { 2, 350, 400, 80 },
    };
    static constexpr PlannedLayout layout = PlanWindow(u"Battle Room Info", { 440, 430 }, controls, spots);
    return layout;
}
REGISTER_DIALOG(cltDevBattleInfo, cltDevBattleInfo::kId);

void cltDevBattleInfo::ShowInfo()
{
    constexpr int32_t serverRooms = 1500, ownRoom = 0; // the client knows no other
    const int32_t number = NumberIn(*room);
    const cltBattleRoomInfo* const battle = pclLogic->GetBattleManager().GetRoom(ownRoom);
    if (number < 0 || number >= serverRooms || !battle || !battle->IsActive())
        return;

    std::u16string text;
    for (int32_t i = 0; i < cltBattleRoomInfo::kParticipants; i++)
    {
        const CharId character = battle->GetParticipantId(i);
        if (character.value <= 0)
            continue;
        // The number printed is the place in the room plus one, and empty places are skipped
        // without closing the gap: with places 0 and 2 taken, the numbers are 1 and 3.
        text += GameMasterText(282).With(u"$index", i + 1, u"%charunique", character.value) + u"\r\n";
        const cltPersonInfoChild* const person = FindPersonById(character);
        // A participant whose person can't be found keeps the line above but gets no squad lines,
        // as the loop ends at its first test.
        for (int32_t place = 0; person && place < cltPersonInfo::kSquad; place++)
            if (const cltSolInfo& member = *person->GetSol(place); member.IsUsed())
                text += Format(u"Kind:%d\tTurnAct:%d\tLife:%d\r\n", member.GetKind(), person->GetSolStatusByte(place),
                    member.GetLife());
    }
    for (int32_t i = 0; i < cltBattleRoomInfo::kSpectators; i++)
        if (const CharId character = battle->GetSpectatorId(i); character.value > 0)
            text += GameMasterText(283).With(u"$index", i + 1, u"%charunique", character.value) + u"\r\n";
    info->SetText(text);
}
