// A window that works on items, with a small model behind it: the test clicks, and reads what goes to the server.
#pragma once

#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIListView.h"

#include <vector>

// Drives one dialog through simulated clicks and keeps the messages it sends instead of passing
// them on. Open chooses the window, and Click, Carry and Shown then look controls up by name
// inside it, so Open has to come first. It empties the list of sent messages once the window is
// up, so that what a test reads there comes from its own steps.
struct RecordingClient : UiClient
{
    int32_t SendMsg(const cltMsg& msg) override
    {
        sent.push_back(msg);
        return 1;
    }
    std::vector<cltMsg> sent;
};

template <class Client = RecordingClient>
class ItemWindowTest : public testing::Test
{
protected:
    void Open(WindowId id)
    {
        client.OpenDialog(id);
        window = client.GetDialog(id);
        ASSERT_TRUE(window);
        window->Show();
        client.Frame(700);
        client.sent.clear();
    }

    template <class T>
    static T* Find(const CDUIDialog& dialog, const char16_t* name)
    {
        // A control with the right name but another type does not end the search, which goes on
        // depth first through the child dialogs.
        if (T* const control = dynamic_cast<T*>(dialog.FindControlByName(name)))
            return control;
        for (int32_t i = 0; i < dialog.GetChildCount(); i++)
            if (T* const control = Find<T>(*dialog.GetChildDialog(i), name))
                return control;
        return nullptr;
    }

    void Click(const char16_t* name, int32_t cell = 0)
    {
        const auto* const control = Find<CDUIControl>(*window, name);
        ASSERT_TRUE(control);
        const auto* const list = dynamic_cast<const CDUIListView*>(control);
        const Rect place = list ? list->GetCellRect(cell)
                                : Rect{ control->GetX(), control->GetY(), control->GetX() + control->GetWidth(),
                                      control->GetY() + control->GetHeight() };
        // The place is relative to the control's dialog, so the dialog's corner is added to get a
        // point on the screen.
        client.Click({ control->GetDialog()->GetX() + place.left + 15, control->GetDialog()->GetY() + place.top + 10 });
        client.Frame(700);
    }
    void Carry(int32_t slot, const char16_t* place) // from the bag
    {
        // The list's first cell shows slot 15, so slot 17 is a click on cell 2.
        Click(u"listview_solinven", slot - 15);
        Click(place);
    }
    const CDUIListViewItem* Shown(const char16_t* place) const
    {
        return Find<CDUIListView>(*window, place)->GetItem(0);
    }

    Client client;
    SmallModel model{ client };
    CDialogInterface* window = nullptr;
};
