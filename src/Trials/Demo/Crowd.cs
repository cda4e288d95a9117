using Quellmarch.Engine.Ground;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Figures that move as a group. When one of them bursts, a new one of the same kind comes in from the side and takes its place.</summary>
internal sealed class Crowd : Component, PoolableObjectObserver
{
    /// <summary>The templates of the figures, used in turn.</summary>
    public List<Template> kinds = [];

    public int count = 30;

    /// <summary>The area where they start, and where they scatter.</summary>
    public Rect area;

    /// <summary>Where new figures come in.</summary>
    public Vector2 entrance;

    // Seconds until the first new figure comes, and from one to the next.
    public float secondsToReplace = 2;
    public float secondsBetween = 0.3f;

    private readonly List<Walker> walkers = [];
    private readonly List<Walker> waiting = [];
    private readonly List<Vector2> freePlaces = [];

    public IReadOnlyList<Walker> Walkers => walkers;

    public void Gather(Vector2 place) => Send(Formation.Around(place, count));

    public void Scatter() => Send(Enumerable.Range(0, count).Select(_ => AnyPlace()));

    public void BurstAll()
    {
        foreach (var walker in walkers) walker.Get<Bursting>()!.Burst();
    }

    void PoolableObjectObserver.OnObjectPooled(SceneObject pooled)
    {
        var walker = pooled.Get<Walker>()!;
        walkers.Remove(walker);
        Work.Call(this, secondsToReplace + freePlaces.Count * secondsBetween, Replace, pooled.Get<PoolableBehaviour>()!.SourceTemplate!);
        freePlaces.Add(walker.Destination);
    }

    protected override void OnStart()
    {
        for (var i = 0; i < count; i++) Add(kinds[i % kinds.Count], AnyPlace());
        Gather(area.Center);
    }

    // Unused figures and sparks are removed with the scene.
    protected override void OnDestroy() => PoolManager.Clear();

    /// <summary>
    /// Each place goes to the nearest figure that doesn't have one yet. The remaining places are for figures that are still to come.
    /// </summary>
    private void Send(IEnumerable<Vector2> places)
    {
        waiting.Clear();
        waiting.AddRange(walkers);
        freePlaces.Clear();
        foreach (var place in places)
        {
            var nearest = waiting.MinBy(walker => Vector2.DistanceSquared(walker.Place, place));
            if (nearest == null)
            {
                freePlaces.Add(place);
                continue;
            }
            nearest.GoTo(place);
            waiting.Remove(nearest);
        }
    }

    private void Replace(Template kind)
    {
        Add(kind, entrance).GoTo(freePlaces[^1]);
        freePlaces.RemoveAt(freePlaces.Count - 1);
    }

    private Walker Add(Template kind, Vector2 place)
    {
        var figure = PoolManager.Spawn(kind)!;
        figure.Transform.Place(new Vector3(place, 0));
        PoolableObjectHelper.Register(figure, this);
        var walker = figure.Get<Walker>()!;
        walkers.Add(walker);
        return walker;
    }

    private Vector2 AnyPlace()
    {
        while (true)
        {
            var place = new Vector2(Rng.Range(area.X, area.Right), Rng.Range(area.Y, area.Top));
            if (SceneGround.Current.Contains(place, AreaMask.Walkable)) return place;
        }
    }
}
