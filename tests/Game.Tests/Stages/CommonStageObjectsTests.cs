namespace Quellmarch.Game.Tests.Stages;

public sealed class CommonStageObjectsTests : IDisposable
{
    public CommonStageObjectsTests() => GameLoop.Reset();

    public void Dispose() => GameLoop.Reset();

    [Theory]
    [InlineData(95, 0, true)]
    [InlineData(110, 0, false)]
    [InlineData(0, 80, false)] // vertical distances count for more
    [InlineData(310, 0, true)] // in the other circle
    public void The_region_sees_one_object_in_all_its_circles(float x, float y, bool isSeen)
    {
        var region = new SceneObject("Region").Add<AmbassadressRegionTriggerScript>();
        var extra = new SceneObject("Extra").Add<RangeAreaConfigurationScript>();
        extra.Transform.Position = new Vector3(300, 0, 0);
        (region.range, extra.range, region.extraRanges) = (100, 20, [extra]);
        var raised = 0;
        var stageEvent = new SceneObject("Event").Add<TriggerEvent>();
        stageEvent.AddTrigger(region);
        void Count(TriggerEvent of, Trigger? cause, TriggerResult result) => raised++;
        TriggerLogicDebug.Raised.Add(Count);
        region.TriggerUpdate();
        Assert.Equal(0, raised);
        region.targetObject = new SceneObject("Guest");
        region.targetObject.Transform.Position = new Vector3(x, y, 0);
        region.TriggerUpdate();
        TriggerLogicDebug.Raised.Remove(Count);
        Assert.Equal(isSeen, raised > 0);
        Assert.Equal(region.targetObject, region.GetActivatorObject());
    }

    [Fact]
    public void Triggers_are_switched_together()
    {
        var objects = new CommonGameLogicObjects();
        objects.SetSpawnersEnabled(false);
        objects.SetTriggersEnabled(false);
        var parent = new SceneObject("Triggers");
        objects.CollectTriggers(parent);
        objects.SetTriggersEnabled(false);
        Assert.False(parent.ActiveSelf);
    }
}
