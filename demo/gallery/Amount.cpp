/*
 * Sets one amount from 0 to 250 through either a digit box or a slider, each of which writes its
 * value into the other when it changes. On creation the slider is filled first and the box is
 * written from it, so both start equal. Enter in the box and the button both close the dialog.
 */
#include "demo/gallery/Gallery.h"
#include "demo/interface/DrawnLayout.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUISlider.h"
#include "ui/ControlFillers.h"

namespace
{
    // A number that is typed or pulled.
    class GalleryAmount : public CDialogInterface
    {
        // The label "из 250" in the layout spells this limit out by hand, so change both together.
        static constexpr int32_t kMax = 250;

        const DialogLayout& Layout() const override
        {
            using D = GalleryAmount;
            static constexpr ControlBinding controls[] = {
                Unnamed<CDUIStatic>(10, u"statictext_title", Words(u"Сколько?"), kLineCentre),
                Bind<&D::count>(11, u"editbox_count", kDigits, Change<&D::FollowBox>, Enter<&D::CloseDialog>),
                Unnamed<CDUIStatic>(12, u"statictext_most", Words(u"из 250"), kLineLeft),
                Bind<&D::part>(13, u"slider_part", Change<&D::FollowSlider>),
                Unnamed<CDUIButton>(14, u"button_ok", Words(u"Взять"), Click<&D::CloseDialog>),
            };
            // Static, because it is returned by reference and has to outlive the call.
            static constexpr DialogLayout layout = {
                .file = u"DUI/Demo/Amount.ddf", .dialog = u"dialog_gallery_amount", .controls = controls
            };
            return layout;
        }

        void OnCreate() override
        {
            // The range comes before the value, so that 90 is set on the 0 to 250 scale.
            part->SetRange(0, kMax);
            part->SetValue(90);
            // Writes the first 90 into the box directly, without relying on SetValue to raise the
            // change event.
            FollowSlider();
        }

        void FollowSlider() { SetEditNumber(count, part->GetValue()); }
        void FollowBox() { part->SetValue(int32_t(LimitNumber(count, kMax))); }

        CDUIEditBox* count;
        CDUISlider* part;
    };
    REGISTER_DIALOG(GalleryAmount, kGalleryAmount);

    // Names must match those in controls. Rectangles are left, top, right, bottom inside the 140
    // by 136 dialog.
    constexpr ControlPlace kAmountPlaces[] = {
        { u"statictext_title", { 8, 4, 108, 26 } },
        { u"editbox_count", { 12, 38, 66, 60 } },
        { u"statictext_most", { 74, 38, 130, 60 } },
        { u"slider_part", { 12, 72, 128, 88 } },
        { u"button_ok", { 30, 100, 110, 124 } },
    };
    DRAWN_LAYOUT(GalleryAmount, { 140, 136 }, kAmountPlaces);
}
