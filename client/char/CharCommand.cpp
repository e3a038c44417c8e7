// Commands wait in a character's pool until his next step. Most tell the server that a quest's condition was met, one
// explains a new item; the click on a townsman opens what he offers.
#include "game/char/CharCommand.h"

#include "dialogs/town/CFCSGuildCraft.h"
#include "dialogs/town/CFPGameInfoDlg.h"
#include "dialogs/trade/CFAutoTradeItemDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/NpcClick.h"
#include "game/char/OwnDoings.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "present/cltItemHelpManager.h"

#include <cstring>

namespace
{
    constexpr int8_t kItemChanged = 2;

    template <class T>
    T Read(const CharCommand& command, size_t offset) // from the record's start
    {
        T value;
        std::memcpy(&value, reinterpret_cast<const std::byte*>(&command) + offset, sizeof value);
        return value;
    }

    // What the client reports; the server knows of the others itself.
    struct Report
    {
        int8_t command;
        int32_t condition;
        bool hasKey = false;  // a value of 0 is nothing to tell
        int32_t subtype = -1; // any
    };
    constexpr Report kReports[] = { { 1, 1, false, 1 }, { 1, 95, false, 2 }, { 1, 83, false, 3 }, { 1, 226, false, 4 },
        { 7, 63, true }, { 9, 56 }, { 10, 200 }, { 11, 205 }, { 12, 210 }, { 13, 220 }, { 28, 222 }, { 29, 224 },
        { 30, 225 }, { 32, 61, true }, { 33, 79, true }, { 39, 227 }, { 47, 284, false, 1 }, { 52, 301 }, { 53, 302 },
        { 54, 303 }, { 56, 305 }, { 58, 307 }, { 59, 308 } };

    void ReportConditions(cltCharCommon& character, const CharCommand& command)
    {
        const auto subtype = command.type == 47 ? Read<uint8_t>(command, 4) : command.subtype;
        for (const Report& report : kReports)
        {
            if (report.command != command.type || (report.subtype >= 0 && report.subtype != subtype))
                continue;
            const int32_t key = report.hasKey ? Read<int32_t>(command, 4) : 0;
            if (!report.hasKey || key || command.type == 7)
                character.ReportQuestCondition(report.condition, key, 0);
        }
    }

    // The first time, the player reads what such an item is for.
    void ExplainItem(const CharCommand& command)
    {
        if (command.type == kItemChanged && GetClientConfig().helpUse && Read<uint16_t>(command, 24) &&
            Read<uint8_t>(command, 14))
            ShowItemHelp(kHelpItem, Read<uint16_t>(command, 24));
    }
}

void ExecuteCharCommand(cltCharCommon& character, const CharCommand& command)
{
    if (command.type == kClickOnNpc)
        return TalkToNpc(Read<CharSlot>(command, 4));
    ReportConditions(character, command);
    ExplainItem(command);
    if (command.type != kItemChanged)
        return;
    if (auto* const craft = pclClient->GetDialog<CFCSGuildCraft>())
        craft->RefreshMaterials();
    if (auto* const offers = pclClient->GetDialog<CFAutoTradeItemDlg>())
        offers->OfferNext();
    if (auto* const book = pclClient->GetDialog<CFPGameInfoDlg>())
        book->Refresh();
}

void NoteOwnDoing(int8_t type, uint8_t subtype, int32_t value)
{
    CharCommand command{ .type = type, .subtype = subtype, .size = 8 };
    std::memcpy(command.body, &value, sizeof value);
    if (cltCharClient* const self = FindOwnChar())
        self->QueueCommand(command);
}
