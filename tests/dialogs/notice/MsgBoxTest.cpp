/*
 * Puts questions and notices to the message box through a simulated client and checks who gets
 * which answer. One small asking dialog is opened under two window ids; callbacks write the
 * answers into the list of the dialog that asked, where the tests read them. Much turns on where a
 * question comes from: one raised while the player clicks takes the place of what is shown, while
 * one that comes by itself waits its turn. What waited appears with a later frame, so the tests
 * run one between an answer and the next text.
 */
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/notice/CMsgBox_ItemViewDlg.h"
#include "game/PlayerNews.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"

#include <gtest/gtest.h>

namespace
{
    // A dialog that asks, and writes down what it hears.
    class Asker : public CDialogInterface
    {
    public:
        using CDialogInterface::Ask;
        // PressIn finds the button by this number, while the layout binds the same number to a
        // name.
        static constexpr int32_t kButton = 20;
        const DialogLayout& Layout() const override
        {
            // Both tables are static because the caller gets a reference to the layout, and the
            // layout in turn points at the controls; locals would be gone on return.
            static constexpr ControlBinding controls[] = { Bind<&Asker::button>(
                kButton, u"button_choice", Click<&Asker::Press>) };
            static constexpr DialogLayout layout = {
                .file = u"asker.ddf", .dialog = u"dialog_asker", .controls = controls
            };
            return layout;
        }
        void Press()
        {
            // Without a handler the press does nothing here, yet it is still a click in this
            // window, which GoingOnInTheWindowIsANo relies on.
            if (onPress)
                onPress();
        }

        using CDialogInterface::AskToSend;
        CDUIButton* button;
        std::function<void()> onPress;
        std::vector<std::string> answers;
    };
    static constexpr WindowId kAsker{ 908 }, kOther{ 981 }; // numbers that no window has
    // One class under two ids, so that two askers can stand open at once and compete for the box.
    REGISTER_DIALOG(Asker, kAsker, kOther);

    struct MsgBoxTest : testing::Test
    {
        MsgBoxTest()
        {
            client.InstallLayout<Asker>();
            client.InstallLayout<CFMsgBoxDlg>();
            client.OpenDialog(kAsker);
            client.OpenDialog(kOther);
        }
        // The id must belong to an open Asker: the cast result is dereferenced unchecked. Closing
        // the dialog ends the life of what is returned, so fetch it again after reopening.
        Asker& At(WindowId id) { return *dynamic_cast<Asker*>(client.GetDialog(id)); }

        // Asks in the name of an open dialog and passes on whether the box took the question. The
        // answer lands in the owner's list as name plus " yes" or " no"; with no name given it
        // keeps the leading space, which is why some tests expect " yes". Without an owner no
        // callbacks are set.
        bool Show(WindowId owner, uint16_t kind, int32_t slot = -1, uint16_t buttons = MsgBoxInfo::kYesNo,
            const std::string& name = "")
        {
            MsgBoxInfo info;
            info.Set(owner ? client.GetDialog(owner) : nullptr, u"Title", u"Sure?", buttons, kind, slot);
            if (owner)
            {
                // The list is held by reference and lives in the asker, so an answer must not
                // arrive after that dialog has closed. The name is copied, because the caller's
                // string is gone by then.
                info.yes = [&heard = At(owner).answers, name] { heard.push_back(name + " yes"); };
                info.no = [&heard = At(owner).answers, name] { heard.push_back(name + " no"); };
            }
            return client.ShowMsgBox(info);
        }
        // A notice has no owner and no callbacks, just an OK button, so nobody learns that it was
        // read.
        void Tell(const char16_t* text)
        {
            MsgBoxInfo info;
            info.Set(nullptr, u"Notice", text, MsgBoxInfo::kOk, 0);
            client.ShowMsgBox(info);
        }
        // Runs a frame first, since the canvas shows what was last drawn. That frame may also
        // bring up the next waiting text, so this is more than a look.
        bool Reads(const char16_t* text)
        {
            client.Frame();
            return client.canvas.HasText(text);
        }
        void PressIn(WindowId window)
        {
            const CDUIControl* const button = At(window).FindControl(Asker::kButton);
            client.Click({ At(window).GetX() + button->GetX() + 2, At(window).GetY() + button->GetY() + 2 });
        }
        CFMsgBoxDlg* Box() { return client.GetDialog<CFMsgBoxDlg>(); }
        // The box may be gone or merely hidden after an answer; both count as not asking.
        bool IsAsking() { return Box() && Box()->IsVisible(); }
        // Clicks the middle of the control. The box must exist and have a control of that name.
        void Press(const char16_t* name)
        {
            const CDUIControl* const control = Box()->FindControlByName(name);
            client.Click({ Box()->GetX() + control->GetX() + control->GetWidth() / 2,
                Box()->GetY() + control->GetY() + control->GetHeight() / 2 });
        }

