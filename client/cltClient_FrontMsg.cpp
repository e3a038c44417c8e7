// What the login server says.
#include "core/Log.h"
#include "core/WindowIds.h"
#include "dialogs/community/CFWaitPersonDlg.h"
#include "dialogs/login/CFLoginDlg.h"
#include "dialogs/login/CFOtpConfirmDlg.h"
#include "dialogs/login/CFSelectWorldListDlg.h"
#include "dialogs/login/SecondPassword.h"
#include "dialogs/notice/CFNoticeAdminDlg.h"
#include "game/OddNews.h"
#include "game/PlayerNews.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/common/cltUrlManager.h"
#include "game/login/cltClientLoginMgr.h"
#include "net/FrontMsg.h"
#include "net/records/Login.h"
#include "platform/Settings.h"
#include "present/ClientNetwork.h"
#include "present/LoginTexts.h"
#include "present/managers/cltShutdownNotice.h"
#include "ui/MsgBoxInfo.h"
#include "ui/RequestPause.h"

// Dialogs without operations of their own here.
static constexpr WindowId kQueueDlg = CFWaitPersonDlg::kId;

// Without a login dialog the text reaches only the log.
void ShowLoginText(const char16_t* text, bool notify)
{
    LogInfo("Login: %s", text);
    if (auto* dialog = pclClient->GetDialog<CFLoginDlg>(true))
        dialog->ReturnToLogin(text, notify);
}

// The text is copied into a string, so a formatted temporary may be passed; the title goes on as a
// bare pointer.
static void ShowBox(const char16_t* title, const char16_t* text)
{
    ShowBox(TextId{ .words = title }, std::u16string(text));
}

static void CloseLogin() { pclClient->GetNetwork().Login().Close(); }

// The array reference makes the length part of the type, so only a field of exactly ten characters
// compiles. All ten are copied and no terminator is looked for; loginKey must have room for them.
static void KeepSession(const char (&key)[10])
{
    std::copy(std::begin(key), std::end(key), pclClient->GetSessionRecord().loginKey);
}

// The common end of the successful checks: LoginAnswer, SecondLogin, SecondPassword and
// PasswordCheck call it after KeepSession. State 5 is what Notice later raises to 6.
void cltClient::OnLoginAccepted()
{
    GetLoginMgr().SetState(5);
    CloseDialog(kNewSecondPassWindow);
    CloseDialog(kSecondPassWindow);
}

// --- The answer to a login -------------------------------------------------------------------------------------------

enum class Refusal
{
    Line,   // in the login dialog
    Notice, // title and text
    Box,    // title and text
};

struct RefusalText
{
    int32_t result;
    Refusal way;
    const char16_t* (*table)(int32_t id); // of the last text
    // Not read for Refusal::Line, whose rows carry 0.
    int32_t title;                        // a MessageBox text
    int32_t text;
    // Ends the login connection after the text has been shown.
    bool close = false;
};

// A result may have several rows, and they are shown in the order of the table: -5 first writes
// text 212 into the login dialog, then opens a box with 726 and 727. A result listed here does not
// reach the switch in ShowLoginError, so a row for -4, say, would replace the case there.
static constexpr RefusalText kRefusals[] = {
    { 132, Refusal::Line, GetText_Interface, 0, 977 },
    { -1, Refusal::Line, GetText_Interface, 0, 977 },
    { -2, Refusal::Line, GetText_Interface, 0, 977, true },
    { -3, Refusal::Line, GetText_MessageBox, 0, 206 },
    { -5, Refusal::Line, GetText_MessageBox, 0, 212 },
    { -5, Refusal::Box, GetText_MessageBox, 726, 727 },
    { -6, Refusal::Line, GetText_MessageBox, 0, 1151 },
    { -6, Refusal::Box, GetText_MessageBox, 1152, 1153 },
    { -9, Refusal::Box, GetText_MessageBox, 1299, 1300 },
    { -11, Refusal::Line, GetText_Notify, 0, 675 },
    { -12, Refusal::Line, GetText_MessageBox, 0, 706, true },
    { -13, Refusal::Line, GetText_MessageBox, 0, 705, true },
    { -14, Refusal::Line, GetText_MessageBox, 0, 704, true },
    { -15, Refusal::Box, GetText_MessageBox, 728, 729 },
    { -16, Refusal::Box, GetText_Interface, 170, 2744 },
    { -101, Refusal::Notice, GetText_Structure, 134, 7 },
    { -102, Refusal::Notice, GetText_Structure, 134, 7 },
    { -103, Refusal::Notice, GetText_Structure, 134, 7 },
    { -110, Refusal::Notice, GetText_MessageBox, 134, 1512 },
    { -111, Refusal::Notice, GetText_Notify, 590, 3666 },
};

