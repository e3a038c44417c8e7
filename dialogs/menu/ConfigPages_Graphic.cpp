/*
 * Ties the graphic options to the client settings. Boxes and sliders are rows of two constant
 * tables whose functions ConfigPage calls when the player changes something, while the level
 * buttons and the lists have handlers of their own. Refresh runs the base first and then sets the
 * level buttons and rebuilds the lists from the settings. A choice of level ends in another
 * Refresh, so that the page shows whatever the level changed.
 */
#include "dialogs/menu/ConfigPages.h"
#include "engine/world/FrameClock.h"
#include "game/cltClientConfig.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIRadioButton.h"

#include <algorithm>

namespace
{
    using C = cltClientConfig;

    // For settings that are only stored here, with no call that applies them.
    void TellRestart() { CDialogInterface::Tell(NotifyText(166), kLineWhite); }

    // A row without a function has its value stored by ConfigPage::ChangeOption. A row with one
    // must store the value itself, because ChangeOption then leaves the field alone.
    constexpr OptionBox kBoxes[] = {
        { 291, u"checkbox_rowtexture", ToolTipText(271), &C::lowTexture,
            [](C& config, bool on)
            {
                config.lowTexture = on;
                TellRestart();
            } },
        { 292, u"checkbox_fullscreen", ToolTipText(272), &C::fullScreenMode,
            [](C& config, bool on)
            {
                config.fullScreenMode = on;
                TellRestart();
            } },
        { 294, u"checkbox_bloom", ToolTipText(275), &C::showBloom, [](C& config, bool on) { config.SetBloom(on); } },
        { 295, u"checkbox_fog", ToolTipText(277), &C::showFog, [](C& config, bool on) { config.SetShowFog(on); } },
        { 296, u"checkbox_shadow_detail", ToolTipText(281), &C::showShadow,
            [](C& config, bool on) { config.SetShadow(on, true); } },
        { 297, u"checkbox_shadow_soft", ToolTipText(282), &C::showSoftShadow,
            [](C& config, bool on) { config.SetSoftShadow(on); } },
        { 298, u"checkbox_waterreflect", ToolTipText(276), &C::waterReflect,
            [](C& config, bool on) { config.SetWaterReflect(on, true); } },
        { 299, u"checkbox_fpsgraphicmode", ToolTipText(269), &C::autoGraphicMode,
            [](C& config, bool on)
            {
                config.SetAutoGraphicMode(on);
                // Switching the automatic mode off sets the stored level again, so the graphics
                // return to the player's own choice.
                if (!on)
                    config.SetGraphicLevel(config.graphicLevel, true);
            } },
        { 261, u"checkbox_particle", ToolTipText(278), &C::enableParticle,
            [](C& config, bool on) { config.SetParticles(on); } },
        { 262, u"checkbox_decoration", ToolTipText(279), &C::enableDecoration,
            [](C& config, bool on) { config.SetDecoration(on, true); } },
        { 319, u"checkbox_backgroundloading", ToolTipText(510), &C::backgroundLoading },
        { 320, u"checkbox_simplecharmodel", InterfaceText(6822), &C::simpleCharModel },
    };

    // The parts stand in the order down, up, thumb, track, followed by the smallest and largest
    // value. The view range is kept from 0 but shown from 1: a stored 4 appears as 5, and choosing
    // 1 stores 0. The other two pass their value unchanged, and their negative minimum makes the
    // thumb show a plus sign above zero.
    constexpr OptionSlider kSliders[] = {
        { { 308, u"button_viewport_down" }, { 309, u"button_viewport_up" }, { 310, u"statictext_viewport_thumb" },
            { 307, u"imagestatic_viewport" }, 1, 5, ToolTipText(280),
            [](const C& config) { return config.viewRange + 1; },
            [](C& config, int32_t value) { config.SetViewRange(value - 1); } },
        { { 311, u"button_brightness_down" }, { 312, u"button_brightness_up" }, { 313, u"statictext_brightness_thumb" },
            { 305, u"imagestatic_brightness" }, -5, 5, ToolTipText(273),
            [](const C& config) { return config.gammaBrightness; },
            [](C& config, int32_t value) { config.SetGammaBrightness(value); } },
        { { 314, u"button_contrast_down" }, { 315, u"button_contrast_up" }, { 316, u"statictext_contrast_thumb" },
            { 306, u"imagestatic_contrast" }, -5, 5, ToolTipText(274),
            [](const C& config) { return config.gammaContrast; },
            [](C& config, int32_t value) { config.SetGammaContrast(value); } },
    };

