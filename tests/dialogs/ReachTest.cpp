// Whatever a window lets the player do, he must be able to reach. Each window opens with the demo's own layout, and all
// its buttons are pressed, since each may show something else. Whenever something has changed, the mouse is held to the
// middle of everything that can be used: it must meet just that, on the window and on the screen. A click where one can
// write brings the keyboard.
//
// What lies over others on purpose says so in its window's table (kLocksBelow); what a layout leaves out has no size.
#include "core/Utf.h"
#include "demo/DemoPart.h"
#include "demo/interface/Art.h"
#include "demo/interface/DrawnLayout.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/community/GuildMessages.h"
#include "game/community/NGuildManager_Client.h"
#include "tests/dialogs/AllWindows.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListView.h"

#include <gtest/gtest.h>

#include <set>
#include <string>

using namespace platform;

namespace
{
    Rect RectOf(const CDUIDialog& window)
    {
        return { window.GetX(), window.GetY(), window.GetX() + window.GetWidth(), window.GetY() + window.GetHeight() };
    }

    // Of a list of things, the middle of its first place.
    Point MiddleOf(const CDUIControl& control)
    {
        const auto* const things = dynamic_cast<const CDUIListView*>(&control);
        const Rect place = things ? things->GetCellRect(0) : control.GetBoundingBox();
        // The result is relative to the control's dialog, and callers add the dialog's position to
        // get a point on the screen. A place from 10 to 50 gives 30.
        return { place.left + place.Width() / 2, place.top + place.Height() / 2 };
    }

    // A line covers the ids from its own up to, but not including, id plus count: 100 with a count
    // of 3 covers 100 to 102. A line without a type fits controls of every type. Null means that
    // the dialog has no table or that no line fits.
    const ControlBinding* FindLine(const CDUIControl& control)
    {
        if (const auto* const window = dynamic_cast<const CDialogInterface*>(control.GetDialog()))
            for (const ControlBinding& line : window->Layout().controls)
                if (control.GetId() >= line.id && control.GetId() < line.id + line.count &&
                    (!line.type || line.type == control.GetType()))
                    return &line;
        return nullptr;
    }

    // Finds out by trial: it hands the control a mouse move at its middle and looks whether the
    // control now owns the tooltip. The move goes straight to the control, so it does not matter
    // here what lies above it. The tip is cleared before, so that an old one is not taken for an
    // answer, and after, so that none is left behind.
    bool HasTip(CDUIControl& control)
    {
        CDUIDialogResourceManager& manager = *control.GetDialog()->GetResourceManager();
        manager.ClearToolTip();
        control.HandleMouse({ .id = WM_MOUSEMOVE, .point = MiddleOf(control) }, MiddleOf(control));
        const bool isShown = manager.GetToolTipOwner() == &control;
        manager.ClearToolTip();
        return isShown;
    }

    // What its table does with it, and what its kind does by itself.
    bool IsForUse(CDUIControl& control)
    {
        // A line counts only if its first reaction calls something; otherwise the kind of control
        // decides.
        if (const ControlBinding* const line = FindLine(control); line && line->reactions[0].call)
            return true;
        switch (control.GetType())
        {
            case DUI_TYPE_BUTTON:
            case DUI_TYPE_CHECKBOX:
            case DUI_TYPE_RADIOBUTTON:
            case DUI_TYPE_COMBOBOX:
            case DUI_TYPE_SLIDER:
            case DUI_TYPE_LISTBOX:
            case DUI_TYPE_LISTVIEW: return true;
            case DUI_TYPE_EDITBOX:
            // A box that can only be read still has to be reached if it shows a tip.
            case DUI_TYPE_IMEEDITBOX: return !static_cast<CDUIEditBox&>(control).IsReadOnly() || HasTip(control);
            default: return HasTip(control);
        }
    }

    // As the window itself hands the mouse on: the last part first, then what stands on the window.
    const CDUIControl* FindHearer(const CDUIDialog& window, Point point)
    {
        // The same point is passed down unchanged to parts at any depth, so it has to be a point
        // on the screen. The first hit ends the search, so a control of a visible part wins over
        // those of the window that holds it.
        for (int32_t i = window.GetChildCount(); i-- > 0;)
            if (window.GetChildDialog(i)->IsVisible())
                if (const CDUIControl* const found = FindHearer(*window.GetChildDialog(i), point))
                    return found;
        return window.GetControlAtPoint(point.x, point.y, false);
    }

