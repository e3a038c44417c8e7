// The house that the player is in: its furniture, its people, its chests.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/CFLetterDlg.h"
#include "dialogs/housing/CFHouseChestDlg.h"
#include "dialogs/housing/CFHouseChestListDlg.h"
#include "dialogs/housing/CFHouseFurnitureWareHouse.h"
#include "dialogs/housing/CFHouseNPCSellItemDlg.h"
#include "dialogs/housing/CFHouseStewardDecoState.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/Orders.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/CommonTexts.h"
#include "game/common/ResultCode.h"
#include "game/common/cltServerResponseValue.h"
#include "game/housing/HouseGuestMessages.h"
#include "game/housing/NActor.h"
#include "game/housing/NDecoration.h"
#include "game/housing/NEntity.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/cltItemInfo.h"
#include "present/CNLoading.h"
#include "present/managers/HousingEmployees.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"

#include <algorithm>

// Turns the server's news about a house into changes of what the client knows and shows. A handler
// typically reads a record from the message, does nothing if there is none, and hands it to the
// housing manager, which holds the house's values, chest slots, employees and visitors, or to the
// housing characters, which walk, eat and gesture. Windows come after the data, so that they are
// filled from the new state. A player's house and the furniture shop both come in through
// EnterHouse, and LeaveHouse ends the stay.
ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSINGINFO)
{
    if (const auto info = msg.Body<HouseInfo>())
        GetHousingManager().EnterHouse(*info);
}

// The furniture shop is a house, too; its table says what stands there.
ON_GAMEMSG(GAMEMSG_RESPONSE_FUNITURESHOP_INFO)
{
    const auto news = msg.Body<HouseShopInfo>();
    if (!news)
        return;
    HouseInfo info;
    info.house = news->house;
    info.type = news->type;
    info.name = news->name;
    info.owner = news->owner;
    info.ownerName = news->ownerName;
    info.map = news->map;
    // The count is capped at the length of the array it belongs to. If the array had 10 places and
    // the message said 12, 10 would be kept.
    info.positionCount = std::min<int16_t>(news->positionCount, std::size(news->positions));
    info.editMode = news->editMode;
    info.houseNumber = news->houseNumber;
    info.startSwitch = 1;
    // The whole array is copied, also what lies past positionCount.
    std::ranges::copy(news->positions, info.positions);
    GetHousingManager().EnterHouse(info);
}

// The notice on the experience of the shop has a button for it.
ON_GAMEMSG(GAMEMSG_RESPONSE_FUNITURESHOP_INCREASEEXP)
{
    const auto mayIncrease = msg.Body<uint8_t>();
    // The condition asks whether a byte has come, not what it says. A 0 is therefore passed on to
    // the button just as a 1 is.
    if (auto* const letters = mayIncrease ? GetDialog<CFLetterDlg>() : nullptr)
        letters->SetActionEnabled(*mayIncrease);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSINGSOFUMINFO)
{
    // The records fill only the page that the message names, so the page number has to go along
    // with them.
    if (const auto half = msg.Body<HouseFurniture>())
        GetHousingManager().SetSofumPage(half->page, half->records);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSINGEMPLOYINFO)
{
    const auto news = msg.Records<HouseEmployee>(0, kHouseEmployees);
    for (size_t i = 0; i < news.size(); i++)
    {
        HouseEmployee& employee = GetHousingManager().GetEmployees()[i];
        employee = news[i];
        // Whatever number the message gave is replaced by the client's own: the first record gets
        // kFirstEmployee, the third kFirstEmployee + 2. This must follow the assignment above,
        // which would overwrite it.
        employee.number = cltHousingCharManager::kFirstEmployee + int32_t(i);
        CountRest(employee, 0);
    }
}

