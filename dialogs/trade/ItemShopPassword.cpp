// The item shop's password: it is set and taken away on a pad of keys. Who has forgotten it has it cancelled, which
// takes some days.
#include "core/WindowIds.h"
#include "dialogs/login/NumberPad.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/login/LoginSecrets.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIRadioButton.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"

namespace
{
    // Two fields, typed on shuffled keys. The digits themselves are held in typed, the fields'
    // buttons show only stars, and active says where the next key goes.
    class CFItemShopPassWordPadDlg : public CDialogInterface
    {
    public:
        static constexpr WindowId kId = kItemShopPassWordPadWindow;

        ~CFItemShopPassWordPadDlg() override;
        const DialogLayout& Layout() const override;
        void ShowFor(bool isNewPassword); // else it is taken away

    private:
        static constexpr size_t kDigits = 6;
        // Indices into fields and typed; kFields is their number, not a field.
        enum Field
        {
            kPassword,
            kAgain,
            kFields,
        };

        void OnCreate() override;
        void PressKey(int32_t key);
        void TakeBack();
        void TypePassword() { active = kPassword; }
        void TypeAgain() { active = kAgain; }
        void ShowStars();
        void Confirm();

        std::array<CDUIButton*, NumberPad::kKeys> keys;
        std::array<CDUIButton*, kFields> fields;
        CDUIStatic* againLabel;
        NumberPad pad;
        std::array<std::u16string, kFields> typed;
        Field active = kPassword;
        bool isNew = true;
    };

    class CFItemShopSetUpPassDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;
        void Show() override;

    private:
        // Show compares these with the number in the record, and sets kChecked itself as well. A
        // number not named here leaves all four controls disabled.
        enum State : int32_t // of the person's record
        {
            kNone,
            kSet,
            kForgotten, // … and asked to be cancelled
            kChecked,   // that is due, and the server has been asked
        };

        void OpenPad();
        void AskToCancel();

        CDUIRadioButton *set, *remove;
        CDUIButton *apply, *cancel;
        int32_t state = kNone;
    };
}

// --- The keys --------------------------------------------------------------------------------------------------------

