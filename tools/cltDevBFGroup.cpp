/*
 * Lays out a window of monster settings and fills its five drop-down lists when it opens. The item
 * list depends on the item type list: it is filled from the chosen type at opening and again at
 * each change of type. Nothing is read back or sent from here, and the four buttons are created
 * disabled.
 */
#include "tools/cltDevBFGroup.h"

#include "game/char/Lookups.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"

const PlannedLayout& cltDevBFGroup::Layout() const
{
    using D = cltDevBFGroup;
    // Controls made with Unnamed have no member pointing to them, so the methods below can reach
    // only the five bound lists.
    static constexpr ControlBinding controls[] = {
        Bind<&D::kinds>(2316, u"종류"),
        Unnamed<CDUIEditBox>(1605, u"레벨", kDigits),
        Bind<&D::types>(2217, u"아이템종류", Change<&D::ChooseType>),
        Bind<&D::items>(2437, u"아이템이름"),
        Bind<&D::ranks>(2527, u"랭크"),
        Unnamed<CDUIEditBox>(2220, u"수량", kDigits),
        Unnamed<CDUIListBox>(2407, u"장착아이템"),
        Unnamed<CDUIButton>(2093, u"아이템장착", kDisabled),
        Unnamed<CDUIButton>(2554, u"아이템해제", kDisabled),
        Bind<&D::skills>(2425, u"Name"),
        Unnamed<CDUIEditBox>(1606, u"Level", kDigits),
        Unnamed<CDUIListBox>(2202, u"스킬설정"),
        Unnamed<CDUIButton>(2555, u"Add", kDisabled),
        Unnamed<CDUIButton>(2556, u"Delete", kDisabled),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr ControlSpot spots[] = {
        { 2316, 90, 34, 180 },
        { 1605, 90, 60, 60 },
        { 2217, 90, 86, 180 },
        { 2437, 90, 112, 180 },
        { 2527, 90, 138, 60 },
        { 2220, 210, 138, 60 },
        { 2407, 10, 186, 260, 110 },
        { 2093, 10, 304, 126 },
        { 2554, 144, 304, 126 },
        { 2425, 330, 34, 180 },
        { 1606, 330, 60, 60 },
        { 2202, 284, 112, 226, 184 },
        { 2555, 284, 304, 108 },
        { 2556, 402, 304, 108 },
    };
    static constexpr PlannedLayout layout = PlanWindow(u"TBSGROUP", { 520, 334 }, controls, spots);
    return layout;
}
REGISTER_DIALOG(cltDevBFGroup, cltDevBFGroup::kId);

void cltDevBFGroup::OnOpen()
{
    FillKinds(*kinds, uint64_t(KindFlag::MONSTER));
    pclLogic->GetItemManager().FillItemTypeList(*types, true);
    // The type list has to be filled before this call, which reads the chosen type to decide which
    // items to list.
    ChooseType();
    FillRanks(*ranks);
    FillSkills(*skills);
}

void cltDevBFGroup::ChooseType() { FillItemsOfType(*items, ItemClass(ChosenValue(*types))); }
