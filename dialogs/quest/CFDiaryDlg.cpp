/*
 * Holds the diary's frame and its page of today's tasks. CFDiaryMainDlg creates four pages as
 * children and shows one at a time; shown remembers which, and Refresh and Action depend on it.
 * CFDiaryWorkDlg lists the to-do table page by page and offers to extend an entry with stones,
 * checking once before the question and again after the answer. Both use HasMissionBoard to decide
 * whether the mission board is offered.
 */
#include "dialogs/menu/CFExitGameModeDlg.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/quest/CFDiaryBellDlg.h"
#include "dialogs/quest/CFDiaryDungeonDlg.h"
#include "dialogs/quest/CFDiaryHistoryDlg.h"
#include "dialogs/quest/CFDiaryMainDlg.h"
#include "dialogs/quest/CFDiaryMissionBoardDlg.h"
#include "dialogs/quest/CFDiaryWorkDlg.h"
#include "dialogs/quest/TodoRow.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/event/cltEventSwitchTable.h"
#include "game/item/AtlasStoneUseTable.h"
#include "game/item/cltItemManagerClient.h"
#include "game/quest/DiaryTodoTable.h"
#include "net/GameRequest.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ListRefill.h"

#include <algorithm>

// False while the player's own person isn't known. The level goes into the question, so the answer
// can change as the player rises.
static bool HasMissionBoard()
{
    constexpr int32_t bingo = 10;
    return FindOwnPerson() && pclClient->GetEventSwitches().IsEventOn(bingo, FindOwnPerson()->GetLevel());
}

// --- The book --------------------------------------------------------------------------------------------------------

const DialogLayout& CFDiaryMainDlg::Layout() const
{
    using D = CFDiaryMainDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(11041, u"statictext_title", kLineCentre),
        Unnamed<CDUIButton>(11042, u"button_help", texts::Help, Click<&D::ShowHelp>),
        CloseButton(u"button_close", texts::Close, Click<&D::Hide>),
        Bind<&D::tabs>(11043, u"button_tab%d", From(0), kLineCentre, Click<&D::ShowPage>),
        Bind<&D::news>(11046, u"imagestatic_new", kHidden, When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::ShowNotices>),
        Bind<&D::event>(11047, u"imagestatic_event", kNoMouse | kHidden),
        Bind<&D::missions>(11048, u"statictext_BinggoTitle", InterfaceText(5242), kLineCentre),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FDiaryDlg/DLG_FDiaryMainDlg.ddf",
        .dialog = u"dialog_Diary",
        .controls = controls,
        .actionMs = 500,
        .hidden = true,
        .follows = Follows::Level };
    return layout;
}
REGISTER_DIALOG(CFDiaryMainDlg, CFDiaryMainDlg::kId);

void CFDiaryMainDlg::OnCreate()
{
    constexpr int32_t pageTop = 120;
    SetPosition(100, 100);
    work = CreateChild<CFDiaryWorkDlg>();
    board = CreateChild<CFDiaryBellDlg>();
    // The order is the numbering: ShowPage uses its argument as an index here, so this must agree
    // with constants such as kToday and kNotices.
    pages = { work, CreateChild<CFDiaryDungeonDlg>(), CreateChild<CFDiaryHistoryDlg>(), board };
    for (CDialogInterface* const page : pages)
        page->SetPosition(0, pageTop);
    // Three captions for four pages, since the board has no tab. The loop below runs over tabs, so
    // a further tab needs a further caption.
    constexpr TextId captions[] = { InterfaceText(3133), InterfaceText(3134), InterfaceText(3245) };
    for (size_t tab = 0; tab < tabs.size(); tab++)
        tabs[tab]->SetText(captions[tab].Get());
    ShowPage(kToday);
}

void CFDiaryMainDlg::ShowPage(int32_t page)
{
    // Set first, because Action, called at the end, reads it to decide about the missions' title.
    shown = page;
    SetBackgroundTexture(
        page == kHistory ? u"DUI/Interface/KZDiary_BG3_382X432.TGA" : u"DUI/Interface/KZDiary_BG1_382X432.TGA");
    SelectButton(tabs, page); // the board has none: the mark leads to it
    // Goes through all pages, so the one shown before is hidden in the same pass.
    for (int32_t each = 0; each < int32_t(pages.size()); each++)
        pages[size_t(each)]->SetVisible(each == page);
    pages[size_t(page)]->Refresh();
    Action();
}

void CFDiaryMainDlg::ShowNotices() { ShowPage(kNotices); }

// Every opening starts at today's page, whichever page was open last. ShowPage comes at the end
// and so has the last word on which page is visible.
void CFDiaryMainDlg::Show()
{
    constexpr int32_t whose = 3132;
    title->SetText(InterfaceText(whose).With(u"username", FindOwnPerson() ? FindOwnPerson()->GetName() : u""));
    tabs[kHistory]->SetVisible(false); // nobody is told of the day in history for now
    Refresh();
    CDialogInterface::Show();
    ShowPage(kToday);
}

void CFDiaryMainDlg::Refresh()
{
    constexpr int32_t grounds = 70;
    // The tab is there from level 70 on: hidden at 69, and also while the player isn't known.
    tabs[kGrounds]->SetVisible(FindOwnPerson() && FindOwnPerson()->GetLevel() >= grounds);
    ShowExperienceEvent(*event);
    pages[size_t(shown)]->Refresh();
}

