// What an event gives on the map where the player is.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class cltMsg;

class FMapBuffEventDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 970 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;
    void Update(const cltMsg&) { Refresh(); } // the events have changed

private:
    void OnCreate() override;
    void Close();

    CDUIColorStatic* gifts;
};
