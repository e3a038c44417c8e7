/*
 * Tells the player how a change of work ended, with a title, two texts and a figure of the person
 * concerned. ShowResult takes the news and picks texts and background by its direction, then opens
 * the window and places the figure in it.
 */
#include "dialogs/housing/CFHouseChangeSolResultInfoDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharAppearance.h"
#include "game/cltClient.h"
#include "game/housing/HouseJobs.h"
#include "present/ShapeRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFHouseChangeSolResultInfoDlg::Layout() const
{
    using D = CFHouseChangeSolResultInfoDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(7712, u"imagestatic_BG1", kNoMouse),
        Unnamed<CDUIImageStatic>(7713, u"imagestatic_BG2", kNoMouse),
        Bind<&D::title>(7714, u"statictext_title", kNoMouse),
        Bind<&D::who>(7715, u"colorstatic_explain1"),
        Bind<&D::explanation>(7716, u"colorstatic_explain2"),
        Bind<&D::figure>(7717, u"colorstatic_AniBG"),
        Unnamed<CDUIButton>(7718, u"button_ok", Click<&D::CloseDialog>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseChangeSolDlg/DLG_HouseChangeSolResultInfoDlg.ddf",
        .dialog = u"dialog_housechangesolResult",
        .controls = controls,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseChangeSolResultInfoDlg, CFHouseChangeSolResultInfoDlg::kId);

void CFHouseChangeSolResultInfoDlg::OnCreate()
{
    SetPosition(pclClient->GetScreenWidth() / 2 - 150, pclClient->GetScreenHeight() / 2 - 250);
    KeepOnScreen();
}

void CFHouseChangeSolResultInfoDlg::ShowResult(const JobChangeNews& news)
{
    constexpr int32_t kProud = 82;
    // Any other value of change is dropped before a control is touched, so the code below may
    // treat "not begins" as "ends".
    if (news.change != JobChange::Begins && news.change != JobChange::Ends)
        return;
    const bool begins = news.change == JobChange::Begins;
    title->SetText(InterfaceText(begins ? 3387 : 4082).Get());
    // One who begins is named by his new job, one who returns by his kind; a different field of
    // the news is used each time.
    who->SetText(begins ? InterfaceText(3197).With(u"employ", GetJobName(news.job))
                        : InterfaceText(4083).With(u"solkind", FindKindName(news.kind)));
    explanation->SetText(InterfaceText(begins ? 3084 : 4084).Get());
    figure->SetTexture(begins ? u"dui/interface/housechangesolresult_325x333_toemployeebg.tga"
                              : u"dui/interface/housechangesolresult_325x333_tosolbg.tga");
    Show();
    // The news gives a kind but no appearance, so the figure is drawn with a default one.
    const cltCharAppearance plain;
    view.Show(*figure, news.kind, &plain, kShowAll, 0);
    // The animation is for the beginning of work only, and it comes after view.Show because it
    // needs the figure to be in place.
    if (begins)
        view.Play(kProud);
}
