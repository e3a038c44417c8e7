// What is made in the player's house: by hand, in its gardens and workshops.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/housing/CFHouseChestDlg.h"
#include "dialogs/housing/CFHouseChestListDlg.h"
#include "dialogs/housing/CFHouseCraftSkillDlg.h"
#include "dialogs/housing/CFHouseEmployeeDlg.h"
#include "dialogs/housing/CHouseFacilityDlg.h"
#include "dialogs/item/CFPrivateCraft.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/housing/NDecoration.h"
#include "game/housing/cltHousingFacilityManager.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/world/cltEffectManager.h"
#include "scenegraph/NiNode.h"

#include <algorithm>

// --- By hand ---------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RERESPONSE_HOUSING_SETHOUSECRAFTINFO)
{
    size_t place = 0;
    for (const CraftJob job : msg.Records<CraftJob>(0, kHouseCrafts))
    {
        // The records come in the order of their places, so the first belongs to the first craft.
        // Reading moves place one further, which is why AddJob below gets 1 for the first record,
        // not 0.
        CraftJob& craft = GetHousingManager().GetCrafts()[place++];
        // The old job must leave the panel while craft still holds it, since the assignment below
        // overwrites it. An empty record over an empty place touches no panel.
        if (auto* const panel = job.IsEmpty() && !craft.IsEmpty() ? GetDialog<CFPrivateCraft>() : nullptr)
            panel->RemoveJob(craft);
        craft = job;
        // Only a job that is not empty opens the panel when it is closed.
        if (auto* const panel = craft.IsEmpty() ? nullptr : GetOrOpenDialog<CFPrivateCraft>())
            panel->AddJob(craft, int32_t(place));
    }
    RefreshDialog<CFPrivateCraft>();
}

ON_GAMEMSG(GAMEMSG_RERESPONSE_HOUSING_SETHOUSECRAFTSKILL)
{
    constexpr int16_t kLearned = 152;
    CloseDialog(CFHouseCraftSkillDlg::kId);
    QueueEffectSound(kLearned);
    if (auto* const talk = GetDialog<CFHouseEmployeeDlg>())
        talk->Resume();
}

// What he has made lies in a chest.
ON_GAMEMSG(GAMEMSG_RERESPONSE_HOUSECRAFTITEMGETFINISHEDITEM)
{
    struct Finished
    {
        // Order and widths follow the message: two 16-bit numbers and unused4 put eight bytes
        // ahead of the item, so unused4 has to stay although nothing reads it.
        uint16_t slot = 0, chest = 0;
        int32_t unused4 = 0;
        cltItem item;
    };
    const auto news = msg.Body<Finished>();
    // The slot is unsigned, so this one comparison covers both ends of its range.
    if (!news || news->slot >= kHouseChestSlots)
        return;
    GetHousingManager().GetInfo().chest[news->slot] = { news->item, int16_t(news->chest) };
    RefreshDialog<CFHouseChestDlg>();
    RefreshDialog<CFHouseChestListDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SOLPRESENTINFO)
{
    if (const auto wish = msg.Body<HousePresent>(); wish && wish->employee > 0)
        GetHousingManager().SetPresent(*wish);
}

// --- Gardens and workshops -------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_UPDATEFACILITYDATA)
{
    const auto news = msg.Body<HouseWorkData>();
    if (!news)
        return;
    // The values are kept even while the window is closed; the window is only told afterwards.
    std::ranges::copy(news->facilities, GetHousingManager().GetInfo().facilities);
    if (auto* const details = GetDialog<CHouseFacilityDlg>())
        details->ShowFacility(*news);
}

// What came of the work tells itself: as a thing in the bag, and in the facility's values.
ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_GATHERFACILITY)
{
    // Nothing is read from the body, it only must not be empty. New values are asked for only
    // while the window is there.
    if (msg.BodySize() && GetDialog<CHouseFacilityDlg>())
        GetHousingFacilityManager().RequestFacilityInfo();
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_HOUSING_MANAGEFACILITY, GAMEMSG_RESPONSE_HOUSING_GATHERFACILITY);

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSINGUPDATESOFUM_FACILITY)
{
    const auto news = msg.Body<HouseFacilityChange>();
    cltHousingManagerClient& house = GetHousingManager();
    if (!news || news->index < 0 || news->index >= kHouseFacilities)
        return;
    // The level has to be read before ReplaceFacility puts the new values in. The effect plays
    // only on a rise: from 2 to 3 it shows, from 3 to 3 it does not.
    const int32_t before = house.GetInfo().facilities[news->index].level;
    house.ReplaceFacility(*news);
    const DECSYS::NDecoration* const piece = house.FindSofumDecoration(news->sofum.number); // a new one stands by now
    if (piece && piece->GetNode() && before < news->facility.level)
        GetEffectManager().CreateEffect(
            kBattleWorld, piece->GetNode()->GetWorldTranslate(), GetEffectIndex(u"EFT_H_FARMLVUP"));
}
