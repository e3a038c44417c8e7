// The notice window: a title and a text that nobody has to answer. Others go through cltClient::ShowNotifyMsg.
#pragma once

#include "scenegraph/NiPointer.h"
#include "ui/CDialogInterface.h"

#include <string>

class CDUIEditBox;
class NiAVObject;
class CDUIStatic;

class CFNotifyMsgDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 7;

    CFNotifyMsgDlg();
    ~CFNotifyMsgDlg() override;
    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;

    void ShowNotice(const char16_t* title, const char16_t* body); // a new one: without a page, its time begins
    void ShowText(const char16_t* title, const char16_t* body);   // other words in the same one
    void SetDisplay(uint8_t mode, bool hidesByItself);            // mode 1: to the front; 0: it takes the focus
    void ShowLoading();                                           // until StopLoading: something takes its time
    void StopLoading();
    bool IsLoading() const { return loading != nullptr; }
    void SetWebAddress(const char16_t* address);

private:
    void OnCreate() override;
    void OpenWebPage();

    CDUIStatic* title;
    CDUIEditBox* message;
    CDUIButton* web;
    std::u16string webAddress;
    NiPointer<NiAVObject> loading;
    uint8_t displayMode = 1;
    bool hidesByItself = false;
    uint32_t shownAt = 0; // game-logic rounds
};
