namespace Quellmarch.Battlefield;

/// <summary>Manages which player sees what in a battle. In a scene without this component, there is no fog and everyone sees everything.</summary>
[Order(-50)] // after the world, whose size it needs, and before the components that look for it
public sealed class VisionSystemScript : Component
{
    private readonly List<UnitVisionScript> allEyes = [];
    private Vision vision = null!;

    public static VisionSystemScript? Instance { get; private set; }

    public PlayerVision GetPlayerVision(int player) => vision.GetPlayerVision(player);

    /// <summary>Creates the vision of a targetable for its current owner.</summary>
    public UnitVisionScript CreateVision(TargetableBehaviour targetable)
    {
        var eyes = new SceneObject("PlayerVision", targetable.Object).Add<TargetableUnitVisionScript>();
        eyes.targetable = targetable;
        return eyes;
    }

    public bool InsideTeamVision(int player, Vector2 position, Bounds bounds) => GetPlayerVision(player).Sees(position, bounds);

    public bool InsideTeamVision(int player, TargetableBehaviour targetable) => InsideTeamVision(player, targetable.GetPosition(), targetable.visionBounds);

    internal void Add(UnitVisionScript eyes) => allEyes.Add(eyes);

    internal void Remove(UnitVisionScript eyes) => allEyes.Remove(eyes);

    /// <summary>Called after everything has moved, so that units from the pool are in their final position.</summary>
    internal void LookAround()
    {
        foreach (var eyes in allEyes) eyes.LookAround();
    }

    protected override void OnCreate()
    {
        Instance = this;
        vision = new VisionGridImplementation(UniqueGameObjects.GetWorld()!.GetWorldBounds(), Players.TOTAL_PLAYERS);
        VisibleSystem.GetVisibleSystem(); // it reports when everything has moved
    }
}
