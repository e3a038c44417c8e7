// Takes the player to where battlefields are entered.
#include "core/WindowIds.h"
#include "dialogs/map/TravelRules.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/common/cltMapPosInfoManager.h"
#include "net/records/Travel.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"

#include <algorithm>

// A double click on a row and the warp button both end in Warp, so its checks hold for either way.
class CFBattleFieldWarpListDlg : public CDialogInterface
{
    const DialogLayout& Layout() const override
    {
        using D = CFBattleFieldWarpListDlg;
        static constexpr ListColumn kColumns[] = { { 146, kLineCentre, InterfaceText(961) } };
        static constexpr ControlBinding controls[] = {
            Unnamed<CDUIStatic>(10639, u"statictext_title", kLineCentre),
            Bind<&D::places>(10640, u"listbox_warplist", Columns(kColumns), DoubleClick<&D::Warp>),
            Unnamed<CDUIButton>(10641, u"button_warp", Click<&D::Warp>),
        };
        static constexpr DialogLayout layout = {
            .file = u"DUI/BattleField/FBattleFieldWarpList/DLG_BattleFieldWarpList.ddf",
            .dialog = u"dialog_bfwarplist",
            .controls = controls,
        };
        return layout;
    }

    // Fills the list once, in the order of the table. The text number gives the name that is seen
    // and the key gives the place that is travelled to, so each pair must stay together.
    void OnCreate() override
    {
        static constexpr struct
        {
            int32_t text;
            const char16_t* key;
        } kPlaces[] = { { 495, u"MAP_POS_TBSTEST" }, { 551, u"MAP_POS_TBSTEST1" }, { 552, u"MAP_POS_TBSTEST2" },
            { 522, u"MAP_POS_SEAPALACE6" }, { 523, u"MAP_POS_ANGKOR5" }, { 524, u"MAP_POS_INSECTNEST7" },
            { 525, u"MAP_POS_INDUS6" }, { 547, u"MAP_POS_ADLIVUN8" }, { 530, u"MAP_POS_DETROIT7" },
            { 532, u"MAP_POS_LIJIANG05" }, { 534, u"MAP_POS_JIUZHAIGOU5" }, { 537, u"MAP_POS_GOGH6" } };
        for (const auto& place : kPlaces)
        {
            std::u16string name = GetText_Map(place.text);
            // Underscores in the map texts are shown as spaces: "A_B" becomes "A B".
            std::ranges::replace(name, u'_', u' ');
            CDUIListBoxItem row;
            row.SetColumnText(0, name);
            // The row itself carries the place's index, so Warp does not depend on the order of
            // the rows.
            row.SetUserValue(0, cltMapPosInfoManager::FindMapPosIndex(place.key));
            places->AddItem(row);
        }
    }

    // Each check that fails leaves the window open and sends nothing. Only the one for the
    // percentage tells the player why.
    void Warp()
    {
        constexpr int32_t kByMenu = 1, kTooLittleWill = 43;
        const cltCharClient* const self = FindOwnChar();
        const CDUIListBoxItem* const row = places->GetSelectedItem();
        if (!self || !row)
            return;
        if (const int32_t percent = self->GetTypeValue(kByMenu); !self->HasElapsedPercent(percent))
            return Tell(NotifyText(kTooLittleWill).WithValues(percent));
        const auto place = int32_t(row->columns[0].userValue);
        const MapPosInfo* const target = pclLogic->GetMapPosInfo().GetMapPosInfo(place);
        // The index may lead to no place, and the player may not have the map installed; both are
        // found out before the server is asked.
        if (!target || !IsMapInstalled(target->map))
            return;
        // Only the index travels; the target looked up above serves the check alone.
        Send(MapPosWarpRequest{ .place = place });
        CloseDialog();
    }

    CDUIListBox* places = nullptr;
};
REGISTER_DIALOG(CFBattleFieldWarpListDlg, kFieldWarpWindow);
