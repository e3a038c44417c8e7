/*
 * Shows the player's classmates with their levels, and one greeting above them. Show asks for the
 * list and for the player's own greeting; Refresh then fills the rows from the message that was
 * kept. A selected row opens a letter to that classmate and asks for his greeting, and a double
 * click or the button asks him for a secret chat. The number stored with the name column ties
 * these steps together.
 */
#include "dialogs/community/CFClassMateListDlg.h"

#include "game/KeptMsg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/community/cltPostOfficeStore.h"
#include "net/GameMsg.h"
#include "net/records/Friends.h"
#include "net/records/Greeting.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ListColumns.h"

const DialogLayout& CFClassMateListDlg::Layout() const
{
    using D = CFClassMateListDlg;
    // Name and level. The person's number travels as the value of the first column, not as a
    // column of its own.
    static constexpr ListColumn columns[] = { { 170 }, { 60 } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(3310, u"statictext_title", kLineLeft),
        Bind<&D::greeting>(3311, u"statictext_greeting"),
        Unnamed<CDUIButton>(3312, u"button_chat", Click<&D::Chat>),
        Unnamed<CDUIButton>(3313, u"button_refresh", Click<&D::AskForList>),
        Bind<&D::list>(
            3314, u"listbox_classmateinfo", Columns(columns), kGuildBar, Change<&D::Select>, DoubleClick<&D::Chat>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ClassMateList/DLG_ClassMateList.ddf",
        .dialog = u"dialog_classmatelist",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFClassMateListDlg, CFClassMateListDlg::kId);

void CFClassMateListDlg::OnCreate() { list->ShowHeader(false); }

void CFClassMateListDlg::Show()
{
    // The window appears before the answer is there; the rows follow when Refresh is called.
    SetVisible(true);
    AskForList();
    if (const cltPersonInfoChild* const self = FindOwnPerson())
        AskForGreeting(self->GetPersonId());
}

void CFClassMateListDlg::AskForList()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    // The class is asked for by the player's own number, so nothing is sent while that is unknown
    // or not above 0. Refresh makes the same check.
    if (self && self->GetPersonValue() > 0)
        Send(ClassMatesRequest::kOldType, ClassMatesRequest{ self->GetPersonValue() });
}

void CFClassMateListDlg::AskForGreeting(PersonId personId)
{
    // The kind sets this request apart from that of CFCommunityClassMate2Dlg, which uses
    // kForClassMates.
    Send(GreetingRequest{ .personId = personId, .kind = Greeting::kForOldClassMates });
}

void CFClassMateListDlg::Refresh()
{
    // Laid over the records in the message, so the order and size of the fields have to match what
    // is sent.
    struct Mate
    {
        PersonId personId;
        TextField<24> name;
        int32_t level; // 0: nobody
    };
    constexpr int32_t max = 30;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltMsg* const kept = FindKeptMsg(GAMEMSG_RESPONSE_CLASSMATEINFO);
    // Without an own person or a kept answer there is nothing to show, and the window closes.
    if (!self || self->GetPersonValue() <= 0 || !kept)
        return CloseDialog();
    title->SetText(InterfaceText(1028).WithValues(self->GetPersonValue()));
    list->RemoveAllItems();
    // At most 30 records are read. Those with level 0 are empty places and are skipped, not taken
    // as the end.
    for (const Mate& mate : kept->Records<Mate>(0, max))
    {
        if (mate.level <= 0)
            continue;
        CDUIListBoxItem row;
        // Select and Chat read this number back from the row, so it has to stay on column 0.
        row.SetColumnTextAndValue(0, std::u16string(mate.name), mate.personId.value);
        row.SetColumnText(1, texts::LevelOf.WithValues(mate.level));
        list->AddItem(row);
    }
}

void CFClassMateListDlg::SetGreeting(const char16_t* name, const char16_t* words)
{
    greeting->SetText(texts::Greeting.With(u"name", name, u"greeting", words));
}

void CFClassMateListDlg::Select()
{
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    // No selection, or a row without a person's number, opens no letter.
    if (!row || row->columns[0].userValue < 1)
        return;
    // The records of this list carry no server, so the post office is told that the home is
    // unknown.
    OpenPostOfficeSendTo(row->columns[0].text.c_str(), kHomeNotTold);
    AskForGreeting({ int32_t(row->columns[0].userValue) });
}

void CFClassMateListDlg::Chat()
{
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    const cltPersonInfoChild* const self = FindOwnPerson();
    // The player stands in his own class too; his own row starts no chat.
    if (row && self && row->columns[0].userValue != self->GetPersonId().value)
        pclClient->RequestSecretChat(PersonId{ int32_t(row->columns[0].userValue) });
}
