/*
 * Gives the damage manager's methods bodies that only pass a label to NOT_BUILT; all the
 * parameters are unnamed and unread.
 */
#include "client/present/cltDamageManager.h"

#include "core/NotBuilt.h"

void cltDamageManager::AddDamage(int32_t, Char3DKey, bool, bool, float, int32_t, bool) { NOT_BUILT("add damage"); }

void cltDamageManager::AddNumberAt(int32_t, float, float, float, int32_t, int32_t, float)
{
    NOT_BUILT("add number at");
}

void cltDamageManager::Action() { NOT_BUILT("action"); }

void cltDamageManager::Draw() { NOT_BUILT("draw"); }
