// Tells a beginner that a mercenary is kept for him.
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"
#include "ui/DialogPlaces.h"

namespace
{
    // Keeps no state and no pointers to its controls, since nothing here changes them after
    // creation. Beyond the layout, the code adds the closing and the place on the screen.
    class CFTutorialSolReserveDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;

    private:
        void OnCreate() override;
    };
}

const DialogLayout& CFTutorialSolReserveDlg::Layout() const
{
    using D = CFTutorialSolReserveDlg;
    // The entries tie ids to the control names in the layout file, so a name changed in one place
    // must be changed in the other. The close button goes through CloseNpcTalkDialog rather than
    // merely hiding the window.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(1188, u"statictext_Title"),
        Unnamed<CDUIStatic>(1189, u"statictext_NPCName"),
        Unnamed<CDUIEditBox>(1192, u"editbox_Title"),
        Unnamed<CDUIStatic>(1190, u"statictext_SubTitle"),
        Unnamed<CDUIStatic>(1191, u"statictext_AniBG", kNoMouse),
        Unnamed<CDUIEditBox>(1193, u"editbox_Explain"),
        Unnamed<CDUIButton>(1194, u"button_Detail"),
        Unnamed<CDUIButton>(1195, u"button_Reserve"),
        On<&D::CloseNpcTalkDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/TutorialSolReserve/TutorialSolReserve.ddf",
        .dialog = u"dialog_TutorialSolReserve",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFTutorialSolReserveDlg, 278);

// Placed once, at creation; showing the window again does not move it.
void CFTutorialSolReserveDlg::OnCreate() { PlaceAsTalk(*this); }
