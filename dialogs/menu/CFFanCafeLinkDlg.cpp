// Two pages of the players' own, for whoever has a choice.
#include "core/WindowIds.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/cltClient.h"
#include "game/common/cltUrlManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDialogInterface.h"

namespace
{
    // A small window with two link buttons that places itself beside the fan page button of the
    // shortcut menu whenever it is shown.
    class CFFanCafeLinkDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;
        void Show() override;

    private:
        void OpenLink(int32_t link);
    };
}

const DialogLayout& CFFanCafeLinkDlg::Layout() const
{
    using D = CFFanCafeLinkDlg;
    // The endings of the two buttons' names. OpenLink gets the button's index, 0 or 1, not this
    // text.
    static constexpr const char16_t* links[] = { u"1", u"2" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(17208, u"button_link%s", Each{ links }, Click<&D::OpenLink>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FanCafeLink/DLG_FanCafeLink.ddf",
        .dialog = u"dialog_fancafelink",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFFanCafeLinkDlg, kFanCafeLinkWindow);

void CFFanCafeLinkDlg::Show()
{
    constexpr int32_t below = 15;
    int32_t x, y;
    CDialogInterface::Show();
    const auto* const menu = pclClient->GetOrOpenDialog<CFShortCutMenuDlg>();
    // x and y have no value until GetButtonPos succeeds, so the other branch must not use them. A
    // button at 900, 40 and a window 200 wide give 700, 55.
    if (menu && menu->GetButtonPos(kFanPageButton, x, y))
        SetPosition(x - GetWidth(), y + below);
    else
        SetPosition(0, 0);
}

// The index is added to the first link's id, so the ids of the two pages must follow one another.
void CFFanCafeLinkDlg::OpenLink(int32_t link) { pclClient->OpenWebPageById(kLinkFanPage + link); }
