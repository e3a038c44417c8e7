/*
 * Binds tables of boxes and sliders to the client settings in both directions. Refresh copies
 * settings to controls, while ChangeOption, PressTrack and DrawHookBefore carry the player's input
 * back. The derived page supplies the tables through Boxes and Sliders.
 */
#include "dialogs/menu/ConfigPage.h"

#include "game/cltClientConfig.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/UiHost.h"

#include <algorithm>

static constexpr int32_t kGap = 4; // between the thumb and the buttons

// The option is kept by reference, so the table behind Sliders must outlive the page.
CFConfigSlider::CFConfigSlider(const CDUIDialog& dialog, const OptionSlider& option)
    : option(option), down(static_cast<CDUIButton*>(dialog.FindControl(option.down.control))),
      up(static_cast<CDUIButton*>(dialog.FindControl(option.up.control))),
      thumb(static_cast<CDUIStatic*>(dialog.FindControl(option.thumb.control))),
      track(static_cast<CDUIImageStatic*>(dialog.FindControl(option.track.control))), value(option.min)
{
}

void CFConfigSlider::SetValue(int32_t newValue)
{
    value = std::clamp(newValue, option.min, option.max);
    const int32_t from = down->GetX() + down->GetWidth() + kGap;
    const int32_t travel = std::max(up->GetX() - thumb->GetWidth() - kGap - from, 0);
    // Needs min below max. With from 120, travel 76 and a range of -5 to 5, value 0 puts the thumb
    // at 120 + 76 * 5 / 10 = 158.
    thumb->SetLocation(from + travel * (value - option.min) / (option.max - option.min), thumb->GetY());
    const bool isSigned = option.min < 0 && value != 0;
    thumb->SetText(Format(isSigned && value > 0 ? u"+%d" : u"%d", value));
}

// A click is one step; a button that stays held makes more of them.
bool CFConfigSlider::Repeat()
{
    constexpr uint32_t pause = 300;
    // Zero means no step yet, so the first press acts at once.
    if (lastStep && ui::Clock() - lastStep < pause)
        return false;
    // Both buttons held cancel out to 0.
    const int32_t step = int32_t(up->IsBeingPressed()) - int32_t(down->IsBeingPressed());
    const int32_t next = std::clamp(value + step, option.min, option.max);
    if (next == value)
        return false;
    SetValue(next);
    lastStep = ui::Clock();
    return true;
}

bool CFConfigSlider::Press(int32_t controlId)
{
    if (track->GetId() != controlId || !down->GetEnabled())
        return false;
    const int32_t half = thumb->GetWidth() / 2, x = track->GetLeftPress().x - track->GetX();
    const int32_t onThumb = track->GetLeftPress().x - thumb->GetX();
    // A press on the thumb itself leaves the value alone.
    if (onThumb >= 0 && onThumb < thumb->GetWidth())
        return true;
    const int32_t room = std::max(track->GetWidth() - 2 * half, 1);
    // Divides the track into equal parts, one per value: with -5 to 5 and room 110, offset 55
    // gives -5 + 55 * 11 / 110 = 0. The far end gives 6, which SetValue clamps to 5.
    SetValue(option.min + (std::clamp(x - half, 0, room) * (option.max - option.min + 1)) / room);
    return true;
}

// --- The page ---

void ConfigPage::OnCreate()
{
    // Must precede Refresh, which sets only the sliders that exist.
    for (const OptionSlider& slider : Sliders())
        sliders.emplace_back(*this, slider);
    Refresh();
}

void ConfigPage::Refresh()
{
    const cltClientConfig& config = GetClientConfig();
    for (const OptionBox& box : Boxes())
        static_cast<CDUICheckBox*>(FindControl(box.control))->SetChecked(config.*box.option);
    for (CFConfigSlider& slider : sliders)
        slider.SetValue(slider.GetOption().get(config));
}

void ConfigPage::DrawHookBefore(int32_t, int32_t)
{
    for (CFConfigSlider& slider : sliders)
        if (slider.Repeat())
            slider.GetOption().set(GetClientConfig(), slider.GetValue());
}

void ConfigPage::ChangeOption(CDUIControl* control)
{
    cltClientConfig& config = GetClientConfig();
    const bool on = static_cast<const CDUICheckBox*>(control)->IsChecked();
    // A box that already agrees with its setting is passed over, so a change caused by Refresh
    // itself would end here.
    for (const OptionBox& box : Boxes())
        if (box.control == control->GetId() && config.*box.option != on)
        {
            if (box.set)
                box.set(config, on);
            else
                config.*box.option = on;
            return Refresh(); // the setting may be refused, or change others
        }
}

void ConfigPage::PressTrack(CDUIControl* track)
{
    for (CFConfigSlider& slider : sliders)
        if (slider.Press(track->GetId()))
            slider.GetOption().set(GetClientConfig(), slider.GetValue());
}