const DialogLayout& CFItemShopPassWordPadDlg::Layout() const
{
    using D = CFItemShopPassWordPadDlg;
    // In the order of Field: button_input has 6711 and belongs to kPassword, button_reinput has
    // 6712 and belongs to kAgain.
    static constexpr const char16_t* names[] = { u"input", u"reinput" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(6697, u"statictext_texttitle"),
        Unnamed<CDUIStatic>(6698, u"statictext_textinput"),
        Bind<&D::againLabel>(6699, u"statictext_textreinput"),
        Bind<&D::keys>(6700, u"button_no%d", From(0), Click<&D::PressKey>),
        Unnamed<CDUIButton>(6710, u"button_ok", Click<&D::Confirm>),
        Bind<&D::fields>(6711, u"button_%s", Each{ names }),
        On<&D::TypePassword>(6711, EVENT_DUI_BUTTON_CLICKED),
        On<&D::TypeAgain>(6712, EVENT_DUI_BUTTON_CLICKED),
        Unnamed<CDUIButton>(6713, u"button_backspace", Click<&D::TakeBack>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ItemShop/DLG_PassWordPad.ddf",
        .dialog = u"dialog_passwordpad",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFItemShopPassWordPadDlg, CFItemShopPassWordPadDlg::kId);

// Wiped before the strings give back their memory, as a string's own destructor doesn't clear what
// it held.
CFItemShopPassWordPadDlg::~CFItemShopPassWordPadDlg()
{
    for (std::u16string& text : typed)
        WipeText(text);
}

// The pad is shuffled before the pictures are chosen, since each key gets the picture of its
// digit. Shuffling again without setting the pictures anew would have the keys type other digits
// than they show.
void CFItemShopPassWordPadDlg::OnCreate()
{
    constexpr int32_t looks = 4, side = 51;
    pad.Shuffle();
    for (int32_t key = 0; key < NumberPad::kKeys; key++)
    {
        const std::u16string file = Format(u"DUI/Button/ItemShopPassWord_%c_51X51.tga", pad.GetDigit(key));
        keys[size_t(key)]->SetTexture(LanguagePath(file.c_str()).c_str());
        // The four looks take 51 by 51 each, so the rectangle is 204 wide and 51 high.
        keys[size_t(key)]->SetTextureRect({ 0, 0, looks * side, side });
    }
    // A string that outgrows its buffer moves and frees the old one with the digits still in it.
    // PressKey stops at kDigits, so this much room is enough.
    for (std::u16string& text : typed)
        text.reserve(kDigits); // it never leaves a copy behind
}

// To take a password away it is typed only once, so the second field and its label go, and the
// background changes with them.
void CFItemShopPassWordPadDlg::ShowFor(bool isNewPassword)
{
    isNew = isNewPassword;
    fields[kAgain]->SetVisible(isNew);
    againLabel->SetVisible(isNew);
    SetBackgroundTexture(
        isNew ? u"DUI/Interface/ItemShopNumPad_235X365.tga" : u"DUI/Interface/ItemShopNumPad_235X365_Check.tga");
    Show();
}

// Three digits give three stars. Whatever changes typed has to call this, as the buttons don't
// follow by themselves.
void CFItemShopPassWordPadDlg::ShowStars()
{
    for (size_t i = 0; i < kFields; i++)
        fields[i]->SetCaptionText(std::u16string(typed[i].size(), u'*').c_str());
}

// key is the button's place, not its digit. For a new password the seventh press goes to the
// second field, as the first is full with six. Once the field in use is full and there is no other
// to go on to, further presses change nothing.
void CFItemShopPassWordPadDlg::PressKey(int32_t key)
{
    if (isNew && typed[kPassword].size() == kDigits)
        active = kAgain;
    if (typed[active].size() < kDigits)
        typed[active] += pad.GetDigit(key);
    ShowStars();
}

// Goes back across both fields. After seven digits the first call empties the second field; the
// next finds it empty, returns to the first and takes its sixth digit. With both empty nothing
// happens.
void CFItemShopPassWordPadDlg::TakeBack()
{
    if (typed[active].empty())
        active = kPassword;
    if (!typed[active].empty())
        typed[active].pop_back();
    ShowStars();
}

// Only a new password is compared with its repetition, and if they differ nothing is sent. The pad
// closes whichever way it went.
void CFItemShopPassWordPadDlg::Confirm()
{
    constexpr int32_t theyDiffer = 863;
    const TextField<kDigits + 1> password(typed[kPassword]);
    if (!isNew)
        Send(GAMEMSG_REQUEST_ITEMMALL_DELPASSWORD, password);
    else if (typed[kPassword] == typed[kAgain])
        Send(GAMEMSG_REQUEST_ITEMMALL_SETPASSWORD, password);
    else
        Tell(MessageBoxText(theyDiffer));
    CloseDialog();
}

// --- What can be done with it ----------------------------------------------------------------------------------------

const DialogLayout& CFItemShopSetUpPassDlg::Layout() const
{
    using D = CFItemShopSetUpPassDlg;
    static constexpr const char16_t* labels[] = { u"texttitle", u"textsetup", u"compulsionpasscancel" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(6689, u"statictext_%s", Each{ labels }),
        Bind<&D::set>(6692, u"radiobutton_setpass", kDisabled),
        Bind<&D::remove>(6693, u"radiobutton_cancelpass", kDisabled),
        Bind<&D::apply>(6694, u"button_setpassappl", kDisabled, Click<&D::OpenPad>),
        Bind<&D::cancel>(6695, u"button_compulsionapplpass", kDisabled, Click<&D::AskToCancel>),
        Unnamed<CDUIButton>(6696, u"button_ok", Click<&D::CloseDialog>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ItemShop/DLG_SetupPass.ddf",
        .dialog = u"dialog_setuppass",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFItemShopSetUpPassDlg, kItemShopPasswordWindow);

// Sets the controls by the state: without a password one can be set; with one it can be taken away
// or its cancelling asked for; while that is pending it can only be called off. A window already
// visible is left alone, so the server isn't asked again. Without an own person the window shows,
// but its controls stay as they were.
void CFItemShopSetUpPassDlg::Show()
{
    if (IsVisible())
        return;
    SetVisible(true);
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!self)
        return;
    state = self->GetPasswordState().state;
    if (state == kForgotten && self->GetPasswordDaysLeft() < 1)
    {
        // No day is left, so the server is asked to check. kChecked is noted only in this window,
        // and disables everything, calling off included.
        Send(GAMEMSG_REQEUST_ITEMMALL_CHECKLIMITTIME, int32_t(0));
        state = kChecked;
    }
    set->SetChecked(state == kNone);
    remove->SetChecked(state == kSet);
    set->SetEnabled(state == kNone);
    remove->SetEnabled(state == kSet);
    apply->SetEnabled(state == kNone || state == kSet);
    cancel->SetEnabled(state == kSet || state == kForgotten);
}

// Show checks the button for setting only in kNone and enables no more than one of the two, so it
// tells the pad whether the password is new or to be taken away.
void CFItemShopSetUpPassDlg::OpenPad()
{
    if (auto* const pad =
            dynamic_cast<CFItemShopPassWordPadDlg*>(pclClient->GetOrOpenDialog(CFItemShopPassWordPadDlg::kId)))
        pad->ShowFor(set->IsChecked());
}

// One button for two opposite requests, told apart by the state that Show has read: with a
// password set it asks for the cancelling, with the cancelling under way it stops it. Other states
// do nothing.
void CFItemShopSetUpPassDlg::AskToCancel()
{
    if (state == kSet)
        AskToSend({}, MessageBoxText(865).Get(), GAMEMSG_REQUEST_ITEMMALL_CANCELPASSWORD, int32_t(0));
    else if (state == kForgotten)
        AskToSend({}, MessageBoxText(866).Get(), GAMEMSG_REQUEST_ITEMMALL_STOPCANCELPASSWORD, int32_t(0));
}
