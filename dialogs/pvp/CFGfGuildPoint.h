// How many of its points a guild stakes on the fight.
#pragma once

#include "core/Lifetime.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIEditBox;

class CFGfGuildPoint : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 284 };

    const DialogLayout& Layout() const override;
    void Refresh() override;

private:
    void OnCreate() override { Refresh(); }
    void Stake();

    CDUIColorStatic* guild = nullptr;
    CDUIEditBox* points = nullptr;
    Lives ofGuild{ LivesFor::Guild, [this] { CloseDialog(); } };
};
