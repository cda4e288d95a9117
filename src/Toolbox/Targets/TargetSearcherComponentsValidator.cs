using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

/// <summary>Accepts targets that have all of these components, on their object or, optionally, below it.</summary>
public sealed class TargetSearcherComponentsValidator(List<Type> _componentTypes, bool _considerChildren = false) : TargetSearcherValidator
{
    public bool IsValidTarget(TargetableBehaviour target)
    {
        foreach (var type in _componentTypes)
            if (!Has(target.Object, type)) return false;
        return true;
    }

    private bool Has(SceneObject o, Type type)
    {
        foreach (var component in o.Components)
            if (type.IsInstanceOfType(component)) return true;
        if (!_considerChildren) return false;
        for (var i = 0; i < o.Transform.ChildCount; i++)
        {
            var child = o.Transform.Child(i).Object;
            if (child.ActiveSelf && Has(child, type)) return true;
        }
        return false;
    }
}
