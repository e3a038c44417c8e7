/*
 * Carries the player from the login dialog through the choice of a world to the choice of a
 * character, by hand or automatically after a move. LoginAction, WorldEnterAction and
 * CharEnterAction are steps 1, 2 and 3; none of them waits, they look at the shared state and
 * flags, do what is due and return a number, so they have to be called repeatedly. The flags keep
 * a message from going out twice in one attempt, and StartAttempt clears them. reloginKind says
 * how far the automatic entry goes by itself, and the methods at the end give it up when it fails
 * or takes too long.
 */
#include "game/login/cltClientLoginMgr.h"

#include "base/ReadTable.h"
#include "client/StartUp.h"
#include "core/Log.h"
#include "dialogs/login/CFLoginDlg.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/login/CFSelectWorldListDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "game/FrontScreens.h"
#include "game/LoginRecord.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "game/login/LoginSecrets.h"
#include "game/world/cltServerList.h"
#include "net/FrontMsg.h"
#include "net/records/Login.h"
#include "patcher/NPatch.h"
#include "present/AccountCenter.h"
#include "present/CNLoading.h"
#include "present/ClientNetwork.h"
#include "present/LoginTexts.h"
#include "present/managers/cltShutdownNotice.h"

#include <cstdlib>

static constexpr uint32_t kAttemptPause = 5000; // milliseconds between two logins
// Milliseconds too. IsReloginFailing counts them from stepStart, EndLateRelogin from attemptStart.
static constexpr uint32_t kReloginLimit = 30'000;

// Reset reaches the server list through pclClient, so the client must exist before this manager is
// made.
cltClientLoginMgr::cltClientLoginMgr() { Reset(); }

cltClientLoginMgr::~cltClientLoginMgr() = default;

// Forgets the account, the password and the server list, but leaves lastAttempt alone: the pause
// between two logins outlives a reset. reloginKind and step are not touched either, so callers set
// those themselves.
void cltClientLoginMgr::Reset()
{
    state = kLoginIdle;
    attemptStarted = requestSent = acknowledged = worldsAsked = false;
    frontClosed = movePending = worldAnswered = worldRequested = false;
    queueNumber = moveTarget = 0;
    account.clear();
    playedName.clear();
    WipeText(password);
    std::fill(std::begin(machineText), std::end(machineText), u'\0');
    pclClient->GetServerList().Clear();
    LoadRecommendServer();
}

// Each readable row overwrites the one before, so the last one in the table wins. When the table
// cannot be loaded the fault is reported and the name stays empty.
void cltClientLoginMgr::LoadRecommendServer()
{
    recommendedWorld.clear();
    const std::u16string path = LanguagePath(u"RecommendServerSet.ndt");
    NDataReader table;
    if (!table.Load(path, NDataReader::kElements))
    {
        ReportTableFault(
            path, { "cltClientLoginMgr::LoadRecommendServer", " LoadFail RecommendServerSet.ndt)\r\n\r\n" });
        return;
    }
    char16_t name[64];
    for (table.BeginFirstSection(); !table.IsEnd(); table.NextLine())
    {
        if (table.ReadRow(name))
            recommendedWorld = name;
    }
}

uint8_t cltClientLoginMgr::GetProviderCode() const { return pclClient->GetLaunchInfo().providerCode; }

// The password is copied as the whole array in the form it is stored in, so session.password must
// have room for at least as many elements. The account is cut to the size of its field.
void cltClientLoginMgr::CopyAccountTo(SessionRecord& session) const
{
    CopyText(session.account, std::size(session.account), account);
    std::copy(std::begin(password), std::end(password), session.password);
    session.provider = GetProviderCode();
}

// --- Login -----------------------------------------------------------------------------------------------------------

void cltClientLoginMgr::StartAttempt()
{
    // sessionChecked is cleared here and not in Reset, so each new attempt asks the account center
    // again. attemptStart is the time from which EndLateRelogin counts.
    attemptStarted = true;
    requestSent = acknowledged = worldsAsked = sessionChecked = false;
    state = kLoginStarted;
    attemptStart = pclClient->GetClock();
}

