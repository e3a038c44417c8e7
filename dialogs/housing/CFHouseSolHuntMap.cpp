/*
 * Lets the player look through the hunting grounds, with picture, name and levels for the chosen
 * one. SetMapInfo keeps the grounds and fills the list, then calls ShowGround, which also runs
 * when the player picks another entry. The two are linked by the entry's data, an index into
 * grounds.
 */
#include "dialogs/housing/CFHouseSolHuntMap.h"

#include "base/Strings.h"
#include "core/Format.h"
#include "game/cltClient.h"
#include "game/world/cltMapManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIImageStatic.h"

#include <algorithm>

const DialogLayout& CFHouseSolHuntMap::Layout() const
{
    using D = CFHouseSolHuntMap;
    static constexpr ControlBinding controls[] = {
        Bind<&D::picture>(7621, u"imagestatic_selectmap", kNoMouse),
        Unnamed<CDUIStatic>(7617, u"statictext_title", InterfaceText(4511)),
        Bind<&D::name>(7618, u"statictext_mapname"),
        Bind<&D::levels>(7619, u"colorstatic_mapinfo"),
        Unnamed<CDUIButton>(7620, u"button_selectmap", Click<&D::CloseDialog>),
        Bind<&D::choice>(7622, u"combobox_selectmap", Change<&D::ShowGround>),
        Unnamed<CDUIStatic>(7623, u"statictext_content%d", Numbers{ 1, 4 }, kHidden),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseSolHunt/DLG_HouseSolHuntMap.ddf",
        .dialog = u"dialog_housesolhuntmap",
        .controls = controls,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseSolHuntMap, CFHouseSolHuntMap::kId);

void CFHouseSolHuntMap::OnCreate()
{
    SetPosition(10, 10);
    SetBackgroundTexture(u"dui/interface/housesolhuntmapbg_512x512.tga");
}

void CFHouseSolHuntMap::SetMapInfo(const HuntingGrounds& news)
{
    std::ranges::copy(news.grounds, grounds.begin());
    choice->RemoveAllItems();
    for (int32_t i = 0; i < HuntingGrounds::kGrounds; i++)
    {
        const char16_t* const map =
            grounds[size_t(i)].map > 0 ? pclClient->GetMapManager().GetMapName(grounds[size_t(i)].map) : nullptr;
        // Skipped grounds make list position and index differ: if ground 1 is hidden, the second
        // entry is ground 2. That is why the index i is stored with each entry.
        if (!map || grounds[size_t(i)].isHidden == 1)
            continue;
        std::u16string shown = map;
        std::ranges::replace(shown, u'_', u' ');
        choice->AddTextItem(shown.c_str(), i);
    }
    // The details are filled for the first entry right away. If every ground was skipped there is
    // no selection, and ShowGround returns without touching the controls.
    choice->SetSelectedIndex(0);
    ShowGround();
    // Without reopens the contents are renewed, but a hidden window stays hidden.
    if (news.reopens)
        Show();
}

void CFHouseSolHuntMap::ShowGround()
{
    const CDUIComboBoxItem* const chosen = choice->GetSelectedItem();
    if (!chosen)
        return;
    const HuntingGrounds::Ground& ground = grounds[size_t(chosen->data)];
    const cltMapManager& maps = pclClient->GetMapManager();
    char16_t place[128] = {};
    pclClient->GetMapPositionText(ground.map, 0, 0, place);
    // An empty position text falls back to the list's name, in which underscores have already
    // become spaces.
    name->SetText(*place ? std::u16string(place) : chosen->text);
    levels->SetText(InterfaceText(4607).With(
        u"$limitlevel", maps.GetLevelLimit(ground.map), u"$recommendlevel", maps.GetRecommendedLevel(ground.map)));
    picture->SetTexture(Format(u"DUI/Interface/%s.tga", ground.picture).c_str());
    picture->SetTextureRect({ 0, 0, 487, 391 });
}
