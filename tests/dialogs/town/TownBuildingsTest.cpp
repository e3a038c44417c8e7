// The town's buildings, used as players use them.
#include "core/WindowIds.h"
#include "dialogs/town/CFStrTabDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/town/StructureManagers.h"
#include "game/town/TownMessages.h"
#include "game/town/cltCityHallManager.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/ServerInfo.h"
#include "tests/dialogs/world/VillageWindows.h"
#include "ui/CDUIEditBox.h"

namespace
{
    // Gives the client the bank, the warehouse and the player's own character, which is a member
    // here and only lent to the character manager.
    struct TownBuildings : VillageWindows
    {
        TownBuildings()
        {
            client.pclPersonInfoManager = MakeOwned<cltPersonInfoManager>();
            client.pclBankManager = MakeOwned<cltBankManager>();
            client.pclWareHouseManager = MakeOwned<cltWareHouseManager>();
            client.GetCharManager().PlaceChar(kOwnSlot, &self);
            self.Init(kOwnSlot, { .unique = { 1 } }, 1, {}, true);
        }
        // The bank window goes first, while character and managers are still in place; then the
        // character is taken out of its slot before it is destroyed.
        ~TownBuildings() override
        {
            client.CloseDialog(kBankWindow);
            client.Dialogs().CloseQueuedDialogs();
            client.GetCharManager().PlaceChar(kOwnSlot, nullptr);
        }
        size_t Count(uint16_t request) { return size_t(std::ranges::count(client.sent, request)); }

        cltCharClient self{ &client.GetCharManager() };
    };
}

TEST_F(TownBuildings, TheBankTakesNoMoreThanIsCarried)
{
    constexpr int32_t typed = 14711, payIn = 14705;
    FindOwnPerson()->SetMoney(1000);
    client.OpenDialog(kBankWindow);
    client.Frame();
    const CDialogInterface& page = *dynamic_cast<CFStrBaseDlg&>(*client.GetDialog(kBankWindow)).GetPage(0);
    // The player carries 1000. One more than that and zero send nothing, the exact sum sends one
    // request. Count covers the whole test, which works as only the last case sends.
    const struct
    {
        const char* amount;
        size_t requests;
    } cases[] = { { "1001", 0 }, { "0", 0 }, { "1000", 1 } };
    for (const auto& c : cases)
    {
        // Without this the digits of one case would be added to those of the last.
        dynamic_cast<CDUIEditBox&>(*page.FindControl(typed)).SetText(u"");
        Click(page, typed);
        TypeText(c.amount);
        Pump();
        Click(page, payIn);
        EXPECT_EQ(Count(kRequestDeposit), c.requests) << c.amount;
    }
    client.OpenDialog(kBankWindow); // the button that opened it closes it
    client.Dialogs().CloseQueuedDialogs();
    EXPECT_FALSE(client.GetDialog(kBankWindow));
}

TEST_F(TownBuildings, TheWarehouseKnowsOnlyItsOpenPage)
{
    const cltWareHouseManager& warehouse = client.GetWareHouseManager();
    client.Receive(GAMEMSG_RESPONSE_WAREHOUSE_PAGEINFO, WarehousePage{ .received = 1, .page = 2 });
    // Page 2 is open, so a change on page 1 must leave slot 3 empty. The same change for page 2 is
    // taken, along with the money it tells.
    WarehouseSlot change{ .page = 1, .slot = 3 };
    change.item.SetNew(201);
    client.Receive(GAEMMSG_RESPONSE_WAREHOUSE_STOREITEM, change);
    EXPECT_TRUE(warehouse.GetPage().items[3].IsEmpty());
    change.page = 2;
    change.money = 77;
    client.Receive(GAEMMSG_RESPONSE_WAREHOUSE_STOREITEM, change);
    EXPECT_EQ(warehouse.GetPage().items[3].unique, 201);
    EXPECT_EQ(FindOwnPerson()->GetMoney(), 77);
    // The reply to taking an item out may leave the money at 0, and that must not wipe out the 77
    // the player has.
    change.money = 0; // of which the other message need not tell
    client.Receive(GAMEMSG_RESPONSE_WAREHOUSE_RESTOREITEM, change);
    EXPECT_EQ(FindOwnPerson()->GetMoney(), 77);
    // One past the last slot, which must be ignored.
    change.slot = WarehousePage::kSlots;
    client.Receive(GAEMMSG_RESPONSE_WAREHOUSE_STOREITEM, change); // there is none
}

