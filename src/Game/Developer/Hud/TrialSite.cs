using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Developer;

/// <summary>A place with a structure, or for one.</summary>
internal sealed class TrialSite : Component
{
    public Template[] structures = [];

    /// <summary>Its index is there from the beginning; -1 is none.</summary>
    public int first = -1;

    /// <summary>What shows that one can build here.</summary>
    public SceneObject? foundation;

    private SceneObject? standing;

    public bool IsBuilt => standing != null && standing.ActiveSelf;

    public void Build(int index)
    {
        standing = PoolManager.Spawn(structures[index]);
        if (standing != null) standing.Transform.Place(Transform.Position);
    }

    public void Repair()
    {
        if (IsBuilt) standing!.Get<HealthBehaviour>()!.SetToMax();
    }

    public void Sell()
    {
        if (IsBuilt) PoolManager.ReturnToPoolOrDestroy(standing!);
    }

    protected override void OnStart()
    {
        if (first >= 0) Build(first);
    }

    protected override void OnLateFrame()
    {
        if (foundation != null && foundation.ActiveSelf == IsBuilt) foundation.SetActive(!IsBuilt);
    }
}
