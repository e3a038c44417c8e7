// Two fighters of the championship, before their match.
#pragma once

#include "dialogs/league/LeagueScreens.h"

class CFGNGWCVsDlg : public PassingScreen
{
public:
    static constexpr WindowId kId{ 302 };

    const DialogLayout& Layout() const override;
    void ShowVersus(int32_t first, int32_t second, const char16_t* firstName, const char16_t* secondName);

private:
    CDUIStatic *ranks[2] = {}, *names[2] = {};
};
