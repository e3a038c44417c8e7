/*
 * Runs the league lobby: the pages are child dialogs, created once, laid over the same area and
 * shown one at a time. A click on a tab goes to SelectTab, which clears the help pages, sets the
 * buttons' looks, switches the page and reports to quests where the tab has a number for it. The
 * shop tab leads out of the lobby instead, and the battles tab also asks the server for a list.
 * Page values double as tab numbers, so tab names, looks and pages must keep the enum's order.
 */
#include "dialogs/league/CFLOAMainBGDlg.h"

#include "dialogs/league/CFLOAHelpDlg.h"
#include "dialogs/league/CFLOALeagueInfoDlg.h"
#include "dialogs/league/CFLOAMyInfoDlg.h"
#include "dialogs/league/CFLOAObserveDlg.h"
#include "dialogs/league/CFLOARankInfoDlg.h"
#include "dialogs/league/CFLOARankingListDlg.h"
#include "dialogs/league/CFLOASolDicDlg.h"
#include "dialogs/league/DAVButtonLooks.h"
#include "dialogs/map/TravelRules.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Language.h"
#include "game/common/cltMapPosInfoManager.h"
#include "game/league/cltDAVClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

static constexpr Size kTabPicture{ 620, 58 };
// The shop's entry is empty, because SelectTab turns off to GoToShop before any look is chosen for
// it.
static constexpr DAVButtonLook kTabLooks[] = { { 2, 14, kTabPicture }, { 3, 15, kTabPicture }, { 4, 16, kTabPicture },
    {}, { 1, 13, kTabPicture }, { 0, 22, kTabPicture }, { 47, 48, kTabPicture } };

const DialogLayout& CFLOAMainBGDlg::Layout() const
{
    using D = CFLOAMainBGDlg;
    static constexpr const char16_t* tabNames[] = { u"MyInfo", u"MerDic", u"Rank", u"Shop", u"mode", u"observe",
        u"help" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::area>(16665, u"statictext_rightbg", kNoMouse),
        Bind<&D::points>(16673, u"statictext_lp", kNoMouse, kLineRight),
        CloseButton(u"button_Close", Click<&D::CloseDialog>),
        Bind<&D::tabs>(16666, u"button_%s", Each{ tabNames }, Click<&D::SelectTab>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/DAVDlg/DLG_DavMainBG.ddf", .dialog = u"dialog_mainbg", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFLOAMainBGDlg, CFLOAMainBGDlg::kId);

void CFLOAMainBGDlg::OnCreate()
{
    constexpr int32_t top = 48;
    SetBackgroundTexture(LanguagePath(u"DUI\\image\\dav_background_03_888x661.tga").c_str());
    SetPosition((ui::ScreenSize().width - GetWidth()) / 2, top);
    points->SetText(InterfaceText(6461).WithValues(pclClient->GetDAV().GetInfo().points));

    // The null stands for the shop, which has no page here. battles has to be set before the
    // SelectTab call below, which already uses it.
    pages = { CreateChild<CFLOAMyInfoDlg>(), CreateChild<CFLOASolDicDlg>(), CreateChild<CFLOARankingListDlg>(), nullptr,
        CreateChild<CFLOALeagueInfoDlg>(), battles = CreateChild<CFLOAObserveDlg>(), CreateChild<CFLOAHelpDlg>(),
        CreateChild<CFLOARankInfoDlg>() };
    for (int32_t page = 0; page < kHelpPages; page++)
    {
        auto made = std::make_unique<CFLOAHelpCommonDlg>(page);
        helpPages[size_t(page)] = made.get();
        made->SetDialogId(CFLOAHelpCommonDlg::kFirstId + page);
        AdoptChild(std::move(made));
    }
    // Comes after the help pages are adopted, so that they are placed and hidden as well.
    for (int32_t i = 0; i < GetChildCount(); i++)
        if (auto* const page = dynamic_cast<CDialogInterface*>(GetChildDialog(i)))
        {
            page->SetPosition(area->GetX(), area->GetY());
            page->SetVisible(false);
        }
    SelectTab(kLeague);
}

void CFLOAMainBGDlg::ShowPage(Page shown)
{
    // The page to be shown is not hidden first. Choosing the open tab again therefore leaves it
    // visible, and the ranking list does not ask the server a second time.
    for (size_t page = 0; page < pages.size(); page++)
        if (page != shown && pages[page])
            pages[page]->Hide();
    pages[shown]->Show();
}

void CFLOAMainBGDlg::SelectTab(int32_t tab)
{
    // Tabs without a number here hold 0 and report nothing.
    constexpr int32_t reports[kTabs] = { 361, 362, 363 }; // what quests wait for
    // Leaves before anything has changed, so a player who declines is still on the same page.
    if (tab == kShop)
        return GoToShop();
    HideHelpPages();
    // Stops the page's ticks, which would otherwise go on requesting lists while it is hidden.
    if (tab != kBattles)
        battles->SetAction(false);
    ChooseDAVButton(tabs, kTabLooks, tab);
    ShowPage(Page(tab));
    if (cltCharClient* const self = FindOwnChar(); self && reports[tab])
        self->ReportQuestCondition(reports[tab], 0, 0);
    if (tab == kBattles)
        AskForBattles();
}

void CFLOAMainBGDlg::AskForBattles()
{
    constexpr uint32_t pauseMs = 5000;
    constexpr int32_t interval = 500;
    const uint32_t since = pclClient->GetClock() - asked;
    // 0 in asked means never. After 1800 ms the wait told is (5000 - 1800) / 1000 = 3 seconds.
    if (asked && since < pauseMs)
        return Tell(NotifyText(3345).WithValues(int32_t((pauseMs - since) / 1000)));
    asked = std::max(pclClient->GetClock(), 1u);
    battles->RequestBattleList();
    battles->SetAction(true, interval);
}

void CFLOAMainBGDlg::ShowRanking(bool isList) { ShowPage(isList ? kRanking : kTiers); }

// --- Help ------------------------------------------------------------------------------------------------------------

void CFLOAMainBGDlg::ShowHelpPage(int32_t page) { helpPages[size_t(page)]->Show(); }

void CFLOAMainBGDlg::HideHelpPage(int32_t page) { helpPages[size_t(page)]->Hide(); }

void CFLOAMainBGDlg::HideHelpPages()
{
    for (CFLOAHelpCommonDlg* const page : helpPages)
        page->Hide();
}

// --- Elsewhere -------------------------------------------------------------------------------------------------------

void CFLOAMainBGDlg::GoToShop()
{
    Ask(texts::NoticeTitle, MessageBoxText(1467),
        [this]
        {
            // Looked up only when the answer comes, since a fight may have begun while the
            // question stood. In a fight the lobby stays open.
            const cltCharClient* const self = FindOwnChar();
            if (!self)
                return;
            if (self->IsInBattle())
                return Tell(texts::NotWhileFighting);
            if (const MapPosInfo* const shop = pclClient->GetMapPosInfo().GetMapPosByKey(u"MAP_POS_LOASHOP"))
                AskForWarp({ .map = shop->map, .x = shop->x, .y = shop->y, .value12 = 0, .value13 = 0 });
            CloseDialog();
        });
}
