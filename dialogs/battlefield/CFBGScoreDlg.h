// How the battleground stands: both scores, who carries a flag, the time that is left.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIImageStatic;

class CFBGScoreDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 820 };

    const DialogLayout& Layout() const override;
    void SetScores(int32_t first, int32_t second);
    void SetHolderChange(int32_t character, bool none); // he has taken a flag, or has none any more
    void OnMemberQuit(int32_t character);
    void SetRemainTime(int32_t seconds);

private:
    void OnCreate() override;

    CDUIColorStatic* time = nullptr;
    CDUIStatic* score = nullptr;
    std::array<CDUIStatic*, 2> holders{};
    std::array<CDUIImageStatic*, 2> flags{};
    int32_t holderIds[2] = {}; // characters; 0: nobody
};