// One portal's password goes as it is typed. A list of servers that somebody has laid into the player's own folder does
// not get it: only the installation's, or that of its signed patches.
static bool IsServerListGenuine() { return IsGenuineFile(u"ServerIP.ndt"); }

// Returns true when an attempt has begun, not when the player is logged in. The account and
// password are stored here and sent later by SendLoginRequest, once the connection stands.
bool cltClientLoginMgr::Login(const LoginRecord& typed)
{
    if (typed.provider == kPlainPassword && !IsServerListGenuine())
    {
        LogWarning("The password is not sent: the list of servers is not the installation's");
        ShowLoginText(GetText_Notify(186));
        return false;
    }
    const uint32_t now = pclClient->GetClock();
    // An automatic relogin skips the pause and keeps the stored account and password; what was
    // typed is used only without one.
    if (reloginKind == kNoRelogin)
    {
        // The subtraction is unsigned, so it stays right when the clock wraps round. With no
        // earlier attempt the pause counts as over. If the last one was 1800 ms ago, 3200 ms
        // remain and the text shows 3, as the division rounds down.
        const uint32_t elapsed = lastAttempt ? now - *lastAttempt : kAttemptPause;
        if (elapsed < kAttemptPause)
        {
            const std::u16string_view text = GetText_Notify(201);
            ShowLoginText(Format(text, (kAttemptPause - elapsed) / 1000).c_str());
            return false;
        }
        // Set only after the check above, so a refused try does not lengthen the pause.
        lastAttempt = now;
        if (state != kLoginIdle) // one that is not answered must not hold the next one up
            pclClient->GetNetwork().Login().Close();
        // Longer accounts are cut to 63 characters.
        SetAccount(std::u16string_view(typed.account).substr(0, 63));
        CFSelectWorldListDlg::ForgetCharCounts();
        TransformPassword(typed, !IsSwitchedOff(LIMIT_LOGIN_ENCRYPT), password);
    }
    StartAttempt();
    return true;
}

// What the player did in the login dialog. True: the step ends here with this result.
bool cltClientLoginMgr::TakeDialogAction(int32_t& result)
{
    // These must keep the numbers that CFLoginDlg::TakeAction returns, because the switch compares
    // them directly.
    enum
    {
        kNothing,
        kLogin,
        kQuit,
        kRegistration,
    };
    auto* dialog = pclClient->GetDialog<CFLoginDlg>();
    // Without a dialog this counts as kNothing, so the default case can still start an automatic
    // relogin.
    switch (dialog ? dialog->TakeAction() : kNothing)
    {
        case kLogin:
        {
            LoginRecord typed;
            dialog->GetLoginRecord(typed);
            Login(typed);
            // The local record would otherwise leave the typed password behind in memory. The
            // result is 0 whether or not Login accepted it, which keeps the player at this step.
            WipeText(typed.password);
            result = 0;
            return true;
        }
        case kQuit: result = -1; return true;
        case kRegistration:
            if (reloginKind == kNoRelogin)
            {
                if (!dialog->IsVisible())
                    dialog->ReturnToLogin(GetText_Notify(202), false);
                break;
            }
            [[fallthrough]]; // it was long ago
        default:
            // Nobody types during a relogin, so the attempt starts by itself. SetReloginKind
            // clears attemptStarted, which makes this happen once for each relogin.
            if (reloginKind >= kToWorlds && !attemptStarted)
                StartAttempt();
            break;
    }
    return false;
}

void cltClientLoginMgr::LoginByLaunchString()
{
    if (attemptStarted && state != kLoginIdle) // an attempt lasts as long as its connection
        return;
    const uint32_t now = pclClient->GetClock();
    // Within the pause nothing is shown; a later call simply tries again. A relogin does not wait.
    if (reloginKind == kNoRelogin && lastAttempt && now - *lastAttempt < kAttemptPause)
        return;
    lastAttempt = now;
    StartAttempt();
}

