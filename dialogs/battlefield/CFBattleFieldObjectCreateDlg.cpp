// Builds something on the battlefield: the player chooses what, then clicks where.
#include "dialogs/battlefield/CarriedModel.h"
#include "engine/world/NDoodadBrushForClient.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NObject.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDialogInterface.h"

// Hangs the model of a building on the battlefield's brush. Each lookup depends on the one before,
// so an unknown object key, a definition without states or an absent battlefield world ends it
// without a brush.
void CarryModel(const BFObjectInfo& kind)
{
    constexpr bool showsCells = true;
    const OBJSYS::ObjectDefinition* const model = OBJSYS::GetObjectManager().FindDefinition(kind.objectKey);
    NWorldManager* const world = model && !model->states.empty() ? GetWorldManager(kBattlefieldWorld) : nullptr;
    NDoodadBrushForClient* const brush = world ? world->GetDoodads().CreateBrush() : nullptr;
    // The first state supplies the look. The grid gets the building's width and height only once
    // the brush has accepted the doodad.
    if (brush && brush->SetDoodad(model->states.front().doodad, showsCells))
        brush->SetGridKind(NDoodadBrushForClient::kTerrainCells, kind.width, kind.height);
}

// Action calls this on every tick outside the two placing modes, so it often runs when no model is
// being carried.
void DropModel()
{
    if (NWorldManager* const world = GetWorldManager(kBattlefieldWorld))
        world->GetDoodads().DestroyBrush();
}

// Offers the list of buildings and starts the placing mode for the chosen one. The mode itself
// lives in FieldFighters, which is why Action polls it to notice that placing has ended.
class CFBattleFieldObjectCreateDlg : public CDialogInterface
{
    using Mode = cltBFCharManagerClient::Mode;

public:
    void Action() override
    {
        const Mode mode = FieldFighters().GetMode();
        // Trap mode is spared too, since a model carried in that mode would otherwise vanish
        // within a tenth of a second.
        if (mode != Mode::Build && mode != Mode::Trap)
            DropModel();
    }
    void OnDestroy() override
    {
        DropModel();
        // Only the mode this dialog starts is cancelled; a trap being placed keeps its mode,
        // though its model is dropped above.
        if (FieldFighters().GetMode() == Mode::Build)
            FieldFighters().CancelModes();
    }

private:
    const DialogLayout& Layout() const override
    {
        using D = CFBattleFieldObjectCreateDlg;
        static constexpr ControlBinding controls[] = {
            Bind<&D::objects>(9023, u"combobox_ObjectList"),
            Unnamed<CDUIButton>(9024, u"button_ObjectCreate", Click<&D::ChoosePlace>),
        };
        static constexpr DialogLayout layout = {
            .file = u"DUI/BattleField/FBattleFieldObjectCreateDlg/DLG_BattleFieldObjectCreate.ddf",
            .dialog = u"dialog_BattleFieldObjectCreate",
            .controls = controls,
            .actionMs = 100,
            .until = Moment::FightOver,
        };
        return layout;
    }

    void OnCreate() override
    {
        const BattlefieldData& data = pclClient->GetBattlefieldData();
        // Kinds are numbered from 1, and the first number without a record ends the list, so a gap
        // would cut off whatever follows it. A record whose own kind is 0 or less is skipped
        // without ending the loop. The number is stored with the item for ChoosePlace.
        for (int32_t kind = 1; data.GetObjectInfo(kind); kind++)
            if (const BFObjectInfo& info = *data.GetObjectInfo(kind); info.kind > 0)
                objects->AddTextItem(info.name, kind);
    }

    void ChoosePlace()
    {
        const CDUIComboBoxItem* const item = objects->GetSelectedItem();
        const BFObjectInfo* const info =
            item ? pclClient->GetBattlefieldData().GetObjectInfo(int32_t(item->data)) : nullptr;
        // Covers an empty selection, a kind without a record and a building without an object key;
        // in these cases the current mode stays as it is.
        if (!info || info->objectKey < 1)
            return;
        // The mode must be Build by the next Action, or the model taken up below would be dropped
        // again.
        FieldFighters().SetMode(Mode::Build, int32_t(item->data));
        CarryModel(*info);
    }

    CDUIComboBox* objects = nullptr;
};
REGISTER_DIALOG(CFBattleFieldObjectCreateDlg, 617);
