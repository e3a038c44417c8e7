// Puts together the command "/ci", by which a game master gives somebody an item.
#pragma once

#include "tools/cltDevTool.h"

class CDUIIMEEditBox;

class cltDevGM_ci : public cltDevTool
{
public:
    static constexpr WindowId kId{ 946 };

    const PlannedLayout& Layout() const override;

private:
    void OnOpen() override;
    void ChooseType();
    void ChooseItem();
    void FindByUnique();
    void FindByName();
    bool Explain(int32_t item);
    void ShowVariant();
    void Make();

    CDUIComboBox *types, *items;
    CDUIEditBox *explanation, *wantedUnique, *character, *count, *rank, *days;
    CDUIEditBox* parameters[2];
    CDUIIMEEditBox* wantedName;
};
