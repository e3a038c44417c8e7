// The terms of use, page by page. Who has read them all and ticks the box can go on.
#include "base/ReadTable.h"
#include "dialogs/login/CFLoginDlg.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/login/cltClientLoginMgr.h"
#include "net/FrontMsg.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <vector>

namespace
{
    // Show reads the pages and sets the pager to the first one. The page buttons change pager.page
    // and call ShowPage, while Action decides again and again whether the accept button can be
    // pressed. Accept and Refuse both close the dialog.
    class CFTermAgreeDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;
        void Show() override;

    private:
        void Action() override;
        void ReadPages();
        void ShowPage();
        void Accept();
        void Refuse();

        CDUICheckBox* agrees;
        CDUIButton* accept;
        CDUIColorStatic* text;
        Pager pager;
        std::vector<std::u16string> pages;
    };

    struct TermsAccepted
    {
        static constexpr uint16_t kType = 21230;

        TextField<64> account;
    };
}

const DialogLayout& CFTermAgreeDlg::Layout() const
{
    using D = CFTermAgreeDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(12755, u"imagestatic_bg0"),
        Unnamed<CDUIImageStatic>(12756, u"imagestatic_bg1"),
        Unnamed<CDUIImageStatic>(12757, u"imagestatic_bg2"),
        Unnamed<CDUIImageStatic>(12758, u"imagestatic_bg3"),
        Unnamed<CDUIImageStatic>(12760, u"imagestatic_titleimg"),
        Bind<&D::agrees>(12761, u"checkbox_agreeterms"),
        PageButton<&D::pager, -1, &D::ShowPage>(12762, u"button_prev"),
        PageButton<&D::pager, +1, &D::ShowPage>(12763, u"button_next"),
        Bind<&D::accept>(12764, u"button_accept", kDisabled, Click<&D::Accept>),
        Unnamed<CDUIButton>(12765, u"button_cancel", Click<&D::Refuse>),
        PageText<&D::pager>(12766, u"statictext_page"),
        Bind<&D::text>(12767, u"colorstatic_terminfo"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/TermAgreeDlg/DLG_FTermAgreeDlg.ddf",
        .dialog = u"dialog_termagreedlg",
        .controls = controls,
        .actionMs = 1, // every frame
        .layer = 200,
    };
    return layout;
}
REGISTER_DIALOG(CFTermAgreeDlg, 740);

void CFTermAgreeDlg::Show()
{
    CDialogInterface::Show();
    ReadPages();
    // One text to a page of the pager, so pager.page serves directly as the index into pages.
    pager.SetCount(int32_t(pages.size()), 1);
    pager.SetPage(0);
    ShowPage();
}

// The section "Page" gives the number of pages, then "Page1", "Page2" and so on hold the texts.
// The sections count from 1, the vector from 0.
void CFTermAgreeDlg::ReadPages()
{
    constexpr int32_t maxPages = 100;
    constexpr size_t maxCharacters = 8191;
    const std::u16string file = Format(u"LANG/%s/License.ndt", GetLanguageFolder());
    int32_t count = 0;
    // The callback returns false to stop after the first row. If nothing is read, count stays 0
    // and there are no pages.
    ReadSection(
        file, nullptr, u"Page", [] { return false; }, count);
    // The clamp comes before the cast, since a negative count would become a huge size_t: -1 gives
    // 0 pages, 250 gives 100.
    pages.assign(size_t(std::clamp(count, 0, maxPages)), {});
    std::u16string row;
    for (size_t i = 0; i < pages.size(); i++)
    {
        // Rows are joined with nothing between them; line breaks come from the marks replaced
        // below.
        ReadSection(
            file, nullptr, Format(u"Page%d", i + 1), [&] { pages[i] += row; }, row);
        // The mark is a backslash and an n as two characters, and so is its replacement in length.
        // Adding 2 therefore goes on right behind the new line break.
        for (size_t at = 0; (at = pages[i].find(u"\\n", at)) != std::u16string::npos; at += 2)
            pages[i].replace(at, 2, u"\r\n");
        // Without the minimum, resize would fill shorter pages up with null characters.
        pages[i].resize(std::min(pages[i].size(), maxCharacters));
    }
}

void CFTermAgreeDlg::ShowPage()
{
    // Off until the next Action has looked at the new page, so that the state of the page before
    // does not linger.
    accept->SetEnabled(false);
    text->SetText(pages.empty() ? std::u16string() : pages[size_t(pager.page)]);
}

// Both conditions must hold at the same moment: on the third of five pages pager.page is 2, not 4,
// and the button stays off. Turning back from the last page or clearing the tick switches it off
// again.
void CFTermAgreeDlg::Action() { accept->SetEnabled(agrees->IsChecked() && pager.page == pager.Pages() - 1); }

void CFTermAgreeDlg::Accept()
{
    TermsAccepted answer;
    answer.account = pclClient->GetLoginMgr().GetAccount();
    pclClient->SendRawMsg(FrontMsg(TermsAccepted::kType, answer));
    CloseDialog();
}

void CFTermAgreeDlg::Refuse()
{
    auto* const login = pclClient->GetDialog<CFLoginDlg>();
    // EndFailedRelogin is called whether or not there is a login dialog, because it stands first
    // in the condition. Only when it returns false does the login screen come back with a message.
    if (!pclClient->GetLoginMgr().EndFailedRelogin() && login)
        login->ReturnToLogin(MessageBoxText(212).Get(), false);
    CloseDialog();
}