    // Nobody sees where a window without a face ends.
    bool HasFace(const CDUIDialog& part)
    {
        const auto* const window = dynamic_cast<const CDialogInterface*>(&part);
        // A window has a face if its layout names a dialog and no registered drawing of that same
        // dialog uses kNoArt for the window.
        bool hasFace = window && window->Layout().dialog;
        Registered<DrawnLayout>::ForEach(
            [&](const DrawnLayout& drawn)
            {
                // Testing hasFace first also guards the comparison: while it is true, window and
                // its dialog name are not null.
                if (hasFace && drawn.window.art == &demo::kNoArt &&
                    std::u16string_view(drawn.make()->Layout().dialog) == window->Layout().dialog)
                    hasFace = false;
            });
        return hasFace;
    }

    // One visit to one window. The window is fetched by its id at each step and never kept, since
    // a click may close it or put something else in its place. The index, the last button pressed
    // and the faults already told belong to this visit alone.
    class Visitor
    {
    public:
        // Pages are shown in another window's place: those that it has met so far.
        Visitor(UiClient& client, WindowId id, std::set<WindowId>& pages)
            : client(client), id(id), pages(pages), isPage(pages.contains(id))
        {
        }

        // The order matters: the untouched window is checked first, then the boxes are tried, and
        // only then are buttons pressed, which may change the window. Each loop sets next back to
        // 0 and walks all the controls once.
        void UseAll()
        {
            Open();
            client.Frame();
            CheckWindow();
            for (next = 0; const CDUIControl* const box = FindNext(IsForWriting);)
            {
                Click(*box);
                if (CDUIDialog::GetFocusControl() != box)
                    Tell(*box, "does not take the keyboard");
            }
            for (next = 0; const CDUIControl* const button = FindNext(IsForPressing);)
            {
                // Noted before the click, while the button is sure to exist, so that faults found
                // afterwards say which press led to them, as in " after button_mini (12)".
                pressed = " after " + NameOf(button);
                Click(*button);
                client.Frame();
                CheckWindow();
            }
        }

    private:
        // Brings back a window that the last click closed or hid. The pointer is fetched again
        // after Show, because Show may have done away with the window; if it is still hidden, it
        // is made visible directly. Null ends the walk in FindNext.
        CDialogInterface* Open()
        {
            CDialogInterface* window = client.GetOrOpenDialog(id);
            if (window && !window->IsVisible())
                window->Show();
            if ((window = client.GetDialog(id)) && !window->IsVisible()) // it waits for news
                window->SetVisible(true);
            return window;
        }

        static bool IsForPressing(const CDUIControl& control)
        {
            const int32_t type = control.GetType();
            // The close button is not pressed, but CheckPart still tests that it can be reached.
            return control.GetId() != kCloseButton &&
                   (type == DUI_TYPE_BUTTON || type == DUI_TYPE_CHECKBOX || type == DUI_TYPE_RADIOBUTTON);
        }
        static bool IsForWriting(const CDUIControl& control)
        {
            const auto* const box = dynamic_cast<const CDUIEditBox*>(&control);
            return box && !box->IsReadOnly();
        }

        // Whether the player sees that it can be used; what a layout leaves out has no size.
        static bool IsOffered(const CDUIControl& control)
        {
            // Clicks and checks aim at this middle, so a control that does not contain it is
            // passed over.
            const Point middle = MiddleOf(control);
            return control.GetVisible() && control.GetEnabled() && !control.HasOptionFlag(OBJ_OPTION_MSG_OFF) &&
                   control.GetWidth() > 1 && control.GetHeight() > 1 && control.ContainsPoint(middle.x, middle.y);
        }

        // Moves next past everything it looks at, hits included, so no index comes up twice in one
        // walk. With wanted controls at 2 and 5, the first call returns the one at 2 and leaves
        // next at 3, and the second goes on from there. Null, from a window that does not open or
        // an index past the end, stops the caller's loop.
        const CDUIControl* FindNext(bool (*isWanted)(const CDUIControl&))
        {
            while (const CDialogInterface* const window = Open())
            {
                const CDUIControl* const control = ControlAt(*window, next++);
                if (!control || (isWanted(*control) && control->GetDialog()->IsVisible() && IsOffered(*control)))
                    return control;
            }
            return nullptr;
        }

        void Click(const CDUIControl& control)
        {
            const Point middle = MiddleOf(control);
            client.Click({ control.GetDialog()->GetX() + middle.x, control.GetDialog()->GetY() + middle.y });
        }

        // Does not open the window again: if the press closed it, there is nothing to check.
        void CheckWindow()
        {
            if (const CDialogInterface* const window = client.GetDialog(id); window && window->IsVisible())
                CheckPart(*window, *window);
        }

