// Two notices that fill themselves: an item that was gained, and the bar of something that takes fifteen seconds.
#include "game/cltClient.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"
#include "ui/UiHost.h"
#include "ui/cltDUIManager.h"

namespace
{
    class CFNotifyItem : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;
        void Show() override
        {
            CDialogInterface::Show();
            pclClient->GetDUIManager().ActivateDialog(this, false);
        }
    };

    class CFNotifySendOriginInfoDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;
        void Show() override;
        void Action() override;

    private:
        void OnCreate() override
        {
            // The width from the layout counts as the full bar. It has to be kept here, before
            // Action changes the width.
            fullWidth = bar->GetWidth();
            SetPosition(512, (ui::ScreenSize().height - GetHeight()) / 2);
        }

        CDUIStatic* bar;
        int32_t fullWidth = 0;
        // Set by Show and cleared when the time is up; without it Action does nothing.
        bool running = false;
        uint32_t start = 0;
    };
}

const DialogLayout& CFNotifyItem::Layout() const
{
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(2637, u"statictext_title"),
        Unnamed<CDUIEditBox>(2638, u"editbox_explain"),
        Unnamed<CDUIListView>(2639, u"listview_item"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/NotifyItem/DLG_NotifyItem.ddf", .dialog = u"dialog_notifygetexpanditem", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFNotifyItem, 121);

const DialogLayout& CFNotifySendOriginInfoDlg::Layout() const
{
    using D = CFNotifySendOriginInfoDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(11453, u"statictext_anibg"),
        Bind<&D::bar>(11454, u"statictext_parameterbar"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/NotifyMonster/DLG_NotifySendOriginInfo.ddf",
        .dialog = u"dialog_NotifySendOriginInfo",
        .controls = controls,
        .actionMs = 100,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFNotifySendOriginInfoDlg, 663);

void CFNotifySendOriginInfoDlg::Show()
{
    // Showing the notice again while it is visible must not start the bar anew.
    if (IsVisible())
        return;
    CDialogInterface::Show();
    running = true;
    start = ui::Clock();
}

void CFNotifySendOriginInfoDlg::Action()
{
    constexpr int32_t lasts = 15'000;
    if (!running)
        return;
    // The unsigned difference stays right when the clock wraps: a start at 4294967000 and a clock
    // at 200 give 496 ms.
    const auto passed = int32_t(ui::Clock() - start);
    // At exactly 15000 ms the bar is still drawn at full width; the box closes with the first call
    // after that.
    if (passed > lasts)
    {
        running = false;
        return CloseDialog();
    }
    bar->SetVisible(true);
    // Multiplied before it is divided, since passed / lasts alone would be 0 until the very end.
    // With a full width of 200, 7500 ms give 100.
    bar->SetWidth(fullWidth * passed / lasts);
}
