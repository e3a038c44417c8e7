// Something won that the server has given already, but that the player hears of when a game shows it.
#pragma once

#include "core/WhoIds.h"
#include "game/item/cltItem.h"

#include <optional>
#include <string>

class HeldGain
{
public:
    void Hold(const cltItem& item, int32_t count);
    void HoldNotice(const cltItem& item, const char16_t* owner, CharId charId); // for everybody: something rare
    void Tell();

private:
    struct Notice
    {
        cltItem item;
        std::u16string owner;
        CharId charId;
    };
    std::optional<cltItem> gain;
    std::optional<Notice> notice;
};
