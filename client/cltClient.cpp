/*
 * Brings the client object up and down and keeps small pieces of its state. The constructor
 * publishes the object in pclClient, makes the managers it owns and then reads the settings; the
 * destructor takes things apart in a fixed order and clears pclClient last. Between them lie
 * lookups from short keys to slots and back, and the server's description as it arrives.
 */
#include "game/cltClient.h"

#include "client/LogoScreen.h"
#include "client/stage/StageScene.h"
#include "game/battle/CMagicMgr.h"
#include "game/char/cltCharManager.h"
#include "game/login/cltClientLoginMgr.h"
#include "game/world/cltServerList.h"
#include "net/records/cltCharLoginInfo.h"
#include "present/ClientNetwork.h"
#include "present/cltFreeTypeCharSetManager.h"
#include "present/cltItemRequestQueue.h"
#include "present/cltUnderMouseObject.h"
#include "ui/cltDUIManager.h"

cltClient* pclClient = nullptr;

cltClient::cltClient(std::u16string_view title, platform::Window* window, int32_t serviceArea, const LaunchInfo& launch)
    : cltCommonLogic(title, RunMode::Client, serviceArea), launch(launch), window(window)
{
    constexpr int32_t highestLevel = 200;
    SetMaxLevel(highestLevel);
    // The index is the key and the value its slot: key 1 starts with slot 0, key 9 with slot 8,
    // and key 0 has none.
    shortKeys = { -1, 0, 1, 2, 3, 4, 5, 6, 7, 8 };
    // Set before the managers are made, so that their constructors can already reach the client.
    pclClient = this;
    pclServerList = MakeOwned<cltServerList>();
    pclLoginMgr = MakeOwned<cltClientLoginMgr>();
    pclItemRequests = MakeOwned<cltItemRequestQueue>();
    pclUnderMouse = MakeOwned<cltUnderMouseObject>();
    RegisterClientMsgMap();
    ReadShortKeys();
    ReadSleepAccountCondition();
}

cltClient::~cltClient()
{
    // Whatever asks for others goes while they still stand.
    if (pclMagicManager)
        pclMagicManager->ClearMagicObjects();
    scene = nullptr;
    if (pclDUIManager)
        pclDUIManager->Shutdown();
    if (network && pclCharManager)
    {
        // Person i belongs to character slot i + 1, so persons[0] goes with slot 1.
        for (size_t i = 0; i < network->persons.size(); ++i)
            pclCharManager->PlaceChar({ int32_t(i + 1) }, nullptr);
    }
    pclEventTournaments = nullptr;
    cltFreeTypeCharSetManager::DestroyInstance();
    pclClient = nullptr;
}

int32_t cltClient::GetShortKeySlot(int32_t key) const
{
    return key >= 0 && key < int32_t(shortKeys.size()) ? shortKeys[key] : -1;
}

int32_t cltClient::FindShortKeyOfSlot(int32_t place) const
{
    // Key 0 is left out because 0 is the answer for a slot without a key.
    for (int32_t key = 1; key < int32_t(shortKeys.size()); ++key)
    {
        if (shortKeys[key] == place)
            return key;
    }
    return 0;
}

void cltClient::SetServerInfo(const ServerInfo& info)
{
    serverInfo = info;
    SetServerInfoReceived(true);
    SetServerAttributes(info.attributes);
    SetServerTime(info.time);
    SetRoomValues(std::to_array(info.listedServers));
    // Asked after SetServerAttributes, so the answer fits the info just received.
    if (!HasServerAttribute(kServerSeveralServers))
        SetHomeServer(info.ownServer);
}

void cltClient::SetWebAuthString(const char16_t* text) { CopyText(session.webKey, std::size(session.webKey), text); }
