namespace Quellmarch.Developer;

/// <summary>Has a structure at its place, and replaces it some time after it has been destroyed.</summary>
internal sealed class Rebuilding : Component
{
    public Template structure = null!;

    /// <summary>Seconds.</summary>
    public float pause = 40;

    private readonly Accumulator next = new();
    private SceneObject? standing;

    protected override void OnStart()
    {
        next.total = pause;
        Build();
    }

    protected override void OnPhysicsStep()
    {
        if (standing != null && standing.ActiveSelf) return;
        next.Increase(Time.Delta);
        if (next.IsFull()) Build();
    }

    private void Build()
    {
        next.Deplete();
        standing = PoolManager.Spawn(structure);
        if (standing != null) standing.Transform.Place(Transform.Position);
    }
}
