// What every window gets from its form, whatever its table says.
#include "dialogs/battle/CFBubbleGageDlg.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"

#include <gtest/gtest.h>

#include <array>
#include <optional>

using namespace platform;

namespace
{
    // Its table names nothing: no button, no timer.
    class PlainDialog : public CDialogInterface
    {
    public:
        // The dialogs below that are not registered borrow this number, too, when a test creates
        // them by hand.
        static constexpr WindowId kId{ 890 };

        const DialogLayout& Layout() const override
        {
            // Static, because a reference to it is returned. What it says of level, fight and
            // absence is what the tests on refreshing, ending and concealing rely on.
            static constexpr DialogLayout layout = { .file = u"DUI/Data/Plain.ddf",
                .dialog = u"dialog_plain",
                .follows = Follows::Level,
                .until = Moment::Fight,
                .away = Away::InFights };
            return layout;
        }
        void Show() override
        {
            // Counted before the base does its work, so a test can tell a real call of Show from a
            // window that merely became visible. Hide does the same.
            shows++;
            CDialogInterface::Show();
        }
        void Hide() override
        {
            hides++;
            CDialogInterface::Hide();
        }
        void Action() override { actions++; }
        void Refresh() override { refreshes++; }

        int32_t shows = 0, hides = 0, actions = 0, refreshes = 0;
    };
    REGISTER_DIALOG(PlainDialog, PlainDialog::kId);

    class LonelyDialog : public CDialogInterface
    {
        const DialogLayout& Layout() const override
        {
            // A window that bears nobody beside it: while it is shown, the others are concealed.
            static constexpr DialogLayout layout = {
                .file = u"DUI/Data/Plain.ddf", .dialog = u"dialog_plain", .beside = Beside::Nobody
            };
            return layout;
        }
    };
    static constexpr WindowId kLoner{ 888 }, kSecondLoner{ 889 };
    // One class under two numbers, so that two such windows can compete for the screen.
    REGISTER_DIALOG(LonelyDialog, kLoner, kSecondLoner);

    class PartDialog : public CDialogInterface
    {
    public:
        static constexpr WindowId kId{ 95 };
        // Belongs to the class, since the object that counts is itself coming to its end.
        static inline int32_t ends = 0;

        const DialogLayout& Layout() const override
        {
            static constexpr DialogLayout layout = { .file = u"DUI/Data/Plain.ddf", .dialog = u"dialog_other" };
            return layout;
        }
        void OnDestroy() override { ends++; }
    };
    class FrameDialog : public PlainDialog
    {
        // The frame inherits the layout of PlainDialog and so ends with a fight. The part has no
        // such entry and can end then only through its frame.
        void OnCreate() override { CreateChild<PartDialog>(); }
    };
    static constexpr WindowId kFrame{ 96 };
    REGISTER_DIALOG(FrameDialog, kFrame);

    // What its members are, no layout knows; it has pictures of its own, too.
    template <bool isWhole>
    class MixedDialog : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override
        {
            using D = MixedDialog;
            // Three of these names stand in the file as another kind of control than the member:
            // editbox_words is a colorstatic there, imagestatic_place an imagestatic and
            // statictext_story a statictext. The type of the member has to win.
            static constexpr ControlBinding controls[] = {
                Bind<&D::name>(11, u"editbox_name"),
                Bind<&D::words>(12, u"editbox_words"),
                Bind<&D::place>(13, u"imagestatic_place"),
                Bind<&D::story>(14, u"statictext_story"),
                CloseButton(u"button_Leave", Click<&D::Leave>),
            };
            // With whole set, the window also gets those controls of the file that no line above
            // names.
            static constexpr DialogLayout layout = {
                .file = u"DUI/Data/Mixed.ddf", .dialog = u"dialog_mixed", .controls = controls, .whole = isWhole
            };
            return layout;
        }
        void Leave() { leaves++; }

