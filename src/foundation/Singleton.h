#pragma once

#include "core/Log.h"
#include "core/World.h"

#include <typeinfo>

// The base of components that belong to a scene but may be asked for from anywhere: Instance() finds the scene's own,
// or makes one that stays. Once the game quits there is none.
template <class T>
class Singleton : public Component
{
public:
    static Ref<T> Instance()
    {
        if (m_ShuttingDown)
        {
            Log::Warning("[Singleton] Instance '" + TypeName() + "' already destroyed. Returning null.");
            return {};
        }
        if (!m_Instance)
            m_Instance = FindFirst<T>();
        if (!m_Instance)
            m_Instance = Make();
        return m_Instance;
    }

    void OnQuit() override { m_ShuttingDown = true; }

private:
    static std::string TypeName()
    {
        const std::string& name = ComponentTypeOf<T>().name;
        return name.empty() ? typeid(T).name() : name;
    }

    static Ref<T> Make()
    {
        const auto object = GameObject::Create(TypeName() + " (Singleton)");
        object->Persistent(true);
        return object->template Add<T>();
    }

    static inline bool m_ShuttingDown = false;
    static inline Ref<T> m_Instance;
};
