// What the player notes of a friend.
#pragma once

#include "core/WhoIds.h"
#include "ui/CDialogInterface.h"

class CDUIEditBox;

class CFFriendMemoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 742 };

    const DialogLayout& Layout() const override;
    void SetTarget(PersonId newPersonId, int32_t newServer);

private:
    void Save();

    CDUIEditBox* memo;
    PersonId personId;
    int32_t server = 0;
};
