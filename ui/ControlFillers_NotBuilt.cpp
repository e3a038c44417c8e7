/*
 * Holds an overload of SetSkillButtonIcon that only answers through NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "ui/ControlFillers.h"

bool SetSkillButtonIcon(CDUIButton*, int32_t) { return NOT_BUILT("a skill's icon on a button"); }
