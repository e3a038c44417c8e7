// What developers see over the game, and how far a download has come.
#include "dialogs/community/CFChatDlg.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/FrameClock.h"
#include "engine/world/N3DLog.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battle/cltBulletManager.h"
#include "game/battle/cltSmokeManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltMessage.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/common/LineColour.h"
#include "game/common/Texts.h"
#include "patcher/NPatch.h"
#include "platform/Font.h"
#include "platform/Machine.h"
#include "present/NCameraControl.h"
#include "present/cltBattleChar.h"
#include "present/cltBattleCharManager.h"
#include "present/cltD3DFontManager.h"
#include "present/cltTextMotion.h"
#include "present/cltUnderMouseObject.h"

#include <algorithm>
#include <numbers>

static constexpr uint32_t kWhite = 0xFFFFFFFF, kShadow = 0xFF808080;

// Angles are turned from radians into degrees before they are printed, so 1.5708 shows as about
// 90. The distance is printed as it is.
static void AddCamera(std::vector<std::u16string>& lines)
{
    constexpr float kDegrees = 180 / std::numbers::pi_v<float>;
    const NWorldManager* const world = GetCurrentWorldManager();
    const NBaseCamera* const camera = world ? &world->GetCamera() : nullptr;
    // Without a current world there is no camera to ask, and the three lines are left out.
    if (!camera)
        return;
    lines.push_back(Format(u"(CameraFOV:%f)", camera->GetFieldOfView() * kDegrees));
    lines.push_back(Format(u"(Use Camera VLimit: %s)", GetClientConfig().cameraLimitMode ? u"TRUE" : u"FALSE"));
    lines.push_back(
        Format(u"(Camera Radian : V:%f, H:%f, Zoom:%f%s)", camera->GetPitch() * kDegrees, camera->GetYaw() * kDegrees,
            camera->GetDistance(), pclClient->GetCameraControl().IsRunning() ? u", 캐릭터에 맞추는 중" : u""));
}

static void AddMachine(std::vector<std::u16string>& lines)
{
    // Bytes in one megabyte: a working set of 524,288,000 bytes shows as 500MB.
    constexpr uint64_t kMegabyte = 1 << 20;
    // Static, so both extremes last for the whole run of the program, but they are updated only
    // while this view is drawn. The start values are chosen so that an ordinary first reading
    // replaces them. For the minimum a rate below 1 counts as 1.
    static float max = 0, min = 1000;
    const float rate = GetFrameClock().GetFrameRate();
    max = std::max(max, rate);
    min = std::min(min, std::max(rate, 1.0f));
    lines.push_back(Format(u"(fps:%d, Maxfps:%d, Minfps:%d)", int32_t(rate), int32_t(max), int32_t(min)));
    // The call itself fills in total and free, so the line is left out when it returns false.
    if (uint64_t total, free; GetVideoMemory(total, free))
        lines.push_back(Format(u"v-mem free %d from %d", free, total));
    lines.push_back(Format(u"Total Used Memory %dMB", platform::ReadMemory().workingSet / kMegabyte));
}

static void AddBattle(std::vector<std::u16string>& lines, const cltCharClient& own)
{
    if (!own.IsInBattle())
        return;
    const cltBattleManagerClient& battle = pclClient->GetBattleManager();
    const cltBattleCharManager& figures = pclClient->GetBattleChars();
    // The figure is dereferenced at once below, so IsActive has to confirm the selection first. A
    // figure whose owner is not found is still listed, with CharUnique 0.
    if (const FigureId selected = figures.GetSelected(); figures.IsActive(selected))
    {
        const cltBattleChar& figure = *figures.GetBattleChar(selected);
        const cltCharClient* const owner = FindCharacter(figure.GetOwner());
        lines.push_back(Format(u"BattleID:%d CharUnique:%d SolIdx:%d Name:%s ", selected.value,
            owner ? owner->GetCharUnique().value : 0, figure.GetSquadSlot(), figure.GetName()));
        lines.push_back(Format(u"CurOrder:%d Life:%d", figure.GetOrderKind(), figure.GetLife()));
    }
    lines.push_back(Format(u"bBattleRoomWaitSwitch:%d", battle.IsWaitingForOther()));
    lines.push_back(Format(u"[BattleInfo] CurrentTurnAlly:%d MyAlly:%d", battle.GetRoom(0)->GetTurnTeam(),
        battle.GetRoom(0)->GetCharTeam(own.GetCharUnique())));
}

