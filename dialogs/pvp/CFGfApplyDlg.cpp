/*
 * Lets a player apply for the guild fight, shows its prize and counts down to its start. SetStatus
 * keeps the news together with the clock reading at which it came, and Action works out the time
 * left from the two, so nothing is counted down in place. Action also moves the window and
 * rewrites its texts while it is visible. The apply button leads to leaving the fight or to the
 * window for staking points, depending on the character's own status.
 */
#include "dialogs/pvp/CFGfApplyDlg.h"

#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/menu/MenuPopUp.h"
#include "dialogs/notice/CFEventViewDlg.h"
#include "dialogs/pvp/CFGfGuildPoint.h"
#include "dialogs/pvp/GuildFightSteps.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"

#include <algorithm>
#include <bit>

const DialogLayout& CFGfApplyDlg::Layout() const
{
    using D = CFGfApplyDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(5188, u"statictext_title", kLineLeft),
        Bind<&D::explanation>(5189, u"editbox_explain"),
        Bind<&D::prizeText>(5190, u"editbox_itemexplain"),
        Bind<&D::apply>(5191, u"button_apply", Click<&D::Apply>),
        Unnamed<CDUIButton>(5193, u"button_help", Click<&D::Help>),
        Bind<&D::trophy>(5194, u"listview_trophy"),
        On<&D::CloseWindow>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/GFapply/DLG_Gfapply.ddf", .dialog = u"dialog_gfapply", .controls = controls, .actionMs = 200
    };
    return layout;
}
REGISTER_DIALOG(CFGfApplyDlg, CFGfApplyDlg::kId, Made::KeepsNews, SwitchedBy{ LIMIT_GUILDFIGHT });

void CFGfApplyDlg::OnCreate() { pclClient->SetFlashWindow(true); }

void CFGfApplyDlg::Show()
{
    SetVisible(true);
    // Has to follow SetVisible, because Action leaves the place and texts alone while the window
    // is hidden.
    Action();
}

void CFGfApplyDlg::CloseWindow()
{
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RunButtonStep(kGuildWarButton, false);
    Hide();
}

// Below a window of the event calendar when one stands at the same place.
static void PlaceForm(CDialogInterface& form)
{
    constexpr int32_t below = 55;
    PlaceBesideMenuButton(form, kGuildWarButton, kBelowMenuButton);
    // The visible event window with the lowest id decides. Only y changes: an event window at y
    // 100 puts the form at 155, while x stays beside the menu button.
    for (WindowId id = CFEventViewDlg::kId; id <= CFEventViewDlg::kLastId; id = id + 1)
        if (const CDialogInterface* const event = pclClient->GetDialog(id); event && event->IsVisible())
            return form.SetPosition(form.GetX(), event->GetY() + below);
}

static std::u16string DescribePrize(const cltItem& prize)
{
    const cltItemInfo* const info = FindItemInfo(prize);
    // An unknown item gives an empty text, and Action then shows the time alone under an empty
    // line.
    if (!info)
        return {};
    // Graded items are described by how far their grade lies above the plain one, all others by
    // their count.
    return pclLogic->GetItemManager().HasItemTypeFlag(prize.unique, ItemTypeFlag::Graded)
               ? InterfaceText(490).With(u"itemname", info->GetName(), u"$itemrank", prize.grade - cltItem::kPlainGrade)
               : InterfaceText(491).With(u"itemname", info->GetName(), u"$itemnum", prize.count);
}

void CFGfApplyDlg::SetStatus(const GuildFightStatus& told)
{
    state = told;
    // Must be taken along with the state, since its milliseconds count from this moment.
    since = pclClient->GetClock();
    // The cast compiles only if the record's prize has the very size of a cltItem and both are
    // trivially copyable.
    const auto prize = std::bit_cast<cltItem>(state.prize);
    // For an unknown item the list and the prize text keep what they showed before.
    if (const cltItemInfo* const info = FindItemInfo(prize))
    {
        SetItemInfoToListView(trophy, &prize);
        // An id of 0 or less means there is no help text, and the item's name stands in for it.
        const int32_t help = info->GetHelpTextId(0);
        prizeText->SetText(InterfaceText(state.status == kOpen ? 1055 : 865)
                               .WithValues(help > 0 ? ItemHelperText(help).Get() : info->GetName()));
    }
    apply->SetVisible(state.status == kOpen);
    Action();
}

void CFGfApplyDlg::Action()
{
    const cltCharClient* const self = FindOwnChar();
    if (!self)
        return;
    // Widened to 64 bits so that an overdue count falls below zero and can be held at 0. With
    // 90000 ms told and 20500 passed, 69500 are left, which is 69 seconds, or 1 minute and 9.
    const int64_t left = int64_t(state.milliseconds) - (pclClient->GetClock() - since);
    const int32_t seconds = int32_t(std::max<int64_t>(left, 0) / 1000);
    if (state.status == kStarts)
        TellStart(seconds);
    // The start notice has to stay above this test, or a hidden window would keep it back.
    if (!IsVisible())
        return;
    PlaceForm(*this);
    // The label follows the same status flag that Apply tests, so it fits what a click will do.
    apply->SetText(InterfaceText(self->GetStatus().Test(cltCharStatus::GuildFight) ? 93 : 123).Get());
    if (state.status == kOpen)
        explanation->SetText(DescribePrize(std::bit_cast<cltItem>(state.prize)) + u"\r\n" +
                             InterfaceText(492).With(u"$min", seconds / 60, u"$sec", seconds % 60));
    else if (state.status == kStarts)
        explanation->SetText(
            MessageBoxText(394).Get() + std::u16string(u"\r\n") + InterfaceText(536).WithValues(seconds % 60));
}

// Also to those who have put the window away.
void CFGfApplyDlg::TellStart(int32_t seconds)
{
    constexpr int32_t style = 3, interval = 5;
    // Action can run several times within one second, so the last number told is remembered. Going
    // from 11 to 10 tells once, a second run at 10 is silent, and so are 9 to 6. At 0 the other
    // text tells that the fight begins.
    if (seconds == toldSeconds || seconds % interval != 0)
        return;
    toldSeconds = seconds;
    Tell(seconds ? NotifyText(362).WithValues(seconds).c_str() : NotifyText(363).Get(), LineColour(style));
}

void CFGfApplyDlg::Apply()
{
    const cltCharClient* const self = FindOwnChar();
    // Those already in the fight are asked about leaving; for the rest the stake window opens only
    // if there is a guild to stake for.
    if (self && self->GetStatus().Test(cltCharStatus::GuildFight))
        AskToLeaveGuildFight(*this);
    else if (FindGuildToStakeFor())
        pclClient->GetOrOpenDialog<CFGfGuildPoint>();
}

void CFGfApplyDlg::Help()
{
    constexpr int32_t topic = 1;
    ShowGameHelper(topic);
}