static void ShowRefusal(const RefusalText& refusal)
{
    const char16_t* text = refusal.table(refusal.text);
    switch (refusal.way)
    {
        case Refusal::Line: ShowLoginText(text, true); break;
        case Refusal::Notice: pclClient->ShowNotifyMsg(GetText_MessageBox(refusal.title), text); break;
        case Refusal::Box: ShowBox(GetText_MessageBox(refusal.title), text); break;
    }
    if (refusal.close)
        CloseLogin();
}

static int32_t ProviderErrorText(int32_t subCode) // of result -19
{
    // The order is not quite ascending: sub-codes 7, 8 and 9 give 1413, 1414 and 1412. Sub-code 99
    // has 1527, and anything else gives 0, on which the caller shows no box.
    static constexpr int32_t texts[] = { 1406, 1407, 1408, 1409, 1410, 1411, 1413, 1414, 1412 };
    return subCode >= 1 && subCode <= 9 ? texts[subCode - 1] : subCode == 99 ? 1527 : 0;
}

// Until when an account is blocked, and why.
static std::u16string BlockedText(const FrontLoginAnswer& answer)
{
    enum Kind
    {
        kUntil = 1,
        kForGood = 2,
        kWithoutHelp = 4,
    };
    // The names bind by position, so they depend on the order of the fields in suspendedUntil.
    const auto& [year, month, day, hour, minute] = answer.suspendedUntil;
    // The sub-code is compared as a whole value, not as bits. 2 gives texts 207, 210, 209 and 211,
    // without a date; 4 gives 207, 208 with the date, and 209, but not 211. Other values get the
    // date and all the rest.
    std::u16string text = MessageBoxText(207).Get();
    if (answer.subCode == kForGood)
        text += std::u16string(u"\r\n") + MessageBoxText(210).Get();
    else
        text += u"\r\n" + MessageBoxText(208).With(u"%year", Format(u"%d", year), u"$year", year, u"$month", month,
                              u"$day", day, u"$hour", hour, u"$min", minute);
    text += std::u16string(u"\r\n") + MessageBoxText(209).Get();
    if (answer.subCode != kWithoutHelp)
        text += std::u16string(u"\r\n") + MessageBoxText(211).Get();
    return text;
}

// Some editions explain it on a page of the portal.
static void OpenErrorPage(int32_t result)
{
    // The page opens in addition to the text: ShowLoginError calls this first and then shows the
    // refusal as usual.
    const int32_t area = pclClient->GetServiceArea();
    cltUrlManager& pages = pclClient->GetUrlManager();
    if (result == 132 && (area == 2 || area == 13))
        pages.ShellOpen(platform::EditionText(u"LoginErrorPage").value_or(u"").c_str(), 1);
    else if (result == -1 && area == 2)
        pages.OpenUrl(kLinkRegister);
}

static void ShowUnknownRefusal(int32_t result)
{
    // Text 213 is a format string that takes the number of the result.
    ShowLoginText(Format(std::u16string_view(GetText_MessageBox(213)), result).c_str(), true);
}

