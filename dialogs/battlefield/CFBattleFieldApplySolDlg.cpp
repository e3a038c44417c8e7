// Who of the squad goes to the battlefield, as they stand in their formation.
#include "core/WindowIds.h"
#include "dialogs/mercenary/SolTexts.h"
#include "game/battlefield/cltBattleFieldManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/PickedMember.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"
#include "ui/ControlFillers.h"

// Nine formation positions each have a portrait, a button and a tick. Show sets the ticks, the
// timed Action keeps the pictures up to date, and AskApply gathers the chosen members for Apply
// once the player has agreed.
class CFBattleFieldApplySolDlg : public CDialogInterface
{
public:
    void Show() override
    {
        const cltCharClient* const own = FindOwnChar();
        if (!own || own->IsInBattle())
            return;
        CDialogInterface::Show();
        // The ticks get their state here and not in Refresh, which runs again and again while the
        // dialog is open and would undo the player's choices.
        for (int32_t i = 0; i < kPlaces; i++)
            if (const cltSolInfo* const sol = MemberAt(i))
                ticks[i]->SetChecked(!sol->GetTakePart());
        Refresh();
    }

    void Refresh() override
    {
        for (int32_t i = 0; i < kPlaces; i++)
        {
            // MemberAt turns the formation position i into a place in the squad. The two differ:
            // position 4 may hold the member in place 2.
            int32_t place = -1;
            const cltSolInfo* const sol = MemberAt(i, &place);
            ticks[i]->SetVisible(sol && place > 0); // the hero always goes
            portraits[i]->SetVisible(sol);
            if (sol)
            {
                SetCharPortrait(portraits[i], sol->GetKind(), sol->GetLife() > 0);
                // The texture area is four button widths wide: a button 40 wide and 50 high takes
                // 160 by 50.
                buttons[i]->SetTextureRect({ 0, 0, 4 * buttons[i]->GetWidth(), buttons[i]->GetHeight() });
            }
            // A member found means that the own person exists, so he is used here without a check.
            buttons[i]->SetToolTipText(
                sol ? MakeSummaryText(*FindOwnPerson()->GetSol(place), FindOwnPerson()->GetSolName(place)) : u"");
        }
    }

    // Once the own character has a battlefield index, from 0 up, the application has gone through
    // and the dialog closes itself.
    void Action() override
    {
        const cltCharClient* const own = FindOwnChar();
        if (own && own->GetBattlefieldIndex() >= 0)
            CloseDialog();
        else
            Refresh();
    }

private:
    static constexpr int32_t kPlaces = 9;

    const DialogLayout& Layout() const override
    {
        using D = CFBattleFieldApplySolDlg;
        static constexpr ControlBinding controls[] = {
            Unnamed<CDUIStatic>(8018, u"statictext_title"),
            Unnamed<CDUIStatic>(8019, u"statictext_explain"),
            Bind<&D::portraits>(8020, u"imagestatic_sol_%d", From(0), kNoMouse),
            Bind<&D::buttons>(8030, u"button_sol_%d", From(0), Click<&D::Toggle>),
            Bind<&D::ticks>(8040, u"checkboxbfapply%d", From(0)),
            Unnamed<CDUIButton>(8050, u"button_ok", Click<&D::AskApply>),
        };
        static constexpr DialogLayout layout = {
            .file = u"DUI/BattleField/FBattleFieldApplySolDlg/DLG_BattleFieldApplySol.ddf",
            .dialog = u"dialog_battlefieldapplysol",
            .controls = controls,
            .place = SC_CENTER_CENTER,
            .actionMs = 200,
            .hidden = true
        };
        return layout;
    }

    // Gives the member at a formation position, or null if nobody stands there or his record is
    // unused. The place is written in either case, -1 if none was found, so callers must look at
    // the result before they trust it.
    static const cltSolInfo* MemberAt(int32_t position, int32_t* place = nullptr)
    {
        const cltPersonInfoChild* const person = FindOwnPerson();
        const int32_t found = person ? person->FindSolBySlotByte(uint8_t(position), false) : -1;
        if (place)
            *place = found;
        const cltSolInfo* const sol = found >= 0 ? person->GetSol(found) : nullptr;
        return sol && sol->IsUsed() ? sol : nullptr;
    }

    // A click on an empty position turns a hidden tick, which does no harm because AskApply skips
    // positions without a member.
    void Toggle(int32_t position) { ticks[position]->SetChecked(!ticks[position]->IsChecked()); }

    void AskApply()
    {
        MsgBoxInfo question;
        question.Set(this, MessageBoxText(948).Get(), MessageBoxText(949).Get(), MsgBoxInfo::kYesNo, 0);
        std::vector<PickedMember> members;
        // MemberAt comes first in the condition because it sets the place that the rest of it
        // reads. With the hero at position 4 and a ticked member at position 1, the list holds
        // that member and then the hero.
        for (int32_t i = 0, place = -1; i < kPlaces; i++)
            if (MemberAt(i, &place) && (place == 0 || ticks[i]->IsChecked()))
            {
                members.push_back(PickedMember::InSquad(place));
                question.IsAbout(members.back());
            }
        // The list is copied into the answer, so ticks changed while the question is open no
        // longer count.
        Ask(std::move(question), [members] { Apply(members); });
    }

    // It is static and takes the list by value of the copy in the answer, so it needs nothing of
    // the dialog. The conditions are tested here, after the answer, since they may have changed
    // meanwhile.
    static void Apply(const std::vector<PickedMember>& members)
    {
        const cltBattleFieldRoomInfoClient& room = FieldRoom();
        const cltPersonInfoChild* const self = FindOwnPerson();
        const auto mayGo = [&](const PickedMember& member) // the hero always does
        { return member.GetPlace() == 0 || room.CanApplyWith(self->GetSol(member.GetPlace())); };
        // The test for self must stay first, as mayGo uses it. One member who may not go is enough
        // to stop the whole application.
        if (self && std::ranges::all_of(members, mayGo) && room.CanApply(int32_t(members.size()), room.GetOwnTeam()))
            pclClient->GetBattleField().ApplyToRoom(members, false); // closes this dialog
    }

    // These three arrays are indexed by formation position, not by place in the squad.
    CDUIImageStatic* portraits[kPlaces] = {};
    CDUIButton* buttons[kPlaces] = {};
    CDUICheckBox* ticks[kPlaces] = {};
};
REGISTER_DIALOG(CFBattleFieldApplySolDlg, kBattleFieldApplySolWindow);
