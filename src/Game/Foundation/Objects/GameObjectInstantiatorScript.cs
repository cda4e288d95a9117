using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Foundation;

/// <summary>Stands for a template with settings of its own: copies made through it take over its components' fields.</summary>
public class GameObjectInstantiatorScript : Component
{
    public Template originalTemplate = null!;

    public SceneObject InstantiateObject() => InstantiateObject(Transform.Position, Transform.Angle);

    public SceneObject InstantiateObject(Vector3 position, float angle)
    {
        var copy = originalTemplate.Instantiate();
        copy.Transform.Place(position);
        copy.Transform.Angle = angle;
        return Customize(copy);
    }

    /// <summary>Hands scale, component switches and fields to the copy, as far as it has such components.</summary>
    public virtual SceneObject Customize(SceneObject copy)
    {
        copy.Transform.LocalScale = Transform.LocalScale;
        foreach (var component in Object.Components)
        {
            var target = Counterpart(copy, component.GetType());
            if (target == null) continue;
            target.Enabled = component.Enabled;
            target.TakeFieldsFrom(component);
        }
        return copy;
    }

    private static Component? Counterpart(SceneObject copy, Type type)
    {
        foreach (var component in copy.Components)
            if (type.IsInstanceOfType(component)) return component;
        return null;
    }
}
