// From the chosen world to the character list, and back.
#include "client/StartUp.h"
#include "dialogs/event/CFNIFBackDlg.h"
#include "dialogs/login/CFLoginDlg.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/login/CFSelectWorldListDlg.h"
#include "dialogs/login/CFSimpleLoginDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "engine/render/NPostProcessManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/FrontScreens.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battle/cltBulletManager.h"
#include "game/battle/cltSmokeManager.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/battlefield/cltBattleGroundManagerClient.h"
#include "game/char/KeptHero.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/ItemCollectState.h"
#include "game/item/MarketPriceTable.h"
#include "game/item/cltItemManagerClient.h"
#include "game/login/LoginSecrets.h"
#include "game/login/cltClientLoginMgr.h"
#include "game/world/cltMapManager.h"
#include "messenger/CQYCOClientObject.h"
#include "net/records/GameEntry.h"
#include "platform/Machine.h"
#include "present/AccountCenter.h"
#include "present/CNLoading.h"
#include "present/ClientNetwork.h"
#include "present/NScreenTextureDraw.h"
#include "present/cltCursor.h"
#include "present/cltScreenEffect.h"
#include "present/cltTextAniManager.h"
#include "present/cltTextMotion.h"
#include "present/cltTutorialManager.h"
#include "present/managers/cltEventTournamentManager.h"
#include "ui/cltDUIManager.h"

static constexpr int32_t kCanEnter = 2;

// The list of worlds, or, for who left one a moment ago, the way straight back.
bool cltClient::FrontScreenAction()
{
    cltClientLoginMgr& login = GetLoginMgr();
    const bool isLed = login.IsMovePending() && login.GetReloginKind() >= cltClientLoginMgr::kToCharacters;
    if (isLed || login.GetState() == kLoginConnectedOnly)
        return true;
    if (login.GetState() < kLoginListed)
        return false;
    auto* worlds = GetDialog<CFSelectWorldListDlg>(true);
    if (!worlds)
        return true;
    WorldRecord last;
    if (login.GetReloginKind() == cltClientLoginMgr::kToWorlds && !login.GetPlayedName().empty() &&
        CFSimpleLoginDlg::FindLastWorld(last))
    {
        worlds->Hide();
        if (auto* dialog = GetDialog<CFSimpleLoginDlg>(true))
            dialog->Show();
    }
    else if (!worlds->IsVisible())
        worlds->Show();
    if (launch.autoEnter.on)
        worlds->ConnectToWorld(launch.autoEnter.world);
    return true;
}

bool cltClient::EnterGameServer()
{
    if (CanEnterGameServer(GetAuthority()) != kCanEnter)
        return false;
    SetDialogVisible(CFSelectWorldListDlg::kId, false);
    if (auto* worlds = GetDialog<CFSelectWorldListDlg>())
        worlds->ClearChosen();
    SetDialogVisible(CFSimpleLoginDlg::kId, false);
    GetBattleManager().Abandon(); // the one behind the login
    GetLoginMgr().SetState(kLoginWorldChosen);
    if (MarketPriceTable* const prices = GetItemManager().GetPriceTable())
        prices->LoadCoinTables(std::u16string(GetLoginMgr().GetChosenWorld().key).c_str());
    SetMinimapPending(true);
    return true;
}

int32_t cltClient::SendGameLogin()
{
    if (!GetClientCharUnique() || !IsGameConnected())
        return 0;
    GetLoginMgr().SetState(kLoginGameAsked);
    if (!session.macText[0])
        GetMachineText(session.macText);

    GameLoginRecord record;
    record.loginNumber = session.loginNumber;
    record.account = session.account;
    record.password = std::bit_cast<TextField<129>>(session.password); // whole: a mask may have put a zero into it
    record.environment = GetPatchFlag();
    record.provider = session.provider;
    record.machineDigest = MakeDigest(session.macText);
    record.sessionText = session.sessionText;
    record.providerText = session.providerText;
    record.providerByte = session.providerByte;
    record.providerValue1 = session.providerValue1;
    record.providerValue2 = session.providerValue2;
    record.languageId = GetSystemLanguageId(GetServiceArea());
    record.setupIndex = GetSetupIndex();
    SendMsg(cltMsg(kRequestGameLogin, record));
    GetLoginMgr().SetMovePending(false); // the player has arrived on the new server
    SetSignedInElsewhere(false);
    return 1;
}

bool cltClient::ClearLoginPending()
{
    SetLoginPending(false);
    return true;
}

bool IsServerSilent()
{
    constexpr uint32_t patience = 45'000; // it answers a heartbeat every 40 seconds
    const uint32_t heard = pclClient->GetLastMessageTime();
    return heard && pclClient->GetClock() - heard > patience;
}

