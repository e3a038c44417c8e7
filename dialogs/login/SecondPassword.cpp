/*
 * Runs the windows that ask for the second password, set it and ask to have it forgotten, and
 * sends what they gather. Digits typed on a shuffled pad collect in a text, which is turned into a
 * digest and wiped before the digest goes out. The send functions choose between login and game
 * server by whether the login is still connected. The digest set last is kept here, because
 * SendProof adds it to each proof. Closing a number window without an answer leads back to the
 * login, unless the player is already in the game.
 */
#include "dialogs/login/SecondPassword.h"

#include "core/Lifetime.h"
#include "core/WindowIds.h"
#include "dialogs/login/CFLoginDlg.h"
#include "dialogs/login/NumberPad.h"
#include "game/cltClient.h"
#include "game/common/cltUrlManager.h"
#include "game/login/LoginSecrets.h"
#include "game/login/cltClientLoginMgr.h"
#include "net/FrontMsg.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/JoinControls.h"

// --- To the servers --------------------------------------------------------------------------------------------------

static constexpr int32_t kProofArea = 1; // where the owner can prove himself

void SendSecondPassword(const TextField<129>& digest)
{
    constexpr uint16_t ofProofArea = 21219, ofOthers = 21215, toGame = 3006;
    // The service area matters only on this path: area 1 sends type 21219, the others 21215. The
    // game server gets 3006 wherever the player is, and no provider code is filled in for it.
    if (pclClient->IsLoginConnected())
    {
        FrontSecondPassword request{ .provider = pclClient->GetLoginMgr().GetProviderCode() };
        request.digest = digest;
        pclClient->SendRawMsg(FrontMsg(pclClient->GetServiceArea() == kProofArea ? ofProofArea : ofOthers, request));
        return;
    }
    SecondPassword request;
    request.digest = digest;
    CDialogInterface::Send(toGame, request);
}

// Of the number that the player has set last: who proves himself sends it along.
static TextField<129> lastSet;
static const Lives ofConnection{ LivesFor::Connection, lastSet };

void SendNewSecondPassword(const TextField<129>& digest)
{
    // Stored before any branch, since the proof sent below takes its digest from here, and so does
    // a proof sent later from another window.
    lastSet = digest;
    constexpr uint16_t toLogin = 21217, toGame = 3005;
    if (pclClient->GetServiceArea() == kProofArea)
    {
        // In this area the new number travels as a proof, with method 1 and question 0 and no
        // phone or answer filled in. SendProof itself then picks the server.
        SendProof({ .method{ u"1" }, .question{ u"0" } });
    }
    else if (pclClient->IsLoginConnected())
    {
        FrontSecondPasswordNew request{ .provider = pclClient->GetLoginMgr().GetProviderCode() };
        request.digest = digest;
        pclClient->SendRawMsg(FrontMsg(toLogin, request));
    }
    else
    {
        SecondPasswordNew request;
        request.digest = digest;
        CDialogInterface::Send(toGame, request);
    }
}

void SendProof(SecondPasswordProof proof)
{
    // Whatever digest the caller has filled in is replaced, so callers need only supply the
    // evidence.
    proof.digest = lastSet;
    constexpr uint16_t toLogin = 21235, toGame = 3007;
    if (pclClient->IsLoginConnected())
        pclClient->SendRawMsg(FrontMsg(toLogin,
            FrontSecondPasswordProof{ .provider = pclClient->GetLoginMgr().GetProviderCode(), .proof = proof }));
    else
        CDialogInterface::Send(toGame, proof);
}

// Takes the number by reference so that the caller's own text is wiped, not a copy. The digest
// must be made before the wipe, and the wipe comes before sending, so the plain digits are gone by
// the time a message leaves.
static void SendDigestOf(std::u16string& number, void (*send)(const TextField<129>& digest))
{
    const TextField<129> digest = MakeDigest(number.c_str());
    WipeText(number);
    send(digest);
}

// Who does not answer logs in anew. The login may have hidden, or the player was on his way to another server.
static void ReturnToLogin()
{
    // In the game there is no login to go back to, so giving up merely closes the window there.
    if (pclClient->IsInGame())
        return;
    // The attempt is dropped even if the login window no longer exists; only the step after it
    // needs that window.
    pclClient->GetLoginMgr().AbandonAttempt();
    if (auto* const login = pclClient->GetDialog<CFLoginDlg>())
        login->ReturnToLogin(nullptr, false);
}

