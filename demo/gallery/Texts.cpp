/*
 * Holds two dialogs made mostly of text: a notice with coloured words in a single control, and a
 * letter form with three labelled edit boxes. Both put their sample text in on creation and keep
 * no state of their own beyond the controls. In the letter, links between the boxes lead from the
 * recipient over the seal to the body, and the send button closes the dialog.
 */
#include "demo/gallery/Gallery.h"
#include "demo/interface/DrawnLayout.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/ControlFillers.h"

namespace
{
    // Has no button and no handler of its own; everything it shows is set once in OnCreate.
    class GalleryNotice : public CDialogInterface
    {
        const DialogLayout& Layout() const override
        {
            using D = GalleryNotice;
            static constexpr ControlBinding controls[] = {
                Unnamed<CDUIStatic>(10, u"statictext_title", Words(u"Notice"), kLineCentre),
                Bind<&D::text>(11, u"colorstatic_text"),
            };
            static constexpr DialogLayout layout = {
                .file = u"DUI/Demo/Notice.ddf", .dialog = u"dialog_gallery_notice", .controls = controls
            };
            return layout;
        }

        void OnCreate() override
        {
            // A colour code in angle brackets holds until its closing tag, so each coloured phrase
            // needs its own pair. The two line breaks in a row leave an empty line between the
            // English and the Korean part.
            text->SetText(
                u"<C07>The harvest feast</C> begins tonight at the <C06>old mill</C>. Bring a lantern, and good shoes: there will be dancing.\r\n\r\n오늘 밤 <C07>추수 축제</C>가 시작됩니다. 등불을 가져오세요!");
        }

        CDUIColorStatic* text;
    };
    REGISTER_DIALOG(GalleryNotice, kGalleryNotice);

    constexpr ControlPlace kNoticePlaces[] = {
        { u"statictext_title", { 10, 4, 230, 26 } },
        { u"colorstatic_text", { 14, 38, 246, 160 } },
    };
    DRAWN_LAYOUT(GalleryNotice, { 260, 172 }, kNoticePlaces);

    // The three boxes share one class and differ only by the modes that OnCreate switches on.
    class GalleryLetter : public CDialogInterface
    {
        const DialogLayout& Layout() const override
        {
            using D = GalleryLetter;
            // TabTo names the member to go to next: to leads to secret, and secret to text, where
            // the chain ends. The three labels take ids 11 to 13, so the boxes start at 14.
            static constexpr ControlBinding controls[] = {
                Unnamed<CDUIStatic>(10, u"statictext_title", Words(u"Letter"), kLineCentre),
                Bind<&D::labels>(11, u"statictext_label%d", From(1), kLineLeft),
                Bind<&D::to>(14, u"editbox_to", TabTo<&D::secret>),
                Bind<&D::secret>(15, u"editbox_secret", TabTo<&D::text>),
                Bind<&D::text>(16, u"editbox_text"),
                Unnamed<CDUIButton>(17, u"button_send", Words(u"Send"), Click<&D::CloseDialog>),
            };
            static constexpr DialogLayout layout = {
                .file = u"DUI/Demo/Letter.ddf", .dialog = u"dialog_gallery_letter", .controls = controls
            };
            return layout;
        }

        void OnCreate() override
        {
            constexpr const char16_t* names[] = { u"To", u"Seal", u"Text" };
            // The names stand in the order of the boxes, from top to bottom, since each label is
            // placed beside the box of the same row.
            for (size_t i = 0; i < labels.size(); i++)
                labels[i]->SetText(names[i]);
            to->SetText(u"루미아");
            // The mode is set before the text, so the seal goes into a box that already masks it.
            secret->SetMode(CDUIEditBox::kPassword, true);
            secret->SetText(u"lantern");
            // The body contains a line break, so the box must take several lines before the text
            // is set. The break is a bare \n here, while the notice uses \r\n.
            text->SetMode(CDUIEditBox::kMultiLine, true);
            text->SetText(u"Dear friend,\nthe ship sails on Friday. 금요일에 항구에서 만나요.");
        }

        std::array<CDUIStatic*, 3> labels;
        CDUIEditBox* to;
        CDUIEditBox* secret;
        CDUIEditBox* text;
    };
    REGISTER_DIALOG(GalleryLetter, kGalleryLetter);

    // The labels step by 28 to tops of 38, 66 and 94, the same as those of the three boxes. Moving
    // a box means changing this step or the box beside it as well.
    constexpr ControlPlace kLetterPlaces[] = {
        { u"statictext_title", { 10, 4, 230, 26 } },
        { u"statictext_label%d", { 14, 38, 54, 60 }, { 0, 28 } },
        { u"editbox_to", { 56, 38, 246, 60 } },
        { u"editbox_secret", { 56, 66, 246, 88 } },
        { u"editbox_text", { 56, 94, 246, 176 } },
        { u"button_send", { 166, 184, 246, 208 } },
    };
    DRAWN_LAYOUT(GalleryLetter, { 260, 220 }, kLetterPlaces);
}
