/*
 * Lists classmates from several servers by level, each with a greeting of his own. Show asks for
 * the list and the player's greeting, SetList fills the rows, and pointing at a row lets the
 * greetings ask for that one. SetGreeting puts the answer above the list or on its row. Server and
 * person are packed into one value on the name column, which Chat and Select unpack.
 */
#include "dialogs/community/CFCommunityClassMate2Dlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/community/cltPostOfficeStore.h"
#include "game/world/cltServerList.h"
#include "net/records/Friends.h"
#include "net/records/ServerInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListBox.h"

#include <algorithm>

const DialogLayout& CFCommunityClassMate2Dlg::Layout() const
{
    using D = CFCommunityClassMate2Dlg;
    // Name, server and level, in this order; SetList fills them by these positions.
    static constexpr ListColumn columns[] = { { 190 }, { 100 }, { 60 } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::ownGreeting>(3365, u"statictext_greeting", DT_LEFT),
        Unnamed<CDUIButton>(3366, u"button_chat", Click<&D::Chat>),
        Unnamed<CDUIButton>(3367, u"button_refresh", Click<&D::AskForList>),
        Bind<&D::list>(3368, u"listbox_classmateinfo", Columns(columns), Change<&D::Select>, DoubleClick<&D::Chat>,
            When<EVENT_DUI_LISTBOX_MOUSEOVER, &D::AskForGreeting>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CommunityList/DLG_CommunityClassMate2_new.ddf",
        .dialog = u"dialog_classmate2list",
        .controls = controls,
        .hidden = true };
    return layout;
}

void CFCommunityClassMate2Dlg::Show()
{
    // The list is set up before the window becomes visible and before anything is asked for.
    list->ShowHeader(false);
    list->EnableItemToolTips(true);
    SetVisible(true);
    AskForList();
    greetings.AskOwn();
}

void CFCommunityClassMate2Dlg::AskForList()
{
    if (const cltPersonInfoChild* const self = FindOwnPerson())
        Send(ClassMatesRequest{ self->GetPersonValue() });
}

void CFCommunityClassMate2Dlg::SetList(const cltMsg& msg)
{
    // Has to match the records as they are sent, the server after the level included.
    struct Mate
    {
        PersonId personId;
        TextField<24> name;
        int32_t level; // 0: nobody
        int32_t server;
    };
    constexpr int32_t max = 30;
    std::vector<Mate> mates;
    // Empty places are left out before sorting; with level 0 they would otherwise come first.
    for (const Mate& mate : msg.Records<Mate>(0, max))
        if (mate.level > 0)
            mates.push_back(mate);
    // Lowest level first, and equal levels stay in the order sent: 5, 3, 5 becomes 3, 5, 5 with
    // the two fives unswapped.
    std::ranges::stable_sort(mates, {}, &Mate::level);
    list->RemoveAllItems();
    // Greetings belong to row numbers, and the new list may have somebody else in each row.
    greetings.Clear();
    for (const Mate& mate : mates)
    {
        CDUIListBoxItem row;
        WorldRecord server;
        // A person's number alone does not tell who he is across servers, so the server goes into
        // the value with it.
        row.SetColumnTextAndValue(0, std::u16string(mate.name), FullPersonId{ mate.server, mate.personId }.ToValue());
        row.SetColumnText(2, texts::LevelOf.WithValues(mate.level));
        // Otherwise the server's column stays empty, also for a server that the list does not
        // know.
        if (pclClient->HasServerAttribute(kServerSeveralServers) &&
            pclClient->GetServerList().FindServer(mate.server, server))
            row.SetColumnText(1, server.name);
        list->AddItem(row);
    }
}

void CFCommunityClassMate2Dlg::SetGreeting(const char16_t* name, const char16_t* words, int32_t row)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    // The player's own greeting is recognised by his name and goes to the line above the list; row
    // counts only for the others.
    if (self && std::u16string_view(name) == self->GetName())
        ownGreeting->SetText(texts::Greeting.With(u"name", name, u"greeting", words));
    else
        greetings.Set(row, name, words);
}

void CFCommunityClassMate2Dlg::Chat()
{
    // The value gives server and person, so somebody from another server can be asked as well.
    if (const CDUIListBoxItem* const row = list->GetSelectedItem())
        pclClient->RequestSecretChat(FullPersonId::FromValue(row->columns[0].userValue), row->columns[0].text);
}

void CFCommunityClassMate2Dlg::Select()
{
    if (const CDUIListBoxItem* const row = list->GetSelectedItem())
        OpenPostOfficeSendTo(
            row->columns[0].text.c_str(), FullPersonId::FromValue(row->columns[0].userValue).GetServer());
}
