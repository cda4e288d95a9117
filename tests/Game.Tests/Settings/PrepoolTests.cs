namespace Quellmarch.Game.Tests.Settings;

public sealed class PrepoolTests : IDisposable
{
    private readonly Template shot = Poolable("shot"), spark = Poolable("spark"), never = Poolable("never");
    private readonly PoolSceneConfiguration stage;

    public PrepoolTests()
    {
        GameLoop.Reset();
        stage = new PoolSceneConfiguration
        {
            configurations = [List((shot, 10), (spark, 0), (never, 2)), List((never, -2), (Poolable("shot"), 5), (spark, 3))],
        };
    }

    public void Dispose() => PrepoolScript.prePoolActive = true;

    [Fact]
    public void Lists_are_added_up_by_name_and_fill_the_pools()
    {
        Assert.Equal("shot 15, spark 3, never 0", string.Join(", ", stage.GetMergedConfigurations().Select(pool => $"{pool.Key} {pool.Value.count}")));
        Enter(stage);
        Assert.Equal(["shot 15", "spark 3"], Pools());
        Assert.Equal(10, stage.configurations[0].prepoolDataList[0].count);

        PoolManager.Spawn(shot);
        stage.ConfigurePool();
        Assert.Equal(["shot 15", "spark 3"], Pools());
    }

    [Fact]
    public void Without_a_list_or_switched_off_nothing_is_made_ahead()
    {
        Enter(null);
        PrepoolScript.prePoolActive = false;
        Enter(stage);
        Assert.Empty(Pools());
    }

    /// <summary>The same as a stage's scene.</summary>
    private static void Enter(PoolSceneConfiguration? pools) => Template.Build("Pools", o => o.Add<PrepoolScript>().poolData = pools).Instantiate();

    private static IEnumerable<string> Pools() =>
        PoolManager.GetAllPools().Cast<GameObjectPool>().Select(pool => $"{pool.Template.Name} {pool.PooledObjectsCount()}");

    private static Template Poolable(string name) => Template.Build(name, o => o.Add<PoolableBehaviour>());

    private static PrepoolAsset List(params (Template Template, int Count)[] pools) =>
        new() { prepoolDataList = [.. pools.Select(pool => new PoolConfigurationData { template = pool.Template, count = pool.Count })] };
}
