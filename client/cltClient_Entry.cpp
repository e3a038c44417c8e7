// From the chosen world to the character list, and back.
#include "client/ClientNetwork.h"
#include "client/cltClient.h"
#include "client/managers/LoginSecrets.h"
#include "client/managers/cltClientLoginMgr.h"
#include "dialogs/login/CFSelectWorldListDlg.h"
#include "net/records/GameEntry.h"
#include "platform/Settings.h"

static constexpr int32_t kSimpleLoginDlg = 745;
static constexpr int32_t kCanEnter = 2;
static constexpr uint16_t kRequestHopeToFront = 2945;

// A Windows language number: what servers know the player's system by.
static uint16_t SystemLanguageId(int32_t serviceArea)
{
    // clang-format off
    static constexpr uint16_t ids[] = { // by service area
        0x0409, 0x0412, 0x0409, 0x0411, 0x0804, 0x0404, 0x042A, 0x041E, 0x0419, 0x0409, 0x0409, 0x0421, 0x0409, 0x0C0A, 0x0416,
    };
    // clang-format on
    const bool known = serviceArea > 0 && serviceArea < int32_t(std::size(ids));
    const int32_t standard = ids[known ? serviceArea : 0];
    return uint16_t(platform::SettingNumber(platform::kProgramSettings, u"LanguageId").value_or(standard));
}

bool cltClient::EnterGameServer()
{
    if (CanEnterGameServer(GetAuthority()) != kCanEnter)
        return false;
    SetDialogVisible(CFSelectWorldListDlg::kId, false);
    if (auto* worlds = GetDialog<CFSelectWorldListDlg>())
        worlds->ClearChosen();
    SetDialogVisible(kSimpleLoginDlg, false);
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
    MakeMachineDigest(session.macText, record.machineDigest);
    std::copy(std::begin(session.sessionText), std::end(session.sessionText), record.sessionText);
    std::copy(std::begin(session.providerText), std::end(session.providerText), record.providerText);
    record.providerByte = session.providerByte;
    record.providerValue1 = session.providerValue1;
    record.providerValue2 = session.providerValue2;
    record.languageId = SystemLanguageId(GetServiceArea());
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
    if (IsGameConnected())
    {
        struct
        {
            int32_t mode;
        } const request{ mode };
        SendMsg(cltMsg(kRequestHopeToFront, request)); // its answer goes on
        return;
    }
    ResetGameState();
    GetLoginMgr()->SetReloginKind(mode);
}
