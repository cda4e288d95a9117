using Quellmarch.Enemies;

namespace Quellmarch.Developer;

// Places everything again at random, away from the breakable rocks.
internal sealed partial class TriggerLogicStageRandom
{
    private const int MostDraws = 100;
    private const float CheckpointSeparation = 150, SpawnerToStones = 250;

    public List<Template> mountainList = [];
    public List<Transform> checkpointList = [], spawnerList = [];

    /// <summary>One zone for each control point. It moves with the point.</summary>
    public List<Transform> patrolList = [];

    /// <summary>The maximum distance from the control point along each axis.</summary>
    public int spawnerSeparation = 120;

    /// <summary>The distance from the rocks.</summary>
    public int mountainSeparation = 180;
    public int mountainGroupNumber = 10;

    private readonly List<SceneObject> mountainListOrdered = [];
    private readonly List<FellwrightGrimcrusherBreakableStoneScript> stones = [];

    public void GenerateRandomLevel()
    {
        SceneObject.FindAll(stones);
        PlaceRandomMountains();
        PlaceRandomCheckpoints();
        PlaceRandomSpawners();
    }

    private void PlaceRandomMountains()
    {
        foreach (var mountain in mountainListOrdered) mountain.DestroyNow();
        mountainListOrdered.Clear();
        for (var i = 0; i < mountainGroupNumber; i++)
        {
            var mountain = mountainList[Rng.Range(0, mountainList.Count)].Instantiate();
            mountain.Transform.Place(FindPlace(mountainSeparation, static () => new Vector2(Rng.Range(0, 1500), Rng.Range(0, 1200))));
            mountainListOrdered.Add(mountain);
        }
    }

    private void PlaceRandomCheckpoints()
    {
        for (var i = 0; i < checkpointList.Count; i++)
        {
            var place = FindPlace(CheckpointSeparation, static () => new Vector2(Rng.Range(-500, 500), Rng.Range(-500, 500)));
            patrolList[i].Place(place);
            checkpointList[i].Place(place);
        }
    }

    private void PlaceRandomSpawners()
    {
        foreach (var spawner in spawnerList)
        {
            var centre = checkpointList[Rng.Range(0, checkpointList.Count)].Position.ToVector2();
            spawner.Place(FindPlace(SpawnerToStones, () => centre
                + new Vector2(Rng.Range(-spawnerSeparation, spawnerSeparation), Rng.Range(-spawnerSeparation, spawnerSeparation))));
        }
    }

    /// <summary>Finds a place that is far enough from all rocks, or the best one after a number of attempts.</summary>
    private Vector3 FindPlace(float distance, Func<Vector2> draw)
    {
        var (farthest, best) = (draw(), -1f);
        for (var i = 0; i < MostDraws && best < distance * distance; i++)
        {
            var place = draw();
            var free = stones.Count == 0 ? float.PositiveInfinity
                : stones.Min(stone => Utils.DistancePerspectiveSqr(stone.Transform.Position.ToVector2(), place));
            if (free > best) (farthest, best) = (place, free);
        }
        return farthest.ToVector3();
    }
}
