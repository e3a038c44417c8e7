// What the player does at the gardens and workshops of his house.
#include "dialogs/login/cltFProgressBarDlg.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingFacilityManager.h"
#include "game/housing/cltHousingManagerClient.h"

using Manager = cltHousingFacilityManager;

// The house number is read when a message is built, so a bar that ends later reports the house the
// player is in by then.
static HouseWorkRequest MakeRequest(int32_t mode, int32_t facility)
{
    return { .mode = uint16_t(mode), .facility = facility, .house = pclClient->GetHousingManager().GetHouseNumber() };
}

void Manager::RequestFacilityInfo() const { CDialogInterface::Send(HouseWorkRequest::kInfo, MakeRequest(0, 0)); }

// The bar carries which work it is, and where.
static void EndWork(int32_t, int32_t result, int32_t target)
{
    constexpr int16_t kFailed = 157;
    // Undoes the packing in StartWork: the quotient is the work, the remainder the place. Were
    // there five places, 7 would be work 1 at place 2; this holds only while the place stays below
    // kHouseFacilities.
    const int32_t work = target / kHouseFacilities, facility = target % kHouseFacilities;
    if (result == cltFProgressBarDlg::kCancelled)
    {
        if (work != Manager::kGather)
            pclClient->QueueEffectSound(kFailed);
        CDialogInterface::Tell(NotifyText(work == Manager::kGather ? 1702 : 1701));
    }
    else if (result == cltFProgressBarDlg::kDone)
        CDialogInterface::Send(work == Manager::kGather ? HouseWorkRequest::kGather : HouseWorkRequest::kManage,
            MakeRequest(work, facility));
}

void Manager::StartWork(Work work, int32_t facility) const
{
    constexpr int32_t kGathering = 4, kManaging = 5;
    constexpr int32_t kWhole = 10'000; // there is nothing to make better
    constexpr float kSeconds = 5;
    const HouseFacility* const place = pclClient->GetHousingManager().GetFacility(facility);
    // Gathering passes at any condition; managing is refused from 10,000 up, while 9,999 still
    // starts the bar. A place that is not found falls through and ends silently below.
    if (place && work != kGather && place->condition >= kWhole)
        return CDialogInterface::Tell(NotifyText(1822));
    auto* const bar = place ? pclClient->GetOrOpenDialog<cltFProgressBarDlg>() : nullptr;
    if (!bar)
        return;
    // EndWork gets the packed number back as its target, so nothing about the running work has to
    // be stored here.
    bar->Start(work == kGather ? kGathering : kManaging, kSeconds, EndWork, work * kHouseFacilities + facility);
    bar->SetText(InterfaceText(work == kGather ? 3276 : 3247).Get());
    bar->Begin();
}
