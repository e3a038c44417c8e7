// What the steward has to tell, one after the other.
#pragma once

#include "core/DueTime.h"
#include "game/housing/HouseGuestMessages.h"
#include "ui/CDialogInterface.h"

#include <deque>
#include <string>

class CDUIColorStatic;
class CDUIImageStatic;

// The queue is worked off by Action; pushing alone shows nothing.
class CFHouseStewardPopupDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 591 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;

    // Takes 0 to 2; other kinds are ignored.
    void PushNotice(int32_t kind);
    void PushGoodEyeVisitor(const StewardVisitor& visitor);

private:
    void OnCreate() override;

    CDUIImageStatic* portrait;
    CDUIColorStatic* text;
    // Finished texts, oldest first.
    std::deque<std::u16string> notices;
    // When the notice on view may give way to the next.
    DueTime next;
};