// Asked again at each call, since the event can be switched on or off while the diary is open.
void CFDiaryMainDlg::Action() { missions->SetVisible(shown == kToday && HasMissionBoard()); }
void CFDiaryMainDlg::ShowHelp() { ShowGameHelper(154); }

// The mark has three states: full for something new, half transparent when the notices that are up
// are all older, and hidden when there are none.
void CFDiaryMainDlg::SetNew(bool on)
{
    constexpr float faded = 0.5f;
    news->SetVisible(on || (board && board->HasNotices()));
    news->SetAlpha(on ? 1 : faded);
}

// --- Today -----------------------------------------------------------------------------------------------------------

const DialogLayout& CFDiaryWorkDlg::Layout() const
{
    using D = CFDiaryWorkDlg;
    static constexpr ListColumn columns[] = { { 200 }, { 130 } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::work>(11049, u"listbox_work", Columns(columns)),
        PageText<&D::pager>(11063, u"statictext_page"),
        PageButton<&D::pager, -1, &D::ShowPage>(11061, u"button_prev"),
        PageButton<&D::pager, +1, &D::ShowPage>(11062, u"button_next"),
        Bind<&D::more>(11050, u"button_listC_%d", From(0), kHidden, Click<&D::AskForMore>),
        Bind<&D::missions>(11064, u"button_Binggo", InterfaceText(5243), kHidden, Click<&D::OpenMissionBoard>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FDiaryDlg/DLG_FDiaryWorkDlg.ddf",
        .dialog = u"dialog_DiaryWork",
        .controls = controls,
        .actionMs = 500 };
    return layout;
}
REGISTER_DIALOG(CFDiaryWorkDlg, CFDiaryWorkDlg::kId);

void CFDiaryWorkDlg::OnCreate()
{
    work->EnableItemToolTips(true);
    ShowPage();
}

void CFDiaryWorkDlg::Action() { missions->SetVisible(HasMissionBoard()); }

void CFDiaryWorkDlg::ShowPage()
{
    constexpr Color ink = 0xFF554D3F;
    const DiaryTodoTable& table = pclClient->GetDiaryTodo();
    // Comes before the rows, because First and End below are worked out from the count.
    pager.SetCount(table.GetCount(), kRows);
    const ListRefill refill(*work);
    // Runs over all rows of the page and not just over the filled ones, so that on a short last
    // page the buttons left from a fuller one are hidden.
    for (int32_t row = 0; row < kRows; row++)
    {
        const int32_t position = pager.First() + row;
        const bool isThere = position < pager.End();
        const DiaryTodoEntry entry = isThere ? table.GetEntry(position) : DiaryTodoEntry();
        // Button and row share a number, which is how AskForMore finds the entry again.
        more[size_t(row)]->SetVisible(isThere && entry.canBeExtended);
        if (!isThere)
            continue;
        CDUIListBoxItem line = MakeTodoRow(entry);
        line.SetColor(ink);
        work->AddItem(line);
    }
}

// The row is counted from the top of the page; adding the pager's first position gives the place
// in the table.
void CFDiaryWorkDlg::AskForMore(int32_t row)
{
    constexpr int32_t notNow = 1401, noLonger = 1400, title = 1011, question = 1010;
    const cltCharClient* const self = FindOwnChar();
    if (!self || !FindOwnPerson())
        return;
    const DiaryTodoEntry entry = pclClient->GetDiaryTodo().GetEntry(pager.First() + row);
    const int32_t kind = cltPersonCounterTable::GetCounterGroup(entry.counter);
    // The two kinds named here are looked up under key 0, the others under the player's level. The
    // same key serves for the check, the amounts in the question and the check after the answer.
    const int32_t key = kind == AtlasStoneUseTable::PersonDungeon || kind == AtlasStoneUseTable::Favorite
                            ? 0
                            : FindOwnPerson()->GetLevel();
    const AtlasStoneUseTable& stones = pclLogic->GetItemManager().GetStoneUse();
    const char16_t* const name = InterfaceText(entry.text).Get();
    if (!stones.CanUseMore(kind, *self, key))
        return Tell(NotifyText(notNow).With(u"diarytitle", name));
    const std::u16string caption = MessageBoxText(title).With(u"diarytitle", name);
    // Kind and key are captured by value, so the answer is about what was asked, even if the
    // player turns the page or gains a level meanwhile.
    Ask(Words(caption.c_str()),
        MessageBoxText(question)
            .With(u"diarytitle", name, u"$addnum", stones.GetAddedAmount(kind, key), u"$itemnum",
                stones.GetNeededStones(kind, key))
            .c_str(),
        [=]
        {
            // Kind comes first and then the count, which is 1: each yes asks for a single use.
            struct
            {
                int32_t kind, count;
            } request{ kind, 1 };
            // The question may stand open for a while and the stones may be spent elsewhere, so
            // character and stones are looked up again before sending.
            if (const cltCharClient* const now = FindOwnChar();
                now && pclLogic->GetItemManager().GetStoneUse().HasEnoughStones(kind, *now, key))
                Send(GAMEMSG_REQUEST_USEATLASSTONE, request);
            else
                Tell(NotifyText(noLonger));
        });
}

void CFDiaryWorkDlg::OpenMissionBoard() { AskForMissionBoard(); }
