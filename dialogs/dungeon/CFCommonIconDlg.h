// The events of the fight against the world's boss: six icons, each with two looks. They show while his life does.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>
#include <map>

class CDUIImageStatic;

class CFCommonIconDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 996 };
    static constexpr int32_t kIcons = 6;

    // Several events share the last icon: it has its other look while one of them is at work.
    void SetEvent(int32_t event, bool alternate); // 0 … 8
    void Action() override;
    const DialogLayout& Layout() const override;

protected:
    void OnCreate() override;

private:
    CDUIImageStatic* first = nullptr;
    std::array<CDUIImageStatic*, kIcons> icons{};
    std::map<int32_t, bool> events; // their other look
};
