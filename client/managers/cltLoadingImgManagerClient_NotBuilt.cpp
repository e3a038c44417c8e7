/*
 * Each method only calls NOT_BUILT and returns its value; GetImageAnsi leaves the caller's buffer
 * untouched.
 */
#include "client/managers/cltLoadingImgManagerClient.h"

#include "core/NotBuilt.h"

bool cltLoadingImgManagerClient::LoadData() { return NOT_BUILT("load data"); }

const char16_t* cltLoadingImgManagerClient::GetImage() const { return NOT_BUILT("get image"); }

bool cltLoadingImgManagerClient::GetImageAnsi(char*, int32_t) const { return NOT_BUILT("get image ansi"); }