// Somebody has gone.
ON_GAMEMSG(GAMEMSG_RESPONSE_CLOSEHOUSING)
{
    const auto news = msg.Body<std::array<int32_t, 2>>(); // character, person
    cltHousingManagerClient& house = GetHousingManager();
    if (!news)
        return;
    house.RemoveVisitor({ (*news)[0] });
    // When the owner goes while the house is being edited, the edit mode falls back to its
    // default. Another visitor's going leaves it alone.
    if ((*news)[1] == house.GetInfo().owner && house.GetInfo().editMode)
        house.SetEditMode({});
}

ON_GAMEMSG(GAMEMSG_RESPONSE_INITMYHOUSINGINFOR)
{
    const auto flags = msg.Records<uint8_t>(0, 2); // the second: another house comes at once
    // The house is left whatever the flags say, even if none could be read.
    GetHousingManager().LeaveHouse();
    // The screen needs both flags in the message and the second one set. One that is already up is
    // not started again.
    if (flags.size() == 2 && flags[1] && !GetLoading().IsShown())
        GetLoading().ShowHousingLoadingScreen(0);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSINGCHARPOS)
{
    const auto news = msg.Body<HouseCharPlace>();
    // The place is looked up by character, and a character without one is ignored.
    HouseCharPosition* const position = news ? GetHousingManager().FindCharPosition(news->charId) : nullptr;
    if (!position)
        return;
    // The stored place is changed even if no figure walks there yet.
    position->x = int16_t(news->x);
    position->y = int16_t(news->y);
    const int32_t slot = GetHousingChars().FindPersonSlot(news->charId);
    // Slots below kFirstPerson are not made to walk by this message, though their stored place has
    // changed above.
    if (cltHousingCharInfo* const person =
            slot >= cltHousingCharManager::kFirstPerson ? GetHousingChars().GetChar(slot) : nullptr)
        person->WalkTo(news->x, news->y);
}

// Another player uses a piece.
ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSINGINTERACTION)
{
    const auto news = msg.Body<HouseInteraction>();
    const int32_t slot = news ? GetHousingChars().FindPersonSlot(news->charId) : 0;
    cltHousingCharInfo* const person = GetHousingChars().GetChar(slot);
    if (!person || slot == cltHousingCharManager::kOwnSlot)
        return;
    // While the house still loads there is no chair yet; he sits down when it comes.
    const bool takes = news->kind == HouseInteraction::kSeat || news->kind == HouseInteraction::kLieDown;
    // Eating does not change where somebody sits, so no place is looked up for kSupper. For the
    // other kinds the place is noted whether or not the piece can be found.
    if (HouseCharPosition* const position =
            news->kind == HouseInteraction::kSupper ? nullptr : GetHousingManager().FindCharPosition(news->charId))
    {
        // Any kind but kSeat and kLieDown clears this, so standing up and waking up free the seat.
        position->isSeated = takes;
        position->seat = news->sofum;
    }
    const DECSYS::NDecoration* const piece = GetHousingManager().FindSofumDecoration(news->sofum);
    // Only these four run the behaviour named in the message. A kind outside the list changes no
    // more than the stored place above.
    constexpr int32_t uses[] = { HouseInteraction::kSeat, HouseInteraction::kStandUp, HouseInteraction::kLieDown,
        HouseInteraction::kWakeUp };
    // Eating needs no piece. For the rest, the behaviour's name ends at its first zero or at the
    // end of its array, so a name that fills the array completely is still read within its bounds.
    if (news->kind == HouseInteraction::kSupper)
        person->Eat();
    else if (piece && piece->GetEntity() && std::ranges::find(uses, news->kind) != std::end(uses))
        piece->GetEntity()->RunBehavior(
            std::string_view(news->behavior, strnlen(news->behavior, sizeof news->behavior)), *person->GetActor());
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSINGCHANGEEDITMODE)
{
    // A negative person is taken as no news, and the present mode stays.
    if (const auto mode = msg.Body<HouseEditMode>(); mode && mode->person >= 0)
        GetHousingManager().SetEditMode(*mode);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSINGUPDATESOFUM)
{
    if (const auto layout = msg.Body<HouseLayout>())
        GetHousingManager().OnLayout(*layout);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_REPAIRFURNITUR)
{
    const auto record = msg.Body<SofumRecord>();
    if (record)
    {
        // The repaired piece is stored before the marks are reset and the player is told of it.
        GetHousingManager().UpdateSofum(*record);
        GetHousingManager().GetMarks().ResetMarks();
        ServerRtnValOperate({ result::HouseNews, result::FurnitureRepaired, record->number });
    }
    // This stands outside the block on purpose of order: the window is refreshed even when no
    // record could be read.
    RefreshDialog<CFHouseStewardDecoState>();
}

