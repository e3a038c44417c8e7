/*
 * Manages a fixed table of figures whose objects are made once and reused; the used flags tell
 * which slots are taken. AddChar fills a slot, and DeleteChar frees it, also when Action finds
 * that a figure is gone. AddChar refuses slot 0, so the searches can return 0 for "not found", and
 * GetChar turns that into null. The slot number also tells the role: searches for persons end
 * before kFirstEmployee.
 */
#include "present/managers/cltHousingCharManager.h"

#include "base/NProfiler.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/housing/NActor.h"
#include "game/world/cltEffectManager.h"
#include "present/managers/cltHousingCharInfo.h"

cltHousingCharManager::cltHousingCharManager()
{
    for (int32_t slot = 0; slot < kSlots; slot++)
        chars[slot] = std::make_unique<cltHousingCharInfo>(slot);
}

cltHousingCharManager::~cltHousingCharManager() = default;

void cltHousingCharManager::Action()
{
    PROFILE("cltHousingCharManager::Action");
    // Deleting within the loop is harmless to it, because the object stays in its slot and only
    // the flag and its contents go.
    for (int32_t slot = 1; slot < kSlots; slot++)
        if (used[slot] && !chars[slot]->Action())
            DeleteChar(slot);
}

void cltHousingCharManager::UpdateNameVisibility()
{
    const cltClientConfig& config = GetClientConfig();
    const bool shown = IsInterfaceShown();
    // From kFirstEmployee on, names show whenever the interface does. The player's own name and
    // those of the other persons each follow their own setting.
    for (int32_t slot = 1; slot < kSlots; slot++)
        if (used[slot])
            chars[slot]->ShowName(shown && (slot >= kFirstEmployee ? true
                                               : slot == kOwnSlot  ? config.showName
                                                                   : config.showPlayerName));
}

cltHousingCharInfo* cltHousingCharManager::AddChar(
    int32_t slot, CharId charId, int32_t kind, std::u16string_view name, int32_t x, int32_t y)
{
    if (slot < 1 || slot >= kSlots)
        return nullptr;
    // Has to be asked before DeleteChar, which clears the flag.
    const bool isSame = used[slot] && chars[slot]->GetUnique() == charId; // in new clothes
    DeleteChar(slot);
    // For an unknown kind SetPersonInfo returns false: the slot stays free and the caller gets
    // null. Whoever was in it before is gone by then.
    used[slot] = chars[slot]->SetPersonInfo({ charId, kind, std::u16string(name) }, { x, y });
    // Only a newcomer is turned to yaw 0; the same person added again isn't turned here.
    if (!isSame)
        chars[slot]->SetYaw(0);
    return GetChar(slot);
}

void cltHousingCharManager::ChangeKind(int32_t slot, int32_t kind)
{
    const cltHousingCharInfo* const before = GetChar(slot);
    if (!before)
        return;
    // Name and tile are copied first, because AddChar releases the very object they come from
    // before it fills it again.
    const std::u16string name(before->GetName());
    const Point tile = before->GetTile();
    AddChar(slot, before->GetUnique(), kind, name, tile.x, tile.y);
}

int32_t cltHousingCharManager::FindPersonSlot(CharId id) const
{
    for (int32_t slot = kOwnSlot; slot < kFirstEmployee; slot++)
        if (used[slot] && chars[slot]->GetUnique() == id)
            return slot;
    return 0;
}

int32_t cltHousingCharManager::FindFreeGuestSlot() const
{
    // Begins at 2, as slot 1 is kept for the player himself, so there is room for 98 guests.
    for (int32_t slot = kFirstPerson; slot < kFirstEmployee; slot++)
        if (!used[slot])
            return slot;
    return 0;
}

int32_t cltHousingCharManager::FindSlotOfModel(int32_t handle) const
{
    for (int32_t slot = kOwnSlot; slot < kSlots; slot++)
        if (used[slot] && chars[slot]->GetModel().handle == handle)
            return slot;
    return 0;
}

void cltHousingCharManager::DeleteChar(int32_t slot)
{
    if (!IsSlotUsed(slot))
        return;
    used[slot] = false;
    chars[slot]->Release();
}

void cltHousingCharManager::DeleteAll()
{
    for (int32_t slot = 0; slot < kSlots; slot++)
        DeleteChar(slot);
}

void cltHousingCharManager::PlayEffectOnPerson(CharId id, const char16_t* effect)
{
    PlayEffectOnPerson(id, GetEffectIndex(effect));
}

bool cltHousingCharManager::PlayEffectOnPerson(CharId id, int32_t effect)
{
    // Needs no check of its own for somebody absent: slot 0 is never in use, so GetChar returns
    // null for it.
    const cltHousingCharInfo* const person = GetChar(FindPersonSlot(id));
    if (person)
        pclClient->GetEffectManager().PlayEffect(person->GetModel(), effect, true);
    return person;
}

// Whoever sits or lies gets up.
void cltHousingCharManager::StopPersonActions()
{
    for (int32_t slot = kOwnSlot; slot < kFirstEmployee; slot++)
        if (used[slot] && chars[slot]->GetActor()->IsAttached())
            chars[slot]->Stop();
}
