// The battlefield's keys: each does what a button of the command menu does.
#include "client/Accelerators.h"
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "dialogs/battlefield/CFBattleFieldMainMapDlg.h"
#include "game/PlayerNews.h"
#include "game/battle/cltBattleGageSkillManager.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "game/char/MatchEntries.h"
#include "game/char/SkillRecord.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "present/MouseInputRecord.h"

#include <algorithm>

namespace
{
    enum Key : int32_t
    {
        kEscape = 27,
        kControl = 17,
        kSkipTurn = 192,
    };
    // The position in this string is the skill's place: Q is 0 and T is 4. OnKey searches it
    // directly, so the order of the letters matters.
    constexpr std::u16string_view kSkillKeys = u"QWERT";

    enum Caption : int32_t // orders whose words show what begins
    {
        kAttackCaption = 30,
        kEndCaption = 32,
        kGuardCaption = 41,
        kBoardCaption = 44,
        kSummonCaption = 46,
        kAutoMoveCaption = 50,
    };
}

// Starts the skill in the given place for the selected fighter. The result tells OnKey whether the
// key is used up: only an empty place leaves it to others, while a refused skill or one without a
// magic still takes it.
static bool UseSkill(cltBFCharManagerClient& chars, const cltBFCharClient& actor, int32_t place)
{
    const SkillRecord* const skill = FindSkillRecord(actor.GetSol()->GetSkill(place)->skill);
    if (!skill)
        return false;
    int32_t reason = 0;
    if (skill->GetMagic() <= 0)
        return true;
    if (!chars.CheckMagicReady(skill->GetMagic(), reason))
        cltBFCharManagerClient::TellRefusal(reason);
    else
    {
        chars.GetClientRoom()->PlayCaption(pclLogic->GetOrderManager().FindOrderIndex(skill->GetMagic()));
        // BeginMagic either casts at once, if the magic hits only its caster, or switches to the
        // mode in which the player picks a cell.
        chars.BeginMagic(skill->GetMagic());
    }
    return true;
}

// The gauge and its skill belong to the player's own character, but BeginMagic casts with the
// selected fighter.
static bool UseGaugeSkill(cltBFCharManagerClient& chars)
{
    constexpr int32_t kFullGauge = 10'000, kNotYourTurn = 3083, kNotCharged = 3076;
    cltPersonInfoChild* const person = FindOwnPerson();
    cltCharClient* const hero = FindOwnChar();
    if (!person || !hero || !person->GetGageSkills().HasSkill())
        return false;
    if (chars.IsMyTurn() && hero->GetStatus().Test(CharState::GaugeBlocked))
        return false;
    // On the player's turn the gauge must have reached 10'000, so 9'999 brings the text about the
    // charge; out of turn the other text is shown, however full the gauge is.
    if (!chars.IsMyTurn() || hero->GetBattleGage().current < kFullGauge)
    {
        ShowLine(NotifyText(chars.IsMyTurn() ? kNotCharged : kNotYourTurn));
        return false;
    }
    const int32_t magic = pclLogic->GetBattleGageSkillManager().GetMagicIndex(person->GetGageSkills().GetActive().id);
    chars.GetClientRoom()->PlayCaption(pclLogic->GetOrderManager().FindOrderIndex(magic));
    chars.BeginMagic(magic);
    pclClient->RefreshActionMode();
    return true;
}

static bool MarkTarget(int32_t mark, int32_t character)
{
    struct Request
    {
        int32_t mark, character;
        uint8_t on, unused[3];
    };
    // The mouse points at nobody when the index is -1, and then no request is sent.
    if (character < 0)
        return false;
    pclClient->SendMsg(cltMsg(kRequestRaidTargetIcon, Request{ mark, character, 1, {} }));
    return true;
}

static bool ToggleMap()
{
    auto* const map = pclClient->GetDialog<CFBattleFieldMainMapDlg>();
    if (map)
        map->IsVisible() ? map->Hide() : map->Show();
    // True if there is a map at all, shown or hidden, so that M stays free for others where there
    // is none.
    return map;
}

