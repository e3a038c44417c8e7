// Greets a player who comes back after a long time.
#include "core/WindowIds.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/cltUrlManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDialogInterface.h"

namespace
{
    // Everything happens once, in OnCreate: the picture is set, a web page is opened and a sound
    // is queued. After that the dialog only waits to be closed.
    class CFWebDormantUserWelcomeDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;

    private:
        void OnCreate() override
        {
            const char16_t* const folder = GetLanguageFolder();
            // The picture depends on the language, so its path is put together here. The folder
            // goes in twice, as a directory and as the end of the file name: "XX" gives
            // ./LANG/XX/DUI/Image/image_588x570_welcome_XX.tga.
            picture->SetTexture(Format(u"./LANG/%s/DUI/Image/image_588x570_welcome_%s.tga", folder, folder).c_str());
            constexpr int32_t page = 6, pageElsewhere = 5, shown = 1;
            constexpr int16_t greeting = 88;
            cltUrlManager& pages = pclClient->GetUrlManager();
            // The server mode chooses the page number: 1 or more gives page 6, while 0 or less
            // gives page 5. GetBlog turns that number into what ShellOpen opens.
            pages.ShellOpen(pages.GetBlog(GetIdcServerMode() > 0 ? page : pageElsewhere), shown);
            pclClient->QueueEffectSound(greeting);
        }

        // Set through the binding in Layout. OnCreate uses it without a check, so the binding has
        // to be in place by then.
        CDUIImageStatic* picture;
    };
}

const DialogLayout& CFWebDormantUserWelcomeDlg::Layout() const
{
    using D = CFWebDormantUserWelcomeDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(11106, u"imagestatic_bg1"),
        Unnamed<CDUIImageStatic>(11107, u"imagestatic_bg2"),
        Unnamed<CDUIImageStatic>(11108, u"imagestatic_bg3"),
        Unnamed<CDUIImageStatic>(11109, u"imagestatic_bg4"),
        Bind<&D::picture>(11110, u"imagestatic_WelcomeImage"),
        Unnamed<CDUIStatic>(11105, u"statictext_title"),
        Unnamed<CDUIColorStatic>(11111, u"colorstatic_warning", kHidden),
        CloseButton(u"button_exit", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/DormantUserWelcome/DLG_DormantUserWelcome.ddf",
        .dialog = u"dialog_DormantUserWelcome",
        .controls = controls,
        .place = SC_CENTER_CENTER,
    };
    return layout;
}
REGISTER_DIALOG(CFWebDormantUserWelcomeDlg, kWelcomeBackWindow);
