/*
 * Joins an embedded bag with two child pages, one for receiving and one for sending, of which one
 * shows at a time. OnCreate makes and places the children, and SetPostBoxMode picks the page and
 * asks for the list when receiving. Action drives the bag and carries a new selection in it over
 * to the sending page.
 */
#include "dialogs/housing/CFHousePostBoxDlg.h"

#include "dialogs/housing/CFHousePostBoxRecieveDlg.h"
#include "dialogs/housing/CFHousePostBoxSendDlg.h"
#include "dialogs/item/CFSolInven.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "net/records/PostOffice.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFHousePostBoxDlg::Layout() const
{
    using D = CFHousePostBoxDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(11830, u"imagestatic_TopBG", kNoMouse),
        Unnamed<CDUIImageStatic>(11831, u"imagestatic_BottomBG", kNoMouse),
        Unnamed<CDUIStatic>(11832, u"statictext_Title"),
        Bind<&D::title>(11833, u"statictext_mode"),
        Bind<&D::refresh>(11834, u"button_Refresh", kHidden, Click<&D::AskForList>),
        Bind<&D::notice>(11836, u"colorstatic_Notice"),
        Bind<&D::bagPlace>(11837, u"colorstatic_Inventory", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HousePostBoxDlg/DLG_HousePostBox.ddf",
        .dialog = u"dialog_HousePostBoxDlg",
        .controls = controls,
        .actionMs = 200,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHousePostBoxDlg, CFHousePostBoxDlg::kId);

void CFHousePostBoxDlg::OnCreate()
{
    constexpr Point kPage{ 12, 92 };
    bag = CreateChild<CFSolInven>();
    bag->SetEmbedding(true, false);
    // The control only marks the spot where the bag goes.
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
    bag->Show();
    received = CreateChild<CFHousePostBoxRecieveDlg>();
    sending = CreateChild<CFHousePostBoxSendDlg>();
    // Both pages take the same place, since SetPostBoxMode never shows them together.
    for (CDialogInterface* const page : std::initializer_list<CDialogInterface*>{ received, sending })
        page->SetPosition(kPage.x, kPage.y);
    notice->SetText(InterfaceText(4022).With(u"char", House().GetInfo().ownerName));
    // Stands 70 from the right edge: on a screen 1024 wide, a window of 400 starts at 554.
    SetPosition(pclClient->GetScreenWidth() - GetWidth() - 70, 35);
    KeepOnScreen();
}

void CFHousePostBoxDlg::Action()
{
    bag->Action();
    if (mode != kSend)
        return;
    // Passed on before the page's own Action, which builds its summary from the item's name and so
    // shows the new pick in the same pass.
    if (bag->TakeSelectionChanged())
        sending->TakeItemFromInventory(*bag);
    sending->Action();
}

void CFHousePostBoxDlg::SetPostBoxMode(int32_t newMode)
{
    mode = newMode;
    const bool receives = mode == kReceive;
    refresh->SetVisible(receives);
    title->SetText(InterfaceText(receives ? 3760 : 3965).Get());
    received->SetVisible(receives);
    sending->SetVisible(!receives);
    // Each switch to receiving asks again, so presents that came meanwhile turn up without the
    // refresh button.
    if (receives)
        AskForList();
}

void CFHousePostBoxDlg::AskForList()
{
    // The same number under which the receiving page reads its box from the post office.
    constexpr uint8_t kHouse = 1;
    Send(PostListRequest::kType, kHouse);
}
