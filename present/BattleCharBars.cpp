/*
 * Builds the bars over a fighter's head from billboards and rebuilds only the pieces whose look
 * changes. Everything hangs from one node: the frame is its child, and life, mana, power and icons
 * are children of the frame. Show must therefore have made the frame before ShowIcons has any
 * effect. Hide takes it all apart, and the next Show starts afresh.
 */
#include "present/BattleCharBars.h"

#include "core/Format.h"
#include "game/common/cltCommonLogic.h"
#include "present/FightPictures.h"
#include "present/NkBillUnit.h"
#include "scenegraph/NiBillboardNode.h"

#include <algorithm>
#include <cstdlib>

static constexpr int32_t kFaceCamera = 2;
static constexpr float kFullWidth = 49, kPixel = NkBillUnit::kWorldPerPixel;

BattleCharBars::BattleCharBars() : node(new NiNode) {}
BattleCharBars::~BattleCharBars() = default;

float BattleCharBars::GetBarWidth(int32_t value, int32_t max)
{
    // A value of zero or less counts as 1, so that a sliver of the bar remains; without a maximum
    // the bar is full. 30 of 120 gives 12.25 pixels, 150 of 120 is cut to 49.
    const int32_t shownValue = value > 0 ? value : 1, full = max > 0 ? max : shownValue;
    return std::clamp(float(shownValue) / float(full) * kFullWidth, 0.f, kFullWidth);
}

// Swaps one child of the frame. The old node has to leave the scene before its unit is destroyed
// by the assignment; a null `with` just removes the piece.
void BattleCharBars::Replace(std::unique_ptr<NkBillUnit>& unit, std::unique_ptr<NkBillUnit> with)
{
    if (unit && frame)
        frame->GetNode()->DetachChild(unit->GetNode());
    unit = std::move(with);
    if (unit && frame)
        frame->GetNode()->AttachChild(unit->GetNode(), true);
}

std::unique_ptr<NkBillUnit> BattleCharBars::MakeBar(
    const char* picture, float width, float alpha, float lower, float height)
{
    auto bar = std::make_unique<NkBillUnit>();
    if (!bar->CreateAnchored(width, height, kBillBottomLeftMoved, kFaceCamera) ||
        !bar->SetTexture(FindPicture(picture)))
        return nullptr;
    bar->SetAlpha(alpha);
    bar->SetPosition({ kPixel / 2, -lower, 0 });
    return bar;
}

// A marker and the digits, in a row of the picture that tells how much it is.
void BattleCharBars::MakePower(int32_t value)
{
    constexpr float kColumns = 11, kRows = 3, kUp = 0.2975f;
    const std::string digits = Format("%d", std::abs(value));
    const int32_t cells = int32_t(digits.size()) + 1;
    // The row of the picture: 0 from 100 up, 1 for negative values, 2 for 0 to 99. The sign shows
    // in the row alone, as the digits come from the absolute value.
    const float v = (value < 0 ? 1 : value >= 100 ? 0 : 2) / kRows;
    const float width = (float(cells - 1) * 3.5f + 7) * 0.7f;
    auto number = std::make_unique<NkBillUnit>();
    if (!number->CreateRowTight(7, 8.4f, cells, 0, 1 / kColumns, 1 / kRows, kFaceCamera) ||
        !number->SetTexture(FindPicture(".\\NGImg\\Energy\\ActivePower.TGA")))
        return Replace(power, nullptr);
    number->SetAlpha(1);
    number->SetCellTextureOffset(0, 0, v);
    // Column 0 holds the marker, so digit d is in column d + 1. For -25 there are three cells, at
    // columns 0, 3 and 6 of row 1.
    for (int32_t i = 1; i < cells; i++)
        number->SetCellTextureOffset(i, float(digits[size_t(i) - 1] - '0' + 1) / kColumns, v);
    // The start moves left by the number's width, so that the right end stays in place however
    // many digits there are.
    number->SetPosition({ 0.625f - width * kPixel - 0.0075f, kUp, 0 });
    Replace(power, std::move(number));
}

