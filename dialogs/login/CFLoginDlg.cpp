/*
 * Runs the login screen: it gathers account, password and site, and keeps the player's settings in
 * two small files. Button and key handlers do not log in themselves but leave a value in action,
 * which TakeAction hands to the login manager; GetLoginRecord then delivers what was typed.
 * ReturnToLogin brings the dialog back with a message after an attempt or at the start. The sites
 * have to be loaded before the list is filled, and the list filled before the last account is
 * restored, because list items refer to sites by index.
 */
#include "dialogs/login/CFLoginDlg.h"

#include "base/ReadTable.h"
#include "core/WindowIds.h"
#include "dialogs/event/CFNIFBackDlg.h"
#include "dialogs/login/OnTop.h"
#include "dialogs/login/SoftKeyboard.h"
#include "game/PlayerNews.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/common/cltUrlManager.h"
#include "game/login/LoginSecrets.h"
#include "game/login/cltClientLoginMgr.h"
#include "platform/TextFile.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/DropDownLooks.h"
#include "ui/MsgBoxInfo.h"
#include "ui/UiHost.h"

static constexpr const char16_t* kCheckLog = u"./Config/CheckLog.dat"; // two digits: save the account, use the keyboard
static constexpr const char16_t* kLastAccount = u"./Config/Log.Dat";   // account, then the site's number
static constexpr eTextAlign kMiddle = DT_CENTER | DT_VCENTER;

const DialogLayout& CFLoginDlg::Layout() const
{
    using D = CFLoginDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(490, u"imagestatic_LoginDecorate"),
        Unnamed<CDUIStatic>(498, u"statictext_NONAME4", kHidden),
        Bind<&D::logo>(515, u"imagestatic_main_logo"),
        Bind<&D::message>(509, u"statictext_msg", kMiddle),
        Unnamed<CDUIStatic>(512, u"statictext_Channel", kLineRight),
        Unnamed<CDUIStatic>(513, u"statictext_UserID", kLineRight),
        Unnamed<CDUIStatic>(514, u"statictext_PassWord", kLineRight),
        Bind<&D::siteList>(506, u"combobox_NONAME1", Change<&D::ChooseSite>),
        Bind<&D::account>(
            499, u"editbox_NONAME1", Enter<&D::EnterAccount>, When<EVENT_DUI_EDITBOX_TAB, &D::GoToPassword>),
        Bind<&D::password>(500, u"editbox_NONAME2", Enter<&D::TryLogin>, When<EVENT_DUI_EDITBOX_TAB, &D::GoToAccount>),
        Bind<&D::saveBox>(507, u"checkbox_NONAME1", Change<&D::ToggleSaving>),
        Bind<&D::keyboardBox>(511, u"checkbox_softkeyboard", Change<&D::ToggleKeyboard>),
        Bind<&D::keyboardLabel>(510, u"statictext_softkeyboard"),
        Unnamed<CDUIEditBox>(492, u"editbox_snsLoginGuide"),
        Unnamed<CDUIButton>(502, u"button_login", Click<&D::TryLogin>),
        Unnamed<CDUIButton>(503, u"button_cancel", Click<&D::Quit>),
        Unnamed<CDUIButton>(504, u"button_reg", Click<&D::Register>),
        Unnamed<CDUIButton>(505, u"button_credit", kAnyName, Click<&D::ShowCredits>),
    };
    static constexpr DialogLayout layout = {
        .file = u"LANG/%s/DUI/Data/Login/DLG_New_Login.ddf",
        .dialog = u"dialog_Login",
        .controls = controls,
        .actionMs = 1, // every frame
        .hidden = true,
        .until = Moment::Entry,
    };
    return layout;
}
REGISTER_DIALOG(CFLoginDlg, CFLoginDlg::kId, Made::WithFirstNews);

