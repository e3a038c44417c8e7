/*
 * Asks where a trainee shall go and sends the answer. SetPlace has to come first, as it stores
 * whom the click is about and shows the window; a click then sends target, party and place and
 * closes it.
 */
#include "dialogs/housing/CFHouseSolHuntRemove.h"

#include "dialogs/housing/CFHouseSolHuntDlg.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"

const DialogLayout& CFHouseSolHuntRemove::Layout() const
{
    using D = CFHouseSolHuntRemove;
    // The order matters: Send casts the position in this list to HouseSolSource, so the third
    // button gives 2.
    static constexpr const char16_t* kTargets[] = { u"sol", u"solhall", u"housesol" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(7612, u"statictext_title"),
        Unnamed<CDUIColorStatic>(7613, u"colorstatic_explain"),
        Unnamed<CDUIButton>(
            7614, u"button_change%s", Each{ kTargets }, Click<&D::Send>, When<EVENT_DUI_BUTTON_RBUTTONDOWN, &D::Send>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseSolHunt/DLG_HouseSolHuntRemove.ddf",
        .dialog = u"dialog_housesolhuntremove",
        .controls = controls,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseSolHuntRemove, CFHouseSolHuntRemove::kId);

void CFHouseSolHuntRemove::SetPlace(int32_t newPlace)
{
    place = newPlace;
    Show();
}

void CFHouseSolHuntRemove::Send(int32_t target)
{
    constexpr int16_t kLeaves = 166;
    // The party number is read at the click. If the party's window is gone, nothing is sent and
    // this one just closes.
    if (const auto* const training = pclClient->GetDialog<CFHouseSolHuntDlg>())
    {
        // Qualified because the class's own Send hides the inherited one.
        CDialogInterface::Send(HouseTraineeOut{ .target = HouseSolSource(target),
            .party = uint16_t(training->GetParty().number),
            .place = uint8_t(place) });
        pclClient->QueueEffectSound(kLeaves);
    }
    CloseDialog();
}