        UiClient client;
    };
}

TEST_F(MsgBoxTest, BringsTheAnswerToWhoAsked)
{
    EXPECT_FALSE(Show({}, 3)); // nobody to answer to
    ASSERT_TRUE(Show(kAsker, 3, -1, MsgBoxInfo::kYesNo, "first"));
    EXPECT_TRUE(Reads(u"Title"));
    EXPECT_TRUE(Reads(u"Sure?"));
    Press(u"button_OK");
    // Read without a frame in between: the click itself delivers the answer.
    EXPECT_EQ(At(kAsker).answers, std::vector<std::string>{ "first yes" });
    EXPECT_FALSE(IsAsking());

    Show(kAsker, 4, -1, MsgBoxInfo::kYesNo, "second");
    Press(u"button_Cancel");
    EXPECT_EQ(At(kAsker).answers.back(), "second no");

    // The question goes with whoever asked it, though a new dialog of the same id opens.
    Show(kOther, 7);
    client.CloseDialog(kOther);
    client.OpenDialog(kOther);
    EXPECT_FALSE(IsAsking());
    EXPECT_TRUE(At(kOther).answers.empty());
}

TEST_F(MsgBoxTest, EnterAnswersWhatThePlayerHasAskedFor)
{
    // The question is raised inside the click, and that makes it one the player has asked for.
    // Enter may therefore answer it.
    At(kOther).onPress = [this] { Show(kOther, 3); };
    PressIn(kOther);
    ASSERT_TRUE(IsAsking());
    client.Key(platform::VK_RETURN);
    EXPECT_EQ(At(kOther).answers, std::vector<std::string>{ " yes" });
    // One press of Enter gives a key message and then a character. The character must be taken as
    // well, though the question is already answered.
    EXPECT_TRUE(client.Send({ .id = platform::WM_CHAR, .code = platform::VK_RETURN })) << "it writes nothing";
    client.Frame();
    EXPECT_FALSE(IsAsking());

    // Who wants to chat just then has not read what comes by itself.
    AskPlayer(TextId(), u"Come along?", [] { ADD_FAILURE() << "nobody has said yes"; });
    client.Key(platform::VK_RETURN);
    EXPECT_TRUE(IsAsking());
}

TEST_F(MsgBoxTest, OnlyNoticesStayWhenTheGameIsLeft)
{
    // The box is on the list of windows that may stay, so what decides here is its content: a
    // notice survives leaving the game, a question does not.
    constexpr WindowId staying[] = { CFMsgBoxDlg::kId };
    Tell(u"The server is closed.");
    client.Dialogs().LeaveGame(staying);
    client.Frame();
    EXPECT_TRUE(IsAsking());
    Press(u"button_OK");
    client.Frame();
    // The no handler fails the test. Unlike a dialog's question, this one must vanish without an
    // answer when the box is closed or the game is left.
    const auto ask = []
    {
        AskPlayer(
            TextId(), u"Come along?", [] {}, [] { ADD_FAILURE() << "nobody has said no"; });
    };
    ask();
    client.CloseDialog(CFMsgBoxDlg::kId); // neither by closing it
    client.Frame();
    ask();
    EXPECT_TRUE(IsAsking());
    client.Dialogs().LeaveGame(staying);
    client.Frame();
    EXPECT_FALSE(IsAsking());
}

TEST_F(MsgBoxTest, WhatComesByItselfWaitsForTheAnswer)
{
    // None of these four is raised by a click, so the first stays and the others follow in the
    // order they came: letter, the server's question, the late hour.
    Show(kAsker, 3, -1, MsgBoxInfo::kYesNo, "own");
    Tell(u"You have a letter.");
    Show(kOther, 3, -1, MsgBoxInfo::kYesNo, "server's");
    Tell(u"It is late.");
    EXPECT_TRUE(Reads(u"Sure?"));
    Press(u"button_OK");
    EXPECT_EQ(At(kAsker).answers, std::vector<std::string>{ "own yes" });
    client.Frame();
    EXPECT_TRUE(Reads(u"You have a letter."));
    Press(u"button_OK");
    client.Frame();
    Press(u"button_Cancel");
    EXPECT_EQ(At(kOther).answers, std::vector<std::string>{ "server's no" });
    client.Frame();
    EXPECT_TRUE(Reads(u"It is late."));
}

