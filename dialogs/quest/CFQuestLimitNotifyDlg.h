// Somebody says that he has nothing for the player, or why not now.
#pragma once

#include "dialogs/quest/QuestModelView.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIStatic;

class CFQuestLimitNotifyDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 783 };

    const DialogLayout& Layout() const override;

    void SetNpc(int32_t kind);
    void SetTextId(int32_t text); // in the TextmgrNPC table
    void SetText(const char16_t* text);

private:
    void OnCreate() override;

    CDUIStatic *npcName, *modelPlace;
    CDUIColorStatic* conversation;
    QuestModelView model;
};
