/*
 * Runs the battlefield's side panel, with its countdown and the buttons to warp, walk there or
 * give up. SetApplyInfo takes in the room number, the texts and both times; Action then writes the
 * remaining time every 200 ms. The buttons send requests that carry the stored room number, so
 * they depend on an accepted SetApplyInfo. Closing the panel puts a notice on its button in the
 * left menu.
 */
#include "dialogs/battlefield/CFBattleFieldPopUpDlg.h"

#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/menu/LeftMenuPopUp.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFBattleFieldPopUpDlg::Layout() const
{
    using D = CFBattleFieldPopUpDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::picture>(7989, u"imagestatic_bg", kNoMouse),
        Bind<&D::title>(7990, u"statictext_title"),
        Unnamed<CDUIButton>(7991, u"button_help", Click<&D::ShowHelp>),
        Bind<&D::fieldName>(7992, u"statictext_bfname"),
        Bind<&D::timer>(7993, u"colorstatic_timer"),
        Bind<&D::explanation>(7994, u"colorstatic_applyinfo"),
        Bind<&D::warp>(7995, u"button_warp", Click<&D::Warp>),
        Bind<&D::autoMove>(7996, u"button_automove", Click<&D::MoveThere>),
        Bind<&D::giveUp>(7997, u"button_giveup", Click<&D::AskGiveUp>),
        On<&D::HideIntoMenu>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/BattleField/FBattleFieldPopUpDlg/DLG_BattleFieldPopUp.ddf",
        .dialog = u"dialog_battlefieldpopup",
        .controls = controls,
        .actionMs = 200,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldPopUpDlg, CFBattleFieldPopUpDlg::kId);

void CFBattleFieldPopUpDlg::OnCreate()
{
    const cltBattleFieldRoomInfoClient& field = FieldRoom();
    // Without a picture name, the picture from the layout stays.
    if (!field.GetRoomDef().picture.empty())
        picture->SetTexture(Format(u"DUI/Interface/%s_314X317.tga", field.GetRoomDef().picture).c_str());
    fieldName->SetText(GetFieldMapName());
    PlaceBesideLeftMenuButton(*this, kLeftBattlefieldButton);
}

void CFBattleFieldPopUpDlg::Show()
{
    SetVisible(true);
    // The place is worked out again at each showing, so the panel follows its menu button if that
    // has moved since OnCreate.
    PlaceBesideLeftMenuButton(*this, kLeftBattlefieldButton);
    Activate(true);
}

void CFBattleFieldPopUpDlg::HideIntoMenu()
{
    Hide();
    // The menu dialog may not exist, and then the panel just hides.
    if (auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        menu->SetMenuNotify(kLeftBattlefieldButton, true);
}

void CFBattleFieldPopUpDlg::SetApplyInfo(const BFApplyInfo& info)
{
    // A negative room or a team out of range is dropped whole, so the earlier room, texts and
    // countdowns stay valid together.
    if (info.room < 0 || info.team >= bf::kTeams)
        return;
    room = info.room;
    title->SetText(GetFieldMapName());
    fieldName->SetText(GetFieldMapName());
    explanation->SetText(DescribeFieldRoom(info));
    apply.Start(info.applyTime);
    battle.Start(info.battleTime);
    // All three buttons are switched on every call, so a later record with an open state enables
    // them again.
    for (CDUIButton* const button : { warp, autoMove, giveUp })
        button->SetEnabled(info.state != BFApplyInfo::kClosed);
}

void CFBattleFieldPopUpDlg::ClearApplyCountdown()
{
    timer->ClearText();
    // Clearing the text alone would not last: the next Action would write it again while time was
    // left. The battle countdown is untouched.
    apply = {};
}

void CFBattleFieldPopUpDlg::Action()
{
    constexpr int32_t kApply = 2979, kBattle = 523;
    // The battle time goes first, so the gathering time shows only when no battle time is left.
    // With both at zero the text is not written at all.
    if (battle.GetLeft() > 0)
        timer->SetText(battle.GetText(InterfaceText(kBattle), true));
    else if (apply.GetLeft() > 0)
        timer->SetText(apply.GetText(InterfaceText(kApply), false));
}

// --- Buttons ---------------------------------------------------------------------------------------------------------

void CFBattleFieldPopUpDlg::ShowHelp() { ShowGameHelper(190); }
void CFBattleFieldPopUpDlg::MoveThere() { Send(kRequestBFEntryAutoMove, room); }

// Checks on this side whether a warp may be asked for, then only sends the request. Being in
// battle or warping too early is answered with a sound and a notice; the other refusals are
// silent.
void CFBattleFieldPopUpDlg::Warp()
{
    constexpr int32_t kInBattle = 531, kMinLevel = 20, kWait = 429, kLightBuff = 81, kLightWarp = 9, kUsualWarp = 1;
    constexpr int16_t kRefusedSound = 4731, kWaitSound = 171;
    const cltCharClient* const own = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!own || !person)
        return;
    if (own->IsInBattle())
    {
        pclClient->QueueEffectSound(kRefusedSound);
        return Tell(NotifyText(kInBattle));
    }
    if (own->GetBattlefieldIndex() >= 0 || own->GetLevel() < kMinLevel)
        return;
    // The buff selects a different type value, and that value is the percentage that must have
    // elapsed. The same number goes into the notice, so the player reads the limit that was
    // applied.
    const int32_t share = own->GetTypeValue(person->HasBuff(kLightBuff) ? kLightWarp : kUsualWarp);
    if (!own->HasElapsedPercent(share))
    {
        pclClient->QueueEffectSound(kWaitSound);
        return Tell(NotifyText(kWait).WithValues(share));
    }
    Send(kRequestBFWarp, room);
}

static bool MayGiveUp() // or why not
{
    constexpr int32_t kNotYours = 1343;
    const cltBattleFieldRoomInfoClient& field = FieldRoom();
    // The notice is given only in guild and raid rooms; elsewhere a refusal stays silent.
    const bool may = field.CanGiveUp();
    if (!may && (field.GetRoomKind() == bf::Guild || field.GetRoomKind() == bf::Raid))
        CDialogInterface::Tell(NotifyText(kNotYours));
    return may;
}

void CFBattleFieldPopUpDlg::AskGiveUp()
{
    // Asked before the question appears, so a player without the right never sees it, and asked
    // again on the answer.
    if (MayGiveUp())
        Ask(InterfaceText(1534), texts::GiveUpQuestion.WithValues(GetFieldMapName()).c_str(),
            [this]
            {
                if (MayGiveUp()) // another one may lead by now
                    Send(kRequestBFGiveUp, room);
            });
}
