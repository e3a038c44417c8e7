// The character's gestures; a page of CFEmoInfoDlg.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIStatic;

class CFAnimationDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 269 };

    const DialogLayout& Layout() const override;
    void Refresh() override;

private:
    // Sizes both arrays below, so valid indices run from 0 to 11.
    static constexpr int32_t kPlaces = 12;

    // Creation runs the same Refresh as later updates, so Refresh cannot count on an earlier call.
    void OnCreate() override { Refresh(); }
    static bool IsOffered(int32_t gesture);
    void Choose(int32_t gesture);

    std::array<CDUIButton*, kPlaces> buttons;
    std::array<CDUIStatic*, kPlaces> names;
};
