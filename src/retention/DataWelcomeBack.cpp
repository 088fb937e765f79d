/*
 * Turns a day, task or extra number into the saved value that belongs to it. Each method lists its
 * keys in order, KeyOf picks one, and the result is a small accessor built for this call on this
 * object.
 */
#include "retention/DataWelcomeBack.h"

#include <stdexcept>

using namespace DataKey::DataWCB;

namespace
{
// The length of the braced list sets the range. From three keys, number 3 takes index 2, while 0
// and 4 throw instead of touching a wrong entry.
template <std::size_t count>
DataKey::Key KeyOf(const DataKey::Key (&keys)[count], int number)
{
    if (number < 1 || number > static_cast<int>(count))
        throw std::out_of_range("there is no such day, task or extra");
    return keys[number - 1];
}
}

ModuleText DataWelcomeBack::TimeCloseD(int day)
{
    return {this, KeyOf({TimeCloseD1, TimeCloseD2, TimeCloseD3}, day)};
}

ModuleInt DataWelcomeBack::IDTask(int day)
{
    return {this, KeyOf({IDTask1, IDTask2, IDTask3}, day), 0, {0, kTasks}};
}

ModuleInt DataWelcomeBack::ClaimRewardTask(int day)
{
    return {this, KeyOf({ClaimRewardTask1, ClaimRewardTask2, ClaimRewardTask3}, day)};
}

ModuleInt DataWelcomeBack::PointTask(int task, int day)
{
    if (day == 1)
        return {this, KeyOf({PointTask1_D1}, task)};
    if (day == 2)
        return {this, KeyOf({PointTask1_D2, PointTask2_D2, PointTask3_D2, PointTask4_D2}, task)};
    // Taken for any day but 1 and 2. Only the task is checked by KeyOf, so callers must keep the
    // day within 1 to 3.
    return {this, KeyOf({PointTask1_D3, PointTask2_D3, PointTask3_D3, PointTask4_D3}, task)};
}

ModuleInt DataWelcomeBack::Wcb_Extra(int extra)
{
    return {this, KeyOf({Wcb_Extra_1, Wcb_Extra_2, Wcb_Extra_3}, extra)};
}

ModuleText DataWelcomeBack::Time_Extra(int extra)
{
    return {this, KeyOf({Time_Extra_1, Time_Extra_2, Time_Extra_3}, extra)};
}
