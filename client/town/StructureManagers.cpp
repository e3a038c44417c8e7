// What the town structures answer: each has one return code of its own, whose first parameter says what happened.
#include "game/town/StructureManagers.h"

#include "base/NamedText.h"
#include "base/ShowMessageBoxF.h"
#include "dialogs/community/CFChatDlg.h"
#include "dialogs/community/CFGuildCraftChat.h"
#include "dialogs/community/CFGuildCreateDlg.h"
#include "dialogs/town/CFMarketDlg.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/common/cltMapPosInfoManager.h"
#include "game/community/NGuildManager_Client.h"
#include "game/town/StructureAnswers.h"
#include "game/town/cltBaterPostManager.h"
#include "game/town/cltCityHallManager.h"
#include "game/town/cltFightManager.h"
#include "game/town/cltHospitalManager.h"
#include "game/town/cltMarketManager.h"
#include "game/town/cltVillageManager.h"
#include "game/town/cltVillageNPCManager.h"
#include "ui/CDialogInterface.h"

#include <algorithm>

using enum StructureAnswer::TextTable;
using enum StructureAnswer::Place;

// --- Bank, arena, warp station, training school, warehouse, guild house ----------------------------------------------

static constexpr StructureAnswer kBank[] = { { 5493, 3, Global, 164 } };
// Here as in the other tables, a row starts with the parameter, the sound, the text table and the
// text number. Sound 0 is silent.
static constexpr StructureAnswer kFight[] = { { 220, 3, Structure, 126 }, { 420, 3, Structure, 125 },
    { 4330, 3, Structure, 124 } };
static constexpr StructureAnswer kWarpStation[] = { { 4330, 3, Structure, 122 } };
// The parameter is searched for, not used as an index, so rows may be added in any order and with
// gaps.
static constexpr StructureAnswer kWareHouse[] = {
    { 0, 3, Structure, 7 },
    { 1, 3, Structure, 248 },
    { 2, 3, Structure, 250 },
    { 3, 3, Structure, 246 },
    { 4, 3, Structure, 247 },
    { 5, 4, Structure, 249 },
    { 6, 4, Structure, 251 },
    { 7, 4, Structure, 252 },
    { 8, 3, Structure, 61 },
    { 9, 3, Structure, 253 },
};

// The pattern of most managers here: any code but its own gets No and is left untouched, its own
// gets Yes even when the parameter is unknown. Such a parameter is shown by number in a message
// box, so that it does not pass unnoticed.
cltStructureMngBasic::Answered cltBankManager::OperateOwn(const cltServerResponseValue& value)
{
    if (value.code != 334)
        return Answered::No;
    if (!ShowStructureAnswer(*this, kBank, value))
        ShowMessageBoxF(u"fd38fdjv", u"D3f:%d", value.siPara1);
    return Answered::Yes;
}

cltStructureMngBasic::Answered cltFightManager::OperateOwn(const cltServerResponseValue& value)
{
    if (value.code != 336)
        return Answered::No;
    if (!ShowStructureAnswer(*this, kFight, value))
        ShowMessageBoxF(u"fd38fdjv", u"D3f:%d", value.siPara1);
    return Answered::Yes;
}

cltStructureMngBasic::Answered cltWarpStationManager::OperateOwn(const cltServerResponseValue& value)
{
    if (value.code != 335)
        return Answered::No;
    if (!ShowStructureAnswer(*this, kWarpStation, value))
        ShowMessageBoxF(u"fd38fdjv", u"D3f:%d", value.siPara1);
    return Answered::Yes;
}

cltStructureMngBasic::Answered cltTrainingSchoolManager::OperateOwn(const cltServerResponseValue& value)
{
    if (value.code != 427)
        return Answered::No;
    // There is no table for the school, so each parameter under its code ends up in this box.
    ShowMessageBoxF(u"Unknown value(darar)",
        u"cltTrainingSchoolManager::ServerRtnValOperate > clServerResponseValue.siPara1 == %d", value.siPara1);
    return Answered::Yes;
}

cltStructureMngBasic::Answered cltWareHouseManager::OperateOwn(const cltServerResponseValue& value)
{
    if (value.code != 429)
        return Answered::No;
    if (!ShowStructureAnswer(*this, kWareHouse, value))
        ShowMessageBoxF(u"WareHouseSVAL", u"WareHouseSVAL:%d", value.siPara1);
    return Answered::Yes;
}