// Whoever closes the box, and whatever takes its place: who waits for an answer gets one.
TEST_F(MsgBoxTest, AQuestionThatGoesIsANo)
{
    const std::vector<std::string> no = { "old no" };
    Show(kAsker, 3, -1, MsgBoxInfo::kYesNo, "old");
    client.CloseDialog(CFMsgBoxDlg::kId);
    // Takes the answers out and leaves the list empty, so that the next part starts from nothing.
    EXPECT_EQ(std::exchange(At(kAsker).answers, {}), no);

    // Both askers share one layout, so they are set apart for the clicks to reach the right one.
    At(kOther).SetPosition(700, 500);
    At(kAsker).SetPosition(20, 500);
    At(kOther).onPress = [&] { Show(kOther, 3, -1, MsgBoxInfo::kYesNo, "new"); };
    Show(kAsker, 3, -1, MsgBoxInfo::kYesNo, "old");
    // The click raises "new" while "old" is still open. The old question is displaced and its
    // asker hears no at once.
    PressIn(kOther);
    EXPECT_EQ(std::exchange(At(kAsker).answers, {}), no);
    Press(u"button_OK");
    EXPECT_EQ(At(kOther).answers, std::vector<std::string>{ "new yes" });

    // A notice is displaced in the same way but has nobody to tell, so it has to come back once
    // the question is answered.
    Tell(u"Not read yet.");
    PressIn(kOther);
    EXPECT_TRUE(Reads(u"Sure?"));
    Press(u"button_OK");
    client.Frame();
    EXPECT_TRUE(Reads(u"Not read yet."));
    {
        // While this key lives, a question counts as the player's own, just as in a click. It
        // therefore goes before the notice, which is still unread.
        const cltDUIManager::PlayersKey key(client.Dialogs());
        Show(kOther, 3);
    }
    EXPECT_TRUE(Reads(u"Sure?"));
}

TEST_F(MsgBoxTest, AnswersMayAskAgain)
{
    std::string said;
    Asker& asker = At(kAsker);
    asker.Ask(
        TextId(), u"One?",
        [&]
        {
            said += "yes ";
            // Asked while the first answer is still being delivered. Finishing the first question
            // must not close the box over the second.
            asker.Ask(
                TextId(), u"Two?", [&] { said += "yes"; }, [&] { said += "no"; });
        },
        [&] { said += "no "; });
    Press(u"button_OK");
    ASSERT_TRUE(IsAsking());
    client.Frame();
    EXPECT_TRUE(client.canvas.HasText(u"Two?"));
    Press(u"button_Cancel");
    EXPECT_EQ(said, "yes no");
    EXPECT_FALSE(IsAsking());
}

TEST_F(MsgBoxTest, StandsBesideWhoAsks)
{
    // The asker spans 50 to 250, so the box begins at 250, level with its top. The second asker
    // starts at 800, and there the box stands to its left, ending at 800.
    At(kAsker).SetLocationAndSize(50, 100, 200, 150);
    Show(kAsker, 3);
    EXPECT_EQ(Box()->GetX(), 250);
    EXPECT_EQ(Box()->GetY(), 100);
    At(kOther).SetLocationAndSize(800, 120, 200, 150);
    // Takes the first question away, as the second would otherwise wait behind it.
    client.CloseDialog(CFMsgBoxDlg::kId);
    Show(kOther, 3);
    EXPECT_EQ(Box()->GetX() + Box()->GetWidth(), 800);
    EXPECT_EQ(Box()->GetY(), 120);
}

// Who chooses something else meanwhile has not said yes to it.
TEST_F(MsgBoxTest, GoingOnInTheWindowIsANo)
{
    At(kAsker).SetPosition(20, 500);
    At(kOther).SetPosition(700, 500);
    Show(kAsker, 3);
    PressIn(kOther);
    EXPECT_TRUE(IsAsking());
    // The button has no handler here; a click in the asker's own window is enough for a no, while
    // the one in the other window was not.
    PressIn(kAsker);
    EXPECT_FALSE(IsAsking());
    EXPECT_EQ(At(kAsker).answers, std::vector<std::string>{ " no" });
}

