#pragma once

#include "services/Analytics.h"

// What reports say by themselves of the player's place in the game.
enum ReportContext : unsigned
{
    kLevel = 1,       // reached on the world map
    kPlayedLevel = 2, // in its place: the one being played
    kHospital = 4,
    kWorldMap = 8,
    kUser = 16,
    kWhere = kLevel | kHospital | kWorldMap,
    kWhereAndWho = kWhere | kUser,
    kPlayed = kPlayedLevel | kHospital | kWorldMap
};

Analytics::Parameters WithContext(Analytics::Parameters parameters, unsigned context);

// A kind of report with nothing special about it: TrackFashion({{"Type", "Buy"}})
struct Report
{
    const char* event;
    unsigned context;

    void operator()(Analytics::Parameters parameters = {}) const
    {
        Analytics::Send(event, WithContext(std::move(parameters), context));
    }
};

// The same for an event that the caller names.
struct NamedReport
{
    unsigned context;

    void operator()(const std::string& event, Analytics::Parameters parameters = {}) const
    {
        Analytics::Send(event, WithContext(std::move(parameters), context));
    }
};

// One that also tells where on the screens it happened.
struct PlacedReport
{
    const char* event;
    unsigned context;

    void operator()(Analytics::Parameters parameters, const std::string& location) const
    {
        parameters["Location"] = location;
        Analytics::Send(event, WithContext(std::move(parameters), context));
    }
};
