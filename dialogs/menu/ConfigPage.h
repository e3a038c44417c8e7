// A page of the options. Most of its controls are a table: boxes that are ticked, and sliders. The page shows what the
// settings say, and carries a change to them at once.
#pragma once

#include "ui/CDUICheckBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDialogInterface.h"

#include <array>
#include <span>
#include <vector>

class cltClientConfig;

struct OptionBox
{
    int32_t control;
    const char16_t* name;
    TextId toolTip;
    bool cltClientConfig::*option;
    void (*set)(cltClientConfig& config, bool on) = nullptr; // else the value is only kept
};

struct OptionSlider
{
    struct Part
    {
        int32_t control;
        const char16_t* name;
    };
    Part down, up, thumb, track;
    int32_t min, max;
    TextId toolTip;
    int32_t (*get)(const cltClientConfig& config);
    void (*set)(cltClientConfig& config, int32_t value);
};

// A line with a thumb that shows the value, between two buttons that move it by one.
class CFConfigSlider
{
public:
    CFConfigSlider(const CDUIDialog& dialog, const OptionSlider& option);

    const OptionSlider& GetOption() const { return option; }
    int32_t GetValue() const { return value; }
    void SetValue(int32_t newValue);
    bool Repeat();                 // every frame; true: a held button has moved it
    bool Press(int32_t controlId); // on the line

private:
    const OptionSlider& option;
    CDUIButton *down, *up;
    CDUIStatic* thumb;
    CDUIImageStatic* track;
    int32_t value;
    uint32_t lastStep = 0; // client clock
};

class ConfigPage : public CDialogInterface
{
public:
    void Refresh() override;
    void DrawHookBefore(int32_t x, int32_t y) override;

protected:
    virtual std::span<const OptionBox> Boxes() const = 0;
    virtual std::span<const OptionSlider> Sliders() const { return {}; }
    void OnCreate() override;
    void ChangeOption(CDUIControl* box);
    void PressTrack(CDUIControl* track);

    template <size_t count>
    static consteval auto BoxLines(const OptionBox (&boxes)[count])
    {
        std::array<ControlBinding, count> lines;
        for (size_t i = 0; i < count; i++)
            lines[i] = Unnamed<CDUICheckBox>(
                boxes[i].control, boxes[i].name, Tip{ boxes[i].toolTip }, Change<&ConfigPage::ChangeOption>);
        return lines;
    }
    template <size_t count>
    static consteval auto SliderLines(const OptionSlider (&sliders)[count])
    {
        std::array<ControlBinding, 4 * count> lines;
        for (size_t i = 0; i < count; i++)
        {
            const OptionSlider& slider = sliders[i];
            lines[4 * i] = Unnamed<CDUIImageStatic>(slider.track.control, slider.track.name,
                When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &ConfigPage::PressTrack>);
            lines[4 * i + 1] = Unnamed<CDUIStatic>(slider.thumb.control, slider.thumb.name, kLineCentre, kNoMouse);
            lines[4 * i + 2] = Unnamed<CDUIButton>(slider.down.control, slider.down.name, Tip{ slider.toolTip });
            lines[4 * i + 3] = Unnamed<CDUIButton>(slider.up.control, slider.up.name, Tip{ slider.toolTip });
        }
        return lines;
    }
    template <size_t... counts>
    static constexpr auto Join(const std::array<ControlBinding, counts>&... parts)
    {
        std::array<ControlBinding, (counts + ...)> all;
        size_t next = 0;
        const auto add = [&](const auto& part)
        {
            for (const ControlBinding& line : part)
                all[next++] = line;
        };
        (add(parts), ...);
        return all;
    }

private:
    std::vector<CFConfigSlider> sliders;
};
