// What can be done with an entry of the item shop: look at it, buy it, give it away. Each has a window of its own, and
// a last question before anything is ordered.
#pragma once

#include "net/records/ItemShop.h"
#include "ui/CDialogInterface.h"

inline constexpr WindowId kShopBuyDlg{ 520 }, kShopPresentDlg{ 521 }, kShopDetailDlg{ 522 }, kShopConfirmDlg{ 523 };

void OpenShopEntry(WindowId window, const ShopEntry& entry); // one buys or gives, not both
void CloseShopOrders();                                      // the shop closes
void OnShopOrderDone(WindowId window);                       // the server has taken it
