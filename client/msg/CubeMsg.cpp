// The cube's news go to its window; nobody else keeps them.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/item/CFCubeDlg.h"
#include "game/PlayerNews.h"
#include "net/records/Cube.h"

#include <cstring>

static CFCubeDlg* FindCube()
{
    auto* const dialog = pclClient->GetDialog<CFCubeDlg>();
    return dialog && dialog->IsVisible() ? dialog : nullptr;
}

void cltClient::DoMsg_GAMEMSG_RESPONSE_CUBESYSTEM_AUTOSEZRCH(const cltMsg& msg)
{
    const auto found = msg.Body<CubeFound>();
    if (found && FindCube())
        FindCube()->OnAutoSearchAnswer(*found);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_CUBESYSTEM_AUTOSEZRCH);

void cltClient::DoMsg_GAMEMSG_RESPONSE_CUBESYSTEM_SYSTHESIS(const cltMsg& msg)
{
    const auto result = msg.Body<cltItem>();
    if (result && FindCube())
        FindCube()->StartLight(*result);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_CUBESYSTEM_SYSTHESIS);

void cltClient::DoMsg_GAMEMSG_RESPONSE_CUBESYSTEM_RESULT(const cltMsg& msg)
{
    const auto end = msg.Body<CubeEnd>();
    if (end && FindCube())
        FindCube()->OnResultAnswer(*end);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_CUBESYSTEM_RESULT);

void cltClient::DoMsg_GAMEMSG_RESPONSE_CANUSE_MYHOMETREE(const cltMsg& msg)
{
    struct Answer
    {
        uint8_t isAllowed, unused1[3];
        int32_t cube;
    };
    const auto answer = msg.Body<Answer>();
    if (!answer)
        return;
    if (!answer->isAllowed || !answer->cube)
        return ShowLine(NotifyText(850), kLineRed);
    ItemEntry cube;
    cube.item.SetNew(int16_t(answer->cube));
    CFCubeDlg::OpenWith(cube, CFCubeDlg::kHomeTree);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_CANUSE_MYHOMETREE);
