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
    void SetTarget(const FullPersonId& newFriend);

private:
    void Save();

    CDUIEditBox* memo;
    // The friend whom the note concerns; SetTarget sets the key and Save sends it with the text.
    FullPersonId about;
};