        CDUIIMEEditBox* name;
        CDUIEditBox* words;
        CDUIStatic* place;
        CDUIColorStatic* story;
        int32_t leaves = 0;
    };

    class NamelessDialog : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override
        {
            using D = NamelessDialog;
            // The first two lines accept any name and the last one insists on its own. The
            // dialog's name is free as well, by isAnyName below.
            static constexpr ControlBinding controls[] = {
                Bind<&D::boxes>(11, u"check_agree%d", From(1), kAnyName),
                Bind<&D::more>(13, u"button_more", kAnyName),
                Bind<&D::send>(14, u"button_send"),
            };
            static constexpr DialogLayout layout = {
                .file = u"DUI/Data/Nameless.ddf", .dialog = u"dialog_ours", .controls = controls, .isAnyName = true
            };
            return layout;
        }

        std::array<CDUICheckBox*, 2> boxes;
        CDUIButton *more, *send;
    };

    class RowsDialog : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override
        {
            using D = RowsDialog;
            // The names count from 1 but the arrays from 0, so imagestatic_row2 is rows[1], and
            // Choose is called with 1.
            static constexpr ControlBinding controls[] = {
                Bind<&D::rows>(11, u"imagestatic_row%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::Choose>),
                Bind<&D::icons>(21, u"listview_item%d", From(1)),
                Bind<&D::people>(31, u"listbox_people", When<EVENT_DUI_LISTBOX_RBUTTONDOWN, &D::OpenMenu>,
                    When<EVENT_DUI_LISTBOX_MOUSEOVER, &D::Greet>),
            };
            static constexpr DialogLayout layout = {
                .file = u"DUI/Data/Rows.ddf", .dialog = u"dialog_rows", .controls = controls
            };
            return layout;
        }
        void Choose(int32_t row) { chosen = row; }
        // Asks the list for its selection, so the right button must have selected the row before
        // this is called.
        void OpenMenu() { menuOf = people->GetSelectedIndex(); }
        void Greet() { isGreeted = true; }

        std::array<CDUIImageStatic*, 2> rows;
        std::array<CDUIListView*, 2> icons;
        CDUIListBox* people;
        // Starts at -1, as 0 is a real row and would pass for a choice.
        int32_t chosen = -1, menuOf = -1;
        bool isGreeted = false;
    };

    class DialogForm : public testing::Test
    {
    protected:
        DialogForm()
        {
            // The file has to be there before a window opens. The dialog stands at 100, 100 and
            // its exit button at 150, 10 with a size of 20, so the middle of the button is at 260,
            // 120, where the tests click.
            client.folder.Install(u"DUI/Data/Plain.ddf", "dialog>dialog,dialog_plain,100,100,200,100,\n"
                                                         "button>button,button_Exit,150,10,20,20,\n"
                                                         "dialog>dialog,dialog_other,0,0,9,9,\n"
                                                         "button>button,button_close,0,0,5,5,\n");
        }
        PlainDialog& Open()
        {
            client.OpenDialog(PlainDialog::kId);
            return *client.GetDialog<PlainDialog>();
        }
        // Tells whether the window exists, not whether it can be seen: a hidden or concealed one
        // is still open.
        bool IsOpen() { return client.GetDialog(PlainDialog::kId); }

        UiClient client;
    };
}

TEST_F(DialogForm, AWindowIsShownByItsShow)
{
    const PlainDialog& dialog = Open();
    EXPECT_TRUE(dialog.IsVisible());
    EXPECT_EQ(dialog.shows, 1);
}

TEST_F(DialogForm, TheLayoutsCloseButtonClosesItAndSoDoesEscape)
{
    Open();
    client.Click({ 260, 120 });
    EXPECT_FALSE(IsOpen());

    Open();
    EXPECT_TRUE(client.Dialogs().CloseTopDialog());
    EXPECT_FALSE(IsOpen());

    for (const bool hidden : { true, false })
    {
        // The table names no button, yet the one from the file is found as title button 1.
        CDUIButton* const button = Open().GetTitleButton(1);
        hidden ? button->SetVisible(false) : button->SetEnabled(false);
        // Escape works through the close button: if that is hidden or disabled, the window stays.
        EXPECT_FALSE(client.Dialogs().CloseTopDialog());
        EXPECT_TRUE(IsOpen());
        // It is still open after the refusal. Closing it here gives the next round a new window
        // with an intact button.
        client.CloseDialog(PlainDialog::kId);
    }
}

