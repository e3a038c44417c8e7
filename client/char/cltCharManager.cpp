/*
 * Keeps track of the characters on the client by slot and by id, and moves them on each frame. A
 * character object can stand in its slot without being in play: AddChar brings the slot into play
 * by noting its kind and appending it to the active list, and DeleteChar takes both back. The two
 * must agree, and a kind of 0 marks a free slot. The id table is filled separately through
 * SetSlotOfId, but DeleteChar clears the entry. A removal moves the last active slot into the gap,
 * so neither order nor index in that list lasts.
 */
#include "game/char/cltCharManager.h"

#include "core/Lasting.h"
#include "core/Utf.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/OddNews.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/MarkHead.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/event/cltEventContentsManagerClient.h"
#include "present/ScreenSpace.h"
#include "present/cltUnderMouseObject.h"
#include "scenegraph/NiTexturePalette.h"

#include <algorithm>
#include <cstdlib>

// Slots from kFirstOwnSlot up get characters that `own` keeps alive, while `characters` holds
// plain pointers to them. The lower slots are filled through PlaceChar.
cltCharManager::cltCharManager() : slotOfId(kUniques), textures(std::make_unique<NiTexturePalette>())
{
    for (int32_t slot = kFirstOwnSlot; slot < kUserSlots; slot++)
        characters[slot] = own.emplace_back(std::make_unique<cltCharClient>(this)).get();
}

// Defined here, where NiTexturePalette and cltCharClient are complete types, as unique_ptr needs
// in order to delete them.
cltCharManager::~cltCharManager() = default;

// --- Look-ups --------------------------------------------------------------------------------------------------------

cltCharClient* cltCharManager::GetUserChar(CharSlot slot) const
{
    // A pointer does not mean that the character is in play, because the owned objects stay in
    // their slots all the time. IsCharSlotUsed and IsCharActive tell that.
    return slot && slot.value < kUserSlots ? characters[size_t(slot.value)] : nullptr;
}

cltCharClient* cltCharManager::GetChar(CharSlot slot) const { return GetUserChar(slot); }

CharSlot cltCharManager::GetSlotById(CharId id) const
{
    // Ids from 1 to kUniques - 1 have an entry; any other id gives the empty slot, and SetSlotOfId
    // ignores it.
    return id.value >= 1 && id.value < kUniques ? slotOfId[size_t(id.value)] : CharSlot();
}

void cltCharManager::SetSlotOfId(CharId id, CharSlot slot)
{
    if (id.value >= 1 && id.value < kUniques)
        slotOfId[size_t(id.value)] = slot;
}

bool cltCharManager::IsCharSlotUsed(CharSlot slot) const
{
    return slot && slot.value < kUserSlots && slotKinds[size_t(slot.value)] != 0;
}

bool cltCharManager::IsCharActive(CharSlot slot) const
{
    // A dying or dead character still uses its slot and stays in the active list, but does not
    // count as active here.
    const cltCharClient* const character = IsCharSlotUsed(slot) ? GetUserChar(slot) : nullptr;
    return character && character->GetCurrentOrder().kind != OrderKind::Die &&
           character->GetCurrentOrder().kind != OrderKind::Dead;
}

bool cltCharManager::IsUserCharSlot(CharSlot slot) const { return IsCharSlotUsed(slot) && GetUserChar(slot); }

// The index is good only until the next removal, since DeleteChar reorders the list. Out of range
// gives the empty slot.
CharSlot cltCharManager::GetActiveSlot(int32_t i) const
{
    return i >= 0 && i < GetActiveCount() ? active[size_t(i)] : CharSlot();
}

// Slots below kFirstOwnSlot are never offered. A result of 0 means that all the others are taken.
CharSlot cltCharManager::FindFreeSlot() const
{
    const auto found = std::find(slotKinds.begin() + kFirstOwnSlot, slotKinds.end(), 0);
    return { found == slotKinds.end() ? 0 : int32_t(found - slotKinds.begin()) };
}

// --- Coming and going ------------------------------------------------------------------------------------------------

