#include "client/Accelerators.h"

#include <algorithm>

using namespace platform;

namespace
{
    // Turns a pressed key into a command by searching a table. A row may cover a run of keys whose
    // commands follow each other in step, so the numbers in the header must stay consecutive for
    // such rows.
    enum With : uint8_t
    {
        kAlone,
        kControl,
        kAlt,
    };

    struct Accelerator
    {
        With with;
        uint32_t key;
        int32_t command;
        int32_t count = 1; // so many keys and commands that follow each other
    };

    constexpr Accelerator kAccelerators[] = {
        { kAlt, '4', kToggleInterface },
        { kAlone, VK_F1 + 5, kQuickSlot, 5 },
        { kControl, VK_F1, kTargetMark, 6 },
        { kControl, VK_F1 + 6, kToggleNames },
        { kControl, VK_F1 + 7, kCharacterTool },
        { kControl, VK_F1 + 8, kBattleTool },
        { kControl, VK_F1 + 9, kGameMasterWindow },
    };
}

int32_t FindCommand(const WindowMessage& pressed)
{
    // Shift, or Control and Alt together, match no row.
    if (pressed.shift || (pressed.control && pressed.alt))
        return kNoCommand;
    const With with = pressed.control ? kControl : pressed.alt ? kAlt : kAlone;
    // Control with F3 falls into the row of six marks at F1: the key is 2 past the row's first, so
    // the command is 40052 + 2 = 40054.
    const auto* const found = std::ranges::find_if(kAccelerators, [&](const Accelerator& each)
        { return each.with == with && pressed.code >= each.key && pressed.code < each.key + uint32_t(each.count); });
    return found == std::end(kAccelerators) ? int32_t(kNoCommand) : found->command + int32_t(pressed.code - found->key);
}
