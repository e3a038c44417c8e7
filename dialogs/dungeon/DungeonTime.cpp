/*
 * Turns milliseconds into a time text, and asks the player about the trip to the titans if he may
 * travel and the target place is known.
 */
#include "dialogs/dungeon/DungeonTime.h"

#include "game/common/cltCommonLogic.h"
#include "game/common/cltMapPosInfoManager.h"
#include "game/dungeon/IndunTypes.h"
#include "net/GameRequest.h"
#include "ui/CDialogInterface.h"

#include <algorithm>

std::u16string DungeonTimeText(int32_t milliseconds)
{
    // 3,725,999 ms give 3725 s, thus 1, 2 and 5; negative time counts as zero.
    const int32_t seconds = std::max(milliseconds, 0) / 1000;
    return InterfaceText(1531).WithValues(seconds / 3600, seconds / 60 % 60, seconds % 60);
}

void FormatDungeonTimeLeft(uint32_t milliseconds, char16_t* text, int32_t size)
{
    // A value above the int32_t range turns negative here and shows as zero.
    CopyText(text, size_t(size), DungeonTimeText(int32_t(milliseconds)));
}

void GoToTitanPrompt(CDialogInterface* dialog, bool toBattleground)
{
    // Byte fields alone, so there is no padding: the flag lies at offset 69 of 72.
    struct Everything
    {
        uint8_t unused[69] = {};
        uint8_t toBattleground = 0;
        uint8_t unused70[2] = {};
    };
    constexpr int32_t usualWill = 1, battlegroundWill = 3;
    if (dialog && MayTravelToDungeon(toBattleground ? battlegroundWill : usualWill) &&
        pclLogic->GetMapPosInfo().GetMapPosByKey(u"MAP_POS_GOTOTITAN"))
        dialog->AskToSend(InterfaceText(5124), MessageBoxText(1236).Get(), GAMEMSG_REQUEST_WARPTOTITAN,
            Everything{ .toBattleground = toBattleground });
}
