// A client whose player has a hero and a small squad in the world.
#pragma once

#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"

struct HeroClient : UiClient
{
    static constexpr CharId kHero{ 7 };

    HeroClient()
    {
        self.Init(kOwnSlot, { .unique = kHero }, 1, {}, true);
        GetCharManager().AddChar(self);
        SetClientCharUnique(kHero);
    }

    const SmallModel model{ *this };
    cltCharClient& self = *GetCharManager().GetChar(kOwnSlot);
};
