// What somebody can do for the player, to choose from.
#pragma once

#include "dialogs/quest/QuestModelView.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListBox;
class CDUIStatic;

class CFSystemNPCDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 41 };

    const DialogLayout& Layout() const override;

    void SetSystemNpc(int32_t newKind); // and shows him

private:
    void OnCreate() override;
    void Choose();

    CDUIStatic *npcName, *modelPlace;
    CDUIColorStatic* conversation;
    CDUIListBox* functions;
    int32_t kind = 0;
    QuestModelView model;
};
