/*
 * Builds the donation window out of two pages behind a tab button each: one for giving, one for
 * the ranks. Both pages are made with the same request numbers and take their layouts from the
 * same Donation type, while the SaleEvent base classes do the rest. What is collected, its text
 * and the number of items come from the donation kept by the village NPC manager, read when the
 * windows are created.
 */
#include "dialogs/event/CFDonationEventBaseDlg.h"

#include "dialogs/event/SaleEventLayouts.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/town/cltVillageNPCManager.h"
#include "net/GameRequest.h"

namespace
{
    // Both pages pass this one type to MakeLayout, so a change here can reach either of them.
    struct Donation
    {
        static constexpr int32_t kItemControls = 13909, kRankControls = 13934;
        static constexpr const char16_t *kItemFile = u"DUI/Data/DonationEvent/DLG_DonationEventChipIn.ddf",
                                        *kRankFile = u"DUI/Data/DonationEvent/DLG_DonationEventCurState.ddf";
    };
    constexpr SaleEventRequests kRequests{ GAMEMSG_REQUEST_DONATIONEVENTITEMLIST, GAMEMSG_REQUEST_DONATIONEVENTBUYITEM,
        GAMEMSG_REQUEST_DONATIONEVENTMYRANK, GAMEMSG_REQUEST_DONATIONEVENTPAGERANK, 1334 };
}

const DialogLayout& CFDonationEventBaseDlg::Layout() const
{
    using D = CFDonationEventBaseDlg;
    // The order must match the pages in OnCreate, since tabButtons is filled in this order.
    static constexpr const char16_t* tabs[] = { u"chipin", u"curstate" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(13904, u"statictext_title", kNoMouse),
        Unnamed<CDUIButton>(13905, u"button_help", Click<&D::ShowGuide>),
        Bind<&D::tabButtons>(13906, u"button_tab_%s", Each{ tabs }, Click<&D::SelectTab>),
        On<&D::CloseNpcTalkDialog>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/DonationEvent/DLG_DonationEventBase.ddf",
        .dialog = u"dialog_sellexpbase",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 500,
        .hidden = true,
        .until = Moment::Elsewhere };
    return layout;
}
REGISTER_DIALOG(CFDonationEventBaseDlg, CFDonationEventBaseDlg::kId);

void CFDonationEventBaseDlg::OnCreate()
{
    // The tab buttons are used here, so the layout's controls have to be bound before this runs.
    SetPages({ { tabButtons[0], CreateChild<CFDonationEventChipInDlg>() },
        { tabButtons[1], CreateChild<CFDonationEventCurStateDlg>() } });
    SetItemCount(pclClient->GetVillageNPCManager().GetDonation().count);
}

// Two items share a page, and an odd last one gets its own: 4 items make 2 pages, 5 make 3. No
// items still make 1 page, as -1 / 2 is cut to 0.
void CFDonationEventBaseDlg::SetItemCount(int32_t count) { items->SetPageCount((count - 1) / 2 + 1); }

CFDonationEventChipInDlg::CFDonationEventChipInDlg() : SaleEventItemsPage(kRequests) {}
const DialogLayout& CFDonationEventChipInDlg::Layout() const { return MakeLayout<Donation>(); }

void CFDonationEventChipInDlg::OnCreate()
{
    // The base goes first, so the two texts set below stand over whatever it does.
    SaleEventItemsPage::OnCreate();
    const auto& helpers = pclClient->GetVillageNPCManager();
    title->SetText(FindKindName(helpers.GetDonation().key));
    explanation->SetText(InterfaceText(helpers.GetDonation().text).Get());
}

CFDonationEventCurStateDlg::CFDonationEventCurStateDlg() : SaleEventRankPage(kRequests) {}
const DialogLayout& CFDonationEventCurStateDlg::Layout() const { return MakeLayout<Donation>(); }