// The single visitor and the list of visitors share this path, so both are entered in the same
// way.
static void TakeVisitor(const HouseVisitor& visitor) { pclClient->GetHousingManager().SetVisitor(visitor); }

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSINGSHAPECHARINFO)
{
    if (const auto visitor = msg.Body<HouseVisitor>())
        TakeVisitor(*visitor);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSINGALLSHAPECHARINFO)
{
    // The list begins at byte 8 and has at most ten visitors.
    for (const HouseVisitor visitor : msg.Records<HouseVisitor>(8, 10))
        TakeVisitor(visitor);
}

// --- Chests ----------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_INPUTCHESTITEM)
{
    const auto news = msg.Body<HouseChestChange>();
    if (!news)
        return;
    cltHousingManagerClient& house = GetHousingManager();
    // The store decides what slot means: a place among the furniture, or an index into the chest
    // slots. Only the second is checked here against kHouseChestSlots.
    if (news->store == uint8_t(HouseStore::Furniture))
        house.SetSofum(news->slot, news->sofum);
    else if (news->slot >= 0 && news->slot < kHouseChestSlots)
    {
        HouseChestSlot& slot = house.GetInfo().chest[news->slot];
        slot.item = news->item;
        // An emptied slot belongs to no chest, which -1 stands for. With a count of 3 the slot
        // keeps the chest of the message, with 0 it gets -1.
        slot.chest = news->item.count > 0 ? news->chest : int16_t(-1);
        // The chest comes from the message and not from the slot, which may have just been set to
        // -1 because its last item was taken out.
        if (auto* const chest = GetDialog<CFHouseChestDlg>())
            chest->FillChest(news->chest, news->store);
    }
    // Both lists are refreshed for either store.
    for (const WindowId dialog : { CFHouseFurnitureWareHouse::kId, CFHouseChestListDlg::kId })
        RefreshDialog(dialog);
}
// Putting in and taking out bring the same record, and the count in it tells the rest, so one
// handler serves both.
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_HOUSING_OUTPUTCHESTITEM, GAMEMSG_RESPONSE_HOUSING_INPUTCHESTITEM);

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_SETCHESTITEM)
{
    // Fifteen places of four bytes fill bytes 0 to 59, yet the items begin at byte 64. The offset
    // therefore cannot be replaced by the size of the first array.
    constexpr size_t kPlaces = 15, kItems = 64;
    const auto places = msg.Records<int32_t>(0, kPlaces);
    const auto items = msg.Records<cltItem>(kItems, kPlaces);
    // Place and item belong together by index, so the loop stops at the shorter of the two lists.
    for (size_t i = 0; i < std::min(places.size(), items.size()); i++)
    {
        const cltItem item = items[i];
        // An item without a positive unique and a positive count is stored as an empty one. The
        // slot's chest number stays as it was.
        if (const int32_t place = places[i]; place >= 0 && place < kHouseChestSlots)
            GetHousingManager().GetInfo().chest[place].item = item.unique > 0 && item.count > 0 ? item : cltItem();
    }
    RefreshDialog<CFHouseChestDlg>();
    RefreshDialog<CFHouseChestListDlg>();
}

