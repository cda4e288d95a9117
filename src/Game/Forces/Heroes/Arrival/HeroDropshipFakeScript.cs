using Quellmarch.Effects;

namespace Quellmarch.Heroes;

/// <summary>The flame of a dropship that is only scenery. When the ship goes, the flame burns a moment longer.</summary>
public sealed class HeroDropshipFakeScript : Component, Poolable
{
    private const float Seconds = 0.4f;

    public ParticleSpawnerBehaviour particleSpawner = null!;

    public void OnPooled() => Work.Cancel(Object);

    protected override void OnStart()
    {
        particleSpawner.Enabled = true;
        Work.Call(Object, Seconds, () => particleSpawner.Enabled = false);
    }
}
