// The nations: the player's own, all others, and those that stand against his.
#pragma once

#include "game/community/NationMessages.h"
#include "ui/CDialogInterface.h"

class CDUIButton;
class CFMyNationDlg;
class CFNationListDlg;
class CFNationRelationshipDlg;

class CFNationBaseDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 449 };

    const DialogLayout& Layout() const override;
    void Refresh() override; // the own nation
    void SetNationListPage(const NationPage& page);
    void SetRelations(const NationRelations& relations);
    void RefreshRelations();           // a hostility has begun or ended
    void OpenInstead(WindowId dialog); // as the talk goes on elsewhere

private:
    enum Page
    {
        kMine,
        kAll,
        kRelations,
    };

    void OnCreate() override;
    void OnDestroy() override;
    void Action() override;
    void SelectPage(int32_t wanted);
    void AskForName();
    void OpenWarehouse();
    void OpenHelp();

    CDUIButton *tabs[3], *warehouse;
    CFMyNationDlg* mine;
    CFNationListDlg* all;
    CFNationRelationshipDlg* relations;
};
