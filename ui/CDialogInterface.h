// The base of every game dialog. A dialog is made by its id (REGISTER_DIALOG), builds itself once in Create from its
// table (DialogForm.h), and is then shown and hidden.
#pragma once

#include "game/common/LineColour.h"
#include "ui/CDUIDialog.h"
#include "ui/Concealment.h"
#include "ui/DialogForm.h"
#include "ui/MsgBoxInfo.h"

#include <concepts>
#include <functional>
#include <optional>
#include <type_traits>

class CDUIButton;
class CDUIImageStatic;
class DdfLoader;
class cltClient;

class CDialogInterface : public CDUIDialog
{
public:
    CDialogInterface();
    ~CDialogInterface() override;

    void Create();                   // by the factory
    void Create(int32_t value);      // … of a family: which one
    void Create(CDUIDialog* parent); // as a part of another dialog

    // --- What dialogs override ---
    virtual void Show();
    virtual void Hide();
    virtual void Reset() {}
    virtual void Refresh() {}
    virtual void Action() { SetAction(false); } // every DialogLayout::actionMs milliseconds
    virtual void OnItemDropped(CDialogInterface* /*dialog*/, CDUIControl* /*control*/) {}
    virtual void OnInventoryPick() {}
    virtual bool IsNeverLate() const { return false; } // opens whatever the player has closed
    // Since when it asks by itself: who went on clicking at that moment has not read it.
    virtual std::optional<uint32_t> AsksSince() const { return {}; }

    void CloseDialog(); // treat the pointer as dead afterwards
    void CloseNpcTalkDialog();
    void SetVisible(bool on);
    void SetPosition(int32_t newX, int32_t newY); // of a child relative to its parent; children follow
    void CentreOnScreen();
    void PlaceBeside(const CDUIDialog& other, int32_t gap = 0); // on its right, else on its left; at its height
    void KeepOnScreen();
    Rect GetRect() const { return { x, y, x + width, y + height }; }
    bool IsPointInDialog(Point point) const { return IsPointIn(point); }
    CDUIButton* GetTitleButton(int32_t which) const; // 1 close, 2 the second one
    CDUIControl* FindEscapeButton() const override;
    CDUIImageStatic* AddFullScreenBackground(const char16_t* texture, const int16_t rect[4]);
    void StartSlide(int32_t fromX, int32_t toX, int32_t fromY, int32_t toY, uint32_t milliseconds, uint32_t startTime);
    bool SlideStep(uint32_t elapsed);
    void HideAndStopAction();

    void SetAction(bool on, int32_t interval = 1000); // the first call comes after the interval
    bool IsActionOn() const { return actionOn; }
    void RunAction(uint32_t now); // by the manager
    bool Created() const { return created; }
    void SetCreated(bool on) { created = on; }
    void SetYieldsFocus(bool on) { yieldsFocus = on; } // a dialog that is shown takes the focus from this one
    void SetDialogId(WindowId id) { dialogId = id; }
    uint32_t GetSerial() const { return serial; } // of all dialogs that were ever made; see DialogRef
    cltClient* GetClient() const;

    // --- Telling and sending ---
    // A request to the game server; its record may name the message itself (kType). False: it could not be sent, which
    // the dialog must outlive.
    template <class T>
    static bool Send(uint16_t type, const T& record)
    {
        static_assert(std::is_trivially_copyable_v<T>);
        return SendBytes(type, sizeof(T), &record);
    }
    template <class T>
    requires std::is_class_v<T>
    static bool Send(const T& record) { return Send(T::kType, record); }
    static bool Send(uint16_t type) { return SendBytes(type, 0, nullptr); }

    // A line over the game, in red unless told otherwise: why something cannot be done.
    static void Tell(const char16_t* text);
    static void Tell(const char16_t* text, LineColour colour);
    static void Tell(const std::u16string& text) { Tell(text.c_str()); }
    static void Tell(TextId text) { Tell(text.Get()); }
    static void Tell(TextId text, LineColour colour) { Tell(text.Get(), colour); }

