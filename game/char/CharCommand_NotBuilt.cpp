/*
 * Defines ExecuteCharCommand as a NOT_BUILT call that reads neither argument.
 */
#include "game/char/CharCommand.h"

#include "core/NotBuilt.h"

void ExecuteCharCommand(cltCharCommon&, const CharCommand&) { NOT_BUILT("execute char command"); }
