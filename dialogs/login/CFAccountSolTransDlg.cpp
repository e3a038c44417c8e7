/*
 * Moves mercenaries between the characters of one account, in a dialog with three tabs: sending,
 * receiving and past transfers. SelectTab decides which controls are visible and, on the last two
 * tabs, asks the server for the list, which SetReceiveList or SetRecordList then puts on the
 * screen. The main button goes through Do, which checks the player and his level before AskToGive
 * or AskToTake puts a question; the request itself is sent only from the answer to that question.
 * The fields tab, chosen and waiting carry the state between these steps, so they have to be reset
 * whenever the tab or the list changes.
 */
#include "dialogs/login/CFAccountSolTransDlg.h"

#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/PickedMember.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/DateTexts.h"
#include "game/common/Texts.h"
#include "game/world/cltServerList.h"
#include "net/GameRequest.h"
#include "net/cltMsg.h"
#include "net/records/CharList.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ControlFillers.h"
#include "ui/DropDownLooks.h"
#include "ui/ListColumns.h"

const DialogLayout& CFAccountSolTransDlg::Layout() const
{
    using D = CFAccountSolTransDlg;
    // The order matters: a click passes the index of the button to SelectTab, which compares it
    // with kSend, kReceive and kRecords.
    static constexpr const char16_t* tabNames[] = { u"send", u"recv", u"recode" };
    static constexpr const char16_t* edges[] = { u"", u"1" };
    // The records have four columns, but SetRecordList fills only 0, 1 and 3; column 2 is left
    // blank between the icon and the text.
    static constexpr ListColumn waitingColumns[] = { { 150 }, { 170, DT_LEFT } },
                                recordColumns[] = { { 215 }, { 10 }, { 30 }, { 250, DT_LEFT } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(14818, u"button_helper", Click<&D::OpenHelp>),
        Unnamed<CDUIImageStatic>(14751, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIStatic>(14752, u"statictext_title", kLineCentre),
        Bind<&D::tabs>(14753, u"button_%s", Each{ tabNames }, Click<&D::SelectTab>),
        Unnamed<CDUIImageStatic>(14756, u"imagestatic_titletype", kNoMouse),
        Bind<&D::tabTitle>(14757, u"tatictext_titletype"),
        Bind<&D::squadBack>(14758, u"imagestatic_solallback", kNoMouse),
        Bind<&D::places>(14759, u"button_solback%d", From(0), Click<&D::SelectPlace>),
        Bind<&D::frames>(14768, u"imagestatic_soledge%d", From(0), kNoMouse),
        Bind<&D::portraits>(14786, u"imagestatic_solimage%d", From(0), kNoMouse),
        Bind<&D::names>(14777, u"colorstatic_solinfo%d", From(0), kNoMouse),
        Bind<&D::line>(14795, u"imagestatic_line", kNoMouse),
        Bind<&D::act>(14796, u"button_sendrecv", Click<&D::Do>),
        Bind<&D::choiceText>(14797, u"colorstatic_sendchoice"),
        Bind<&D::optionBack>(14798, u"imagestatic_optionchoice", kNoMouse),
        Bind<&D::worldBack>(14800, u"imagestatic_serverchoice", kNoMouse),
        Bind<&D::characterBack>(14802, u"imagestatic_charchoice", kNoMouse),
        Bind<&D::option>(14799, u"combobox_optionchoice"),
        Bind<&D::world>(14801, u"combobox_serverchoice"),
        Bind<&D::character>(14803, u"combobox_charchoice"),
        Bind<&D::fee>(14804, u"statictext_fee", DT_RIGHT),
        Bind<&D::waitingBack>(14805, u"imagestatic_recvback", kNoMouse),
        Bind<&D::waitingFrom>(14806, u"statictext_recvfromchar"),
        Bind<&D::waitingSol>(14807, u"statictext_recvfromsol"),
        Bind<&D::refresh>(14808, u"button_reflesh", Click<&D::AskForList>),
        Bind<&D::waitingList>(
            14809, u"listbox_recvsol", Columns(waitingColumns), kDivisionBar, Change<&D::ChooseWaiting>),
        Bind<&D::waitingFrames>(14810, u"imagestatic_recvsoledge%s", Each{ edges }, kNoMouse),
        Bind<&D::waitingPicture>(14812, u"imagestatic_recvsolimage", kNoMouse),
        Bind<&D::waitingText>(14813, u"colorstatic_recvsolexplain"),
        Bind<&D::recordBack>(14814, u"imagestatic_recodeback", kNoMouse),
        Bind<&D::recordTexts>(14815, u"statictext_recodetext%d", From(1)),
        Bind<&D::recordList>(14817, u"listbox_recodelist", Columns(recordColumns), kDivisionBar),
        On<&D::CloseNpcTalkDialog>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/AccountSolTrans/DLG_AccountSolTrans.ddf",
        .dialog = u"dialog_AccountSolTrans",
        .controls = controls,
        .actionMs = 200,
        .until = Moment::House | Moment::Map };
    return layout;
}
REGISTER_DIALOG(CFAccountSolTransDlg, CFAccountSolTransDlg::kId);

// Gives two lines, the name of the kind above and the level below. The squad and the waiting list
// share it, so a change shows in both.
static std::u16string DescribeSol(int32_t kind, int32_t level)
{
    return Format(u"%s\nLv %d", FindKindName(kind), level);
}

void CFAccountSolTransDlg::OnCreate()
{
    constexpr int32_t thisAccount = 2010;
    SetPosition(200, 100);
    // Opening the dialog turns on the NPC talk mode of the screen, which is why the close button
    // is bound to CloseNpcTalkDialog and not to a plain close.
    pclClient->GetScreenEffect().SetNpcTalkMode(true, KindIndexHash::FindIndex(u"KIND_ROBERT"));
    waitingList->ShowHeader(false);
    recordList->ShowHeader(false);
    UseNewDropDownArt({ option, world, character });
    option->AddTextItem(GetText_Interface(thisAccount), 1);
    WorldRecord here;
    // The player's own world is the only one offered. If it is not in the server list, the box
    // stays empty.
    if (pclClient->GetServerList().FindServer(pclClient->GetOwnServer(), here))
        world->AddTextItem(here.name, here.id);
    // Comes last because it sets the visibility of nearly every control and fills the list of
    // characters.
    SelectTab(kSend);
}

void CFAccountSolTransDlg::OpenHelp()
{
    constexpr int32_t topic = 408;
    ShowGameHelper(topic);
}

void CFAccountSolTransDlg::SelectTab(int32_t newTab)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    tab = newTab;
    // The choice is dropped before ShowSquad runs below, so no name is still coloured as selected
    // when the player comes back to the sending tab.
    chosen = -1;
    ChooseTab(tabs, tab);
    tabTitle->SetText(tabs[tab]->GetText());
    const auto show = [](bool on, std::initializer_list<CDUIControl*> controls)
    {
        for (CDUIControl* const control : controls)
            control->SetVisible(on);
    };
    show(tab == kSend,
        { squadBack, line, choiceText, optionBack, worldBack, characterBack, option, world, character, fee });
    show(tab == kReceive, { waitingBack, waitingFrom, waitingSol, waitingList, waitingFrames[0], waitingFrames[1],
                              waitingPicture, waitingText });
    show(tab == kRecords, { recordBack, recordTexts[0], recordTexts[1], recordList });
    // The refresh button belongs to the two tabs whose lists come from the server, and the main
    // button to the two where something can be done. Receiving has both.
    show(tab != kSend, { refresh });
    show(tab != kRecords, { act });
    // Called on every tab, not just for sending: the places, frames, portraits and names are
    // missing from the lists above, and ShowSquad is what hides them.
    ShowSquad();
    if (tab != kSend)
        return AskForList();
    character->RemoveAllItems();
    // Empty entries of the character list and the player himself are left out. The person id is
    // stored with the text, and AskToGive later reads the receiver from it.
    for (const CharListEntry& each : pclClient->GetCharList())
        if (each.kind > 0 && self && each.personId != self->GetPersonId())
            character->AddTextItem(each.name, each.personId.value);
}

