/*
 * Draws the small panel of one squad member: portrait, level, gauges and status icons. GetPlace
 * tells a panel which member it stands for, with the hero at place 0. Action drives it: it finds
 * the member, lays the panel out again when his kind, his being alive or the selection has
 * changed, and then refreshes values and icons. The selected panel is large and the others small,
 * so the flag large shapes nearly all the sizes, and widths lets Arrange redraw the gauges without
 * knowing the values.
 */
#include "dialogs/world/CFPannel.h"

#include "client/cltClient.h"
#include "game/char/KZPannelManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltParametaBox.h"
#include "game/char/cltSolInfo.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/UiHost.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

// Pixels of a full gauge on the large panel. The small one takes half of it less one, here 41.
static constexpr int32_t kFullGauge = 84;

const DialogLayout& CFPannel::Layout() const
{
    using D = CFPannel;
    constexpr auto click = When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::ClickLeft>;
    constexpr auto rightClick = When<EVENT_DUI_IMAGESTATIC_RBUTTONUP, &D::ClickRight>;
    static constexpr ControlBinding controls[] = {
        Bind<&D::frame>(2183, u"imagestatic_select", click, rightClick),
        Bind<&D::portrait>(2185, u"imagestatic_portrait", kNoMouse),
        Bind<&D::back>(2187, u"imagestatic_solgagebg", click, rightClick),
        Bind<&D::number>(2186, u"imagestatic_solnum", kNoMouse),
        Bind<&D::gauges>(2188, u"statictext_solgage%d", From(1)),
        Bind<&D::level>(2191, u"statictext_leveltext", kNoMouse),
        Bind<&D::life>(2192, u"statictext_solhpnum", kLineLeft, kNoMouse),
        Bind<&D::mana>(2193, u"statictext_solmpnum", kLineLeft, kNoMouse),
        Bind<&D::gradeIcon>(
            2194, u"imagestatic_statusgrade", kHidden, When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::OpenGradeUp>),
        Bind<&D::repairIcon>(
            2195, u"imagestatic_statusrepair", kHidden, When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::OpenRepair>),
        Bind<&D::bulletIcon>(2196, u"imagestatic_statusbullet", kHidden),
        Unnamed<CDUIImageStatic>(2197, u"imagestatic_statuschange", kHidden),
        Unnamed<CDUIImageStatic>(2198, u"imagestatic_statustransportship", kHidden),
        Bind<&D::semiAutoIcon>(2199, u"imagestatic_statussemiauto", kHidden),
        Bind<&D::fallenMark>(2200, u"statictext_danger", kHidden | kNoMouse),
        Unnamed<CDUIImageStatic>(2201, u"imagestatic_automove", kHidden | kNoMouse),
        Unnamed<CDUIImageStatic>(2202, u"imagestatic_rebirthbg", kHidden | kNoMouse),
        Unnamed<CDUIImageStatic>(2203, u"imagestatic_rebirthturn", kHidden | kNoMouse),
        Unnamed<CDUIImageStatic>(2204, u"imagestatic_onesolbonusexp", kHidden),
        Unnamed<CDUIImageStatic>(2205, u"imagestatic_bgactive", kHidden),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/PannelSmall/DLG_PannelSmall.ddf",
        .dialog = u"dialog_PannelSmall",
        .controls = controls,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFPannel, { 106, 114 });

void CFPannel::OnCreate()
{
    constexpr int32_t step = 41, heroWider = 43, margin = 5, aboveBar = 55;
    frame->SetOptionFlag(OBJ_OPTION_FOCUS_OFF, true);
    const int32_t place = GetPlace();
    // Only the places after the hero are moved on by his extra width: place 0 is shifted by 5,
    // place 2 by 2 * 41 + 43 + 5 = 130.
    SetPosition(
        GetX() + place * step + (place ? heroWider : 0) + margin, ui::ScreenSize().height - GetHeight() - aboveBar);
    // Arrange keeps the bottom edge where it finds it, so the position has to be set before.
    Arrange();
}

void CFPannel::Show()
{
    // Action calls this on each round, so without the second test the panel would come back while
    // the whole interface is hidden.
    if (!IsVisible() && !pclClient->GetDUIManager()->IsAllHidden())
        SetVisible(true);
}

void CFPannel::Hide() { SetVisible(false); }

cltSolInfo* CFPannel::FindMember() const
{
    const cltPersonInfoManager* const persons = pclClient->GetPersonInfoManager();
    return persons ? persons->GetSolInfo(1, GetPlace()) : nullptr;
}

// --- Clicks ---

bool CFPannel::IsSelected() const
{
    const KZPannelManager* const squad = pclClient->GetSquadSelection();
    return squad && squad->GetSelected() == GetPlace();
}

// False when there is no squad selection or when it refuses the place.
bool CFPannel::Select()
{
    KZPannelManager* const squad = pclClient->GetSquadSelection();
    return squad && squad->Select(uint8_t(GetPlace()));
}

// The click selects first. If the member has fallen and the player's character is not in battle,
// the same click also tries to revive him.
void CFPannel::ClickLeft()
{
    if (!IsSelected())
        Select();
    const cltCharClient* const self = FindCharacter(1);
    const cltSolInfo* const member = FindMember();
    if (self && !self->IsInBattle() && member && member->GetLife() < 1)
        TryRevive();
}

void CFPannel::ClickRight()
{
    // A true result also proves that the squad selection exists, so it can be used here without a
    // null check.
    if (Select())
        pclClient->GetSquadSelection()->RefreshDialogs(GetPlace());
}

// Selects the member even in battle, though the window opens only outside it. The hero at place 0
// has a window of his own.
void CFPannel::OpenGradeUp()
{
    constexpr int32_t mercenaryGrade = 191, heroGrade = 657;
    Select();
    if (const cltCharClient* const self = FindCharacter(1); self && !self->IsInBattle())
        pclClient->OpenDialog(GetPlace() ? mercenaryGrade : heroGrade, GetPlace());
}

void CFPannel::OpenRepair()
{
    constexpr int32_t repair = 125;
    Select();
    if (CDialogInterface* const dialog = pclClient->GetOrOpenDialog(repair))
        dialog->Show();
}

// --- Each frame: the squad's manager calls it ---

void CFPannel::Action()
{
    constexpr int32_t kinds = 8000;
    // Outside the game, or without a character or member, the panel is left just as it is.
    cltSolInfo* const member = pclClient->IsInGame() && FindCharacter(1) ? FindMember() : nullptr;
    if (!member)
        return;
    const int32_t kind = member->GetKind();
    // Valid kinds run from 1 to 7999; with another one the panel is hidden.
    if (kind < 1 || kind >= kinds)
        return Hide();
    const bool alive = member->GetLife() > 0;
    // The sign carries whether he lives: kind 120 is 120 alive and -120 fallen, so a death or a
    // revival counts as a change just like a new kind.
    const int32_t look = alive ? kind : -kind;
    if (look != shownKind || IsSelected() != large)
    {
        shownKind = look;
        // Has to be set before Arrange, which takes its sizes from it.
        large = IsSelected();
        Arrange();
        SetCharPortrait(portrait, kind, alive);
    }
    Show();
    ShowValues(*member);
    ShowIcons(*member);
}

void CFPannel::ShowValues(cltSolInfo& member)
{
    // Works out the maxima and the experience bounds from the member. If that fails, the panel
    // keeps its former values.
    cltParametaBox values;
    values.Set(&member);
    if (!values.Action())
        return;
    if (member.GetLevel() > 0)
        level->SetText(InterfaceText(4379).With(u"$level", member.GetLevel()));
    SetGauge(kLife, member.GetLife(), values.maxLife);
    SetGauge(kMana, member.GetMana(), values.maxMana);
    const bool alive = member.GetLife() > 0;
    // A fallen member gets empty texts instead of a 0.
    life->SetText(alive ? Format(u"%d", member.GetLife()) : u"");
    mana->SetText(alive ? Format(u"%d", member.GetMana()) : u"");
    ShowExperience(member, values.GetLevelExp(), values.GetNextLevelExp());
}

// With a base of 1000, a next of 3000 and 1500 points, 500 of 2000 make 25 percent, and the gauge
// gets 2500 of 10,000. The range is at least 1, so nothing is divided by zero, and a next of 0 or
// less counts as full.
void CFPannel::ShowExperience(const cltSolInfo& member, int64_t base, int64_t next)
{
    const int64_t range = std::max<int64_t>(next - base, 1), progress = std::max<int64_t>(member.GetExp() - base, 0);
    const double percent = next > 0 ? std::min(100.0 * double(progress) / double(range), 100.0) : 100;
    SetGauge(kExperience, int64_t(percent * 100), 10'000);
    back->SetToolTipText(InterfaceText(4174).WithValues(percent) + u"%");
}

// --- Looks ---

void CFPannel::SetGauge(Gauge gauge, int64_t value, int64_t most)
{
    // At least 1, both for the division below and because clamp needs an upper bound that is not
    // below 0.
    most = std::max<int64_t>(most, 1);
    // 50 of 200 gives 50 * 84 / 200 = 21. A value beyond the maximum stops at 84.
    const int32_t width = int32_t(std::clamp<int64_t>(value, 0, most) * kFullGauge / most);
    // The width is remembered in the large measure, whatever the panel's size, and the control is
    // touched only when it changes. On the small panel 21 becomes 21 / 2 - 1 = 9; an empty gauge
    // keeps one pixel.
    if (std::exchange(widths[gauge], width) != width)
        gauges[gauge]->SetWidth(std::max(large ? width : width / 2 - 1, 1));
}

void CFPannel::Arrange()
{
    const int32_t width = large ? 92 : 47, height = large ? 116 : 61;
    // Read before the resize, so that the panel grows upwards: with the bottom at 700 the top
    // moves from 639 when small to 584 when large.
    const int32_t bottom = GetY() + GetHeight();
    SetLocationAndSize(GetX(), bottom - height, width, height);
    frame->SetVisible(large);
    frame->SetLocationAndSize(0, 0, width, height);

    const Size backSize = large ? Size{ 91, 58 } : Size{ 45, 48 };
    // Flush with the right edge: (1, 69) on the large panel and (2, 31) on the small one. The
    // number, level, mana and life are placed from this point.
    const Point at{ width - backSize.width, height - (large ? 47 : 30) };
    back->SetTexture(large ? u"DUI/Image/image_91x58_Main_Character_Select_000.tga"
                           : u"DUI/Image/image_45x48_Main_Character_000.tga");
    back->SetTextureRect({ 0, 0, backSize.width, backSize.height });
    back->SetLocationAndSize(at.x, at.y, backSize.width, backSize.height);

    const int32_t digit = large ? 16 : 13;
    number->SetTexture(large ? u"DUI/Image/image_16x16_Main_Character_Slot_NumberL_00.tga"
                             : u"DUI/Image/image_13x13_Main_Character_Slot_NumberS_00.tga");
    // The digits lie side by side in one picture: place 3 on the small panel takes the columns
    // from 39 to 52.
    number->SetTextureRect({ GetPlace() * digit, 0, (GetPlace() + 1) * digit, digit });
    number->SetLocationAndSize(at.x + (large ? 2 : 1), at.y + (large ? 2 : 1), digit, digit);

    level->SetTextPrintOption(kLineRight);
    level->SetLocation(large ? at.x + 35 : at.x - 3, at.y + backSize.height - (large ? 31 : 38));
    // The gauges hang below the level text, so it has to be placed before them.
    const int32_t levelBottom = level->GetY() + level->GetHeight();
    // The first row is for the small panel and the second for the large one, as large serves as
    // the index.
    constexpr int32_t steps[2][kGauges] = { { 1, 6, 10 }, { 1, 6, 11 } };
    for (size_t i = 0; i < kGauges; i++)
    {
        // The same shrinking as in SetGauge, which does not touch a gauge whose value has stayed
        // the same; the two must agree.
        gauges[i]->SetLocationAndSize(at.x + (large ? 3 : 2), levelBottom + steps[large][i],
            std::max(large ? widths[i] : widths[i] / 2 - 1, 1), large ? 4 : 3);
    }
    for (CDUIStatic* const text : { life, mana })
        text->SetVisible(large);
    // Mana comes first, because life is placed above it by its position.
    mana->SetLocation(at.x + 1, level->GetY() + 2);
    life->SetLocation(at.x + 1, mana->GetY() - mana->GetHeight() + 4);
    portrait->SetLocationAndSize(
        width - (large ? 78 : 39), large ? 23 : level->GetHeight() - 15, large ? 73 : 35, large ? 89 : 42);
    fallenMark->SetLocationAndSize(0, 0, width, height);
    // Comes last, since it measures from the back picture and the level text.
    ArrangeIcons();
}

// From the gauges upwards.
void CFPannel::ArrangeIcons()
{
    const int32_t x = back->GetX() + back->GetWidth() - semiAutoIcon->GetWidth() - (large ? 3 : 2);
    int32_t y = level->GetY() - semiAutoIcon->GetHeight() - 6;
    // A hidden icon takes no room, so the next visible one moves down into its place. With icons
    // 16 high and a start at 40, the second one stands at 23.
    for (CDUIImageStatic* const icon : { semiAutoIcon, bulletIcon, repairIcon, gradeIcon })
        if (icon->GetVisible())
        {
            icon->SetLocation(x, y);
            y -= icon->GetHeight() + 1;
        }
}

void CFPannel::ShowIcons(const cltSolInfo& member)
{
    fallenMark->SetVisible(member.GetLife() < 1);
    // The hero at place 0 does not get this mark.
    semiAutoIcon->SetVisible(GetPlace() > 0 && member.GetSemiAuto());
    // Runs after the marks are switched, because it gives room only to visible icons.
    ArrangeIcons();
}