TEST_F(DialogForm, TheTableDecidesWhatAControlIs)
{
    client.folder.Install(u"DUI/Data/Mixed.ddf", "dialog>dialog,dialog_mixed,100,100,200,200,\n"
                                                 "imagestatic>imagestatic,imagestatic_ground,0,0,200,200,\n"
                                                 "imagestatic>imagestatic,imagestatic_place,7,8,20,20,\n"
                                                 "editbox>editbox,editbox_name,10,40,100,20,\n"
                                                 "colorstatic>colorstatic,editbox_words,10,60,100,40,\n"
                                                 "statictext>statictext,statictext_story,10,100,100,40,\n"
                                                 "button>button,button_Leave,150,10,20,20,\n");
    // Takes both variants of the template, which are types of their own, and puts them through the
    // same steps.
    const auto check = [&](auto&& dialog, int32_t controls)
    {
        SCOPED_TRACE(controls);
        dialog.SetDialogId(PlainDialog::kId);
        dialog.Create();
        // The file holds six controls. Five are bound, and the sixth, imagestatic_ground, is there
        // only in the whole variant.
        EXPECT_EQ(dialog.GetControlCount(), controls);
        EXPECT_EQ(dialog.place->GetX(), 7);
        // The marks for the colour must not reach the screen, where just the words between them
        // are looked for.
        dialog.story->SetText(u"<C05>Long ago</C>");
        dialog.words->SetText(u"Only to read");
        client.Frame();
        EXPECT_TRUE(client.canvas.HasText(u"Long ago"));
        EXPECT_TRUE(client.canvas.HasText(u"Only to read"));
        // The point is 15, 45 within the window and so inside editbox_name, which begins at 10,
        // 40. The click gives it the focus for typing. In the whole variant the ground picture
        // covers this point, too, and must not take the click.
        client.Click({ 115, 145 });
        client.Type(u"Ann");
        EXPECT_EQ(dialog.name->GetText(), std::u16string(u"Ann"));
        client.Click({ 260, 120 });
        EXPECT_TRUE(client.Dialogs().CloseTopDialog());
        // Once for the click on the button and once for closing the top dialog, which runs the
        // same handler.
        EXPECT_EQ(dialog.leaves, 2);
    };
    check(MixedDialog<false>(), 5);
    check(MixedDialog<true>(), 6);
}

TEST_F(DialogForm, FindsWhatEachLayoutCallsAsItLikes)
{
    // The horizontal places 1 to 5 serve as marks: they tell which control of the file a member
    // was given.
    client.folder.Install(u"DUI/Data/Nameless.ddf", "dialog>dialog,dialog_theirs,100,100,200,200,\n"
                                                    "button>button,button_close,1,0,20,20,\n"
                                                    "button>button,button_send,2,0,20,20,\n"
                                                    "button>button,button_NONAME3,3,0,20,20,\n"
                                                    "checkbox>checkbox,checkbox_a,4,0,20,20,\n"
                                                    "checkbox>checkbox,checkbox_b,5,0,20,20,\n");
    NamelessDialog dialog;
    dialog.SetDialogId(PlainDialog::kId);
    dialog.Create();
    EXPECT_EQ(dialog.send->GetX(), 2);
    // Three buttons could be meant. The one named button_close and the one that send claims by its
    // exact name are passed over, which leaves the third.
    EXPECT_EQ(dialog.more->GetX(), 3);
    // Neither name fits the pattern, so the boxes are handed out in the order of the file.
    EXPECT_EQ(dialog.boxes[0]->GetX(), 4);
    EXPECT_EQ(dialog.boxes[1]->GetX(), 5);
}

