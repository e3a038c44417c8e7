// What players do with mouse, keyboard and input method, from the window system's events to the widgets.
#include "demo/gallery/Gallery.h"
#include "demo/interface/DrawnLayout.h"
#include "dialogs/quest/CFTutorialMsgDlg.h"
#include "platform/Clipboard.h"
#include "platform/Window.h"
#include "tests/platform/SdlInput.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListView.h"

#include <gtest/gtest.h>

using namespace platform;

namespace
{
    // Runs real SDL events through a platform window into a headless client. Tests queue input
    // with the helpers and see its effect after Pump.
    struct InputTest : testing::Test
    {
        InputTest()
        {
            WriteLayouts();
            window->Show();
            Pump();
        }

        // Hands on the waiting messages in the window's order, then runs one frame, so that what
        // the canvas holds shows the state after the input.
        void Pump()
        {
            for (WindowMessage message; window->NextMessage(message);)
                client.Dialogs().MsgProc(message);
            client.Frame();
        }
        CDialogInterface& Open(WindowId id, Point place = { 100, 100 })
        {
            client.OpenDialog(id);
            CDialogInterface& dialog = *client.GetDialog(id);
            dialog.SetPosition(place.x, place.y);
            return dialog;
        }
        // The cast is to a reference, so a control of another class throws std::bad_cast instead
        // of giving a null pointer to check.
        template <class T>
        T& Control(const CDialogInterface& dialog, const char16_t* name)
        {
            return dynamic_cast<T&>(*dialog.FindControlByName(name));
        }
        // Turns a place inside a control into one inside the window: a dialog at 100, a control at
        // 30 in it and an x of 20 give 150.
        static Point In(const CDUIControl& control, int32_t x, int32_t y)
        {
            return { control.GetDialog()->GetX() + control.GetX() + x,
                control.GetDialog()->GetY() + control.GetY() + y };
        }
        void ClickAt(Point point)
        {
            MoveMouse(point.x, point.y);
            ClickMouse(point.x, point.y);
            Pump();
        }
        // Pumps after the press and after the move, so that the widget has handled the press and
        // drawn a frame before the mouse goes on.
        void DragTo(Point from, Point to)
        {
            MoveMouse(from.x, from.y);
            SendButton(SDL_MOUSEBUTTONDOWN, from.x, from.y);
            Pump();
            MoveMouse(to.x, to.y);
            Pump();
            SendButton(SDL_MOUSEBUTTONUP, to.x, to.y);
            Pump();
        }
        // Control goes down before the key and up after it, and the whole sequence is pumped at
        // once, in that order.
        void Shortcut(SDL_Scancode place, SDL_Keycode meaning)
        {
            KeyDown(SDL_SCANCODE_LCTRL, SDLK_LCTRL);
            PressKey(place, meaning);
            KeyUp(SDL_SCANCODE_LCTRL, SDLK_LCTRL);
            Pump();
        }

        // Stands before the client, which takes its pointer when it is made and must be destroyed
        // while the window still exists.
        std::unique_ptr<Window> window = Window::Create(u"tests", { 1024, 768 });
        UiClient client{ window.get() };
    };
}

TEST_F(InputTest, TypesSelectsAndCopies)
{
    const CDialogInterface& letter = Open(kGalleryLetter);
    auto& to = Control<CDUIEditBox>(letter, u"editbox_to");
    auto& text = Control<CDUIEditBox>(letter, u"editbox_text");
    to.ClearText();
    ClickAt(In(to, 20, 10));
    ASSERT_TRUE(to.HasFocus());
    TypeText("Lumia Émilie");
    Pump();
    EXPECT_EQ(std::u16string_view(to.GetText()), u"Lumia Émilie");

    // With the mouse from the first character on, then over all of it with the keyboard.
    DragTo(In(to, 2, 10), In(to, 180, 10));
    Shortcut(SDL_SCANCODE_C, SDLK_c);
    EXPECT_EQ(ClipboardText(), u"Lumia Émilie");
    // Home drops the mouse's selection and puts the caret in front. Five steps with Shift then
    // mark "Lumia", so cutting leaves the space before "Émilie".
    PressKey(SDL_SCANCODE_HOME, SDLK_HOME);
    KeyDown(SDL_SCANCODE_LSHIFT, SDLK_LSHIFT);
    for (int32_t i = 0; i < 5; i++)
        PressKey(SDL_SCANCODE_RIGHT, SDLK_RIGHT);
    KeyUp(SDL_SCANCODE_LSHIFT, SDLK_LSHIFT);
    Shortcut(SDL_SCANCODE_X, SDLK_x);
    EXPECT_EQ(std::u16string_view(to.GetText()), u" Émilie");
    EXPECT_EQ(ClipboardText(), u"Lumia");

    text.ClearText();
    ClickAt(In(text, 20, 10));
    Shortcut(SDL_SCANCODE_V, SDLK_v);
    // Return must break the line as "\r\n" here, and the second paste shows that the clipboard
    // outlives the first.
    PressKey(SDL_SCANCODE_RETURN, SDLK_RETURN);
    Shortcut(SDL_SCANCODE_V, SDLK_v);
    EXPECT_EQ(std::u16string_view(text.GetText()), u"Lumia\r\nLumia");
}

