/*
 * Lists newcomers and lets the player open a chat with one of them. Show and the refresh button
 * both empty the list and send a request; the answer reaches SetList from outside, which filters,
 * sorts and fills the rows. The row value holds the person's id, from which Chat works without
 * keeping the records.
 */
#include "dialogs/community/CFCommunityNewbieDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/world/cltServerList.h"
#include "net/cltMsg.h"
#include "net/records/Friends.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListBox.h"

#include <algorithm>
#include <vector>

const DialogLayout& CFCommunityNewbieDlg::Layout() const
{
    using D = CFCommunityNewbieDlg;
    static constexpr ListColumn columns[] = { { 300 }, { 160 } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(17411, u"button_chat", Click<&D::Chat>),
        Unnamed<CDUIButton>(17412, u"button_refresh", Click<&D::AskForList>),
        Bind<&D::list>(17413, u"listbox_newbie", Columns(columns), DoubleClick<&D::Chat>,
            When<EVENT_DUI_LISTBOX_MOUSEOVER, &D::AskForGreeting>),
        Bind<&D::notice>(17414, u"statictext_notice"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CommunityList/DLG_CommunityNewbie.ddf",
        .dialog = u"dialog_communityNewbie",
        .controls = controls,
        .hidden = true,
        .whole = true };
    return layout;
}

void CFCommunityNewbieDlg::OnCreate()
{
    WorldRecord server;
    list->ShowHeader(false);
    list->EnableItemToolTips(true);
    // The notice names the player's server. If that server is not in the list, the text stays as
    // the layout has it.
    if (pclClient->GetServerList().FindServer(pclClient->GetOwnServer(), server))
        notice->SetText(InterfaceText(6781).WithValues(server.name));
}

void CFCommunityNewbieDlg::Show()
{
    SetVisible(true);
    AskForList();
}

// Emptied before asking, so that old rows cannot be mistaken for the answer while it is on its
// way.
void CFCommunityNewbieDlg::AskForList()
{
    list->RemoveAllItems();
    greetings.Clear();
    Send(NewbieRecord::kRequest, uint8_t(0));
}

void CFCommunityNewbieDlg::SetList(const cltMsg& msg)
{
    std::vector<NewbieRecord> newbies;
    for (const NewbieRecord& each : msg.Records<NewbieRecord>(0, NewbieRecord::kRecords))
        if (each.number > 0)
            newbies.push_back(each);
    // Lowest level first; equal levels keep the order of the message. Levels 5, 2, 5, 1 become 1,
    // 2, 5, 5, with the two fives in the order in which they came.
    std::ranges::stable_sort(newbies, {}, &NewbieRecord::level);
    // The list is emptied here as well, since the same kept message may be handed over more than
    // once and would otherwise double the rows.
    list->RemoveAllItems();
    for (const NewbieRecord& each : newbies)
    {
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0, each.name, each.personId.value);
        row.SetColumnTextAndValue(1, texts::LevelOf.WithValues(each.level), each.level);
        list->AddItem(row);
    }
}

void CFCommunityNewbieDlg::Chat()
{
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    const cltPersonInfoChild* const self = FindOwnPerson();
    // No marked row counts as person 0, which the test below turns away. That test therefore also
    // ensures that row is not null where its text is read.
    const int64_t person = row ? row->columns[0].userValue : 0;
    // The player may find himself among the newcomers, and a chat with himself is not requested.
    if (self && person > 0 && person != self->GetPersonId().value)
        pclClient->RequestSecretChat(PersonId{ int32_t(person) }, row->columns[0].text.c_str());
}
