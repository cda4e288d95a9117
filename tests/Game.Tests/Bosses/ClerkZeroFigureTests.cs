using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Bosses;

/// <summary>Clerk Zero's body, eye and hatch, and his charging station, with their real templates.</summary>
public sealed class ClerkZeroFigureTests() : HeroTest("boulders")
{
    [Fact]
    public void Shell_and_core_are_gone_even_if_the_next_move_comes_early()
    {
        var clerk = Clerk();
        var parts = clerk.exoskeletonData;
        clerk.DestroyArmor();
        GameLoop.RunSeconds(0.5);
        Assert.True(clerk.GetEyeModel().IsDestroyingArmor());
        Assert.Equal(255, parts.FindPart("clerk_zero_shell_0")!.color.A);
        clerk.Spawn(); // his staff can't wait
        Assert.Equal(0, parts.FindPart("clerk_zero_shell_0")!.color.A);
        Assert.Equal(255, parts.FindPart("clerk_zero_collar")!.color.A);

        clerk.DestroyCore();
        GameLoop.RunSeconds(1);
        Assert.True(clerk.spawnerModel.ActiveInScene);
        Assert.True(WaitFor(3, () => !clerk.GetEyeModel().IsDestroyingCoreArmor()));
        Assert.Equal(0, parts.FindPart("clerk_zero_collar")!.color.A);
        Assert.Equal((false, true), (clerk.spawnerModel.ActiveInScene, clerk.laserRenderer.Visible));
        Assert.Empty(complaints);
    }

    [Fact]
    public void He_lands_takes_off_and_falls_from_wherever_he_is()
    {
        var clerk = Clerk();
        clerk.Land();
        GameLoop.RunSeconds(1);
        clerk.Land(); // continues with it
        Assert.True(clerk.IsInAir());
        Assert.True(WaitFor(1.8f, clerk.IsLanded));
        clerk.TakeOff();
        GameLoop.RunSeconds(1);
        clerk.Death();
        Assert.True(clerk.IsDying());
        GameLoop.RunSeconds(4);
        Assert.Equal((true, false, false), (clerk.IsLanded(), clerk.laserRenderer.Visible, clerk.eyeRenderer.Visible));
        Assert.Equal(clerk.fallenPosition.Y, clerk.body.Transform.LocalPosition.Y, 0.1f);
        Assert.True(WaitFor(5, () => !clerk.IsDying()));
        Assert.Empty(complaints);
    }

    [Fact]
    public void He_keeps_his_place_among_the_pictures_wherever_he_hangs()
    {
        var clerk = Clerk();
        GameLoop.Run(2);
        var depth = clerk.Transform.Position.Z;
        var carrier = new SceneObject("boss");
        carrier.Transform.Place(new(place, 3000));
        clerk.Transform.SetParent(carrier.Transform);
        GameLoop.Run(2);
        Assert.Equal(depth, clerk.Transform.Position.Z);
    }

    [Fact]
    public void The_eye_taunts_until_it_gets_another_mood()
    {
        var eye = Clerk().GetInChildren<EnemyPeripheralBossEyeExoSkeletonModel>()!;
        eye.TauntRandomLoop();
        for (var i = 0; i < 10; i++)
        {
            Assert.Contains(eye.exoSkeletonAnimator.AnimationName, eye.tauntsAnimationIds);
            GameLoop.RunSeconds(1);
        }
        eye.Taunt();
        GameLoop.RunSeconds(3);
        Assert.Contains(eye.exoSkeletonAnimator.AnimationName, eye.idleAnimationIds);
        GameLoop.RunSeconds(10);
        Assert.Contains(eye.exoSkeletonAnimator.AnimationName, eye.idleAnimationIds);
    }

    [Fact]
    public void The_hatch_says_once_when_it_is_open()
    {
        var hatch = Clerk().GetInChildren<EnemyPeripheralBossExoSkeletonSpawnerModel>()!;
        var opened = 0;
        hatch.Spawn(() => opened++);
        GameLoop.RunSeconds(0.5);
        Assert.Equal((true, 0), (hatch.IsSpawning(), opened));
        GameLoop.RunSeconds(3);
        Assert.Equal((false, 1), (hatch.IsSpawning(), opened));
        Assert.InRange(hatch.GetSpawnPosition().Z, 40, 80);
        Assert.Equal(place, hatch.GetSpawnPosition().ToVector2());
    }

    [Theory]
    [InlineData(16)]
    [InlineData(5)]
    public void The_station_lets_go_of_him_when_his_time_is_over(float seconds)
    {
        var station = Assets.LoadTemplate("bosses/clerk_zero/station")!.Instantiate().Get<PeripheralBossChargingStation>()!;
        GameLoop.Run(2);
        for (var turn = 0; turn < 2; turn++)
        {
            var (began, liftOffs) = (Time.Now, 0);
            station.Charge(seconds, () => liftOffs++);
            Assert.True(WaitFor(seconds + 1, () => !station.IsCharging));
            Assert.InRange(Time.Now - began, seconds - 0.15, seconds + 0.15);
            Assert.Equal(1, liftOffs);
            GameLoop.RunSeconds(1);
        }
        Assert.Empty(complaints);
    }

    private EnemyPeripheralBossExoSkeletonModel Clerk()
    {
        var clerk = Assets.LoadTemplate("bosses/clerk_zero/figure")!.Instantiate().Get<EnemyPeripheralBossExoSkeletonModel>()!;
        clerk.SetPosition(place);
        GameLoop.Run(2);
        return clerk;
    }
}
