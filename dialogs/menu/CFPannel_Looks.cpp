// What a squad member's card shows, and where.
#include "dialogs/menu/CFPannel.h"
#include "engine/render/ModelLoading.h"
#include "game/battle/CMagicMgr.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/char/KindIndexHash.h"
#include "game/char/LevelTables.h"
#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltParametaBox.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/AttackWords.h"
#include "game/common/ClassTypes.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/item/cltItemTypeInfo.h"
#include "game/item/cltPItemInfo.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

#include <algorithm>

// Width in pixels of a full bar on a large card, and the unit of widths on a card of either size.
static constexpr int32_t kFullGauge = 84;

// --- Values ---

void CFPannel::ShowValues(cltSolInfo& member)
{
    // If Action fails, the function returns before it touches any control, so the card keeps what
    // it showed before.
    cltParametaBox values;
    values.Set(&member);
    if (!values.Action())
        return;
    // A level of 0 leaves the old text standing.
    if (member.GetLevel() > 0)
        level->SetText(texts::LevelNamed.With(u"$level", member.GetLevel()));
    // In a battle the fighter's own numbers overrule the record, the maxima included. Taking a
    // current value from one source and its maximum from the other would give a wrong share of the
    // bar.
    const cltBFCharClient* const fighter = FindFighter();
    const int32_t nowLife = fighter ? fighter->GetLife() : member.GetLife();
    const int32_t nowMana = fighter ? fighter->GetMana() : member.GetMana();
    const int32_t mostLife = fighter ? fighter->GetMaxLife() : values.maxLife;
    SetGauge(kLife, nowLife, mostLife);
    SetGauge(kMana, nowMana, fighter ? fighter->GetMaxMana() : values.maxMana);
    // Both texts hang on life: at 0 or below the mana number goes too, even if there is mana left.
    life->SetText(nowLife > 0 ? Format(u"%d", nowLife) : u"");
    mana->SetText(nowLife > 0 ? Format(u"%d", nowMana) : u"");
    ShowExperience(member, values.GetLevelExp(), values.GetNextLevelExp());
    ShowDanger(nowLife, mostLife, fighter);
}

