// One nation, and what the own one has to say to it.
#pragma once

#include "game/community/NationMessages.h"
#include "ui/CDialogInterface.h"

class CDUIButton;
class CDUIEditBox;
class CDUIListBox;

class CFNationOneNationInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 457 };
    enum OpenedFrom
    {
        kAllNations,
        kEnemies,
        kHostileNations,
    };

    const DialogLayout& Layout() const override;
    void SetNation(const NationEntry& nation, int32_t newOpenedFrom);
    void Refresh() override; // what the player may do about it
    void SetGuildList(const NationGuilds& news);

private:
    void OnCreate() override;
    void Apply();
    void DeclareHostility(bool begins, NationId whom);
    void OpenWarehouse();

    CDUIButton *apply, *warehouse;
    CDUIEditBox* description;
    CDUIListBox* guilds;
    int32_t openedFrom = kAllNations;
    NationId target;
    std::u16string name, chief;
};

void OpenNation(const NationEntry& nation, int32_t openedFrom); // and asks for its guilds
