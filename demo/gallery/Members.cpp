/*
 * Lists ten guild members in four columns and shows the name of the chosen one below. Creation
 * fills the list, selects a row and shows its name; after that a timer runs the same refill again
 * and again. Double click, Enter and the button share one handler, which acts only when a row is
 * selected.
 */
#include "demo/gallery/Gallery.h"
#include "demo/interface/DrawnLayout.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListBox.h"
#include "ui/ListRefill.h"

namespace
{
    // A list with columns, whose choice survives every refill.
    class GalleryMembers : public CDialogInterface
    {
        const DialogLayout& Layout() const override
        {
            using D = GalleryMembers;
            // The order fixes the column numbers that Refresh uses: 0 is the name and 3 the state.
            // The widths add up to 296 of the 320 that the list box is wide.
            static constexpr ListColumn columns[] = { { 96, kLineLeft, Words(u"Name") },
                { 44, kLineCentre, Words(u"Level") }, { 96, kLineLeft, Words(u"Place") },
                { 60, kLineCentre, Words(u"State") } };
            static constexpr ControlBinding controls[] = {
                Unnamed<CDUIStatic>(10, u"statictext_title", Words(u"Guild of the Lantern"), kLineCentre),
                Bind<&D::members>(11, u"listbox_members", Columns(columns), Change<&D::ShowChoice>,
                    DoubleClick<&D::Whisper>, Enter<&D::Whisper>),
                Bind<&D::choice>(12, u"statictext_choice", kLineLeft),
                Unnamed<CDUIButton>(13, u"button_whisper", Words(u"Whisper"), Click<&D::Whisper>),
            };
            // Action, and with it the refill, is asked for once a second.
            static constexpr DialogLayout layout = { .file = u"DUI/Demo/Members.ddf",
                .dialog = u"dialog_gallery_members",
                .controls = controls,
                .actionMs = 1'000 };
            return layout;
        }

        void OnCreate() override
        {
            constexpr Color header = 0xFFE6CC8A;
            members->SetHeaderColor(header);
            Refresh();
            // The row must exist before it can be selected, so this follows Refresh. Index 1 is
            // the second name.
            members->SetSelectedIndex(1);
            // Called directly, so the label is right even if selecting from code raises no change
            // event.
            ShowChoice();
        }

        void Action() override { Refresh(); }

        void Refresh() override
        {
            constexpr const char16_t* names[] = { u"Wanderer", u"루미아", u"Ярослава", u"하늘소리", u"Marigold",
                u"Old Tom", u"Sefira", u"겨울나무", u"Quickfoot", u"Brannoc" };
            constexpr const char16_t* places[] = { u"Harbour", u"Old Mill", u"Crystal Cave", u"남쪽 성문" };
            // The loop only adds rows, so emptying the list and keeping the choice rest on this
            // object. It needs a name: a temporary would be gone before the first row is added.
            const ListRefill refill(*members);
            for (int32_t i = 0; i < int32_t(std::size(names)); i++)
            {
                // Rows 2, 5 and 8 are away, the other seven are here.
                const bool here = i % 3 != 2;
                CDUIListBoxItem row;
                row.SetColumnTextAndValue(0, names[i], i);
                // Levels fall by 5 a row, from 64 down to 19 in the tenth.
                row.SetColumnText(1, Format(u"%d", 64 - i * 5));
                row.SetColumnText(2, places[i % 4]);
                row.SetColumnText(3, here ? u"here" : u"away");
                row.SetColor(here ? 0xFFE8E4D8 : 0xFF868686);
                // The state column of a present member gets its own colour; an absent one is the
                // same grey throughout.
                row.SetColumnColor(3, here ? 0xFFA3D39C : 0xFF868686);
                members->AddItem(row);
            }
        }

        void ShowChoice()
        {
            // The pointer is null when no row is selected, and the label then reads "Nobody".
            const CDUIListBoxItem* const row = members->GetSelectedItem();
            choice->SetText(row ? row->columns[0].text : u"Nobody");
        }

        void Whisper()
        {
            if (members->GetSelectedItem())
                Tell(u"The whisper is on its way.");
        }

        CDUIListBox* members;
        CDUIStatic* choice;
    };
    REGISTER_DIALOG(GalleryMembers, kGalleryMembers);

    constexpr ControlPlace kMemberPlaces[] = {
        { u"statictext_title", { 10, 4, 300, 26 } },
        { u"listbox_members", { 12, 36, 332, 200 } },
        { u"statictext_choice", { 16, 208, 220, 230 } },
        { u"button_whisper", { 242, 208, 332, 232 } },
    };
    DRAWN_LAYOUT(GalleryMembers, { 344, 244 }, kMemberPlaces);
}