static void ShowLoginError(const FrontLoginAnswer& answer)
{
    OpenErrorPage(answer.result);
    bool known = false;
    // The loop goes on after a match, because one result can have both a line and a box.
    for (const RefusalText& refusal : kRefusals)
    {
        if (refusal.result == answer.result)
        {
            ShowRefusal(refusal);
            known = true;
        }
    }
    if (known)
        return;

    const auto messageBox = [](int32_t id) { return GetText_MessageBox(id); };
    switch (answer.result)
    {
        // The details stand in the notice; the login dialog gets only the heading, with notify
        // off.
        case -4:
            pclClient->ShowNotifyMsg(messageBox(340), BlockedText(answer).c_str());
            ShowLoginText(messageBox(207), false);
            break;
        case -10:
            ShowLoginText(Format(std::u16string_view(GetText_Notify(9)), pclClient->GetVersion()).c_str(), true);
            break;
        case -19:
            if (const int32_t text = ProviderErrorText(answer.subCode))
                ShowBox(u"ERROR", messageBox(text));
            break;
        case -20:
            ShowBox(messageBox(134), Format(std::u16string_view(messageBox(1569)), answer.subCode).c_str());
            break;
        case -30:
        // For these two results the server sends the id of the text itself as the sub-code.
        case -120: ShowLoginText(messageBox(answer.subCode), true); break;
        default: ShowUnknownRefusal(answer.result); break;
    }
}

static void TakeAccount(int32_t number, int32_t authority)
{
    // Without a valid number the session record and the authority keep what they held, so a
    // refusal does not wipe them.
    if (number <= 0)
        return;
    pclClient->GetSessionRecord().loginNumber = uint32_t(number);
    pclClient->SetAuthority(authority);
    pclClient->GetLoginMgr().CopyAccountTo(pclClient->GetSessionRecord());
}

static void LoginAnswer(cltClient& client, const FrontMsg& msg)
{
    const auto answer = msg.Body<FrontLoginAnswer>();
    if (!answer)
        return;
    client.GetNetwork().loginAnswered = true;
    cltClientLoginMgr& login = client.GetLoginMgr();
    SessionRecord& session = client.GetSessionRecord();
    // Done before the result is looked at, so an answer that asks for a further check already
    // leaves its account number in the session.
    TakeAccount(answer->accountNumber, answer->authority);
    if (answer->accountNumber > 0)
    {
        session.providerValue1 = uint32_t(answer->providerValue1);
        session.providerValue2 = uint32_t(answer->providerValue2);
    }
    // Only result 1 leaves the login pending; 100 and 101 are accepted below but end it here.
    if (answer->result != 1)
        client.SetLoginPending(false);

    // Accepted logins and those that need another step return from within the switch. Whatever
    // breaks out of it is a refusal.
    switch (answer->result)
    {
        case 1:
        case 100:
        case 101:
            KeepSession(answer->sessionKey);
            client.OnLoginAccepted();
            if (answer->value14 == 6)
                client.ShowNotifyMsg(GetText_MessageBox(1260), GetText_MessageBox(1261));
            return;
        case 2: client.OpenDialog(kNewSecondPassWindow); return;
        case 3: client.OpenDialog(kSecondPassWindow); return;
        case 4:
            client.SetDialogVisible(CFLoginDlg::kId, false);
            // The dialog gets the 4 as its argument, which tells this case from result 2, and the
            // login dialog is hidden behind it.
            client.OpenDialog(kNewSecondPassWindow, answer->result);
            return;
        case 10:
            // Set after TakeAccount has run for this answer; a later answer of type 21245 runs
            // TakeAccount again and copies from the login manager once more.
            login.SetAccount(answer->account);
            client.SetDialogVisible(CFLoginDlg::kId, false);
            if (auto* const dialog = client.GetOrOpenDialog<CFOtpConfirmDlg>())
                dialog->Show();
            return;
        default: break;
    }
    login.EndFailedRelogin(); // he reads there why
    ShowLoginError(*answer);
}

// --- Notice, worlds, queue -------------------------------------------------------------------------------------------

