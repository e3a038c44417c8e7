// The emoticons that can stand in what one writes; a page of CFEmoInfoDlg.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUICheckBox;
class CDUIImageStatic;

class CFEmoticonDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 270 };

    const DialogLayout& Layout() const override;

private:
    void OnCreate() override;
    void SwitchPictures();
    void Pick(int32_t emoticon);

    CDUICheckBox* shown;
    std::array<CDUIImageStatic*, 52> pictures;
};
