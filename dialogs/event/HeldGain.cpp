/*
 * Keeps one won item and one rare notice until Tell brings them out and empties both. Each slot
 * holds the newest only: a second Hold or HoldNotice before Tell replaces the first. The two are
 * independent, so a notice is shown even when there is no gain.
 */
#include "dialogs/event/HeldGain.h"

#include "dialogs/mercenary/CFNotifyCongratulationCashDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "ui/CDialogInterface.h"

#include <utility>

void HeldGain::Hold(const cltItem& item, int32_t count)
{
    gain = item;
    ClampToTenThousand(*gain, count);
}

void HeldGain::HoldNotice(const cltItem& item, const char16_t* owner, CharId charId)
{
    notice = { item, owner ? owner : u"", charId };
}

void HeldGain::Tell()
{
    constexpr int32_t chatKind = 3;
    // Emptied before anything is shown, so a gain is told once at most, and is dropped when the
    // own person or the item's name is missing.
    const auto item = std::exchange(gain, {});
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (const std::u16string name = item && self ? FullName(*item) : std::u16string(); !name.empty())
    {
        const std::u16string text = texts::ItemGained.With(u"itemname", name, u"$itemnum", int32_t(item->count));
        constexpr int16_t kGained = 246;
        // Qualified, since a bare Tell would find this class's own.
        CDialogInterface::Tell(text.c_str(), kLineWhite);
        pclClient->QueueEffectSound(kGained);
        pclClient->AddChatMessage(self->GetSolName(0), text.c_str(), chatKind);
    }
    if (const auto rare = std::exchange(notice, {}))
        ShowItemGainNotice(rare->item, rare->owner.c_str(), rare->charId);
}
