#include "scene/Templates.h"

#include "scene/TemplateShelf.h"

TemplateShelf& Templates::Shelf()
{
    static TemplateShelf shelf(FolderFiles::Shipped());
    return shelf;
}

Ref<GameObject> Templates::Find(std::string_view name)
{
    return Shelf().Find(name);
}

bool Templates::Exists(std::string_view name)
{
    return Shelf().Has(name);
}

Ref<GameObject> Templates::Create(std::string_view name, Ref<GameObject> parent)
{
    const auto model = Find(name);
    return model ? model->Copy(parent) : Ref<GameObject>();
}

void Templates::Reload()
{
    FolderFiles::Shipped().Search();
    Shelf().Forget();
}
