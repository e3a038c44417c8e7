/*
 * Puts into words what a window shows, so that two windows, or one at two times, can be compared
 * as text. FaceOf walks through a dialog and its visible child dialogs and stores a description of
 * each drawn control under its path, name and number. The description is made by the kind of
 * control and leaves out what the player has typed or chosen. FindDifferences then names the
 * controls that are missing on one side or look different.
 */
#include "demo/tour/Face.h"

#include "core/Format.h"
#include "core/Utf.h"
#include "game/cltClient.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDialogInterface.h"
#include "ui/TextureRecord.h"

namespace demo
{
    namespace
    {
        // No object of this type is made. As a derived class it may name toolTip, and the pointer
        // to that member then works on any CDUIStatic.
        struct Tips : CDUIStatic
        {
            static std::string Of(const CDUIStatic& control) { return ToUtf8(control.*(&Tips::toolTip)); }
        };
    }

    static std::string Describe(const CDUIStatic& line)
    {
        const std::string tip = Tips::Of(line);
        // An empty tip adds nothing, so lines without one are described by their text alone.
        return Format("\"%s\"%s", ToUtf8(line.GetText()), tip.empty() ? tip : Format(" tip \"%s\"", tip));
    }

    // The entries without the chosen one, which is the player's own.
    static std::string Describe(const CDUIComboBox& box)
    {
        std::string all;
        for (int32_t i = 0; i < box.GetCount(); i++)
            all += ToUtf8(box.GetItemText(i)) + "|";
        return all;
    }

    static std::string Describe(const CDUIListBox& list)
    {
        std::string all;
        for (int32_t row = 0; row < list.GetCount(); row++)
        {
            all += "\n    ";
            // A cell with neither text nor picture is skipped; a texture below 0 means that there
            // is no picture. The colour is written in hexadecimal, so a row that merely changes
            // colour counts as different.
            for (const CDUIListBoxItem::Column& cell : list.GetItem(row)->columns)
                if (!cell.text.empty() || cell.icon.texture >= 0)
                    all += Format("%s%s{%x}|", ToUtf8(cell.text), cell.icon.texture >= 0 ? " icon" : "", cell.color);
        }
        return all;
    }

    static std::string Describe(CDUIListView& view)
    {
        std::string all;
        for (int32_t slot = 0; slot < CDUIListView::kSlots; slot++)
            if (const CDUIListViewItem* const item = view.GetItem(slot))
                all += Format("\n    %d: %s x %d, picture %d/%d, state %d %s", slot, ToUtf8(item->title), item->count,
                    item->iconAtlas, item->iconIndex, item->displayState, ToUtf8(item->key));
        return all;
    }

    static std::string DescribePictures(const CDUIControl& control)
    {
        std::string all;
        // The elements end at the first null one. Those without a texture, or whose texture isn't
        // found, add nothing.
        for (int32_t i = 0; const CDUIElement* const element = control.GetElement(i); i++)
        {
            const TextureRecord* const picture =
                element->texture < 0 ? nullptr : control.GetDialog()->GetTexture(element->texture);
            const Rect part = element->textureRect;
            if (picture)
                all +=
                    Format(" %s(%d, %d, %d, %d)", ToUtf8(picture->path), part.left, part.top, part.right, part.bottom);
        }
        return all;
    }

    static std::string Describe(CDUIControl& control)
    {
        // A hidden control keeps its entry, with this one word, so that its appearing later is
        // noticed.
        if (!control.GetVisible())
            return "hidden";
        std::string all;
        const auto* const button = dynamic_cast<const CDUIButton*>(&control);
        // A button that waits for an answer is disabled for the moment only. It is not called off,
        // or a face would depend on the instant at which it was taken.
        if (!control.GetEnabled() && !(button && button->AwaitsAnswer()))
            all = "off ";
        if (const auto* const check = dynamic_cast<const CDUICheckBox*>(&control); check && check->IsChecked())
            all += "checked ";
        // The order of these tests matters, as a control may be of several of these kinds. The box
        // of choices comes before the plain text and returns, so that its entries are what is
        // described.
        if (const auto* const combo = dynamic_cast<const CDUIComboBox*>(&control))
            return all + Describe(*combo);
        if (const auto* const line = dynamic_cast<const CDUIStatic*>(&control))
            all += Describe(*line);
        if (const auto* const text = dynamic_cast<const CDUIColorStatic*>(&control))
            return all + ToUtf8(text->GetText());
        // Words in a box that can be written in are the player's and are left out; in a read-only
        // one they belong to the window.
        if (const auto* const box = dynamic_cast<const CDUIEditBox*>(&control))
            return all + (box->IsReadOnly() ? ToUtf8(box->GetText()) : std::string());
        if (const auto* const list = dynamic_cast<const CDUIListBox*>(&control))
            return all + Describe(*list);
        if (auto* const view = dynamic_cast<CDUIListView*>(&control))
            return all + Describe(*view);
        return all + DescribePictures(control);
    }

    static void AddFace(const CDUIDialog& window, const std::string& path, Face& face)
    {
        for (int32_t i = 0; i < window.GetControlCount(); i++)
            if (CDUIControl& control = *window.GetControl(i); !control.IsSkipDraw())
                face[Format("%s%s %d", path, ToUtf8(control.GetName()), control.GetId())] = Describe(control);
        for (int32_t i = 0; i < window.GetChildCount(); i++)
            if (const CDUIDialog& part = *window.GetChildDialog(i); part.IsMeantVisible())
                AddFace(part, Format("%s%d/", path, part.GetDialogId().value), face);
    }

    Face FaceOf(WindowId window)
    {
        Face face;
        // A window that doesn't exist gives an empty face, and compared with it every control of
        // another face is a difference.
        if (const CDialogInterface* const dialog = pclClient->GetDialog(window))
            AddFace(*dialog, "", face);
        return face;
    }

    std::set<std::string> FindDifferences(const Face& a, const Face& b)
    {
        std::set<std::string> names;
        // Looks in both directions, as one alone would miss what only the other face has. With x
        // and y in a, y and z in b, and y unlike, the result is x, y and z; the set keeps y from
        // being named twice.
        for (const auto& [one, other] : { std::pair(&a, &b), std::pair(&b, &a) })
            for (const auto& [name, look] : *one)
                if (const auto there = other->find(name); there == other->end() || there->second != look)
                    names.insert(name);
        return names;
    }
}
