/*
 * Each of the three methods returns what NOT_BUILT yields for its text, without reading any
 * argument.
 */
#include "client/managers/cltEventAlarmManagerClient.h"

#include "core/NotBuilt.h"

bool cltEventAlarmManagerClient::LoadData() { return NOT_BUILT("load data"); }

bool cltEventAlarmManagerClient::IsActive(int32_t) const { return NOT_BUILT("is active"); }

bool cltEventAlarmManagerClient::NoneActive() const { return NOT_BUILT("none active"); }
