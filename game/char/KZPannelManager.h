// The row of small panels on the screen, one for each squad member, and which member is selected.
#pragma once

#include "core/Lifetime.h"

#include <array>
#include <cstdint>

class KZPannelManager
{
public:
    static constexpr int32_t kMembers = 9;

    void Action(); // once a frame
    bool Select(uint8_t member);
    uint8_t GetSelected() const { return selected; }
    void RefreshDialogs(int32_t flags);
    void PlaceFrame(uint32_t flags, int32_t x, int32_t y);
    void UpdatePanel(uint8_t member);
    bool RequestRefreshAll();
    void CloseAll();
    int32_t GetSelectedPanelValue() const;               // the member's place; on a battlefield that of his fighter
    void SetSilentSelect(bool on) { silentSelect = on; } // the next selection makes no sound

private:
    void LayOut();

    std::array<int32_t, kMembers> kinds{}; // as the panels last showed them
    uint8_t selected = 0;
    bool silentSelect = false;
    Lives ofHero{ LivesFor::Hero, *this };
};
