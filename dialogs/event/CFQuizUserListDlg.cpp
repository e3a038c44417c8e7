/*
 * Lists the entrants that the parent quiz dialog holds and turns the examiner's input into
 * requests. Show settles who sees the two buttons and then rebuilds the list. Picking a row copies
 * its name into the edit box, which Invite reads, whereas ForceOut reads the selected row itself.
 * Neither request touches the list here; it changes when RefreshEntrants runs again.
 */
#include "dialogs/event/CFQuizUserListDlg.h"

#include "dialogs/event/CFQuizJoinDlg.h"
#include "dialogs/event/CFQuizSettingDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ListRefill.h"

const DialogLayout& CFQuizUserListDlg::Layout() const
{
    using D = CFQuizUserListDlg;
    static constexpr ListColumn columns[] = { { 147, kLineLeft } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(6015, u"statictext_title", kNoMouse),
        Bind<&D::names>(6016, u"listbox_invitelist", Columns(columns), Change<&D::ShowName>),
        Bind<&D::visitor>(6017, u"editbox_visitor"),
        Bind<&D::invite>(6018, u"button_invite", Click<&D::Invite>),
        Bind<&D::forceOut>(6019, u"button_forcedout", Click<&D::ForceOut>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/QuizSystem/DLG_QuizUserList.ddf",
        .dialog = u"dialog_quizuserlist",
        .controls = controls,
        .hidden = true };
    return layout;
}

// The cast is unchecked, so the parent must be a CFQuizJoinDlg and must exist.
const CFQuizJoinDlg& CFQuizUserListDlg::GetRoom() const { return static_cast<const CFQuizJoinDlg&>(*GetParent()); }

void CFQuizUserListDlg::Show()
{
    const bool isExaminer = CFQuizSettingDlg::IsAtDesk();
    invite->SetVisible(isExaminer);
    forceOut->SetVisible(isExaminer);
    RefreshEntrants();
    CDialogInterface::Show();
}

void CFQuizUserListDlg::RefreshEntrants()
{
    const ListRefill refill(*names);
    for (const QuizEntrant& entrant : GetRoom().GetEntrants())
    {
        CDUIListBoxItem row;
        // The id rides along as the column's value, and ForceOut sends that instead of the name.
        row.SetColumnTextAndValue(0, entrant.name, entrant.id);
        names->AddItem(row);
    }
}

void CFQuizUserListDlg::ShowName()
{
    if (const CDUIListBoxItem* const row = names->GetSelectedItem())
        visitor->SetText(row->columns[0].text);
}

void CFQuizUserListDlg::Invite()
{
    const cltCharClient* const self = FindOwnChar();
    if (!self)
        return;
    // The match is exact; one's own name brings a notice and no request.
    if (std::u16string_view(visitor->GetText()) == self->GetName())
        return ShowNotice(MessageBoxText(682), MessageBoxText(782));
    QuizInviteRequest request{ .room = int16_t(GetRoom().GetRoom()) };
    request.player = visitor->GetText();
    Send(request);
}

void CFQuizUserListDlg::ForceOut()
{
    // A name typed into the box is not enough here: without a selected row nothing is sent.
    const CDUIListBoxItem* const row = names->GetSelectedItem();
    if (!row)
        return;
    Send(LeaveQuizRoomRequest{ int32_t(row->columns[0].userValue) });
    visitor->ClearText();
}
