namespace Quellmarch.Game.Tests.Combat;

public sealed class RotationTrackerTests
{
    [Theory]
    [InlineData(0, 90, 45)]
    [InlineData(170, -170, -170)] // the short way, through 180
    [InlineData(-170, 100, 145)]
    [InlineData(10, 5, 5)]
    public void It_turns_the_shorter_way_no_faster_than_it_can(float from, float to, float expected)
    {
        var gun = new RotationTracker { CurrentAngle = from };
        gun.Configure(new RotationTrackerConfig { rotationSpeed = 90 });
        gun.Update(to, 0.5f);
        Assert.Equal(expected, gun.CurrentAngle, 0.001f);
        Assert.Equal(expected is > 90 or < -90, gun.IsLookingLeft);
    }
}
