// Opens sockets for star stones in a thing that has none.
#pragma once

#include "dialogs/starstone/StarStonePanel.h"

class FStarStoneSetSocket : public StarStonePanel
{
public:
    static constexpr WindowId kId{ 975 };

    FStarStoneSetSocket() : StarStonePanel(IsOpenable, 1000) {}
    const DialogLayout& Layout() const override;
    void ApplyResult(const ItemEntry& item);

private:
    void SendRequest() override;
    void SayWrongItem() override;
    void Run();
};

void OpenSocketsInBag(const ItemEntry& answer); // as the server says
