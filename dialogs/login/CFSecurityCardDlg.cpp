// Asks for three numbers of the player's security card, after his account and password were right.
#include "dialogs/login/CFLoginDlg.h"
#include "dialogs/login/LoginPictures.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "net/FrontMsg.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDialogInterface.h"
#include "ui/UiHost.h"

#include <cstdlib>

namespace
{
    class CFSecurityCardDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;
        void Show() override;
        void Action() override;

    private:
        void GoToNext(int32_t line) { RequestFocus(numbers[size_t(line + 1) % std::size(numbers)]); }
        void SendNumbers();
        void GoBack();

        CDUIEditBox* numbers[3];
        // The clock at the last Show; typing does not renew it.
        uint32_t shownAt = 0;
    };

    // The message's body: the three numbers in the order of the boxes A, B and C.
    struct CardNumbers
    {
        static constexpr uint16_t kType = 21223;

        int32_t numbers[3] = {};
    };
}

const DialogLayout& CFSecurityCardDlg::Layout() const
{
    using D = CFSecurityCardDlg;
    static constexpr const char16_t* lines[] = { u"A", u"B", u"C" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIColorStatic>(7121, u"colorstatic_Info_View"),
        Unnamed<CDUIColorStatic>(7122, u"colorstatic_Line_A_Quest"),
        Unnamed<CDUIColorStatic>(7123, u"colorstatic_Line_B_Quest"),
        Unnamed<CDUIColorStatic>(7124, u"colorstatic_Line_C_Quest"),
        Bind<&D::numbers>(
            7125, u"editbox_Line_%s_Input", Each{ lines }, kDigits, When<EVENT_DUI_EDITBOX_TAB, &D::GoToNext>),
        Unnamed<CDUIButton>(7128, u"button_Ok", Click<&D::SendNumbers>),
        Unnamed<CDUIButton>(7129, u"button_Cancel", Click<&D::GoBack>),
        On<&D::GoBack>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/SecurityCard/DLG_SecurityCard.ddf",
        .dialog = u"dialog_SecurityCard",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .actionMs = 1000,
        .layer = 6000,
    };
    return layout;
}
REGISTER_DIALOG(CFSecurityCardDlg, 535);

void CFSecurityCardDlg::Show()
{
    constexpr int32_t digits = 3;
    CDialogInterface::Show();
    for (CDUIEditBox* const box : numbers)
        box->SetMaxLength(digits);
    shownAt = ui::Clock();
    RequestFocus(numbers[0]);
}

// Runs once a second and gives up after 300,000 ms, five minutes. The subtraction is unsigned, so
// it stays right when the clock wraps round.
void CFSecurityCardDlg::Action()
{
    constexpr uint32_t patience = 300'000;
    if (IsVisible() && ui::Clock() - shownAt > patience)
        GoBack();
}

// An empty box stops everything before anything is sent, and what was typed stays. Leading zeros
// vanish: "047" becomes 0, 4, then 4 * 10 + 7 = 47. Three digits at most, so no overflow.
void CFSecurityCardDlg::SendNumbers()
{
    CardNumbers answer;
    for (size_t i = 0; i < std::size(numbers); i++)
    {
        if (!numbers[i]->GetLength())
            return;
        for (const char16_t* digit = numbers[i]->GetText(); *digit >= u'0' && *digit <= u'9'; digit++)
            answer.numbers[i] = answer.numbers[i] * 10 + (*digit - u'0');
    }
    pclClient->SendRawMsg(FrontMsg(CardNumbers::kType, answer));
    // The window stays open for the server's answer, with empty boxes in case the player must type
    // again.
    for (CDUIEditBox* const box : numbers)
        box->ClearText();
}

// Reached by the cancel button, the close button and the time limit alike, so notice 200 is shown
// for all three. Once the player is in the game there is no login screen to return to, and that
// step is left out.
void CFSecurityCardDlg::GoBack()
{
    Hide();
    if (auto* const login = pclClient->IsInGame() ? nullptr : pclClient->GetDialog<CFLoginDlg>())
        login->ReturnToLogin(GetText_Notify(200), false);
    ShowLoginBackground();
    CloseDialog();
}
