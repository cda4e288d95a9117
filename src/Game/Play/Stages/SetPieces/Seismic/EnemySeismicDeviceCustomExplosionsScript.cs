using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>Only makes sounds: six blasts each time it is switched on.</summary>
public sealed class EnemySeismicDeviceCustomExplosionsScript : Component
{
    private static readonly float[] blasts = [1.1f, 1.2f, 1.4f, 1.7f, 3.9f, 4.1f]; // seconds

    [NameOf("sound")] public string explosionSound = "";

    private IAudiable sound = null!;

    protected override void OnCreate() => sound = new AudioHandlerSoundGroup(explosionSound);

    protected override void OnEnable()
    {
        foreach (var blast in blasts) Work.Call(this, blast, sound.Play, Transform);
    }
}
