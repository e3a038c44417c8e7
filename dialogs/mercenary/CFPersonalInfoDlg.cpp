/*
 * Runs a tabbed window whose pages are child dialogs laid over one placeholder picture. OnCreate
 * makes the pages once; after that SelectTab is the only place where the tab changes, and it shows
 * or hides the pages, refreshes them and repaints the tab buttons. The timed Action merely keeps
 * the assets current while they are on view.
 */
#include "dialogs/mercenary/CFPersonalInfoDlg.h"

#include "dialogs/community/CFFavoriteMainDlg.h"
#include "dialogs/mercenary/CFFortuneInfoDlg.h"
#include "dialogs/mercenary/CFPointInfoDlg.h"
#include "dialogs/mercenary/CFTitleInfoDlg.h"
#include "dialogs/pvp/CFTournamentInfoDlg.h"
#include "game/char/OwnDoings.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFPersonalInfoDlg::Layout() const
{
    using D = CFPersonalInfoDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(3080, u"statictext_MainTitle", kLineCentre),
        CloseButton(u"button_close", Click<&D::CloseAll>),
        Bind<&D::assetsTab>(3081, u"button_NormalInfo", Click<&D::ShowAssets>),
        Bind<&D::tournamentTab>(3082, u"button_GradeInfo", Click<&D::ShowTournaments>),
        Bind<&D::professionalTab>(3083, u"button_Protourment", kHidden),
        Bind<&D::pointTab>(3084, u"button_PointInfo", Click<&D::ShowPoints>),
        Bind<&D::favoriteTab>(3085, u"button_BuffInfo", InterfaceText(4355), Click<&D::ShowFavorites>),
        Bind<&D::place>(3086, u"imagestatic_pos", kNoMouse),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/PersonalInfo/DLG_PersonalInfoDlg.ddf",
        .dialog = u"dialog_PersonalInfoDlg",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1000,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFPersonalInfoDlg, CFPersonalInfoDlg::kId);

void CFPersonalInfoDlg::OnCreate()
{
    // All four pages have to exist before SelectTab runs, as it uses their pointers unchecked.
    assets = CreateChild<CFFortuneInfoDlg>();
    points = CreateChild<CFPointInfoDlg>();
    favorites = CreateChild<CFFavoriteMainDlg>();
    tournaments = CreateChild<CFTournamentInfoDlg>();
    for (CDialogInterface* const page :
        std::initializer_list<CDialogInterface*>{ assets, points, tournaments, favorites })
        page->SetPosition(place->GetX(), place->GetY());
    SelectTab(Assets);
}

void CFPersonalInfoDlg::Show()
{
    SetVisible(true);
    // Each showing starts on the assets, whichever tab was open before.
    SelectTab(Assets);
    NoteOwnDoing(1, 3);
}

void CFPersonalInfoDlg::Refresh()
{
    if (tab == Assets)
        assets->Refresh();
    // Refreshed on every tab, unlike the assets and the tournaments.
    points->Refresh();
    if (tab == Tournaments)
        tournaments->Refresh();
}

void CFPersonalInfoDlg::Action()
{
    if (tab == Assets && IsVisible())
        assets->Refresh();
}

void CFPersonalInfoDlg::SelectTab(int32_t index)
{
    // An index outside 0 to 4 leaves the current tab as it was.
    if (index < 0 || index >= kTabs)
        return;
    tab = index;
    assets->SetVisible(tab == Assets);
    points->SetVisible(tab == Points);
    tab == Favorites ? favorites->Open(true) : favorites->Hide();
    // Hidden first and then shown through its own Show, so that choosing this tab again runs Show
    // again.
    tournaments->SetVisible(false);
    if (tab == Tournaments)
        tournaments->Show();
    Refresh();
    // In the order of Tab, since the loop compares positions with the tab: Points is 3, so the
    // fourth button gets the _01 texture.
    CDUIButton* const buttons[] = { assetsTab, tournamentTab, professionalTab, pointTab, favoriteTab };
    for (int32_t i = 0; i < kTabs; i++)
        buttons[i]->SetTexture(i == tab ? u"DUI/Button/Button_5X21_Tab_01.tga" : u"DUI/Button/Button_5X21_Tab_00.tga");
}

void CFPersonalInfoDlg::CloseAll()
{
    // The window of titles is not one of the child pages, so it is closed by its id.
    pclClient->CloseDialog(CFTitleInfoDlg::kId);
    CloseDialog();
}
