#include "core/Log.h"
#include "foundation/EncryptEditor.h"

#include <iostream>

// Enciphers the tables in a folder before a build that reads them so, or makes them plain again.
int main(int count, char** arguments)
{
    const std::string_view task = count == 3 ? arguments[1] : "";
    try
    {
        if (task == "encrypt")
            EncryptEditor::EncryptAllFilesInFolder(arguments[2]);
        else if (task == "decrypt")
            EncryptEditor::DecryptAllFilesInFolder(arguments[2]);
        else
        {
            std::cerr << "usage: cipher encrypt|decrypt FOLDER\n";
            return 2;
        }
    }
    catch (const std::exception& error)
    {
        Log::Error(error.what());
        return 1;
    }
    return 0;
}
