/*
 * Lets the leader tick squad members and apply for the battleground with them. Show makes the
 * window visible and fills in the squad, and Action then keeps the rows up to date or closes the
 * window when a battle has begun. Enter checks the conditions, sends the application and then who
 * rests, and closes. The rows and their ticks are handled by SquadEntryDlg, which gets the limit
 * from GetMaxMercenaries.
 */
#include "dialogs/battlefield/CFBattleGroundEntryDlg.h"

#include "game/char/Lookups.h"
#include "game/char/PickedMember.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltSolInfo.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/GameRequest.h"
#include "net/records/Mercenaries.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

// Serves both as the limit given to SquadEntryDlg and as the exact number that Enter demands, so
// the two cannot drift apart.
static constexpr int32_t kMercenaries = 4;

const DialogLayout& CFBattleGroundEntryDlg::Layout() const
{
    using D = CFBattleGroundEntryDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(14577, u"statictext_title", InterfaceText(5679), kLineCentre),
        Bind<&D::count>(14578, u"statictext_charlist"),
        Bind<&D::rowFaces>(14579, u"imagestatic_charbg", kNoMouse), // each of the nine rows is made from one
        Bind<&D::rowButtons>(14589, u"button_char", Click<&D::SelectRow>),
        Bind<&D::portraits>(14599, u"imagestatic_portrait", kNoMouse),
        Bind<&D::names>(14609, u"colorstatic_charname", kNoMouse),
        Bind<&D::ticks>(14619, u"checkbox_apply", kNoMouse),
        Bind<&D::tickButtons>(14629, u"button_apply", Click<&D::ToggleRow>),
        Unnamed<CDUIStatic>(14639, u"statictext_charinfo", InterfaceText(4000)),
        Bind<&D::figure>(14640, u"imagestatic_charview1", kNoMouse),
        Bind<&D::stage>(14641, u"imagestatic_charview2", kNoMouse),
        Unnamed<CDUIStatic>(14642, u"statictext_mapninfo", InterfaceText(4001)),
        Bind<&D::map>(14643, u"imagestatic_map", kNoMouse),
        Unnamed<CDUIImageStatic>(14644, u"imagestatic_pvpback", kNoMouse),
        Unnamed<CDUIColorStatic>(14645, u"colorstatic_roominfo", InterfaceText(5677)),
        Unnamed<CDUIButton>(14646, u"button_entry", InterfaceText(5678), Click<&D::Enter>),
        CloseButton(u"button_exit", Click<&D::CloseWindow>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BattleGround/DLG_BattleGroundEntry.ddf",
        .dialog = u"dialog_BGentry",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .actionMs = 200,
        .hidden = true,
        .follows = Follows::Squad,
        .until = Moment::Elsewhere };
    return layout;
}
REGISTER_DIALOG(CFBattleGroundEntryDlg, CFBattleGroundEntryDlg::kId);

void CFBattleGroundEntryDlg::OnCreate()
{
    // This override replaces the one of SquadEntryDlg, so the set-up there has to be called by
    // hand.
    SquadEntryDlg::OnCreate();
    map->SetTexture(u"DUI/Interface/BGWarField01MainMapImage.tga");
}

void CFBattleGroundEntryDlg::Show()
{
    SetVisible(true);
    ShowSquad();
}

int32_t CFBattleGroundEntryDlg::GetMaxMercenaries() const { return kMercenaries; }

// Runs every 200 ms, as the layout's actionMs says. It also closes the window when the own
// character is gone.
void CFBattleGroundEntryDlg::Action()
{
    const cltCharClient* const self = FindOwnChar();
    if (!self || self->IsInBattle())
        return CloseWindow();
    RefreshRows();
}

// Being in a party or a raid group rules the application out, and so does a missing own character;
// all three give the same notice.
void CFBattleGroundEntryDlg::Enter()
{
    const cltCharClient* const self = FindOwnChar();
    if (!self || self->GetPartyId() > 0 || self->GetRaidGroupId() > 0)
        return Tell(NotifyText(3105));
    // Exactly four must be ticked: three are refused just as five would be.
    if (CountTicked() != kMercenaries)
        return Tell(NotifyText(3096));
    Send(GAMEMSG_REQUEST_BGAPPLY, int32_t(0));
    // Row 0 is left out; the others are all reported, ticked or not. A ticked row is sent with
    // rests false, an unticked one with rests true, and a row without a member goes out with an
    // empty PickedMember.
    for (int32_t row = 1; row < kRows; row++)
        Send(RestRequest{ .place = GetMember(row) ? PickedMember::InSquad(row) : PickedMember(),
            .rests = !IsTicked(row),
            .quiet = 1 });
    pclClient->ShowNotifyMsg(texts::Battleground.Get(), MessageBoxText(1385).Get());
    CloseWindow();
}

// The close button, Action and Enter all leave through here, so that the talk tied to this
// window's id is ended before the dialog closes.
void CFBattleGroundEntryDlg::CloseWindow()
{
    pclClient->GetScreenEffect().EndTalkIn(kId);
    CloseDialog();
}
