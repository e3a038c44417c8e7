/*
 * Lists the combat rooms page by page, waiting or running, and lets the player register, cancel,
 * accept or watch. The pager sends its requests through AskForPage, and SetRoomList takes the
 * answer, keeps it in shown and fills the list. Each row carries its slot in shown, by which
 * GetSelected finds the room for ShowRoom, Accept and Observe. SetButtons works out the buttons
 * from tab, selection, level and isRegistered, and must run after a change to one of them.
 */
#include "dialogs/pvp/CFCombatDlg.h"

#include "base/NamedText.h"
#include "dialogs/league/LeagueNames.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/pvp/CFCombatRegisterDlg.h"
#include "dialogs/pvp/CFCombatSecretDlg.h"
#include "dialogs/pvp/CombatRooms.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/UIColorTable.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/ListRefill.h"
#include "ui/UiHost.h"

// Level 20 itself is enough, as SetButtons compares with >=.
static constexpr int32_t kLowestLevel = 20;

const DialogLayout& CFCombatDlg::Layout() const
{
    using D = CFCombatDlg;
    static constexpr ListColumn columns[] = { { 49, kLineCentre, InterfaceText(961) },
        { 53, kLineCentre, InterfaceText(1708) }, { 262, kLineLeft, InterfaceText(1709) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(6175, u"statictext_title"),
        Unnamed<CDUIButton>(6176, u"button_help", Click<&D::Help>),
        Bind<&D::waitingTab>(6177, u"button_combatlist", Click<&D::ShowWaiting>),
        Bind<&D::waitingMark>(6178, u"button_combatlisttap", kNoMouse),
        Bind<&D::runningTab>(6179, u"button_combatinglist", Click<&D::ShowRunning>),
        Bind<&D::runningMark>(6180, u"button_combatinglisttap", kNoMouse | kHidden),
        Bind<&D::list>(6181, u"listbox_combatlist", Columns(columns), Change<&D::ShowRoom>),
        Bind<&D::refresh>(6183, u"button_refresh", Click<&D::RefreshPage>),
        PageButton<&D::pager, -1, &D::AskForPage>(6184, u"button_combatlistprev"),
        PageButton<&D::pager, +1, &D::AskForPage>(6185, u"button_combatlistnext"),
        Bind<&D::pageText>(6186, u"statictext_pagecount", kLineCentre),
        Bind<&D::info>(6187, u"colorstatic_roominfo"),
        Bind<&D::registers>(6188, u"button_combatregister", Click<&D::Register>),
        Bind<&D::cancel>(6189, u"button_combatcancel", kHidden, Click<&D::Cancel>),
        Bind<&D::accept>(6190, u"button_combataccept", Click<&D::Accept>),
        Bind<&D::observe>(6191, u"button_observer", kHidden, Click<&D::Observe>),
        On<&D::CloseWindow>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CombatDlg/DLG_Combat.ddf",
        .dialog = u"dialog_combat",
        .controls = controls,
        .actionMs = 1'000,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFCombatDlg, CFCombatDlg::kId);

void CFCombatDlg::Show()
{
    constexpr Point alone{ 600, 189 };
    const Size screen = ui::ScreenSize();
    // Leaves two menu widths free on the right: with a screen 1920 wide, a menu of 200 and a
    // window of 500, x is 1920 - 400 - 500 = 1020.
    if (const auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        SetPosition(screen.width - 2 * menu->GetWidth() - GetWidth(), (screen.height - GetHeight()) / 2);
    else
        SetPosition(alone.x, alone.y);
    SetVisible(true);
    // The page kept from the last time may be out of date by now.
    pager.AskAgain();
    SetButtons();
}

// --- The list --------------------------------------------------------------------------------------------------------

void CFCombatDlg::AskForPage(int32_t wanted) { Send(CombatListRequest{ .page = wanted, .isRunning = isRunning }); }

void CFCombatDlg::SelectTab(bool running)
{
    // A click on the open tab must not empty the list and ask anew.
    if (running == isRunning)
        return;
    isRunning = running;
    // Rows point into shown by slot, so the rooms and the rows of the former tab go together.
    shown = {};
    list->RemoveAllItems();
    info->ClearText();
    pager.Clear();
    pager.Ask(0, isRunning);
    waitingMark->SetVisible(!isRunning);
    runningMark->SetVisible(isRunning);
    SetButtons();
}

void CFCombatDlg::SetRoomList(const CombatRoomPage& told)
{
    constexpr int32_t special = 7, inFight = 10, own = 4, titleLength = 18;
    constexpr uint8_t fighting = 3;
    // An answer the pager does not accept is dropped before it can overwrite the page on display.
    if (!pager.Arrived(told.page, std::min<int32_t>(told.pages, kMaxPages), told.isRunning != 0))
        return;
    shown = told;
    // With two or more pages the flag stays, because his room may be on a page other than this
    // one.
    if (!isRunning && pager.GetPages() <= 1)
        isRegistered = false; // his room may have gone without a word; else it is among these
    {
        // The block ends the refill before SetButtons counts the rows.
        const ListRefill refill(*list, 1);
        for (int32_t slot = 0; slot < CombatRoomPage::kRooms; slot++)
        {
            const CombatRoom& room = shown.rooms[slot];
            // Empty places make no row, so a row's position can differ from its slot; that is why
            // the slot is stored with the row.
            if (room.id == -1)
                continue;
            const std::u16string title(std::u16string_view(room.title).substr(0, titleLength));
            CDUIListBoxItem row;
            // Numbers run on across pages: were kRooms 10, slot 3 of page 2, counted from 0, would
            // show 2 * 10 + 3 + 1 = 24.
            row.SetColumnTextAndValue(0, Format(u"%d", pager.GetPage() * CombatRoomPage::kRooms + slot + 1), slot);
            row.SetColumnTextAndValue(1, CombatSizeText(room).Get(), room.id);
            row.SetColumnText(
                2, room.flags & CombatRoom::kSpecial ? InterfaceText(1829).With(u"roomname", title) : title);
            // The first match wins: a special room of his own keeps the special colour while it
            // waits.
            if (isRunning ? room.state == fighting : bool(room.flags & CombatRoom::kSpecial))
                row.SetColor(GetColorByIndex(isRunning ? inFight : special));
            else if (IsOwnRoom(room))
                row.SetColor(GetColorByIndex(own));
            // The loop can set the flag but does not clear it, so later rooms cannot undo a match.
            isRegistered = isRegistered || (!isRunning && IsOwnRoom(room)); // the window may have been closed since
            constexpr int32_t lock = 5, size = 16;
            if (room.flags & CombatRoom::kSecret)
                row.SetColumnIcon(2, GetResourceManager()->GetPresetTexture(lock), 0, 0, size, size);
            list->AddItem(row);
        }
    }
    pageText->SetText(InterfaceText(1738).With(u"$curpage", pager.GetPage() + 1, u"$totalpage", pager.GetPages()));
    SetButtons();
}

// The pointer leads into shown, whose content changes with the next page or tab, so it must not be
// kept.
const CombatRoom* CFCombatDlg::GetSelected() const
{
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    // No selection gives -1, which the range check below turns into null.
    const int64_t slot = row ? row->columns[0].userValue : -1;
    return slot >= 0 && slot < CombatRoomPage::kRooms ? &shown.rooms[slot] : nullptr;
}

static std::u16string ClassName(int32_t leagueClass)
{
    const char16_t* const name = GetLeagueClassName(leagueClass);
    // A string must not be built from a null pointer, so a class without a name becomes empty
    // text.
    return name ? name : u"";
}

void CFCombatDlg::ShowRoom()
{
    const CombatRoom* const room = GetSelected();
    if (!room)
    {
        info->ClearText();
        return SetButtons();
    }
    const auto level = [](int32_t value) { return InterfaceText(1715).With(u"$level", value); };
    const std::u16string owner(room->ownerName), other(room->otherName);
    const struct
    {
        // Only a reference is held, so owner and other must be locals that outlive the array.
        const std::u16string& name;
        int32_t level, leagueClass;
    } fighters[] = { { owner, room->ownerLevel, room->ownerClass }, { other, room->otherLevel, room->otherClass } };
    std::u16string text = InterfaceText(1719).With(u"broomname", room->title) + u"\n" +
                          InterfaceText(1720).With(u"membernum", CombatSizeText(*room).Get()) + u"\n";
    // A running room shows both fighters; a waiting one shows its owner and the levels and classes
    // it admits.
    if (isRunning)
        for (const auto& fighter : fighters)
            text += InterfaceText(1725).With(u"charname1", fighter.name, u"level1", level(fighter.level),
                        u"classgrade1", ClassName(fighter.leagueClass)) +
                    u"\n";
    if (isRunning)
        text += std::u16string(InterfaceText(1739).Get()) + u"\n";
    else
        text += InterfaceText(1721).With(
                    u"charname", owner, u"$level", room->ownerLevel, u"classgrade", ClassName(room->ownerClass)) +
                u"\n" +
                InterfaceText(1723).With(u"level1", level(room->lowestLevel), u"level2", level(room->highestLevel)) +
                u"\n" +
                InterfaceText(1722).With(
                    u"cgrade1", ClassName(room->lowestClass), u"cgrade2", ClassName(room->highestClass)) +
                u"\n";
    info->SetText(text + InterfaceText(1724).With(u"$money", GroupedNumber(room->stake)));
    SetButtons();
}

// --- Buttons ---------------------------------------------------------------------------------------------------------

void CFCombatDlg::SetButtons()
{
    // Action comes through here too and would otherwise enable again what SetInputEnabled(false)
    // has turned off.
    if (const auto* const secret = pclClient->GetDialog<CFCombatSecretDlg>(); secret && secret->IsVisible())
        return; // the list waits for the number
    const cltCharClient* const self = FindOwnChar();
    const CombatRoom* const room = GetSelected();
    const bool isOld = self && self->GetLevel() >= kLowestLevel, isOwn = room && IsOwnRoom(*room);
    const bool hasRooms = list->GetCount() > 0;
    registers->SetEnabled(isOld && !isRunning && !isRegistered);
    // On the waiting tab either cancel or accept is visible; on the running tab both give way to
    // observe. With nothing selected, isOwn is false and accept is shown.
    cancel->SetVisible(!isRunning && isOwn); // in place of "accept"
    cancel->SetEnabled(true);
    accept->SetVisible(!isRunning && !isOwn);
    // Rows are enough, selected or not: Accept itself answers a missing selection with a notice.
    accept->SetEnabled(isOld && hasRooms);
    observe->SetVisible(isRunning);
    observe->SetEnabled(hasRooms);
}

// The server is not asked again and again.
void CFCombatDlg::Action()
{
    pager.Wake();
    // These three buttons lead to new requests, so they stay off while the pager rests.
    for (CDUIButton* const button : { refresh, waitingTab, runningTab })
        button->SetEnabled(!pager.IsResting());
    SetButtons();
}

void CFCombatDlg::SetInputEnabled(bool on)
{
    // The list type is spelled out because the controls have different pointer types, from which a
    // bare braced list could not be deduced.
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ list, accept, observe, registers, cancel })
        control->SetEnabled(on);
}

void CFCombatDlg::Register()
{
    // Works as a switch: if CloseDialog reports that it closed the register dialog, || stops
    // there; otherwise the dialog is opened.
    if (MayStartCombat())
        pclClient->CloseDialog(CFCombatRegisterDlg::kId) || pclClient->GetOrOpenDialog<CFCombatRegisterDlg>();
}

void CFCombatDlg::Cancel() { Send(GAMEMSG_REQUEST_COMBAT_CANCEL, int32_t(0)); }

void CFCombatDlg::Accept()
{
    const CombatRoom* const room = GetSelected();
    if (!room)
        return void(pclClient->ShowNotifyMsg(texts::CombatMatch.Get(), MessageBoxText(764).Get()));
    // Both checks come before the question, so the player is not asked about a fight he may not
    // start.
    if (!MayStartCombat() || !MayEnterRoom(*room))
        return;
    if (IsOwnRoom(*room))
        return ShowBox(MessageBoxText(742), MessageBoxText(760));
    // The room is copied into the callback: a new page may arrive while the question is open, and
    // a pointer into shown would then meet another room.
    Ask(texts::CombatMatch, MessageBoxText(737),
        [chosen = *room]
        {
            // An open room is accepted at once; a secret one goes first to the dialog that asks
            // for the number.
            if (!(chosen.flags & CombatRoom::kSecret))
                return void(Send(AcceptRoom(chosen, false)));
            if (auto* const question = pclClient->GetOrOpenDialog<CFCombatSecretDlg>())
                question->AskFor(chosen, false);
        });
}

void CFCombatDlg::Observe()
{
    const CombatRoom* const room = GetSelected();
    if (!room)
        return;
    if (!(room->flags & CombatRoom::kSecret))
        return void(Send(CombatObserving{ .room = room->id }));
    // The flag true marks watching; Accept passes false to the same dialog.
    if (auto* const question = pclClient->GetOrOpenDialog<CFCombatSecretDlg>())
        question->AskFor(*room, true);
}

void CFCombatDlg::Help()
{
    constexpr int32_t topic = 85;
    ShowGameHelper(topic);
}

void CFCombatDlg::CloseWindow()
{
    // The menu, if open, has its combat button's step run before this window closes.
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RunButtonStep(kCombatButton, false);
    CloseDialog();
}

// --- The server's answers --------------------------------------------------------------------------------------------

void CFCombatDlg::OnRegistered()
{
    // Set at once, so that SetButtons turns off registering without waiting for the new page.
    isRegistered = true;
    RefreshPage();
    SetButtons();
}

void CFCombatDlg::OnCancelled(bool isDone)
{
    isDone ? ShowBox(MessageBoxText(751), MessageBoxText(770)) : ShowNotice(MessageBoxText(751), MessageBoxText(772));
    // Cleared whether or not the cancelling worked; if his room still stands, SetRoomList sets the
    // flag again once it finds it on a waiting page.
    isRegistered = false;
    RefreshPage();
    SetButtons();
}

void CFCombatDlg::OnResult()
{
    // No new page is asked for here; clearing the flag lets SetButtons offer registering again on
    // the waiting tab if his level allows it.
    isRegistered = false;
    SetButtons();
}
