// What the season offers.
#include "core/WindowIds.h"
#include "dialogs/item/F3DModelViewDlg.h"
#include "dialogs/item/FItemRotationModelViewInfo.h"
#include "dialogs/town/CFPGameInfoDlg.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/item/cltItem.h"
#include "game/item/cltItemRotationInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIStatic.h"

#include <algorithm>
#include <array>

// Shows up to four of the season's items side by side, each as a model view with an info view over
// the same area. OnCreate makes the four pairs of children once; Show fetches the items, spreads
// as many pairs as it needs over the width and leaves the rest hidden. Without items it tells the
// player so and closes. The dictionary button opens the game info window at the page for the
// current mode.
class FItemRotationSynthesizeSeason : public CDialogInterface
{
public:
    static constexpr WindowId kId = kItemRotationSynthesizeSeasonWindow;

    const DialogLayout& Layout() const override;
    void Show() override;

private:
    static constexpr int32_t kViews = 4;

    void OnCreate() override;
    void OpenBook();

    // Marks a place in the layout: Show takes the size and the top of the views from it, but works
    // out their left edge itself.
    CDUIStatic* viewSize;
    std::array<F3DModelViewDlg*, kViews> views{};
    std::array<FItemRotationModelViewInfo*, kViews> facts{};
};

const DialogLayout& FItemRotationSynthesizeSeason::Layout() const
{
    using D = FItemRotationSynthesizeSeason;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(10, u"button_Dictionary", Click<&D::OpenBook>),
        Unnamed<CDUIButton>(11, u"button_Prev"),
        Unnamed<CDUIButton>(12, u"button_Next"),
        Bind<&D::viewSize>(13, u"statictext_viewsize", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FItemRotationSystemDlg/DLG_SynthesizeseasonMain.ddf",
        .dialog = u"dialog_SyntheszieseasonMain",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true,
        .whole = true };
    return layout;
}
REGISTER_DIALOG(FItemRotationSynthesizeSeason, FItemRotationSynthesizeSeason::kId);

void FItemRotationSynthesizeSeason::OnCreate()
{
    for (size_t i = 0; i < kViews; i++)
    {
        views[i] = CreateChild<F3DModelViewDlg>();
        views[i]->LoadItemViewInfo(LanguagePath(u"ItemRotationItemViewPos.ndt"));
        facts[i] = CreateChild<FItemRotationModelViewInfo>();
    }
}

void FItemRotationSynthesizeSeason::Show()
{
    constexpr int32_t nothing = 3658, margin = 20;
    const std::vector<cltItem> items = pclClient->GetItemRotation().CollectSeasonItems();
    // Leaving here also keeps count above zero, and the width is divided by it below.
    if (items.empty())
    {
        Tell(NotifyText(nothing));
        return CloseDialog();
    }
    SetVisible(true);
    // The width without both margins is shared out evenly: a window 840 wide with 2 items gives
    // (840 - 40) / 2 = 400 for each.
    const int32_t count = std::min(int32_t(items.size()), kViews), step = (GetWidth() - 2 * margin) / count;
    for (int32_t i = 0; i < kViews; i++)
    {
        // Both are hidden before the count is checked, since an earlier Show may have filled more
        // pairs than this one will.
        views[size_t(i)]->Hide();
        facts[size_t(i)]->Hide();
        if (i >= count)
            continue;
        // Centres the view in its share. With a step of 400 and a view 200 wide, the first left
        // edge is 200 + 20 + 0 - 100 = 120 and the second 520.
        const int32_t left = step / 2 + margin + i * step - viewSize->GetWidth() / 2, top = viewSize->GetY();
        const Rect area{ left, top, left + viewSize->GetWidth(), top + viewSize->GetHeight() };
        views[size_t(i)]->SetArea(area);
        views[size_t(i)]->ShowItem(items[size_t(i)].unique);
        facts[size_t(i)]->SetArea(area);
        facts[size_t(i)]->ShowItem(items[size_t(i)]);
    }
}

void FItemRotationSynthesizeSeason::OpenBook()
{
    constexpr int32_t mountPage = 6, decorationPage = 7;
    // A mode other than kMounts leads to the decoration page.
    const bool isOfMounts = pclClient->GetItemRotation().GetMode() == cltItemRotationInfo::kMounts;
    if (auto* const book = pclClient->GetOrOpenDialog<CFPGameInfoDlg>())
        book->SelectPage(isOfMounts ? mountPage : decorationPage);
    CloseDialog();
}
