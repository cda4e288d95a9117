namespace Quellmarch.Developer;

/// <summary>A place for something that can be destroyed. After a while, it is rebuilt.</summary>
internal sealed class TrialPlot : Component
{
    public Template piece = null!;
    public Accumulator pause = new() { total = 3 };

    private PoolableGameObjectStructReference standing;

    protected override void OnStart() => Build();

    protected override void OnPhysicsStep()
    {
        if (standing.Reference is { } there && there.ActiveSelf) return;
        pause.Increase(Time.Delta);
        if (pause.IsFull()) Build();
    }

    private void Build()
    {
        pause.Deplete();
        var o = PoolManager.Spawn(piece);
        if (o != null) o.Transform.Place(Transform.Position);
        standing.Reference = o;
    }
}
