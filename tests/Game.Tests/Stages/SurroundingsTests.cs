using Quellmarch.Engine.Sound;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class SurroundingsTests : SceneTest
{
    [Theory]
    [InlineData("Stage5", "LavaAmbienceSound")]
    [InlineData("Stage13", "MachineHallAmbienceSound")]
    [InlineData("Stage16", "WindAmbienceSound")]
    public void A_place_is_heard(string stage, string sound)
    {
        Play(stage);
        Assert.True(WaitFor(60, () => SoundMixer.Playing.Any(voice => voice.Group!.Name == sound)));
    }

    [Fact]
    public void Soldiers_fall_softly()
    {
        Play("Stage3");
        GameLoop.Run(2);
        Assert.Same(SpriteCache.Instance.GetAnimation("army_marine_soft_death"), SpriteCache.Instance.GetAnimation("army_marine_death"));
    }

    [Fact]
    public void No_smoke_betrays_who_is_in_the_fog()
    {
        Play("Stage3");
        GameLoop.RunSeconds(1);
        var smoke = new ProjectileParticleConfiguration { spriteName = "units_shadow_0001", fadeOutTime = 1 };
        bool IsSeenAt(Vector2 place) => VisiblityLayers.IsVisible(ParticleSystem.Instance.Spawn(null, place.ToVector3(), Vector3.UnitX, smoke, 1)!.Object);
        var soldier = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0)[0];
        Assert.True(IsSeenAt(soldier.GetPosition()));
        Assert.False(IsSeenAt(soldier.GetPosition() + new Vector2(900, 0)));
    }
}
