/*
 * Four check boxes edit the QuestFilter that the book of quests, this window's parent, keeps and
 * filters its list by. LoadFilterStates copies the filter into the boxes; Change copies the boxes
 * back and has the book refill its list. Nothing is stored here, so the book's filter stays the
 * one truth.
 */
#include "dialogs/quest/CFQuestDetailInfoV2Dlg.h"

#include "dialogs/quest/CFQuestInfoV2Dlg.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFQuestDetailInfoV2Dlg::Layout() const
{
    using D = CFQuestDetailInfoV2Dlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(0, u"imagestatic_BG", kNoMouse),
        Unnamed<CDUIStatic>(0, u"statictext_title", kNoMouse),
        Bind<&D::going>(13197, u"checkbox_going", ::Change<&D::Change>),
        Bind<&D::notGoing>(13198, u"checkbox_notGoing", ::Change<&D::Change>),
        Bind<&D::ready>(13199, u"checkbox_ready", ::Change<&D::Change>),
        Bind<&D::complete>(13200, u"checkbox_complete", ::Change<&D::Change>),
        Unnamed<CDUIButton>(13201, u"button_close", Click<&D::Hide>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/QuestInfo/DLG_QuestDetailInfoV2.ddf",
        .dialog = u"dialog_questdetailinfoV2",
        .controls = controls,
        .sheet = kNewSheet };
    return layout;
}

// Null when the parent is no book of quests; both callers then leave the filter alone.
static CFQuestInfoV2Dlg* FindBook(const CDialogInterface& window)
{
    return dynamic_cast<CFQuestInfoV2Dlg*>(window.GetParent());
}

void CFQuestDetailInfoV2Dlg::LoadFilterStates()
{
    if (CFQuestInfoV2Dlg* const book = FindBook(*this))
    {
        const QuestFilter& filter = book->GetFilter();
        going->SetChecked(filter.going);
        notGoing->SetChecked(filter.notGoing);
        ready->SetChecked(filter.ready);
        complete->SetChecked(filter.complete);
    }
    // Ready narrows the quests not yet begun, so without that box it has nothing to act on.
    ready->SetEnabled(notGoing->IsChecked());
}

void CFQuestDetailInfoV2Dlg::Change()
{
    CFQuestInfoV2Dlg* const book = FindBook(*this);
    if (!book)
        return;
    // Cleared before the filter is written, so that ready is not stored without notGoing.
    if (!notGoing->IsChecked())
        ready->SetChecked(false);
    ready->SetEnabled(notGoing->IsChecked());
    book->GetFilter() = { going->IsChecked(), notGoing->IsChecked(), ready->IsChecked(), complete->IsChecked() };
    book->RefreshAroundChosen();
}
