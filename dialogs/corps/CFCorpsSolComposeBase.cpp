/*
 * Holds three pages in one frame and lends them its common buttons. Exactly one page is open;
 * ShowPage switches between them, and run, reset and the title follow the open one. The pages
 * decide for themselves whether they are ready, and AllowRun carries that answer to the run
 * button.
 */
#include "dialogs/corps/CFCorpsSolComposeBase.h"

#include "dialogs/corps/CFCorpsSolComposeCompose.h"
#include "dialogs/corps/CFCorpsSolComposeGradeMove.h"
#include "dialogs/corps/CFCorpsSolComposeUpgrade.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/community/cltCorpsManager.h"
#include "ui/CDUIButton.h"
#include "ui/ControlFillers.h"

const DialogLayout& CFCorpsSolComposeBase::Layout() const
{
    using D = CFCorpsSolComposeBase;
    static constexpr const char16_t* tabNames[] = { u"1", u"2", u"3" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(15695, u"imagestatic_TitleBg", kNoMouse),
        Bind<&D::title>(15696, u"colorstatic_TitleText", kNoMouse),
        Bind<&D::frame>(15702, u"imagestatic_frame", kNoMouse),
        Bind<&D::tabs>(15697, u"button_TAB%s", Each{ tabNames }, Click<&D::ShowPage>),
        Bind<&D::run>(15700, u"button_run", kDisabled, Click<&D::Run>),
        Unnamed<CDUIButton>(15701, u"button_reset", Click<&D::ClearLesson>),
        Unnamed<CDUIButton>(15703, u"button_Close", Click<&D::CloseDialog>),
        Unnamed<CDUIButton>(15704, u"button_help", Click<&D::ShowHelp>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Corps/CorpsSolComposeBase.ddf",
        .dialog = u"dialog_CSCB",
        .controls = controls,
        .reopen = Reopen::Closes };
    return layout;
}
REGISTER_DIALOG(CFCorpsSolComposeBase, CFCorpsSolComposeBase::kId);

// The second and third page are for editions whose tables know of them.
void CFCorpsSolComposeBase::OnCreate()
{
    const cltCorpsManager& corps = pclClient->GetCorpsManager();
    CentreOnScreen();
    // The order is fixed: tabs, pages and the table in ShowPage share one index.
    pages = { CreateChild<CFCorpsSolComposeCompose>(), CreateChild<CFCorpsSolComposeUpgrade>(),
        CreateChild<CFCorpsSolComposeGradeMove>() };
    for (CorpsGrowthPage* const page : pages)
        page->SetPosition(frame->GetX(), frame->GetY());
    tabs[1]->SetVisible(corps.HasUpgrades());
    tabs[2]->SetVisible(corps.HasGradeMoves());
    // Fills the pages before ShowPage asks the first one whether it is ready.
    Refresh();
    ShowPage(0);
}

void CFCorpsSolComposeBase::ShowPage(int32_t page)
{
    // One row for each page, in tab order. A zero in seen means that no quest is told of it, as
    // with the third page.
    constexpr struct
    {
        int32_t title, seen; // a quest may wait for it
    } kinds[kPages] = { { 6172, 360 }, { 6165, 359 }, { 6177, 0 } };
    // Set before everything else, since AllowRun below reads it.
    open = size_t(page);
    ChooseTab(tabs, page);
    for (size_t i = 0; i < pages.size(); i++)
    {
        pages[i]->SetVisible(i == open);
        if (i != open)
            pages[i]->Rebuild(); // who is ticked on the open one stays so
    }
    // Readiness belongs to the page, so the button must be asked for anew after each switch.
    AllowRun();
    title->SetText(InterfaceText(kinds[open].title).Get(), kLineCentre);
    if (cltCharClient* const self = kinds[open].seen ? FindOwnChar() : nullptr)
        self->ReportQuestCondition(kinds[open].seen, 0, 0);
}

void CFCorpsSolComposeBase::Refresh()
{
    for (CorpsGrowthPage* const page : pages)
        page->Rebuild();
}

// The page pointers are null until OnCreate has made all three; a call before then just leaves the
// button disabled.
void CFCorpsSolComposeBase::AllowRun() { run->SetEnabled(pages[open] && pages[open]->IsReady()); }
void CFCorpsSolComposeBase::Run() { pages[open]->Run(); }
void CFCorpsSolComposeBase::ClearLesson() { pages[open]->ClearLesson(); }
void CFCorpsSolComposeBase::ShowHelp() { ShowGameHelper(426); }
