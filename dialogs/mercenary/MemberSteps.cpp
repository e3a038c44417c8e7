/*
 * Finds one of the player's mercenaries by his place and starts what can be done with him: naming,
 * grading or dismissing, and asking for more time. The two window openers hand the place on to a
 * dialog, while the request for more time looks the man up first and sends nothing if nobody is
 * there. ToggleBeside knows nothing of mercenaries; it shows or hides a window next to another.
 */
#include "dialogs/mercenary/MemberSteps.h"

#include "dialogs/housing/CFHouseSolHuntDlg.h"
#include "dialogs/mercenary/CFSolChangeNameDlg.h"
#include "dialogs/mercenary/CFSolEquipInven.h"
#include "dialogs/mercenary/CFSolGradeFireDlg.h"
#include "game/PlayerNews.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/PickedMember.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/GameRequest.h"

cltSolInfo* FindMemberOrTrainee(int32_t place)
{
    if (place == CFSolEquipInven::kTrainee)
    {
        // The trainee is asked of the hunting window, so he is found only while that dialog
        // exists.
        const auto* const training = pclClient->GetDialog<CFHouseSolHuntDlg>();
        return training ? training->GetShownMember() : nullptr;
    }
    cltPersonInfoChild* const self = FindOwnPerson();
    return self ? self->GetSol(place) : nullptr;
}

void OpenNameWindow(int32_t place)
{
    // The place is tested before the dialog is fetched, so a refused place opens no window.
    if (auto* const dialog = place > 0 ? pclClient->GetOrOpenDialog<CFSolChangeNameDlg>() : nullptr)
        dialog->SetSquadTarget(place);
}

void OpenGradeWindow(int32_t place, bool dismisses)
{
    if (auto* const dialog = place > 0 ? pclClient->GetOrOpenDialog<CFSolGradeFireDlg>() : nullptr)
        dialog->SetMode(place, dismisses);
}

void AskForMoreTime(int32_t place)
{
    constexpr int32_t notThisOne = 3559;
    struct Request
    {
        uint8_t mode = 1;
        SquadPlace8 member;
        uint8_t unused[2] = {};
        int32_t value = 0;
    };
    const cltSolInfo* const sol = FindMemberOrTrainee(place);
    if (!sol)
        return;
    const cltKindInfo* const kind = sol->GetKindInfo();
    // When the kind is unknown this test fails and the request is sent all the same.
    if (kind && kind->GetFamily() == KindIndexHash::FindIndex("KIND_GRIMREAPER1")) // of whatever grade
        ShowBox(texts::NoticeTitle, NotifyText(notThisOne));
    else
        CDialogInterface::Send(GAMEMSG_REQUEST_LEAGUESOLALLINFO, Request{ .member = PickedMember::InSquad(place) });
}

void ToggleBeside(const CDialogInterface& window, WindowId dialog)
{
    // This call only looks, so a window is never created just to be hidden. One that exists but is
    // hidden goes on below and is placed anew.
    CDialogInterface* other = pclClient->GetDialog(dialog);
    if (other && other->IsVisible())
        return other->Hide();
    other = pclClient->GetOrOpenDialog(dialog);
    if (!other)
        return;
    other->PlaceBeside(window);
    other->Show();
}
