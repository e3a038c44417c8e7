// Coupons: a number that an event has given out, and one for a player's name.
#include "core/WindowIds.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "net/records/Coupons.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

// Sends the typed number as a request and stays open afterwards, so another number can be entered
// at once; the window for names below closes itself instead.
class CFEventCouponDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId = kEventCouponWindow;

    const DialogLayout& Layout() const override;

private:
    // The layout names no place for this window, unlike that of CFCouponDlg, so its position is
    // given here when it is created.
    void OnCreate() override { SetPosition(50, 50); }
    void SendNumber();

    CDUIIMEEditBox* number;
};

const DialogLayout& CFEventCouponDlg::Layout() const
{
    using D = CFEventCouponDlg;
    // Bind ties the edit box to the member that SendNumber reads. The other controls are not
    // touched by the code later and therefore stay Unnamed.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(2586, u"imagestatic_back", kNoMouse),
        Unnamed<CDUIStatic>(2581, u"statictext_inputcounonnum", DT_LEFT),
        Unnamed<CDUIStatic>(2582, u"statictext_coupontitle"),
        Unnamed<CDUIButton>(2583, u"button_accept", Click<&D::SendNumber>),
        Bind<&D::number>(2585, u"imeedit_inputcouponnum"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/EventCoupon/DLG_EventCoupon1.ddf",
        .dialog = u"dialog_eventcoupon",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFEventCouponDlg, CFEventCouponDlg::kId);

void CFEventCouponDlg::SendNumber()
{
    // A longer text is dropped whole, not cut: 63 UTF-16 units are sent, 64 send nothing.
    constexpr size_t longest = 63;
    const std::u16string text = number->GetText();
    // All these cases end silently: the player gets no message, and the text stays in the box.
    if (!FindOwnPerson() || text.empty() || text.size() > longest)
        return;
    EventCouponNumber request;
    request.number = text;
    Send(GAMEMSG_REQUEST_SETEVENTCOUPONINFO, request);
}

class CFCouponDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId = kCouponWindow;

    const DialogLayout& Layout() const override;

private:
    // The length is bounded here, in the edit box, because SendName passes on the text as it
    // stands.
    void OnCreate() override { name->SetMaxLength(12); }
    void SendName();
    void ShowHelp() { ShowGameHelper(157); }

    CDUIIMEEditBox* name;
};

const DialogLayout& CFCouponDlg::Layout() const
{
    using D = CFCouponDlg;
    // The two buttons lead to SendName and ShowHelp. Only the name box is bound to a member, since
    // SendName has to read it.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(11129, u"statictext_title"),
        Unnamed<CDUIStatic>(11130, u"statictext_info"),
        Unnamed<CDUIColorStatic>(11131, u"colorstatic_info2"),
        Unnamed<CDUIStatic>(11132, u"statictext_playername"),
        Unnamed<CDUIButton>(11133, u"button_add", Click<&D::SendName>),
        Unnamed<CDUIButton>(11134, u"button_help", Click<&D::ShowHelp>),
        Bind<&D::name>(11135, u"imeedit_name"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FCouponDlg/DLG_Coupon.ddf",
        .dialog = u"dialog_Coupon",
        .controls = controls,
        .place = SC_CENTER_CENTER };
    return layout;
}
REGISTER_DIALOG(CFCouponDlg, CFCouponDlg::kId);

void CFCouponDlg::SendName()
{
    CouponName request;
    request.name = std::u16string(name->GetText());
    // The window closes right after sending and doesn't wait for an answer, so the outcome can't
    // be shown in it.
    Send(GAMEMSG_REQUEST_COUPONADD, request);
    CloseDialog();
}
