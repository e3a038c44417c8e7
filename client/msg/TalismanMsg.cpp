// Which talismans the squad wears. They stay in the bag or the storage, and are marked there.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/item/CFRepositoryDlg.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/cltPersonRepositoryManager.h"
#include "net/records/Talismans.h"

using Slots = cltSolTalismanSlots;

// An entry holds the kind of place above its low byte and the position in the low byte: 0x0105
// gives kind 1 and position 5. Callers pass only entries of 0 or more; kinds other than the two
// below show nothing.
static void ShowMark(int16_t entry, bool worn)
{
    const int32_t kind = entry >> 8, position = entry & 0xFF;
    if (kind == Slots::Carried)
        worn ? CFSolInvenAllDlg::MarkTalisman(position) : CFSolInvenAllDlg::UnmarkTalisman(position);
    else if (kind == Slots::Storage)
        worn ? CFRepositoryDlg::SetTalismanMark(position) : CFRepositoryDlg::ClearTalismanMark(position);
}

static void SetTalisman(Slots& slots, int32_t place, int32_t column, int16_t entry)
{
    // Read before SetEntry overwrites it, since the old talisman must lose its mark further down.
    const int16_t before = slots.GetEntry(place, column);
    // When SetEntry returns false, the storage flag and the marks stay as they are.
    if (!slots.SetEntry(place, column, entry))
        return;
    for (const int16_t each : { before, entry })
        if (each >= 0 && each >> 8 == Slots::Storage) // its page may come later, or never again
            cltPersonRepositoryManager::Get().SetTalismanFlag(true);
    // The mark follows what RemoveEntry and AddEntry return, not the slot alone. The old talisman
    // is dealt with before the new one.
    if (before >= 0 && slots.RemoveEntry(before))
        ShowMark(before, false);
    if (entry >= 0 && slots.AddEntry(entry))
        ShowMark(entry, true);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_TALISMAN_SET)
{
    // Putting on and taking off share this handler. The message type tells them apart, and taking
    // off writes kEmpty whatever entry the message carries.
    const auto change = msg.Body<TalismanChange>();
    cltPersonInfoChild* const self = FindOwnPerson();
    const bool worn = msg.GetType() == GAMEMSG_RESPONSE_PERSON_TALISMAN_SET;
    if (change && self)
        SetTalisman(self->GetTalismans(), change->place, change->column, worn ? change->entry : Slots::kEmpty);
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_PERSON_TALISMAN_UNSET, GAMEMSG_RESPONSE_PERSON_TALISMAN_SET);

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_TALISMAN_INFO_ALL)
{
    const auto list = msg.Body<TalismanList>();
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!list || !self)
        return;
    // The first pass empties all slots, the second fills them. In a single pass, a talisman moving
    // from member 1 to member 0 would be added at 0 and then removed again when member 1 is
    // overwritten.
    for (const bool worn : { false, true }) // who changed hands is taken off first
        for (int32_t place = 0; place < Slots::kMembers; ++place)
            for (int32_t column = 0; column < Slots::kSlots; ++column)
                SetTalisman(self->GetTalismans(), place, column, worn ? list->entries[place][column] : Slots::kEmpty);
}