// --- Asked for -------------------------------------------------------------------------------------------------------

namespace
{
    // Asks for the existing number. The destructor wipes the digits, which covers a window that
    // closes without Confirm.
    class CFSecondPassDlg : public CDialogInterface
    {
    public:
        ~CFSecondPassDlg() override { WipeText(number); }
        const DialogLayout& Layout() const override;

    private:
        void OnCreate() override;
        void Type(int32_t key);
        void TakeBack();
        void Confirm();
        void GiveUp();
        void Forgotten() { pclClient->OpenWebPageById(kLinkSecondPassword); }
        void ShowNumber();

        CDUIButton *keys[NumberPad::kKeys], *display, *confirm;
        CDUIImageStatic* pictures[NumberPad::kKeys];
        NumberPad pad;
        // The digits typed so far, from none to NumberPad::kDigits. The display shows only stars
        // for them.
        std::u16string number;
    };
}

const DialogLayout& CFSecondPassDlg::Layout() const
{
    using D = CFSecondPassDlg;
    // The bindings that both layouts share. The place of a key in its row is the index that Type
    // receives, and the picture with the same index shows that key's digit.
    static constexpr ControlBinding controls[] = {
        Bind<&D::keys>(3204, u"button_num%d", From(0), Click<&D::Type>),
        Bind<&D::pictures>(3214, u"imagestatic_num%d", From(0), kNoMouse),
        Unnamed<CDUIImageStatic>(3242, u"imagestatic_title"),
        Unnamed<CDUIImageStatic>(3243, u"imagestatic_noticeedit1"),
        Unnamed<CDUIImageStatic>(3245, u"imagestatic_secondpassedit"),
        Unnamed<CDUIButton>(3224, u"button_backspace", Click<&D::TakeBack>),
        Unnamed<CDUIEditBox>(3227, u"editbox_notice", InterfaceText(5293)),
        Bind<&D::display>(3230, u"button_secondpass", kLineLeft),
        Bind<&D::confirm>(3231, u"button_confirm", kDisabled, Click<&D::Confirm>),
        Unnamed<CDUIButton>(3232, u"button_init", kHidden, Click<&D::Forgotten>),
        Unnamed<CDUIColorStatic>(3236, u"colorstatic_title", kLineCentre),
        On<&D::GiveUp>(kCloseButton),
    };
    // Controls that are bound only with the layout used before the game; the other layout does
    // without them.
    static constexpr ControlBinding onlyBefore[] = {
        Unnamed<CDUIImageStatic>(3244, u"imagestatic_noticeedit2"),
        Unnamed<CDUIEditBox>(3228, u"editbox_notice2"),
        Unnamed<CDUIColorStatic>(3237, u"colorstatic_SecondPW"),
    };
    // Joined on the first call and kept for the later ones.
    static const auto controlsBefore = JoinControls({ controls, onlyBefore });
    static const DialogLayout beforeGame = { .file = u"DUI/Data/SecondPass/DLG_SecondPassConfirm.ddf",
        .dialog = u"dialog_TSecondPassConfirm",
        .controls = controlsBefore,
        .place = SC_CENTER_CENTER };
    static constexpr DialogLayout inGame = { .file = u"DUI/Data/SecondPass/DLG_SecondPassConfirmInGame.ddf",
        .dialog = u"dialog_TSecondPassConfirm",
        .controls = controls,
        .place = SC_CENTER_CENTER };
    const bool isInGame = pclClient && pclClient->IsInGame(); // who draws layouts has no client
    // The in-game layout needs both conditions. A player who is in the game but in another service
    // area still gets the layout called beforeGame.
    return isInGame && pclClient->GetServiceArea() == kProofArea ? inGame : beforeGame;
}
REGISTER_DIALOG(CFSecondPassDlg, kSecondPassWindow);

// Shuffling at creation gives each new window its own arrangement. It stays the same while the
// window is open, so pictures and digits keep matching.
void CFSecondPassDlg::OnCreate() { pad.Shuffle(pictures); }

void CFSecondPassDlg::Type(int32_t key)
{
    // Further presses on a full number change nothing. The key is a position, not a digit: if the
    // pad has put 7 on key 3, pressing key 3 adds "7".
    if (number.size() < NumberPad::kDigits)
        number += pad.GetDigit(key);
    ShowNumber();
}

