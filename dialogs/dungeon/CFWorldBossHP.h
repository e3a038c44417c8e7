// The life of the boss whom a whole world fights, in bars that lie over each other. Its picture takes a right click:
// who hurt him most.
#pragma once

#include "ui/CDialogInterface.h"

#include <vector>

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIStatic;
struct WorldBossStatus;

class CFWorldBossHP : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 931 };

    static bool IsPlayerThere(); // in the boss's dungeon

    void SetHp(const WorldBossStatus& status);
    bool IsAlive(int32_t kind) const { return IsVisible() && kind == boss && life > 0; }
    void Close(); // with what belongs to it
    void Action() override;
    const DialogLayout& Layout() const override;

protected:
    void OnCreate() override;

private:
    static constexpr int32_t kUsualBars = 10;

    void ToggleMeter();
    void StartClosing();

    CDUIStatic* barCount = nullptr; // stands as far right as there are bars
    CDUIImageStatic* usualBars[kUsualBars] = {};
    std::vector<CDUIImageStatic*> bars; // with those that a layout has beyond them
    CDUIColorStatic* barsLeft = nullptr;
    CDUIImageStatic* picture = nullptr;
    std::vector<int32_t> widths; // of full bars
    int32_t boss = 0;            // kind
    int64_t life = 0;
    bool closing = false;
    uint32_t closingSince = 0;
};
