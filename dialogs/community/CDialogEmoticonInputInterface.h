// A dialog into whose text emoticons can be picked.
#pragma once

class CDUIEditBox;

class CDialogEmoticonInputInterface
{
public:
    virtual void InsertEmoticon(const char16_t* code) = 0;

protected:
    static void Append(CDUIEditBox& text, const char16_t* code); // whole or not at all: half a code reads as letters
    ~CDialogEmoticonInputInterface();                            // the emoticons close with it
};
