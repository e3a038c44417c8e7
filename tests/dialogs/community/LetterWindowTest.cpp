/*
 * Adds letters while the letter window is open but concealed by another, and checks that its list
 * keeps up.
 */
#include "dialogs/community/CFLetterDlg.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIListBox.h"

#include <gtest/gtest.h>

TEST(LetterWindow, ListsWhatComesBelowAWindowThatHasTheScreen)
{
    constexpr int16_t welcome = 95;
    UiClient client;
    const SmallModel model(client);
    client.InstallLayout<CFLetterDlg>();
    auto* const letters = client.GetOrOpenDialog<CFLetterDlg>();
    ASSERT_TRUE(letters);
    letters->Show();
    cltLetterUnit letter;
    letter.SetKind(welcome);
    // The result is held in a variable so that the concealment can last while the letters arrive.
    const Concealment below = client.Dialogs().ConcealAllBut({}, true);
    EXPECT_TRUE(client.AddLetter(&letter));
    // The same letter twice must give two rows, as the list may not drop one for being alike.
    EXPECT_TRUE(client.AddLetter(&letter));
    const auto& list = static_cast<const CDUIListBox&>(*letters->FindControlByName(u"listbox_letterlist"));
    EXPECT_EQ(list.GetCount(), 2) << "else a row would open its neighbour";
}