void CFAccountSolTransDlg::AskForList()
{
    // Old rows go before the request is sent, so nobody can pick an entry that the coming answer
    // may no longer hold. ChooseWaiting then finds no row and clears the picture and text.
    waitingList->RemoveAllItems();
    recordList->RemoveAllItems();
    waiting.clear();
    ChooseWaiting();
    Send(tab == kReceive ? GAMEMSG_REQUEST_ACCOUNTSOLTRANS_GET : GAMEMSG_REQUEST_ACCOUNTSOLTRANS_LISTGET, uint8_t(0));
}

void CFAccountSolTransDlg::OnAnswer()
{
    // After an answer the chosen place may hold someone else or nobody, so the player has to
    // choose again. On the receiving tab the list is fetched anew as well.
    chosen = -1;
    if (tab == kReceive)
        AskForList();
}

void CFAccountSolTransDlg::Do()
{
    constexpr int32_t minLevel = 60;
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!self)
        return;
    // The limit holds for giving and taking alike: at level 59 the player gets a message, at 60 he
    // may go on.
    if (self->GetLevel() < minLevel)
        return Tell(NotifyText(3181));
    tab == kSend ? AskToGive() : AskToTake();
}

// --- Sending ---

void CFAccountSolTransDlg::ShowSquad()
{
    constexpr Color selected = 0xFF00FF00, plain = 0xFFFFFFFF;
    const cltPersonInfoChild* const self = FindOwnPerson();
    for (int32_t i = 0; i < kPlaces; i++)
    {
        // Places count from 0 but squad slots from 1, so place 0 shows slot 1. On the other tabs
        // sol is null, which hides portrait and name without a separate test.
        const cltSolInfo* const sol = self && tab == kSend ? self->GetSol(i + 1) : nullptr;
        const bool isThere = sol && sol->IsUsed();
        const cltKindInfo* const kind = isThere ? FindKindInfo(sol->GetKind()) : nullptr;
        // Kinds flagged CORPSSOL cannot be handed over. Their place stays visible but disabled,
        // and the false passed to SetCharPortrait gives them the look of one who is not alive.
        const bool canGo = kind && !kind->HasAtbFlag(KindFlag::CORPSSOL);
        places[i]->SetVisible(tab == kSend);
        places[i]->SetEnabled(canGo);
        frames[i]->SetVisible(tab == kSend);
        portraits[i]->SetVisible(isThere);
        names[i]->SetVisible(isThere);
        if (!isThere)
            continue;
        SetCharPortrait(portraits[i], sol->GetKind(), canGo);
        names[i]->SetTextColor(i == chosen ? selected : plain);
        // The text is set only when it differs from what the control already shows.
        if (const std::u16string text = DescribeSol(sol->GetKind(), sol->GetLevel()); text != names[i]->GetText())
            names[i]->SetText(text);
    }
}

