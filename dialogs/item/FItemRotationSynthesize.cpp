/*
 * Shows how far the rotation points have filled the gauge and opens the window where materials are
 * registered. InitGauge loads the models and sets the gauge at once to the current points;
 * AnimateToPoints makes it run to a new value, and Action moves it on by the clock. The gauge
 * consists of a back model for the preview, a front model for the value shown, and lamps that
 * light up along it. While a result is waiting, registration stays closed.
 */
#include "dialogs/item/FItemRotationSynthesize.h"

#include "core/SumWithin.h"
#include "dialogs/item/FItemRotationSynthesizeRegist.h"
#include "dialogs/item/FItemRotationSystemMain.h"
#include "game/cltClient.h"
#include "game/item/cltItemRotationInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

#include <algorithm>

// How long the gauge takes to reach a new value, whatever the distance.
static constexpr uint32_t kChangeMs = 1000;

const DialogLayout& FItemRotationSynthesize::Layout() const
{
    using D = FItemRotationSynthesize;
    static constexpr ControlBinding controls[] = {
        Bind<&D::back>(10, u"imagestatic_back", kNoMouse),
        Bind<&D::lamps>(11, u"imagestatic_Grade%d", From(0), kNoMouse | kHidden),
        Bind<&D::button>(21, u"button_Regist", Click<&D::OpenRegistration>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FItemRotationSystemDlg/DLG_ItemRotationSynthesize.ddf",
        .dialog = u"dialog_ItemRotationSynthesize",
        .controls = controls,
        .whole = true };
    return layout;
}
REGISTER_DIALOG(FItemRotationSynthesize, FItemRotationSynthesize::kId);

static const cltItemRotationInfo& Rotation() { return pclClient->GetItemRotation(); }

void FItemRotationSynthesize::OnCreate() { effects.SetOwner(this); }

void FItemRotationSynthesize::Load(Effect effect, const char16_t* model)
{
    constexpr float size = 2.9f;
    if (!effects.HasModel(effect) && !effects.LoadModel(effect, model, size))
        return;
    // Placed on every call, even if the model was there already, so it follows the button's
    // present position.
    effects.PlaceModel(effect, button->GetX() + button->GetWidth() / 2, button->GetY() + button->GetHeight() / 2);
}

void FItemRotationSynthesize::Replay(Effect effect)
{
    // Hiding it first makes the effect start from its beginning even if it is still showing.
    effects.HideModel(effect);
    effects.ShowModel(effect);
}

void FItemRotationSynthesize::InitGauge()
{
    constexpr float glowSize = 3.6f, empty = 0.01f;
    Load(kBack, u"NGimg\\ItemCycleSystem_Guage_Back.nif");
    Load(kFront, u"NGimg\\ItemCycleSystem_Guage_front.nif");
    Load(kButton, u"NGimg\\ItemCycleSystem_Action_Butten.nif");
    Load(kDirection, u"NGimg\\ItemCycleSystem_Action_Diretion.nif");
    Load(kFlow, u"NGimg\\ItemCycleSystem_Guage_Flow.nif");
    Load(kJackpot, u"NGimg\\ItemCycleSystem_Action_Jackpot.nif");
    for (int32_t i = 0; i < kLamps; i++)
    {
        // The lamp controls stay hidden and only give the middle at which each glow is placed.
        const CDUIImageStatic& lamp = *lamps[size_t(i)];
        if (effects.HasModel(kFirstGlow + i) ||
            effects.LoadModel(kFirstGlow + i, u"NGimg\\ItemCycleSystem_Element_Glow.nif", glowSize))
            effects.PlaceModel(kFirstGlow + i, lamp.GetX() + lamp.GetWidth() / 2, lamp.GetY() + lamp.GetHeight() / 2);
    }
    effects.HoldModel(kBack, empty);
    effects.ShowModel(kBack);
    effects.ShowModel(kFront);
    AllowRegistration();
    fill = Rotation().Gauge(Rotation().GetPoints());
    change = 0;
    // Sets the start back by the whole duration, so the call of Action below finds the change
    // finished and shows the true value without a run.
    changeStart = pclClient->GetClock() - kChangeMs;
    Action();
    ShowChance();
}

void FItemRotationSynthesize::AllowRegistration()
{
    // A result that has not been cleared blocks the button and its effect. The registration window
    // is closed in either case, so it has to be opened anew after each change.
    const bool isFree = Rotation().GetResult().IsEmpty();
    button->SetEnabled(isFree);
    if (isFree)
        effects.ShowModel(kButton);
    else
        effects.HideModel(kButton);
    pclClient->CloseDialog(FItemRotationSynthesizeRegist::kId);
}

void FItemRotationSynthesize::OpenRegistration()
{
    constexpr int32_t kNothingToPick = 3389;
    if (auto* const window = pclClient->GetDialog<FItemRotationSystemMain>())
        window->ShowNpcText(FItemRotationSystemMain::kRegisters);
    // The button works as a switch: a second press closes the window. It opens only if there is at
    // least one material to pick.
    if (pclClient->GetDialog(FItemRotationSynthesizeRegist::kId))
        pclClient->CloseDialog(FItemRotationSynthesizeRegist::kId);
    else if (pclClient->GetItemRotation().CollectMaterials().empty())
        Tell(NotifyText(kNothingToPick));
    else
        pclClient->OpenDialog(FItemRotationSynthesizeRegist::kId);
}

// --- The gauge -------------------------------------------------------------------------------------------------------

void FItemRotationSynthesize::AnimateToPoints()
{
    AllowRegistration();
    // The fill stays at the old value during the run and only the difference is kept. From 0.2 to
    // 0.5 the change is 0.3, and after 500 ms Action shows 0.35. With fewer points the change is
    // negative and the gauge runs back.
    change = Rotation().Gauge(Rotation().GetPoints()) - fill;
    changeStart = pclClient->GetClock();
    ShowChance();
}

void FItemRotationSynthesize::Action()
{
    const uint32_t elapsed = pclClient->GetClock() - changeStart;
    float now = fill + change * float(elapsed) / float(kChangeMs);
    if (elapsed >= kChangeMs)
    {
        // At the end the value is read from the points again, so no rounding from the steps
        // remains. From then on the back model is left alone, which lets a preview stand; during a
        // run it is held at 0.
        now = fill = Rotation().Gauge(Rotation().GetPoints());
        change = 0;
    }
    else
        effects.HoldModel(kBack, 0);
    effects.HoldModel(kFront, now);
    // The cast cuts off the fraction, so a lamp lights only when its whole share of the gauge is
    // full.
    ShowLamps(int32_t(now * kLamps));
}

void FItemRotationSynthesize::ShowLamps(int32_t count)
{
    for (int32_t i = 0; i < kLamps; i++) // the lamps themselves are only places
        if (i < count)
            effects.ShowModel(kFirstGlow + i);
        else
            effects.HideModel(kFirstGlow + i);
    // The flow effect belongs to the full gauge and goes out as soon as one lamp is missing.
    if (count >= kLamps)
        effects.ShowModel(kFlow);
    else
        effects.HideModel(kFlow);
}

// What a full gauge leaves over begins the next.
void FItemRotationSynthesize::ShowChance()
{
    constexpr int32_t text = 7043;
    const int32_t whole = Rotation().ThresholdOf(cltItemRotationInfo::kStages - 1);
    const int32_t points = std::max(Rotation().GetPoints(), 0);
    // Without a threshold nothing counts as full, which also avoids a division by zero. With a
    // threshold of 1000, 2500 points make 2 full gauges and leave 500; if Gauge gives 0.4 for
    // those, the caption reads 240.00%.
    const int32_t full = whole > 0 ? points / whole : 0;
    const double sum = full + double(Rotation().Gauge(points - full * whole));
    back->SetCaption(InterfaceText(text).WithValues(Format(u"%.2f%%", sum * 100)));
}

void FItemRotationSynthesize::PreviewPoints(int32_t more)
{
    // Moves only the back model, to where the gauge would stand with these points added. The
    // front, the caption and the points themselves do not change.
    effects.HoldModel(kBack, Rotation().Gauge(SumWithin(more, Rotation().GetPoints())));
}

void FItemRotationSynthesize::PlayDirection() { Replay(kDirection); }
void FItemRotationSynthesize::PlayJackpot() { Replay(kJackpot); }
