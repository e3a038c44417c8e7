// What is asked of the shared managers most; null when there is none.
#pragma once

#include "core/WhoIds.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltKindInfoSet.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/common/cltCommonLogic.h"
#include "game/item/cltItemManagerClient.h"

inline cltKindInfo* FindKindInfo(int32_t kind) { return pclLogic->GetKindInfoSet().GetKindInfo(kind); }

inline const char16_t* FindKindName(int32_t kind) // empty when unknown
{
    const char16_t* const name = pclLogic->GetKindInfoSet().GetKindName(kind);
    return name ? name : u"";
}

inline const cltItemInfo* FindItemInfo(ItemKind kind) { return pclLogic->GetItemManager().GetItemInfo(kind); }

inline const std::u16string& ItemName(ItemKind kind) // empty when unknown
{
    return pclLogic->GetItemManager().GetItemName(kind);
}

inline cltPersonInfoChild* FindPerson(CharSlot slot) { return pclLogic->GetPersonInfoManager().GetPersonInfo(slot); }

// Whoever has the place, or had it last: ask IsCharSlotUsed where he may have left.
inline cltCharClient* FindCharacter(CharSlot slot) { return pclLogic->GetCharManager().GetUserChar(slot); }

inline cltPersonInfoChild* FindOwnPerson() { return FindPerson(kOwnSlot); } // the player's
inline cltCharClient* FindOwnChar() { return FindCharacter(kOwnSlot); }
// How far he is in each quest.
inline PersonQuestProgress* FindOwnQuests() { return pclLogic->GetPersonInfoManager().GetQuestInfo(kOwnSlot); }

// By the server's number of the character; null when he is not there.
inline cltCharClient* FindCharacterById(CharId id)
{
    cltCharManager& characters = pclLogic->GetCharManager();
    const CharSlot slot = characters.GetSlotById(id);
    return slot && characters.IsCharSlotUsed(slot) ? characters.GetUserChar(slot) : nullptr;
}

inline cltPersonInfoChild* FindPersonById(CharId id)
{
    return FindCharacterById(id) ? FindPerson(pclLogic->GetCharManager().GetSlotById(id)) : nullptr;
}