    // Level and control id differ by this number, so the five ids must stay consecutive: button
    // 287 is level 2.
    constexpr int32_t kFirstLevel = 285; // of five radio buttons

    // Rebuilds a list and selects the entry whose key equals the chosen one. The key travels with
    // the entry, so a list need not start at 0: with keys 1 and 2, a chosen 2 selects index 1.
    void Fill(CDUIComboBox& list, std::initializer_list<std::pair<int64_t, const char16_t*>> choices, int64_t chosen)
    {
        list.RemoveAllItems();
        // Remains in force when no key matches, so an unlisted setting shows no selection instead
        // of a wrong one.
        list.SetSelectedIndex(-1);
        int32_t index = 0;
        for (const auto& [key, text] : choices)
            list.AddTextItem(text, key);
        // A second pass, so that the list is complete before an index in it is selected.
        for (const auto& choice : choices)
        {
            if (choice.first == chosen)
                return list.SetSelectedIndex(index);
            index++;
        }
    }
}

std::span<const OptionBox> CFGraphicDlg::Boxes() const { return kBoxes; }
std::span<const OptionSlider> CFGraphicDlg::Sliders() const { return kSliders; }

const DialogLayout& CFGraphicDlg::Layout() const
{
    using D = CFGraphicDlg;
    // The count must match the rows: one row too many does not compile, and too high a count
    // leaves blank bindings at the end.
    static constexpr std::array<ControlBinding, 23> own = {
        Unnamed<CDUIStatic>(274, u"statictext_graphicgrade"),
        Unnamed<CDUIStatic>(275, u"statictext_graphicexplain"),
        Unnamed<CDUIStatic>(276, u"statictext_option"),
        Unnamed<CDUIStatic>(277, u"statictext_display"),
        Unnamed<CDUIStatic>(278, u"statictext_resolution"),
        Unnamed<CDUIStatic>(279, u"statictext_background"),
        Unnamed<CDUIStatic>(280, u"statictext_maxviewport"),
        Unnamed<CDUIStatic>(282, u"statictext_brightness"),
        Unnamed<CDUIStatic>(283, u"statictext_contrast"),
        Unnamed<CDUIRadioButton>(285, u"radiobutton_graphicleast", Change<&D::ChooseLevel>),
        Unnamed<CDUIRadioButton>(286, u"radiobutton_graphiclow", Change<&D::ChooseLevel>),
        Unnamed<CDUIRadioButton>(287, u"radiobutton_graphicbasic", Change<&D::ChooseLevel>),
        Unnamed<CDUIRadioButton>(288, u"radiobutton_graphichigh", Change<&D::ChooseLevel>),
        Unnamed<CDUIRadioButton>(289, u"radiobutton_graphichighest", Change<&D::ChooseLevel>),
        Bind<&D::resolution>(290, u"combobox_resolution", Tip{ ToolTipText(270) }, Change<&D::ChooseResolution>),
        Unnamed<CDUIStatic>(301, u"statictext_bcrendering"),
        Bind<&D::battleFigures>(302, u"combobox_bcrendering", Tip{ ToolTipText(284) }, Change<&D::ChooseBattleFigures>),
        Unnamed<CDUIStatic>(303, u"statictext_fcrendering"),
        Bind<&D::fieldFigures>(304, u"combobox_fcrendering", Tip{ ToolTipText(283) }, Change<&D::ChooseFieldFigures>),
        Unnamed<CDUIStatic>(321, u"statictext_fps"),
        Bind<&D::frameRate>(322, u"combobox_fps", Change<&D::ChooseFrameRate>),
        Unnamed<CDUIColorStatic>(317, u"colorstatic_SetCapture"),
        Bind<&D::capture>(318, u"combobox_BDCFileFormat", Change<&D::ChooseCapture>),
    };
    // Built at compile time from 23 own rows, 12 boxes and 3 sliders of 4 controls each, 47 in
    // all. A new row in kBoxes or kSliders is therefore bound without a change here.
    static constexpr auto controls = Join(own, BoxLines(kBoxes), SliderLines(kSliders));
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Config/DLG_ConfigGraphic.ddf",
        .dialog = u"dialog_config_graphic",
        .controls = controls,
        .hidden = true };
    return layout;
}

