using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Combat;

/// <summary>Drops meteorites on named places of the scene after a warning, and breaks the rocks that they leave.</summary>
public sealed partial class MeteoriteControllerScript : Component
{
    private const float SecondsBetweenSmall = 0.7f;
    private const float SecondsOfSight = 5;
    private const float RangeOfSight = 75;

    public Template? meteoriteWarningTemplate;
    public Template meteoriteSpawnerTemplate = null!;
    public Template meteoriteSmallSpawnerTemplate = null!;

    /// <summary>Seconds for which a warning is shown. Then the stone comes into sight, where a named place is at that moment.</summary>
    [NotAuthored, Setting("smallMeteoriteWarningTime")] public float timeOfSmallWarning;
    [NotAuthored, Setting("bigMeteoriteWarningTime")] public float timeOfBigWarning;

    /// <summary>The warnings currently on the ground.</summary>
    [NotAuthored] public List<SceneObject> meteoriteWarningList = [];

    private readonly List<string> nextPositions = []; // all places used so far, the latest last
    private List<string> currentPositions = [];

    /// <summary>The rock gets the optional name.</summary>
    public void SendMeteorite(string meteoritePositionTrasform, string optionalName, float delay) => Work.Call(Object, delay, () =>
    {
        if (Find(meteoritePositionTrasform) is not { } place) return;
        var warning = Warn(place, 1);
        Work.Call(Object, timeOfBigWarning, () =>
        {
            EndWarning(warning);
            if (Find(meteoritePositionTrasform) is not { } fall) return;
            var launcher = Launch(meteoriteSpawnerTemplate, fall);
            if (launcher == null) return;
            if (!string.IsNullOrEmpty(optionalName)) launcher.spawnedObjectName = optionalName;
            ShowTemporaryVision(launcher.Object);
        });
    });

    /// <summary>A series of several meteorites on random places from the list.</summary>
    public void SendSmallMeteorite(string[] meteoritePositions, int meteorites, float intervalMin, float intervalMax)
    {
        currentPositions = [.. meteoritePositions];
        for (var i = 0; i < meteorites; i++)
        {
            var interval = Rng.Range(intervalMin, intervalMax);
            if (GetNextPosition() is { } name && Find(name) is { } place) SendSmallMeteorite(place, SecondsBetweenSmall * i + interval, withWarning: true);
        }
    }

    public void SendSmallMeteorite(Vector3 position, float delay, bool withWarning) => Work.Call(Object, delay, () =>
    {
        var warning = withWarning ? Warn(position, 0.5f) : null;
        Work.Call(Object, timeOfSmallWarning, () =>
        {
            EndWarning(warning);
            Launch(meteoriteSmallSpawnerTemplate, position);
        });
    });

    public void BreakMeteorite(string name)
    {
        var rock = SceneObject.Find(name);
        if (rock != null && rock.Get<MeteoriteScript>() is { } meteorite) meteorite.BreakDown();
    }

    /// <summary>For stories: one of the names, by chance.</summary>
    public string randomStringFrom(string[] names) => names[Rng.Range(0, names.Length)];

    /// <summary>Lets the soldiers see the place of the impact for a while.</summary>
    public static void ShowTemporaryVision(SceneObject spawned)
    {
        var sight = new SceneObject("MeteoriteTemporayVision");
        sight.Transform.Place(spawned.Transform.Position);
        var vision = sight.Add<FixedUnitVisionScript>();
        (vision.playerName, vision.visionRange) = (Players.PLAYER_0, RangeOfSight);
        vision.Enabled = false; // enabling it again applies its range and player
        vision.Enabled = true;
        Work.Call(sight, SecondsOfSight, sight.Destroy);
    }

    /// <summary>
    /// Returns each place of the list once, starting with any but the last. After that, it returns any place used in this scene, but
    /// never the same one twice in a row.
    /// </summary>
    internal string? GetNextPosition()
    {
        if (currentPositions.Count == 0) currentPositions = nextPositions;
        if (currentPositions.Count == 0) return null;
        var drawn = Rng.Range(0, currentPositions.Count - 1); // excludes the last one, unless it is the only one
        var name = currentPositions[drawn];
        currentPositions.RemoveAt(drawn);
        nextPositions.Add(name);
        return name;
    }

    private Vector3? Find(string name)
    {
        var place = SceneObject.Find(name);
        if (place != null) return place.Transform.Position;
        Log.Error($"No meteorite can fall on \"{name}\": the scene has no object of that name", Object);
        return null;
    }

    private SceneObject? Warn(Vector3 place, float size)
    {
        var warning = meteoriteWarningTemplate == null ? null : PoolManager.Spawn(meteoriteWarningTemplate);
        if (warning == null) return null;
        warning.Transform.Place(place);
        warning.Transform.LocalScale = new Vector3(size, size, 1);
        meteoriteWarningList.Add(warning);
        return warning;
    }

    private void EndWarning(SceneObject? warning)
    {
        if (warning == null || !meteoriteWarningList.Remove(warning)) return;
        PoolManager.ReturnToPoolOrDestroy(warning);
    }

    private static OrbitalObjectsLauncherController? Launch(Template template, Vector3 place)
    {
        var spawned = PoolManager.Spawn(template);
        if (spawned == null) return null;
        var launcher = spawned.Get<OrbitalObjectsLauncherController>()!;
        launcher.Transform.Place(place);
        launcher.Init();
        return launcher;
    }
}
