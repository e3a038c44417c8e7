// The menus of a right click on somebody.
#include "dialogs/menu/CFRightMouseMenuDlg.h"
#include "dialogs/menu/CFRightMouseMonsterDlg.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoManager.h"
#include "net/GameRequest.h"
#include "net/records/ServerInfo.h"
#include "tests/dialogs/world/VillageWindows.h"

namespace
{
    // Puts two characters of its own into the manager's slots, so that a test can set the other
    // one's state directly and open a menu on him.
    struct PersonMenu : VillageWindows
    {
        PersonMenu()
        {
            client.pclPersonInfoManager = MakeOwned<cltPersonInfoManager>();
            client.GetCharManager().PlaceChar(kOwnSlot, &self);
            client.GetCharManager().PlaceChar(kOther, &other);
        }
        // The characters are members here and are destroyed before the client in the base, so the
        // manager has to let go of them first.
        ~PersonMenu() override
        {
            client.GetCharManager().PlaceChar(kOwnSlot, nullptr);
            client.GetCharManager().PlaceChar(kOther, nullptr);
        }
        static constexpr CharSlot kOther{ 2 };
        cltCharClient self{ &client.GetCharManager() }, other{ &client.GetCharManager() };
    };
}

TEST_F(PersonMenu, OffersWhatTheOthersStateAllows)
{
    constexpr int32_t joinBattle = 1657, joinWithSquad = 1663, attack = 1664;
    // Attacking needs a server with player killing or an opponent already in battle. The flag
    // 0x200000 takes all three entries away even on such a server, and an open battle takes away
    // the attack alone.
    const struct
    {
        CharState state;
        uint64_t flags;
        uint32_t server;
        bool join, withSquad, attack;
    } cases[] = {
        { {}, 0, 0, true, true, false }, { {}, 0, kServerPlayerKilling, true, true, true },
        { CharState::InBattle, 0, 0, true, false, true },                        // to watch, and to challenge
        { {}, 0x200000, kServerPlayerKilling, false, false, false },             // left in peace
        { CharState::BattleIsOpen, 0, kServerPlayerKilling, true, true, false }, // protected
    };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(Format("state %x, flags %x", c.state, c.flags));
        other.GetStatus().state = c.state;
        other.GetStatus().flags = CharFlag(c.flags);
        client.SetServerAttributes(c.server);
        auto& menu = *client.GetOrOpenDialog<CFRightMouseMenuDlg>();
        menu.OpenForChar(kOther, {}, 100, 100, false);
        EXPECT_EQ(menu.FindControl(joinBattle)->GetVisible(), c.join);
        EXPECT_EQ(menu.FindControl(joinWithSquad)->GetVisible(), c.withSquad);
        EXPECT_EQ(menu.FindControl(attack)->GetVisible(), c.attack);
        // Closed and given a frame, so that each case opens its menu anew with the state just set.
        menu.CloseDialog();
        client.Frame();
    }
}

TEST_F(PersonMenu, StaysOnTheScreenAndGoesWithTheNextClick)
{
    constexpr int32_t detail = 1670, watch = 1671;
    auto& menu = *client.GetOrOpenDialog<CFRightMouseMonsterDlg>();
    other.GetStatus().state = CharState::InBattle;
    // Only 4 pixels are left to the right and below on a screen of 1024 by 768, so the menu has to
    // move back to fit.
    menu.Open(kOther, 1020, 764, false);
    EXPECT_LE(menu.GetX() + menu.GetWidth(), 1024);
    EXPECT_LE(menu.GetY() + menu.GetHeight(), 768);
    EXPECT_LT(menu.FindControl(detail)->GetY(), menu.FindControl(watch)->GetY());

    // The click lands far from the menu, which must close although none of its own controls was
    // hit.
    MoveMouse(300, 300);
    ClickMouse(300, 300);
    Pump();
    client.Frame();
    EXPECT_FALSE(IsShown(CFRightMouseMonsterDlg::kId));
}

TEST_F(PersonMenu, AsksToWatchABattle)
{
    constexpr int32_t watch = 1671;
    auto& menu = *client.GetOrOpenDialog<CFRightMouseMonsterDlg>();
    other.GetStatus().state = CharState::InBattle;
    menu.Open(kOther, 100, 100, false);
    Click(menu, watch);
    // Comparing the whole list also proves that nothing else was sent along with the request.
    EXPECT_EQ(client.sent, std::vector<uint16_t>{ GAMEMSG_REQUEST_BATTLEJOINOBSERVER });
    EXPECT_FALSE(IsShown(CFRightMouseMonsterDlg::kId));
}
