// Pages of the web that belong to something in the game. They open in the player's browser; the window stays in the
// game and brings the page back.
#include "base/NDataLoader.h"
#include "core/Case.h"
#include "core/WindowIds.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/cltUrlManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDialogInterface.h"

namespace
{
    // Base of the windows here: it opens a page in the browser whenever it is shown, and a derived
    // class only has to supply layout and address.
    class WebPageDlg : public CDialogInterface
    {
    public:
        // The window itself comes first, then the page. Each call opens the page again, also when
        // the window was already there.
        void Show() override
        {
            CDialogInterface::Show();
            OpenPage();
        }

    protected:
        void OnCreate() override { SetOptionFlag(DLG_OPTION_TOPDRAW, true); }
        // Serves as a click handler too: the monument's button_Change calls it to bring the page
        // back without showing the window anew. The temporary address lives until ShellOpen
        // returns, so passing its c_str() is enough.
        void OpenPage() const
        {
            constexpr int32_t shown = 1;
            pclClient->GetUrlManager().ShellOpen(GetAddress().c_str(), shown);
        }
        // Asked at each opening and not kept, so an address that has changed in its source takes
        // effect the next time.
        virtual std::u16string GetAddress() const = 0;
    };

    // A number without a link gives a null pointer, from which no string may be built; it becomes
    // an empty string here.
    std::u16string LinkOf(int32_t number)
    {
        const char16_t* const link = pclClient->GetUrlManager().GetLink(number);
        return link ? link : u"";
    }

    // Where the town's monument leads to.
    class CFWebMonumentDlg : public WebPageDlg
    {
    public:
        const DialogLayout& Layout() const override
        {
            using D = CFWebMonumentDlg;
            // The tables are static because the returned layout refers to them after this method
            // has ended.
            static constexpr ControlBinding controls[] = {
                Unnamed<CDUIImageStatic>(11121, u"imagestatic_bg1", kNoMouse),
                Unnamed<CDUIImageStatic>(11122, u"imagestatic_bg2", kNoMouse),
                Unnamed<CDUIImageStatic>(11123, u"imagestatic_bg3", kNoMouse),
                Unnamed<CDUIImageStatic>(11124, u"imagestatic_bg4", kNoMouse),
                Unnamed<CDUIStatic>(11125, u"statictext_title", kLineCentre),
                Unnamed<CDUIButton>(11126, u"button_back", kHidden), // the browser has its own
                Unnamed<CDUIButton>(11127, u"button_Front", kHidden),
                Unnamed<CDUIButton>(11128, u"button_Change", Click<&D::OpenPage>),
                CloseButton(u"button_Close", Click<&D::CloseDialog>),
            };
            static constexpr DialogLayout layout = { .file = u"DUI/Data/WebDlg/DLG_WebMonument.ddf",
                .dialog = u"dialog_webMonument",
                .controls = controls,
                .place = SC_CENTER_CENTER,
                .hidden = true };
            return layout;
        }

    private:
        // Looks for the key "monument" below <InGameWebURL> in the language's Blog.ndt. The
        // address stays empty if the file, the section or the key is absent.
        std::u16string GetAddress() const override
        {
            char16_t key[128], text[260];
            std::u16string address;
            NDataLoader table;
            if (table.LoadFile(LanguagePath(u"Blog.ndt")) && table.FindLine(u"<InGameWebURL>"))
                while (table.ReadRow(key, text))
                    if (EqualNoCase(key, u"monument"))
                        address = text;
            return address;
        }
    };
    REGISTER_DIALOG(CFWebMonumentDlg, kWebMonumentWindow);

    // Has only a title to bind and no button of its own; its page is the link kLinkCharge.
    class CFWebCashChargeDlg : public WebPageDlg
    {
    public:
        const DialogLayout& Layout() const override
        {
            static constexpr ControlBinding controls[] = {
                Unnamed<CDUIStatic>(11112, u"statictext_title", kLineCentre),
            };
            static constexpr DialogLayout layout = {
                .file = u"DUI/Data/WebDlg/DLG_CASHCHARGE.ddf", .dialog = u"dialog_cashcharge", .controls = controls
            };
            return layout;
        }

    private:
        void OnCreate() override
        {
            // The base sets the flag that keeps the window drawn on top; an override that left
            // this call out would lose it.
            WebPageDlg::OnCreate();
            SetPosition(200, 54);
        }
        std::u16string GetAddress() const override { return LinkOf(kLinkCharge); }
    };
    REGISTER_DIALOG(CFWebCashChargeDlg, 722);

    // Like the monument's window, centred and hidden at first, but its address comes from the link
    // table and it has no button to open the page again.
    class CFWebVIPDlg : public WebPageDlg
    {
    public:
        const DialogLayout& Layout() const override
        {
            using D = CFWebVIPDlg;
            static constexpr ControlBinding controls[] = {
                Unnamed<CDUIImageStatic>(11173, u"imagestatic_bg1", kNoMouse),
                Unnamed<CDUIImageStatic>(11174, u"imagestatic_bg2", kNoMouse),
                CloseButton(u"button_exit", kLineCentre, Click<&D::CloseDialog>),
            };
            static constexpr DialogLayout layout = { .file = u"DUI/Data/FWebVIPDlg/DLG_FWebVIPDlg.ddf",
                .dialog = u"dialog_FWebVIPDlg",
                .controls = controls,
                .place = SC_CENTER_CENTER,
                .hidden = true };
            return layout;
        }

    private:
        std::u16string GetAddress() const override
        {
            // The number under which the URL manager keeps this page's link.
            constexpr int32_t vip = 11;
            return LinkOf(vip);
        }
    };
    REGISTER_DIALOG(CFWebVIPDlg, kWebVIPWindow);
}
