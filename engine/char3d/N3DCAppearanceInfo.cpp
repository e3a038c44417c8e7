/*
 * Collects what the game wants a character to look like and puts it on in one go. The setters only
 * note it, and names only when they are registered. ApplyTo, called until it returns true, first
 * requests each changed texture and item and returns false while one is loading, then hands
 * models, textures, items and sizes to the character in that order. The uses held here keep those
 * resources loaded after they are applied.
 */
#include "engine/char3d/N3DCAppearanceInfo.h"

#include "engine/world/N3DCChar.h"
#include "platform/CodePage.h"

N3DCAppearanceInfo* CreateAppearanceInfo() { return new N3DCAppearanceInfo; }

void N3DCAppearanceInfo::SetCharacter(N3DCChar* value)
{
    // The former character is told first, so that it can let go of this object; the destructor
    // comes this way too, with null.
    if (character && character != value)
        character->ForgetAppearanceInfo(this);
    character = value;
}

void N3DCAppearanceInfo::RegisterPart(const char* part)
{
    // Registering a name twice leaves a wish already noted for it as it is.
    models.try_emplace(part);
    textures.try_emplace(part);
}

void N3DCAppearanceInfo::RegisterSlot(const char* slot)
{
    items.try_emplace(slot);
    itemScales.try_emplace(slot);
}

void N3DCAppearanceInfo::Set(Entries& entries, const char* name, const char* value, const char* extra)
{
    const auto found = entries.find(name);
    const std::string newValue = value ? value : "", newExtra = extra ? extra : "";
    if (found == entries.end())
        return;
    Entry& entry = found->second;
    // A first "" counts as a change too, since the look before it is unknown: ClearItem on a fresh
    // slot still leads to DetachItem.
    if (!entry.isKnown || entry.value != newValue || entry.extra != newExtra)
        entry = { newValue, newExtra, true, true };
}

void N3DCAppearanceInfo::SetItemScale(const char* slot, float scale)
{
    if (const auto found = itemScales.find(slot); found != itemScales.end())
        found->second = scale;
}

bool N3DCAppearanceInfo::ApplyTo(N3DCChar& target)
{
    // First all must be there, so that nobody sees half of it.
    bool ready = target.IsReady();
    const auto request = [&](auto& entries, auto& used, auto use)
    {
        for (auto& [name, entry] : entries)
        {
            if (!entry.changed || entry.value.empty())
                continue;
            auto& resource = used[name];
            // The same name keeps its use; another name replaces it, and the old use is given
            // back.
            if (!resource || resource->GetName() != N3DCManager::KeyOf(platform::StoredText(entry.value)))
                resource = use(entry.value);
            // Only loading holds things up. A failed or missing resource does not, and is passed
            // over below.
            ready &= !resource || resource->GetLoadState() != kLoading;
        }
    };
    CharacterData& data = GetCharacterData();
    request(textures, usedTextures, [&](const std::string& name) { return data.UseTexture(name, kLoadAsSwitched); });
    request(items, usedItems, [&](const std::string& name) { return data.UseItem(name, kLoadAsSwitched); });
    for (const auto& [part, entry] : models)
        if (ready && entry.changed && !entry.value.empty() && target.GetActorData())
            ready = !target.GetActorData()->IsVariantToCome(part, entry.value);
    if (!ready)
        return false;

    // What could not be loaded is left as it is.
    const auto apply = [](Entries& entries, auto change)
    {
        // The mark is cleared as the entry is visited, so each change is handed on once.
        for (auto& [name, entry] : entries)
            if (std::exchange(entry.changed, false))
                change(name.c_str(), entry);
    };
    apply(models,
        [&](const char* part, const Entry& entry)
        {
            if (!entry.value.empty())
                target.ChangePartModel(part, entry.value.c_str());
        });
    apply(textures,
        [&](const char* part, const Entry& entry)
        {
            if (entry.value.empty())
                target.RemovePartTexture(part);
            else if (const auto& used = usedTextures[part]; used && used->IsLoaded())
                target.ApplyPartTexture(used.Get(), part);
        });
    apply(items,
        [&](const char* slot, const Entry& entry)
        {
            if (entry.value.empty())
                target.DetachItem(slot);
            else if (const auto& used = usedItems[slot]; used && used->IsLoaded())
                target.AttachItem(used.Get(), slot, entry.extra.c_str());
        });
    if (overallScale)
        target.SetScale(*overallScale);
    if (itemScaleFactor)
        target.SetItemScaleFactor(*itemScaleFactor);
    overallScale = itemScaleFactor = std::nullopt;
    for (auto& [slot, scale] : itemScales)
        if (scale)
        {
            target.SetItemScale(slot.c_str(), *scale);
            scale.reset();
        }
    // Grows also when no entry had changed.
    revision++;
    return true;
}
