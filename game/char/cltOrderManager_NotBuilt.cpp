/*
 * Gives the methods of cltOrderManager bodies that read and store nothing themselves: each hands a
 * short label to NOT_BUILT, and those with a result return what it yields. That one result has to
 * convert to bool, int32_t and pointers alike. The constructor reaches LoadData here.
 */
#include "game/char/cltOrderManager.h"

#include "core/NotBuilt.h"

bool cltOrderManager::LoadData() { return NOT_BUILT("load data"); }
int32_t cltOrderManager::FindOrderIndex(int32_t) const { return NOT_BUILT("find order index"); }
bool cltOrderManager::GetOrderParams(int32_t, int32_t&, int32_t&) const { return NOT_BUILT("get order params"); }
const OrderRow* cltOrderManager::GetOrder(int32_t) const { return NOT_BUILT("get order"); }
int32_t cltOrderManager::FindOrderByCode(std::u16string_view) const { return NOT_BUILT("find order by code"); }
const char16_t* cltOrderManager::GetOrderCode(int32_t) const { return NOT_BUILT("get order code"); }
bool cltOrderManager::ReserveOrder(OrderKind, int32_t, int32_t, int32_t) { return NOT_BUILT("reserve order"); }
bool cltOrderManager::TakeReservedOrder(QueuedOrder&) { return NOT_BUILT("take reserved order"); }
void cltOrderManager::LoadOrderIndex() { NOT_BUILT("load order index"); }