// Returns whether the key has been used up. The checks go from what works without a fighter, such
// as marks, names and the map, to what needs a selected one, and the order matters: Escape and the
// marks have to be reached before a missing selection ends the search.
bool cltBFCharManagerClient::OnKey(int32_t code)
{
    constexpr int32_t kMarks = 6, kCannotGuard = 1837;
    cltBattleFieldRoomInfoClient* const client = GetClientRoom();
    const cltBFCharClient* const actor = GetSelectedChar();
    if (!client || IsAnyAutoMove() || pclClient->IsInputLocked())
        return false;
    if (code == kEscape && mode == Mode::None)
        return false;
    if (code == kEscape)
    {
        CancelModes();
        return true;
    }
    // Six keys in a row stand for marks 0 to 5, which are set on the fighter below the mouse.
    if (code >= kTargetMark && code < kTargetMark + kMarks)
        return MarkTarget(code - kTargetMark, hovered);
    if (code == kToggleNames)
    {
        SetShowNames(!showNames);
        // The names are switched, yet the key is reported as unused, so others may react to it as
        // well.
        return false;
    }
    if (code == 'M' && ToggleMap())
        return true;
    if (const cltCharClient* const hero = code == 'V' ? FindOwnChar() : nullptr; IsGameMaster(hero))
    {
        ShowTurnMarks(!AreTurnMarksShown());
        return true;
    }
    if (!actor || pclClient->IsObserver())
        return false;
    if (code == kControl)
    {
        // controlTime holds when the key went down, with 0 for not at all. While it is set,
        // repeats of the key are ignored, and the max keeps a clock of 0 from looking like no
        // press.
        if (!actor->CanStillMove() || controlTime)
            return false;
        controlTime = std::max(pclLogic->GetClock(), 1u);
        return true;
    }
    if (code == kSkipTurn)
    {
        SendServer_TurnSkip();
        return true;
    }
    if (const size_t place = kSkillKeys.find(char16_t(code)); place != kSkillKeys.npos)
        return UseSkill(*this, *actor, int32_t(place));

    const auto character = int16_t(actor->GetCharId());
    const bool plain = !room->IsNormalBattle() && !room->IsTeamLeague();
    switch (code)
    {
        case 'A':
        {
            CancelModes();
            auto* const menu = pclClient->GetDialog<CFBattleFieldCommandMenuDlg>();
            client->PlayCaption(menu ? menu->RunAttackKey() : kAttackCaption);
            return true;
        }
        case 'F':
            CancelModes();
            GetFighter(character)->EndUnitTurn();
            client->PlayCaption(kEndCaption);
            return true;
        case 'G':
            CancelModes();
            // Guarding is sent as ending the action on the cell where he stands. Only melee
            // fighters can do it; the others get a line of explanation, and the caption appears
            // either way.
            if (actor->IsMelee())
                SendOrderNow(
                    { .kind = kBFEndAction, .character = character, .x = actor->GetCell().x, .y = actor->GetCell().y });
            else
                ShowLine(NotifyText(kCannotGuard));
            client->PlayCaption(kGuardCaption);
            return true;
        case 'C':
        {
            int32_t reason = 0;
            if (actor->CanUseSquadSkill(reason))
                SendOrderNow({ .kind = kBFRecover, .character = character, .target = 0 });
            else
                TellRefusal(reason);
            return true;
        }
        case 'J': return UseGaugeSkill(*this);
        case 'P':
        case 'U':
            // Only outside normal battles and the team league do these two keys start a mode, yet
            // they count as used in any room.
            if (plain)
            {
                SetMode(code == 'P' ? Mode::AutoMove : Mode::Board);
                client->PlayCaption(code == 'P' ? kAutoMoveCaption : kBoardCaption);
            }
            return true;
        case 'S':
            if (room->IsTeamLeague() && room->GetMode() == 1)
                return false;
            if (auto* const menu = pclClient->GetDialog<CFBattleFieldCommandMenuDlg>())
                menu->OpenSummonList();
            client->PlayCaption(kSummonCaption);
            return true;
        default: return false;
    }
}