static void Notice(cltClient& client, const FrontMsg& msg)
{
    const std::u16string text = FieldText(msg.Records<char16_t>(0));
    if (!client.GetDialog(CFNoticeAdminDlg::kId))
        client.OpenDialog(CFNoticeAdminDlg::kId);
    // Looked up again after opening, since the dialog may still not be there.
    if (auto* dialog = client.GetDialog<CFNoticeAdminDlg>())
        dialog->SetMessage(text.c_str());
    // The state is only ever raised here: a notice that comes while the worlds are already listed
    // must not set the login back.
    if (client.GetLoginMgr().GetState() <= 5)
        client.GetLoginMgr().SetState(6);
}

static void Worlds(cltClient& client, const FrontMsg& msg)
{
    client.GetNetwork().loginAnswered = true;
    client.GetLoginMgr().SetServerList(msg);
    if (client.GetLoginMgr().GetState() < kLoginWorldChosen) // who has chosen one from an older list goes there
        client.GetLoginMgr().SetState(kLoginListed);
}

static void WorldStates(cltClient& client, const FrontMsg& msg)
{
    // The states update a list that must be there already; in other login states they are dropped.
    if (client.GetLoginMgr().GetState() == 7)
        client.GetLoginMgr().UpdateServerStatus(msg);
}

static void LoginClosed(cltClient&, const FrontMsg&) { ShowLoginText(GetText_Notify(184), true); }

static void CharactersPerWorld(cltClient& client, const FrontMsg& msg)
{
    // In bytes, 64 for the key and 1 for the count: entry 2 begins at 130 and its count lies at
    // 194.
    static constexpr size_t kEntry = 65; // a key of 32 characters, then the count
    auto* dialog = client.GetDialog<CFSelectWorldListDlg>();
    if (!dialog)
        return;
    for (size_t i = 0; i < 20; ++i)
    {
        const auto name = msg.Records<std::array<char16_t, 32>>(i * kEntry, 1);
        const auto count = msg.Records<uint8_t>(i * kEntry + 64, 1);
        // The message may hold fewer than 20 entries. The count lies behind the key, so where it
        // is present the key is complete and name[0] can be read.
        if (count.empty())
            return;
        // One character more than the key, all zero, so that a key of full length is still
        // terminated.
        std::array<char16_t, 33> text{};
        std::copy_n(name[0].begin(), 32, text.begin());
        // An entry with an empty key is passed over, but those behind it are still read.
        if (text[0])
            dialog->SetCharCount(text.data(), count[0]);
    }
}

struct QueueAnswer
{
    int32_t result;
    uint8_t selection[2];
};

static void ShowQueue(cltClient& client, const FrontMsg& msg, bool answeredWorld)
{
    client.GetNetwork().loginAnswered = true;
    const auto answer = msg.Body<QueueAnswer>();
    cltClientLoginMgr& login = client.GetLoginMgr();
    // Marked as answered even if the message is then dropped, because the login has moved on or
    // the body is too short.
    if (!answer || login.GetState() != 7)
        return;
    // The second byte is the high one: 3 and 1 give 3 + 256 = 259.
    client.SetWorldSelection(answer->selection[0] | answer->selection[1] << 8);
    // The world was not entered, so its list comes back and no queue is opened. Result -102 does
    // the same and also tells the player why.
    if (answeredWorld && answer->result == -101 && answer->selection[1])
    {
        if (auto* dialog = client.GetDialog<CFSelectWorldListDlg>())
            dialog->ShowAgain();
        return;
    }
    if (answeredWorld && answer->result == -102)
    {
        if (auto* dialog = client.GetDialog<CFSelectWorldListDlg>())
            dialog->ShowAgain();
        client.ShowNotifyMsg(GetText_Interface(2710), GetText_Interface(2996));
        return;
    }
    // An open queue dialog gets the new number; otherwise one is opened with the number as its
    // argument.
    if (auto* const queue = client.GetDialog<CFWaitPersonDlg>())
        queue->SetWaitCount(answer->result);
    else
        client.OpenDialog(kQueueDlg, answer->result);
    // Only message 1009 answers the choice of a world; 1010 merely brings a new number. QueueEnds
    // takes the mark back.
    if (answeredWorld)
        login.SetWorldAnswered(true);
}

static void QueueAndWorld(cltClient& client, const FrontMsg& msg) { ShowQueue(client, msg, true); }

