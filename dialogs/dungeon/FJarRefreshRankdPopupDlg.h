// A new first place in the jar.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;

class FJarRefreshRankdPopupDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 1014 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void ShowNotice(int32_t server, std::u16string_view name, int32_t rank);

private:
    CDUIColorStatic *area, *notice;
    // Clock value at the latest ShowNotice, from which Action counts its three seconds; a further
    // notice starts the count again.
    uint32_t shownAt = 0;
};