// --- Gestures and news -----------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_CHARANIMATION)
{
    // Only numbers from 20 to 22 become an order. The cast below would otherwise turn any number
    // from the message into an OrderKind.
    constexpr int32_t kFirst = 20, kLast = 22;
    const auto news = msg.Body<std::array<int32_t, 2>>(); // character, gesture
    cltHousingCharInfo* const person =
        news ? GetHousingChars().GetChar(GetHousingChars().FindPersonSlot({ (*news)[0] })) : nullptr;
    if (person && (*news)[1] >= kFirst && (*news)[1] <= kLast)
        person->Act(OrderKind((*news)[1]));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_SETPOPULARITY)
{
    if (const auto news = msg.Body<std::array<int32_t, 2>>())
        std::ranges::copy(*news, GetHousingManager().GetInfo().popularity);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_RESTBUFF)
{
    // At most one person is read. The loop serves as the test whether he is there at all.
    for (const int32_t person : msg.Records<int32_t>(0, 1))
        GetHousingChars().PlayEffectOnPerson({ person }, u"EFT_H_RESTBUFF");
}

ON_GAMEMSG(GAMEMSG_RESPONSE_EMPLOYSKILLLEVELUP)
{
    constexpr int16_t kCheers = 43;
    ShowLine(NotifyText(1819));
    QueueEffectSound(kCheers);
}

// --- Houses for sale -------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSINGNPCSELLITEMLIST)
{
    const auto wares = msg.Body<HouseWares>();
    // Without readable wares the shop is not opened.
    if (auto* const shop = wares ? GetOrOpenDialog<CFHouseNPCSellItemDlg>() : nullptr)
        shop->FillList(*wares);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSINGBUYITEM)
{
    const auto news = msg.Body<HousePurchaseNews>();
    const cltCharClient* const self = FindOwnChar();
    if (!news || !self)
        return;
    // The two refusals are shown without a look at the buyer. Only a completed purchase is
    // compared with the player's own name, so that of somebody else passes in silence.
    if (news->result == HousePurchaseNews::kTooPoor)
    {
        ShowLine(texts::TooLittleMoney, kLineRed);
        QueueEffectSound(169);
    }
    else if (news->result == HousePurchaseNews::kNoRoom)
        ShowLine(NotifyText(707), kLineRed);
    else if (news->result == HousePurchaseNews::kDone && news->buyer == self->GetName())
    {
        ShowLine(NotifyText(20).WithValues(ItemName({ news->item, news->variant })));
        // The house has changed hands, so its name is asked for anew.
        GetHousingManager().RequestHouseName(0, FindOwnPerson()->GetPersonId());
    }
}

// The player has moved, or has a second house.
ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSINGMOVINGHOUSE)
{
    const auto news = msg.Body<HouseMoveNews>();
    const cltPersonInfoChild* const self = FindOwnPerson();
    // News of another person's move is dropped, and the name is asked for only when it is the
    // player's own.
    if (news && self && news->person == self->GetPersonId().value)
        GetHousingManager().RequestHouseName(0, { news->person });
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_TAKEOUTRIDEITEMTOSTABLE)
{
    constexpr int32_t kComes = 1894, kGoes = 1895;
    const auto news = msg.Body<HouseStableNews>();
    cltHousingManagerClient& house = GetHousingManager();
    // What stood in the place must be read before SetMount replaces it, for the text below names
    // it when the place is emptied.
    const int32_t before = news ? house.GetMount(news->place) : 0;
    // Nothing happens for an item that the client does not know, or when an empty place is emptied
    // again: item 0 with before 0 ends here.
    if (!news || (news->item && !FindItemInfo({ news->item })) || (!news->item && !before))
        return;
    // With an item the text says that it comes. With item 0 it says that it goes, and the name is
    // that of before.
    ShowLine(NotifyText(news->item ? kComes : kGoes).With(u"itemname", ItemName({ news->item ? news->item : before })));
    house.SetMount(news->place, news->item);
}
