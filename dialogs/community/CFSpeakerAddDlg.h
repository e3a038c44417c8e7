// Writes what the loudspeaker shall say.
#pragma once

#include "dialogs/community/CDialogEmoticonInputInterface.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIIMEEditBox;

class CFSpeakerAddDlg : public CDialogInterface, public CDialogEmoticonInputInterface
{
public:
    static constexpr WindowId kId{ 692 };

    const DialogLayout& Layout() const override;
    void InsertEmoticon(const char16_t* code) override;

    void SetItem(int32_t newItem) { item = newItem; } // the loudspeaker that is used up; 0: a premium one

private:
    void OnCreate() override;
    void Begin();
    void SendText();
    void ToggleEmoticons();
    void ShowHelp();
    void ShowParts(bool isWriting);

    CDUIColorStatic* introduction;
    CDUIIMEEditBox* note;
    CDUIButton *begin, *send, *cancel, *emoticons;
    int32_t item = 0;
};
