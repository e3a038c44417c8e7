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

    void ShowSpeaker(
        PersonId newPersonId, const char16_t* newName, const char16_t* newText, int32_t type, int32_t newServer);

private:
    void OnCreate() override;
    void ShowLine();
    void Chat();

    CDUIColorStatic* line;
    std::u16string name, text;
    PersonId personId{ -1 };
    int32_t server = 0;
    uint32_t shownSince = 0;
    bool runs = false;
};