TEST_F(InputTest, ComposesAtTheCaret)
{
    const CDialogInterface& chat = Open(kGalleryChat);
    auto& line = Control<CDUIEditBox>(chat, u"imeedit_line");
    line.SetText(u"ab");
    ClickAt(In(line, 200, 10));
    // The click lands right of the short text, which puts the caret behind "b"; one step left
    // brings it between the two letters.
    PressKey(SDL_SCANCODE_LEFT, SDLK_LEFT);
    Pump();
    ComposeText("꽃", 1);
    Pump();
    EXPECT_EQ(std::u16string_view(line.GetText()), u"ab"); // not accepted yet, yet seen
    EXPECT_TRUE(client.canvas.HasText(u"꽃"));
    // The accepted text comes first and the empty composition ends the preview, so the syllable
    // must not stand there twice.
    TypeText("꽃밭");
    ComposeText("", 0);
    Pump();
    EXPECT_EQ(std::u16string_view(line.GetText()), u"a꽃밭b");
    EXPECT_TRUE(client.canvas.HasText(u"a꽃밭b"));
}

TEST_F(InputTest, TabLeadsToTheNextBox)
{
    const CDialogInterface& letter = Open(kGalleryLetter);
    auto& to = Control<CDUIEditBox>(letter, u"editbox_to");
    auto& secret = Control<CDUIEditBox>(letter, u"editbox_secret");
    ClickAt(In(to, 20, 10));
    PressKey(SDL_SCANCODE_TAB, SDLK_TAB);
    Pump();
    EXPECT_TRUE(secret.HasFocus());
    TypeText("7");
    Pump();
    // The box already holds "lantern", and the typed digit must land behind it, not replace it.
    EXPECT_EQ(std::u16string_view(secret.GetText()), u"lantern7");
}

TEST_F(InputTest, DialogsAreDraggedByTheirTitle)
{
    const CDialogInterface& notice = Open(kGalleryNotice, { 100, 100 });
    const CDialogInterface& options = Open(kGalleryOptions, { 600, 300 });
    // Grips the notice 50 right of and 10 below its corner and moves by 100 and 50, so 100, 100
    // becomes 200, 150.
    DragTo({ 150, 110 }, { 250, 160 });
    EXPECT_EQ(notice.GetX(), 200);
    EXPECT_EQ(notice.GetY(), 150);
    EXPECT_EQ(options.GetX(), 600);
    EXPECT_FALSE(window->HasMouseCapture());
}

TEST_F(InputTest, AHintTakesNoClickFromTheWindowBelow)
{
    const auto& to = Control<CDUIEditBox>(Open(kGalleryLetter), u"editbox_to");
    CDialogInterface& hint = Open(CFTutorialMsgDlg::kId);
    const auto& message = Control<CDUIControl>(hint, u"colorstatic_main");
    const Point place = In(to, 20, 10);
    // Puts the hint's message 5 pixels left of and above the place, so that the click falls on the
    // message and on the box below it.
    hint.SetPosition(place.x - message.GetX() - 5, place.y - message.GetY() - 5);
    hint.Show();
    hint.Activate(true);
    ASSERT_TRUE(message.HasFocus());
    ClickAt(place);
    EXPECT_TRUE(to.HasFocus());
}

TEST_F(InputTest, ItemsAreCarriedFromPlaceToPlace)
{
    const CDialogInterface& shop = Open(kGalleryShop);
    auto& goods = Control<CDUIListView>(shop, u"listview_goods");
    ClickAt(In(Control<CDUIControl>(shop, u"button_next"), 10, 10));
    ClickAt(In(Control<CDUIControl>(shop, u"button_next"), 10, 10)); // the last page has two free places
    ASSERT_TRUE(goods.GetItem(0));
    ASSERT_FALSE(goods.GetItem(14));
    const int32_t icon = goods.GetItem(0)->iconIndex;
    ClickAt(In(goods, 20, 20));
    EXPECT_TRUE(client.Dialogs().IsDragActive());
    // Cells are 40 wide and high, and this is the middle of column 4 in row 2. With five columns
    // that is place 2 * 5 + 4 = 14.
    ClickAt(In(goods, 4 * 40 + 20, 2 * 40 + 20));
    EXPECT_FALSE(client.Dialogs().IsDragActive());
    EXPECT_FALSE(goods.GetItem(0));
    ASSERT_TRUE(goods.GetItem(14));
    EXPECT_EQ(goods.GetItem(14)->iconIndex, icon);
}
