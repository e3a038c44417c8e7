// What every window gets from its form, whatever its table says.
#include "dialogs/pvp/CFBubbleGageDlg.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIButton.h"

#include <gtest/gtest.h>

using namespace platform;

namespace
{
    // Its table names nothing: no button, no timer.
    class PlainDialog : public CDialogInterface
    {
    public:
        static constexpr int32_t kId = 890;

        const DialogLayout& Layout() const override
        {
            static constexpr DialogLayout layout = { .file = u"DUI/Data/Plain.ddf", .dialog = u"dialog_plain" };
            return layout;
        }
        void Show() override
        {
            shows++;
            CDialogInterface::Show();
        }
        void Action() override { actions++; }

        int32_t shows = 0, actions = 0;
    };
    REGISTER_DIALOG(PlainDialog, PlainDialog::kId);

    class DialogForm : public testing::Test
    {
    protected:
        DialogForm()
        {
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
        CDUIButton* const button = Open().GetTitleButton(1);
        hidden ? button->SetVisible(false) : button->SetEnabled(false);
        EXPECT_FALSE(client.Dialogs().CloseTopDialog());
        EXPECT_TRUE(IsOpen());
        client.CloseDialog(PlainDialog::kId);
    }
}

TEST_F(DialogForm, ActionRunsUnasked)
{
    const PlainDialog& dialog = Open();
    client.Frame();
    client.Frame(1'500);
    EXPECT_EQ(dialog.actions, 2);
}

TEST_F(DialogForm, ATimerStartsWhenItIsSet)
{
    PlainDialog& dialog = Open();
    client.Frame();
    dialog.actions = 0;
    dialog.SetAction(true, 7'000);
    client.Frame(6'900);
    EXPECT_EQ(dialog.actions, 0);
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
    const CDUIControl* const bubble = gauge->FindControl(14335);
    client.CloseDialog(CFBubbleGageDlg::kId);
    EXPECT_FALSE(gauge->IsVisible());
    EXPECT_EQ(client.GetDialog<CFBubbleGageDlg>(), gauge);
    EXPECT_TRUE(bubble->GetVisible());

    client.Dialogs().LeaveGame({});
    ASSERT_TRUE(client.GetDialog<CFBubbleGageDlg>());
    EXPECT_FALSE(client.GetDialog<CFBubbleGageDlg>()->FindControl(14335)->GetVisible());
}
