/*
 * Finds the registered entry of a window number, decides whether that window may open, and makes
 * its dialog. CreateDialogById leads through it all: it clears out a dialog that waits to be
 * closed, checks the entry, lets Make fill the slot, and calls Create, after which the dialog
 * stays only if it reports itself as created. HasDialog and IsStanding ask the same table of
 * entries without making anything. PreloadGameDialogs opens and closes certain dialogs once, ahead
 * of their use.
 */
#include "game/KeptMsg.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "platform/Prompt.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDialogInterface.h"
#include "ui/ConcealedWindows.h"
#include "ui/LateAnswer.h"
#include "ui/cltDUIManager.h"

#include <algorithm>
#include <unordered_map>

static const DialogEntry* FindEntry(WindowId id)
{
    // Built at the first call and then kept: an entry registered later is not found, and the
    // entries must outlive the table, which only points to them.
    static const auto entries = []
    {
        std::unordered_map<int32_t, const DialogEntry*> byId;
        Registered<DialogEntry>::ForEach(
            [&](const DialogEntry& entry)
            {
                // Both ends of a range belong to it. When two entries claim a number, the first
                // one found keeps it and a prompt names the number.
                for (const IdRange& range : entry.ids)
                    for (int32_t i = range.first; i <= range.last; i++)
                        if (!byId.emplace(i, &entry).second)
                            platform::ShowPrompt(u"REGISTER_DIALOG", Format(u"Two windows have the number %d", i));
            });
        return byId;
    }();
    const auto found = entries.find(id.value);
    return found == entries.end() ? nullptr : found->second;
}

static bool MayOpen(const DialogEntry& entry)
{
    // Every setting of the entry must agree, so one that refuses blocks all the entry's numbers. A
    // negative systemLimit means no limit, and an empty mayOpen does not refuse.
    return std::ranges::all_of(entry.ids,
        [](const DialogSetting& setting)
        {
            return (setting.systemLimit < 0 || !IsSwitchedOff(setting.systemLimit)) &&
                   (!setting.mayOpen || setting.mayOpen());
        });
}

bool cltDUIManager::HasDialog(WindowId id) { return FindEntry(id) != nullptr; }

bool cltDUIManager::IsStanding(WindowId id)
{
    const DialogEntry* const entry = FindEntry(id);
    return entry && entry->IsMade(Made::WithFirstNews);
}

void cltDUIManager::Make(WindowId id, const DialogEntry& entry)
{
    // The number is the index of the slot, so the caller must have checked its range.
    dialogs[size_t(id.value)] = entry.make();
    dialogs[size_t(id.value)]->SetDialogId(id);
    // A dialog made while a concealment lasts joins it if its layout names the same occasion. This
    // is noted before ApplyConcealment is called for it.
    for (ConcealedWindows* const away : concealed)
        if (HasAny(dialogs[size_t(id.value)]->Layout().away, away->when))
            away->ids.set(size_t(id.value));
    ApplyConcealment(id);
}

bool cltDUIManager::CreateDialogById(WindowId id, intptr_t value)
{
    // The slots end at kMaxId, so 1025 is refused. Nothing is made any more while the manager is
    // closing.
    if (!id || id.value > kMaxId || closing)
        return false;
    // One that waits to be closed goes now, and a new one takes its place.
    if (std::erase(closeQueue, id))
        DestroyDialog(id);
    // A standing dialog that exists is left as it is. Any other that exists goes on to Create
    // again, with the new value.
    if (dialogs[size_t(id.value)] && IsStanding(id))
        return true;
    const DialogEntry* const entry = FindEntry(id);
    // While the player is leaving, only dialogs that are made with their first news or keep news
    // may still be made.
    if (!entry || (IsPlayerLeaving() && !entry->IsMade(Made::WithFirstNews | Made::KeepsNews)) || !MayOpen(*entry))
        return false;
    // Must be noted before Make, which fills the slot.
    const bool isNew = !dialogs[size_t(id.value)];
    if (isNew)
        Make(id, *entry);
    // The check needs the dialog itself, so it comes after Make, but before Create has built
    // anything.
    if (isNew && LateAnswer::IsForVillager(*dialogs[size_t(id.value)]))
    {
        dialogs[size_t(id.value)].reset();
        return false;
    }

    // Create takes 32 bits; where intptr_t is wider, the upper part of the value is dropped.
    dialogs[size_t(id.value)]->Create(int32_t(value));
    // A failed Create empties the slot even if the dialog was there before. Only a new dialog is
    // told its news again, and only now that its controls exist to show it.
    if (!dialogs[size_t(id.value)]->Created()) // nobody may find a dialog without its controls
        dialogs[size_t(id.value)].reset();
    else if (isNew)
        for (const uint16_t news : dialogs[size_t(id.value)]->Layout().news)
            TellAgain(news);
    return dialogs[size_t(id.value)] != nullptr;
}

void cltDUIManager::PreloadGameDialogs()
{
    // The flag is set before the loop, so a call from within it would return here as well.
    if (std::exchange(preloadDone, true))
        return;
    Registered<DialogEntry>::ForEach(
        [](const DialogEntry& entry)
        {
            // Only the first number of an entry is opened, even if the entry covers a whole range.
            if (CDialogInterface* const dialog = entry.IsMade(Made::BeforeNeeded)
                                                     ? pclClient->GetOrOpenDialog(WindowId{ entry.ids.front().first })
                                                     : nullptr)
                dialog->CloseDialog();
        });
    CancelDrag();
    CloseQueuedDialogs();
}
