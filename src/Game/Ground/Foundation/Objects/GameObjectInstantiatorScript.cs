namespace Quellmarch.Foundation;

/// <summary>Represents a template with different settings: copies made through it take over the fields of its components.</summary>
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

    /// <summary>Applies the scale, the enabled states and the fields to the matching components of the copy.</summary>
    public SceneObject Customize(SceneObject copy)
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
