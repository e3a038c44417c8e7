// The guild house: what the player's guild keeps there can be looked at.
#include "dialogs/town/CFStrTabDlg.h"
#include "dialogs/town/ItemListViewBinder.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"

namespace
{
    class CFGuildHouseStorage : public CFStrTabDlg
    {
    public:
        static constexpr int32_t kId = 965;

        const DialogLayout& Layout() const override;
        void Action() override { items.Update(); }

    private:
        void OnCreate() override;

        CDUIListView* stored;
        ItemListViewBinder items;
    };

    class CFGuildHouseDlg : public CFStrBaseDlg
    {
        const Facility& GetFacility() const override
        {
            static constexpr Facility::Tab tabs[] = { { 1756, 60, MakePage<CFGuildHouseStorage> } };
            static constexpr Facility guildHouse = { .kind = STRUCTURE_GUILDHOUSE,
                .title = 1755,
                .greeting = StructureText(245),
                .tabs = tabs,
                .height = 684,
                .width = 467 };
            return guildHouse;
        }
    };
    REGISTER_DIALOG(CFGuildHouseDlg, 105);
}

const DialogLayout& CFGuildHouseStorage::Layout() const
{
    using D = CFGuildHouseStorage;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(14800, u"statictext_policy"),
        Bind<&D::stored>(14801, u"listview_storage"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/GuildHouse/DLG_GuildHouseStorage.ddf",
        .dialog = u"dialog_guildhousestorage",
        .controls = controls };
    return layout;
}

void CFGuildHouseStorage::OnCreate()
{
    constexpr size_t kPlaces = 50;
    cltPersonInfoChild* const self = FindOwnPerson();
    if (!self)
        return;
    items.Bind(*stored, { self->GetWarehouse(0), kPlaces });
    items.Update();
}
