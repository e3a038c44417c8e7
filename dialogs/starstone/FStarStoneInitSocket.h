// Gives a thing other sockets in place of those that it has; the stones in them are lost.
#pragma once

#include "dialogs/starstone/StarStonePanel.h"

class FStarStoneInitSocket : public StarStonePanel
{
public:
    static constexpr WindowId kId{ 976 };

    FStarStoneInitSocket() : StarStonePanel(HasSockets, 4000) {}
    const DialogLayout& Layout() const override;
    void Reset() override;
    void ApplyResult(const ItemEntry& item);

private:
    void OnTarget() override;
    void SendRequest() override;
    void SayNothingFits() override { Tell(NotifyText(kNothingFits)); } // without a sound
    void AskToRun();

    CDUIListView* materialView;
    PickedItem material; // as much as is needed; nothing: the player does not have it
};
