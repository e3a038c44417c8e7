/*
 * Lays an item's name, grade and description over its 3D picture and plays the effects that go
 * with it. SetArea has to come first, since the effects are placed by the sizes and positions it
 * sets. PlayBlind plays one of two covering effects, ShowItem fills in the texts and plays the
 * result effect, and Hide stops the effects along with the window. Models are loaded when first
 * played and then kept.
 */
#include "dialogs/item/FItemRotationModelViewInfo.h"

#include "game/char/Lookups.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"

const DialogLayout& FItemRotationModelViewInfo::Layout() const
{
    using D = FItemRotationModelViewInfo;
    static constexpr ControlBinding controls[] = {
        Bind<&D::description>(13, u"listview_TooltipBG"),
        Bind<&D::grade>(10, u"imagestatic_Grade", kNoMouse),
        Bind<&D::nameBack>(11, u"imagestatic_NameBG", kNoMouse),
        Bind<&D::name>(12, u"colorstatic_ItemName", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FItemRotationSystemDlg/DLG_ItemRotationView.ddf",
        .dialog = u"dialog_ItemRotationView",
        .controls = controls,
        .hidden = true,
        .whole = true };
    return layout;
}
REGISTER_DIALOG(FItemRotationModelViewInfo, FItemRotationModelViewInfo::kId);

void FItemRotationModelViewInfo::OnCreate() { effects.SetOwner(this); }

void FItemRotationModelViewInfo::Hide()
{
    effects.HideAll();
    SetVisible(false);
}

void FItemRotationModelViewInfo::SetArea(Rect area)
{
    // The window's own size must be set first, for the parts are placed by GetWidth and GetHeight.
    // In a window 300 wide, a name back of 200 lands at x = 50.
    SetLocationAndSize(GetX(), GetY(), area.Width(), area.Height());
    SetPosition(area.left, area.top);
    grade->SetLocation(GetWidth() - grade->GetWidth() - 1, 1);
    nameBack->SetLocation((GetWidth() - nameBack->GetWidth()) / 2, GetHeight() - nameBack->GetHeight() - 5);
    // Takes its place from nameBack, which therefore has to be moved before it.
    name->SetLocationAndSize(nameBack->GetX(), nameBack->GetY(), nameBack->GetWidth(), nameBack->GetHeight());
    description->SetLocationAndSize(1, 1, GetWidth() - 1, GetHeight() - 1);
}

void FItemRotationModelViewInfo::Play(Effect effect, const char16_t* model, float scale, Point middle)
{
    // A model that cannot be loaded is skipped, and the next call tries again.
    if (!effects.HasModel(effect) && !effects.LoadModel(effect, model, scale))
        return;
    effects.HideModel(effect); // it begins anew
    effects.PlaceModel(effect, middle.x, middle.y);
    effects.ShowModel(effect);
}

void FItemRotationModelViewInfo::ShowItem(const cltItem& item)
{
    constexpr const char16_t* letters[] = { u"D", u"C", u"B", u"A", u"S" };
    // An item without a positive number is not looked up. The window still shows and the effect
    // still plays, but name, grade and description stay empty.
    const cltItemInfo* const info = item.unique > 0 ? FindItemInfo(item) : nullptr;
    SetVisible(true);
    Play(kResult, u"NGimg\\ItemCycleSystem_Action_Result.nif", 2.5f,
        { nameBack->GetX() + nameBack->GetWidth() / 2, nameBack->GetY() + nameBack->GetHeight() / 2 });
    // Kinds 0 to 4 choose the letters D to S, so 4 loads the picture ending in S. A kind past the
    // end hides the grade instead of reading beyond the array.
    const bool hasGrade = info && info->GetGradeKind() < std::size(letters);
    grade->SetVisible(hasGrade);
    name->SetText(info ? info->GetName() : u"");
    description->RemoveAllItems();
    if (hasGrade)
        grade->SetTexture(Format(u"DUI/Image/RC_image_128x128_grade_%s.tga", letters[info->GetGradeKind()]).c_str());
    if (info)
        SetItemInfoToListView(description, &item);
}

void FItemRotationModelViewInfo::PlayBlind(bool isBest)
{
    constexpr float scale = 2.9f;
    // The offsets shift the effect from the exact middle: an area of 200 by 300 gives 96, 177.
    const Point middle{ GetWidth() / 2 - 4, GetHeight() / 2 + 27 };
    SetVisible(true);
    if (isBest)
        Play(kBestBlind, u"NGimg\\ItemCycleSystem_Action_blind_S.nif", scale, middle);
    else
        Play(kBlind, u"NGimg\\ItemCycleSystem_Action_blind.nif", scale, middle);
}