void cltClient::ReturnToFront(int32_t mode)
{
    AccountCenterLogout();
    if (IsGameConnected() && !IsServerSilent())
    {
        if (network->wayBack && network->wayBack->screen == mode &&
            int32_t(GetLastMessageTime() - network->wayBack->asked) <= 0)
            return; // asked, and nothing heard since

        SendMsg(cltMsg(kRequestHopeToFront, HopeToFront{ mode })); // its answer goes on
        network->wayBack = { GetClock(), mode };
        return;
    }
    ResetGameState();
    GetLoginMgr().SetReloginKind(mode);
}

int32_t cltClient::IsCharListReady()
{
    for (int32_t i = 0; i < kServerCharCount; ++i)
    {
        if (charList[size_t(i)].index != i)
            return 0;
    }
    auto* dialog = GetDialog<CFSelectCharDlg>();
    if (launch.autoEnter.on)
        AutoEnterStep();
    else if (HasServerAttribute(kServerSeveralServers) && dialog && !dialog->IsVisible())
        dialog->Open(true);
    return 1;
}

// The program was started to enter by itself. Once: who comes back chooses.
void cltClient::AutoEnterStep()
{
    launch.autoEnter.on = false;
    if (auto* dialog = GetDialog<CFSelectCharDlg>(true))
    {
        SetSelectedEntry(launch.autoEnter.entry);
        dialog->SelectCharacter(false, {});
    }
}

// What the login shows, and the windows that say why the player is back.
static constexpr WindowId kFrontDialogs[] = { CFLoginDlg::kId, CFNIFBackDlg::kId, CFNotifyMsgDlg::kId,
    CFMsgBoxDlg::kId };

// One list for all moments at which something ends: the map, the hero, the connection.
void cltClient::EndOf(LivesFor span)
{
    Lives::End(span);
#define FLAG(lives, name, start)                                                                                       \
    if (EndsWith(LivesFor::lives, span))                                                                               \
        value##name = start;
#define VALUE(lives, type, name, start) FLAG(lives, name, start)
#include "game/ClientValues.inc"
#undef FLAG
#undef VALUE
    if (span >= LivesFor::Connection)
    {
        WipeText(session.password);
        session = {};
        serverInfo = {};
    }
}

// Whoever is in the middle of something leaves it while the world around him still stands.
static void LeaveEverything()
{
    pclClient->GetDUIManager().RevealAll();
    pclClient->EnterStage(Stage::Front);
    pclClient->GetBattleManager().Abandon(); // one that was only announced
    FieldRoom().ResetRoom();
    pclClient->GetBattleGround().Reset();
    pclClient->GetEventTournaments().EndAll();
    cltHousingManagerClient& houses = pclClient->GetHousingManager();
    houses.GetCrafts() = {}; // the next hero has his own
    houses.SetOwnHouses({ 0, 0 });
    pclClient->GetTutorial().Stop();
    if (cltScreenEffect& talks = pclClient->GetScreenEffect(); talks.IsNpcTalkMode())
        talks.CloseNpcTalkDialogs();
    pclClient->GetCursor().RequestShape(kCursorNormal); // he may have been turning the view
}

// Nothing of the game that was left may show up in the next one.
void cltClient::ResetGameState()
{
    if (network)
    {
        network->Game().Close();
        network->Login().Close();
        network->gameReady = network->loginReady = false;
        network->gameAsked.reset();
        network->wayBack.reset();
        network->isWaitTold = false;
    }
    GetMessengerClientObject().LogoutAuth();
    SetGameEntered(false);
    LeaveEverything();

    GetSmokeManager().RemoveAll();
    GetBulletManager().ClearBullets();
    GetMagicManager().ClearMagicObjects();
    if (cltCharClient* const self = FindOwnChar())
        self->GetItemCollection() = ItemCollectState();
    GetCharManager().DeleteAllChars();
    GetMapManager().DestroyAllMaps();
    GetMapManager().LeaveCurrentMap();
    for (uint32_t i = 0; i < GetWorldCount(); i++)
        GetWorldManager(i)->UnloadWorld();
    if (NPostProcessManager* const effects = GetPostProcessManager())
    {
        effects->GetHDRScene().SetEnabled(false);
        effects->GetGrayScale().SetEnabled(false);
        effects->GetSceneTrail().SetEnabled(false);
    }

    GetTextMotion() = {}; // what was told there is of no use here
    GetGuildFightLines() = {};
    GetDUIManager().LeaveGame(kFrontDialogs);
    GetTextAni().StopAll();
    GetScreenTexture().HideAll(); // else a loading picture covers the login
    GetLoading().Hide();
    SessionRecord kept = session;
    const int32_t authority = GetAuthority();
    EndOf(LivesFor::Connection);
    if (GetLoginMgr().IsMovePending()) // what the login server told goes along to the next one
    {
        session = kept;
        SetAuthority(authority);
    }
    WipeText(kept.password);
    platform::GiveBackMemory();
    SetGameState(1);
    GetLoginMgr().SetState(kLoginIdle);
}
