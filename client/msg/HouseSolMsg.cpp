// Mercenaries at home: who moves in and out, who trains, and who begins to work there.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/housing/CFHouseChangeSolConfirmDlg.h"
#include "dialogs/housing/CFHouseChangeSolDlg.h"
#include "dialogs/housing/CFHouseChangeSolResultInfoDlg.h"
#include "dialogs/housing/CFHousePullSolDlg.h"
#include "dialogs/housing/CFHouseSolDlg.h"
#include "dialogs/housing/CFHouseSolHuntChangeDlg.h"
#include "dialogs/housing/CFHouseSolHuntDlg.h"
#include "dialogs/housing/CFHouseSolHuntMap.h"
#include "dialogs/housing/CFHouseSolTrainingDlg.h"
#include "dialogs/housing/HouseSolTexts.h"
#include "dialogs/item/CFBootyLottoDlg.h"
#include "dialogs/mercenary/CFSolHallEquipInven.h"
#include "game/PlayerNews.h"
#include "game/char/cltSolInfo.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/cltPItemInfo.h"
#include "game/world/cltEffectManager.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"

#include <algorithm>
#include <cstring>

// --- Who lives there -------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_SOLHALLSETUP)
{
    const auto news = msg.Body<HouseHallNews>();
    cltHousingManagerClient& house = GetHousingManager();
    if (!news)
        return;
    // Every visitor's client keeps the hall up to date, but only the owner is shown the notice.
    house.SetSolHall(news->hall, news->sol);
    if (auto* const notice = house.IsOwnedByPlayer() ? GetOrOpenDialog<CFHousePullSolDlg>() : nullptr)
        notice->ShowPulled(news->hall);
}

