#pragma once

#include "core/GameObject.h"
#include "scene/FieldText.h"
#include "scene/XmlFile.h"

class TemplateShelf;

// Builds the objects of one file, apart from the world. It goes element by element, so that a scene can be built
// beside a running one.
//
//     <Object name="box" anchor="top-right" offset="-20 0" size="300 80">   ObjectAttributes.cpp knows them all
//         <BoxController title="#title" prices="5 10"/>                     a component with its fields
//         <Button onClick="#box.ClickClaim"/>
//         <Use template="ui/title" name="title" text="Claim" close.active="false"/>
//     </Object>
//
// #dialog/close is an object inside a nested template. Fields that no attribute can hold are elements named like them:
// records with their own fields as attributes, other values as value="…", those of a map with a key="…".
class TreeBuilder
{
public:
    // The file's outermost element is an object, or a <Scene> of many.
    TreeBuilder(const XmlFile& file, TemplateShelf& templates);

    bool Step(); // false once everything is built
    float Progress() const { return file.Part(reached); }
    std::vector<std::unique_ptr<GameObject>> Finish();

private:
    struct Level
    {
        pugi::xml_node next;
        GameObject* object; // nullptr: the elements here are roots
    };
    struct LateText
    {
        void* value;
        const ValueType* type;
        pugi::xml_attribute attribute;
    };

    void Build(const pugi::xml_node& node, GameObject* parent);
    void BuildObject(const pugi::xml_node& node, GameObject* parent);
    void BuildNested(const pugi::xml_node& node, GameObject* parent);
    GameObject& Place(std::unique_ptr<GameObject> object, GameObject* parent);
    void SetPlace(GameObject& object, const pugi::xml_node& node);

    void BuildComponent(const pugi::xml_node& node, GameObject& object);
    void ReadRecord(void* owner, const FieldTable& table, const pugi::xml_node& node, std::string_view except = {});
    void ReadElements(void* value, const ValueType& type, const std::vector<pugi::xml_node>& elements);
    void ReadElement(void* value, const ValueType& type, const pugi::xml_node& element);
    void ReadText(void* value, const ValueType& type, const pugi::xml_attribute& attribute);
    void FindResources(void* value, const ValueType& type, const pugi::xml_attribute& attribute);
    void Override(GameObject& root, const pugi::xml_attribute& attribute);

    GameObject& Find(std::string_view path) const; // throws BadText

    const XmlFile& file;
    TemplateShelf& templates;
    std::vector<Level> levels;
    std::vector<std::unique_ptr<GameObject>> roots;
    std::multimap<std::string, GameObject*, std::less<>> named;
    std::vector<LateText> lateTexts;
    pugi::xml_node reached;
};
