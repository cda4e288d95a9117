using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Bosses;

/// <summary>The walking tower with her real template, brought in and controlled as the player does it.</summary>
public sealed class RaroziraFigureTests : HeroTest
{
    private readonly RaroziraSquadBehaviour squad;
    private readonly HealthBehaviour tower;
    private readonly Transform gun;

    public RaroziraFigureTests() : base("rarozira")
    {
        squad = (RaroziraSquadBehaviour)player.SpawnSquad(place, Assets.LoadTemplate("squads/RaroziraPowerTowerSquad")!, place,
            doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        GameLoop.RunSeconds(0.5);
        tower = squad.GetHeroUnit()!.Get<HealthBehaviour>()!;
        gun = tower.Object.Child("Gun")!.Transform;
    }

    [Fact]
    public void Her_gun_bobs_with_her_steps_looks_ahead_and_rests_when_she_stands()
    {
        var heights = new HashSet<float>();
        var from = tower.Transform.Position.X;
        squad.MoveFormation(place - new Vector2(150, 0), showFeedback: false);
        for (var i = 0; i < 60; i++)
        {
            GameLoop.RunSeconds(1 / 30.0);
            heights.Add(gun.LocalPosition.Y);
        }
        Assert.Equal([-2, 0, 2], heights.Order());
        Assert.True(tower.Transform.Position.X < from - 40);
        Assert.True(tower.Get<RotationTrackingBehaviour>()!.GetLookingDirection().X < -.9f);

        GameLoop.RunSeconds(5);
        Assert.False(tower.Get<NavMovementBehaviour>()!.IsMoving());
        Assert.Equal(0, gun.LocalPosition.Y);
        Assert.Empty(complaints);
    }

    [Fact]
    public void While_she_has_a_target_her_gun_stays_on_it()
    {
        var enemy = Enemy(new Vector2(120, 0), "raad/ion_trooper");
        var shots = 0;
        enemy.EventDamageReceived.Add((_, _) => shots++);
        GameLoop.RunSeconds(3);
        Assert.InRange(shots, 10, 15); // five per second, once the gun has turned
        squad.MoveFormation(place - new Vector2(60, 0), showFeedback: false);
        GameLoop.RunSeconds(0.4);
        Assert.True(tower.Get<RotationTrackingBehaviour>()!.GetLookingDirection().X > .9f);
    }

    [Fact]
    public void She_fades_into_a_portal_where_nobody_can_hit_her_and_is_back_immediately()
    {
        var figure = tower.Get<RaadBossRaroziraScript>()!;
        var (targetable, legs) = (tower.Get<TargetableBehaviour>()!, tower.Object.Child("Model")!.Get<Sprite>()!);
        figure.FadeOut(0.5f);
        Assert.False(targetable.Enabled);
        GameLoop.RunSeconds(0.25);
        Assert.InRange(legs.Alpha, .3f, .7f);
        figure.SetVisible(); // the rest of the fade is forgotten
        GameLoop.RunSeconds(0.5);
        Assert.Equal((true, 1f, 1f), (targetable.Enabled, legs.Alpha, gun.Object.Get<Sprite>()!.Alpha));
        figure.FadeOut(0.5f);
        GameLoop.RunSeconds(0.6);
        Assert.Equal((0f, 0f), (legs.Alpha, gun.Object.Get<Sprite>()!.Alpha));
    }

    [Fact]
    public void Shot_down_she_lies_there_without_her_gun()
    {
        Hit(tower, 1_000_000, Enemy(new Vector2(300, 0), "raad/ion_trooper"));
        GameLoop.RunSeconds(6);
        Assert.False(tower.IsAlive());
        Assert.False(gun.Object.ActiveSelf);
        Assert.Equal("hero_special_rarozira_death", tower.Object.Child("Model")!.Get<SpriteAnimator>()!.CurrentClip!.Name);
        Assert.Equal(1, tower.Object.Child("Model")!.Get<Sprite>()!.Alpha);
        Assert.Empty(complaints);
    }
}