// Returns -1 when the player quits, 1 once in an attempt when the world list has been asked for,
// and otherwise 0.
int32_t cltClientLoginMgr::LoginAction()
{
    step = 1;
    // Renewed on each call, so the limit in IsReloginFailing runs from the last call and not from
    // the first.
    stepStart = pclClient->GetClock();
    if (GetProviderCode() == kProviderObrenta) // its players type nothing here
        pclClient->SetDialogVisible(CFLoginDlg::kId, false);
    // With a launch string the actions of the dialog are not looked at; the attempt starts without
    // the player.
    if (pclClient->GetLaunchInfo().suffixFlag)
        LoginByLaunchString();
    else if (int32_t result; TakeDialogAction(result))
        return result;
    if (!attemptStarted)
        return 0;

    // SendLoginRequest may return without sending. requestSent then stays false and the next call
    // comes here again.
    if (state == kLoginConnected && !requestSent && pclClient->IsLoginConnected())
        SendLoginRequest();
    // The flag is set first, so these two messages go out once per attempt however long the state
    // stays accepted.
    if (state == kLoginAccepted && !acknowledged)
    {
        acknowledged = true;
        pclClient->SendRawMsg(FrontMsg(kFrontKeepAlive2));
        pclClient->SendRawMsg(FrontMsg(kFrontProvider, FrontProvider{ GetProviderCode() }));
        ShowLoginText(GetText_Notify(204));
    }
    if ((state == kLoginNoticed || state == kLoginListed) && !worldsAsked)
    {
        worldsAsked = true;
        pclClient->SendRawMsg(FrontMsg(kFrontWorldList));
        pclClient->SetDialogVisible(CFLoginDlg::kId, false);
        return 1;
    }
    return 0;
}

void cltClientLoginMgr::FillLoginRequest(FrontLoginRequest& request)
{
    // The text is fetched once and kept for later requests until Reset clears it.
    if (!machineText[0])
        GetMachineText(machineText);
    request.machineDigest = MakeDigest(machineText);
    request.version = uint32_t(pclClient->GetVersion());
    request.testServer = GetIdcServerMode() > 0;
    request.provider = GetProviderCode();
}

void cltClientLoginMgr::SendLoginRequest()
{
    const bool byLaunchString = pclClient->GetLaunchInfo().suffixFlag;
    // While the account center answers kAccountAsked nothing is sent and the check is repeated on
    // the next call. Any other answer lets the request go out, and sessionChecked spares the rest
    // of the attempt another check.
    if (byLaunchString && HasAccountCenter() && !sessionChecked)
    {
        if (AccountCenterCheckSession() == kAccountAsked)
            return;
        sessionChecked = true;
    }
    FrontLoginRequest request;
    FillLoginRequest(request);
    if (!byLaunchString)
    {
        request.account = account;
        request.password = GetPassword();
        request.launchString = pclClient->GetLaunchInfo().launchString;
    }
    else if (!FillFromLaunchString(request)) // nobody could log in with it: let the player type
    {
        // Going back to idle with no attempt started lets LoginAction return early until a new
        // attempt begins.
        pclClient->StopAutoLogin();
        pclClient->GetNetwork().Login().Close();
        attemptStarted = false;
        state = kLoginIdle;
        return;
    }
    pclClient->SendRawMsg(FrontMsg(kFrontLogin, request));
    ShowLoginText(GetText_Notify(203));
    requestSent = true;
}