CFLoginDlg::CFLoginDlg()
{
    std::u16string flags;
    // Without the file, or with a line that is too short, the settings concerned are off. "10"
    // means save the account but do not use the keyboard.
    if (platform::TextFile file(kCheckLog, platform::TextMode::Read); file.IsOpen())
        file.ReadLine(flags);
    savesAccount = flags.starts_with(u'1');
    usesKeyboard = flags.size() > 1 && flags[1] == u'1';
}

CFLoginDlg::~CFLoginDlg()
{
    // wasShown is set by ReturnToLogin, so a dialog that was never brought up that way leaves the
    // settings file alone.
    if (wasShown)
        SaveCheckLog();
    // Covers a password that was typed but never fetched by GetLoginRecord.
    WipeText(typed.password);
}

void CFLoginDlg::OnCreate()
{
    constexpr int32_t logoRise = 10;
    account->SetMaxLength(64);
    password->SetMaxLength(70);
    password->SetMode(CDUIEditBox::kPassword | CDUIEditBox::kNoClipboard, true);
    for (CDUICheckBox* const box : { saveBox, keyboardBox })
    {
        box->SetTexture(u"DUI/Common/New_check_box_17X17.TGA");
        box->SetTextureRect({ 0, 0, 17, 17 });
    }
    UseNewDropDownArt({ siteList });
    logo->MoveBy(0, -logoRise);

    // These two come before LoadLastAccount, which searches the filled list for the saved site and
    // overrides the default choice.
    LoadSites();
    FillSites();
    saveBox->SetChecked(savesAccount);
    keyboardBox->SetChecked(usesKeyboard);
    // The box is offered only if the keyboard's window can really be had; otherwise box and label
    // are both hidden.
    const bool hasKeyboard = HasSoftKeyboard() && pclClient->GetOrOpenDialog(kSoftKeyboardWindow);
    keyboardBox->SetVisible(hasKeyboard);
    keyboardLabel->SetVisible(hasKeyboard);
    LoadLastAccount();
    Place();
}

// The layout is made for a height of 768 and a width of four thirds of it; on another window the dialog keeps its place
// in that part of the middle.
void CFLoginDlg::Place()
{
    const Size screen = ui::ScreenSize();
    // The factor is about 1/768. On 1920 by 1080 the scale is about 1.406, so a centre at 512 goes
    // to about 720, and the 240 added for the wide screen bring it to about 960, the middle.
    const float scale = float(screen.height) * 0.001302f;
    float centreX = float(GetX() + GetWidth() / 2) * scale;
    float centreY = float(GetY() + GetHeight() / 2) * scale;
    // A window wider than 4:3 has its spare width split between left and right, any other its
    // spare height between top and bottom: 1280 by 1024 moves the centre down by (1024 - 960) / 2
    // = 32.
    if (screen.width * 3 > screen.height * 4)
        centreX += float(screen.width - screen.height * 4 / 3) / 2;
    else
        centreY += float(screen.height - screen.width * 3 / 4) / 2;
    SetPosition(int32_t(centreX) - GetWidth() / 2, int32_t(centreY) - GetHeight() / 2);
}

// --- The sites whose accounts can play here ---

static const char16_t* SiteName(uint8_t provider)
{
    static constexpr struct
    {
        uint8_t provider;
        const char16_t* name;
    } names[] = {
        { 0, u"QUILLO" },
        { 1, u"VOKK" },
        { 2, u"MOSKU" },
        { 3, u"TULVANE" },
        { 12, u"PLX" },
        { 13, u"ORVEL" },
        { 20, u"ORVEL" },
        { 30, u"Porlune" },
        { 40, u"Wuxlore" },
        { 50, u"Tarnwick" },
        { 60, u"BRAXEL" },
        { 70, u"Зелтарин" },
        { 76, u"岚卡" },
        { 91, u"Pashu" },
        { 100, u"Kay7" },
        { 110, u"BRAXEL" },
        { 122, u"TOVU" },
        { 130, u"TAVRISK" },
        { 133, u"Glenmar" },
        { 140, u"TAVRISK" },
        { 150, u"ORVEL" },
    };
    // Has to precede the search, since the table holds another name for provider 0.
    if (provider == 0 && pclClient->GetServiceArea() == 5)
        return u"Velnor";
    for (const auto& entry : names)
        if (entry.provider == provider)
            return entry.name;
    return u"";
}

