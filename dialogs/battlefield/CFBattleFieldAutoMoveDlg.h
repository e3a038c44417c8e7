// Asks whether somebody shall go on by himself, turn by turn, until he is there.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldAutoMoveDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 641;

    void AskDestination(int32_t character, Point cell);

private:
    const DialogLayout& Layout() const override;
    void Go();
    void Stay();

    CDUIImageStatic* portrait = nullptr;
    CDUIColorStatic* question = nullptr;
    int32_t character = -1;
    Point cell;
};
