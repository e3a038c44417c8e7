/*
 * Compares the typed name exactly with the player's own. Without an own person the result is empty
 * too, but nothing is told.
 */
#include "dialogs/community/TypedOther.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDialogInterface.h"

std::u16string TypedOther(const CDUIEditBox& name, TextId thatIsYou)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    const std::u16string typed = name.GetText();
    if (typed.empty() || !self)
        return {};
    if (typed != self->GetName())
        return typed;
    CDialogInterface::Tell(thatIsYou);
    return {};
}
