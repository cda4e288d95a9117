namespace Quellmarch.Combat;

/// <summary>Drops small meteorites on certain places whenever a story requests them.</summary>
public sealed class MeteoriteShower : Component
{
    public MeteoriteControllerScript meteoriteController = null!;
    public int meteorites = 10;

    /// <summary>In seconds, with a new random value for each meteorite.</summary>
    public Interval pause = new(3, 5);
    public List<SceneObject> places = [];

    public void Fall() => meteoriteController.SendSmallMeteorite([.. places.Select(static place => place.Name)], meteorites, pause.a, pause.b);
}
