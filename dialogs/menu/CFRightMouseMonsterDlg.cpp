/*
 * Keeps one character as the target of a pop-up menu and turns its entries into a server request,
 * a toggled follow or a question about fighting. Open stores both the slot and the character's id,
 * then chooses the entries by the state at that moment. Follow and the two battle entries look the
 * character up again when clicked, while ShowDetails sends the stored id as it is. Each click
 * handler closes the menu, whether or not it did anything.
 */
#include "dialogs/menu/CFRightMouseMonsterDlg.h"

#include "dialogs/mercenary/CFCharInfoDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "net/GameRequest.h"
#include "net/records/PersonRequests.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFRightMouseMonsterDlg::Layout() const
{
    using D = CFRightMouseMonsterDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::highlight>(1669, u"imagestatic_selmenu", kHidden | kNoMouse),
        Bind<&D::details>(1670, u"button_detailinfo", Click<&D::ShowDetails>),
        Bind<&D::follow>(1672, u"button_follow", Click<&D::Follow>),
        Bind<&D::watchBattle>(1671, u"button_battlejoin", Click<&D::WatchBattle>),
        Bind<&D::joinBattle>(1673, u"button_withmonster", Click<&D::JoinBattle>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/RightMouseMenu/DLG_RightMouseMonster.ddf",
        .dialog = u"dialog_rightmousemonster",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1000,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFRightMouseMonsterDlg, CFRightMouseMonsterDlg::kId);

void CFRightMouseMonsterDlg::OnCreate()
{
    entries = { details, follow, watchBattle, joinBattle };
    NeedsDialog(*details, CFCharInfoDlg::kId);
}

void CFRightMouseMonsterDlg::Open(CharSlot slot, int32_t x, int32_t y, bool noFollow)
{
    const cltCharClient* const self = FindOwnChar();
    const cltCharClient* const other = FindCharacter(slot);
    if (!self || !other)
        return;
    // A slot can pass to another character while the menu stands open, so the id is kept with it
    // and FindTarget compares both.
    target = slot;
    targetId = other->GetCharUnique();
    const bool fights = other->GetStatus().Test(CharState::InBattle);
    const bool follows = self->GetFollowTarget() == other->GetCharUnique();
    watchBattle->SetVisible(fights);
    // Joining asks for more than watching: the fight must also be open to this character's state
    // and kind, and noFollow takes the entry away together with the one for following.
    joinBattle->SetVisible(
        fights && !noFollow && !other->IsInRestrictedState() && !other->HasKindFlag(KindFlag::MONSTER));
    follow->SetVisible(!noFollow && other->HasKindFlag(KindFlag::MOVE));
    // The entry toggles, so it gets another text while the player already follows this character.
    if (follows)
        follow->SetText(GetText_TextMgr(715));
    OpenAt({ x, y }, { .step = { 0, 20 }, .border = 40 });
}

void CFRightMouseMonsterDlg::ShowDetails()
{
    Send(GAMEMSG_REQUEST_PERSONPRIVATEINFO, PersonInfoRequest{ .charId = targetId });
    CloseDialog();
}

// Null when he has gone, also when another one has his place.
static const cltCharClient* FindTarget(CharSlot slot, CharId charId)
{
    const cltCharClient* const there = FindCharacter(slot);
    return there && there->GetCharUnique() == charId ? there : nullptr;
}

void CFRightMouseMonsterDlg::Follow()
{
    if (FindTarget(target, targetId))
        ToggleFollow(target);
    CloseDialog();
}

void CFRightMouseMonsterDlg::WatchBattle()
{
    const cltCharClient* const other = FindTarget(target, targetId);
    if (other && other->GetStatus().Test(CharState::InBattle))
        Send(GAMEMSG_REQUEST_BATTLEJOINOBSERVER, other->GetCharUnique());
    CloseDialog();
}

void CFRightMouseMonsterDlg::JoinBattle()
{
    // The fight may have ended, or the character become restricted, since Open chose the entries,
    // so both are tested again before the player is asked.
    const cltCharClient* const other = FindTarget(target, targetId);
    if (other && other->GetStatus().Test(CharState::InBattle) && !other->IsInRestrictedState())
        AskToFight(*other, texts::Battle, MessageBoxText(277));
    CloseDialog();
}
