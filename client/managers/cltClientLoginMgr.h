// The way from the typed account to the game server: one step a frame, told forward by the answers of the login server.
#pragma once

#include "net/records/WorldRecord.h"

#include <cstdint>

#include <atomic>
#include <cstddef>
#include <span>
#include <string>
#include <string_view>

class cltClientLoginMgr
{
public:
    cltClientLoginMgr();
    ~cltClientLoginMgr();

    void Reset();
    int32_t LoginAction();      // 1 on to the worlds, 0 stay, -1 quit
    int32_t WorldEnterAction(); // 1 on to the game server
    int32_t CharEnterAction();  // 0 on into the game

    uint32_t GetState() const { return state; } // 0..10
    void SetState(uint32_t newState) { state = newState; }

    // Who is responsible for the account of this launch.
    uint8_t GetProviderCode() const;
    bool IsProvider(uint8_t code) const { return GetProviderCode() == code; }
    int32_t GetProviderGroup() const { return GetProviderCode() >> 4; }
    bool IsProviderGroup(uint8_t group) const { return GetProviderGroup() == group; }

    const std::u16string& GetAccount() const { return account; }
    void SetAccount(std::u16string_view text) { account = text.substr(0, 127); }
    int32_t GetAccountNumber() const { return accountNumber; }
    void SetAccountNumber(int32_t number) { accountNumber = number; }
    const std::u16string& GetPassword() const { return password; } // transformed, as it is sent

    WorldRecord& GetChosenWorld() { return chosenWorld; }
    void SelectWorldById(int32_t id);

    void SetServerList(std::span<const std::byte> message);
    void UpdateServerStatus(std::span<const std::byte> message);
    void FillLoginRequest(std::span<std::byte> fixedPart);

    void SetReloginKind(int32_t kind) { reloginKind = kind; }
    bool IsReloginFailing();
    void SetMovePending(bool on) { movePending = on; }
    void SetMoveTarget(int32_t target) { moveTarget = target; }
    void SetWorldAnswered(bool on) { worldAnswered = on; }
    void SetWorldRequested(bool on) { worldRequested = on; }
    void SetFrontClosed(bool on) { frontClosed = on; }
    void SetMoveNotice(bool on) { moveNotice = on; }
    void SetQueueNumber(int32_t number) { queueNumber = number; }
    bool IsDataComplete() const;

private:
    std::atomic<uint32_t> state = 0;
    std::u16string account;
    std::u16string password;
    int32_t accountNumber = 0;
    WorldRecord chosenWorld;
    int32_t reloginKind = 0;
    int32_t moveTarget = 0;
    int32_t queueNumber = 0;
    bool movePending = false;
    bool worldAnswered = false;
    bool worldRequested = false;
    bool frontClosed = false;
    bool moveNotice = false;
};