// Takes the enabled rows of the table up to a maximum of ten; further ones are ignored. If the
// table cannot be read, one site with provider 0 takes its place, so the list is not left empty.
void CFLoginDlg::LoadSites()
{
    constexpr size_t max = 10;
    int32_t provider, shown, preferred, enabled;
    sites.clear();
    const bool loaded = ReadAnyTable(
        u"./RegistSite/RegistSite.ndt", nullptr,
        [&]
        {
            if (enabled == 1 && sites.size() < max)
                sites.push_back({ SiteName(uint8_t(provider)), int16_t(shown), preferred, uint8_t(provider) });
        },
        provider, shown, preferred, enabled);
    if (!loaded)
        sites.push_back({ GetText_Interface(200), 1, 1, 0 });
}

// Hidden sites get no item, so a position in the list can differ from the index in sites; each
// item carries that index as its data. The first shown site is selected at first, and each
// preferred one after it takes over. With A plain and B and C preferred, C ends up selected.
void CFLoginDlg::FillSites()
{
    siteList->RemoveAllItems();
    chosenSite = -1;
    for (size_t i = 0; i < sites.size(); ++i)
    {
        if (sites[i].shown > 0)
            siteList->AddTextItem(sites[i].name, int64_t(i));
        if (sites[i].shown > 0 && (sites[i].preferred > 0 || chosenSite < 0))
        {
            chosenSite = int32_t(i);
            // The item added just above is the last one, hence the count less one.
            siteList->SetSelectedIndex(siteList->GetCount() - 1);
        }
    }
}

// Null when no site is chosen. The pointer leads into sites and is good only until that vector
// changes.
CFLoginDlg::Site* CFLoginDlg::GetChosenSite()
{
    return chosenSite >= 0 && size_t(chosenSite) < sites.size() ? &sites[size_t(chosenSite)] : nullptr;
}

void CFLoginDlg::ChooseSite()
{
    // Without a selected item the earlier choice stands.
    if (const CDUIComboBoxItem* const item = siteList->GetSelectedItem())
        chosenSite = int32_t(item->data);
    const Site* const site = GetChosenSite();
    if (!site)
        return;
    // Accounts of providers 1 to 3 log in elsewhere when the client belongs to group 0, so the
    // player is asked whether to open that web page. Provider 2 takes pages[1], which is page 29.
    if (pclClient->GetLoginMgr().IsProviderGroup(0) && site->provider >= 1 && site->provider <= 3)
    {
        static constexpr int32_t pages[] = { 24, 29, 31 };
        const char16_t* const portal = SiteName(site->provider);
        pclClient->StopAutoLogin();
        MsgBoxInfo question;
        question.Set(this, portal, MessageBoxText(1415).WithValues(portal, portal).c_str(), MsgBoxInfo::kYesNo, 0);
        Ask(question, [page = pages[site->provider - 1]] { pclClient->OpenWebPageById(page); });
    }
    // The message covers all the shown sites, not only the chosen one, and is cut to 1023
    // characters.
    std::u16string text;
    for (const Site& offered : sites)
        if (offered.shown > 0)
            text += NotifyText(460).With(u"where", offered.name, u"what", offered.name);
    message->SetTextAndFormat(text.substr(0, 1023).c_str(), DT_VCENTER);
}

// --- The last account ---

