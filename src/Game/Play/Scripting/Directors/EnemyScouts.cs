using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Ground;
using Quellmarch.Units;

namespace Quellmarch.Scripting;

/// <summary>
/// Ends every lull: when no enemy has been near the player's units for a while, a small pack leaves the nearest spawner and looks for them.
/// The section "scouts" of a story.
/// </summary>
[Requires(typeof(TriggerLogicCampaign))]
public sealed class EnemyScouts : Component
{
    private const string Place = "Scouted place";
    private const float PlaceRange = 200;
    private const float Near = 450;
    private const float OnTheirWay = 25; // seconds; whoever needs longer must have lost the way

    /// <summary>The length of a lull that is too long, in seconds.</summary>
    public float after = 8;
    [NameOf(Pack.NameKind)] public string send = "";
    public List<Spawner> from = [];

    private readonly GroundPath way = new();
    private readonly Accumulator lookAround = new() { total = 0.5f };
    private TriggerLogicCampaign director = null!;
    private World? world;
    private SceneObject? place;
    private SpawningEnemyGroup? scouts;
    private float lull, sinceSent;

    /// <summary>Whether one of the player's units has a visible enemy near it.</summary>
    public static bool IsPlayerBusy(World world)
    {
        var own = world.GetPlayerUnits(Players.PLAYER_0);
        return world.GetPlayerUnits(Players.PLAYER_1).Exists(enemy => enemy.IsAlive() && VisiblityLayers.IsVisible(enemy.Object)
            && own.Exists(unit => Vector2.Distance(unit.GetPosition(), enemy.GetPosition()) < Near));
    }

    protected override void OnCreate() => director = Get<TriggerLogicCampaign>()!;

    protected override void OnStart()
    {
        world = UniqueGameObjects.GetWorld();
        place = new SceneObject(Place);
        place.Add<PatrolZoneBehaviourBase>().range = PlaceRange;
    }

    protected override void OnPhysicsStep()
    {
        lookAround.Increase(Time.Delta);
        if (!lookAround.IsFull() || world == null) return;
        lookAround.Reset();
        if (director.InCinematicMode || IsPlayerBusy(world) || !world.GetPlayerUnits(Players.PLAYER_0).Exists(IsPrey))
        {
            lull = 0;
            return;
        }
        lull += lookAround.total;
        sinceSent += lookAround.total;
        if (scouts != null && scouts.IsAlive() && sinceSent < OnTheirWay) Lead();
        else if (lull >= after) Send();
    }

    private void Send()
    {
        if (FindNearest() is not var (spawner, prey)) return;
        place!.Transform.Position = prey.Transform.Position;
        (scouts, sinceSent) = (director.SendFirst(spawner, send, Place), 0);
    }

    /// <summary>The player may have walked on.</summary>
    private void Lead()
    {
        if (FindNearest() is var (_, prey)) place!.Transform.Position = prey.Transform.Position;
    }

    /// <summary>Searches for a way only from the nearest pair on, because that costs much more than comparing distances.</summary>
    private (Spawner Spawner, TargetableBehaviour Prey)? FindNearest()
    {
        var pairs = from spawner in @from
            where spawner != null && spawner.IsActiveAndEnabled && spawner.IsAlive()
            from prey in world!.GetPlayerUnits(Players.PLAYER_0)
            where IsPrey(prey)
            select (Spawner: spawner, Prey: prey);
        foreach (var pair in pairs.OrderBy(static pair => Vector2.DistanceSquared(PlaceOf(pair.Spawner), pair.Prey.GetPosition())))
            if (!IsCutOff(pair.Prey.GetPosition(), PlaceOf(pair.Spawner))) return pair;
        return null;
    }

    private static bool IsPrey(TargetableBehaviour unit) => unit.IsTargetable() && unit.targetType == TargetType.Unit;

    private static Vector2 PlaceOf(Spawner spawner) => spawner.Transform.Position.ToVector2();

    /// <summary>No ground is below a factory, so the way from it begins beside it.</summary>
    private bool IsCutOff(Vector2 from, Vector2 to) => PathImplementation.FindPath(from, to, AreaMask.Walkable, way) && way.IsPartial;
}
