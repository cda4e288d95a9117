using Quellmarch.Engine.Drawing;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>The clock at a gate through which enemies will come.</summary>
public sealed class AssaultWarningTests : SceneTest
{
    [Fact]
    public void A_clock_counts_the_last_seconds_before_each_raid_unless_its_nest_is_gone()
    {
        Play("outpost");
        GameLoop.RunSeconds(40);
        Assert.False(IsSeen());
        GameLoop.RunSeconds(25);
        Assert.True(IsSeen());
        GameLoop.RunSeconds(15); // the raid has begun
        Assert.False(IsSeen());
        GameLoop.RunSeconds(60);
        Assert.True(IsSeen());
        SceneObject.Find("Nest")!.Get<HealthBehaviour>()!.Kill();
        GameLoop.Run(5);
        Assert.False(IsSeen());
    }

    [Fact]
    public void After_the_defeat_no_clock_runs()
    {
        Play("outpost");
        GameLoop.RunSeconds(65);
        Assert.True(IsSeen());
        GenericLogic.Defeat(Vector2.Zero, 1, 600);
        GameLoop.RunSeconds(0.1);
        Assert.False(IsSeen());
    }

    [Fact]
    public void The_clock_is_beside_a_button_that_would_cover_it()
    {
        Play("outpost");
        GameLoop.RunSeconds(65);
        Assert.True(IsSeen());
        var (clock, camera) = (SceneObject.Find("Next raid")!.Transform, UniqueGameObjects.GetWorldCamera()!);
        var (home, button) = (clock.Position.ToVector2(), UniqueGameObjects.GetGameCanvas()!.Child("HudInapps/Model/Dropgun")!.Transform.Position.ToVector2());
        LookSoThatItIsAt(button);
        Assert.InRange(Vector2.Distance(camera.WorldToScreen(clock.Position.ToVector2()), button), 60, 120);
        LookSoThatItIsAt(new Vector2(Screen.Width, Screen.Height) / 2);
        Assert.True(Vector2.Distance(home, clock.Position.ToVector2()) < 1);

        void LookSoThatItIsAt(Vector2 place)
        {
            var view = camera.Transform;
            view.Place(new Vector3(view.Position.ToVector2() + home - camera.ScreenToWorld(place), view.Position.Z));
            GameLoop.Run(2);
        }
    }

    private static bool IsSeen() => SceneObject.Find("Next raid")!.Child("Clock")!.ActiveSelf;
}
