// The shared managers by what one asks of them; null while they do not exist, as in a test of a single model.
#pragma once

#include "core/WhoIds.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltKindInfoSet.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/common/cltCommonLogic.h"
#include "game/item/cltItemManagerClient.h"

inline cltKindInfo* FindKindInfo(int32_t kind)
{
    return pclLogic && pclLogic->GetKindInfoSet() ? pclLogic->GetKindInfoSet()->GetKindInfo(kind) : nullptr;
}

inline const char16_t* FindKindName(int32_t kind) // empty when unknown
{
    const cltKindInfoSet* const kinds = pclLogic ? pclLogic->GetKindInfoSet() : nullptr;
    const char16_t* const name = kinds ? kinds->GetKindName(kind) : nullptr;
    return name ? name : u"";
}

inline const cltItemManagerClient* FindItemManager() { return pclLogic ? pclLogic->GetItemManager() : nullptr; }

inline const cltItemInfo* FindItemInfo(ItemKind kind)
{
    const auto* const items = FindItemManager();
    return items ? items->GetItemInfo(kind) : nullptr;
}

inline const std::u16string& ItemName(ItemKind kind) // empty when unknown
{
    static const std::u16string none;
    const auto* const items = FindItemManager();
    return items ? items->GetItemName(kind) : none;
}

inline cltPersonInfoChild* FindPerson(CharSlot slot)
{
    return pclLogic && pclLogic->GetPersonInfoManager() ? pclLogic->GetPersonInfoManager()->GetPersonInfo(slot)
                                                        : nullptr;
}

inline cltCharClient* FindCharacter(CharSlot slot)
{
    return pclLogic && pclLogic->GetCharManager() ? pclLogic->GetCharManager()->GetUserChar(slot) : nullptr;
}

inline cltPersonInfoChild* FindOwnPerson() { return FindPerson(kOwnSlot); } // the player's
inline cltCharClient* FindOwnChar() { return FindCharacter(kOwnSlot); }

// By the server's number of the character; null when he is not there.
inline cltCharClient* FindCharacterById(CharId id)
{
    cltCharManager* const characters = pclLogic ? pclLogic->GetCharManager() : nullptr;
    const CharSlot slot = characters ? characters->GetSlotById(id) : CharSlot();
    return slot && characters->IsCharSlotUsed(slot) ? characters->GetUserChar(slot) : nullptr;
}

inline cltPersonInfoChild* FindPersonById(CharId id)
{
    return FindCharacterById(id) ? FindPerson(pclLogic->GetCharManager()->GetSlotById(id)) : nullptr;
}