// Cuts at each ':' and '@', and at "###" if byHashes is set. "a:b@c" gives a, b and c; "a::b"
// gives a, an empty field and b, so positions do not shift. The views point into text, which must
// outlive them.
static std::vector<std::u16string_view> SplitLaunchString(std::u16string_view text, bool byHashes)
{
    std::vector<std::u16string_view> fields;
    size_t start = 0;
    for (size_t i = 0; i < text.size();)
    {
        // Near the end substr gives fewer than three characters, which simply do not match.
        const bool hashes = byHashes && text.substr(i, 3) == u"###";
        const size_t separator = hashes ? 3 : text[i] == u':' || text[i] == u'@' ? 1 : 0;
        if (separator)
        {
            fields.push_back(text.substr(start, i - start));
            start = i + separator;
        }
        i += separator ? separator : 1;
    }
    // The rest after the last separator is a field too, so even an empty text gives one field.
    fields.push_back(text.substr(start));
    return fields;
}

// Which field holds what depends on the provider code. False means that the string has too few
// fields, an unfit form or a provider not handled here; SendLoginRequest then drops the attempt.
bool cltClientLoginMgr::FillFromLaunchString(FrontLoginRequest& request)
{
    const uint8_t provider = GetProviderCode();
    const bool byHashes = provider == 78 || provider == 122;
    const auto fields = SplitLaunchString(pclClient->GetLaunchInfo().launchString, byHashes);
    if (fields.size() < 4 || (provider == 0 && fields.size() == 8))
        return false;
    if (byHashes)
    {
        // Provider 122 takes the account from the string each time, while 78 keeps one that is
        // already set.
        if (provider == 122 || account.empty())
            SetAccount(fields[1]);
        request.password = fields[3];
    }
    else if (provider == 0 || provider == 2 || provider == 3)
    {
        SetAccount(fields[2]);
        // For provider 0 the string "a:b:c:42" gives the account c and the number 42. atoi yields
        // 0 where the field does not begin with a number.
        request.launchNumber = std::atoi(std::string(fields[3].begin(), fields[3].end()).c_str());
    }
    else
        return false;
    request.account = account;
    return true;
}

// --- Worlds and characters -------------------------------------------------------------------------------------------

void cltClientLoginMgr::SetServerList(const FrontMsg& msg) { pclClient->GetServerList().Load(msg); }

void cltClientLoginMgr::UpdateServerStatus(const FrontMsg& msg) { pclClient->GetServerList().UpdateStatus(msg); }

// Records are numbered from 1 and the loop ends at the first number without one. A negative or
// unknown id leaves chosenWorld as it was.
void cltClientLoginMgr::SelectWorldById(int32_t id)
{
    WorldRecord world;
    for (int32_t number = 1; id >= 0 && pclClient->GetServerList().GetRecord(number, world); ++number)
    {
        if (world.id == id)
            chosenWorld = world;
    }
}

int32_t cltClientLoginMgr::WorldEnterAction()
{
    // Relies on the order of the login states: all before kLoginListed have no list yet. Only a
    // pending move may go on without it, and then the session record needs the account from here.
    if (state < kLoginListed)
    {
        if (!movePending)
            return 0;
        CopyAccountTo(pclClient->GetSessionRecord());
    }
    step = 2;
    stepStart = pclClient->GetClock();
    auto* dialog = pclClient->GetDialog<CFSelectWorldListDlg>(true);
    if (!dialog)
        return 0;
    // Here the player chooses, and the result stays 0 until he has. For the further kinds
    // chosenWorld is entered without him, and the result is 1 whether or not the world passes the
    // check.
    if (reloginKind < kToCharacters)
        return dialog->IsWorldChosen();
    if (dialog->CheckWorldState(chosenWorld))
        dialog->PrepareEntry();
    return 1;
}

