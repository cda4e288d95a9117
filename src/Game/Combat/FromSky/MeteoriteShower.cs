using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Combat;

/// <summary>Small meteorites that fall on certain places whenever a story asks for them.</summary>
public sealed class MeteoriteShower : Component
{
    public MeteoriteControllerScript meteoriteController = null!;
    public int meteorites = 10;

    /// <summary>Seconds, drawn anew for each.</summary>
    public Interval pause = new(3, 5);
    public List<SceneObject> places = [];

    public void Fall() => meteoriteController.SendSmallMeteorite([.. places.Select(static place => place.Name)], meteorites, pause.a, pause.b);
}
