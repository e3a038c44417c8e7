// What somebody tells everybody by loudspeaker: a line over the game for a minute, which runs when it is long.
#pragma once

#include "core/WhoIds.h"
#include "ui/CDialogInterface.h"

#include <string>

class CDUIColorStatic;

class CFSpeakerDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 691 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void ShowSpeaker(const FullPersonId& newWho, const char16_t* newName, const char16_t* newText, int32_t type);

private:
    void OnCreate() override;
    void ShowLine();
    void Chat();

    CDUIColorStatic* line;
    std::u16string name, text;
    FullPersonId who;
    uint32_t shownSince = 0;
    bool runs = false;
};
