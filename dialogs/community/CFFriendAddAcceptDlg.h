// Players who want to be friends, one after the other.
#pragma once

#include "net/records/Friends.h"
#include "ui/CDialogInterface.h"

#include <deque>

class CDUIColorStatic;

class CFFriendAddAcceptDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 28 };

    const DialogLayout& Layout() const override;
    void Hide() override;
    void Action() override;

    void QueueRequest(const FriendAsks& request);

private:
    void OnCreate() override;
    void Accept();

    CDUIColorStatic* text;
    FriendAsks current;
    std::deque<FriendAsks> waiting;
};
