using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>Shows how a building collapses, and how its remains are rebuilt.</summary>
public sealed class PeripheralStructureRemainsModel : Component
{
    private const float GlowTime = 0.4f;
    private const float BurstDelay = 0.5f;

    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string ruinsClipName = "", collapseClipName = "";

    /// <summary>Shines over the remains.</summary>
    public Sprite spriteHeal = null!;

    /// <summary>If it is empty, rebuilding has no visible effect.</summary>
    [NameOf("sprite")] public string healSpriteName = "";
    [NameOf("sound")] public string soundName = "";
    public Vector3 spawnExplosionParticleOffset;
    public ProjectileParticleConfiguration spawnExplosionParticleConfiguration = new();

    private readonly Action burst;
    private IAudiable sound = null!;

    public PeripheralStructureRemainsModel() => burst = Burst;

    /// <summary>For a building that has just been destroyed.</summary>
    public void Collapse() => animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(collapseClipName), 0);

    public void StartReviving()
    {
        sound.Play(Transform);
        if (healSpriteName.Length == 0) return;
        spriteHeal.SetSprite(SpriteCache.Instance.GetSprite(healSpriteName));
        spriteHeal.Object.SetActive(true);
        Tween.Alpha(spriteHeal.Object, 1, GlowTime).From(0);
        Work.Call(this, BurstDelay, burst);
    }

    protected override void OnCreate() => sound = new AudioHandlerSoundGroup(soundName);

    protected override void OnEnable()
    {
        animator.Play(SpriteCache.Instance.GetAnimation(ruinsClipName));
        spriteHeal.Object.SetActive(false);
    }

    private void Burst()
    {
        var particle = ParticleSystem.Instance.Spawn(
            Object, Transform.Position with { Z = 0 } + spawnExplosionParticleOffset, Vector3.Zero, spawnExplosionParticleConfiguration, 1);
        if (particle != null) particle.Object.Layer = Object.Layer;
    }
}