void BattleCharBars::Show(const BattleCharValues& values)
{
    constexpr float kLowered = 0.0625f, kFieldHeight = 5.85f;
    constexpr const char* kFieldBars[] = { ".\\NGImg\\energy\\Energy.tga", ".\\NGImg\\energy\\BF_EnergyGreen.tga",
        ".\\NGImg\\energy\\BF_EnergyBlue.tga", ".\\NGImg\\energy\\BF_EnergyRed.tga" };
    const bool onField = values.field != BattleCharValues::kNoField;
    // Picture and height of the frame are chosen here only. A fighter whose `own` or `field`
    // changes keeps the old frame until Hide.
    if (!frame)
    {
        auto back = std::make_unique<NkBillUnit>();
        const float height = onField ? kFieldHeight : values.own ? 7 : 4.5f;
        const char* const picture = onField      ? ".\\NGImg\\Energy\\BF_EnergyBack.tga"
                                    : values.own ? ".\\NGImg\\Energy\\EnergyBackFrame.tga"
                                                 : ".\\NGImg\\Energy\\EnergyBackFrame_en.tga";
        if (!back->CreateAnchored(50, height, kBillBottomCentre, kFaceCamera) ||
            !back->SetTexture(FindPicture(picture)))
            return;
        back->SetAlpha(1);
        node->AttachChild(back->GetNode(), true);
        frame = std::move(back);
        // No real width is negative, so both bars are built anew for the new frame.
        lifeWidth = manaWidth = -1;
    }
    else if (shown == values)
        return;
    // Compares widths and not values: a change of life that leaves the bar as long as before costs
    // nothing.
    if (const float width = GetBarWidth(values.life, values.maxLife); width != lifeWidth)
    {
        lifeWidth = width;
        Replace(life, MakeBar(kFieldBars[values.field], width, 0.8f, values.own || onField ? 0 : kLowered,
                          onField ? kFieldHeight : 7));
    }
    if (onField)
    {
        shown = values;
        return;
    }
    if (const float width = GetBarWidth(values.mana, values.maxMana); values.own && width != manaWidth)
    {
        manaWidth = width;
        Replace(mana, MakeBar(".\\NGImg\\energy\\Energy2.tga", width, 0.8f, 0));
    }
    // `shown` still has the previous values here, which is why it is assigned last.
    if (values.own && (!power || values.power != shown.power))
        MakePower(values.power);
    shown = values;
}

void BattleCharBars::ShowIcons(std::span<const int32_t> numbers)
{
    constexpr int32_t kCells = 3, kIcons = 200;
    constexpr float kColumns = 10, kRows = 20, kBelow = 0.2f;
    // An empty list builds no row, but must go on if there is one, so that its old icons are
    // hidden below.
    if (!frame || (numbers.empty() && !icons))
        return;
    if (!icons)
    {
        auto row = std::make_unique<NkBillUnit>();
        if (!row->CreateRow(16, 16, kCells, 1 / kColumns, 1 / kRows, kFaceCamera) ||
            !row->SetTexture(FindPicture(".\\NGImg\\MagicStatuc_Icon.tga")))
            return;
        row->SetAlpha(1);
        row->SetPosition({ 0, -kBelow, 0 });
        Replace(icons, std::move(row));
    }
    for (int32_t cell = 0; cell < kCells; cell++)
    {
        // Only the first three numbers have a cell. Number 57 is at column 7, row 5, so its
        // offsets are 0.7 and 0.25; numbers outside 0 to 199 hide their cell.
        const int32_t icon = size_t(cell) < numbers.size() ? numbers[size_t(cell)] : -1;
        const bool visible = icon >= 0 && icon < kIcons;
        icons->GetNode()->GetAt(size_t(cell))->SetCulled(!visible);
        if (visible)
            icons->SetCellTextureOffset(
                cell, float(icon % int32_t(kColumns)) / kColumns, float(icon / int32_t(kColumns)) / kRows);
    }
}

void BattleCharBars::Place(const NiPoint3& place)
{
    constexpr float kLow = 0.3f;
    constexpr uint32_t kBlink = 200;
    node->SetTranslate(place);
    // Below 30 percent the bar changes between two strengths, at most every 200 ms. Leaving that
    // range changes the width, and Show then builds a new bar at 0.8, so no faint one is left
    // behind.
    if (!life || lifeWidth / kFullWidth >= kLow || pclLogic->GetClock() - blinkClock < kBlink)
        return;
    blinkClock = pclLogic->GetClock();
    blinkPhase = !blinkPhase;
    life->SetAlpha(blinkPhase ? 0.5f : 0.8f);
}

void BattleCharBars::Hide()
{
    // The pieces go first, while the frame they are detached from still exists.
    for (auto* const unit : { &life, &mana, &power, &icons })
        Replace(*unit, nullptr);
    if (frame)
        node->DetachChild(frame->GetNode());
    frame.reset();
    shown = {};
}
