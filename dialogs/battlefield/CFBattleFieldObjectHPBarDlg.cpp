/*
 * Shows name and life of one building as a bar laid over it on the screen. SetObject picks the
 * building by team and number, notes the time and calls Refresh, which fills in the text and bar.
 * Action then keeps the window on the building and hides it once SetObject has not been called for
 * 100 clock units. Only team and number are kept, so the building is looked up afresh each time
 * and may disappear in between.
 */
#include "dialogs/battlefield/CFBattleFieldObjectHPBarDlg.h"

#include "game/battlefield/cltBFOBJUnitClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/cltClient.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFBattleFieldObjectHPBarDlg::Layout() const
{
    using D = CFBattleFieldObjectHPBarDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::name>(9924, u"statictext_hp", kLineCentre, kNoMouse),
        Unnamed<CDUIImageStatic>(9925, u"imagestatic_hpbg", kNoMouse),
        Bind<&D::bar>(9926, u"imagestatic_hp", kNoMouse),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/BattleField/BattleFieldObjectHPBarDlg/DLG_BattleFieldObjectHPBar.ddf",
        .dialog = u"dialog_battlefieldobjecthpbar",
        .controls = controls,
        .actionMs = 1, // every frame
        .hidden = true,
        .until = Moment::FightOver
    };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldObjectHPBarDlg, CFBattleFieldObjectHPBarDlg::kId);

void CFBattleFieldObjectHPBarDlg::OnCreate()
{
    // Refresh shortens the bar, so its full length has to be read first.
    fullWidth = bar->GetWidth();
    SetOptionFlag(DLG_OPTION_MSG_OFF, true);
}

// Calling this again for the same building is what keeps the bar up, as each call restarts the
// time that Action measures.
void CFBattleFieldObjectHPBarDlg::SetObject(int32_t newTeam, int32_t newNumber)
{
    team = newTeam;
    number = newNumber;
    shownAt = pclLogic->GetClock();
    Refresh();
}

void CFBattleFieldObjectHPBarDlg::Refresh()
{
    constexpr Color kOwnColour = 0xFFFFFFFF, kOtherColour = 0xFFFF0000;
    constexpr int32_t kLifeText = 37, kText = 6339;
    const cltBattleFieldRoomInfoClient& room = FieldRoom();
    const cltBFOBJUnit* const object = room.GetObject(team, number);
    // A building that is gone or has no life left hides the window. The return below also keeps
    // the rest from using a null object.
    SetVisible(object && object->GetHp() > 0);
    if (!IsVisible())
        return;
    const bool own = team == room.GetOwnTeam();
    const std::u16string life = TextMgrText(kLifeText).With(u"$curHP", object->GetHp(), u"$MaxHP", object->GetMaxHp());
    name->SetText(TextMgrText(kText).With(u"name", object->GetInfo()->name, u"HP", life));
    name->SetTextColor(own ? kOwnColour : kOtherColour);
    bar->SetTexture(own ? u"DUI/Image/BFHP_200X7_BAR.TGA" : u"DUI/Image/BFHP_200X7_BAR_RED.TGA");
    // The product is taken in 64 bits, because 30,000,000 life times a width of 200 would overflow
    // 32. With 750 of 1000 life and a width of 200, the bar is 150 long.
    bar->SetWidth(int32_t(int64_t(object->GetHp()) * fullWidth / std::max(object->GetMaxHp(), 1)));
}

void CFBattleFieldObjectHPBarDlg::Action()
{
    constexpr uint32_t kStays = 100;
    const auto* const object = static_cast<const cltBFOBJUnitClient*>(FieldRoom().GetObject(team, number));
    // The subtraction is unsigned, so the elapsed time stays right even when the clock wraps
    // around.
    if (pclLogic->GetClock() - shownAt >= kStays || !object || object->GetHp() < 1)
        return Hide();
    if (const std::optional<Point> middle = object->FindOnScreen())
        SetPosition(middle->x - GetWidth() / 2, middle->y - GetHeight() / 2);
    else
        SetPosition(-GetWidth(), -GetHeight());
}