        // The outermost window is handed down unchanged, because hits are sought from there.
        // Starting from the part itself would miss a control that lies below a neighbouring part.
        void CheckPart(const CDUIDialog& part, const CDUIDialog& window)
        {
            for (int32_t i = 0; i < part.GetControlCount(); i++)
            {
                CDUIControl& control = *part.GetControl(i);
                const Point middle = MiddleOf(control);
                if (IsOffered(control) && IsForUse(control))
                    CheckControl(control, { part.GetX() + middle.x, part.GetY() + middle.y }, window);
            }
            for (int32_t i = 0; i < part.GetChildCount(); i++)
            {
                // Hidden parts are noted too, so that a page is known as one even if it was not
                // shown during this visit.
                pages.insert(part.GetChildDialog(i)->GetDialogId());
                if (part.GetChildDialog(i)->IsVisible())
                    CheckPart(*part.GetChildDialog(i), window);
            }
        }

        void CheckControl(const CDUIControl& control, Point mouse, const CDUIDialog& window)
        {
            const CDUIControl* const met = FindHearer(window, mouse);
            const ControlBinding* const line = met ? FindLine(*met) : nullptr;
            // Another control may answer only if its table line has kLocksBelow. If nothing
            // answers at all, that is a fault as well, told as "lies below nothing".
            if (met != &control && !(line && line->flags & kLocksBelow))
                Tell(control, "lies below " + NameOf(met));
            // A page visited by itself does not stand where its host would put it, so only the
            // test for overlap means anything.
            if (isPage)
                return;
            // At most one of these two faults is told. Being outside the window counts only if the
            // point lies in neither the outermost window nor the control's own dialog, and that
            // dialog has a face whose edge can be seen.
            if (!client.Dialogs().GetScreenRect().Contains(mouse))
                Tell(control, "lies outside the screen");
            else if (!RectOf(window).Contains(mouse) && !RectOf(*control.GetDialog()).Contains(mouse) &&
                     HasFace(*control.GetDialog()))
                Tell(control, "lies outside its window");
        }

        static std::string NameOf(const CDUIControl* control)
        {
            return control ? ToUtf8(control->GetName()) + " (" + std::to_string(control->GetId()) + ")" : "nothing";
        }

        void Tell(const CDUIControl& control, const std::string& fault)
        {
            const auto* const window = dynamic_cast<const CDialogInterface*>(control.GetDialog());
            // The key leaves out the pressed button, so a fault that stays through many presses is
            // told once, with the first press that showed it.
            if (told.insert(NameOf(&control) + fault).second)
                ADD_FAILURE() << "window " << id.value << ", " << (window ? ToUtf8(window->Layout().dialog) : "")
                              << ": " << NameOf(&control) << ' ' << fault << pressed;
        }

        UiClient& client;
        const WindowId id;
        // Owned by the test and shared by all visits at one screen size.
        std::set<WindowId>& pages;
        // Settled when the visit begins: a window counts as a page only if an earlier visit found
        // it inside another window.
        const bool isPage;
        int32_t next = 0;
        std::string pressed;
        std::set<std::string> told;
    };
}

// The menus of a guild are its leader's.
static void LeadGuild(UiClient& client)
{
    constexpr int32_t self = 9;
    FindOwnChar()->Init(kOwnSlot, { .unique = { 1 } }, 1, {}, true);
    FindOwnPerson()->SetName(u"Ann");
    GuildRecord record;
    record.id = { 12 };
    auto own = std::make_unique<NGuildUnit>(record);
    // The member is added first, since own is empty once it has been handed over.
    own->AddMember({ .who{ 0, { self } }, .name{ u"Ann" }, .rank = kGuildMaster });
    client.GetGuildManager().SetMyGuildInfo(std::move(own));
}

TEST(Windows, AllThatCanBeUsedCanBeReached)
{
    UiClient client;
    const SmallModel model(client);
    constexpr std::string_view layouts[] = { "Layouts" };
    ASSERT_TRUE(WriteDemoParts(layouts));
    for (const Size screen : { Size{ 1024, 768 }, Size{ 1440, 900 } })
    {
        SCOPED_TRACE(screen.width);
        client.SetScreenSize(screen);
        // Starts empty for each screen size and grows from window to window, so the order of the
        // ids decides which pages are known in time.
        std::set<WindowId> pages;
        for (const WindowId id : AllWindowIds())
        {
            // Set up again for every window, because the round before ended by leaving the game
            // and its presses may have changed anything.
            LeadGuild(client);
            Visitor(client, id, pages).UseAll();
            // Clears up before the next visit. Clicks go to a point on the screen, so a window
            // left lying there could catch those meant for the next one.
            client.Dialogs().LeaveGame({});
            client.CloseDialog(id);
            client.Dialogs().CloseQueuedDialogs();
            client.Frame();
        }
    }
}
