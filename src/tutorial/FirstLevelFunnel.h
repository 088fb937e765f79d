#pragma once

#include <initializer_list>
#include <utility>

// How far a new player comes on the way through the first level; the service counts who is lost where.
namespace FirstLevelFunnel
{
void Start();
void GoOn(std::initializer_list<std::pair<int, int>> steps); // from one to the next; elsewhere nothing happens
}