TEST_F(DialogForm, ItHearsWhatItsTableWaitsFor)
{
    client.folder.Install(u"DUI/Data/Rows.ddf", "dialog>dialog,dialog_rows,100,100,200,200,\n"
                                                "imagestatic>imagestatic,imagestatic_row1,0,0,200,50,\n"
                                                "imagestatic>imagestatic,imagestatic_row2,0,50,200,50,\n"
                                                "listview>listview,listview_item1,5,5,40,40,\n"
                                                "listview>listview,listview_item2,5,55,40,40,\n"
                                                "listbox>listbox,listbox_people,0,100,200,100,,,,,,,,,14,,,,20,\n");
    RowsDialog dialog;
    dialog.SetDialogId(PlainDialog::kId);
    dialog.Create();
    // Within the window this is 20, 75, which lies on listview_item2 as well as on the second row
    // beneath it.
    client.Click({ 120, 175 });
    EXPECT_EQ(dialog.chosen, 1) << "a thing's picture is a part of its row";
    dialog.rows[0]->SetEnabled(false);
    // Now 20, 25, on the picture of the first row. As that row is disabled, the choice stays at 1.
    client.Click({ 120, 125 });
    EXPECT_EQ(dialog.chosen, 1);

    // What its table waits for, the list tells without being asked.
    dialog.people->ShowHeader(false);
    // The list begins at 200 on the screen. Without its header the first row starts right there,
    // so a mouse at 210 is over row 0.
    dialog.people->AddItem({});
    client.Mouse(WM_MOUSEMOVE, { 150, 210 });
    EXPECT_TRUE(dialog.isGreeted);
    client.Mouse(WM_RBUTTONDOWN, { 150, 210 });
    client.Mouse(WM_RBUTTONUP, { 150, 210 });
    // The right button has selected row 0 before the handler asked. Had it not been called, this
    // would still be -1.
    EXPECT_EQ(dialog.menuOf, 0);
}

TEST_F(DialogForm, HiddenForAWhileItHearsNothingOfIt)
{
    PlainDialog& dialog = Open();
    // Optional, so that each reason can be ended by itself while the other goes on.
    std::optional<Concealment> battle = client.Dialogs().Conceal(Away::InArena),
                               match = client.Dialogs().Conceal(Away::OnBattlefields);
    // Lasts until the end of the test, but it is not one of the fights that the layout names: the
    // window comes back below in spite of it.
    const Concealment elsewhere = client.Dialogs().Conceal(Away::OnBattlegrounds);
    EXPECT_FALSE(dialog.IsVisible());
    EXPECT_FALSE(client.Dialogs().CloseTopDialog());
    client.Click({ 260, 120 }); // its close button
    battle.reset();
    // One of two reasons is gone, and the other still conceals the window.
    EXPECT_FALSE(dialog.IsVisible());
    match.reset();
    EXPECT_TRUE(dialog.IsVisible());
    // Concealing and revealing pass by Show and Hide, so the window does not take them for being
    // opened or closed.
    EXPECT_EQ(dialog.shows, 1);
    EXPECT_EQ(dialog.hides, 0);

    // What it does meanwhile holds afterwards, also when it opens only then.
    battle = client.Dialogs().Conceal(Away::InArena);
    // Hidden by itself while concealed. The end of the concealment must not bring it back.
    dialog.Hide();
    battle.reset();
    EXPECT_FALSE(dialog.IsVisible());
    client.CloseDialog(PlainDialog::kId);
    battle = client.Dialogs().Conceal(Away::InArena);
    const PlainDialog& later = Open();
    EXPECT_FALSE(later.IsVisible());

    // Whoever leaves the game finds the login, whatever was hidden and why.
    const Concealment all = client.Dialogs().ConcealAllBut({}, true);
    client.Dialogs().SetUIVisible(4);
    // Overrides the two concealments that are still held here as well as the visibility set above.
    client.Dialogs().RevealAll();
    client.Frame();
    EXPECT_TRUE(later.IsVisible());
    EXPECT_TRUE(client.Dialogs().CloseTopDialog());
}

TEST_F(DialogForm, WhoeverTakesTheScreenGivesItBack)
{
    const PlainDialog& dialog = Open();
    const auto take = [&](WindowId id) { client.OpenDialog(id); };
    const auto close = [&](WindowId id) { client.CloseDialog(id); };
    const auto hide = [&](WindowId id) { client.GetDialog(id)->Hide(); };
    // The windows open in the same order both times, but leave in either order. The first to leave
    // is closed in one round and merely hidden in the other, and both must count as leaving.
    for (const auto& [first, second] : { std::pair{ kLoner, kSecondLoner }, std::pair{ kSecondLoner, kLoner } })
    {
        take(kLoner);
        EXPECT_FALSE(dialog.IsVisible());
        take(kSecondLoner);
        EXPECT_FALSE(client.GetDialog(kLoner)->IsVisible());
        first == kLoner ? close(first) : hide(first);
        client.Frame();
        EXPECT_FALSE(dialog.IsVisible()) << "the other one is still there";
        // Whichever remains has the screen, even if it was concealed by the one that left.
        EXPECT_TRUE(client.GetDialog(second)->IsVisible());
        close(second);
        client.Frame();
        EXPECT_TRUE(dialog.IsVisible());
    }
}