// Serves the corps' mercenaries too, through the second registration below. The two differ only in
// the text that is shown.
ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_SOLHALLOUT)
{
    const auto hall = msg.Body<int32_t>();
    const HouseSolHall* const sol = hall ? GetHousingManager().GetSolHall(*hall) : nullptr;
    if (!sol)
        return;
    const bool isOfCorps = msg.GetType() == GAMEMSG_RESPONSE_HOUSING_CORPSSOLHALLOUT;
    // The name is read from the hall itself, so this has to come before SetSolHall empties it at
    // the end.
    ShowLine(NotifyText(isOfCorps ? 3229 : 3230).With(u"SolName", NameOf(*sol)));
    // A talk with the mercenary of another hall goes on undisturbed.
    if (const auto* const talk = GetDialog<CFHouseSolDlg>(); talk && talk->GetHall() == *hall)
        CloseDialog(CFHouseSolDlg::kId);
    GetHousingManager().SetSolHall(*hall, {});
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_HOUSING_CORPSSOLHALLOUT, GAMEMSG_RESPONSE_HOUSING_SOLHALLOUT);

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_GIFTSOLLIST)
{
    const auto news = msg.Body<HouseWishes>();
    // An empty message ends the loop before its first round. A hall without a mercenary is passed
    // over, and one whose wish is not marked isThere keeps the wish it had.
    for (int32_t hall = 0; news && hall < kHouseSolHalls; hall++)
        if (HouseSolHall* const sol = GetHousingManager().GetSolHall(hall); sol && news->wishes[hall].isThere)
            sol->wish = news->wishes[hall];
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_GIFTSOL)
{
    const auto news = msg.Body<HouseGift>();
    HouseSolHall* const sol = news ? GetHousingManager().GetSolHall(news->hall) : nullptr;
    if (!sol)
        return;
    // Only this bit decides; the gift counts as taken whenever it is not set.
    const bool isTaken = !(news->flags & HouseGift::kRefused);
    // Done before the talk is looked for, so that the wish is gone even if the player has closed
    // the window meanwhile.
    if (isTaken)
        sol->wish = {};
    auto* const talk = GetDialog<CFHouseSolDlg>(); // it may have ended meanwhile, or go on with somebody else
    if (!talk || talk->GetHall() != news->hall)
        return;
    if (isTaken)
        return talk->RunMenuEntry(CFHouseSolDlg::kTookGift, news->exp, news->bonus);
    talk->RunMenuEntry(CFHouseSolDlg::kLacksGift, 0, 0);
    // A refused gift leaves the wish in place, so the item he still waits for can be named from
    // it. An item without a name gives no line.
    if (const std::u16string item = ItemName({ sol->wish.item }); !item.empty())
        ShowLine(NotifyText(1491).With(u"itemname", item));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_SOLLEVELUP)
{
    const auto news = msg.Body<HouseSolLevel>();
    HouseSolHall* const sol = news ? GetHousingManager().GetSolHall(news->hall) : nullptr;
    if (!sol)
        return;
    sol->level = news->level;
    // Figures of the halls are numbered in the order of the halls: hall 2 is kFirstFacilityNpc +
    // 2. The level is stored above even if no figure stands there.
    if (const cltHousingCharInfo* const figure =
            GetHousingChars().GetChar(cltHousingCharManager::kFirstFacilityNpc + news->hall))
        GetEffectManager().PlayEffect(figure->GetModel(), GetEffectIndex(u"EFT_LEVELUP"), true);
    if (auto* const talk = GetDialog<CFHouseSolDlg>())
        talk->RefreshName();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_SOLHALL_FULLINFO)
{
    const auto news = msg.Body<HouseHallDetails>();
    cltSolInfo sol;
    // A record that cannot be read ends it here, before a half-filled mercenary reaches the
    // window.
    if (!news || !sol.ReadWire(news->sol))
        return;
    // Creates the item info that the next line copies into; GetItemInfo is used there without a
    // test.
    sol.CreateSolItemInfo();
    std::ranges::copy(news->items, sol.GetItemInfo()->GetWorn());
    // The details are shown only while one of the two windows they belong to is up. An answer that
    // comes after both are closed opens nothing.
    const bool isAsked = IsDialogShown(CFHouseSolDlg::kId) || IsDialogShown(CFHouseSolHuntChangeDlg::kId);
    if (auto* const details = isAsked ? GetOrOpenDialog<CFSolHallEquipInven>() : nullptr)
        details->ShowHallSolRecord(sol);
}

