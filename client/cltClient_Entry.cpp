// From the chosen world to the character list, and back.
#include "client/StartUp.h"
#include "dialogs/community/PrivateChatManager.h"
#include "dialogs/event/CFNIFBackDlg.h"
#include "dialogs/login/CFLoginDlg.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/login/CFSelectWorldListDlg.h"
#include "dialogs/login/CFSimpleLoginDlg.h"
#include "dialogs/world/CFMsgBoxDlg.h"
#include "dialogs/world/CFNotifyMsgDlg.h"
#include "engine/render/NPostProcessManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/KeptMsg.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battle/cltBulletManager.h"
#include "game/battle/cltSmokeManager.h"
#include "game/battlefield/cltBattleGroundManagerClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltMessage.h"
#include "game/cltClient.h"
#include "game/common/CMagicMgr.h"
#include "game/decoration/cltHousingManagerClient.h"
#include "game/world/cltMapManager.h"
#include "game/world/cltServerList.h"
#include "net/records/GameEntry.h"
#include "platform/Machine.h"
#include "present/AccountCenter.h"
#include "present/CNLoading.h"
#include "present/ClientNetwork.h"
#include "present/cltTextAniManager.h"
#include "present/cltTutorialManager.h"
#include "present/managers/FriendTeam.h"
#include "present/managers/HeldItemEntry.h"
#include "present/managers/LoginSecrets.h"
#include "present/managers/PandoraBoxState.h"
#include "present/managers/cltClientLoginMgr.h"
#include "present/managers/cltDAVClient.h"
#include "present/managers/cltGMEventClient.h"
#include "ui/cltDUIManager.h"

static constexpr int32_t kCanEnter = 2;

// The list of worlds, or, for who left one a moment ago, the way straight back.
bool cltClient::FrontScreenAction()
{
    cltClientLoginMgr& login = *GetLoginMgr();
    if (login.IsMovePending() || login.GetState() == kLoginConnectedOnly)
        return true;
    if (login.GetState() < kLoginListed)
        return false;
    auto* worlds = GetDialog<CFSelectWorldListDlg>(true);
    if (!worlds)
        return true;
    WorldRecord last;
    if (session.worldValue && GetServerList()->FindServer(int32_t(session.worldValue), last))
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
    GetLoginMgr()->SetState(kLoginWorldChosen);
    SetMinimapPending(true);
    return true;
}

int32_t cltClient::SendGameLogin()
{
    if (!GetClientCharUnique() || !IsGameConnected())
        return 0;
    GetLoginMgr()->SetState(kLoginGameAsked);
    if (!session.macText[0])
        GetMachineText(session.macText);

    GameLoginRecord record;
    record.loginNumber = session.loginNumber;
    CopyText(record.account, std::size(record.account), session.account);
    std::copy(std::begin(session.password), std::end(session.password), record.password);
    record.environment = GetPatchFlag();
    record.provider = session.provider;
    MakeDigest(session.macText, record.machineDigest);
    std::copy(std::begin(session.sessionText), std::end(session.sessionText), record.sessionText);
    std::copy(std::begin(session.providerText), std::end(session.providerText), record.providerText);
    record.providerByte = session.providerByte;
    record.providerValue1 = session.providerValue1;
    record.providerValue2 = session.providerValue2;
    record.languageId = GetSystemLanguageId(GetServiceArea());
    record.setupIndex = GetSetupIndex();
    SendMsg(cltMsg(kRequestGameLogin, record));
    return 1;
}

bool cltClient::ClearLoginPending()
{
    SetLoginPending(false);
    return true;
}

void cltClient::ReturnToFront(int32_t mode)
{
    AccountCenterLogout();
    if (IsGameConnected())
    {
        SendMsg(cltMsg(kRequestHopeToFront, HopeToFront{ mode })); // its answer goes on
        return;
    }
    ResetGameState();
    GetLoginMgr()->SetReloginKind(mode);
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
        dialog->SelectCharacter(false, 0);
    }
}

// What the login shows, and the windows that say why the player is back.
static constexpr int32_t kFrontDialogs[] = { CFLoginDlg::kId, CFNIFBackDlg::kId, CFNotifyMsgDlg::kId,
    CFMsgBoxDlg::kId };

template <class Manager>
static void Run(Manager* manager, void (Manager::*operation)())
{
    if (manager)
        (manager->*operation)();
}

void cltClient::ResetBattleState()
{
    if (GetBattleManager())
        GetBattleManager()->Abandon();
}

template <class Record>
static void Forget(Record* record)
{
    if (record)
        *record = Record();
}

// Nothing of the game that was left may show up in the next one.
void cltClient::ResetGameState()
{
    if (network)
    {
        network->Game().Close();
        network->Login().Close();
        network->gameReady = network->loginReady = false;
    }
    SetInWorld(false);
    SetGameEntered(false);
    SetServerInfoReceived(false);
    SetClientCharUnique(0);
    SetTalkTarget(0);
    ClearReservedChars();
    ForgetKeptMsgs();
    Forget(GetPandoraBox());
    Forget(GetFriendTeam());
    Run(GetPrivateChats(), &PrivateChatManager::ForgetWhispers);
    ResetBattleState(); // it still needs who fights

    Run(GetBattleGround(), &cltBattleGroundManagerClient::Reset);
    Run(GetDAV(), &cltDAVClient::SetFree);
    Run(GetTutorial(), &cltTutorialManager::Stop);
    Run(GetMessage(), &cltMessage::ClearCountdowns);
    Run(GetSmokeManager(), &cltSmokeManager::RemoveAll);
    Run(GetBulletManager(), &cltBulletManager::ClearBullets);
    Run(GetMagicManager(), &CMagicMgr::ClearMagicObjects);
    Run(GetCharManager(), &cltCharManager::DeleteAllChars);
    Run(GetMapManager(), &cltMapManager::DestroyAllMaps);
    Run(GetMapManager(), &cltMapManager::LeaveCurrentMap);
    for (const uint32_t world : { kFieldWorld, kBattleWorld, kBattlefieldWorld })
        Run(GetWorldManager(world), &NWorldManager::UnloadWorld);
    Run(GetGMEvents(), &cltGMEventClient::Reset);
    Run(GetTutorial(), &cltTutorialManager::Stop);
    charList.fill({});
    Forget(GetSelectedItem());
    if (NPostProcessManager* const effects = GetPostProcessManager())
    {
        effects->GetHDRScene().SetEnabled(false);
        effects->GetGrayScale().SetEnabled(false);
        effects->GetSceneTrail().SetEnabled(false);
    }
    if (!GetLoginMgr()->IsMovePending()) // else the next server asks for it
    {
        WipeText(session.password);
        session = {};
    }

    if (GetDUIManager())
        GetDUIManager()->LeaveGame(kFrontDialogs);
    if (GetTextAni())
        GetTextAni()->PlayAni(GetTextAni()->GetAniIndex(u"TEXTANI_CHERRYBLOSSOM"), false);
    Run(GetLoading(), &CNLoading::Hide);
    platform::GiveBackMemory();
    SetGameState(1);
    GetLoginMgr()->SetState(kLoginIdle);
}
