#pragma once

#include "figure/FigureData.h"
#include "scene/XmlFile.h"

// Reads a figure's file. What is wrong in it is reported with its line and left out.
//
//     <Figure pictures="people/">                          or like="people", with all that this one has
//         <Part name="shadow" still="true"/>
//         <Part name="eyes" look="open"/>
//         <Blink part="eyes" look="open" becomes="closed"/>
//         <Animation name="wave" length="1.2" loop="true" like="idle">
//             <arm-near turn="0 150, 0.6 130"/>            time and value of each key
//             <eyes look="glad, 0.9 open"/>
//             <Event at="0.6" name="swish"/>
class FigureReader
{
public:
    explicit FigureReader(const XmlFile& file) : file(file) {}

    FigureData Read();

private:
    void Begin();
    void ReadPart(const pugi::xml_node& node);
    void ReadBlink(const pugi::xml_node& node);
    void ReadAnimation(const pugi::xml_node& node);
    void ReadLevel(FigureAnimation& animation, const pugi::xml_attribute& attribute);
    void Inherit(FigureAnimation& animation, const pugi::xml_attribute& names);
    void ReadMoves(FigureAnimation& animation, const pugi::xml_node& node);
    void ReadEvent(FigureAnimation& animation, const pugi::xml_node& node);
    std::vector<Curve::Key> ReadKeys(const FigureAnimation& animation, const pugi::xml_attribute& attribute);
    std::vector<std::pair<float, int>> ReadLooks(const FigureAnimation& animation,
                                                 const pugi::xml_attribute& attribute);
    int Part(const pugi::xml_node& node, std::string_view name);
    int Look(std::string_view name);

    const XmlFile& file;
    FigureData data;
};
