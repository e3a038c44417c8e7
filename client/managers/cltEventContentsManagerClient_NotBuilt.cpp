/*
 * Bodies for the base of the event managers, each handing a short text to NOT_BUILT. The virtual
 * ones run only where a derived class doesn't override them. No argument is read.
 */
#include "client/managers/cltEventContentsManagerClient.h"

#include "core/NotBuilt.h"

// The phase values already have their 0 from the class when this body runs. Derived managers pass
// through here as well, since their constructors call this one first.
cltEventContentsManagerClient::cltEventContentsManagerClient()
{
    NOT_BUILT("making clt event contents manager client");
}

// Defaulted here and not in the class, so the destructor is defined once, in this file.
cltEventContentsManagerClient::~cltEventContentsManagerClient() = default;

void cltEventContentsManagerClient::Reset() { NOT_BUILT("reset"); }

void cltEventContentsManagerClient::Action() { NOT_BUILT("action"); }

void cltEventContentsManagerClient::OnPhase(int32_t, int32_t, int32_t, int32_t) { NOT_BUILT("on phase"); }

void cltEventContentsManagerClient::OnOwnPart(const cltMsg&) { NOT_BUILT("on own part"); }

void cltEventContentsManagerClient::OnStatus(const cltMsg&) { NOT_BUILT("on status"); }

void cltEventContentsManagerClient::AddParticipant(const void*) { NOT_BUILT("add participant"); }

void cltEventContentsManagerClient::SetParticipantsPart(int32_t, int32_t) { NOT_BUILT("set participants part"); }

void cltEventContentsManagerClient::QueueTextAni(int32_t) { NOT_BUILT("queue text ani"); }

void cltEventContentsManagerClient::ShowTutorial(int32_t) { NOT_BUILT("show tutorial"); }

void cltEventContentsManagerClient::ShowCountdownNumber(int32_t) { NOT_BUILT("show countdown number"); }

int32_t cltEventContentsManagerClient::GetFigureKind() const { return NOT_BUILT("get figure kind"); }

bool cltEventContentsManagerClient::IsActive() const { return NOT_BUILT("is active"); }
