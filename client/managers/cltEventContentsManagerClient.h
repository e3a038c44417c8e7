// Events that lead through phases: flowers, fishing, the quiz of yes and no. Message 4843 moves the phases on.
#pragma once

#include <cstdint>

class cltMsg;

class cltEventContentsManagerClient
{
public:
    cltEventContentsManagerClient();
    // Virtual, so that deleting a derived manager through a pointer to this base runs the derived
    // destructor too.
    virtual ~cltEventContentsManagerClient();

    // This method and the four after it can be replaced by a derived manager; the ones further
    // down are the same for every kind of event.
    virtual void Reset();
    virtual void Action();
    virtual void OnPhase(int32_t content, int32_t phase, int32_t value1, int32_t value2);
    virtual void OnOwnPart(const cltMsg& msg);
    virtual void OnStatus(const cltMsg& msg);

    void AddParticipant(const void* record40);
    void SetParticipantsPart(int32_t content, int32_t part);
    void QueueTextAni(int32_t number);
    void ShowTutorial(int32_t content);
    void ShowCountdownNumber(int32_t number);
    int32_t GetFigureKind() const;
    bool IsActive() const;
    int32_t GetPhase() const { return phase; }
    uint32_t GetPhaseStart() const { return phaseStart; }
    uint32_t GetPhaseLength() const { return phaseLength; }

protected:
    // Protected: derived managers may set the phase values directly, others read them through the
    // getters.
    int32_t phase = 0;
    uint32_t phaseStart = 0;
    uint32_t phaseLength = 0;
};
