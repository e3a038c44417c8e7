/*
 * Shows an animated 3D figure beside four pairs of labels and values, with two buttons that turn
 * it. Creation loads the figure, gives it materials and hangs it with a light under one node,
 * which is scaled, placed and turned as a whole. From then on the timed action advances the
 * animation, while the buttons change a stored angle. If the figure can't be loaded, the dialog
 * still shows its texts.
 */
#include "demo/gallery/Gallery.h"
#include "demo/interface/DrawnLayout.h"
#include "engine/render/CharacterShading.h"
#include "engine/render/ModelLoading.h"
#include "scenegraph/NiActorManager.h"
#include "scenegraph/NiColorExtraData.h"
#include "scenegraph/NiDirectionalLight.h"
#include "scenegraph/NiNode.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/UiHost.h"

#include <optional>

namespace
{
    // A figure that lives in a dialog, and can be turned.
    class GalleryHero : public CDialogInterface
    {
        const DialogLayout& Layout() const override
        {
            using D = GalleryHero;
            // Both arrays have four entries, so ids 11 to 14 and 15 to 18 are left for them before
            // the buttons start at 20.
            static constexpr ControlBinding controls[] = {
                Unnamed<CDUIStatic>(10, u"statictext_title", Words(u"Hero"), kLineCentre),
                Bind<&D::labels>(11, u"statictext_label%d", From(1), kLineLeft),
                Bind<&D::values>(15, u"statictext_value%d", From(1), kLineRight),
                Unnamed<CDUIButton>(20, u"button_left", Words(u"<"), Click<&D::TurnLeft>),
                Unnamed<CDUIButton>(21, u"button_right", Words(u">"), Click<&D::TurnRight>),
            };
            // The short interval asks for Action as often as possible, because the animation moves
            // on only there.
            static constexpr DialogLayout layout = {
                .file = u"DUI/Demo/Hero.ddf", .dialog = u"dialog_gallery_hero", .controls = controls, .actionMs = 1
            };
            return layout;
        }

        void OnCreate() override
        {
            constexpr const char16_t* names[] = { u"Level", u"Life", u"Attack", u"Wits" };
            constexpr int32_t numbers[] = { 24, 1'280, 96, 41 };
            // The size of labels bounds the loop, so names, numbers and values need at least as
            // many entries.
            for (size_t i = 0; i < labels.size(); i++)
            {
                labels[i]->SetText(names[i]);
                values[i]->SetText(GroupedNumber(numbers[i]));
            }
            figure = LoadActorManager("NChar3D\\Char\\HEROMSWD2\\HEROMSWD2.kfm");
            // After this return place and shading stay empty too, which is why Action and Turn
            // test their pointers.
            if (!figure)
                return;
            constexpr float size = 2.2f;
            constexpr Point feet = { 72, 222 };
            CharacterColors colors;
            for (auto* const color : { &colors.main, &colors.sub1, &colors.sub2, &colors.debuff })
                *color = new NiColorExtraData(NiColorA(1, 1, 1));
            shading.emplace().AssignMaterials(figure->GetRoot(), colors);
            place = new NiNode;
            place->AttachChild(figure->GetRoot());
            // This pointer holds the light during the setup; once attached, place keeps it alive.
            const NiPointer<NiDirectionalLight> light = new NiDirectionalLight;
            light->SetAmbient({ 0.6f, 0.6f, 0.6f });
            light->SetDiffuse({ 0.6f, 0.55f, 0.5f });
            light->SetRotate(1.1f, { 0.3f, 0, 1 });
            // As a child of place the light turns along with the figure, so the same side stays
            // lit.
            place->AttachChild(light);
            // Being a child gives the light only its transform. This call is what makes it shine
            // on the nodes under place.
            light->AttachAffectedNode(place);
            place->SetScale(size);
            Attach3DObject(place);
            SetNodePosition(place, feet.x, feet.y);
            figure->SetTargetAnimation(1);
            // Goes through Turn so that degrees and the node agree: the figure starts at 20, and
            // one click to the left gives -10.
            Turn(20);
        }

        void Action() override
        {
            // Update takes seconds and the clock counts milliseconds. The cast comes before the
            // division to keep the fraction, so 1500 becomes 1.5.
            if (figure)
                figure->Update(float(ui::Clock()) / 1000);
        }

        void TurnLeft() { Turn(-30); }
        void TurnRight() { Turn(30); }
        // Keeps the sum in whole degrees and sets the rotation anew from it, so rounding errors
        // don't add up over many clicks. The factor turns degrees into radians: 20 becomes about
        // 0.349.
        void Turn(int32_t by)
        {
            degrees += by;
            if (place)
                place->SetRotate(float(degrees) * 0.01745f, { 0, 0, 1 });
        }

        std::array<CDUIStatic*, 4> labels, values;
        NiPointer<NiActorManager> figure;
        NiPointer<NiNode> place;
        std::optional<CharacterShading> shading; // its materials need a device
        int32_t degrees = 0;
    };
    REGISTER_DIALOG(GalleryHero, kGalleryHero);

    // The last pair is the step from one numbered control to the next: the labels have their tops
    // at 44, 68, 92 and 116.
    constexpr ControlPlace kHeroPlaces[] = {
        { u"statictext_title", { 10, 4, 230, 26 } },
        { u"statictext_label%d", { 150, 44, 200, 64 }, { 0, 24 } },
        { u"statictext_value%d", { 196, 44, 246, 64 }, { 0, 24 } },
        { u"button_left", { 150, 204, 194, 228 } },
        { u"button_right", { 202, 204, 246, 228 } },
    };
    DRAWN_LAYOUT(GalleryHero, { 260, 240 }, kHeroPlaces);
}
