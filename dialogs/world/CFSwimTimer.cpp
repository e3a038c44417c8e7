/*
 * Counts down the seconds left in the water with one or two digits and a gauge that fills as time
 * passes. Start notes the length and the clock, and DrawHookBefore then calls Update before
 * drawing as long as total is not 0. Hide sets total to 0, which stops the updates and keeps
 * Update from dividing by 0.
 */
#include "dialogs/world/CFSwimTimer.h"

#include "game/cltClient.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogPlaces.h"
#include "ui/UiHost.h"

#include <algorithm>

static constexpr int32_t kDigitWidth = 26, kDigitHeight = 32;

const DialogLayout& CFSwimTimer::Layout() const
{
    using D = CFSwimTimer;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(4840, u"statictext_bg", kNoMouse),
        Bind<&D::gauge>(4839, u"statictext_gage", kNoMouse),
        Bind<&D::tens>(4841, u"statictext_count1", kNoMouse),
        Bind<&D::units>(4842, u"statictext_count2", kNoMouse),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/SwimTimer/DLG_SwimTimer.ddf",
        .dialog = u"dialog_SwimTimer",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true,
        .until = Moment::Map, // whoever comes there is not in the water
    };
    return layout;
}
REGISTER_DIALOG(CFSwimTimer, CFSwimTimer::kId, Made::WithFirstNews);

void CFSwimTimer::OnCreate()
{
    constexpr int32_t lower = 100;
    ScalePosition(*this);
    SetPosition(GetX(), GetY() + lower);
    // Taken after scaling and before Update first resizes the gauge, as later sizes are measured
    // against it.
    fullGauge = gauge->GetBoundingBox();
}

void CFSwimTimer::Start(int32_t seconds, bool inWater)
{
    if (seconds <= 0 || !inWater)
        return Hide();
    total = seconds * 1000;
    start = ui::Clock();
    Update();
    SetVisible(true);
}

void CFSwimTimer::Hide()
{
    total = 0;
    SetVisible(false);
}

void CFSwimTimer::DrawHookBefore(int32_t, int32_t)
{
    if (total)
        Update();
}

void CFSwimTimer::Update()
{
    // The unsigned difference stays right when the clock wraps round, and the clamp keeps the rest
    // from falling below 0.
    const int32_t passed = int32_t(std::min(ui::Clock() - start, uint32_t(total)));
    const int32_t seconds = (total - passed) / 1000;
    const auto showDigit = [](CDUIStatic& place, int32_t digit) {
        place.SetTextureRect({ digit * kDigitWidth, 0, (digit + 1) * kDigitWidth, kDigitHeight });
    };
    const bool two = seconds >= 10;
    tens->SetVisible(two);
    showDigit(*tens, std::min(seconds / 10, 9));
    showDigit(*units, seconds % 10);
    // A single digit moves half a width left, to the middle of the pair.
    units->SetLocation(tens->GetX() + (two ? tens->GetWidth() : tens->GetWidth() / 2), tens->GetY());

    // With a height of 200 and 2500 of 10000 milliseconds passed, 50 are filled, cut from the
    // texture's bottom. The product is 64 bits wide so that long times cannot overflow.
    const int32_t height = fullGauge.Height(), filled = int32_t(int64_t(passed) * height / total);
    gauge->SetTextureRect({ 0, height - filled, fullGauge.Width(), height });
    gauge->SetLocationAndSize(fullGauge.left, fullGauge.bottom - filled, fullGauge.Width(), filled);
}
