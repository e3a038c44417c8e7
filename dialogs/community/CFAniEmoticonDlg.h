// The table of animated emoticons; the picked one goes into the text of whoever asked for it.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIStatic;
class CDialogEmoticonInputInterface;

class CFAniEmoticonDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 718 };
    static constexpr int32_t kPageEntries = 21, kEntries = 25, kPages = 2;

    const DialogLayout& Layout() const override;
    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override;

    void SetReceiver(CDialogEmoticonInputInterface* newReceiver) { receiver = newReceiver; }
    static void ForgetReceiver(const CDialogEmoticonInputInterface* gone); // if it is still he

    // Beside the dialog that asks, or closed when it is open.
    template <class T>
    static void Toggle(T& asking)
    {
        Toggle(asking, asking);
    }

private:
    static void Toggle(CDialogInterface& asking, CDialogEmoticonInputInterface& newReceiver);
    void OnCreate() override;
    void Back() { Turn(-1); }
    void Forward() { Turn(1); }
    void Turn(int32_t pages);
    void Fill();
    void Pick(int32_t entry);
    void Highlight(int32_t entry);

    CDUIButton *previous, *next;
    CDUIStatic* pageText;
    CDUIColorStatic* pictures[kPageEntries];
    CDUIStatic* names[kPageEntries];
    CDUIImageStatic* marks[kPageEntries];
    int32_t page = 0;
    static inline CDialogEmoticonInputInterface* receiver = nullptr; // of the one table
};
