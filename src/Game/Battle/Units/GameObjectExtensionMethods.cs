using Quellmarch.Battlefield;

namespace Quellmarch.Units;

[Living]
public static class GameObjectExtensionMethods
{
    public static HealthBehaviour? GetHealthComponent(this SceneObject o) => o.Get<HealthBehaviour>();

    public static TargetableBehaviour? GetTargetable(this SceneObject o) => o.Get<TargetableBehaviour>();

    public static UnitScript? GetUnit(this SceneObject o) => o.Get<UnitScript>();

    /// <summary>Copies an object of a scene or template, using its instantiator if it has one.</summary>
    public static SceneObject Instantiate(this SceneObject source) => source.Instantiate(source.Transform.Position, source.Transform.Angle);

    public static SceneObject Instantiate(this SceneObject source, Vector3 position, float angle)
    {
        var instantiator = source.Get<GameObjectInstantiatorScript>();
        if (instantiator != null) return instantiator.InstantiateObject(position, angle);
        var copy = new Template(source).Instantiate();
        copy.Transform.Place(position);
        copy.Transform.Angle = angle;
        return copy;
    }
}
