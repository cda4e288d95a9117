using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sound;

namespace Quellmarch.Game.Tests.Presentation.Audio;

public sealed class AttenuationTests : AudioTest
{
    private sealed class Screen : CameraRectProvider
    {
        public Rect GetRect() => new(100, 100, 200, 100);
    }

    [Theory]
    [InlineData(200, 150, 0)]
    [InlineData(350, 150, 0.5f)]   // halfway to the edge of the larger rectangle
    [InlineData(350, 212.5f, 0.75f)]
    [InlineData(390, 190, 0.9f)]
    [InlineData(399, 249, 1)] // both directions add up
    [InlineData(500, 150, 1)]
    public void The_place_of_a_sound_counts_more_and_more_outside_the_screen(float x, float y, float blend) =>
        Assert.Equal(blend, new CameraSpatialBlendAttenuation(new Screen(), 2).GetSpatialBlend(new Vector2(x, y)), 3);

    [Fact]
    public void The_battle_is_heard_from_the_camera_and_quieter_from_far_away()
    {
        var camera = new SceneObject("WorldCamera").Add<Camera>();
        camera.Transform.Position = new Vector3(5000, 0, 0);
        camera.Object.Add<CameraAttenuationSystem>();
        SoundMixer.PlayAt("hum", new Vector2(5010, 0));
        SoundMixer.PlayAt("hum", Vector2.Zero);
        GameLoop.Run(2);
        Assert.Equal([0, 1], SoundMixer.Playing.Select(voice => voice.SpatialBlend));
    }

    [Fact]
    public void A_far_camera_turns_the_battle_down_until_it_goes()
    {
        var camera = new SceneObject("WorldCamera").Add<Camera>();
        var attenuation = camera.Object.Add<CameraZoomAttenuation>();
        attenuation.mixer = new AudioMixer { parameters = [new AudioMixerParameter { name = "Battle", bus = "weapon" }] };
        attenuation.attenuationParameters = ["Battle"];
        var weapons = SoundMixer.Bus("weapon");

        camera.Zoom = 0.7f; // some battles begin there
        GameLoop.Run(1);
        Assert.Equal(30, weapons.Attenuation, 3);
        camera.Zoom = 0.85f;
        GameLoop.Run(1);
        Assert.Equal(15, weapons.Attenuation, 3);
        camera.Zoom = 0.855f;
        GameLoop.Run(1);
        Assert.Equal(15, weapons.Attenuation, 3);
        camera.Object.DestroyNow();
        Assert.Equal(0, weapons.Attenuation);
    }
}
