using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Bosses;

/// <summary>Old Grumble's figure, his bombs and his attacks, with their real templates.</summary>
public sealed class GrumbleBodyTests() : HeroTest("boulders")
{
    private readonly Damage blow = new() { minDamage = 100, maxDamage = 100, rangeType = RangeType.Area, areaDamageRange = 60 };

    [Fact]
    public void What_he_began_before_he_hid_never_comes_to_its_end()
    {
        var view = Grumble();
        var (blasts, hands) = (0, 0);
        view.BlastAttack(2, _ => blasts++);
        GameLoop.RunSeconds(1);
        view.StopCurrentAttack();
        HideAndShow(view);
        view.LeftHandStompAttack(1, () => hands++, null);
        GameLoop.RunSeconds(0.5);
        view.StopCurrentAttack();
        HideAndShow(view);
        GameLoop.RunSeconds(4);
        Assert.Equal((0, 0), (blasts, hands));

        view.BlastAttack(20, _ => blasts++);
        view.ChangeBlastRemainingChargingTime(1);
        view.ChangeBlastRemainingChargingTime(30);
        GameLoop.RunSeconds(2);
        Assert.Equal(1, blasts);
        Assert.Empty(complaints);
    }

    [Fact]
    public void He_strikes_when_his_hand_is_down_and_throws_from_below_too()
    {
        var view = Grumble();
        var heard = new List<string>();
        Assert.Throws<ArgumentException>(() => view.RightHandStompAttack(1, null!, null));
        Assert.False(view.IsPerformingAction());
        view.RightHandStompAttack(1, () => heard.Add("down"), () => heard.Add("charged"));
        GameLoop.RunSeconds(0.9);
        Assert.Empty(heard);
        GameLoop.RunSeconds(2.5);
        Assert.Equal(["charged", "down"], heard);
        Assert.False(view.IsPerformingAction());

        var (up, below) = (Vector3.Zero, Vector3.Zero);
        view.FireBomb(start => up = start);
        GameLoop.RunSeconds(2);
        view.Hide();
        Assert.False(view.IsVisible());
        GameLoop.RunSeconds(2.5);
        view.FireBomb(start => below = start);
        GameLoop.RunSeconds(2);
        Assert.InRange(up.Y, place.Y - 15, place.Y + 15); // on the ground below his chimney
        Assert.InRange(below.Z, 20, up.Z / 2);
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_plain_figure_answers_too()
    {
        var view = Grumble("developer/bosses/grumble/plain_view");
        var heard = new List<string>();
        view.FireBomb(_ => heard.Add("bomb"));
        GameLoop.RunSeconds(2);
        view.LeftHandStompAttack(1, () => heard.Add("hand"), null);
        GameLoop.RunSeconds(2);
        view.BlastAttack(0.5f, _ => heard.Add("blast"));
        GameLoop.RunSeconds(3);
        view.HideAndDeactivate();
        GameLoop.RunSeconds(2);
        Assert.Equal(["bomb", "hand", "blast"], heard);
        Assert.False(view.IsVisible() || view.IsPerformingAction());
        Assert.Empty(complaints);
    }

    [Fact]
    public void His_bomb_is_announced_hurts_and_poisons()
    {
        var man = Man(Vector2.Zero);
        var (taken, blows) = (0f, 0);
        man.EventDamageReceived.Add((_, hit) => (taken, blows) = (taken + hit.damage, blows + 1));
        Throw();
        GameLoop.RunSeconds(0.5);
        Assert.Single(Warnings());
        GameLoop.RunSeconds(0.6);
        Assert.InRange(taken, 100, 110);
        GameLoop.RunSeconds(2);
        Assert.True(blows > 10);
        Assert.Empty(Warnings());
        GameLoop.RunSeconds(3);
        var after = blows;
        GameLoop.RunSeconds(1);
        Assert.Equal(after, blows);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_bomb_that_is_taken_out_of_the_air_takes_its_warning_along()
    {
        var bomb = Throw();
        GameLoop.RunSeconds(0.5);
        PoolManager.ReturnToPoolOrDestroy(bomb);
        GameLoop.RunSeconds(0.5);
        Assert.Empty(Warnings());
    }

    [Fact]
    public void A_stomp_from_the_pool_strikes_no_weaker_and_goes_back_with_its_crater()
    {
        var man = Man(Vector2.Zero);
        var taken = new List<float>();
        man.EventDamageReceived.Add((_, hit) => taken.Add(hit.damage));
        var first = Stomp(FellwrightBossDecalDamage.Medium);
        GameLoop.RunSeconds(2.7);
        Assert.True(first.ActiveInScene);
        GameLoop.RunSeconds(0.5);
        Assert.False(first.ActiveInScene);
        Assert.Same(first, Stomp(FellwrightBossDecalDamage.Medium));
        GameLoop.RunSeconds(0.5);
        Assert.Equal([50, 50], taken);
        Assert.Empty(complaints);
    }

    private static List<ProjectileWarningDecal> Warnings() => All<ProjectileWarningDecal>().FindAll(static warning => warning.Object.ActiveInScene);

    private static void HideAndShow(FellwrightBossModelView view)
    {
        view.Hide();
        GameLoop.RunSeconds(2.5);
        view.Show();
        Assert.False(view.IsVisible());
        GameLoop.RunSeconds(3);
        Assert.True(view.IsVisible());
    }

    private FellwrightBossModelView Grumble(string template = "bosses/grumble/view")
    {
        var view = Assets.LoadTemplate(template)!.Instantiate();
        view.Transform.Place(place.ToVector3());
        GameLoop.Run(2);
        var grumble = view.Get<FellwrightBossModelView>()!;
        grumble.Show();
        GameLoop.RunSeconds(3);
        return grumble;
    }

    private HealthBehaviour Man(Vector2 from)
    {
        var man = PoolManager.Spawn(Assets.LoadTemplate("developer/range/man")!)!;
        man.Transform.Place((place + from).ToVector3());
        GameLoop.Run(2);
        return man.Get<HealthBehaviour>()!;
    }

    private SceneObject Throw()
    {
        var bomb = PoolManager.Spawn(Assets.LoadTemplate("bosses/grumble/bomb")!)!;
        var target = place.ToVector3();
        bomb.Get<ParabolaBehaviour>()!.t1 = 1;
        bomb.Get<FellwrightBossBombScript>()!.Fire(null, target + new Vector3(200, 0, 100), target, blow, [Players.PLAYER_0]);
        return bomb;
    }

    private SceneObject Stomp(FellwrightBossDecalDamage level)
    {
        var stomp = PoolManager.Spawn(Assets.LoadTemplate("bosses/grumble/stomp")!)!;
        var attack = stomp.Get<FellwrightBossStompAttack>()!;
        attack.Configure(blow, [Players.PLAYER_0], [1, 0.5f, 0.25f]);
        attack.Attack(place.ToVector3(), 0.1f, level);
        return stomp;
    }
}