void CFSecondPassDlg::TakeBack()
{
    // pop_back on an empty text is undefined, so a press with nothing typed must be caught here.
    if (!number.empty())
        number.pop_back();
    ShowNumber();
}

// Type and TakeBack both end here, which keeps the stars and the confirm button in step with the
// number. After three digits the button is off, the fourth turns it on, and taking one back turns
// it off again.
void CFSecondPassDlg::ShowNumber()
{
    display->SetText(StarsFor(number));
    confirm->SetEnabled(number.size() == NumberPad::kDigits);
}

void CFSecondPassDlg::GiveUp()
{
    CloseDialog();
    ReturnToLogin();
}

void CFSecondPassDlg::Confirm()
{
    // SendDigestOf empties the number, so a second call before the window is gone finds nothing
    // and sends nothing.
    if (number.empty())
        return;
    SendDigestOf(number, SendSecondPassword);
    CloseDialog();
}

// --- Set -------------------------------------------------------------------------------------------------------------

namespace
{
    // Sets a new number, which has to be typed twice. One pad serves both entries, and current
    // says which of them it writes to.
    class CFSecondPassRegistDlg : public CDialogInterface
    {
    public:
        ~CFSecondPassRegistDlg() override
        {
            // Both entries are wiped here, whichever way the window closes.
            for (std::u16string& number : numbers)
                WipeText(number);
        }
        const DialogLayout& Layout() const override;

    private:
        void OnCreate() override;
        void Type(int32_t key);
        void TakeBack();
        void GoTo(int32_t which) { current = which; }
        void Register();
        void GiveUp();
        void ShowNumbers();

        CDUIButton *keys[NumberPad::kKeys], *displays[2], *regist;
        CDUIImageStatic* pictures[NumberPad::kKeys];
        CDUIEditBox* notice;
        NumberPad pad;
        std::u16string numbers[2]; // the number, and the number again
        // Index into numbers and displays, 0 or 1. A click on a display sets it through GoTo, and
        // Type moves it by itself.
        int32_t current = 0;
    };
}

const DialogLayout& CFSecondPassRegistDlg::Layout() const
{
    using D = CFSecondPassRegistDlg;
    // These endings fill the %s, giving button_secondpass and button_secondpassconfirm. Their
    // order must match numbers, because GoTo takes the place in this row as the index.
    static constexpr const char16_t* displays[] = { u"", u"confirm" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::keys>(3246, u"button_num%d", From(0), Click<&D::Type>),
        Bind<&D::pictures>(3256, u"imagestatic_num%d", From(0), kNoMouse),
        Unnamed<CDUIImageStatic>(3282, u"imagestatic_title"),
        Unnamed<CDUIImageStatic>(3283, u"imagestatic_noticeedit1"),
        Unnamed<CDUIImageStatic>(3284, u"imagestatic_noticeedit2"),
        Unnamed<CDUIImageStatic>(3285, u"imagestatic_secondpassedit"),
        Unnamed<CDUIImageStatic>(3286, u"imagestatic_secondpwconfirmedit"),
        Unnamed<CDUIButton>(3266, u"button_backspace", Click<&D::TakeBack>),
        Unnamed<CDUIEditBox>(3271, u"editbox_notice", InterfaceText(5295)),
        Bind<&D::notice>(3276, u"editbox_notice2", InterfaceText(5723)),
        Bind<&D::displays>(3272, u"button_secondpass%s", Each{ displays }, kLineLeft, Click<&D::GoTo>),
        Bind<&D::regist>(3275, u"button_regist", kDisabled, Click<&D::Register>),
        Unnamed<CDUIColorStatic>(3278, u"colorstatic_SecondPW"),
        Unnamed<CDUIColorStatic>(3279, u"colorstatic_SecondPassConfirm"),
        Unnamed<CDUIColorStatic>(3280, u"colorstatic_title", kLineCentre),
        On<&D::GiveUp>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/SecondPass/DLG_SecondPassRegist.ddf",
        .dialog = u"dialog_TSecondPassRegist",
        .controls = controls,
        .place = SC_CENTER_CENTER };
    return layout;
}
REGISTER_DIALOG(CFSecondPassRegistDlg, kNewSecondPassWindow);

