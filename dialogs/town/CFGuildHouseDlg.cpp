// The guild house: what the player's guild keeps there can be looked at.
#include "core/WindowIds.h"
#include "dialogs/town/CFStrTabDlg.h"
#include "dialogs/town/ItemListViewBinder.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlTemplate.h"

namespace
{
    class CFGuildHouseStorage : public CFStrTabDlg
    {
    public:
        static constexpr WindowId kId{ 965 };

        const DialogLayout& Layout() const override;
        // Updates the view again at each call, so the page need not be reopened to follow its
        // goods.
        void Action() override { items.Update(); }
        const CDUIControl* GetBagPlace() const override { return bagPlace; }

    private:
        void OnCreate() override;

        CDUIListView* stored;
        CDUIEditBox *feeRate, *amounts[2];
        // Null until OnCreate has made it, so GetBagPlace can return null before.
        CDUIControl* bagPlace = nullptr; // beside the page
        ItemListViewBinder items;
    };

    class CFGuildHouseDlg : public CFStrBaseDlg
    {
        const Facility& GetFacility() const override
        {
            static constexpr Facility::Tab tabs[] = { { 1756, 60, MakePage<CFGuildHouseStorage> } };
            // Unlike the arena and the guild hall, this one states its own height and width.
            static constexpr Facility guildHouse = { .kind = STRUCTURE_GUILDHOUSE,
                .title = 1755,
                .greeting = StructureText(245),
                .tabs = tabs,
                .height = 684,
                .width = 467 };
            return guildHouse;
        }
    };
    REGISTER_DIALOG(CFGuildHouseDlg, kGuildHouseWindow);
}

const DialogLayout& CFGuildHouseStorage::Layout() const
{
    using D = CFGuildHouseStorage;
    // The order counts: amounts[0] is for withdrawing and amounts[1] for depositing. The ids run
    // on from the first one given, so the two boxes take 14807 and 14808, just before the buttons
    // at 14809.
    static constexpr const char16_t* ways[] = { u"withdraw", u"deposit" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(14800, u"statictext_policy"),
        Bind<&D::stored>(14801, u"listview_storage"),
        Unnamed<CDUIButton>(14802, u"button_storage%d", Numbers{ 1, 3 }),
        Bind<&D::feeRate>(14805, u"editbox_feerate"),
        Unnamed<CDUIEditBox>(14806, u"editbox_fee"),
        Bind<&D::amounts>(14807, u"editbox_%snum", Each{ ways }, kDigits),
        Unnamed<CDUIButton>(14809, u"button_%s", Each{ ways }),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/GuildHouse/DLG_GuildHouseStorage.ddf",
        .dialog = u"dialog_guildhousestorage",
        .controls = controls };
    return layout;
}

void CFGuildHouseStorage::OnCreate()
{
    constexpr size_t kPlaces = 50;
    constexpr int32_t kMargin = 12;
    ControlTemplate beside;
    // Just outside the right edge: a page 400 wide puts it at 412.
    beside.x = GetWidth() + kMargin;
    // An empty control that serves only to mark a place; GetBagPlace hands it out.
    bagPlace = AddOfType(DUI_TYPE_STATIC, beside);
    ShowFeeRate(*feeRate);
    for (CDUIEditBox* const amount : amounts)
        amount->SetText(u"0");
    cltPersonInfoChild* const self = FindOwnPerson();
    // Everything that needs no person is set up before this point, so the page still has its fee
    // rate, amounts and bag place without one.
    if (!self)
        return;
    // Binds the first 50 places of warehouse 0. Update follows at once, so that the view does not
    // wait for the first Action.
    items.Bind(*stored, { self->GetWarehouse(0), kPlaces });
    items.Update();
}
