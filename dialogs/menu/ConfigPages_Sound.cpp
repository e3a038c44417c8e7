/*
 * Describes the sound page of the options as tables of check boxes and sliders, each with small
 * functions that write to the client configuration. Layout joins those tables with the page's own
 * controls. Refresh fills the speaker list from the configuration, and ChooseSpeakers carries a
 * changed choice back to it.
 */
#include "dialogs/menu/ConfigPages.h"
#include "engine/audio/NiAudioSystem.h"
#include "game/cltClientConfig.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIComboBox.h"

namespace
{
    using C = cltClientConfig;

    // The music and effect rows go through a setter of the configuration, while the guild chat row
    // names just its field.
    constexpr OptionBox kBoxes[] = {
        { 325, u"checkbox_bgm", ToolTipText(297), &C::backgroundSound,
            [](C& config, bool on) { config.SetBackgroundSound(on); } },
        { 326, u"checkbox_effect", ToolTipText(298), &C::effectSound,
            [](C& config, bool on) { config.SetEffectSound(on); } },
        { 334, u"checkbox_guildchat", ToolTipText(300), &C::guildChat },
    };

    // A slider's value is one above the stored volume, so the two functions of a row must shift in
    // opposite directions: a stored 2 shows as 3, and choosing 5 stores 4.
    constexpr OptionSlider kSliders[] = {
        { { 328, u"button_bgm_down" }, { 327, u"button_bgm_up" }, { 331, u"statictext_bgm_thumb" },
            { 337, u"imagestatic_bgm" }, 1, 5, ToolTipText(297),
            [](const C& config) { return config.backgroundSoundVolume + 1; },
            [](C& config, int32_t value)
            {
                config.backgroundSoundVolume = value - 1;
                // Comes after the assignment because it takes no volume and has to find the new
                // one in the configuration.
                config.ApplyMusicVolume();
            } },
        { { 330, u"button_effect_down" }, { 329, u"button_effect_up" }, { 332, u"statictext_effect_thumb" },
            { 338, u"imagestatic_effect" }, 1, 5, ToolTipText(298),
            [](const C& config) { return config.effectSoundVolume + 1; },
            [](C& config, int32_t value)
            {
                config.effectSoundVolume = value - 1;
                config.ApplyEffectVolume();
            } },
    };
}

std::span<const OptionBox> CFSoundDlg::Boxes() const { return kBoxes; }
std::span<const OptionSlider> CFSoundDlg::Sliders() const { return kSliders; }

const DialogLayout& CFSoundDlg::Layout() const
{
    using D = CFSoundDlg;
    static constexpr std::array<ControlBinding, 3> own = {
        Unnamed<CDUIStatic>(323, u"statictext_playback"),
        Unnamed<CDUIStatic>(335, u"statictext_speakertype"),
        Bind<&D::speakers>(336, u"combobox_speakertype", Tip{ ToolTipText(299) }, Change<&D::ChooseSpeakers>),
    };
    // Static, as the layout below refers to it and is itself returned by reference.
    static constexpr auto controls = Join(own, BoxLines(kBoxes), SliderLines(kSliders));
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Config/DLG_ConfigSound.ddf",
        .dialog = u"dialog_config_sound",
        .controls = controls,
        .hidden = true };
    return layout;
}

void CFSoundDlg::Refresh()
{
    ConfigPage::Refresh();
    // The stored values 0, 2 and 3 have a gap, so a row's place in the list cannot stand for its
    // type. The type travels as the item's data instead.
    constexpr struct
    {
        int32_t type, text;
    } types[] = { { 0, 1057 }, { 2, 1058 }, { 3, 1059 } };
    speakers->SetEnabled(GetAudioSystem()->IsRunning());
    // The list is filled anew on each refresh; without this the three types would be added again.
    speakers->RemoveAllItems();
    for (const auto& type : types)
        speakers->AddTextItem(InterfaceText(type.text).Get(), type.type);
    // A configured type that is none of the three leaves the box without a selection.
    speakers->SetSelectedIndex(-1);
    for (int32_t i = 0; i < speakers->GetCount(); i++)
        if (uint32_t(speakers->GetItem(i)->data) == GetClientConfig().speakerType)
            speakers->SetSelectedIndex(i);
}

void CFSoundDlg::ChooseSpeakers()
{
    const CDUIComboBoxItem* const item = speakers->GetSelectedItem();
    // A selection made by Refresh equals the stored type, so it would end here without a notice
    // even if it raised the change event.
    if (!item || uint32_t(item->data) == GetClientConfig().speakerType)
        return;
    GetClientConfig().SetSpeakerType(int32_t(item->data));
    Tell(NotifyText(166), kLineWhite);
}
