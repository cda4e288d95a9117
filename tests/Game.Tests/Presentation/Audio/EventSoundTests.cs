namespace Quellmarch.Game.Tests.Presentation.Audio;

public sealed class EventSoundTests : AudioTest
{
    [Theory]
    [InlineData("walk", "step", true)]
    [InlineData("walk", "Step", false)]
    [InlineData("run", "step", false)]
    public void A_sound_belongs_to_one_event_of_one_clip(string clip, string text, bool plays) =>
        Assert.Equal(plays, new Sprite2dAnimationEventSoundsAsset { animationName = "walk", eventName = "step" }.IsFrame(clip, text));

    [Fact]
    public void Without_an_event_nothing_matches() =>
        Assert.False(new Sprite2dAnimationEventSoundsAsset { animationName = "walk" }.IsFrame("walk", ""));

    [Fact]
    public void Enemies_growl_at_most_twice_a_minute()
    {
        var zone = new SceneObject("PatrolZone").Add<EnemiesPatrolZoneBehaviour>();
        var ambience = new SceneObject("Ambience").Add<AmbienceSoundsPlayerScript>();
        ambience.ambienceGrowlSoundName = "hum";
        GameLoop.RunSeconds(29);
        zone.OnEnemiesSent();
        Assert.Equal("", Heard);
        GameLoop.RunSeconds(2);
        zone.OnEnemiesSent();
        GameLoop.RunSeconds(5);
        zone.OnEnemiesSent();
        Assert.Equal("hum", Heard);
        Assert.InRange(ambience.Transform.Position.X, -800, 799);
    }
}