// Puts an item into the page held at the moment. An item for another page is refused, since
// writing it would mix two pages in one view; so is a slot outside 0 to kSlots - 1. False means
// that nothing was changed.
bool cltWareHouseManager::SetSlot(int32_t ofPage, int32_t slot, const cltItem& item)
{
    if (ofPage != page.page || slot < 0 || slot >= WarehousePage::kSlots)
        return false;
    page.items[slot] = item;
    return true;
}

// Says Yes to whatever it is given, without comparing a code first as the other managers do.
cltStructureMngBasic::Answered cltGuildHouseManager::OperateOwn(const cltServerResponseValue&)
{
    return Answered::Yes; // nothing that it answers is shown
}

// Collects the maps of the arenas from the keys MAP_POS_FIGHTMAP1 to MAP_POS_FIGHTMAP10.
cltFightManager::cltFightManager() : cltStructureMngBasic(STRUCTURE_FIGHT)
{
    constexpr int32_t kArenas = 10;
    const auto& places = pclLogic->GetMapPosInfo();
    std::vector<int32_t> maps;
    // An arena without a position is left out and the later ones move up. If the third were
    // missing, the fourth would stand at index 2, so an index in fightMaps is not simply the arena
    // number less one.
    for (int32_t arena = 1; arena <= kArenas; arena++)
        if (const MapPosInfo* const place = places.GetMapPosByKey(Format(u"MAP_POS_FIGHTMAP%d", arena).c_str()))
            maps.push_back(place->map);
    fightMaps = std::move(maps);
}

// --- City hall -------------------------------------------------------------------------------------------------------

static constexpr StructureAnswer kCityHall[] = {
    { 2203, 3, Global, 212 },
    { 3334, 3, Global, 169 },
    { 3335, 3, Global, 244 },
    { 4342, 3, Global, 168 },
    { 4900, 0, Global, 213 },
    { 4901, 3, Notify, 1331 },
    { 4902, 3, Structure, 71 },
    { 6632, 3, Global, 171 },
    { 8766, 3, Global, 173 },
    { 8767, 3, Structure, 283, RedLine },
    { 9037, 3, Global, 174 },
    { 9675, 3, Global, 111 },
    { 9823, 3, Global, 170 },
    { 9834, 0, Global, 175 },
    { 9842, 0, Global, 172 },
    { 9943, 0, Global, 176 },
};

// Several rows have sound 0 and show their text silently. 8767 goes to the screen as a red line
// even when the dialog is open.
cltStructureMngBasic::Answered cltCityHallManager::OperateOwn(const cltServerResponseValue& value)
{
    if (value.code != 331)
        return Answered::No;
    if (!ShowStructureAnswer(*this, kCityHall, value))
        ShowMessageBoxF(u"24fd38fdjv", u"D3f:%d", value.siPara1);
    return Answered::Yes;
}

void cltCityHallManager::EnterStructure()
{
    cltStructureMngBasic::EnterStructure();
    // What was known of the owners belongs to an earlier visit. It is emptied before the request
    // goes out, so that old data does not stand there until the answer comes.
    GetStrInfo().cityHall = {};
    const int32_t village = GetVillage();
    // Without a village number there is nobody to ask about, and the emptied data stays.
    if (village > 0)
        FindOwnChar()->SendMsg(cltMsg(kRequestOwners, VillageNumber{ village }));
}

// The least that a new applicant must offer: a fifth more than the present offer, but not under
// 1000.
int32_t cltCityHallManager::GetMinOffer() const
{
    constexpr int64_t kMin = 1000;
    // Points count only while there is an applicant; otherwise the offer is taken as 0 and the
    // minimum applies.
    const int64_t offered = GetRule().applicant ? GetRule().points : 0;
    // An offer of 999 gives 1000, one of 1000 gives 1200, and one of 1001 gives 1201, as the
    // fraction is dropped. The product is taken in 64 bits and capped before the cast, so a very
    // large offer yields INT32_MAX instead of wrapping to a negative number.
    return int32_t(offered < kMin ? kMin : std::min<int64_t>(offered * 120 / 100, INT32_MAX));
}

// Everything is allowed but the kinds listed here. Both ends of the range are shut out: 239 and
// 271 pass, 240 and 270 do not.
bool cltCityHallManager::IsConstructionAllowed(int32_t kindId)
{
    return !(kindId >= 240 && kindId <= 270) && kindId != 840 && kindId != 940 && kindId != 1040 && kindId != 1140;
}

// --- Hospital --------------------------------------------------------------------------------------------------------

static constexpr StructureAnswer kHospital[] = {
    { 200, 3, Notify, 486 },
    { 202, 3, Structure, 85 },
    { 300, 3, Structure, 84 },
    { 301, 3, Notify, 486 },
};

