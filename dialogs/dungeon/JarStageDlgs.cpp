// What accompanies a fight in the jar: its stage, the turns, and a notice when somebody takes the lead.
#include "core/WindowIds.h"
#include "dialogs/dungeon/FJarRefreshRankdPopupDlg.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/dungeon/cltJarManagerClient.h"
#include "game/world/cltServerList.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"

#include <algorithm>

// Null when the manager knows no area for the chosen id, so callers test it before they read the
// title.
static const JarArea* ChosenArea()
{
    const cltJarManagerClient& jar = pclClient->GetJar();
    return jar.FindArea(jar.GetAreaId());
}

// --- The stage -------------------------------------------------------------------------------------------------------

class FJarStageInfoDlg : public CDialogInterface
{
public:
    const DialogLayout& Layout() const override;
    void Refresh() override;

private:
    CDUIColorStatic *area, *stage, *limit, *perfect, *exp, *prize;
    std::array<CDUIColorStatic*, 4> doubled; // "x2" beside both rewards, while the fight is quick enough
    CDUIListView* icon;
};

const DialogLayout& FJarStageInfoDlg::Layout() const
{
    using D = FJarStageInfoDlg;
    // Refresh relies on this order: even places get the "X" and odd ones the "2". A new mark has
    // to keep the pairs together.
    static constexpr const char16_t* marks[] = { u"Exp1", u"Exp2", u"Reward1", u"Reward2" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(10, u"imagestatic_RewardExp", kNoMouse),
        Bind<&D::area>(11, u"colorstatic_AreaTitle"),
        Bind<&D::stage>(12, u"colorstatic_Stage"),
        Bind<&D::limit>(13, u"colorstatic_LimitTurn"),
        Bind<&D::perfect>(14, u"colorstatic_PerfectTurn"),
        Unnamed<CDUIColorStatic>(15, u"colorstatic_Reward"),
        Bind<&D::exp>(16, u"colorstatic_RewardExp"),
        Bind<&D::prize>(17, u"colorstatic_RewardItem"),
        Bind<&D::icon>(18, u"listview_RewardItem"),
        Bind<&D::doubled>(19, u"colorstatic_PerfectTurn%s", Each{ marks }),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FJarDlg/DLG_JarStageInfo.ddf",
        .dialog = u"dialog_StageInfo",
        .controls = controls,
        .whole = true };
    return layout;
}
REGISTER_DIALOG(FJarStageInfoDlg, kJarStageInfoWindow);

// Writes the whole window from the manager's current stage and turn count. It keeps no state, so
// it has to be called again after either changes for the "x2" to appear or vanish in time.
void FJarStageInfoDlg::Refresh()
{
    const JarArea* const where = ChosenArea();
    // Without an area nothing is touched, not even the parts that do not depend on it.
    if (!where)
        return;
    const JarStage& now = pclClient->GetJar().GetStageInfo();
    cltItem item;
    item.SetNew(now.item);
    // The count is limited for the item made here, which only feeds the name and the icon.
    ClampToTenThousand(item, now.itemCount);
    area->SetText(InterfaceText(where->titleText).Get());
    // Stages count from 0, so the first one is shown as 1.
    stage->SetText(InterfaceText(6992).WithValues(now.stage + 1));
    limit->SetText(InterfaceText(6993).WithValues(now.turnLimit));
    perfect->SetText(InterfaceText(6994).WithValues(now.perfectTurns));
    exp->SetText(InterfaceText(6995).WithValues(now.exp));
    const std::u16string& name = ItemName(item);
    prize->SetText(name);
    icon->RemoveAllItems();
    // The slot has been emptied just before, so an item without info leaves it empty instead of
    // showing the last stage's prize.
    if (FindItemInfo({ now.item }))
        SetItemInfoToListView(icon, &item);
    for (size_t i = 0; i < doubled.size(); i++)
    {
        doubled[i]->SetText(i % 2 ? u"2" : u"X");
        // The turn that reaches the limit still counts: with 10 perfect turns the marks are seen
        // at 10 used turns and gone at 11. All four appear and vanish together.
        doubled[i]->SetVisible(now.perfectTurns >= pclClient->GetJar().GetUsedTurns());
    }
}

// --- The turns -------------------------------------------------------------------------------------------------------

class FJarTurnInfoDlg : public CDialogInterface
{
public:
    const DialogLayout& Layout() const override;
    void Refresh() override;

private:
    void OnCreate() override;

    CDUIColorStatic *used, *left;
};

const DialogLayout& FJarTurnInfoDlg::Layout() const
{
    using D = FJarTurnInfoDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::used>(10, u"colorstatic_UseTurn"),
        Bind<&D::left>(11, u"colorstatic_RemainingTurn"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FJarDlg/DLG_JarTurnInfo.ddf",
        .dialog = u"dialog_TurnInfo",
        .controls = controls,
        .whole = true };
    return layout;
}
REGISTER_DIALOG(FJarTurnInfoDlg, kJarTurnInfoWindow);

// Centres the window across the screen and keeps its height from the layout: a width of 300 on a
// screen of 1280 gives x = 490.
void FJarTurnInfoDlg::OnCreate() { SetPosition((pclClient->GetScreenWidth() - GetWidth()) / 2, GetY()); }

void FJarTurnInfoDlg::Refresh()
{
    const cltJarManagerClient& jar = pclClient->GetJar();
    used->SetText(Words(u"사용 턴 카운트 : %d").WithValues(jar.GetUsedTurns()));
    // Subtracts in 64 bits, so the result can fall below 0 without wrapping and is then shown as
    // 0: with a limit of 20, 23 used turns leave 0, not -3.
    left->SetText(Words(u"남은 턴 카운트 : %d")
                      .WithValues(std::max<int64_t>(int64_t(jar.GetStageInfo().turnLimit) - jar.GetUsedTurns(), 0)));
}

// --- Somebody leads --------------------------------------------------------------------------------------------------

const DialogLayout& FJarRefreshRankdPopupDlg::Layout() const
{
    using D = FJarRefreshRankdPopupDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::area>(10, u"colorstatic_Area"),
        Bind<&D::notice>(11, u"colorstatic_RemainingTurn"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FJarDlg/DLG_JarRankPopup.ddf",
        .dialog = u"dialog_RankPopup",
        .controls = controls,
        .actionMs = 100,
        .whole = true };
    return layout;
}
REGISTER_DIALOG(FJarRefreshRankdPopupDlg, FJarRefreshRankdPopupDlg::kId);

// Fills the popup for a new leader and starts its time. The area is not passed in; it is the one
// chosen in the manager at this moment.
void FJarRefreshRankdPopupDlg::ShowNotice(int32_t server, std::u16string_view name, int32_t rank)
{
    WorldRecord world;
    // Set before the server is looked up, so the popup closes in time even when the server is
    // unknown and the texts stay as they were.
    shownAt = pclClient->GetClock();
    if (!pclClient->GetServerList().FindServer(server, world))
        return;
    notice->SetText(MessageBoxText(1528).WithValues(world.name, name, rank));
    // With no area found, the notice still appears, under the title set before.
    if (const JarArea* const where = ChosenArea())
        area->SetText(InterfaceText(where->titleText).Get());
}

// Runs on the window's 100 ms beat, so the popup closes at the first beat after more than 3000 ms;
// at exactly 3000 it still stays.
void FJarRefreshRankdPopupDlg::Action()
{
    constexpr uint32_t lasts = 3000;
    if (pclClient->GetClock() - shownAt > lasts)
        CloseDialog();
}
