// The nation's warehouse; its chief takes back what has lain there for a week.
#pragma once

#include "core/Lifetime.h"
#include "dialogs/town/ItemListViewBinder.h"
#include "game/community/NationStore.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

class CDUIImageStatic;
class CDUIListView;
class CFSolInven;

class CFNatioalWareHouseDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 515 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void SetOwner(NationId nation, bool isOfOthers);
    void SetPageData(const NationStorePage& page);
    void RemoveRecalled(const NationStoreRecalled& news);

private:
    void OnCreate() override;
    void AskForPage(int32_t wanted);
    void PickItem();
    void TakeBack();
    void DescribeDeposits();

    CDUIImageStatic* focus;
    CDUIStatic* bagPlace;
    CDUIButton* restore;
    CDUIListView* list;
    // Made in OnCreate; Action() uses it unchecked, so it must not run before that.
    CFSolInven* bag = nullptr;
    ItemListViewBinder binder;
    ServedPager pager;
    // The page on show. The binder works on its items, so it is overwritten in place.
    NationStorePage store;
    // Empty until SetOwner; no page is requested before then.
    NationId owner;
    // While true, even a chief cannot use the restore button.
    bool isForeign = false;
    // The callback holds this, so it lives as a member.
    Lives ofNation{ LivesFor::Nation, [this] { CloseDialog(); } };
};
