using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class OldAlphaLairTests : SceneTest
{
    [Fact]
    public void No_flag_marks_a_bone_that_cannot_be_hit_yet()
    {
        Play("Stage18");
        GameLoop.RunSeconds(2);
        foreach (var leg in (string[])["targetableBoneState1", "targetableBoneState2"])
        {
            SceneObject.Find(leg)!.Get<HealthBehaviour>()!.Kill();
            GameLoop.RunSeconds(4);
        }
        var goal = ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission().GetCurrentObjective();
        var (neck, flags) = (SceneObject.Find("targetableBoneState3")!.Get<TargetableBehaviour>()!, new List<ObjectiveIndicatorScript>());
        Assert.True(WaitFor(10, () =>
        {
            SceneObject.FindAll(flags);
            return flags.Exists(flag => flag.IsShowing && flag.Marks(neck) && flag.IsFor(goal)); // a click on the goal's banner leads there
        }));
        Assert.True(neck.IsTargetable());
    }

    [Fact]
    public void He_is_beyond_harm_while_he_howls_and_returns_twice_to_call_his_pack()
    {
        Play("Stage18");
        GameLoop.RunSeconds(1);
        var mission = ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission();
        mission.MarkObjectiveDone(0);
        var lair = GameObjectExtensions.Find<OldAlphaLair>("Old alpha's lair")!;
        var mouth = lair.Transform.Position.ToVector2();
        lair.Come();
        GameLoop.RunSeconds(lair.entrance - 1);
        var alpha = SceneObject.Find("Old alpha")!.Get<TargetableBehaviour>()!;
        alpha.health!.doDamage(new DamageData { damage = 5000 });
        Assert.True(alpha.health.IsFull() && !alpha.IsTargetable());
        Assert.False(alpha.CanBeInstakilled);
        GameLoop.RunSeconds(4);
        Assert.True(alpha.IsTargetable());
        Assert.True(Vector2.Distance(alpha.GetPosition(), mouth) > 60, "He comes out");

        foreach (var health in new[] { 0.5f, 0.3f })
        {
            alpha.health.SetFactor(health);
            GameLoop.RunSeconds(6);
            Assert.True(Vector2.Distance(alpha.GetPosition(), mouth) < 60 && !alpha.IsTargetable());
            var enemies = UniqueGameObjects.GetWorld()!.GetPlayerUnits(alpha.playerName);
            Assert.True(enemies.Count(unit => Vector2.Distance(unit.GetPosition(), mouth) < 400) > 4, "His pack is there");
            GameLoop.RunSeconds(lair.longestRest);
            Assert.True(alpha.IsTargetable());
        }
        alpha.health.Kill();
        GameLoop.RunSeconds(2);
        Assert.Equal(2, mission.GetCurrentObjectiveIndex());
        var hud = UniqueGameObjects.GetGameHud()!;
        hud.Hide(animate: false);
        hud.Show();
        GameLoop.RunSeconds(1);
        Assert.Equal(0, BossFightView.All.Length); // his panel doesn't come back
        GameLoop.RunSeconds(1);
        var gun = Assets.LoadTemplate("structures/dropgun")!.Instantiate();
        gun.Transform.Place(new Vector3(1085, 560, 0));
        GameLoop.RunSeconds(1);
        Assert.False(TriggerLogic.Current!.InCinematicMode); // nobody has entered his cave yet
        Assert.Empty(complaints);
    }
}
