// What a treasure map tells: where a treasure lies and since when, or how long until the next is hidden.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;

class CFTreasureMapDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 435 };

    const DialogLayout& Layout() const override;

    void ShowTreasure(int64_t hidden, int64_t other, uint32_t packed, int32_t y); // packed: x high, map low
    void ShowWaitTime(int64_t seconds);
    void ShowNoTreasure();

private:
    void OpenHelp();
    void OpenWorldMap();

    CDUIColorStatic* explain;
    CDUIButton* worldMap;
    uint32_t place = 0;
};