TEST_F(TownBuildings, WhatTheOwnerHasChangedIsAskedForAnew)
{
    constexpr int32_t sharedMap = 3000, self = 7, somebody = 8; // on that map there is always a town
    client.SetServerAttributes(kServerSeveralServers);
    FindOwnPerson()->SetMapIndex(sharedMap);
    FindOwnPerson()->SetPersonId({ self });
    client.OpenDialog(kBankWindow);
    cltBankManager& bank = client.GetBankManager();
    // The same server reply is handled twice. Only when the owner is the player himself, with id
    // 7, does the client ask for the building's data again.
    for (const int32_t owner : { somebody, self })
    {
        bank.GetStrInfo().owner = owner;
        // Opening the window may already have asked, so only the difference counts.
        const size_t before = Count(GAMEMSG_REQUEST_STRINFO);
        bank.SetServerRtnValue({ .code = 221, .siPara1 = 9883 });
        bank.ServerRtnValOperate();
        EXPECT_EQ(Count(GAMEMSG_REQUEST_STRINFO) - before, owner == self ? 1u : 0u) << owner;
    }
}

TEST_F(TownBuildings, WhoLosesABuildingSeesWhatVisitorsSee)
{
    constexpr int32_t sharedMap = 3000, chiefButton = 11324, self = 7, somebody = 8;
    client.SetServerAttributes(kServerSeveralServers);
    FindOwnPerson()->SetMapIndex(sharedMap);
    FindOwnPerson()->SetPersonId({ self });
    client.OpenDialog(kBankWindow);
    client.Frame();
    auto& bank = dynamic_cast<CFStrBaseDlg&>(*client.GetDialog(kBankWindow));
    cltStrInfo& info = client.GetBankManager().GetStrInfo();
    info.owner = self;
    // The owner's button leads away from the visitors' page, so page 0 is hidden.
    Click(bank, chiefButton);
    EXPECT_FALSE(bank.GetPage(0)->IsVisible());
    // The owner changes in the data alone, without a message. The window has to notice it during
    // its next frames and go back to page 0.
    info.owner = somebody;
    client.Frame(300);
    EXPECT_TRUE(bank.GetPage(0)->IsVisible());
}

TEST_F(TownBuildings, ANewRulerIsAskedAboutOnce)
{
    constexpr int32_t sharedMap = 3000;
    client.SetServerAttributes(kServerSeveralServers);
    FindOwnPerson()->SetMapIndex(sharedMap);
    client.OpenDialog(kBankWindow);
    const struct
    {
        uint8_t ruler;
        // A request goes out when the ruler differs from the one last told: 4 is new, 4 again is
        // not, 5 is, and so is 0, when nobody rules.
        size_t requests;
    } cases[] = { { 4, 1 }, { 4, 0 }, { 5, 1 }, { 0, 1 } };
    for (const auto& c : cases)
    {
        const size_t before = Count(GAMEMSG_REQUEST_STRINFO);
        client.Receive(GAMEMSG_RESPONSE_VILLAGEGUILDINFO, { c.ruler, 0, 0, 0 });
        EXPECT_EQ(Count(GAMEMSG_REQUEST_STRINFO) - before, c.requests) << int(c.ruler);
    }
}

TEST_F(TownBuildings, AGuildOffersMoreThanTheLastOne)
{
    const struct
    {
        // Without an applicant the points do not matter and 1000 is the least. With one, 2000 asks
        // for a fifth more, 2400, while 900 still gives 1000. At INT32_MAX a fifth more would
        // overflow, so the result stops there.
        int32_t applicant, points, min;
    } cases[] = { { 0, 0, 1000 }, { 0, 5000, 1000 }, { 4, 900, 1000 }, { 4, 2000, 2400 }, { 4, INT32_MAX, INT32_MAX } };
    for (const auto& c : cases)
    {
        cltCityHallManager hall;
        hall.GetStrInfo().cityHall.applicant = { c.applicant };
        hall.GetStrInfo().cityHall.points = c.points;
        EXPECT_EQ(hall.GetMinOffer(), c.min) << c.points;
    }
}
