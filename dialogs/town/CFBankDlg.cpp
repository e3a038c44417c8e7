// The bank keeps the player's money, and takes a fee for what he brings.
#include "base/NamedText.h"
#include "core/WindowIds.h"
#include "dialogs/town/CFStrTabDlg.h"
#include "dialogs/town/ColosseumBuilding.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/town/TownMessages.h"
#include "present/managers/NumberTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>

namespace
{
    // One typed amount serves both directions: Deposit and Withdraw read it through GetTyped,
    // while the two methods for everything take the carried or banked sum instead. The buttons
    // only check and send; the sums shown are read again from the person whenever Action runs. The
    // page also serves the Colosseum, where IsInColosseum changes some of the steps.
    class CFBankUserDlg : public CFStrTabDlg
    {
    public:
        static constexpr WindowId kId{ 946 };

        const DialogLayout& Layout() const override;
        void Action() override;

    private:
        void OnCreate() override { Action(); }
        // Every reader of the field comes through here, so the same upper limit of fourteen nines
        // holds for the fee, the words and the requests.
        int64_t GetTyped() { return LimitNumber(typed, 99'999'999'999'999, true); }
        void Deposit();
        void DepositAll();
        void Withdraw();
        void WithdrawAll();

        CDUIStatic *feeRate, *fee;
        CDUIEditBox *typed, *typedWords, *account, *carried;
    };

    class CFBankDlg : public CFStrBaseDlg
    {
        const Facility& GetFacility() const override
        {
            static constexpr Facility::Tab tabs[] = { { 752, 80, MakePage<CFBankUserDlg> } };
            static constexpr Facility bank = {
                .kind = STRUCTURE_BANK, .title = 505, .greeting = StructureText(46), .tabs = tabs
            };
            return bank;
        }
    };
    REGISTER_DIALOG(CFBankDlg, kBankWindow);

    class CFColBankUserDlg : public CFBankUserDlg
    {
    public:
        static constexpr WindowId kId{ 310 };

        const DialogLayout& Layout() const override
        {
            // Built from the bank's own layout at the first call and kept static, because a
            // reference to it is returned. The controls and their handlers thus stay those of
            // CFBankUserDlg.
            static const DialogLayout layout = InColosseum(
                CFBankUserDlg::Layout(), u"DUI/Data/Colosseum/ColBank/DLG_ColBankUserDlg.ddf", u"dialog_colbankuser");
            return layout;
        }
    };

    class CFColBankDlg : public CFStrBaseDlg, public ColosseumBuilding
    {
        const Facility& GetFacility() const override
        {
            static constexpr Facility::Tab tabs[] = { { 0, 80, MakePage<CFColBankUserDlg> } };
            static constexpr Facility bank = {
                .kind = STRUCTURE_BANK, .title = 505, .greeting = StructureText(46), .tabs = tabs
            };
            return bank;
        }
    };
    REGISTER_DIALOG(CFColBankDlg, kColBankWindow);
}

const DialogLayout& CFBankUserDlg::Layout() const
{
    using D = CFBankUserDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14608, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIStatic>(14606, u"statictext_title", DT_CENTER | DT_VCENTER),
        Unnamed<CDUIImageStatic>(14610, u"img_line1", kNoMouse),
        Unnamed<CDUIImageStatic>(14611, u"img_line2", kNoMouse),
        Bind<&D::feeRate>(14721, u"statictext_feerate", kLineRight),
        Unnamed<CDUIStatic>(14722, u"statictext_feeratelabel"),
        Bind<&D::fee>(14720, u"statictext_feeNotify"),
        Unnamed<CDUIStatic>(14719, u"statictext_feeNotifyLabel"),
        Unnamed<CDUIStatic>(14712, u"statictext_gold1"),
        Unnamed<CDUIStatic>(14713, u"statictext_gold2"),
        Unnamed<CDUIStatic>(14714, u"statictext_gold3"),
        Unnamed<CDUIStatic>(14715, u"statictext_gold4"),
        Unnamed<CDUIStatic>(14716, u"statictext_tag1"),
        Unnamed<CDUIStatic>(14717, u"statictext_tag2"),
        Unnamed<CDUIStatic>(14718, u"statictext_tag3"),
        Unnamed<CDUIButton>(14704, u"button_input_all", Click<&D::DepositAll>),
        Unnamed<CDUIButton>(14705, u"button_input", Click<&D::Deposit>),
        Unnamed<CDUIButton>(14706, u"button_output_all", Click<&D::WithdrawAll>),
        Unnamed<CDUIButton>(14707, u"button_output", Click<&D::Withdraw>),
        Bind<&D::typed>(14711, u"editbox_deposit", kDigits, Change<&D::Action>),
        Bind<&D::account>(14708, u"editbox_bank_money"),
        Bind<&D::carried>(14709, u"editbox_currentmoney"),
        Bind<&D::typedWords>(14710, u"editbox_money_unit"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Structure/Bank/DLG_BankUserDlg.ddf", .dialog = u"dialog_bankuser", .controls = controls
    };
    return layout;
}