// One parameter is handled outside the table, because its text takes a number that does not come
// from the server's value.
cltStructureMngBasic::Answered cltHospitalManager::OperateOwn(const cltServerResponseValue& value)
{
    constexpr int32_t kTooFar = 201, kTooFarText = 83, kDistance = 10'000;
    if (value.code != 337)
        return Answered::No;
    if (value.siPara1 == kTooFar)
    {
        // ShowStructureText plays nothing, so the sound that a table row would bring is queued by
        // hand.
        pclLogic->QueueEffectSound(3);
        ShowStructureText(*this, Format(GetText_Structure(kTooFarText), kDistance).c_str());
    }
    else
        ShowStructureAnswer(*this, kHospital, value);
    return Answered::Yes;
}

// --- Trading post and barter post ------------------------------------------------------------------------------------

static constexpr StructureAnswer kTradingPost[] = { { 4050, 0, Structure, 90 }, { 4051, 0, Structure, 84 },
    { 4052, 0, Structure, 61 }, { 4053, 0, Notify, 22 } };

// Most parameters come from the table; 4054 shows the structure's own text, and 4055 and 4056 tell
// of a trade. Later is returned, with nothing shown, while the data for a text is not at hand.
cltStructureMngBasic::Answered cltTradingPostManager::OperateOwn(const cltServerResponseValue& value)
{
    constexpr int32_t kOwnText = 4054, kBought = 4055, kSold = 4056;
    if (value.code != 430)
        return Answered::No;
    if (value.siPara1 == kOwnText)
    {
        // The text is taken from the structure's info, so the village must be known first.
        if (!pclLogic->GetVillageManager().GetVillageInfo(GetVillage()))
            return Answered::Later;
        ShowStructureText(*this, std::u16string(GetStrInfo().text).c_str());
    }
    else if (value.siPara1 == kBought || value.siPara1 == kSold)
    {
        const std::u16string& name = ItemName({ value.para3 });
        // para3 is the item and para2 the money. Without a name or a positive sum the sentence
        // would have holes, so nothing is shown yet.
        if (name.empty() || value.para2 <= 0)
            return Answered::Later;
        char16_t text[512];
        // Buying and selling share these placeholders and differ only in the text, 264 for bought
        // and 268 for sold.
        FormatNamedText(text, GetText_Structure(value.siPara1 == kBought ? 264 : 268), u"itemname", name.c_str(),
            u"$number", 1, u"$money", value.para2);
        ShowStructureText(*this, text);
    }
    else
        ShowStructureAnswer(*this, kTradingPost, value);
    return Answered::Yes;
}

static constexpr StructureAnswer kBaterPost[] = {
    { 4050, 0, Structure, 90 },
    { 4051, 0, Notify, 707 },
    { 4052, 0, Interface, 2007 },
    { 4053, 0, Interface, 2008 },
    { 4054, 0, Notify, 1094 },
};

// 4055 is kept out of the table because its text needs two values, the item's name from para3 and
// the number from para2, where a table row can fill in one.
cltStructureMngBasic::Answered cltBaterPostManager::OperateOwn(const cltServerResponseValue& value)
{
    constexpr int32_t kExchanged = 4055, kExchangedText = 1112, kThanks = 1045;
    if (value.code != 431)
        return Answered::No;
    if (value.siPara1 != kExchanged)
        ShowStructureAnswer(*this, kBaterPost, value);
    else if (const std::u16string& name = ItemName({ value.para3 }); !name.empty() && value.para2 > 0)
    {
        char16_t text[512];
        FormatNamedText(text, GetText_Notify(kExchangedText), u"itemname", name.c_str(), u"$num", value.para2);
        // Line goes to the screen even when the dialog is open, as ShowStructureText tries the
        // dialog only for Dialog.
        ShowStructureText(*this, text, Line);
        ShowStructureText(*this, GetText_Notify(kThanks));
    }
    return Answered::Yes;
}

// --- Market ----------------------------------------------------------------------------------------------------------