void CFAccountSolTransDlg::SelectPlace(int32_t place)
{
    chosen = place;
    ShowSquad();
}

void CFAccountSolTransDlg::AskToGive()
{
    constexpr int32_t ticketUse = 329, fees = 0;
    cltPersonInfoChild* const self = FindOwnPerson();
    // Relies on Do having found an own person, since self is not tested here. GetSol is asked only
    // for a real choice, because chosen is -1 when there is none.
    const cltSolInfo* const sol = chosen >= 0 ? self->GetSol(chosen + 1) : nullptr;
    const CDUIComboBoxItem* const target = character->GetSelectedItem();
    // With no mercenary or no receiver chosen, nothing happens and no message appears. The tests
    // after this one each tell the player why he cannot go on.
    if (chosen < 0 || !target)
        return;
    if (!sol || !sol->IsUsed())
        return Tell(NotifyText(3183));
    int16_t ticket = 0, position = 0;
    // Sending takes an item of kind 329 among the things the player carries. The search also fills
    // in ticket, from which the item's name for the question is looked up.
    if (!self->FindCarriedItemOfKind(kOwnSlot, ticketUse, ticket, position))
        return Tell(NotifyText(3371));
    if (self->HasEquipment(chosen + 1))
        return Tell(NotifyText(3182));
    const cltItemInfo* const item = FindItemInfo({ ticket });
    const std::u16string name = item ? item->GetName() : u"";
    const PickedMember leaver = PickedMember::InSquad(chosen + 1);
    // The lambda holds copies of the place, the person id and the name. The question can stand
    // while the player clicks another place or changes the tab, which empties the character box,
    // so neither chosen nor target may be read inside it.
    AskAbout(
        Words(name.c_str()),
        InterfaceText(5994).With(
            u"mname", FindKindName(sol->GetKind()), u"charname", target->text, u"name", name, u"%num", fees),
        [leaver, person = int32_t(target->data), to = target->text]
        {
            if (const cltPersonInfoChild* const owner = FindOwnPerson();
                !owner || owner->HasEquipment(leaver.GetPlace())) // he was dressed while the question stood
                return Tell(NotifyText(3182));
            AccountSolSending request{ .person = person, .place = leaver, .withTicket = 1 };
            request.name = to;
            Send(request);
        },
        leaver);
}

// --- Taking ---

