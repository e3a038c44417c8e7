/*
 * Fills in what the general point shop leaves open for the league: its three kinds of goods, the
 * window's layout and the source of the points. Rows, pages and the exchange itself run through
 * handlers that are not defined here, such as SelectRow, AskForPage and AskToExchange; the
 * bindings only connect the controls to them. OnCreate lets the base class set up first and then
 * adds the league's greeting and the talk window.
 */
#include "dialogs/league/CFLOARewardDlg.h"

#include "dialogs/world/NpcTalk.h"
#include "game/char/KindIndexHash.h"
#include "game/cltClient.h"
#include "game/league/cltDAVClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"

// The kinds 12, 13 and 14 stand in the order of the three tabs that GetTabs returns, so a new kind
// needs a new button as well. They share one title and one text for too few points.
std::span<const CFPointRewardDlg::PointKind> CFLOARewardDlg::GetPointKinds() const
{
    constexpr int32_t title = 6491, tooFew = 3336;
    // Static, because the span that is returned only points at the array and must stay valid after
    // the call.
    static constexpr PointKind kinds[] = { { 12, title, tooFew, true }, { 13, title, tooFew, true },
        { 14, title, tooFew, true } };
    return kinds;
}

const DialogLayout& CFLOARewardDlg::Layout() const
{
    using D = CFLOARewardDlg;
    // These three labels have no member of their own, as nothing here changes them later.
    static constexpr const char16_t* labels[] = { u"text2", u"text3", u"text4" };
    // Numbered names take their first number from From: the three modes become button_mode1 to
    // button_mode3.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(17117, u"statictext_title", kNoMouse),
        Unnamed<CDUIImageStatic>(17118, u"imagestatic_subback", kNoMouse),
        Bind<&D::modes>(17119, u"button_mode%d", From(1), Click<&D::SelectTab>),
        Unnamed<CDUIButton>(17122, u"button_help", kHidden),
        Bind<&D::greeting>(17123, u"statictext_text1"),
        Bind<&D::explanation>(17124, u"editbox_explain"),
        Unnamed<CDUIStatic>(17125, u"statictext_%s", Each{ labels }),
        Bind<&D::backs>(17128, u"imagestatic_selectback%d", From(1), kHidden,
            When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::SelectRow>),
        Bind<&D::items>(17134, u"listview_item%d", From(1), kHidden),
        Bind<&D::names>(17140, u"statictext_itemname%d", From(1), kHidden | kNoMouse),
        Bind<&D::prices>(17146, u"statictext_point%d", From(1), kHidden | kNoMouse),
        PageButton<&D::pager, -1, &D::AskForPage>(17152, u"button_left"),
        PageButton<&D::pager, +1, &D::AskForPage>(17153, u"button_rigth"),
        PageText<&D::pager>(17154, u"statictext_page"),
        Unnamed<CDUIStatic>(17155, u"statictext_text5"),
        Bind<&D::myPoints>(17156, u"editbox_mypoint"),
        Bind<&D::exchange>(17157, u"button_change", Click<&D::AskToExchange>),
        Unnamed<CDUIStatic>(17158, u"statictext_text6"),
        Bind<&D::number>(17159, u"imeedit_itemnum", kDigits),
        On<&D::CloseNpcTalkDialog>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/DAVDlg/DLG_DAVReward.ddf",
        .dialog = u"dialog_loareward",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 100,
        .hidden = true,
        .until = Moment::Elsewhere };
    return layout;
}
REGISTER_DIALOG(CFLOARewardDlg, CFLOARewardDlg::kId);

void CFLOARewardDlg::OnCreate()
{
    constexpr int32_t greetingText = 5316;
    // The base class goes first, so that the greeting set below is the one that stays.
    CFPointRewardDlg::OnCreate();
    greeting->SetText(CharInfoText(greetingText).Get());
    OpenNpcTalk(kId, KindIndexHash::FindIndex(u"KIND_PRICE"));
}

// The tab is ignored: all three categories are paid from the same league points.
int64_t CFLOARewardDlg::GetPoints(int32_t) const { return pclClient->GetDAV().GetInfo().points; }