void CFSecondPassRegistDlg::OnCreate()
{
    constexpr int32_t wasReset = 4; // the login's answer
    pad.Shuffle(pictures);
    // The value given when the window was created decides the notice: 4 replaces text 5723 from
    // the layout with 5930, and other values leave it.
    if (GetCreateValue() == wasReset)
        notice->SetText(InterfaceText(5930).Get());
}

void CFSecondPassRegistDlg::Type(int32_t key)
{
    // The repetition can't begin before the first number is complete. The digit pressed is
    // dropped, the entry goes back to the first number, and the player is told.
    if (current == 1 && numbers[0].size() < NumberPad::kDigits)
    {
        current = 0;
        Tell(NotifyText(519));
        return;
    }
    std::u16string& number = numbers[current];
    if (number.size() < NumberPad::kDigits)
        number += pad.GetDigit(key);
    // Tested after the digit is added, so the fourth digit moves on by itself: with 2, 5, 8, 3
    // typed, the fifth press already goes to the repetition. A press on a first number that is
    // already full adds nothing but moves on too. Once both are full, presses have no effect.
    if (number.size() == NumberPad::kDigits)
        current = 1;
    ShowNumbers();
}

void CFSecondPassRegistDlg::TakeBack()
{
    // Takes from the current entry only. When the repetition is empty it does not step back to the
    // first number; for that the player clicks the first display.
    if (!numbers[current].empty())
        numbers[current].pop_back();
    ShowNumbers();
}

void CFSecondPassRegistDlg::ShowNumbers()
{
    for (size_t i = 0; i < 2; i++)
        displays[i]->SetText(StarsFor(numbers[i]));
    // Only the lengths are checked here. Whether the two agree, and whether the number is too
    // simple, is left to Register, which can say what is wrong.
    regist->SetEnabled(numbers[0].size() == NumberPad::kDigits && numbers[1].size() == NumberPad::kDigits);
}

void CFSecondPassRegistDlg::GiveUp()
{
    CloseDialog();
    ReturnToLogin();
}

void CFSecondPassRegistDlg::Register()
{
    // The first fault found wins. 1234 with 1235 gives 383 for the difference, while 1234 twice
    // gets as far as the last test and gives 1558. IsWeakNumber is reached only with a number that
    // isn't empty.
    const int32_t fault = numbers[0].empty()                               ? 382
                          : numbers[1].empty() || numbers[0] != numbers[1] ? 383
                          : IsWeakNumber(numbers[0])                       ? 1558
                                                                           : 0;
    if (fault)
    {
        // The window stays open with both entries kept, so the player can correct them.
        pclClient->ShowNotifyMsg(MessageBoxText(551).Get(), MessageBoxText(fault).Get());
        return;
    }
    // The two are equal here, so one digest is enough. This wipes the first entry; the second is
    // wiped by the destructor.
    SendDigestOf(numbers[0], SendNewSecondPassword);
    CloseDialog();
}

// --- Forgotten -------------------------------------------------------------------------------------------------------

namespace
{
    // Offers to have the number forgotten. It takes no input but the button, and the request names
    // the account by what the login manager holds.
    class CFSecondPassInitDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;

    private:
        void AskToForget();

        CDUIButton* initialize;
    };
}

const DialogLayout& CFSecondPassInitDlg::Layout() const
{
    using D = CFSecondPassInitDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(2180, u"imagestatic_BG1"),
        Unnamed<CDUIImageStatic>(2181, u"imagestatic_BG2"),
        Unnamed<CDUIStatic>(2156, u"statictext_title", DT_VCENTER),
        Unnamed<CDUIEditBox>(2160, u"editbox_explain"),
        Bind<&D::initialize>(2167, u"button_initialize", Click<&D::AskToForget>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/SecondPass/DLG_SecondPassInit.ddf",
        .dialog = u"dialog_initsecondpassword",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(CFSecondPassInitDlg, kSecondPassInitWindow);

void CFSecondPassInitDlg::AskToForget()
{
    constexpr uint16_t forget = 21221;
    // The function handed to Ask captures nothing from this window. Provider and account are read
    // when it runs, not when the question is put.
    Ask(MessageBoxText(574), InterfaceText(1162),
        []
        {
            const cltClientLoginMgr& login = pclClient->GetLoginMgr();
            const FrontSecondPasswordForget request{ .provider = login.GetProviderCode(),
                .account = TextField<33>(login.GetAccount()) };
            pclClient->SendRawMsg(FrontMsg(forget, request));
        });
}