void CFAccountSolTransDlg::SetReceiveList(const cltMsg& msg)
{
    waitingList->RemoveAllItems();
    waiting.clear();
    // Each row carries the index its record gets in waiting, taken before the push. Unknown kinds
    // are skipped in both: of three records with the second unknown, rows 0 and 1 stand for the
    // first and third. AskToTake depends on this match.
    for (const WaitingAccountSol& each : msg.Records<WaitingAccountSol>(0, kAccountSols))
    {
        if (!FindKindInfo(each.kind))
            continue;
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0, each.sender, int64_t(waiting.size()));
        row.SetColumnText(1, DescribeSol(each.kind, each.level));
        waitingList->AddItem(row);
        waiting.push_back(each);
    }
    // The list was rebuilt, so the picture and text beside it must be brought into line with the
    // present selection.
    ChooseWaiting();
}

void CFAccountSolTransDlg::ChooseWaiting()
{
    const int32_t row = waitingList->GetSelectedIndex();
    // No selected row gives -1, which is tested before the cast to size_t would turn it into a
    // huge number.
    const WaitingAccountSol* const sol = row >= 0 && size_t(row) < waiting.size() ? &waiting[size_t(row)] : nullptr;
    // The tab is checked because AskForList also calls this on the records tab, and an answer can
    // arrive after the player has moved on; the picture would otherwise appear on the wrong tab.
    waitingPicture->SetVisible(sol && tab == kReceive);
    waitingText->SetText(sol ? DescribeSol(sol->kind, sol->level) : u"");
    if (sol)
        SetCharPortrait(waitingPicture, sol->kind, true);
}

void CFAccountSolTransDlg::AskToTake()
{
    const int32_t row = waitingList->GetSelectedIndex();
    if (row < 0 || size_t(row) >= waiting.size())
        return;
    // A copy, not a reference: a refresh while the question is open clears waiting, and the answer
    // must still concern the mercenary that was asked about.
    const WaitingAccountSol sol = waiting[size_t(row)];
    Ask(InterfaceText(5884),
        Format(u"%s\n\n%s", InterfaceText(5888).With(u"mname", FindKindName(sol.kind)), GetText_Interface(5889))
            .c_str(),
        [sol]
        {
            enum Answer : int16_t
            {
                kAllowed = 1,
                kFullParade = 166, // no place in the formation
                kTooManyOfGroup = -92,
                kNoPlace = -94,
                kFullSquad = -95,
            };
            // Whether he can be employed is checked when the player answers, as the squad may have
            // changed since the question was put. Without an own person the result is 0, which
            // matches none of the codes, so nothing is sent.
            const cltPersonInfoChild* const self = FindOwnPerson();
            const auto answer = int16_t(self ? self->CheckEmploy(sol.kind, 0, 0) : 0);
            // The code -92 brings text 5893, while -94 and -95 share 5892. Any other refusal ends
            // silently at the next test.
            if (answer == kTooManyOfGroup || answer == kNoPlace || answer == kFullSquad)
                return Tell(InterfaceText(answer == kTooManyOfGroup ? 5893 : 5892));
            // A full formation, 166, is no obstacle: the mercenary is still requested, just as
            // with 1.
            if (answer != kAllowed && answer != kFullParade)
                return;
            Send(AccountSolTaking{ .id = sol.id, .value = sol.value, .kind = sol.kind });
        });
}

// --- Who went before ---

void CFAccountSolTransDlg::SetRecordList(const cltMsg& msg)
{
    // Width and height of the icon in column 1.
    constexpr int32_t mark = 16;
    recordList->RemoveAllItems();
    // Shows the records in the order the message gives them and, like the waiting list, skips
    // kinds that are not known here.
    for (const AccountSolRecord& each : msg.Records<AccountSolRecord>(0, kAccountSols))
    {
        if (!FindKindInfo(each.kind))
            continue;
        const SysTime date = ToLocalTime(each.time);
        WorldRecord where;
        // The result is not tested, so a record from a world outside the server list still gets
        // its row.
        pclClient->GetServerList().FindServer(each.world, where);
        CDUIListBoxItem row;
        row.SetColumnText(0, InterfaceText(542).With(u"%year", date.year, u"%month", date.month, u"%day", date.day));
        // Two lines: the world in brackets with the character's name, then a label with the
        // mercenary. A level of 60 makes the second end in "Lv60]".
        row.SetColumnText(3, Format(u"[%s]%s\n%s:[%s Lv%d]", where.name, each.name, GetText_Interface(762),
                                 FindKindName(each.kind), each.level));
        row.SetColumnIcon(
            1, GetResourceManager()->GetMarkIcon(CDUIDialogResourceManager::kEventMark), 0, 0, mark, mark);
        recordList->AddItem(row);
    }
}
