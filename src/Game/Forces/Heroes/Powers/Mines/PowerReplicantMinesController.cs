using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>
/// Places a mine, and makes the oldest mine clone itself from time to time. Each clone gets its own place. It ends with the last mine.
/// </summary>
public partial class PowerReplicantMinesController : Component, PowerInstance, Poolable, IConfigurationReceiver
{
    private const int MostTries = 8;
    private const float Tolerance = 5; // mines can be closer than the minimum distance by this much
    private const float SamePlace = 10;

    public Template mineTemplate = null!;

    [Setting("duplicationDelay?")] private readonly Accumulator duplicationDelay = new() { total = 5 };
    private readonly List<PowerReplicantMinesUnitScript> mines = []; // oldest first
    private readonly List<PowerReplicantMinesUnitLauncherScript> mineLaunchers = [];
    [Setting("maxMines?")] private int maxMines = 5;
    [Setting("duplicationMaxRange?")] private float duplicationMaxRange = 300;
    [Setting("duplicationMinRange?")] private float duplicationMinRange = 20;
    private Vector2 originalPosition;

    public IReadOnlyList<PowerReplicantMinesUnitScript> Mines => mines;

    private bool CanDuplicate => mines.Count > 0 && mines.Count < maxMines;

    public virtual void Init()
    {
        originalPosition = Transform.Position.ToVector2();
        PutMine(originalPosition);
    }

    /// <summary>Does nothing, because its mines stay.</summary>
    public virtual void RemoveFromBattle() { }

    /// <summary>Null if the battle is already ending.</summary>
    public PowerReplicantMinesUnitScript? PutMine(Vector2 place)
    {
        var spawned = PoolManager.Spawn(mineTemplate);
        if (spawned == null) return null;
        spawned.Transform.Place(place.ToVector3());
        var mine = spawned.Get<PowerReplicantMinesUnitScript>()!;
        OnMineSpawned(mine);
        return mine;
    }

    public void OnMineSpawned(PowerReplicantMinesUnitScript mine)
    {
        mine.Configure(this);
        mines.Add(mine);
    }

    public void OnMineDestroyed(PowerReplicantMinesUnitScript mine)
    {
        if (mines.Remove(mine)) EndWithTheLast();
    }

    public void OnLauncherSpawned(PowerReplicantMinesUnitLauncherScript launcher) => mineLaunchers.Add(launcher);

    public void OnLauncherDestroyed(PowerReplicantMinesUnitLauncherScript launcher)
    {
        if (mineLaunchers.Remove(launcher)) EndWithTheLast();
    }

    /// <summary>Immediately clones a mine toward a place.</summary>
    public void DuplicateMine(Vector2 destination)
    {
        if (CanDuplicate) mines[0].Duplicate(destination);
    }

    /// <summary>The lists are cleared first, because each object that goes back to its pool reports to this controller.</summary>
    public void OnPooled()
    {
        var (lastMines, lastLaunchers) = (mines.ToArray(), mineLaunchers.ToArray());
        mines.Clear();
        mineLaunchers.Clear();
        foreach (var mine in lastMines) PoolManager.ReturnToPoolOrDestroy(mine.Object);
        foreach (var launcher in lastLaunchers) PoolManager.ReturnToPoolOrDestroy(launcher.Object);
        duplicationDelay.Deplete();
    }

    public virtual void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        duplicationDelay.Deplete();
    }

    protected override void OnFrame()
    {
        if (!CanDuplicate) return;
        duplicationDelay.Increase(Time.Delta);
        if (!duplicationDelay.IsFull()) return;
        var destination = originalPosition;
        if (IsMineNear(destination, duplicationMinRange - Tolerance) && !FindPlaceAround(mines[0].Transform.Position.ToVector2(), out destination)) return;
        if (IsMineNear(destination, SamePlace)) return;
        mines[0].Duplicate(destination);
        duplicationDelay.Deplete();
    }

    private void EndWithTheLast()
    {
        if (mines.Count == 0 && mineLaunchers.Count == 0) PoolManager.ReturnToPoolOrDestroy(Object);
    }

    /// <summary>The direct distance, not that of the walk.</summary>
    private bool IsMineNear(Vector2 place, float distance)
    {
        foreach (var mine in mines)
            if (Vector2.Distance(mine.Transform.Position.ToVector2(), place) < distance) return true;
        return false;
    }

    /// <summary>
    /// Prefers a place that can be reached in a straight line and is far from all mines. Otherwise, any place that can be reached is good
    /// enough.
    /// </summary>
    private bool FindPlaceAround(Vector2 mine, out Vector2 place)
    {
        place = mine;
        float distance = Rng.Range(duplicationMinRange, duplicationMaxRange), angle = Rng.Range(0f, 360f);
        var found = false;
        for (var i = 0; i < MostTries; i++, angle += 360f / MostTries)
        {
            var candidate = mine + new Vector2(distance, 0).Rotate(float.DegreesToRadians(angle)).RoundCoordinates().ApplyGamePerspective();
            if (!NavMesh2dUtils.CheckStraightNavPath(mine.ToVector3(), candidate.ToVector3(), out _, NavMeshAreaMasks.Walkable)) continue;
            (place, found) = (candidate, true);
            if (!IsMineNear(candidate, duplicationMinRange - Tolerance)) return true;
        }
        return found;
    }
}