static void Queue(cltClient& client, const FrontMsg& msg) { ShowQueue(client, msg, false); }

static void QueueEnds(cltClient& client, const FrontMsg&)
{
    client.GetNetwork().loginAnswered = true;
    cltClientLoginMgr& login = client.GetLoginMgr();
    if (login.GetState() < 7)
        return;
    client.CloseDialog(kQueueDlg);
    login.SetWorldAnswered(false);
    // If the player has asked to enter, his choice goes ahead and the login connection stays open
    // for now; otherwise it is closed at once.
    if (auto* const worlds = client.GetDialog<CFSelectWorldListDlg>(); worlds && worlds->IsEntryAsked())
        worlds->SelectWorld(); // the login connection ends once the game's begins
    else
        CloseLogin();
}

static void FrontCloses(cltClient& client, const FrontMsg& msg)
{
    struct Answer
    {
        int32_t result;
        int32_t text;
        int32_t queueNumber;
    };
    const auto answer = msg.Body<Answer>();
    if (!answer)
        return;
    // On a failure the message brings the id of its own text. On success a negative queue number
    // means that there is none to keep.
    if (answer->result != 0)
        ShowBox(GetText_MessageBox(134), GetText_MessageBox(answer->text));
    else if (answer->queueNumber >= 0)
        client.GetLoginMgr().SetQueueNumber(answer->queueNumber);
    client.GetLoginMgr().SetFrontClosed(true);
    // Keys must set this again before the login connection counts as ready.
    client.GetNetwork().loginReady = false;
    CloseLogin();
}

// --- Further checks of an account ------------------------------------------------------------------------------------

struct CheckAnswer
{
    int32_t result;
    // Read only when the result is 1.
    char sessionKey[10];
};

static void SecondLogin(cltClient& client, const FrontMsg& msg)
{
    client.GetNetwork().loginAnswered = true;
    const auto answer = msg.Body<CheckAnswer>();
    if (!answer)
        return;
    if (answer->result == 1)
    {
        KeepSession(answer->sessionKey);
        client.OnLoginAccepted();
        return;
    }
    client.GetLoginMgr().EndFailedRelogin();
    // These two results have texts of their own, 333 and 334; any other is shown with its number.
    if (answer->result == -1 || answer->result == -2)
        ShowLoginText(GetText_MessageBox(answer->result == -1 ? 333 : 334), true);
    else
        ShowUnknownRefusal(answer->result);
}

static void SecondPassword(cltClient& client, const FrontMsg& msg)
{
    struct Answer
    {
        // Skipped, which puts the result at byte 40 and the key at byte 44.
        std::byte unused[40];
        CheckAnswer check; // a refusal may end behind its result
    };
    client.GetNetwork().loginAnswered = true;
    const auto body = msg.Body<Answer>();
    if (!body)
        return;
    const CheckAnswer& answer = body->check;
    if (answer.result == 1)
    {
        KeepSession(answer.sessionKey);
        client.OnLoginAccepted();
        // Closed in addition to the two windows that OnLoginAccepted closes.
        client.CloseDialog(CFSecondPassAuthBaseDlg::kId);
        return;
    }
    client.GetLoginMgr().EndFailedRelogin();
    // Without a text it only brings the login dialog back; the reason follows in a notice or
    // through ShowUnknownRefusal.
    if (auto* const dialog = client.GetDialog<CFLoginDlg>(true)) // it hides while a new one is set
        dialog->ReturnToLogin(nullptr, false);
    if (answer.result == -1 || answer.result == -10)
        client.ShowNotifyMsg(GetText_MessageBox(335), GetText_MessageBox(answer.result == -1 ? 337 : 339));
    else
        ShowUnknownRefusal(answer.result);
}

