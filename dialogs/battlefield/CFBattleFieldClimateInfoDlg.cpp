/*
 * SetClimate turns one climate record into rain banners, three models and a wind angle, and marks
 * the climate as known. Action shows the window only when that mark is set and the battlefield is
 * the current world, so the two may happen in either order. Each draw then turns the arrow from
 * the stored angle and the camera.
 */
#include "dialogs/battlefield/CFBattleFieldClimateInfoDlg.h"

#include "engine/scene/NCameraController.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/cltClient.h"
#include "net/records/BattleField.h"
#include "present/cltTextAniManager.h"
#include "ui/CDUIButton.h"
#include "ui/UiHost.h"

#include <algorithm>
#include <numbers>

const DialogLayout& CFBattleFieldClimateInfoDlg::Layout() const
{
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(9029, u"button_tooltip", Tip{ ToolTipText(317) }),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/BattleField/FBattleFieldClimateInfoDlg/DLG_BattleFieldClimateInfo.ddf",
        .dialog = u"dialog_battlefieldclimateinfo",
        .controls = controls,
        .actionMs = 200,
        .hidden = true,
        .until = Moment::FightOver
    };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldClimateInfoDlg, CFBattleFieldClimateInfoDlg::kId);

static constexpr const char16_t* kRains[] = { nullptr, u"TEXTANI_BF_RAIN", u"TEXTANI_BF_HEAVYRAIN" };
static constexpr const char16_t* kRainOfSides = u"TEXTANI_BF_PVP_RAIN";

static void LetRain(const char16_t* animation, bool on)
{
    cltTextAniManager& banners = pclClient->GetTextAni();
    const int32_t index = animation ? cltTextAniManager::GetAniIndex(animation) : -1;
    // An unlisted name gives a negative index and is skipped. PlayAni is called only on a change,
    // so repeating a climate does not restart its rain.
    if (index >= 0 && banners.IsPlaying(index) != on)
        banners.PlayAni(index, on);
}

CFBattleFieldClimateInfoDlg::~CFBattleFieldClimateInfoDlg()
{
    // Rain is started only by SetClimate, which also sets isKnown, so without it there is nothing
    // to stop.
    if (isKnown)
        for (const char16_t* const rain : { kRains[1], kRains[2], kRainOfSides })
            LetRain(rain, false);
}

void CFBattleFieldClimateInfoDlg::OnCreate()
{
    constexpr int32_t kFromRight = 136;
    SetPosition(ui::ScreenSize().width - kFromRight, GetY());
    SetOptionFlag(DLG_OPTION_RENDER3D_BEFORECONTROL, true);
}

void CFBattleFieldClimateInfoDlg::ShowModel(MarkerModel& model, const char* file, Point at)
{
    constexpr float kSize = 5;
    // SetClimate may come again, so the model shown before is taken down before another file is
    // loaded into it.
    model.Hide(*this);
    model.Load(file, kSize);
    model.ShowAt(*this, at);
}

static float FindWind(int32_t direction)
{
    // Codes add up from single directions: 5 is 1 + 4 and its -135 degrees lie midway between
    // theirs. Code 16 is not listed and gets the 0 at the end, midway between 20 and 80.
    constexpr struct
    {
        int32_t code;
        float degrees;
    } kWinds[] = { { 1, 180 }, { 4, -90 }, { 5, -135 }, { 20, -45 }, { 64, 90 }, { 65, 135 }, { 80, 45 } };
    for (const auto& one : kWinds)
        if (one.code == direction)
            return one.degrees * std::numbers::pi_v<float> / 180;
    return 0;
}

void CFBattleFieldClimateInfoDlg::SetClimate(const BFClimate& climate)
{
    static constexpr const char* kArrows[] = { "NGImg\\ARROW_LOWSPEED.nif", "NGImg\\ARROW_MIDDLESPEED.nif",
        "NGImg\\ARROW_HIGHSPEED.nif" };
    static constexpr const char* kCompasses[] = { "NGImg\\COMPASS_LOWSPPED.nif", "NGImg\\COMPASS_MIDDLESPPED.nif",
        "NGImg\\COMPASS_HIGHSPPED.nif" };
    constexpr int32_t kMissions = 2;
    const bool alone = FieldRoom().GetMode() == kMissions;
    // In mode 2 the weather number picks the banner, 1 or 2; in other modes any weather but 0
    // gives the same one.
    for (int32_t i = 1; i < int32_t(std::size(kRains)); i++)
        LetRain(kRains[i], alone && climate.weather == i);
    LetRain(kRainOfSides, !alone && climate.weather != 0);

    // Stronger winds share the last pair of models: wind 5 gives step 2.
    const size_t step = std::min<size_t>(climate.wind, 2);
    ShowModel(compass, kCompasses[step], { 51, 40 });
    ShowModel(arrow, kArrows[step], { 51, 40 });
    ShowModel(sky, climate.weather ? "NGImg\\CLIMATE_CLOUD.nif" : "NGImg\\CLIMATE_SUN.nif", { 56, 35 });
    wind = FindWind(climate.direction);
    isKnown = true;
    Action();
}

// It is told while the field still loads.
void CFBattleFieldClimateInfoDlg::Action()
{
    if (const bool shown = isKnown && GetCurrentWorldIndex() == kBattlefieldWorld; shown != IsVisible())
        SetVisible(shown);
}

void CFBattleFieldClimateInfoDlg::DrawHookBefore(int32_t, int32_t)
{
    const NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    if (world)
        arrow.Turn(wind + world->GetCamera().GetYaw() + std::numbers::pi_v<float>);
}
