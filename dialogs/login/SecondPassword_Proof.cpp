// Who has forgotten the number proves that the account is his: by his telephone, or by a question that he once
// answered.
#include "dialogs/login/SecondPassword.h"
#include "game/FrontScreens.h"
#include "game/PlayerNews.h"
#include "game/cltClient.h"
#include "game/login/LoginSecrets.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

// --- Telephone -------------------------------------------------------------------------------------------------------

const DialogLayout& CFSecondPassAuthPhoneDlg::Layout() const
{
    using D = CFSecondPassAuthPhoneDlg;
    // The place of a box in its row is the index that GoOn receives, so the order of the parts
    // must match kPartLengths.
    static constexpr ControlBinding controls[] = {
        Bind<&D::agreements>(14471, u"check_agree%d", From(1), kAnyName),
        Bind<&D::parts>(14473, u"editbox_num%d", From(1), kDigits, Change<&D::GoOn>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/SecondPass/DLG_SecondPassAuthPhone.ddf",
        .dialog = u"DLG_SecondPassAuthPhone",
        .controls = controls,
        .isAnyName = true };
    return layout;
}
REGISTER_DIALOG(CFSecondPassAuthPhoneDlg, CFSecondPassAuthPhoneDlg::kId);

// The most digits each box takes, 11 together. OnCreate limits the boxes with it, and GoOn uses it
// to see when one is full.
static constexpr int32_t kPartLengths[] = { 3, 4, 4 };

void CFSecondPassAuthPhoneDlg::OnCreate()
{
    for (size_t i = 0; i < std::size(parts); i++)
        parts[i]->SetMaxLength(kPartLengths[i]);
}

void CFSecondPassAuthPhoneDlg::GoOn(int32_t part)
{
    // Typing runs on into the next box: the third digit of "010" fills box 0 and moves the focus
    // to box 1. The last box has no successor, and part < 2 keeps part + 1 within the array.
    if (part < 2 && parts[part]->GetLength() == kPartLengths[part])
        RequestFocus(parts[part + 1]);
}

std::u16string CFSecondPassAuthPhoneDlg::GetNumber() const
{
    // The parts are joined without separators, so 010, 1234 and 5678 become 01012345678. Both the
    // check and the digest use this form.
    std::u16string number;
    for (const CDUIEditBox* const part : parts)
        number += part->GetText();
    return number;
}

int32_t CFSecondPassAuthPhoneDlg::Check() const
{
    static constexpr std::u16string_view networks[] = { u"010", u"011", u"016", u"017", u"018", u"019" };
    // The agreements come before the number, so a player who has ticked nothing hears of the first
    // one only, whatever he typed.
    if (!agreements[0]->IsChecked())
        return 5921;
    if (!agreements[1]->IsChecked())
        return 5922;
    // An empty text has no wrong character and would pass the digit test, so the later parts are
    // also checked for length. The first part needs no such check, as it must equal one of the
    // networks. The later boxes need not be full: 011, 123, 4567 is accepted.
    const bool isNumber = GetNumber().find_first_not_of(u"0123456789") == std::u16string::npos &&
                          std::ranges::find(networks, parts[0]->GetText()) != std::end(networks) &&
                          parts[1]->GetLength() && parts[2]->GetLength();
    return isNumber ? 0 : 5923;
}

void CFSecondPassAuthPhoneDlg::WriteTo(SecondPasswordProof& proof) const
{
    // Only a digest of the number goes into the proof, not the digits themselves.
    proof.phone = MakeDigest(GetNumber().c_str());
}

// --- E-mail ----------------------------------------------------------------------------------------------------------

const DialogLayout& CFSecondPassAuthEmailDlg::Layout() const
{
    using D = CFSecondPassAuthEmailDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUICheckBox>(14486, u"check_agree1", kAnyName),
        Unnamed<CDUICheckBox>(14487, u"check_agree2", kAnyName),
        Bind<&D::address>(14488, u"editbox_emailaddress"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/SecondPass/DLG_SecondPassAuthEmail.ddf",
        .dialog = u"DLG_SecondPassAuthEmail",
        .controls = controls,
        .isAnyName = true };
    return layout;
}
REGISTER_DIALOG(CFSecondPassAuthEmailDlg, CFSecondPassAuthEmailDlg::kId);

void CFSecondPassAuthEmailDlg::WriteTo(SecondPasswordProof& proof) const
{
    proof.email = MakeDigest(address->GetText());
}

// --- Question --------------------------------------------------------------------------------------------------------

const DialogLayout& CFSecondPassAuthQADlg::Layout() const
{
    using D = CFSecondPassAuthQADlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::answer>(14492, u"editbox_answer"),
        Bind<&D::question>(14493, u"combo_question"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/SecondPass/DLG_SecondPassAuthQA.ddf",
        .dialog = u"DLG_SecondPassAuthQA",
        .controls = controls,
        .isAnyName = true };
    return layout;
}
REGISTER_DIALOG(CFSecondPassAuthQADlg, CFSecondPassAuthQADlg::kId);

void CFSecondPassAuthQADlg::OnCreate()
{
    // The order matters, because the place in the list is what WriteTo sends. Text 5914 takes
    // place 0, which HasQuestion does not accept as a choice, so the real questions are 1 to 5.
    for (const int32_t text : { 5914, 5916, 5917, 5918, 5919, 5920 })
        question->AddTextItem(InterfaceText(text).Get(), text);
}

bool CFSecondPassAuthQADlg::HasQuestion() const { return question->GetSelectedIndex() > 0; }

int32_t CFSecondPassAuthQADlg::Check() const
{
    constexpr size_t longest = 20;
    const std::u16string_view text = answer->GetText();
    // An empty answer, or one with a blank anywhere, gives 5923 before the length is looked at.
    // Twenty characters still pass, and 21 give 5924.
    return text.empty() || text.find(u' ') != text.npos ? 5923 : text.size() > longest ? 5924 : 0;
}

void CFSecondPassAuthQADlg::WriteTo(SecondPasswordProof& proof) const
{
    proof.answer = MakeDigest(answer->GetText());
    // A negative index, when nothing is selected, is sent as 0. Confirm lets neither case through,
    // since it asks HasQuestion first.
    proof.question = Format(u"%d", std::max(question->GetSelectedIndex(), 0));
}

// --- The window round them -------------------------------------------------------------------------------------------

const DialogLayout& CFSecondPassAuthBaseDlg::Layout() const
{
    using D = CFSecondPassAuthBaseDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(6, u"statictext_title"),
        Unnamed<CDUIImageStatic>(14449, u"imagestatic_secondpassexplainbg"),
        Unnamed<CDUIColorStatic>(14450, u"colorstatic_secondpassexplain"),
        Unnamed<CDUIStatic>(14451, u"static_selectexplain"),
        Unnamed<CDUIImageStatic>(14452, u"imagestatic_selectbg"),
        Bind<&D::choices>(14453, u"check_authselect%d", From(1), Click<&D::ChooseMethod>),
        Bind<&D::childPlace>(14456, u"static_childDlgPos"),
        Unnamed<CDUIButton>(14457, u"button_cancle", Click<&D::AskToCancel>),
        Unnamed<CDUIButton>(14458, u"button_ok", Click<&D::Confirm>),
        On<&D::AskToCancel>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/SecondPass/DLG_SecondPassAuthBase.ddf",
        .dialog = u"DLG_SecondPassAuthBase",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(CFSecondPassAuthBaseDlg, CFSecondPassAuthBaseDlg::kId);

void CFSecondPassAuthBaseDlg::OnCreate()
{
    // The children must exist before ChooseMethod is called below, which shows and hides them
    // through these pointers.
    phone = CreateChild<CFSecondPassAuthPhoneDlg>();
    email = CreateChild<CFSecondPassAuthEmailDlg>();
    question = CreateChild<CFSecondPassAuthQADlg>();
    // All three lie at the same spot, marked by a control of the layout, so no more than one may
    // be visible at a time.
    for (CDialogInterface* const child : { static_cast<CDialogInterface*>(phone), static_cast<CDialogInterface*>(email),
             static_cast<CDialogInterface*>(question) })
        child->SetPosition(childPlace->GetX(), childPlace->GetY());
    ChooseMethod(kPhone);
}

// Nobody answers by e-mail.
void CFSecondPassAuthBaseDlg::ChooseMethod(int32_t newMethod)
{
    // A click on the e-mail choice leaves the method as it was. The loop below then sets all three
    // boxes anew, so a box that the click has ticked is cleared: with kPhone chosen, the boxes end
    // as on, off, off.
    if (newMethod != kEmail)
        method = newMethod;
    for (int32_t i = 0; i < 3; i++)
        choices[i]->SetChecked(i == method);
    phone->SetVisible(method == kPhone);
    email->SetVisible(false);
    question->SetVisible(method == kQuestion);
}

void CFSecondPassAuthBaseDlg::Confirm()
{
    const bool byPhone = method == kPhone;
    // For the question, a missing choice is reported with 1253 before the answer is examined. Only
    // the chosen child is checked; what was typed into the other is ignored.
    const int32_t fault = byPhone ? phone->Check() : !question->HasQuestion() ? 1253 : question->Check();
    if (fault)
        return ShowBox(MessageBoxText(1252), InterfaceText(fault));
    // Nothing is sent yet. SendChosen is the action of this question, and it reads the method and
    // the boxes when it runs.
    Ask(MessageBoxText(1252), InterfaceText(5925).WithValues(InterfaceText(byPhone ? 5900 : 5901).Get()).c_str(),
        [this] { SendChosen(); });
}

void CFSecondPassAuthBaseDlg::SendChosen()
{
    // Question 0 stands for proofs by telephone, as that child writes only the phone. The
    // question's child overwrites it with its own index.
    SecondPasswordProof proof{ .question{ u"0" } };
    if (method == kPhone)
        phone->WriteTo(proof);
    else
        question->WriteTo(proof);
    // The message counts methods from 1, the enum from 0: kPhone is sent as "1" and kQuestion as
    // "3".
    proof.method = Format(u"%d", 1 + method);
    // SendProof adds the digest of the new number, so none is set here.
    SendProof(proof);
    CloseDialog();
}

void CFSecondPassAuthBaseDlg::AskToCancel()
{
    Ask(MessageBoxText(1252), InterfaceText(5927),
        [this]
        {
            // Before the game, cancelling leads back to the login screen; in the game the player
            // stays where he is and only the window closes.
            if (!pclClient->IsInGame())
                pclClient->ReturnToFront(kLoginScreen);
            CloseDialog();
        });
}
