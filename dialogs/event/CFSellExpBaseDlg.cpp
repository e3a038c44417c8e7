/*
 * Builds a sale window with three tabs: things to buy, the current ranks and last month's ranks.
 * The base dialog creates the pages as children and sends for last month's ranks at once. The
 * first two pages rest on shared SaleEvent classes and supply the request codes in kRequests and
 * the names in SellExp. The last page reads its rows from the client's title table.
 */
#include "dialogs/event/CFSellExpBaseDlg.h"

#include "dialogs/event/SaleEventLayouts.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"

#include <bit>

namespace
{
    // Both pages hand this struct to MakeLayout; the item and rank members tell the two apart.
    struct SellExp
    {
        static constexpr int32_t kItemControls = 10722, kRankControls = 10747;
        static constexpr const char16_t *kItemFile = u"DUI/Data/SellExp/DLG_SellExpChipIn.ddf",
                                        *kRankFile = u"DUI/Data/SellExp/DLG_SellExpCurState.ddf";
    };
    constexpr SaleEventRequests kRequests{ GAMEMSG_REQUEST_SELLEXPITEMLIST, GAMEMSG_REQUEST_SELLEXPBUYITEM,
        GAMEMSG_REQUEST_SELLEXPMYRANK, GAMEMSG_REQUEST_SELLEXPPAGERANK, 944 };
}

const DialogLayout& CFSellExpBaseDlg::Layout() const
{
    using D = CFSellExpBaseDlg;
    // The order here fixes the index of each tab button, which SetPages and kOldState rely on.
    static constexpr const char16_t* tabs[] = { u"chipin", u"curstate", u"oldstate" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(10717, u"statictext_title", kNoMouse),
        Unnamed<CDUIButton>(10718, u"button_help", Click<&D::ShowGuide>),
        Bind<&D::tabButtons>(10719, u"button_tab_%s", Each{ tabs }, Click<&D::SelectTab>),
        On<&D::CloseNpcTalkDialog>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/SellExp/DLG_SellExpBase.ddf",
        .dialog = u"dialog_sellexpbase",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 500,
        .hidden = true,
        .until = Moment::Elsewhere };
    return layout;
}
REGISTER_DIALOG(CFSellExpBaseDlg, CFSellExpBaseDlg::kId);

void CFSellExpBaseDlg::OnCreate()
{
    // Kept in a member because OnLastMonthRank has to refresh it after the server answers.
    oldState = CreateChild<CFSellExpOldStateDlg>();
    SetPages({ { tabButtons[0], CreateChild<CFSellExpChipInDlg>() },
        { tabButtons[1], CreateChild<CFSellExpCurStateDlg>() }, { tabButtons[2], oldState } });
    Send(GAMEMSG_REQUEST_SELLEXPLASTMONTHRANK, uint8_t(1));
}

void CFSellExpBaseDlg::OnLastMonthRank()
{
    // Redraws just the page on view; on another tab nothing is done.
    if (GetTab() == kOldState)
        oldState->Refresh();
}

CFSellExpChipInDlg::CFSellExpChipInDlg() : SaleEventItemsPage(kRequests) {}
const DialogLayout& CFSellExpChipInDlg::Layout() const { return MakeLayout<SellExp>(); }

void CFSellExpChipInDlg::OnCreate()
{
    constexpr int32_t pages = 2;
    SaleEventItemsPage::OnCreate();
    title->SetText(NpcText(1358).Get());
    explanation->SetText(NpcText(1359).Get());
    SetPageCount(pages);
}

bool CFSellExpChipInDlg::MayBuy() const
{
    constexpr int32_t minLevel = 95;
    const cltCharClient* const self = FindOwnChar();
    // Level 95 itself is enough, 94 is refused. With no character the answer is also no, and the
    // same notice appears.
    const bool mayBuy = self && self->GetLevel() >= minLevel;
    if (!mayBuy)
        Tell(NotifyText(1312));
    return mayBuy;
}

CFSellExpCurStateDlg::CFSellExpCurStateDlg() : SaleEventRankPage(kRequests) {}
const DialogLayout& CFSellExpCurStateDlg::Layout() const { return MakeLayout<SellExp>(); }

// --- Last month ------------------------------------------------------------------------------------------------------

const DialogLayout& CFSellExpOldStateDlg::Layout() const
{
    using D = CFSellExpOldStateDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(10761, u"statictext_title"),
        Unnamed<CDUIColorStatic>(10762, u"colorstatic_explain"),
        Unnamed<CDUIStatic>(10763, u"statictext_lastrank"),
        Bind<&D::ranking>(10764, u"listbox_lastrank", Columns(kSaleRankColumns), HeaderColour{ kSaleRankHeader }),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/SellExp/DLG_SellExpOldState.ddf",
        .dialog = u"dialog_sellexpoldstate",
        .controls = controls,
        .hidden = true };
    return layout;
}

void CFSellExpOldStateDlg::Refresh()
{
    const cltTitleTable& titles = pclClient->GetCharManager().GetTitles();
    ranking->RemoveAllItems();
    // Ends at the first null row. Rows without a positive total are skipped and the rank comes
    // from the list's own count, so totals of 500, 0 and 300 get ranks 1 and 2 with no gap. The
    // bit_cast compiles only while both row types have the same size, and it relies on their
    // fields lying alike.
    for (int32_t i = 0; const SellExpRankRow* const row = titles.GetRanking(i); ++i)
        if (row->total > 0)
            AddSaleRank(*ranking, ranking->GetCount() + 1, std::bit_cast<SaleEventRankRow>(*row));
}
