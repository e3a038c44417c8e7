// Townsmen and what they offer.
#include "game/char/NpcClick.h"

#include "core/WindowIds.h"
#include "game/common/TextId.h"
#include "game/common/Texts.h"
#include "present/cltScreenEffect.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIStatic.h"

// Two of them take things for points in one window.
using NpcClickTest = ItemWindowTest<>;
// The window stays the same for both townsmen while its title follows the one spoken to last.
// Going second, first, second shows that the title also turns back, and does not merely change
// once.
TEST_F(NpcClickTest, AWindowTurnsToWhomThePlayerTalksNow)
{
    constexpr CharSlot slot{ 6 };
    static constexpr WindowId exchange = kRidingPointWindow;
    constexpr int32_t title = 6, first = 7046, second = 7056;
    constexpr std::string_view parts[] = { "Layouts", "Texts" };
    // The titles expected below come out of the text tables, so these must be written and loaded
    // before the first talk.
    ASSERT_TRUE(WriteDemoParts(parts));
    ASSERT_TRUE(LoadTextTables());
    const auto talkTo = [&](int32_t kind)
    {
        cltCharClient& npc = *client.GetCharManager().GetChar(slot);
        // The slot is used again for each townsman, but the id differs with the kind: 7046 becomes
        // 27046.
        npc.Init(slot, { .unique = { 20'000 + kind } }, kind, {}, true);
        client.GetCharManager().AddChar(npc);
        TalkToNpc(slot);
        client.Frame();
        client.GetCharManager().DeleteChar(slot);
        const CDialogInterface* const opened = client.GetDialog(exchange);
        const auto* const control = opened ? dynamic_cast<CDUIStatic*>(opened->FindControl(title)) : nullptr;
        // A missing window or title gives an empty text, so the comparison fails instead of the
        // test crashing.
        return control && opened->IsVisible() ? std::u16string(control->GetText()) : u"";
    };
    EXPECT_EQ(talkTo(second), InterfaceText(4213).Get());
    EXPECT_EQ(talkTo(first), NpcText(891).Get());
    EXPECT_EQ(talkTo(second), InterfaceText(4213).Get());
}

// The camera is with him until his window is closed, whoever closes it, or he leaves.
TEST_F(NpcClickTest, ATalkLastsAsLongAsItsWindow)
{
    constexpr CharSlot slot{ 6 };
    constexpr int32_t keeper = 7056;
    constexpr std::string_view parts[] = { "Layouts", "Texts" };
    ASSERT_TRUE(WriteDemoParts(parts));
    ASSERT_TRUE(LoadTextTables());
    cltCharClient& npc = *client.GetCharManager().GetChar(slot);
    npc.Init(slot, { .unique = { 20'000 + keeper } }, keeper, {}, true);
    client.GetCharManager().AddChar(npc);
    cltScreenEffect& view = client.GetScreenEffect();
    TalkToNpc(slot);
    // The view learns of a beginning or ended talk in Action2, so this step has to come before
    // each look at the talk mode.
    view.Action2();
    EXPECT_TRUE(view.IsNpcTalkMode());

    // Closed through the client and not by an answer to the townsman; the talk target has to go as
    // well.
    client.CloseDialog(kRidingPointWindow);
    view.Action2();
    EXPECT_FALSE(view.IsNpcTalkMode());
    EXPECT_FALSE(client.GetTalkTarget());

    TalkToNpc(slot);
    view.Action2();
    EXPECT_TRUE(view.IsNpcTalkMode());
    // Nobody closes the window this time: that the townsman is gone must be enough to free the
    // camera.
    client.GetCharManager().DeleteChar(slot); // he leaves
    view.Action2();
    EXPECT_FALSE(view.IsNpcTalkMode());
}
