#pragma once

// The rules of the patient album. There is none yet.
class PatientManager
{
public:
    static bool CanClaimPatient() { return false; }
};