// Collects the lines first and draws them afterwards, so a block that adds nothing, such as
// AddBattle outside a battle, leaves no gap. Call it only while there is an own character, because
// the result of FindOwnChar is dereferenced at once.
void cltMessage::DrawDeveloperView()
{
    // On a screen 1920 wide the lines start at x 1320, and the third one stands at 120 + 2 * 20 =
    // 160.
    constexpr int32_t kFromRight = 600, kTop = 120, kStep = 20;
    cltCharClient& own = *FindOwnChar();
    const cltUnderMouseObject& under = pclClient->GetUnderMouse();
    const Point mouse = pclClient->GetMousePos();
    std::vector<std::u16string> lines = { Format(u"(X:%d Y:%d)", mouse.x, mouse.y),
        Format(u"(MapIndex:%d, MapX:%d MapY:%d CellX:%d CellY:%d)", own.GetMapIndex(), own.GetMapX(), own.GetMapY(),
            under.TileX, under.TileY) };
    AddCamera(lines);
    AddMachine(lines);
    lines.push_back(Format(u"(Hero Z Radian: %f)", own.GetYaw()));
    lines.push_back(Format(u"(Bullet : %d, Smoke : %d )", int32_t(pclLogic->GetBulletManager().IsAnyBulletActive()),
        int32_t(pclLogic->GetSmokeManager().GetCount())));
    lines.push_back(Format(u"UserNum: %d/%d", pclClient->GetUserCount(), pclClient->GetSecondUserCount()));
    const cltCharClient::AutoMove& way = own.GetAutoMove();
    lines.push_back(Format(u"CTour-%d, TourDest-M:%d X:%d, Y:%d, AMDest:-X:%d, Y:%d", way.active, way.map, way.goal.x,
        way.goal.y, own.GetDestinationX(), own.GetDestinationY()));
    AddBattle(lines, own);
    lines.push_back(Format(u"BattleGage : %d", own.GetBattleGage().current));

    int32_t y = kTop;
    for (const std::u16string& line : lines)
    {
        pclClient->GetFontManager().DrawTextAt(line.c_str(), int16_t(pclClient->GetScreenWidth() - kFromRight),
            int16_t(y), true, -1, kWhite, 1, platform::kTextLeft, kShadow);
        y += kStep;
    }
}

// Draws the progress for one frame, so it has to be called each frame while a download runs.
// Outside the playing state it leaves early and keeps shown as it is, so the closing message waits
// until play goes on.
void ShowPatchProgressLine()
{
    constexpr int32_t kLoading = 5616, kLoaded = 5617, kLineHeight = 16;
    static bool shown = false;
    const NPatch* const patch = GetPatcher();
    if (!patch || pclClient->GetGameState() != kStatePlaying)
        return;
    if (patch->IsReady())
    {
        // The exchange clears the flag as it reads it: the closing message comes once per
        // download, and not at all when the patch was ready before this function saw it in
        // progress.
        if (std::exchange(shown, false))
            pclClient->GetTextMotion().SetLineforText(GetText_Interface(kLoaded), kLineGold);
        return;
    }
    // Set even when there is no chat dialog to place the line above, so the closing message still
    // follows.
    shown = true;
    if (const CDialogInterface* const chat = pclClient->GetDialog(CFChatDlg::kId))
        pclClient->GetFontManager().DrawTextAt(Format(GetText_Interface(kLoading), patch->GetProgressPercent()).c_str(),
            int16_t(chat->GetX()), int16_t(chat->GetY() - kLineHeight), true, -1, kWhite, 1, platform::kTextLeft,
            kShadow);
}