TEST_F(DialogForm, EndsWithWhatItBelongsTo)
{
    for (const Moment moment : { Moment::Talk, Moment::House, Moment::Map })
        EXPECT_FALSE((Open(), client.Dialogs().EndOf(moment)));
    EXPECT_TRUE(client.Dialogs().EndOf(Moment::Fight));
    EXPECT_FALSE(IsOpen());

    // What is away during a fight comes back, and what belongs to it goes.
    Open();
    client.EnterStage(Stage::Arena);
    EXPECT_FALSE(IsOpen());
    // It can be opened in the arena but stays concealed, because its layout has it away in fights.
    EXPECT_FALSE(Open().IsVisible());
    client.LeaveStage(Stage::House); // he is not there
    EXPECT_EQ(client.GetStage(), Stage::Arena);
    client.LeaveStage(Stage::Arena);
    // Leaving the arena does not end a window that was opened there, whereas entering it ended the
    // one from before.
    ASSERT_TRUE(IsOpen());
    EXPECT_TRUE(Open().IsVisible());
}

TEST_F(DialogForm, ItsPartsHearOfItsEnd)
{
    client.OpenDialog(kFrame);
    // Other tests may have ended parts already, so the difference counts and not the number
    // itself.
    const int32_t before = PartDialog::ends;
    EXPECT_TRUE(client.Dialogs().EndOf(Moment::Fight));
    EXPECT_EQ(PartDialog::ends, before + 1);
}

TEST_F(DialogForm, FollowsTheHerosLevelWhileItIsOpen)
{
    PlainDialog& dialog = Open();
    client.Dialogs().Refresh(Follows::Level);
    EXPECT_EQ(dialog.refreshes, 1);
    // A hidden window is still open but is passed over when the level changes.
    dialog.Hide();
    client.Dialogs().Refresh(Follows::Level);
    EXPECT_EQ(dialog.refreshes, 1) << "it fills itself when it is shown again";
}

TEST_F(DialogForm, ActionRunsUnasked)
{
    const PlainDialog& dialog = Open();
    client.Frame();
    client.Frame(1'500);
    // Nobody has set a timer here: these two calls come from what a window does by default.
    EXPECT_EQ(dialog.actions, 2);
}

TEST_F(DialogForm, ATimerStartsWhenItIsSet)
{
    PlainDialog& dialog = Open();
    client.Frame();
    // Drops what the window did by itself before the timer was set.
    dialog.actions = 0;
    dialog.SetAction(true, 7'000);
    client.Frame(6'900);
    EXPECT_EQ(dialog.actions, 0);
    // 6,900 and 200 make 7,100, just past the 7,000 that were set, so the action has run exactly
    // once.
    client.Frame(200);
    EXPECT_EQ(dialog.actions, 1);
}

TEST_F(DialogForm, AStandingWindowKeepsItsNewsUntilThePlayerLeaves)
{
    client.InstallLayout<CFBubbleGageDlg>();
    auto* const gauge = client.GetDialog<CFBubbleGageDlg>(); // nobody opened it
    ASSERT_TRUE(gauge);
    EXPECT_FALSE(gauge->IsVisible());
    gauge->Show();
    gauge->Step(true);
    // This pointer is used again after the closing below, which works because a standing window is
    // hidden then and not destroyed.
    const CDUIControl* const bubble = gauge->FindControl(14335);
    client.CloseDialog(CFBubbleGageDlg::kId);
    EXPECT_FALSE(gauge->IsVisible());
    EXPECT_EQ(client.GetDialog<CFBubbleGageDlg>(), gauge);
    EXPECT_TRUE(bubble->GetVisible());

    client.Dialogs().LeaveGame({});
    ASSERT_TRUE(client.GetDialog<CFBubbleGageDlg>());
    // Fetched again instead of using the old pointers, which need not outlive leaving the game.
    // The bubble that Step had shown is hidden again.
    EXPECT_FALSE(client.GetDialog<CFBubbleGageDlg>()->FindControl(14335)->GetVisible());
}
