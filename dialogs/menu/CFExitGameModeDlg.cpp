/*
 * Shows the ways out of the game beside a paged list of today's tasks and a mark for an experience
 * event. Each showing checks anew which ways are allowed, goes back to the first page and
 * refreshes the mark. A chosen way is not carried out here but handed to CFExitConfirmDlg, which
 * counts down and leaves. The mark is drawn by a free function, so that other windows can show the
 * same one.
 */
#include "dialogs/menu/CFExitGameModeDlg.h"

#include "base/TableCells.h"
#include "dialogs/menu/CFExitConfirmDlg.h"
#include "dialogs/quest/TodoRow.h"
#include "game/KeptMsg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/event/cltEventSwitchTable.h"
#include "game/login/cltClientLoginMgr.h"
#include "game/quest/DiaryTodoTable.h"
#include "net/GameMsg.h"
#include "net/records/Diary.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/cltDUIManager.h"

namespace
{
    // Numbers the buttons from 0 as they are bound, and indexes both ways and the exits in Choose.
    // The three must keep one order: button 3 is kToLogin and leads to ExitWay::Login.
    enum Way : int32_t
    {
        kBackToGame,
        kToWorlds,
        kToCharacters,
        kToLogin,
        kQuit,
    };
}

const DialogLayout& CFExitGameModeDlg::Layout() const
{
    using D = CFExitGameModeDlg;
    static constexpr ListColumn columns[] = { { 200 }, { 130 } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIColorStatic>(12331, u"colorstatic_Title", InterfaceText(4504)),
        Unnamed<CDUIStatic>(12336, u"statictext_head", InterfaceText(4546)),
        Bind<&D::work>(12332, u"listbox_Work", Columns(columns)),
        PageButton<&D::pager, -1, &D::ShowPage>(12333, u"button_Prev"),
        PageButton<&D::pager, +1, &D::ShowPage>(12334, u"button_Next"),
        PageText<&D::pager>(12335, u"statictext_Page"),
        Bind<&D::eventMark>(12337, u"imagestatic_event", kHidden | kNoMouse),
        Bind<&D::ways>(12338, u"button_menu%d", From(0), Click<&D::Choose>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/ExitDlg/DLG_Ext_GameModeDlg.ddf",
        .dialog = u"dialog_ExitGameMode",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFExitGameModeDlg, CFExitGameModeDlg::kId);

void CFExitGameModeDlg::OnCreate()
{
    SetStaysActive(true); // there is a way out also where one window has the screen
    work->EnableItemToolTips(true);
    // Set once, as it depends on the provider alone; the ways to worlds and characters are set at
    // each showing.
    ways[kToLogin]->SetEnabled(CanReturnToLogin(pclClient->GetLoginMgr().GetProviderCode()));
}

void CFExitGameModeDlg::Show()
{
    // A window already open keeps its page.
    if (IsVisible())
        return;
    const bool canChoose = CanChooseAgain(pclClient->GetLoginMgr().GetProviderCode());
    ways[kToWorlds]->SetEnabled(canChoose);
    // Needs the provider's leave and also a server without the attribute for several servers.
    ways[kToCharacters]->SetEnabled(canChoose && !pclClient->HasServerAttribute(kServerSeveralServers));
    SetVisible(true);
    pclClient->GetDUIManager().ActivateDialog(this, false);
    pager.page = 0;
    ShowPage();
    Refresh();
}

// What is left to do today.
void CFExitGameModeDlg::ShowPage()
{
    constexpr int32_t rows = 10;
    const DiaryTodoTable& table = pclClient->GetDiaryTodo();
    // The count comes first, since First and End depend on it. With 23 entries the third page
    // holds entries 20 to 22.
    pager.SetCount(table.GetCount(), rows);
    work->RemoveAllItems();
    for (int32_t i = pager.First(); i < pager.End(); i++)
        work->AddItem(MakeTodoRow(table.GetEntry(i)));
}

// By the table of events, or as the server told.
static DiaryEventMode FindExperienceEvent()
{
    constexpr int32_t moreExperience = 35;
    const cltEventSwitchTable& events = pclClient->GetEventSwitches();
    const cltCharClient* const self = FindOwnChar();
    // Events depend on the level, so without a hero the table is passed over and the server's
    // message decides.
    const int32_t event = self ? events.FindEvent(moreExperience, self->GetLevel()) : -1;
    // The event's text holds a percentage: 200 becomes a rate of 2. A number that is not above
    // zero falls through to the server's message.
    if (event >= 0)
        if (const int32_t percent = ParseInt(std::u16string(events.GetTextAt(moreExperience, event))); percent > 0)
            return { .on = 1, .rate = float(percent) / 100 };
    const cltMsg* const told = FindKeptMsg(GAMEMSG_RESPONSE_KZDIARY_EVENTMODE);
    // Without a message, or with one whose body cannot be read, the default mode is returned.
    return told ? told->Body<DiaryEventMode>().value_or(DiaryEventMode()) : DiaryEventMode();
}

// Pictures exist for some rates only; any other leaves the last.
void ShowExperienceEvent(CDUIImageStatic& mark)
{
    const DiaryEventMode event = FindExperienceEvent();
    // A rate of 3 gives 300 and its picture. 2.5 gives 250, which is no full hundred, and 6 lies
    // outside the range and gives 0; in both cases the mark still shows if the event is on, with
    // its picture unchanged.
    const int32_t percent = event.rate >= 2 && event.rate <= 5 ? int32_t(event.rate * 100) : 0;
    mark.SetVisible(event.on);
    if (!event.on || percent == 0 || percent % 100)
        return;
    mark.SetTexture(Format(u"DUI\\Image\\img_Diary_event_txt_EXP_82X20_%d.TGA", percent).c_str());
    mark.SetTextureRect({ 0, 0, 82, 20 });
}

void CFExitGameModeDlg::Refresh() { ShowExperienceEvent(*eventMark); }

void CFExitGameModeDlg::Choose(int32_t way)
{
    constexpr ExitWay exits[] = { ExitWay::None, ExitWay::Worlds, ExitWay::Characters, ExitWay::Login, ExitWay::Quit };
    if (way == kBackToGame)
        return CloseDialog();
    // A countdown already open is taken over: another way restarts it, the same one runs on. If
    // the window cannot be had, this one stays open.
    if (auto* const countdown = pclClient->GetOrOpenDialog<CFExitConfirmDlg>())
    {
        countdown->StartCountdown(exits[way]);
        Hide();
    }
}
