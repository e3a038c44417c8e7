/*
 * Places the bar near the top left corner, writes the count into it, leaves the drawing of the bar
 * to ShowBar, and plays the effect once the count is exactly reached.
 */
#include "dialogs/item/PackProgress.h"

#include "game/cltClient.h"
#include "ui/CDUIStatic.h"

#include <algorithm>

void PackProgress::OnCreate()
{
    constexpr int32_t corner = 100, fromEdge = 20;
    // On a screen 380 wide, a bar of 300 goes to 380 - 300 - 20 = 60 instead of 100.
    SetPosition(std::min(corner, pclClient->GetScreenWidth() - GetWidth() - fromEdge),
        std::min(corner, pclClient->GetScreenHeight() - GetHeight() - fromEdge));
}

void PackProgress::Hide()
{
    effect.HideAll();
    SetVisible(false);
}

void PackProgress::ShowProgress(int32_t opened, int32_t needed)
{
    constexpr int32_t id = 0;
    if (needed < 1)
        return Hide();
    count->SetText(Format(u"%d/%d", opened, needed));
    ShowBar(opened, needed);
    SetVisible(true);
    if (opened != needed)
        return effect.HideAll();
    if (!effect.HasModel(id) && !effect.LoadModel(id, u"NGimg\\DUI\\DoubleChanceEffect.nif", float(GetWidth()) / 10))
        return;
    // Subtracting the bar's own position turns a point of the screen into one relative to the bar.
    effect.PlaceModel(id, pclClient->GetScreenWidth() / 2 - GetX(), pclClient->GetScreenHeight() / 3 - GetY());
    effect.ShowModel(id);
}