void CFLoginDlg::LoadLastAccount()
{
    platform::TextFile file(kLastAccount, platform::TextMode::Read);
    if (!file.IsOpen() || !file.ReadLine(lastAccount))
        return;
    constexpr size_t maxCharacters = 63;
    lastAccount = lastAccount.substr(0, maxCharacters);
    // Stays -1 if no number can be read. Providers are unsigned bytes, so -1 matches none and the
    // default site remains.
    int32_t provider = -1;
    file.ReadNumbers({ &provider });
    for (int32_t i = 0; i < siteList->GetCount(); ++i)
    {
        // The index into sites, as FillSites stored it.
        const int64_t site = siteList->GetItem(i)->data;
        if (sites[size_t(site)].provider == provider)
        {
            siteList->SetSelectedIndex(i);
            chosenSite = int32_t(site);
        }
    }
}

void CFLoginDlg::SaveLastAccount(const Site& site) const
{
    platform::TextFile file(kLastAccount, platform::TextMode::Write);
    // With saving off the first line is written empty rather than left out, because
    // LoadLastAccount expects the number on the second line.
    file.Print(u"%s\n%d\n", savesAccount ? std::u16string_view(lastAccount) : std::u16string_view(), site.provider);
}

void CFLoginDlg::SaveCheckLog() const
{
    platform::TextFile file(kCheckLog, platform::TextMode::Write);
    file.Print(u"%d%d", savesAccount, usesKeyboard);
}

// --- What the player does ---

static std::u16string LowerLatin(std::u16string_view text)
{
    // Changes A to Z only and leaves other letters as they are, whatever the locale.
    std::u16string lower(text);
    for (char16_t& letter : lower)
        if (letter >= u'A' && letter <= u'Z')
            letter = char16_t(letter + 32);
    return lower;
}

// Copies the fields into typed, where they wait for GetLoginRecord, and empties both boxes. If
// either box is empty, nothing is sent, the player gets a message and both boxes are cleared all
// the same.
void CFLoginDlg::TryLogin()
{
    if (action == kLogin) // pressed twice: what he typed is on its way
        return;
    const bool filled = account->GetLength() && password->GetLength();
    if (filled)
    {
        const int32_t area = pclClient->GetServiceArea();
        // The password is limited to 16 characters in areas 4 and 5 and to 12 elsewhere, though
        // its box accepts more; the copy below adds one for the terminator.
        const size_t maxCharacters = area == 4 || area == 5 ? 16 : 12;
        // Kept in memory even when saving is off; SaveLastAccount and ReturnToLogin check the
        // setting before they use it.
        lastAccount = LowerLatin(account->GetText()).substr(0, std::size(typed.account) - 1);
        CopyText(typed.account, std::size(typed.account), lastAccount);
        CopyText(typed.password, maxCharacters + 1, password->GetText());
        // Without a visible site the file keeps its earlier account and site.
        if (const Site* const site = GetChosenSite(); site && site->shown > 0)
            SaveLastAccount(*site);
        message->ClearText(); // what it tells is of the last login
    }
    else
        message->SetTextAndFormat(GetText_TextMgr(3378), kMiddle);
    account->ClearText();
    password->ClearText();
    action = filled ? kLogin : kNothing;
}

void CFLoginDlg::EnterAccount()
{
    // Compared with chosenSite, so this is a position in sites and not a provider code.
    constexpr int32_t siteWithoutEnter = 1;
    if (chosenSite != siteWithoutEnter)
        TryLogin();
}

void CFLoginDlg::GoToAccount() { RequestFocus(account); }
void CFLoginDlg::GoToPassword() { RequestFocus(password); }

void CFLoginDlg::Quit()
{
    // Unlike a login, this stays set after TakeAction has read it.
    action = kQuit;
    Hide();
}

void CFLoginDlg::Register()
{
    action = kRegistration;
    pclClient->OpenWebPageById(kLinkRegister);
}

void CFLoginDlg::ShowCredits()
{
    // The login dialog hides only when the credits window exists, so the player is not left
    // without either.
    if (CDialogInterface* const credits = pclClient->GetOrOpenDialog(kCreditsWindow))
    {
        credits->Show();
        Hide();
    }
}

