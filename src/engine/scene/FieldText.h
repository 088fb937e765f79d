#pragma once

#include "core/Fields.h"

#include <functional>
#include <stdexcept>

class GameObject;

// A text that doesn't fit its field; says what is wrong with it.
class BadText final : public std::runtime_error
{
public:
    using std::runtime_error::runtime_error;
};

// Reads the text of an attribute into a field: numbers, names, "x y", "#rrggbbaa", "#object", and lists of them
// with blanks between.
class FieldText
{
public:
    // What references are looked up in; throws BadText where there is no such object.
    using FindObject = std::function<GameObject&(std::string_view path)>;

    static void Read(void* value, const ValueType& type, std::string_view text, const FindObject& find);

    // Whether the text can only be read once all objects of the file are there.
    static bool NeedsObjects(const ValueType& type);
    // Records stand as elements of their own.
    static bool IsRecord(const ValueType& type);

    static std::vector<std::string_view> Words(std::string_view text);
    static std::vector<float> Numbers(std::string_view text);
    static float Number(std::string_view text);
    static bool YesOrNo(std::string_view text);
    static Vec2 Point(std::string_view text); // one number stands for both
};
