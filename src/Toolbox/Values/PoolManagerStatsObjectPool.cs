namespace Quellmarch.Toolbox;

/// <summary>Tells a recorder which of its copies are new.</summary>
public sealed class PoolManagerStatsObjectPool : GameObjectPool
{
    private readonly PoolManagerStats stats;

    public PoolManagerStatsObjectPool(PoolManagerStats stats, Template template, int count) : base(template, 0)
    {
        this.stats = stats;
        Grow(count); // they can't be reported any earlier
    }

    protected override SceneObject? GetFromPool()
    {
        var pooled = base.GetFromPool();
        stats.MarkEntityAsInstantiated(Template.Name, false);
        return pooled;
    }

    protected override PoolableBehaviour CreateNew()
    {
        var created = base.CreateNew();
        stats.MarkEntityAsInstantiated(Template.Name, true);
        return created;
    }
}