void CFGraphicDlg::Refresh()
{
    // The base handles the two tables; what follows is only what they leave out.
    ConfigPage::Refresh();
    cltClientConfig& config = GetClientConfig();
    config.LoadVideoCaptureInfo(capture);
    config.FillResolutionList(resolution);
    for (int32_t level = 0; level < 5; level++)
        static_cast<CDUIRadioButton*>(FindControl(kFirstLevel + level))
            ->SetCheckedInternal(level == config.graphicLevel, false, false);
    const char16_t *none = InterfaceText(1079).Get(), *few = InterfaceText(1080).Get(),
                   *all = InterfaceText(1081).Get();
    Fill(*battleFigures, { { 0, none }, { 1, few }, { 2, all } }, config.battleCharRendering);
    // Has no entry for 0, unlike the list for battles, so key and index differ by one here.
    Fill(*fieldFigures, { { 1, few }, { 2, all } }, config.fieldCharRendering);
    Fill(*frameRate, { { 30, u"30" }, { 60, u"60" } }, int64_t(config.userFps));
}

void CFGraphicDlg::ChooseLevel(CDUIControl* button)
{
    cltClientConfig& config = GetClientConfig();
    const int32_t level = button->GetId() - kFirstLevel;
    // A button that has just lost its mark, or that stands for the level already set, changes
    // nothing.
    if (!static_cast<CDUIRadioButton*>(button)->IsChecked() || level == config.graphicLevel)
        return;
    config.SetGraphicLevel(level, true);
    Refresh();
}

// Returns the key given to Fill, not the position: the first entry for field figures yields 1.
// Without a selection the result is 0.
static int32_t KeyOf(CDUIComboBox& list)
{
    const CDUIComboBoxItem* const item = list.GetSelectedItem();
    return item ? int32_t(item->data) : 0;
}

void CFGraphicDlg::ChooseResolution()
{
    // The entry's text is what carries the resolution to the settings, so it must stay in the form
    // that ApplyResolutionText reads.
    if (const CDUIComboBoxItem* const item = resolution->GetSelectedItem())
        GetClientConfig().ApplyResolutionText(item->text.c_str());
}

void CFGraphicDlg::ChooseFrameRate()
{
    // Takes the position in the list, 0 for 30 and 1 for 60, so the order in Refresh matters. The
    // clock's limit is set afterwards, because it is read back from userFps.
    GetClientConfig().SetUserFps(frameRate->GetSelectedIndex());
    GetFrameClock().SetFrameRateLimit(GetClientConfig().userFps);
}

void CFGraphicDlg::ChooseBattleFigures() { GetClientConfig().SetBattleCharRendering(KeyOf(*battleFigures)); }
void CFGraphicDlg::ChooseFieldFigures() { GetClientConfig().SetFieldCharRendering(KeyOf(*fieldFigures)); }
void CFGraphicDlg::ChooseCapture() { GetClientConfig().SelectCapturePreset(capture->GetSelectedIndex()); }