// Without an own person the account counts as empty, so both ways of withdrawing stop with a text
// instead of sending.
static int64_t AccountMoney() { return FindOwnPerson() ? FindOwnPerson()->GetBankMoney() : 0; }

// Runs at creation and also at each change of the typed amount, which keeps the fee and the
// spelled amount in step with the field.
void CFBankUserDlg::Action()
{
    constexpr int32_t kGold = 229;
    const int64_t amount = GetTyped();
    SetMoney(account, AccountMoney());
    SetMoney(carried, CarriedMoney());
    ShowFeeRate(*feeRate);
    std::u16string words = SpelledAmount(amount);
    if (IsInColosseum(Frame()))
        words.append(u" ").append(InterfaceText(kGold).Get());
    typedWords->SetText(words);
    // The fee shown is at least 1: a computed fee of 0 appears as 1, one of 25 as 25.
    SetMoney(fee, std::max<int64_t>(CalcFee(amount), 1), InterfaceText(kGold).Get());
}

void CFBankUserDlg::DepositAll()
{
    constexpr int32_t kNoneCarried = 47, kTitle = 260, kQuestion = 1566;
    const int64_t amount = CarriedMoney();
    if (amount <= 0)
        return Explain(StructureText(kNoneCarried));
    // The Colosseum sends at once, without the question about the fee; the cast drops Send's
    // result, as this method returns nothing.
    if (IsInColosseum(Frame()))
        return void(Send(kRequestDepositAll, amount));
    const int64_t cost = CalcFee(amount);
    // The two values are the fee and what is left after it: 10,000 carried with a computed fee of
    // 100 puts 100 and 9,900 into the question.
    const auto question =
        MessageBoxText(kQuestion).WithValues(GroupedNumber(std::max<int64_t>(cost, 1)), GroupedNumber(amount - cost));
    AskToSend(InterfaceText(kTitle), question, kRequestDepositAll, amount);
}

void CFBankUserDlg::Deposit()
{
    constexpr int32_t kTooMuch = 48, kNothing = 49;
    const int64_t amount = GetTyped();
    // Each failed check has its own text, and the order decides which one appears: with 500
    // carried, 800 is too much and 0 is nothing. With nothing carried, 0 passes this first check
    // and gets the second text.
    if (amount > CarriedMoney())
        return Explain(StructureText(kTooMuch));
    if (amount <= 0)
        return Explain(StructureText(kNothing));
    // The field is cleared only when Send reports success; otherwise the amount stays there for
    // another try.
    if (Send(kRequestDeposit, amount))
        typed->SetText(u"");
}

// Used for an empty account in WithdrawAll and for an amount of zero in Withdraw.
static constexpr int32_t kNothingToWithdraw = 51;

void CFBankUserDlg::WithdrawAll()
{
    constexpr int32_t kTitle = 261, kQuestion = 489;
    if (AccountMoney() <= 0)
        return Explain(StructureText(kNothingToWithdraw));
    const auto withdraw = [] { Send(kRequestWithdrawAll, int32_t(AccountMoney())); }; // the server knows how much it is
    // The reverse of DepositAll: here the Colosseum asks first and the ordinary bank sends at
    // once. The lambda reads the account only when it runs, so after a question it takes the
    // balance of that moment and not the one checked above.
    if (IsInColosseum(Frame()))
        Ask(InterfaceText(kTitle), MessageBoxText(kQuestion), withdraw);
    else
        withdraw();
}

void CFBankUserDlg::Withdraw()
{
    constexpr int32_t kTooMuch = 50;
    const int64_t amount = GetTyped();
    // Compared with the account, not with the money carried: with 500 in the bank, 800 is refused
    // here, 0 by the next check, and 500 goes through. Unlike Deposit, this leaves the typed
    // amount in the field after sending.
    if (amount > AccountMoney())
        return Explain(StructureText(kTooMuch));
    if (amount <= 0)
        return Explain(StructureText(kNothingToWithdraw));
    Send(kRequestWithdraw, amount);
}