TEST_F(MsgBoxTest, NobodyWaitsWhenTheAskerIsHidden)
{
    for (const bool isMenu : { false, true }) // a menu goes with the click that asks
    {
        SCOPED_TRACE(isMenu);
        At(kAsker).Show();
        Show(kAsker, 3);
        // Time passes before an ordinary asker hides, and its question then ends with a no. A menu
        // hides before any frame has run, and its question must outlive it.
        if (!isMenu)
            client.Frame(300);
        At(kAsker).Hide();
        client.Frame(300);
        client.Frame(300);
        EXPECT_EQ(IsAsking(), isMenu);
        EXPECT_EQ(At(kAsker).answers.size(), isMenu ? 0u : 1u);
        // The menu pass expects no answers at all, so the no of the first pass has to go.
        At(kAsker).answers.clear();
    }
}

TEST_F(MsgBoxTest, AsksForWhoHidTheOthers)
{
    for (const bool isAlone : { false, true })
    {
        SCOPED_TRACE(isAlone);
        // Held until the end of the pass. The box was not named among the windows to spare, yet it
        // must be drawn and take the click.
        const Concealment others = isAlone ? client.Dialogs().ConcealAllBut(kAsker, true) : Concealment();
        Show(kAsker, 3);
        client.Frame();
        EXPECT_TRUE(client.canvas.HasText(u"Sure?"));
        Press(u"button_OK");
        EXPECT_FALSE(IsAsking());
    }
}

TEST_F(MsgBoxTest, PlacesItsButtons)
{
    Show(kAsker, 1);
    const CDUIControl* const ok = Box()->FindControlByName(u"button_OK");
    const CDUIControl* const cancel = Box()->FindControlByName(u"button_Cancel");
    // Measured while both buttons show. A lone OK belongs halfway between them: with OK at 100 and
    // Cancel at 200 it would stand at 150.
    const int32_t okX = ok->GetX(), middle = (okX + cancel->GetX()) / 2;
    const struct
    {
        uint16_t buttons;
        int32_t x;
        bool both;
    } cases[] = { { 0, middle, false }, { 1, okX, true }, { 3, middle, false }, { 7, middle, false },
        { 2, okX, true } };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.buttons);
        // Clears the question so that the next does not queue behind it. The box itself must live
        // on, because the two control pointers are used throughout.
        Box()->Withdraw();
        Show(kAsker, 1, -1, c.buttons);
        EXPECT_EQ(ok->GetX(), c.x);
        EXPECT_EQ(cancel->GetVisible(), c.both);
    }
}

TEST_F(MsgBoxTest, StopsAskingWhenToldSo)
{
    Show(kAsker, 5, 2);
    ASSERT_TRUE(IsAsking());
    Press(u"checkbox_noconfirm");
    Press(u"button_OK");
    for (const int32_t slot : { 0, 1, 2 }) // the three share the answer
    {
        Show(kAsker, 5, slot);
        EXPECT_FALSE(IsAsking());
    }
    // One yes from the click and three given without showing the box, for slots 0, 1 and 2. Slot 3
    // is outside the group and asks again.
    EXPECT_EQ(At(kAsker).answers.size(), 4u);
    Show(kAsker, 5, 3);
    EXPECT_TRUE(IsAsking());
}

// What the game asks by itself is not lost when the player asks for something else, nor answered by that.
TEST_F(MsgBoxTest, TheGamesOwnQuestionComesBack)
{
    std::string said;
    At(kOther).SetPosition(700, 500);
    At(kOther).onPress = [&] { Show(kOther, 3); };
    AskPlayer(
        TextId(), u"Move the capital?", [&] { said += "yes"; }, [&] { said += "no"; });
    PressIn(kOther);
    EXPECT_TRUE(Reads(u"Sure?"));
    Press(u"button_OK");
    // Still empty: the OK went to the player's question, and being displaced did not count as a no
    // for the game's.
    EXPECT_EQ(said, "");
    EXPECT_TRUE(Reads(u"Move the capital?"));
    Press(u"button_OK");
    client.Frame();
    EXPECT_EQ(said, "yes");
    EXPECT_FALSE(IsAsking());
}
