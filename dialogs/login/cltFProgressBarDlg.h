// A bar that fills while the character works at something.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIStatic;

class cltFProgressBarDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 679 };

    enum Result : int32_t
    {
        kRunning = 0,
        kDone = 1,
        kCancelled = 2,
    };
    // Told every two milliseconds of work how far it is, and in the end what became of it.
    using Callback = void (*)(int32_t progress, int32_t result, int32_t target);

    void Start(int32_t newKind, float seconds, Callback newCallback, int32_t newTarget);
    void SetText(const char16_t* newText);
    void Begin();
    void CancelFor(int32_t charSlot);

protected:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void DrawHookBefore(int32_t originX, int32_t originY) override;

private:
    void ShowBar(int32_t length);
    void End(Result result);

    CDUIImageStatic *body, *head, *tail;
    CDUIStatic *shadow, *text;
    int32_t work = 0, target = 0;
    Callback callback = nullptr;
    int32_t fullWidth = 0;
    uint32_t duration = 0, start = 0; // milliseconds
    int32_t told = 0;
    bool running = false;
};
