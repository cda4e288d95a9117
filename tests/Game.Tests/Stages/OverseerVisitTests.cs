using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class OverseerVisitTests : SceneTest
{
    /// <summary>He flees as often as he can, so the player has to find him again.</summary>
    [Fact]
    public void He_is_marked_and_seen_everywhere_and_his_bar_is_empty_when_he_leaves()
    {
        Play("Minigame15");
        GameLoop.RunSeconds(1);
        var mission = ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission();
        for (var goal = 0; goal < 2; goal++) mission.MarkObjectiveDone(goal);
        SceneObject.Find("Overseer visit")!.Get<OverseerVisit>()!.Come();
        GameLoop.RunSeconds(4);
        var overseer = SceneObject.Find("Overseer")!.Get<TargetableBehaviour>()!;
        var flags = new List<ObjectiveIndicatorScript>();
        SceneObject.FindAll(flags);
        Assert.Contains(flags, flag => flag.IsShowing && flag.Marks(overseer));

        overseer.Transform.Place(new Vector3(-590, -500, 0)); // nobody is there
        GameLoop.RunSeconds(1);
        Assert.True(VisiblityLayers.IsVisible(overseer.Object));
        overseer.health!.SetToMax();
        GameLoop.RunSeconds(3); // he may be taking off, which hides his bar for a moment
        Assert.True(overseer.Get<HealthBarOwnerScript>()!.HealthBar is { IsShown: true });
        overseer.health.SetFactor(0.856f);
        Assert.InRange(overseer.health.GetFactorToLose(), 0.03f, 0.05f);
        overseer.health.doDamage(new DamageData { damage = 5000 });
        Assert.True(mission.IsMissionCompleted());
        Assert.Empty(complaints);
    }
}
