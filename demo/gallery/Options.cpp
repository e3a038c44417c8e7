/*
 * Fills a settings form with sample values: three switches, two quality buttons, a volume slider
 * with its number beside it, and a list of screen sizes. Creation sets all texts and starting
 * states. Later the slider's handler rewrites the number whenever the volume changes, and OK
 * closes the dialog without this class reading the other choices.
 */
#include "demo/gallery/Gallery.h"
#include "demo/interface/DrawnLayout.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIRadioButton.h"
#include "ui/CDUISlider.h"

namespace
{
    // OnCreate uses the bound pointers without a null test, so every control in the table must be
    // bound before it runs.
    class GalleryOptions : public CDialogInterface
    {
        const DialogLayout& Layout() const override
        {
            using D = GalleryOptions;
            // The switches take ids 11 to 13 and the quality buttons 20 and 21. The default button
            // is bound as disabled and has no click handler.
            static constexpr ControlBinding controls[] = {
                Unnamed<CDUIStatic>(10, u"statictext_title", Words(u"Options"), kLineCentre),
                Bind<&D::switches>(11, u"checkbox_switch%d", From(1)),
                Bind<&D::quality>(20, u"radiobutton_quality%d", From(1)),
                Unnamed<CDUIStatic>(30, u"statictext_volume", Words(u"Volume"), kLineLeft),
                Bind<&D::volume>(31, u"slider_volume", Change<&D::ShowVolume>),
                Bind<&D::percent>(32, u"statictext_percent", kLineRight),
                Bind<&D::size>(33, u"combobox_size"),
                Unnamed<CDUIButton>(34, u"button_ok", Words(u"OK"), Click<&D::CloseDialog>),
                Unnamed<CDUIButton>(35, u"button_default", Words(u"Default"), kDisabled),
            };
            static constexpr DialogLayout layout = {
                .file = u"DUI/Demo/Options.ddf", .dialog = u"dialog_gallery_options", .controls = controls
            };
            return layout;
        }

        void OnCreate() override
        {
            constexpr const char16_t* switchNames[] = { u"Shadows", u"Names over heads", u"Weather" };
            constexpr const char16_t* qualityNames[] = { u"Low", u"High" };
            // Each loop is bounded by its array of controls, so the table of names beside it must
            // be at least as long.
            for (size_t i = 0; i < switches.size(); i++)
                switches[i]->SetText(switchNames[i]);
            for (size_t i = 0; i < quality.size(); i++)
                quality[i]->SetText(qualityNames[i]);
            // Only the first two switches are turned on, which leaves "Weather" off. Of the two
            // quality buttons, "High" is the chosen one.
            switches[0]->SetChecked(true);
            switches[1]->SetChecked(true);
            quality[1]->SetChecked(true);
            // All sizes are added with the same second argument, 0, so it can't tell one entry
            // from another.
            for (const char16_t* const text : { u"1024 x 768", u"1280 x 720", u"1920 x 1080" })
                size->AddTextItem(text, 0);
            // No range is set here, so the number reads as a percentage only while the slider's
            // own range is 0 to 100.
            volume->SetValue(70);
            ShowVolume();
        }

        // The doubled sign prints a single one: 70 becomes "70 %".
        void ShowVolume() { percent->SetText(Format(u"%d %%", volume->GetValue())); }

        std::array<CDUICheckBox*, 3> switches;
        std::array<CDUIRadioButton*, 2> quality;
        CDUISlider* volume;
        CDUIStatic* percent;
        CDUIComboBox* size;
    };
    REGISTER_DIALOG(GalleryOptions, kGalleryOptions);

    // The switches step down by 24, to tops of 38, 62 and 86, while the quality buttons step
    // sideways by 96, from 14 to 110.
    constexpr ControlPlace kOptionPlaces[] = {
        { u"statictext_title", { 10, 4, 190, 26 } },
        { u"checkbox_switch%d", { 14, 38, 200, 56 }, { 0, 24 } },
        { u"radiobutton_quality%d", { 14, 114, 104, 132 }, { 96, 0 } },
        { u"statictext_volume", { 14, 140, 80, 160 } },
        { u"slider_volume", { 76, 142, 166, 158 } },
        { u"statictext_percent", { 168, 140, 206, 160 } },
        { u"combobox_size", { 14, 168, 206, 190 } },
        { u"button_ok", { 14, 200, 104, 224 } },
        { u"button_default", { 116, 200, 206, 224 } },
    };
    DRAWN_LAYOUT(GalleryOptions, { 220, 236 }, kOptionPlaces);
}
