// A new name for a guild, a nation or a hero. It shares its window with the founding of guilds.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIEditBox;
class CDUIIMEEditBox;
class CDUIStatic;

class CFChangeNameDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 547 };

    enum Whose : int32_t
    {
        kGuild,
        kNation,
        kHeroOfList, // who cannot enter with the name that he has
    };
    void Open(int32_t newWhose, int32_t newValue); // the value goes to the server: of a list's hero his entry

protected:
    const DialogLayout& Layout() const override;

private:
    void SendName();
    bool IsNameFine();

    CDUIStatic* title;
    CDUIEditBox* explanation;
    CDUIIMEEditBox* name; // of the same kind as in the founding, for the layout is one
    int32_t whose = kGuild, value = 0;
};
