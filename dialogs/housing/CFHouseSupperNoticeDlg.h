// The supper that is on the table: what it is, how long it lasts, and how many portions are left.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIStatic;

class CFHouseSupperNoticeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 585 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void OnDestroy() override;

    void StartSupperNotice(int32_t dish, uint32_t spent, uint32_t ahead = 0); // milliseconds that are over already

private:
    void OnCreate() override;
    void PlayAnimation(bool on);

    CDUIStatic* name;
    CDUIImageStatic* bar;
    std::array<CDUIColorStatic*, 4> timer;
    std::array<CDUIColorStatic*, 3> count;
    int32_t fullWidth = 0;
    uint32_t start = 0, length = 0, playedAt = 0;
    bool isServed = false;
};
