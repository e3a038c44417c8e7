// What developers see over the game, and how far a download has come.
#include "dialogs/community/CFChatDlg.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/FrameClock.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battle/cltSmokeManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltMessage.h"
#include "game/cltClient.h"
#include "game/common/LineColour.h"
#include "game/common/Texts.h"
#include "patcher/NPatch.h"
#include "platform/Font.h"
#include "present/cltD3DFontManager.h"
#include "present/cltTextMotion.h"
#include "present/cltUnderMouseObject.h"

#include <numbers>

static constexpr uint32_t kWhite = 0xFFFFFFFF, kShadow = 0xFF808080;

void cltMessage::DrawDeveloperView()
{
    constexpr int32_t kFromRight = 600, kTop = 120, kStep = 20;
    constexpr float kDegrees = 180 / std::numbers::pi_v<float>;
    const cltCharClient& own = *FindOwnChar();
    const cltUnderMouseObject& under = pclClient->GetUnderMouse();
    const Point mouse = pclClient->GetMousePos();
    std::vector<std::u16string> lines = { Format(u"(X:%d Y:%d)", mouse.x, mouse.y),
        Format(u"(MapIndex:%d, MapX:%d MapY:%d CellX:%d CellY:%d)", own.GetMapIndex(), own.GetMapX(), own.GetMapY(),
            under.TileX, under.TileY) };
    const NWorldManager* const world = GetCurrentWorldManager();
    if (const NBaseCamera* const camera = world ? world->GetCamera() : nullptr)
    {
        lines.push_back(Format(u"(CameraFOV:%f)", camera->GetFieldOfView() * kDegrees));
        lines.push_back(Format(u"(Camera Radian : V:%f, H:%f, Zoom:%f)", camera->GetPitch() * kDegrees,
            camera->GetYaw() * kDegrees, camera->GetDistance()));
    }
    lines.push_back(Format(u"(fps:%d)", int32_t(GetFrameClock().GetFrameRate())));
    if (const cltSmokeManager* const smokes = pclLogic->GetSmokeManager())
        lines.push_back(Format(u"(Smoke : %d )", int32_t(smokes->GetCount())));
    lines.push_back(Format(u"UserNum: %d/%d", pclClient->GetUserCount(), pclClient->GetSecondUserCount()));
    lines.push_back(Format(u"AMDest:-X:%d, Y:%d", own.GetDestinationX(), own.GetDestinationY()));
    if (own.IsInBattle())
        lines.push_back(Format(
            u"[BattleInfo] BattleIndex:%d BattleFieldIndex:%d", own.GetBattleRoomIndex(), own.GetBattlefieldIndex()));

    int32_t y = kTop;
    for (const std::u16string& line : lines)
    {
        pclClient->GetFontManager()->DrawTextAt(line.c_str(), int16_t(pclClient->GetScreenWidth() - kFromRight),
            int16_t(y), true, -1, kWhite, 1, platform::kTextLeft, kShadow);
        y += kStep;
    }
}

void ShowPatchProgressLine()
{
    constexpr int32_t kLoading = 5616, kLoaded = 5617, kLineHeight = 16;
    static bool shown = false;
    const NPatch* const patch = GetPatcher();
    if (!patch || !pclClient || pclClient->GetGameState() != kStatePlaying)
        return;
    if (patch->IsReady())
    {
        if (std::exchange(shown, false))
            pclClient->GetTextMotion()->SetLineforText(GetText_Interface(kLoaded), kLineGold);
        return;
    }
    shown = true;
    if (const CDialogInterface* const chat = pclClient->GetDialog(CFChatDlg::kId))
        pclClient->GetFontManager()->DrawTextAt(
            Format(GetText_Interface(kLoading), patch->GetProgressPercent()).c_str(), int16_t(chat->GetX()),
            int16_t(chat->GetY() - kLineHeight), true, -1, kWhite, 1, platform::kTextLeft, kShadow);
}
