/*
 * Answers each loading screen call, from showing to hiding, with a labelled NOT_BUILT and ignores
 * the arguments.
 */
#include "client/present/CNLoading.h"

#include "core/NotBuilt.h"

void CNLoading::ShowLoadingScreen(int32_t) { NOT_BUILT("show loading screen"); }

void CNLoading::ShowHousingLoadingScreen(int32_t) { NOT_BUILT("show housing loading screen"); }

void CNLoading::Draw(bool) { NOT_BUILT("draw"); }

void CNLoading::Hide() { NOT_BUILT("hide"); }