static constexpr StructureAnswer kMarket[] = {
    { 1, 3, Structure, 17 },
    { 10, 3, Structure, 7 },
    { 12, 3, Structure, 18 },
    { 13, 3, Structure, 19 },
    { 14, 3, Notify, 1929 },
    { 20, 3, Structure, 8 },
    { 30, 3, Structure, 9 },
    { 40, 3, Structure, 10 },
    { 50, 3, Structure, 11 },
    { 55, 3, Structure, 12 },
    { 60, 3, Structure, 13 },
    { 70, 3, Structure, 14 },
    { 80, 3, Structure, 15 },
    { 90, 3, Structure, 16 },
    { 91, 3, Structure, 295 },
    { 124, 4, Global, 178 },
    { 200, 3, Global, 29 },
    { 201, 3, Global, 179, Dialog, u"$itemnum", 0, 10'000 },
    { 300, 3, Notify, 266 },
    { 301, 3, Global, 29 },
    { 10'000, 3, Global, 180 },
};

// Shows the answer and then tells the buy dialog how it went. Only 124 counts as bought; every
// other parameter in the table refreshes the dialog as not bought, and an unknown one only brings
// up the message box and leaves the dialog alone.
cltStructureMngBasic::Answered cltMarketManager::OperateOwn(const cltServerResponseValue& value)
{
    constexpr int32_t kBought = 124, kBuyCondition = 16;
    if (value.code != 200)
        return Answered::No;
    if (!ShowStructureAnswer(*this, kMarket, value))
        ShowMessageBoxF(u"F3dfd", u"Fdsf3effd:%d", value.siPara1);
    else if (value.siPara1 == kBought)
    {
        // The response is not asked which item it was: pendingItem must still hold the one being
        // bought when this runs.
        if (cltCharClient* const own = FindOwnChar())
            own->ReportQuestCondition(kBuyCondition, pendingItem.unique, 0);
        RefreshBuyDialog(true);
    }
    else
        RefreshBuyDialog(false);
    return Answered::Yes;
}

void cltMarketManager::RefreshBuyDialog(bool bought)
{
    // The cast gives null both when no dialog is open and when it is one of another kind, so the
    // answer is passed on only to a market dialog.
    if (auto* const market = dynamic_cast<CFMarketDlg*>(GetDialog()))
        market->OnAnswer(bought);
}

// Adds one order to the given list. False means that the list is full or the order is already
// there; the list and its empty flag then stay as they were.
bool cltMarketManager::AddOrder(const MarketOrder& order, List list)
{
    MarketOrderList& target = orders[list];
    const auto isSet = [](int32_t key) { return key != 0; }; // what was sold may lack a key
    // One key other than 0, in either set, is enough to make an order recognisable.
    const bool hasKey = std::ranges::any_of(order.keys, isSet) || std::ranges::any_of(order.moreKeys, isSet);
    // All keys, the price, the count and the item must agree. The same keys at another price are
    // therefore another order and get added.
    const auto isSame = [&](const MarketOrder& one) // it comes again when the player asks twice
    {
        return std::ranges::equal(one.keys, order.keys) && std::ranges::equal(one.moreKeys, order.moreKeys) &&
               one.price == order.price && one.count == order.count && one.item.unique == order.item.unique;
    };
    // Orders without a key are not compared: two sales of the same item at the same price may both
    // be real, and the second would otherwise be lost. For orders with a key the second arrival is
    // dropped.
    if (target.orders.size() >= MarketOrderList::kMax || (hasKey && std::ranges::any_of(target.orders, isSame)))
        return false;
    target.orders.push_back(order);
    target.empty = false;
    return true;
}

// --- Guild hall ------------------------------------------------------------------------------------------------------

static constexpr StructureAnswer kGuild[] = {
    { 100, 3, Global, 182, Notice },
    { 5288, 3, Global, 182, Notice },
    { 123, 3, Global, 183, Notice },
    { 130, 3, Notify, 1551, Notice },
    { 154, 3, Global, 184, Notice },
    { 432, 0, Global, 188, Notice },
    { 1276, 0, MessageBox, 477, Notice },
    { 2097, 3, Global, 192, Notice },
    { 2112, 3, Global, 202, Notice },
    { 2309, 3, Global, 201, Notice },
    { 2312, 3, Global, 204, Notice, u"$personnum", 1 },
    { 2322, 3, Global, 191, Notice },
    { 2331, 0, Global, 195, Notice },
    { 2332, 3, Global, 189, Notice },
    { 3454, 3, Global, 189, Notice },
    { 2525, 3, Notify, 663, Line },
    { 4332, 3, Global, 200, Notice, u"$money", 100 },
    { 4565, 3, Global, 194, Notice },
    { 4930, 3, Global, 199, Notice },
    { 4931, 4, Notify, 602, Line },
    { 4932, 4, Notify, 601, Line },
    { 4933, 3, Notify, 603, RedLine },
    { 4934, 4, Notify, 890, RedLine },
    { 4935, 4, Notify, 898, Line },
    { 4936, 4, Notify, 904, RedLine },
    { 4937, 4, Notify, 903, Line },
    { 4938, 4, Notify, 906, RedLine },
    { 4939, 4, Notify, 905, Line },
    { 5287, 3, Global, 197, Notice },
    { 5756, 3, Global, 111, Notice },
    { 7653, 3, Global, 198, Notice },
    { 7665, 3, Global, 190, Notice },
    { 9210, 0, Notify, 1342, Line, u"$time", 1 },
    { 9211, 3, Global, 203, Notice },
    { 9762, 3, Global, 205, Notice },
    { 9763, 3, Notify, 1012, Notice, u"$minlevel", 0, 100 },
    { 9764, 3, Notify, 1060, Notice, u"$minlevel", 0, 100 },
    { 9765, 3, Notify, 1061, Notice },
    { 9766, 3, Notify, 1059, Notice },
    { 9834, 3, Global, 193, Notice },
    { 12'332, 3, Global, 187, Notice },
};

// Two parameters are handled apart from the table: 175 opens a dialog, and 3242 needs a guild's
// name in its text. Of the table rows with a value, 4332 multiplies para2 by 100, so 50 shows as
// 5000, while 9763 has factor 0 and shows 100 whatever para2 is.
cltStructureMngBasic::Answered cltGuildManager::OperateOwn(const cltServerResponseValue& value)
{
    constexpr int32_t kFounded = 175, kApplied = 3242, kAppliedText = 196, kCrafting = 1276;
    if (value.code != 330)
        return Answered::No;
    // For 1276 the craft chat is refreshed if the chat is open, and the notice from the table
    // still follows below. For other parameters the pointer is null and this is skipped.
    if (auto* const chat = value.siPara1 == kCrafting ? pclClient->GetDialog<CFChatDlg>() : nullptr)
        chat->GetGuildCraftChat()->Refresh();
    if (value.siPara1 == kFounded)
    {
        // The order matters: the old dialog is closed, a new one opened, and only then is the
        // pointer fetched, so that Show reaches the new one.
        pclClient->CloseDialog(CFGuildCreateDlg::kId);
        pclClient->OpenDialog(CFGuildCreateDlg::kId, 1000);
        if (auto* const founded = pclClient->GetDialog<CFGuildCreateDlg>())
            founded->Show(); // it waits hidden
    }
    else if (value.siPara1 == kApplied)
    {
        // para2 is the guild's number. A guild that is not known here leaves the name empty, but
        // the number is shown all the same.
        const NGuildUnit* const guild = pclLogic->GetGuildManager().FindGuild(GuildId{ value.para2 });
        char16_t text[512];
        FormatNamedText(text, GetText_TextmgrGlobal(kAppliedText), u"$guildnum", value.para2, u"guildname",
            guild ? guild->GetName() : u"");
        ShowStructureText(*this, text, Notice);
    }
    else
        ShowStructureAnswer(*this, kGuild, value);
    return Answered::Yes;
}

// --- Helpers for hire ------------------------------------------------------------------------------------------------

void cltVillageNPCManager::ResetNPCKinds()
{
    // The counts are handed to AddNPCKind as they stand; the order of the rows becomes the order
    // of the list.
    static constexpr struct
    {
        const char16_t* key;
        int32_t count;
    } kKinds[] = { { u"KIND_GUNNER1", 20 }, { u"KIND_SWORDMAN1", 20 }, { u"KIND_SPEARMAN1", 20 }, { u"KIND_MONK1", 20 },
        { u"KIND_ARCHER1", 20 }, { u"KIND_ARTILLERY1", 20 }, { u"KIND_MIKO1", 20 }, { u"KIND_VIKING1", 20 },
        { u"KIND_HEYCHO", 1 }, { u"KIND_TALVESSE", 1 }, { u"KIND_HARWARD", 1 } };
    // Emptied first, so that a second reset gives the same list; otherwise the kinds would pile up
    // until AddNPCKind refuses more.
    kinds.clear();
    for (const auto& kind : kKinds)
        AddNPCKind(KindIndexHash::FindIndex(kind.key), kind.count);
}

// Appends without looking for the kind, so adding the same one twice makes two entries.
bool cltVillageNPCManager::AddNPCKind(int32_t kind, int32_t count)
{
    // A full list is left unchanged and reported by false.
    if (kinds.size() >= kMaxKinds)
        return false;
    kinds.push_back({ int16_t(kind), int16_t(count) });
    return true;
}
