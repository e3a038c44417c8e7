// The gauge that old things fill, in four stages.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

#include <array>

// Declares a gauge that has no life of its own: FItemRotationSystemMain creates it as a child,
// calls InitGauge when it opens and AnimateToPoints on each refresh, and passes its own Action on
// to it.
class CDUIImageStatic;
class cltItemRotationInfo;

class FItemRotationSynthesize : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 1003 };
    static constexpr int32_t kLamps = 4;

    const DialogLayout& Layout() const override;
    void Action() override;

    void InitGauge();
    void AnimateToPoints();
    // Gets the summed rates of the picked items after each toggle in the picking list, and 0 when
    // that list closes.
    void PreviewPoints(int32_t more); // how far these would fill it
    void PlayDirection();
    void PlayJackpot();

private:
    enum Effect : int32_t
    {
        kJackpot,
        kBack,
        kFront,
        kButton,
        kFlow,
        kDirection,
        kFirstGlow,
    };
    void OnCreate() override;
    void Load(Effect effect, const char16_t* model);
    void Replay(Effect effect);
    void OpenRegistration();
    void ShowLamps(int32_t count);
    void ShowChance();
    void AllowRegistration();

    std::array<CDUIImageStatic*, kLamps> lamps;
    CDUIButton* button;
    CDUIImageStatic* back;
    DialogModelSet effects;
    float fill = 0, change = 0;
    uint32_t changeStart = 0;
};
