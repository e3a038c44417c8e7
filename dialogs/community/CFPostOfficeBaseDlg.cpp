#include "dialogs/community/CFPostOfficeBaseDlg.h"

#include "dialogs/community/CFAniEmoticonDlg.h"
#include "dialogs/community/CFPostOfficeRecordDlg.h"
#include "dialogs/community/CFPostOfficeRecvDlg.h"
#include "dialogs/community/CFPostOfficeSendDlg.h"
#include "dialogs/item/CFSolInven.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/cltClient.h"
#include "game/community/cltPostOfficeStore.h"
#include "net/records/PostOffice.h"
#include "ui/CDUIButton.h"

const DialogLayout& CFPostOfficeBaseDlg::Layout() const
{
    using D = CFPostOfficeBaseDlg;
    static constexpr const char16_t* tabs[] = { u"send", u"recv", u"record" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::tabs>(14495, u"button_%s", Each{ tabs }, Click<&D::SelectPage>),
        Unnamed<CDUIStatic>(14499, u"colorstatictext_titlebg", kNoMouse),
        Unnamed<CDUIStatic>(14500, u"statictext_maintitle", kLineCentre, kNoMouse),
        Bind<&D::pagePlace>(14501, u"statictext_childpos", kHidden),
        Bind<&D::bagPlace>(14502, u"statictext_solinfo", kHidden),
        Unnamed<CDUIButton>(14503, u"button_help", Click<&D::Help>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PostOffice/DLG_PostOfficeBase_new.ddf",
        .dialog = u"dialog_PostOfficeBase",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 50 };
    return layout;
}
REGISTER_DIALOG(CFPostOfficeBaseDlg, CFPostOfficeBaseDlg::kId, Made::BeforeNeeded);

void CFPostOfficeBaseDlg::OnCreate()
{
    pages = { CreateChild<CFPostOfficeSendDlg>(), CreateChild<CFPostOfficeRecvDlg>(),
        CreateChild<CFPostOfficeRecordDlg>() };
    bag = CreateChild<CFSolInven>();
    bag->SetEmbedding(false, true);
    for (CDialogInterface* const page : pages)
        page->SetPosition(pagePlace->GetX(), pagePlace->GetY());
    CentreOnScreen();
    SelectPage(kSend);
}

void CFPostOfficeBaseDlg::OpenForName(const char16_t* name, int32_t server)
{
    OpenPostOfficeSendTo(name, server);
    SelectPage(kSend);
}

void CFPostOfficeBaseDlg::SelectPage(int32_t page)
{
    constexpr Rect look{ 0, 0, 15, 21 };
    for (int32_t i = 0; i < kPages; i++)
    {
        pages[size_t(i)]->SetVisible(i == page);
        tabs[size_t(i)]->SetTexture(
            i == page ? u"DUI/Button/Button_5X21_Tab_01.tga" : u"DUI/Button/Button_5X21_Tab_00.tga");
        tabs[size_t(i)]->SetTextureRect(look);
    }
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
    bag->SetVisible(page == kSend);
    if (page != kSend)
        Send(page == kReceived ? PostListRequest::kType : PostListRequest::kRecordType, PostListRequest());
    pages[size_t(page)]->Refresh();
}

void CFPostOfficeBaseDlg::Action()
{
    for (CDialogInterface* const page : pages)
        if (page->IsVisible())
            page->Action();
}

void CFPostOfficeBaseDlg::Help()
{
    constexpr int32_t topic = 207;
    ShowGameHelper(topic);
}

void CFPostOfficeBaseDlg::OnDestroy()
{
    pclClient->CloseDialog(CFAniEmoticonDlg::kId);
    pclClient->GetPostOffice().GetPreset() = {};
}
