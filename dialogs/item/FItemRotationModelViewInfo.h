// Name, grade and description over an item that is shown in 3D.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListView;
class cltItem;

class FItemRotationModelViewInfo : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 1000 };

    const DialogLayout& Layout() const override;
    void Hide() override;

    void SetArea(Rect area); // within the parent
    void ShowItem(const cltItem& item);
    void PlayBlind(bool isBest); // it stays hidden for a moment

private:
    enum Effect : int32_t
    {
        kResult,
        kBlind,
        kBestBlind,
    };
    void OnCreate() override;
    void Play(Effect effect, const char16_t* model, float scale, Point middle);

    CDUIImageStatic *grade, *nameBack;
    CDUIColorStatic* name;
    CDUIListView* description;
    DialogModelSet effects;
};