    // Asks the player. Without an owner to answer to, as after this dialog closed, nothing happens. What costs
    // something keeps all it needs in the answer: by then this window may show something else.
    using Answer = std::function<void()>;
    void Ask(TextId title, const char16_t* text, Answer yes, Answer no = {});
    void Ask(TextId title, TextId text, Answer yes, Answer no = {})
    {
        Ask(title, text.Get(), std::move(yes), std::move(no));
    }
    void Ask(MsgBoxInfo question, Answer yes, Answer no = {}); // for other buttons or "do not ask again"

    // The picks (PickedItem, PickedMember) are what the question is about: once one of them is gone, the box closes and
    // says so.
    template <class... Picks>
    void AskAbout(TextId title, const std::u16string& text, Answer yes, const Picks&... picks)
    {
        MsgBoxInfo question;
        question.Set(this, title.Get(), text.c_str(), MsgBoxInfo::kYesNo, 0);
        (question.IsAbout(picks), ...);
        Ask(std::move(question), std::move(yes));
    }

    // "Yes" sends what `make` builds then, with the place that the pick has by that time.
    template <class Pick, class Make>
    requires std::invocable<Make, const Pick&>
    void AskToSend(TextId title, const std::u16string& text, uint16_t type, const Pick& picked, Make make)
    {
        AskAbout(
            title, text, [=] { Send(type, make(picked)); }, picked);
    }
    template <class Pick, class Make>
    requires std::invocable<Make, const Pick&>
    void AskToSend(TextId title, const std::u16string& text, const Pick& picked, Make make)
    {
        AskToSend(title, text, std::invoke_result_t<Make, const Pick&>::kType, picked, make);
    }

    // "Yes" sends just the request that was built when the player was asked: it names nothing that could move.
    template <class T>
    requires std::is_trivially_copyable_v<T>
    void AskToSend(TextId title, const std::u16string& text, uint16_t type, const T& request)
    {
        AskAbout(title, text, [type, request] { Send(type, request); });
    }
    template <class T>
    requires std::is_class_v<T>
    void AskToSend(TextId title, const std::u16string& text, const T& request)
    {
        AskToSend(title, text, T::kType, request);
    }

    // --- For scripts ---
    bool LoadDDFStart(const char16_t* path);
    void LoadDDFEnd();
    bool CreatePopupDialog(WindowId id, const char16_t* name);
    CDUIControl* CreateControl(int32_t id, const char16_t* name);

    // The dialog's table; without a file for one that is built in another way.
    virtual const DialogLayout& Layout() const;

protected:
    // Once, when the controls are there.
    virtual void OnCreate() {}
    // Builds the dialog where there is no table.
    virtual bool Build(CDUIDialog* newParent);
    bool BindControl(CDUIControl* control, const ControlBinding& line, int32_t index); // false: an empty one stands in
    void MakeCloseButton(DdfLoader& file);
    static bool React(int32_t event, int32_t controlId, CDUIControl* control, void* dialog);
    int32_t GetCreateValue() const { return createValue; }

    // A part of this dialog with a window and a table of its own. Never null: without its layout it is empty.
    template <class T>
    T* CreateChild(WindowId id = T::kId)
    {
        auto child = std::make_unique<T>();
        T* const made = child.get();
        made->SetDialogId(id);
        AdoptChild(std::move(child));
        return made;
    }
    void AdoptChild(std::unique_ptr<CDialogInterface> child);

private:
    static bool SendBytes(uint16_t type, int32_t length, const void* body);
    void TakeScreen();
    void InitEmptyChild(CDUIDialog* newParent);
    void CreateWith(CDUIDialog* newParent, int32_t value);
    static void SetUp(CDUIControl& control, const ControlBinding& line);

    struct Slide
    {
        float remaining = 0, total = 0;
        uint32_t start = 0;
        int32_t dx = 0, dy = 0;
    };
    static inline uint32_t lastSerial = 0;
    const uint32_t serial = ++lastSerial;
    bool created = false;
    bool yieldsFocus = true;
    bool actionOn = false;
    int32_t actionInterval = 1000;
    uint32_t lastAction = 0;
    int32_t createValue = 0;
    Slide slide;
    Concealment others; // away as long as this one is shown (DialogLayout::beside)
    std::unique_ptr<DdfLoader> loader;
};
