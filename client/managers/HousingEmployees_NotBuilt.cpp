/*
 * Free functions for house employees, each forwarding its label to NOT_BUILT; no state is shared
 * between them.
 */
#include "client/managers/HousingEmployees.h"

#include "client/managers/cltHousingEmploy.h"
#include "core/NotBuilt.h"

void OnEmploySet(const HousingEmployRecord&, int32_t) { NOT_BUILT("on employ set"); }

void OnEmployRemoved(int32_t) { NOT_BUILT("on employ removed"); }

void IssueEmployStateOrder(int32_t) { NOT_BUILT("issue employ state order"); }

void ShowEnergyEffect(int32_t, bool, bool, bool) { NOT_BUILT("show energy effect"); }

void AddEmployObject(int32_t, int32_t) { NOT_BUILT("add employ object"); }

void RemoveEmployObject(int32_t) { NOT_BUILT("remove employ object"); }

int32_t GetEmployCraftType(int32_t) { return NOT_BUILT("get employ craft type"); }

// Returning a unique_ptr needs the complete cltHousingEmploy for its deleter, hence the include
// above; the declaring header manages with a forward declaration.
std::unique_ptr<cltHousingEmploy> CreateHousingEmploy(int32_t) { return NOT_BUILT("create housing employ"); }

void SendHousingEmploySet(uint8_t, int32_t, int32_t) { NOT_BUILT("send housing employ set"); }
