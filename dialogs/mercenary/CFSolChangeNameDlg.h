// A mercenary's new name. It costs an item.
#pragma once

#include "game/char/PickedMember.h"
#include "ui/CDialogInterface.h"

class CDUIEditBox;

class CFSolChangeNameDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 320 };
    // The value travels in SolNameRequest, so reordering these would change what is sent.
    enum Target : uint8_t
    {
        kOfSquad,
        kWorksInHouse,
        kLivesInHouse,
    };

    const DialogLayout& Layout() const override;

    void SetSquadTarget(int32_t place);
    void SetHouseTarget(int64_t id, Target who);

private:
    void OnCreate() override;
    void Confirm();
    void Open(Target who, int64_t id, int32_t newKind, std::u16string_view name);

    CDUIEditBox *oldName, *newName;
    Target target = kOfSquad;
    // Empty for the house; Confirm tells the two cases apart by it.
    PickedMember member; // of the squad
    int64_t solId = 0;
    // Supplies the name to show when the old or the new one is empty.
    int32_t kind = 0;
};
