using Quellmarch.Engine;
using Quellmarch.Engine.Sound;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Presentation;

namespace Quellmarch.Game.Tests.Stages;

public sealed class SurroundingsTests : SceneTest
{
    [Theory]
    [InlineData("Stage5", "LavaAmbienceSound")]
    [InlineData("Stage13", "MachineHallAmbienceSound")]
    [InlineData("Stage16", "WindAmbienceSound")]
    public void A_place_is_heard_all_the_time(string stage, string sound)
    {
        Play(stage);
        GameLoop.RunSeconds(21);
        Assert.Single(SoundMixer.Playing, voice => voice.Group!.Name == sound);
    }

    [Fact]
    public void Soldiers_fall_softly()
    {
        Play("Stage3");
        GameLoop.Run(2);
        Assert.Same(SpriteCache.Instance.GetAnimation("army_marine_soft_death"), SpriteCache.Instance.GetAnimation("army_marine_death"));
    }
}
