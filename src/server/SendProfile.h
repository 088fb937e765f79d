#pragma once

// What GameUtils::SendProfile was asked to tell the server, unless it has arrived.
void SendChangedProfile();
