// The way from the typed account to the game server: one step a frame, told forward by the answers of the login server.
#pragma once

#include "core/Idle.h"
#include "net/records/WorldRecord.h"

#include <atomic>
#include <optional>
#include <string>
#include <string_view>

class FrontMsg;
struct FrontLoginRequest;
struct LoginRecord;
struct SessionRecord;

// GetState: what the two connections are doing.
enum LoginState : uint32_t
{
    kLoginIdle = 0,
    kLoginConnectOnly = 1,
    kLoginConnectedOnly = 2,
    kLoginStarted = 3, // connecting to the login server
    kLoginConnected = 4,
    kLoginAccepted = 5,
    kLoginNoticed = 6,
    kLoginListed = 7,
    kLoginWorldChosen = 8, // connecting to the game server
    kLoginGameConnected = 9,
    kLoginGameAsked = 10,
};

class cltClientLoginMgr
{
public:
    cltClientLoginMgr();
    ~cltClientLoginMgr();

    void Reset();
    int32_t LoginAction();      // 1 on to the worlds, 0 stay, -1 quit
    int32_t WorldEnterAction(); // 1 on to the game server
    int32_t CharEnterAction();  // 0 on into the game

    // What the login dialog's button does: transforms the password and starts an attempt. False within five seconds of
    // the last one, which the dialog then says.
    bool Login(const LoginRecord& typed);

    uint32_t GetState() const { return state; } // LoginState
    void SetState(uint32_t newState) { state = newState; }

    // Who is responsible for the account of this launch.
    uint8_t GetProviderCode() const;
    bool IsProvider(uint8_t code) const { return GetProviderCode() == code; }
    int32_t GetProviderGroup() const { return GetProviderCode() >> 4; }
    bool IsProviderGroup(uint8_t group) const { return GetProviderGroup() == group; }

    const std::u16string& GetAccount() const { return account; }
    void SetAccount(std::u16string_view text) { account = text.substr(0, 127); }
    TextField<129> GetPassword() const { return std::bit_cast<TextField<129>>(password); } // transformed, as it is sent
    void CopyAccountTo(SessionRecord& session) const;

    WorldRecord& GetChosenWorld() { return chosenWorld; }
    void SelectWorldById(int32_t id);

    void SetServerList(const FrontMsg& msg);
    void UpdateServerStatus(const FrontMsg& msg);
    void FillLoginRequest(FrontLoginRequest& request);

    enum Relogin : int32_t // how far he enters by himself after a move to another server
    {
        kNoRelogin,
        kToWorlds,
        kToCharacters,
        kIntoGame,
    };
    void SetReloginKind(int32_t kind);
    int32_t GetReloginKind() const { return reloginKind; }
    void RememberPerson(int32_t id, std::u16string name)
    {
        playedPerson = id;
        playedName = std::move(name);
    }
    const std::u16string& GetPlayedName() const { return playedName; } // whom he played on the chosen world
    void ForgetPlayedName() { playedName.clear(); }
    int32_t GetMovingPerson() const // who changes the server; 0: nobody
    {
        return reloginKind != kIntoGame ? 0 : moveTarget > 0 ? moveTarget : playedPerson;
    }
    void LetPlayerChoose(); // the hero did not enter by himself, or has done so
    bool EndLateRelogin();  // true: no server has answered for long, and the client is back at the login
    bool IsReloginFailing();
    bool EndFailedRelogin(); // true: it was failing, and the client is back at the login
    void AbandonAttempt();   // the player does not answer what he was asked beside his password

    bool IsMovePending() const { return movePending; }
    void SetMovePending(bool on, int32_t kind = kNoRelogin) { movePending = on, moveKind = kind; }
    int32_t GetMoveKind() const { return moveKind; } // Relogin
    void SetMoveTarget(int32_t target) { moveTarget = target; }
    bool IsWorldAnswered() const { return worldAnswered; } // the login connection stays open beside the game's
    void SetWorldAnswered(bool on) { worldAnswered = on; }
    bool IsWorldRequested() const { return worldRequested; }
    void SetWorldRequested(bool on) { worldRequested = on; }
    void SetFrontClosed(bool on) { frontClosed = on; }
    void SetMoveNotice(bool on) { moveNotice = on; }
    void SetQueueNumber(int32_t number) { queueNumber = number; }
    const std::u16string& GetRecommendedWorld() const { return recommendedWorld; }

private:
    void StartAttempt();
    bool TakeDialogAction(int32_t& result);
    void LoginByLaunchString();
    void SendLoginRequest();
    bool FillFromLaunchString(FrontLoginRequest& request);
    void LoadRecommendServer();

    std::atomic<uint32_t> state = kLoginIdle;

    // Of the running attempt: each step is taken once.
    bool attemptStarted = false;
    bool requestSent = false;
    bool sessionChecked = false; // by the account centre
    bool acknowledged = false;
    bool worldsAsked = false;
    std::optional<uint32_t> lastAttempt; // client clock
    uint32_t attemptStart = 0;

    std::u16string account;
    char16_t password[129] = {};
    char16_t machineText[32] = {};
    WorldRecord chosenWorld;
    std::u16string recommendedWorld;

    int32_t reloginKind = kNoRelogin;
    int32_t playedPerson = 0; // who entered the game last
    std::u16string playedName;
    int32_t step = 0; // 1 login, 2 world entry, 3 character entry, 4 entered by itself
    uint32_t stepStart = 0;
    int32_t moveTarget = 0;
    int32_t moveKind = kNoRelogin;
    Idle<int32_t> queueNumber;
    bool movePending = false;
    bool worldAnswered = false;
    bool worldRequested = false;
    Idle<bool> frontClosed;
    bool moveNotice = false;
};
