// Where the player left the game: back there at once, or to the list of worlds.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIStatic;
struct WorldRecord;

class CFSimpleLoginDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 745 };

    static bool FindLastWorld(WorldRecord& world); // that the player has chosen himself, wherever he was led since
    void Show() override;

protected:
    const DialogLayout& Layout() const override;

private:
    void Enter();
    void GoToList();

    CDUIStatic *world, *character;
};