void cltCharManager::PlaceChar(CharSlot slot, cltCharClient* character)
{
    // Owned slots are refused, so their objects cannot be replaced. The pointer is only stored;
    // its owner must keep the character alive while it is placed.
    if (slot && slot.value < kFirstOwnSlot)
        characters[size_t(slot.value)] = character;
}

bool cltCharManager::AddChar(const cltCharCommon& character)
{
    const CharSlot slot = character.GetSlot();
    const CharId unique = character.GetCharUnique();
    // A slot already in use is refused, because a second entry in `active` would make Action move
    // the same character twice a frame.
    if (!slot || slot.value >= kUserSlots || slotKinds[size_t(slot.value)] != 0)
    {
        LogOddNews("character", unique.value);
        return false;
    }
    // The kind must not be 0, or the slot would be listed as active and yet look free. The same
    // holds for SetSlotKind.
    slotKinds[size_t(slot.value)] = character.GetKind();
    active.push_back(slot);
    return true;
}

void cltCharManager::SetSlotKind(CharSlot slot, int32_t kind)
{
    if (IsCharSlotUsed(slot))
        slotKinds[size_t(slot.value)] = kind;
}

bool cltCharManager::DeleteChar(CharSlot slot)
{
    // `found` points into `active`, so nothing called before the pop may add to or remove from
    // that list.
    const auto found = std::ranges::find(active, slot);
    cltCharClient* const character = GetUserChar(slot);
    if (!character || !IsCharSlotUsed(slot) || found == active.end())
        return false;
    character->OnRemove();
    // The id is read and its entry cleared before ResetState, which may wipe the id.
    SetSlotOfId(character->GetCharUnique(), {});
    character->ResetState();
    if (cltPersonInfoChild* const person = FindPerson(slot))
        person->Reset();
    *found = active.back();
    // The last entry has been copied over the removed one, so the pop costs no shifting: removing
    // 3 from {3, 7, 9} leaves {9, 7}.
    active.pop_back();
    slotKinds[size_t(slot.value)] = 0;
    return true;
}

void cltCharManager::DeleteAllChars()
{
    while (!active.empty())
    {
        const CharSlot slot = active.front();
        // OnLeave has to come before DeleteChar, which resets the character. The loop ends because
        // each deletion shortens the list.
        GetUserChar(slot)->OnLeave();
        DeleteChar(slot);
    }
}

void cltCharManager::DeletePendingChars()
{
    for (size_t i = 0; i < active.size();)
    {
        cltCharClient* const character = GetUserChar(active[i]);
        if (!character->IsRemovalPending())
        {
            i++;
            continue;
        }
        character->OnLeave();
        // `i` stays where it is, since the last slot has moved to this place and is still to be
        // tested: with {3, 7, 9} and i = 1, deleting 7 puts 9 at index 1.
        DeleteChar(active[i]);
    }
}

// --- Each frame ------------------------------------------------------------------------------------------------------

void cltCharManager::Action()
{
    for (size_t i = 0; i < active.size();)
    {
        const CharSlot slot = active[i];
        // A result of 0 asks for removal. The size is read again on each turn, so characters added
        // meanwhile get their turn in the same frame.
        if (GetUserChar(slot)->Action() != 0)
        {
            i++;
            continue;
        }
        GetUserChar(slot)->OnLeave();
        DeleteChar(slot); // the last one comes into its place
    }
}

// Skips the dying, the dead and those whose model is not ready. `act` must not add or remove
// characters, as the loop runs over the list itself.
template <class F>
static void ForEachReady(const cltCharManager& manager, const std::vector<CharSlot>& slots, F act)
{
    for (const CharSlot slot : slots)
        if (cltCharClient* const character = manager.GetUserChar(slot);
            manager.IsCharActive(slot) && character->IsModelReady())
            act(*character);
}

// Round whom an event goes: he is to be found without his name.
static bool IsFigureOfEvent(int32_t kind)
{
    // The event must be running; once it is over, characters of the same kind can show their names
    // again.
    for (const int32_t content : { cltEventContentsManagerClient::kFlowers, cltEventContentsManagerClient::kFishing,
             cltEventContentsManagerClient::kQuiz })
        if (const auto* const event = cltEventContentsManagerClient::Find(content);
            event && event->IsActive() && event->GetFigureKind() == kind)
            return true;
    return false;
}

