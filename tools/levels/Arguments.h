#pragma once

#include <string>
#include <vector>

// The words of a command line. What is missing or no number throws std::invalid_argument with a sentence that says so.
class Arguments
{
public:
    explicit Arguments(std::vector<std::string> words) : words(std::move(words)) {}

    std::string TakeText(const char* what);
    double TakeSeconds(const char* what);
    int TakeNumber(const char* what);
    int TakeNumber(const char* what, int otherwise);  // where there is none
    bool TakeWord(const char* word);                  // wherever it stands
    int TakeSetting(const char* name, int otherwise); // "--order 11", wherever it stands

    bool IsNumber() const; // the next one
    bool IsEmpty() const { return words.empty(); }
    void End() const; // there must be nothing left

private:
    std::vector<std::string> words;
};
