// The owner of the tables and managers that all game rules share. cltClient derives from it. Rules and models reach the
// one object through pclLogic; what only the client has, a .cpp asks of pclClient (client/cltClient.h).
#pragma once

#include "core/Idle.h"
#include "core/Owned.h"
#include "core/SysTime.h"
#include "core/WhoIds.h"
#include "game/common/PackedTime.h"

#include <array>
#include <atomic>
#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>

#define MANAGER(type, name) class type;
#include "game/common/CommonManagers.inc"
#undef MANAGER

class cltCommonLogic;
class cltMsg;
class cltStructureMngBasic;
struct MouseInputRecord;
struct ServerCharRecord;

extern cltCommonLogic* pclLogic; // set from the end of its construction to the end of its destruction

enum class RunMode : int32_t
{
    Server = 1,
    Client = 2,
};

// Who asks for a manager before it is made ends the program, which then says its name.
[[noreturn]] void StopWithout(const char* manager);

template <class T>
T& MadeAlready(const Owned<T>& manager, const char* name)
{
    if (!manager) [[unlikely]]
        StopWithout(name);
    return *manager;
}

class cltCommonLogic
{
public:
    cltCommonLogic(std::u16string_view title, RunMode runMode, int32_t serviceArea);
    cltCommonLogic(const cltCommonLogic&) = delete;
    cltCommonLogic& operator=(const cltCommonLogic&) = delete;
    virtual ~cltCommonLogic();

    // Reads which language and data this is, before anything else is loaded. What does not fit together is told to the
    // player and ends the run two seconds after it began.
    void CheckEdition();
    // Loads every shared table and builds the managers. A table that fails shows its own box; the rest goes on.
    virtual bool Init();
    void StartPlay();

    // Ends the run: at once, or two seconds from now.
    static void RequestExit(bool now);
    static uint32_t GetExitMark() { return exitMark; } // client clock of the request; 0: none
    static void ClearExitMark() { exitMark = 0; }

    // What the client does with the network, the screen and the player.
    virtual void InitNetwork() {}
    virtual void StartNetworkThreads() {}
    virtual void BindNetworkPersons() = 0;
    virtual void NetworkOperation() {}
    virtual void NetworkStep() {}
    virtual int32_t SendMsg(const cltMsg&) { return 0; }
    virtual bool DispatchServerMsg(const cltMsg&, int32_t /*slot*/) { return false; }
    virtual bool EnterGameServer() { return false; }
    virtual int32_t SendGameLogin() { return 0; }
    virtual bool ClearLoginPending() { return false; }
    virtual int32_t IsCharListReady() { return 0; }
    virtual bool FrontScreenAction() { return true; }
    virtual bool ClientAction1() { return true; }
    virtual bool ClientAction2() { return true; }
    virtual bool UserOperation() { return true; }
    virtual void HeroViewOperate() {}
    virtual void PushMouseInput(const MouseInputRecord&) {}
    virtual void ResetClipRect() {}
    virtual bool IsClientCharUnique(CharId /*id*/) { return false; }
    virtual int32_t QueueEffectSound(int16_t /*id*/, int16_t = 0, int16_t = 0) { return 0; }
    virtual void SetLoadingMode(int32_t mode) { loadingMode = mode; }

    RunMode GetRunMode() const { return runMode; }
    bool IsServerSide() const { return runMode == RunMode::Server; }
    int32_t GetServiceArea() const { return serviceArea; }
    int32_t GetGameState() const { return gameState; }
    void SetGameState(int32_t state) { gameState = state; }
    int32_t GetMaxLevel() const { return maxLevel; }
    void SetMaxLevel(int32_t level) { maxLevel = level; }
    uint32_t GetClock() const { return clock; } // milliseconds, set once a pass of the main loop
    void SetClock(uint32_t milliseconds) { clock = milliseconds; }
    int32_t GetLoadingMode() const { return loadingMode; }

    // Two clocks: the game's date for periods of items, buffs and guilds, and real time for weekdays and schedules.
    const PackedTime* GetCurDateTime() const { return dateArrived ? &gameDate : nullptr; }
    void SetCurDateTime(PackedTime date)
    {
        gameDate = date;
        dateArrived = true;
    }
    const SysTime& GetServerTime() const { return serverTime; }
    void SetServerTime(const SysTime& time) { serverTime = time; }

    // The data's version must match the launcher's.
    int32_t SetVersion(); // reads it; -1 after a reported failure
    int32_t GetVersion() const { return version; }
    bool GetVersionText(char16_t (&out)[32]) const; // "02.01.05"
    uint8_t GetPatchFlag() const { return patchFlag; }
    int32_t GetSetupIndex() const { return setupIndex; }
    int32_t FindSetupName(const char16_t* name) const; // 0..19, -1

    bool HasRoomValue(int32_t value) const; // one of the five servers that the server information lists
    void SetRoomValues(const std::array<int32_t, 5>& values) { roomValues = values; }

    cltStructureMngBasic* GetStructureManager(int32_t structureKind);
    bool HasKindCode(int32_t kind, int32_t code);
    bool DecompressMsg(cltMsg& msg, bool keepHighBit);
    bool CompressMsgBody(const void* data, int32_t length, void* out, int32_t& outLength);
    int32_t CanEnterGameServer(int32_t level);                                               // 2 yes, 0 no
    CharSlot AddCharFromServer(CharSlot slot, int32_t kind, const ServerCharRecord* record); // the slot; 0: refused

    bool OpenDevTool(int32_t number);

    // They are simply there: Init makes them all, and a test those that it uses.
#define MANAGER(type, name)                                                                                            \
    type& Get##name() const { return MadeAlready(pcl##name, #type); }
#include "game/common/CommonManagers.inc"
#undef MANAGER

protected:
    // Tests and cltClient put in here what they made themselves.
#define MANAGER(type, name) Owned<type> pcl##name;
#include "game/common/CommonManagers.inc"
#undef MANAGER

private:
    void LoadSetupInfo();
    void LoadCharacterTables();
    void LoadTowns();
    void LoadWorld();
    void LoadContents();

    Idle<std::u16string> title;
    RunMode runMode;
    int32_t serviceArea;
    std::atomic<int32_t> gameState = 0;
    int32_t version = 0;
    uint8_t patchFlag = 0;
    int32_t setupIndex = -1;
    std::array<std::u16string, 20> setupNames;
    int32_t maxLevel = 0;
    std::array<int32_t, 5> roomValues{};
    Idle<uint32_t> startTime;
    uint32_t clock = 0;
    int32_t loadingMode = 0;
    PackedTime gameDate;
    bool dateArrived = false;
    SysTime serverTime;

    static std::atomic<uint32_t> exitMark;
};

// The server mode that message 4867 brings: 1 or more selects the test keys.
int32_t GetIdcServerMode();
void SetIdcServerMode(int32_t mode);

// Who an effect may hit.
const char16_t* GetEnemyTypeByValue(int32_t value); // null when unknown
int32_t FindEnemyType(const char16_t* name);        // 0 when unknown
const char16_t* GetEnemyTypeName(int32_t position); // 0 and 1

int32_t GetLevelGrade(int32_t level);                            // 12..16
const char16_t* GetKindText(int32_t type, bool flag);            // null when unknown
int32_t MakeAnswerChoices(int32_t value, int32_t (&choices)[5]); // the right answer
int32_t FindDevToolNumber(const char16_t* name);                 // -1 when unknown
