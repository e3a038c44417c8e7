// The notice window: a title and a text that nobody has to answer. Others go through cltClient::ShowNotifyMsg.
#pragma once

#include "scenegraph/NiPointer.h"
#include "ui/CDialogInterface.h"

#include <string>
#include <vector>

class CDUIColorStatic;
class NiAVObject;
class CDUIStatic;

class CFNotifyMsgDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 7 };

    CFNotifyMsgDlg();
    ~CFNotifyMsgDlg() override;
    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override; // the notice that lay under it comes back
    void Action() override;

    void ShowNotice(const char16_t* title, const char16_t* body); // a new one: without a page, its time begins
    void ShowText(const char16_t* title, const char16_t* body);   // other words in the same one
    void SetDisplay(uint8_t mode, bool hidesByItself);            // mode 1: to the front; 0: it takes the focus
    void ShowLoading();                                           // until StopLoading: something takes its time
    void StopLoading();
    bool HasJustTold() const; // in the last seconds
    bool IsLoading() const { return loading != nullptr; }
    void SetWebAddress(const char16_t* address);

private:
    struct Notice
    {
        std::u16string title, text;
        bool operator==(const Notice&) const = default;
    };

    void OnCreate() override;
    void OpenWebPage();

    CDUIStatic* title;
    CDUIColorStatic* message;
    CDUIButton* web;
    std::u16string webAddress;
    Notice shown;                // nothing for one that goes by itself
    std::vector<Notice> covered; // what came earlier in the game and has not been read, the newest last
    NiPointer<NiAVObject> loading;
    uint8_t displayMode = 1;
    bool hidesByItself = false;
    uint32_t shownAt = 0; // game-logic rounds
};