// The share of the way from this level's threshold to the next. With base 1000, next 3000 and 1500
// gained, progress is 500 of 2000, so 25 percent, and the bar gets 2500 * 84 / 10000 = 21 pixels.
// A next of 0 or less counts as complete. The range is at least 1, so equal thresholds cannot
// divide by zero, and experience below base counts as none.
void CFPannel::ShowExperience(const cltSolInfo& member, int64_t base, int64_t next)
{
    const double range = std::max(double(next) - double(base), 1.0);
    const double progress = std::max(double(member.GetExp()) - double(base), 0.0);
    const double percent = next > 0 ? std::min(100 * progress / range, 100.0) : 100;
    // Passed in hundredths of a percent, so that the bar keeps two decimals which whole percents
    // would lose.
    SetGauge(kExperience, int64_t(percent * 100), 10'000);
    back->SetToolTipText(InterfaceText(4174).WithValues(percent) + u"%");
}

// Turns a value into 0 to 84 pixels, rounding down: 50 of 200 gives 21. Negative values count as
// empty, values above max as full. Raising max to at least 1 keeps the clamp's bounds in order and
// the division defined.
void CFPannel::SetGauge(Gauge gauge, int64_t value, int64_t max)
{
    max = std::max<int64_t>(max, 1);
    const int32_t width = int32_t(std::clamp<int64_t>(value, 0, max) * kFullGauge / max);
    // The new width is stored in any case, but the bar is fitted only when it differs. A change of
    // card size does not alter widths, which is why Arrange calls FitGauge itself.
    if (std::exchange(widths[gauge], width) != width)
        FitGauge(gauge);
}

// What is missing of a bar is missing of its picture, too.
void CFPannel::FitGauge(size_t gauge)
{
    CDUIStatic& bar = *gauges[gauge];
    const int32_t width = widths[gauge];
    const Rect picture = bar.GetTextureRect();
    // Only the right edge of the picture moves, so cutting again and again does no harm. The cut
    // is measured in large-card pixels on both sizes and is never narrower than 1.
    bar.SetTextureRect({ picture.left, picture.top, picture.left + std::max(width, 1), picture.bottom });
    // A small card gives a full bar 84 / 2 - 1 = 41 pixels, and a stored width of 21 becomes 9. An
    // empty bar still keeps 1 pixel.
    bar.SetWidth(std::max(large ? width : width / 2 - 1, 1));
}

// Who has fallen stays marked; whose life has sunk to a third is pointed out for a moment.
void CFPannel::ShowDanger(int32_t now, int32_t max, const cltBFCharClient* fighter)
{
    // The values are column numbers in the mark's picture, so their order must follow the picture.
    enum Cell
    {
        kDanger,
        kFallen,
        kCanRevive,
    };
    constexpr int32_t width = 141, height = 99;
    // Six phases of 300 clock units, with the mark shown in phases 0, 2 and 4: it is gone for good
    // from 1500 units after the start.
    constexpr uint32_t blink = 300, blinks = 6;
    const auto show = [&](Cell cell)
    {
        dangerMark->SetTextureRect({ cell * width, 0, (cell + 1) * width, height });
        dangerMark->SetVisible(true);
    };
    const cltCharClient* const self = FindOwnChar();
    // A dead fighter is judged by his remaining death turns alone: 2 or more give kCanRevive, 1 or
    // fewer kFallen. This return and the next leave inDanger and dangerStart as they were.
    if (fighter && fighter->IsDead())
        return show(fighter->GetDeathTurns() > 1 ? kCanRevive : kFallen);
    // Without life, but not reported dead by a fighter: kCanRevive needs a place other than 0 and
    // the player's own character out of battle.
    if (now < 1)
        return show(GetPlace() && self && !self->IsInBattle() ? kCanRevive : kFallen);
    // Whole-number division: with a maximum of 100, 33 is low and 34 is not.
    const bool isLow = now <= max / 3;
    // The exchange runs only when life is low, so the clock starts once, on the way down. Later
    // calls find inDanger set and let the blinking run out.
    if (isLow && !std::exchange(inDanger, isLow))
        dangerStart = ui::Clock();
    // Clears the mark of danger once life is above a third, so that the next fall blinks anew.
    inDanger = isLow;
    // No timer is kept: each call works out the phase from dangerStart, so the blinking moves on
    // only as this function is called again.
    const uint32_t phase = (ui::Clock() - dangerStart) / blink;
    if (isLow && phase < blinks && phase % 2 == 0)
        show(kDanger);
    else
        dangerMark->SetVisible(false);
}

// --- What he lacks, and what he may become ---

namespace
{
    // One row of conditions: the class keyword, the lowest grade and level that qualify, and the
    // number of the message that explains the change.
    struct ClassChange
    {
        const char16_t* keyword;
        int32_t grade, level, text;
    };
    // The first row that fits wins. A lowest level of 0 means that grade and class alone decide.
    constexpr ClassChange kClassChanges[] = {
        { u"CLS1_ARTHUR", 6, 140, 1514 },
        { u"CLS_ARCHER", 4, 0, 976 },
        { u"CLS_AXEMAN", 4, 0, 975 },
    };
}

// The result points into the static table, so it stays valid and nobody frees it. It is null when
// the member has no kind or no row fits.
static const ClassChange* FindClassChange(const cltSolInfo& member)
{
    const cltKindInfo* const kind = member.GetKindInfo();
    if (!kind)
        return nullptr;
    const auto* const found = std::ranges::find_if(kClassChanges,
        [&](const ClassChange& change)
        {
            return kind->GetGradeInfo().grade >= change.grade && member.GetLevel() >= change.level &&
                   IsOfClass(kind, change.keyword);
        });
    return found == std::end(kClassChanges) ? nullptr : found;
}

// Asks the same function that decides whether changeIcon shows, so icon and message agree. The
// member is looked up anew, and nothing appears if he is gone or no longer fits.
void CFPannel::ExplainClassChange()
{
    const cltSolInfo* const member = FindMember();
    if (const ClassChange* const change = member ? FindClassChange(*member) : nullptr)
        pclClient->ShowNotifyMsg(GetText_MessageBox(974), GetText_MessageBox(change->text));
}

// On a battlefield, that is with an index of 0 or more, nobody can rise. Place 0 is decided by the
// player's own character and ignores member; the other places need a next grade, a member who is
// not rented, and the master's consent through CanUseSkill.
static bool CanRise(const cltSolInfo& member, int32_t place)
{
    const cltCharClient* const self = FindOwnChar();
    if (!self || self->GetBattlefieldIndex() >= 0)
        return false;
    if (!place)
        return self->GetEvolvedKind() > 0;
    const cltKindInfo* const kind = member.GetKindInfo();
    const cltPersonInfoChild* const person = FindOwnPerson();
    return kind && person && kind->HasNextGrade() && !IsRented(member) && member.CanUseSkill({}, &person->GetMaster());
}

// Pictures of one kind stand in a sheet of cells.
static void ShowCell(CDUIImageStatic& icon, bool on, int32_t column, int32_t row)
{
    // Cells are 13 pixels square: column 1, row 2 is the rectangle 13, 26, 26, 39. A hidden icon
    // keeps its last picture.
    constexpr int32_t size = 13;
    icon.SetVisible(on);
    if (on)
        icon.SetTextureRect({ column * size, row * size, (column + 1) * size, (row + 1) * size });
}

// Then he fires nothing.
static bool IsOneWithLightning(const cltSolInfo& member)
{
    // Each missing link makes the next pointer null, so a record without a lightning kind, a
    // weapon other than a whip or an absent attribute all end in false. Otherwise the kind he is
    // shown as must equal the kind that the magic names for his grade and member type.
    const int32_t shownAs = member.GetRecord().lightningKind;
    const cltKindInfo* const kind = shownAs > 0 ? member.GetKindInfo() : nullptr;
    const MagicAttribute* const lightning = kind && kind->GetWeaponType() == WeaponType::Whip
                                                ? pclClient->GetMagicManager().GetAttribute(
                                                      kLightningMagic, member.GetGrade(), member.GetRecord().memberType)
                                                : nullptr;
    return lightning && lightning->kind == shownAs;
}

void CFPannel::ShowAmmunition(const cltSolInfo& member)
{
    constexpr int32_t secondHand = 1, ammunition = 2, few = 50;
    const cltItem* const loaded = member.GetItemInfo()->GetRecord(secondHand);
    // An empty slot may be a null record or one whose unique is 0; both leave type null.
    const cltItemTypeInfo* const type =
        loaded && loaded->unique > 0
            ? pclLogic->GetItemManager().GetItemType(pclLogic->GetItemManager().GetItemTypeIndex(loaded->unique))
            : nullptr;
    // A non-null type proves that loaded is there, and a non-null info proves both for the
    // conditions below.
    const cltItemInfo* const info = type ? FindItemInfo(*loaded) : nullptr;
    const bool isLow = info && !info->HasFlag(ItemFlag::Timed) && type->GetGroup() == ammunition &&
                       loaded->count < few && !IsKestroWhipKind(member.GetKind()) && !IsOneWithLightning(member);
    // Row 0 while some are left, row 1 at none: 30 left shows row 0. The test of isLow comes first
    // because loaded may be null.
    ShowCell(*bulletIcon, isLow, 1, isLow && loaded->count ? 0 : 1);
    if (isLow)
        bulletIcon->SetToolTipText(InterfaceText(3200).With(u"$num", loaded->count));
}

void CFPannel::ShowIcons(const cltSolInfo& member)
{
    constexpr int32_t worn = 10, bonusBuff = 66;
    constexpr CharFlag marksActive = cltCharStatus::Battleground;
    const cltPItemInfo& items = *member.GetItemInfo();
    const cltCharClient* const self = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();

    semiAutoIcon->SetVisible(GetPlace() > 0 && member.GetSemiAuto());
    // Two thresholds, 10 and 0, give two pictures: merely worn is column 0, row 1, and broken is
    // column 1, row 2.
    const bool broken = items.HasWornBelowDurability(0);
    ShowCell(*repairIcon, items.HasWornBelowDurability(worn), broken, broken ? 2 : 1);
    ShowAmmunition(member);
    gradeIcon->SetVisible(CanRise(member, GetPlace()));
    changeIcon->SetVisible(GetPlace() > 0 && FindClassChange(member));
    // The bonus belongs to one place at a time, so at most the card at that place shows it.
    bonusIcon->SetVisible(self && person && person->HasBuff(bonusBuff) && self->GetBonusExpPlace() == GetPlace());
    active->SetVisible(self && self->GetStatus().Test(marksActive) && member.GetTakePart());
    // Must follow all the visibility changes above, since hidden icons are given no room.
    ArrangeIcons();
}

// --- Places ---

void CFPannel::Arrange()
{
    const int32_t width = large ? 92 : 47, height = large ? 116 : 61;
    // The lower edge stays where it is and the card grows upwards: with y 500 and height 61 the
    // bottom is 561, so a large card starts at y 445.
    const int32_t bottom = GetY() + GetHeight();
    SetLocationAndSize(GetX(), bottom - height, width, height);
    frame->SetVisible(large);
    frame->SetLocationAndSize(0, 0, width, height);

    const Size backSize = large ? Size{ 91, 58 } : Size{ 45, 48 };
    // Flush with the right edge: (1, 69) on a large card, (2, 31) on a small one. The level,
    // gauges, number and values below are placed from this point.
    const Point at{ width - backSize.width, height - (large ? 47 : 30) };
    back->SetTexture(large ? u"DUI/Image/image_91x58_Main_Character_Select_000.tga"
                           : u"DUI/Image/image_45x48_Main_Character_000.tga");
    back->SetTextureRect({ 0, 0, backSize.width, backSize.height });
    back->SetLocationAndSize(at.x, at.y, backSize.width, backSize.height);

    level->SetTextPrintOption(kLineRight);
    level->SetLocation(large ? at.x + 35 : at.x - 3, at.y + backSize.height - (large ? 31 : 38));
    const int32_t levelBottom = level->GetY() + level->GetHeight();
    // Distances of the bars from the bottom of the level text, the row for the small card first
    // because large serves as the index.
    constexpr int32_t steps[2][kGauges] = { { 1, 6, 10 }, { 1, 6, 11 } };
    for (size_t i = 0; i < kGauges; i++)
    {
        gauges[i]->SetLocationAndSize(
            at.x + (large ? 3 : 2), levelBottom + steps[large][i], gauges[i]->GetWidth(), large ? 4 : 3);
        // The call above keeps the old width; this one sets the width that suits the new card
        // size.
        FitGauge(i);
    }

    // The short key counts from 1 and the picture's columns from 0. Key 3 on a large card shows
    // the pixels from 32 to 48; a result of 0 becomes -1 and hides the number.
    const int32_t digit = large ? 16 : 13, key = pclClient->FindShortKeyOfSlot(GetPlace()) - 1;
    number->SetTexture(large ? u"DUI/Image/image_16x16_Main_Character_Slot_NumberL_00.tga"
                             : u"DUI/Image/image_13x13_Main_Character_Slot_NumberS_00.tga");
    number->SetVisible(key >= 0);
    number->SetTextureRect({ key * digit, 0, (key + 1) * digit, digit });
    number->SetLocationAndSize(at.x + (large ? 2 : 1), large ? at.y + 2 : level->GetY() - digit + 5, digit, digit);

    for (CDUIStatic* const text : { life, mana })
        text->SetVisible(large);
    // Mana comes before life, whose position is worked out from it.
    mana->SetLocation(at.x + 1, level->GetY() + 2);
    life->SetLocation(at.x + 1, mana->GetY() - mana->GetHeight() + 4);
    portrait->SetLocationAndSize(
        width - (large ? 78 : 39), large ? 23 : level->GetHeight() - 15, large ? 73 : 35, large ? 89 : 42);
    const int32_t below = repairIcon->GetHeight();
    dangerMark->SetLocationAndSize(0, below, width, height - below - (large ? 0 : 3));
    active->SetLocation(large ? 82 : 24, large ? 61 : 23);
    // These three come last: icons hang on the back picture and the level text, and the model on
    // the portrait's position.
    ArrangeIcons();
    ArrangeBattlefieldMarks();
    PlacePortraitModel();
}

void CFPannel::ShowPortraitModel(bool on)
{
    // Small first, big second, so that large can serve as the index into portraitModels.
    static constexpr const char* files[] = { "NGImg\\SolPortrait\\TBS_PORTRAIT_SMALL.nif",
        "NGImg\\SolPortrait\\TBS_PORTRAIT_BIG.nif" };
    if (on == showsModel)
        return;
    showsModel = on;
    for (size_t i = 0; i < std::size(files); i++)
    {
        // Loaded when first shown and kept when hidden, so showing it again reads no file unless
        // the earlier load gave nothing.
        if (on && !portraitModels[i])
            portraitModels[i] = LoadNif(files[i]);
        // Both are taken off first. PlacePortraitModel then attaches the one for the present size,
        // or returns at once when the model is switched off.
        Detach3DObject(portraitModels[i]);
    }
    PlacePortraitModel();
}

void CFPannel::PlacePortraitModel()
{
    NiAVObject* const model = showsModel ? portraitModels[large].Get() : nullptr;
    if (!model)
        return;
    const Point middle = large ? Point{ 35, 52 } : Point{ 16, 24 };
    // After a change of size the other model may still be attached, and both would be seen.
    Detach3DObject(portraitModels[!large]);
    Attach3DObject(model);
    model->SetScale(large ? 4.7f : 2.4f);
    SetNodePosition(model, portrait->GetX() + middle.x, portrait->GetY() + middle.y);
}

// From the gauges upwards; a small card has no room for more than four, and the rest goes to their left.
void CFPannel::ArrangeIcons()
{
    constexpr int32_t column = 4;
    int32_t x = back->GetX() + back->GetWidth() - semiAutoIcon->GetWidth() - (large ? 3 : 2);
    int32_t y = level->GetY() - semiAutoIcon->GetHeight() - 6, count = 0;
    for (CDUIImageStatic* const icon :
        { semiAutoIcon, bonusIcon, bulletIcon, repairIcon, gradeIcon, changeIcon, transportIcon })
    {
        if (!icon->GetVisible())
            continue;
        icon->SetLocation(x, y);
        // On a small card the first three icons each move the next one up. The fourth stands on
        // top, and from there each further icon goes left at the same height. A large card never
        // counts and simply goes on upwards.
        if (large || ++count < column)
            y -= icon->GetHeight() + 1;
        else
            x -= icon->GetWidth() + 1;
    }
}
