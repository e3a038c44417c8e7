// Stands for the panel of the village's buildings (dialog 168) in the menu, also while there is no panel: it opens with
// this one and closes with it.
#pragma once

#include "core/WhoIds.h"
#include "ui/CDialogInterface.h"

class CFVillageStrGateDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 167 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Refresh() override;
    void Toggle() { IsVisible() ? Hide() : Show(); }

    void SetGuildNumber(GuildId number); // of the guild that rules here
    GuildId GetGuildNumber() const { return guild; }

private:
    GuildId guild;
};
