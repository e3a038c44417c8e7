// The queue before a full world: where the player stands. It asks the login server again and again.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIStatic;

class CFWaitPersonDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 539 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void SetWaitCount(int32_t count); // people before the player

private:
    void OnCreate() override;
    void GoBack();
    void Quit();

    CDUIStatic* place;
    int32_t waiting = 0;
    uint32_t lastNews = 0; // client clock: the count, or the question after it
    bool isFirst = true, isAsked = false;
};
