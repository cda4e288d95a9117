using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Combat.Modifiers;

/// <summary>The modifiers that are on a unit.</summary>
public class ModifiersBehaviour : Component, Poolable
{
    public HealthBehaviour? health;

    /// <summary>Counted: who forbids it must allow it again, once.</summary>
    public bool CanReceiveModifier
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    /// <summary>Adds or refreshes in the next physics step; configure what you get at once.</summary>
    public T AddModifier<T>(string? identifier) where T : Modifier, new() => throw new NotImplementedException();

    /// <summary>Adds or refreshes now; false if the unit refuses it.</summary>
    public bool ApplyModifier(Modifier modifier) => throw new NotImplementedException();

    public bool CanAddModifier(Modifier modifier) => throw new NotImplementedException();

    public void RemoveModifier(Modifier modifier) => throw new NotImplementedException();

    public void RemoveModifier(string identifier) => throw new NotImplementedException();

    public void RemoveAllModifiers() => throw new NotImplementedException();

    public Modifier? GetModifier(string? identifier) => throw new NotImplementedException();

    public Modifier? GetModifier(Type t) => throw new NotImplementedException();

    public T? GetModifier<T>() where T : Modifier => throw new NotImplementedException();

    public List<Modifier> CollectAllModifiers(List<Modifier> modifiersList) => throw new NotImplementedException();

    public List<Modifier> CollectModifiers(Type t, List<Modifier> modifiersList) => throw new NotImplementedException();

    public void OnSpawned() { }

    public void OnPooled() => RemoveAllModifiers();
}