static void PasswordCheck(cltClient& client, const FrontMsg& msg)
{
    client.GetNetwork().loginAnswered = true;
    const auto answer = msg.Body<CheckAnswer>();
    if (!answer)
        return;
    // The dialog stays open and shows the error, so the player can try again; the relogin is not
    // ended here.
    if (answer->result != 1)
    {
        if (auto* const dialog = client.GetDialog<CFOtpConfirmDlg>())
            dialog->ShowError(answer->result);
        return;
    }
    client.CloseDialog(CFOtpConfirmDlg::kId);
    // Of the two types handled here only this one carries the account: its number at byte 24 and
    // the authority at byte 28.
    if (msg.GetType() == 21245)
    {
        const auto account = msg.Records<int32_t>(24, 2);
        TakeAccount(account[0], account[1]);
    }
    KeepSession(answer->sessionKey);
    client.OnLoginAccepted();
}

static void Keys(cltClient& client, const FrontMsg& msg)
{
    const auto keys = msg.Body<FrontKeys>();
    if (!keys)
        return;
    client.GetNetwork().Login().GetScrambler().SetKeys(keys->keyA, keys->keyB);
    // Set after the keys, so that whoever waits for this flag finds the scrambler ready.
    client.GetNetwork().loginReady = true;
}

static void ProviderText(cltClient& client, const FrontMsg& msg)
{
    const auto result = msg.Body<std::array<int32_t, 1>>();
    if (!result)
        return;
    SessionRecord& session = client.GetSessionRecord();
    session.providerText = FieldText(msg.Records<char16_t>(4));
    // Only the low byte of the result is kept: 300 would become 44.
    session.providerByte = uint8_t((*result)[0]);
}

static void PlayTimes(cltClient& client, const FrontMsg& msg)
{
    const auto enabled = msg.Body<std::array<uint8_t, 1>>();
    if (!enabled)
        return;
    // The text begins right behind the single byte, at an odd offset, and is taken whole, to the
    // end of the message.
    const auto hours = msg.Records<char16_t>(1);
    client.GetShutdownNotice().SetSchedule((*enabled)[0], std::u16string(hours.begin(), hours.end()));
}

static void ProviderKey(cltClient& client, const FrontMsg& msg)
{
    struct Answer
    {
        int32_t result;
        char key[20];
    };
    const auto answer = msg.Body<Answer>();
    auto& key = client.GetSessionRecord().providerKey;
    // Cleared before the answer is judged, so a failed or too short one leaves no earlier key
    // behind.
    std::fill(std::begin(key), std::end(key), char());
    if (answer && answer->result == 1)
        std::copy(std::begin(answer->key), std::end(answer->key), key);
}

// Gives expected messages an entry in the table, so that they are not logged as odd news.
static void Ignore(cltClient&, const FrontMsg&) {}

struct FrontHandler
{
    uint16_t type;
    void (*handle)(cltClient& client, const FrontMsg& msg);
};

// The first row with the type wins, so a second one for the same type would not be reached.
// Several types may share a handler, which then tells them apart by GetType, as PasswordCheck
// does.
static constexpr FrontHandler kHandlers[] = {
    { kFrontLoginAnswer, LoginAnswer },
    { kFrontNotice, Notice },
    { kFrontWorlds, Worlds },
    { 1006, LoginClosed },
    { 1007, CharactersPerWorld },
    { 1009, QueueAndWorld },
    { 1010, Queue },
    { 1011, QueueEnds },
    { 9012, WorldStates },
    { 21216, SecondLogin },
    { 21218, SecondPassword },
    { 21220, SecondLogin },
    { 21222, Ignore },
    { 21224, Ignore },
    { 21226, Ignore },
    { 21232, FrontCloses },
    { 21236, SecondPassword },
    { 21238, ProviderText },
    { 21239, PlayTimes },
    { 21241, PasswordCheck },
    { 21243, ProviderKey },
    { 21245, PasswordCheck },
    { kFrontKeys, Keys },
};

void cltClient::HandleFrontServerMsg(const FrontMsg& msg)
{
    // Told before the search, so a message without a handler counts as heard too.
    RequestPause::Heard(msg.GetType());
    for (const FrontHandler& handler : kHandlers)
    {
        if (handler.type == msg.GetType())
            return handler.handle(*this, msg);
    }
    LogOddNews("message of the login server", msg.GetType());
}
