// The server looks for an opponent: how long already, and a way to stop it.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CFLOAMatchingDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 891 };

    const DialogLayout& Layout() const override;
    void Action() override;

private:
    void OnCreate() override;
    void Stop();

    std::array<CDUIStatic*, 2> seconds{}, minutes{};
    uint32_t openedAt = 0;
};
