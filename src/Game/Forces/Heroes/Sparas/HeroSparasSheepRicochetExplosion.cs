using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

/// <summary>An image of the sheep that it leaves on its way. It stays there until it explodes.</summary>
public sealed class HeroSparasSheepRicochetExplosion : Component, Poolable
{
    public ParticleConfigurationAsset? explosionParticleAsset;
    public Vector3 explosionOffset;
    public Sprite sprite = null!;
    public float fadeoutDelay = 0.5f;
    public float fadeoutTime = 0.5f;
    [NameOf("sound")] public string hitSoundName = "";

    private IAudiable hitSound = null!;

    public void Explode()
    {
        if (explosionParticleAsset != null)
            ParticleSystem.Instance.Spawn(Object, sprite.Transform.Position with { Z = 0 } + explosionOffset, Vector3.UnitX, explosionParticleAsset);
        hitSound.Play(Transform);
        Tween.Alpha(sprite.Object, 0, fadeoutTime).Delay(fadeoutDelay).OnComplete(PoolManager.ReturnToPoolOrDestroy, Object);
    }

    public void OnPooled() => sprite.Alpha = 1;

    protected override void OnCreate() => hitSound = new AudioHandlerSoundGroup(hitSoundName);
}
