/*
 * Shows the level and experience that fast hunting has brought, and lets the player choose who
 * receives them. Show asks the server for the figures before the dialog opens; SetReward and
 * SetPlace then put values into the controls. A click on either radio button goes through Choose,
 * which limits how often a choice is sent.
 */
#include "dialogs/battle/CFFastHuntRewardInfoDlg.h"

#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIRadioButton.h"

const DialogLayout& CFFastHuntRewardInfoDlg::Layout() const
{
    using D = CFFastHuntRewardInfoDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(13473, u"statictext_title"),
        Unnamed<CDUIStatic>(13474, u"statictext_rewardinfo"),
        Unnamed<CDUIStatic>(13475, u"statictext_level1"),
        Unnamed<CDUIStatic>(13476, u"statictext_exp1"),
        Bind<&D::level>(13477, u"statictext_level2"),
        Bind<&D::experience>(13478, u"statictext_exp2"),
        Unnamed<CDUIStatic>(13479, u"statictext_rewardpriority"),
        Bind<&D::squad>(13480, u"radiobutton_battlesquad", Click<&D::ChooseSquad>),
        Bind<&D::home>(13481, u"radiobutton_myhome", Click<&D::ChooseHome>),
        Unnamed<CDUIButton>(13482, u"button_ok", Click<&D::CloseDialog>),
        Unnamed<CDUIButton>(13483, u"button_help", Click<&D::ShowHelp>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FastHuntRewardInfoDlg/DLG_FastHuntRewardInfo.ddf",
        .dialog = u"dialog_FastHuntRewardInfo",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFFastHuntRewardInfoDlg, CFFastHuntRewardInfoDlg::kId);

void CFFastHuntRewardInfoDlg::Show()
{
    Send(GAMEMSG_REQUEST_FASTHUNTREWARDINFO);
    CDialogInterface::Show();
}

void CFFastHuntRewardInfoDlg::SetReward(int32_t newLevel, int64_t newExperience)
{
    // Levels count from 0 inside the game and from 1 on the screen: 41 is shown as 42.
    level->SetText(Format(u"%d", newLevel + 1));
    experience->SetText(GroupedNumber(newExperience));
}

void CFFastHuntRewardInfoDlg::SetPlace(uint8_t newPlace)
{
    place = newPlace;
    // Any value but kHome counts as the squad, so exactly one of the two buttons is checked.
    squad->SetChecked(place != kHome);
    home->SetChecked(place == kHome);
}

void CFFastHuntRewardInfoDlg::Choose(Place newPlace)
{
    constexpr uint32_t pause = 500;
    // A choice at clock 10000 blocks others up to and including 10500. Setting the old place again
    // undoes the mark that the click left on the button. The pause runs from the last accepted
    // choice, and 0 means that there was none.
    if (lastChoice && pclClient->GetClock() - lastChoice <= pause)
        return SetPlace(place); // the server will not hear of it
    lastChoice = pclClient->GetClock();
    // Has to come before the sending, because the message carries the stored place.
    SetPlace(newPlace);
    Send(GAMEMSG_REQUEST_FASTHUNTREWARDSET, place);
}

void CFFastHuntRewardInfoDlg::ShowHelp() { ShowGameHelper(303); }
