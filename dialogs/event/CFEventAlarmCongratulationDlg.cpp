/*
 * Offers one reward of the play time events and claims it when the player agrees. The window
 * starts hidden, so the caller first fills it with SetReward and then shows it, as
 * CFEventAlarmDlg::ShowReward does. Taking asks the event manager for the reward by its id, while
 * the cancel button merely hides the window and claims nothing.
 */
#include "dialogs/event/CFEventAlarmCongratulationDlg.h"

#include "game/cltClient.h"
#include "game/item/cltItem.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"

#include <algorithm>

const DialogLayout& CFEventAlarmCongratulationDlg::Layout() const
{
    using D = CFEventAlarmCongratulationDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(11100, u"colorstatic_title"),
        Bind<&D::note>(11101, u"colorstatic_note"),
        Bind<&D::ok>(11102, u"button_ok", Click<&D::Take>),
        Unnamed<CDUIButton>(11103, u"button_cancel", Click<&D::Hide>),
        Bind<&D::item>(11104, u"listview_item"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FEventAlarmDlg/EventAlarmCongratulation.ddf",
        .dialog = u"dialog_eventalarmcongratulation",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFEventAlarmCongratulationDlg, CFEventAlarmCongratulationDlg::kId);

void CFEventAlarmCongratulationDlg::OnCreate()
{
    constexpr int32_t outlined = 2;
    title->SetTextEffect(outlined);
    note->SetLineSpacing(3);
    CentreOnScreen();
}

void CFEventAlarmCongratulationDlg::SetReward(const PlayTimeEvent& reward)
{
    // Kept as a copy, since Take needs the id later, when the caller's record may have changed.
    event = reward;
    // A value2 of 1 or more selects the text with lastValue filled in and another caption for the
    // button.
    const bool isNumbered = event.value2 >= 1;
    note->SetText(isNumbered ? MessageBoxText(event.rewardText).WithValues(event.lastValue)
                             : MessageBoxText(event.rewardText).Get());
    ok->SetText(InterfaceText(isNumbered ? 5201 : 3760).Get());
    // The count is brought into the range from 0 to kMaxCount, and the list is shown only if
    // filling it succeeds.
    if (event.itemUnique >= 0)
        item->SetVisible(SetItemKindInfoToListView(item, { event.itemUnique }, cltItem::kPlainGrade,
            std::clamp<int32_t>(event.itemCount, 0, cltItem::kMaxCount)));
}

void CFEventAlarmCongratulationDlg::Take()
{
    pclClient->GetPlayTimeEvents().RewardItem(event.id);
    Hide();
}