// --- Who trains there ------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_GETSOLHUNTINFO)
{
    const auto news = msg.Body<HouseParty>();
    if (!news)
        return;
    auto* const party = news->opens ? GetOrOpenDialog<CFHouseSolHuntDlg>() : GetDialog<CFHouseSolHuntDlg>();
    // A party window shows one party at a time. If it shows number 3 and news of number 5 comes
    // with neither flag set, the news is dropped; with opens or refreshes it takes the window
    // over.
    if (party && (news->opens || news->refreshes || party->GetParty().number == news->number))
        party->SetParty(*news);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_INPUTSOLHUNT)
{
    const auto news = msg.Body<HouseHallDetails>();
    auto* const party = GetDialog<CFHouseSolHuntDlg>();
    if (!news || !party)
        return;
    party->SetMember(news->hall, HouseTrainee(*news));
    CloseDialog(CFHouseSolTrainingDlg::kId); // what it asks for has changed
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_OUTPUTSOLHUNT)
{
    const auto place = msg.Body<uint8_t>();
    // An empty trainee clears the place. Place 0 is valid, since the test is only whether a place
    // was sent.
    if (auto* const party = place ? GetDialog<CFHouseSolHuntDlg>() : nullptr)
        party->SetMember(*place, {});
    // Closed even without a place or a party window, since its contents depend on who trains.
    CloseDialog(CFHouseSolTrainingDlg::kId);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_GETSOLHUNTMAPINFO)
{
    const auto news = msg.Body<HuntingGrounds>();
    if (!news)
        return;
    // The map is closed first so that the next step opens it anew rather than filling the one on
    // screen.
    if (news->reopens)
        CloseDialog(CFHouseSolHuntMap::kId);
    if (auto* const map = GetOrOpenDialog<CFHouseSolHuntMap>())
        map->SetMapInfo(*news);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_TRAINING_LIMIT)
{
    const auto left = msg.Body<int32_t>();
    if (auto* const party = left ? GetDialog<CFHouseSolHuntDlg>() : nullptr)
        party->SetLimitText(*left);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_TRAINING_INFO)
{
    std::vector<TrainingNeed> needs;
    for (const TrainingNeed need : msg.Records<TrainingNeed>(0, kHouseTrainees))
        needs.push_back(need);
    // The needs belong to the party's window. If that is closed by now, the training window is not
    // opened for them.
    if (auto* const training = GetDialog<CFHouseSolHuntDlg>() ? GetOrOpenDialog<CFHouseSolTrainingDlg>() : nullptr)
        training->SetNeeds(needs);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_TRAINING_START)
{
    // Texts by result: 3 shows text 3278, while 1 and 5 share 3279. The 0 at the front only keeps
    // the index equal to the result, because result 0 is success and goes to the dialog instead.
    static constexpr int32_t kRefusals[] = { 0, 3279, 486, 3278, 3277, 3279 };
    const auto news = msg.Body<TrainingStart>();
    // The result is used as an index below, so both ends are checked; a result beyond the table is
    // ignored without a line.
    if (!news || news->result < 0 || news->result >= int32_t(std::size(kRefusals)))
        return;
    if (news->result)
        return ShowLine(NotifyText(kRefusals[news->result]), kLineRed);
    if (auto* const training = GetOrOpenDialog<CFHouseSolTrainingDlg>())
        training->ShowResult(*news);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_SOLHUNTGETITEM)
{
    // Laid out as it is sent: the three unused bytes bring item to offset 4, with count at 8 and
    // bonus at 12.
    struct Spoils
    {
        uint8_t result = 0;
        uint8_t unused1[3] = {};
        int32_t item = 0, count = 0, bonus = 0;
    };
    const auto news = msg.Body<Spoils>();
    // Any result but 0 opens no window and says nothing.
    auto* const won = news && news->result == 0 ? GetOrOpenDialog<CFBootyLottoDlg>() : nullptr;
    if (!won)
        return;
    // The count includes the bonus, which is shown apart: a count of 5 with a bonus of 2 gives 3
    // and 2. A bonus above the count gives 0 instead of a negative number, and the 64-bit
    // subtraction cannot overflow.
    won->SetLottoItem(news->item, int32_t(std::max<int64_t>(0, int64_t(news->count) - news->bonus)));
    won->SetLottoBonus(news->bonus);
    won->Show();
}

// --- Who begins to work there, and who ends --------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_SOLCHANGELIST)
{
    std::vector<HouseJobHolder> holders;
    for (const HouseJobHolder holder : msg.Records<HouseJobHolder>(0, kHouseEmployees))
        holders.push_back(holder);
    // The list only fills a window that is already there; it does not bring one up.
    if (auto* const change = GetDialog<CFHouseChangeSolDlg>())
        change->FillEmployeeList(holders);
}

ON_GAMEMSG(GAMEMSG_RERESPONSE_HOUSING_CHANGEHOUSINGSOL)
{
    constexpr int16_t kFanfare = 151;
    const auto news = msg.Body<JobChangeNews>();
    if (!news)
        return;
    // Both the choice and its confirmation are settled by this news, so they are closed before the
    // result appears.
    for (const WindowId done : { CFHouseChangeSolDlg::kId, CFHouseChangeSolConfirmDlg::kId })
        CloseDialog(done);
    QueueEffectSound(kFanfare);
    if (auto* const result = GetOrOpenDialog<CFHouseChangeSolResultInfoDlg>())
        result->ShowResult(*news);
}
