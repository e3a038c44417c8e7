// The notice window: a title and a text that nobody has to answer. Others go through cltClient::ShowNotifyMsg.
#pragma once

#include "core/Format.h"
#include "ui/CDialogInterface.h"

class CFNotifyMsgDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 7;

    void ShowText(const char16_t* title, const char16_t* body);
    template <class... Args>
    void ShowNotice(const char16_t* title, const char16_t* format, const Args&... args)
    {
        ShowText(title, Format(std::u16string_view(format), args...).c_str());
    }
    void SetDisplay(uint8_t mode, bool hidesByItself);
    void ShowLoading();
    void StopLoading();
    void SetCloseCallback(void (*callback)());
    void SetWebAddress(const char16_t* address);
};
