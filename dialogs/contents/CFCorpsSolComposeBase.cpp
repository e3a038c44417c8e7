/*
 * Holds the buttons around a child page and passes their clicks on to it. The page keeps the
 * chosen mercenaries and calls back through AllowRun, so the run button follows what is chosen
 * there.
 */
#include "dialogs/contents/CFCorpsSolComposeBase.h"

#include "client/cltClient.h"
#include "dialogs/contents/CFCorpsSolComposeCompose.h"
#include "dialogs/world/CFGameHelperDlg.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFCorpsSolComposeBase::Layout() const
{
    using D = CFCorpsSolComposeBase;
    // The run button starts disabled; the page enables it once a learner and at least one teacher
    // are chosen.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(15695, u"imagestatic_TitleBg", kNoMouse),
        Unnamed<CDUIColorStatic>(15696, u"colorstatic_TitleText", InterfaceText(6172), kLineCentre, kNoMouse),
        Bind<&D::frame>(15702, u"imagestatic_frame", kNoMouse),
        Unnamed<CDUIButton>(15698, u"button_TAB1", kNoMouse),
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

void CFCorpsSolComposeBase::OnCreate()
{
    CentreOnScreen();
    page = CreateChild<CFCorpsSolComposeCompose>();
    page->SetPosition(frame->GetX(), frame->GetY());
    // Comes last: Rebuild calls AllowRun on this window, which needs the run button bound, and
    // fills controls the page must already have.
    page->Rebuild();
}

// Rebuild also empties the lesson, so a choice begun before the change is lost.
void CFCorpsSolComposeBase::Refresh() { page->Rebuild(); }
void CFCorpsSolComposeBase::AllowRun(bool on) { run->SetEnabled(on); }
void CFCorpsSolComposeBase::Run() { page->Run(); }
void CFCorpsSolComposeBase::ClearLesson() { page->ClearLesson(); }
void CFCorpsSolComposeBase::ShowHelp() { ShowGameHelper(426); }