static OfHero<bool> areNamesOn = true;

bool ToggleNames() { return areNamesOn = !areNamesOn; }

// The names that the player wants to see; the one under the mouse is always told.
void cltCharManager::UpdateNameVisibility()
{
    const cltClientConfig& config = GetClientConfig();
    // This outranks all the rest: with names switched off, the interface hidden or the camera
    // close up, even the character under the mouse shows no name.
    const bool mayShow = areNamesOn && IsInterfaceShown() && !IsCameraCloseUp();
    const CharSlot pointedAt = pclClient->GetUnderMouse().GetShownCharacter();
    ForEachReady(*this, active,
        [&](cltCharClient& character)
        {
            const CharId unique = character.GetCharUnique();
            const bool wanted = character.GetSlot() == kOwnSlot ? config.showName
                                : cltCharManager::IsNpc(unique) ? config.showNpcName
                                                                : config.showPlayerName;
            character.ShowName(mayShow && !character.HasKindFlag(KindFlag::OBJECTNPC) &&
                               !IsFigureOfEvent(character.GetKind()) && (wanted || character.GetSlot() == pointedAt));
        });
}

void cltCharManager::DropHiddenModels()
{
    // No visibility is tested here: each active character with a ready model loses its parts,
    // except those with OBJECTNPC.
    ForEachReady(*this, active,
        [](cltCharClient& character)
        {
            if (!character.HasKindFlag(KindFlag::OBJECTNPC))
                character.ReleaseModelParts();
        });
}

void cltCharManager::RefreshAll()
{
    for (const CharSlot slot : active)
        if (IsCharActive(slot))
            GetUserChar(slot)->RefreshAppearance(false);
}

void cltCharManager::RefreshUserModels()
{
    // Unlike RefreshAll, this also takes in the dying and the dead.
    for (const CharSlot slot : active)
        GetUserChar(slot)->RecreateModel();
}

void cltCharManager::RefreshUserEffects()
{
    for (const CharSlot slot : active)
        GetUserChar(slot)->UpdateAttachedEffect();
}

// --- Searches --------------------------------------------------------------------------------------------------------

CharSlot cltCharManager::FindNearestMonster(CharSlot slot, const MapPosition& position, CharSlot excluded) const
{
    cltCharClient* const user = GetUserChar(slot);
    CharSlot nearest;
    int32_t shortest = INT32_MAX;
    for (const CharSlot other : active)
    {
        const cltCharClient& character = *GetUserChar(other);
        const CharId unique = character.GetCharUnique();
        // IsNpc is only a first sieve; CanAttackTarget has the last word below.
        if (other == excluded || !IsCharActive(other) || !cltCharManager::IsNpc(unique) ||
            character.GetMapIndex() != position.map || character.GetStatus().Test(CharState::InBattle))
            continue;
        // Steps along both axes are added up, measured from the given position and not from the
        // user's: 3 across and 4 down make 7.
        const int32_t distance =
            std::abs(character.GetMapX() - position.x) + std::abs(character.GetMapY() - position.y);
        // The costly CanAttackTarget runs only for a nearer candidate. At equal distance the
        // earlier one stays, and without a user the result is the empty slot.
        if (distance < shortest && user && user->CanAttackTarget(other))
        {
            nearest = other;
            shortest = distance;
        }
    }
    return nearest;
}

void cltCharManager::ClearMarksOfKey(int32_t kind)
{
    // Goes by the kind noted for the slot, so a change through SetSlotKind counts here.
    for (const CharSlot slot : active)
        if (slotKinds[size_t(slot.value)] == kind)
            GetUserChar(slot)->SetQuestTarget(0);
}

NiTexture* cltCharManager::FindTexture(const char* name) { return textures->GetTexture(ToUtf16(name)); }

void cltCharManager::SetWorldScale(int32_t world, float scale)
{
    if (NWorldManager* const manager = GetWorldManager(uint32_t(world)))
        manager->GetChars().SetCharManagerScale(scale);
}
