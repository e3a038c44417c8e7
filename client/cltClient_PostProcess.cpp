// What lies over the whole picture follows the player's state: grey and lingering when the leader has fallen.
#include "base/NProfiler.h"
#include "engine/render/NPostProcessManager.h"
#include "game/char/Lookups.h"
#include "game/char/MatchEntries.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"

// Single bits, so that effects asked for elsewhere and those found here can be joined in one mask.
enum PostFx : uint32_t
{
    kBloom = 1,
    kGrey = 2,
    kTrail = 4,
};

uint32_t cltClient::GamePostProcess()
{
    PROFILE("cltClient::GamePostProcess");
    const cltCharClient* const self = GetCharManager().IsCharSlotUsed(kOwnSlot) ? FindOwnChar() : nullptr;
    const cltPersonInfoChild* const person = self ? self->GetPersonInfo() : nullptr;
    if (!person)
        return 0;

    // Starts from what was requested; the states below only add to it.
    uint32_t effects = postFxRequest;
    float grey = 1;
    const bool inRoom = self->GetBattleRoomIndex() >= 0;
    if (!IsInBattleField() && !inRoom && person->GetMaster().GetLife() < 1)
        effects |= kBloom | kGrey | kTrail;
    if (inRoom && person->HasSolStatus(0, StatusFlags::Bit(0)))
    {
        effects |= kGrey;
        grey = 0.5f;
    }
    // Tested last, so its grey wins: a weakened character with the status in a room gets 0.8, not
    // 0.5.
    if (self->GetStatus().Test(CharState::Weakened))
    {
        effects |= kGrey;
        grey = 0.8f;
    }

    if (NPostProcessManager* manager = GetPostProcessManager())
    {
        // Set on every call, also to off, so that an effect ends once its cause is gone. The mask
        // is returned even without a manager.
        manager->GetHDRScene().SetEnabled(effects & kBloom);
        manager->GetGrayScale().SetEnabled(effects & kGrey);
        manager->GetGrayScale().SetGrayBlend(grey);
        manager->GetSceneTrail().SetEnabled(effects & kTrail);
        manager->GetSceneTrail().SetTrailOn(effects & kTrail);
    }
    return effects;
}