// Here 1 means still waiting and 0 means that a character has entered.
int32_t cltClientLoginMgr::CharEnterAction()
{
    step = 3;
    stepStart = pclClient->GetClock();
    // The exchange clears the flag, so the notice is shown once though this is called repeatedly.
    if (std::exchange(moveNotice, false))
    {
        const int32_t text = pclClient->GetServiceArea() == 3 ? 1298 : 839;
        pclClient->ShowNotifyMsg(GetText_MessageBox(841), GetText_MessageBox(text));
    }
    auto* dialog = pclClient->GetDialog<CFSelectCharDlg>();
    if (!dialog)
        return 1;
    if (reloginKind == kIntoGame)
        dialog->SelectCharacter(false, {});
    if (!dialog->TakeEntered())
        return 1;
    if (reloginKind == kIntoGame)
    {
        // Step 4 lies above every valid kind (0 to 3), so IsReloginFailing no longer sees a
        // relogin under way. LetPlayerChoose then lowers the kind, so that the next visit does not
        // pick a character by itself.
        step = 4;
        stepStart = 0;
        LetPlayerChoose();
    }
    else
        pclClient->SetDialogVisible(CFNotifyMsgDlg::kId, false);
    return 0;
}

// --- Automatic entry after a move ------------------------------------------------------------------------------------

void cltClientLoginMgr::SetReloginKind(int32_t kind)
{
    // A kind out of range resets the login data and leaves reloginKind as it is.
    if (kind < 0 || kind > 3)
    {
        step = 0;
        Reset();
        return;
    }
    moveNotice = false;
    pclClient->SetPendingEntry(-1);
    reloginKind = kind;
    attemptStarted = false;
    // Only this kind forgets the account and password; the others need them to log in again
    // without the player.
    if (kind == 0)
    {
        Reset();
        pclClient->GetShutdownNotice().SetSchedule(false, {}); // the next account may have no forbidden hours
    }
    if (kind >= 2)
    {
        pclClient->SetGameState(kind == 2 ? 2 : 6);
        if (auto* dialog = pclClient->GetDialog<CFSelectCharDlg>())
        {
            // The result is dropped on purpose: an entry left from before must not be taken by
            // CharEnterAction for the new one.
            dialog->TakeEntered();
            dialog->Reset();
        }
    }
    // A stepStart of 0 means that no time is running until one of the step methods sets it.
    step = 0;
    stepStart = 0;
    if (kind >= 1 && !pclClient->GetLoading().IsShown())
        pclClient->GetLoading().ShowLoadingScreen(1); // until he has to choose something
}

// True as long as the automatic entry has not gone past its goal, even before the limit: kind 2
// gives true at steps 1 and 2, and false at step 3, where the player has taken over.
bool cltClientLoginMgr::IsReloginFailing()
{
    if (reloginKind == kNoRelogin || reloginKind < step)
        return false;
    if (stepStart && pclClient->GetClock() - stepStart > kReloginLimit)
        pclClient->ReturnToFront(kLoginScreen);
    return true;
}

// The check has to come first, because SetReloginKind changes both the kind and the step that it
// compares.
bool cltClientLoginMgr::EndFailedRelogin()
{
    if (!IsReloginFailing())
        return false;
    SetReloginKind(kNoRelogin);
    SetMovePending(false);
    pclClient->ReturnToFront(kLoginScreen);
    return true;
}

void cltClientLoginMgr::AbandonAttempt()
{
    if (!EndFailedRelogin() && GetState() != kLoginIdle)
        pclClient->GetNetwork().Login().Close(); // whom a portal logs in is asked anew: he cannot type an account
}

// Counts from the start of the attempt, so it also catches a relogin whose steps keep renewing
// stepStart. Exactly 30000 ms is still in time.
bool cltClientLoginMgr::EndLateRelogin()
{
    if (reloginKind == kNoRelogin || pclClient->GetClock() - attemptStart <= kReloginLimit)
        return false;
    SetReloginKind(kNoRelogin);
    SetMovePending(false);
    pclClient->ReturnToFront(kLoginScreen);
    return true;
}

// Lowers only kIntoGame; the other kinds already leave the character to the player.
void cltClientLoginMgr::LetPlayerChoose()
{
    if (reloginKind == kIntoGame)
        reloginKind = kToCharacters;
    moveTarget = 0;
}
