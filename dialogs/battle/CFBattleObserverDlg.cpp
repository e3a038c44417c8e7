/*
 * Shows the two sides of a watched battle with league emblem, points, portrait and name. SetBattle
 * takes the participants' ids from the room, fills one column for each side and makes the dialog
 * visible. A name that is not known yet is requested from the server, and the SetPlayerName that
 * takes a message fills it in later. The stored ids tie all this together: both ways of setting a
 * name check against them, and FindSide searches them.
 */
#include "dialogs/battle/CFBattleObserverDlg.h"

#include "game/battle/cltBattleRoomInfo.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "net/GameRequest.h"
#include "net/cltMsg.h"
#include "net/records/Battle.h"
#include "net/records/League.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/UiHost.h"

#include <bit>

const DialogLayout& CFBattleObserverDlg::Layout() const
{
    using D = CFBattleObserverDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(6398, u"imagestatic_back_ally_0", kNoMouse),
        Unnamed<CDUIImageStatic>(6399, u"imagestatic_back_ally_1", kNoMouse),
        Bind<&D::points>(6400, u"statictext_point_ally_%d", From{ 0 }, kNoMouse),
        Bind<&D::classes>(6402, u"imagestatic_class_ally_%d", From{ 0 }, kNoMouse),
        Bind<&D::names>(6404, u"colorstatic_name_ally_%d", From{ 0 }, kNoMouse),
        Bind<&D::portraits>(6406, u"imagestatic_sol_ally_%d", From{ 0 }),
        Unnamed<CDUIImageStatic>(6408, u"imagestatic_vs"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FBattleObserverDlg/DLG_FBattleObserver.ddf",
        .dialog = u"dialog_fbattleobserver",
        .controls = controls,
        .hidden = true,
        .until = Moment::FightOver };
    return layout;
}
REGISTER_DIALOG(CFBattleObserverDlg, CFBattleObserverDlg::kId);

void CFBattleObserverDlg::SetBattle(const cltBattleRoomInfo& battle)
{
    constexpr int32_t lastClass = 26, columns = 4;
    // The distance from the top grows with the screen: 78 at a height of 768, 109 at 1080.
    const int32_t top = 78 * ui::ScreenSize().height / 768;
    constexpr Size emblem{ 123, 61 };
    for (int32_t side = 0; side < kSides; side++)
    {
        // Stored before the character is looked up, so that FindSide knows this side even when the
        // character is not found and the rest is skipped.
        characters[size_t(side)] = battle.GetParticipantId(side);
        const cltCharClient* const character = FindCharacterById(characters[size_t(side)]);
        cltPersonInfoChild* const person = character ? character->GetPersonInfo() : nullptr;
        if (!person)
            continue;
        const auto league = std::bit_cast<LeagueRecord>(*person->GetLeagueClass(0));
        // The emblem sheet is cut for classes 0 to 26; a higher one would point outside it, so the
        // dialog closes instead of being shown.
        if (league.leagueClass > lastClass)
            return CloseDialog();
        // Emblems stand four in a row: class 10 is column 2 of row 2, so its picture starts at
        // 246, 122.
        const int32_t left = league.leagueClass % columns * emblem.width;
        const int32_t above = league.leagueClass / columns * emblem.height;
        classes[size_t(side)]->SetTextureRect({ left, above, left + emblem.width, above + emblem.height });
        points[size_t(side)]->SetText(InterfaceText(1821).With(u"$point", league.count));
        SetCharPortrait(portraits[size_t(side)], character->GetKind(), true);
        SetPlayerName(characters[size_t(side)], character->GetName());
        // An empty name means that it has to be asked for; side and id go along so that the answer
        // can be matched to its column.
        if (!*character->GetName())
            Send(GAMEMSG_REQUEST_BATTLEOBSERVERPLAYERNAME, std::array{ side, characters[size_t(side)].value });
    }
    SetPosition((ui::ScreenSize().width - GetWidth()) / 2, top);
    SetVisible(true);
}

void CFBattleObserverDlg::SetPlayerName(CharId player, std::u16string_view name)
{
    if (const int32_t side = FindSide(player); side >= 0)
        names[size_t(side)]->SetText(name.empty() ? u"" : std::u16string(InterfaceText(1827).With(u"id", name)));
}

void CFBattleObserverDlg::SetPlayerName(const cltMsg& msg)
{
    const auto player = msg.Body<ObservedPlayer>();
    // The side is checked before it is used as an index. The id must also be the one now stored
    // there, so an answer about a pair no longer shown changes nothing.
    if (player && player->side < kSides && characters[player->side] == player->character)
        SetPlayerName(player->character, player->name);
}

int32_t CFBattleObserverDlg::FindSide(CharId character) const
{
    const auto found = std::ranges::find(characters, character);
    return found == characters.end() ? -1 : int32_t(found - characters.begin());
}
