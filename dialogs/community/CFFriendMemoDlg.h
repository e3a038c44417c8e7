// What the player notes of a friend.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIEditBox;

class CFFriendMemoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 742;

    const DialogLayout& Layout() const override;
    void SetTarget(int32_t newPersonId, const char16_t* name, int32_t newServer);

private:
    void Save();

    CDUIEditBox* memo;
    int32_t personId = 0, server = 0;
};
