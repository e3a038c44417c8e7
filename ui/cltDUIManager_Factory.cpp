#include "game/KeptMsg.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "platform/Prompt.h"
#include "present/cltTextMotion.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDialogInterface.h"
#include "ui/DdfLoader.h"
#include "ui/cltDUIManager.h"

#include <algorithm>
#include <unordered_map>

namespace
{
    constexpr int32_t kExitConfirm = 9, kPersonalShop = 46, kPrivateTrade = 51;

    // Dialogs that belong to a feature which an edition can switch off.
    struct Limit
    {
        IdRange ids;
        int32_t systemLimit;
    };
    constexpr Limit kLimits[] = {
        { 52, LIMIT_HELP },
        { 161, LIMIT_NATIONINFO },
        { { 448, 457 }, LIMIT_NATIONINFO },
        { { 178, 179 }, LIMIT_FREEBOARD },
        { 208, LIMIT_TOURNAMENT },
        { { 230, 231 }, LIMIT_TOURNAMENT },
        { 209, LIMIT_PROTOURNAMENT },
        { 446, LIMIT_PROTOURNAMENT },
        { { 221, 227 }, LIMIT_LEAGUE3 },
        { { 257, 258 }, LIMIT_LEAGUE },
        { { 283, 286 }, LIMIT_GUILDFIGHT },
        { 289, LIMIT_NATIONINDUN },
        { { 297, 299 }, LIMIT_WEEKEND },
        { 441, LIMIT_FIGHTGAME },
        { { 466, 467 }, LIMIT_FIGHTGAME },
        { { 458, 465 }, LIMIT_NATIONFIGHT },
        { { 473, 477 }, LIMIT_QUIZ },
        { 483, LIMIT_QUIZ },
        { 667, LIMIT_RAIDGROUP },
        { 670, LIMIT_RAIDGROUP },
    };

    // Families of dialogs learn which of them they are: by their own id, or by its place in the family. The others get
    // the value that the caller gave.
    struct Family
    {
        IdRange ids;
        int32_t firstId;
    };
    constexpr Family kFamilies[] = {
        { { 61, 70 }, 61 },
        { { 290, 291 }, 0 },
        { { 322, 376 }, 0 },
        { { 631, 632 }, 631 },
        { { 633, 634 }, 633 },
        { 757, 0 },
        { 988, 0 },
    };

    // These come into being with their first news, and keep them: they are hidden instead of closed.
    constexpr IdRange kStanding[] = { { 2, 3 }, 5, { 7, 8 }, 14, 27, 32, { 34, 35 }, { 106, 115 }, 148, { 238, 247 },
        273, 281, { 317, 318 }, 459, 836 };

    bool Contains(const IdRange& range, int32_t id) { return id >= range.first && id <= range.last; }

    const DialogEntry* FindEntry(int32_t id)
    {
        static const auto entries = []
        {
            std::unordered_map<int32_t, const DialogEntry*> byId;
            Registered<DialogEntry>::ForEach(
                [&](const DialogEntry& entry)
                {
                    for (const IdRange& range : entry.ids)
                        for (int32_t i = range.first; i <= range.last; i++)
                            if (!byId.emplace(i, &entry).second)
                                platform::ShowPrompt(u"REGISTER_DIALOG", Format(u"Two windows have the number %d", i));
                });
            return byId;
        }();
        const auto found = entries.find(id);
        return found == entries.end() ? nullptr : found->second;
    }
}

void cltDUIManager::KeepStandingDialogs()
{
    for (const IdRange& range : kStanding)
        for (int32_t id = range.first; id <= range.last; id++)
            SetDialogOption(id, kCreateOnLookup | kHideInsteadOfClose);
}

bool cltDUIManager::IsRefused(int32_t id)
{
    if (!pclClient)
        return false;
    if (id == kPersonalShop && FindDialog(kPrivateTrade))
    {
        if (cltTextMotion* const lines = pclClient->GetTextMotion())
            lines->SetLineforText(GetText_Notify(3682), kLineRed);
        return true;
    }
    constexpr int32_t kServerFight = 680, kServerFightPlan = 684;
    if ((id == kServerFight || id == kServerFightPlan) && pclClient->HasRoomValue(pclClient->GetOwnServer()))
        return true;
    return std::any_of(std::begin(kLimits), std::end(kLimits),
        [&](const Limit& limit)
        {
            return Contains(limit.ids, id) &&
                   (IsSwitchedOff(limit.systemLimit) ||
                       (limit.systemLimit == LIMIT_QUIZ && pclClient->HasServerAttribute(kServerSeveralServers)));
        });
}

bool cltDUIManager::Make(int32_t id)
{
    const DialogEntry* const entry = FindEntry(id);
    if (!entry)
        return false;
    dialogs[size_t(id)] = entry->make();
    dialogs[size_t(id)]->SetDialogId(id);
    dialogs[size_t(id)]->SetConcealed(concealed[size_t(id)]);
    return true;
}

bool cltDUIManager::HasDialog(int32_t id) { return FindEntry(id) != nullptr; }

bool cltDUIManager::CreateDialogById(int32_t id, intptr_t value)
{
    if (id < 1 || id > kMaxId || closing)
        return false;
    // One that waits to be closed goes now, and a new one takes its place.
    if (std::erase(closeQueue, id))
        DestroyDialog(id);
    if (dialogs[size_t(id)] && TestDialogOption(id, kCreateOnLookup))
        return true;
    if (dialogs[kExitConfirm] || IsRefused(id))
        return false;
    const bool isNew = !dialogs[size_t(id)];
    if (isNew && !Make(id))
        return false;

    for (const Family& family : kFamilies)
        if (Contains(family.ids, id))
            value = id - family.firstId;
    dialogs[size_t(id)]->Create(int32_t(value));
    if (!dialogs[size_t(id)]->Created()) // nobody may find a dialog without its controls
        dialogs[size_t(id)].reset();
    else if (isNew)
        for (const uint16_t news : dialogs[size_t(id)]->Layout().news)
            TellAgain(news);
    return dialogs[size_t(id)] != nullptr;
}