void CFLoginDlg::ToggleSaving() { savesAccount = saveBox->IsChecked(); }

void CFLoginDlg::ToggleKeyboard()
{
    // The setting follows the box only if there was a keyboard window to show or hide.
    if (ShowKeyboard(keyboardBox->IsChecked()))
        usesKeyboard = keyboardBox->IsChecked();
}

// Changes the box and the setting but does not itself hide the keyboard, unlike ToggleKeyboard.
void CFLoginDlg::UntickKeyboard()
{
    keyboardBox->SetChecked(false);
    usesKeyboard = false;
}

CDialogInterface* CFLoginDlg::ShowKeyboard(bool on)
{
    // Hiding merely looks for the window, since there is no point in opening one just to hide it.
    // The result is null when there is none.
    CDialogInterface* const keyboard =
        on ? pclClient->GetOrOpenDialog(kSoftKeyboardWindow) : pclClient->GetDialog(kSoftKeyboardWindow);
    if (keyboard)
        on ? keyboard->Show() : keyboard->Hide();
    return keyboard;
}

// --- For the login manager ---

int32_t CFLoginDlg::TakeAction()
{
    const int32_t taken = action;
    // A login is handed out once, which also lets TryLogin accept the next attempt; quitting and
    // registration remain readable.
    if (action == kLogin)
        action = kNothing;
    return taken;
}

// The provider is filled in at this point, from the login manager. The password is wiped from
// typed after the copy, so a second call would deliver none.
void CFLoginDlg::GetLoginRecord(LoginRecord& record)
{
    typed.provider = pclClient->GetLoginMgr().GetProviderCode();
    record = typed;
    WipeText(typed.password);
}

void CFLoginDlg::ClearAutoLogin()
{
    pclClient->StopAutoLogin();
    action = kNothing;
}

// Brings back the login scene and, if the dialog was hidden, the dialog with its action and
// message reset. A visible dialog keeps what the player is doing. A null text leaves the message
// as it stands.
void CFLoginDlg::ReturnToLogin(const char16_t* text, bool notify)
{
    wasShown = true;
    if (auto* const scene = pclClient->GetOrOpenDialog<CFNIFBackDlg>())
        scene->ShowLoginScene();
    // During a relogin only the scene changes and the dialog stays as it is.
    if (pclClient->GetLoginMgr().GetReloginKind())
        return;
    const bool byPortal = pclClient->GetLaunchInfo().suffixFlag;
    if (!IsVisible())
    {
        action = kNothing;
        message->ClearText();
        SaveCheckLog();
        keyboardBox->SetChecked(usesKeyboard);
        Show();
        if (usesKeyboard)
            ShowKeyboard(true);
    }
    if (text)
    {
        constexpr size_t maxCharacters = 2047;
        message->SetTextAndFormat(std::u16string(text).substr(0, maxCharacters).c_str(), kMiddle);
        if (notify && byPortal)
            pclClient->ShowNotifyMsg(texts::Notice.Get(), text);
    }
    if (byPortal || account->GetLength() || password->GetLength())
        return; // who is typing goes on
    // A saved account needs at least three characters to be filled in; the focus then goes
    // straight to the password.
    const bool knowsAccount = savesAccount && lastAccount.size() > 2;
    if (knowsAccount)
        account->SetText(lastAccount);
    RequestFocus(knowsAccount ? password : account);
}

void CFLoginDlg::Action() { KeepOnTop(*this, kWebVIPWindow); }

void CFLoginDlg::Hide()
{
    // Hiding twice must not write the settings file or touch the keyboard again.
    if (!IsVisible())
        return;
    CDialogInterface::Hide();
    SaveCheckLog();
    // usesKeyboard itself stays set, and ReturnToLogin reads it to show the keyboard again.
    if (usesKeyboard)
        ShowKeyboard(false); // it comes back with the dialog
}
