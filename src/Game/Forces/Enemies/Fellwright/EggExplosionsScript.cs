using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// An egg that rumbles when it is hit, and bursts piece by piece during its last clip. The first clip to end is taken for the last one, so
/// all others have to loop.
/// </summary>
public sealed class EggExplosionsScript : Component
{
    /// <summary>Relative to the egg.</summary>
    public List<Vector2> explosionPositions = [];

    public SpriteAnimator animator = null!;
    public ProjectileParticleConfiguration projectileParticleConfig = new();

    /// <summary>The picture of its remains.</summary>
    [NameOf("clip")] public string deadName = "larva_egg_dead";

    [NameOf("sound")] public string soundName = "FellwrightLarvaTauntSound", eggsplosionSoundName = "EggExplosionSound", cryEndSoundName = "LarvaEndSound2";

    public HealthBehaviour health = null!;
    public StructureAnimationDeathHandlerBehaviour structureDeath = null!;

    private int index;
    private Clip deadAnimation = null!;
    private IAudiable sound = null!, eggsplosionSound = null!, cryEndSound = null!;

    protected override void OnStart()
    {
        animator.FrameEvent.Add(EventTriggered);
        animator.Completed.Add(EventEndAnim);
        deadAnimation = SpriteCache.Instance.GetAnimation(deadName);
        sound = new AudioHandlerSoundGroup(soundName);
        eggsplosionSound = new AudioHandlerSoundGroup(eggsplosionSoundName);
        cryEndSound = new AudioHandlerSoundGroup(cryEndSoundName);
        health.EventDamageReceived.Add(Health_EventDamageReceived);
        structureDeath.IgnoreInsideCamera = true;
    }

    protected override void OnDestroy() => Leave();

    private void Health_EventDamageReceived(HealthBehaviour egg, DamageData damage) => sound.Play(Transform);

    private void EventTriggered(SpriteAnimator player, Clip clip, int frame)
    {
        CreateExplosion(explosionPositions[index]);
        index = (index + 1) % explosionPositions.Count;
    }

    private void EventEndAnim(SpriteAnimator player, Clip clip)
    {
        Leave();
        animator.Play(deadAnimation);
        foreach (var position in explosionPositions) CreateExplosion(position);
        sound.Play(Transform);
        eggsplosionSound.Play(Transform);
        cryEndSound.Play(Transform);
    }

    private void CreateExplosion(Vector2 position) => ParticleSystem.Instance.Spawn(
        Object, (Transform.Position.ToVector2() + position).ToVector3() with { Z = 0 }, Vector3.One, projectileParticleConfig, 1);

    private void Leave()
    {
        animator.FrameEvent.Remove(EventTriggered);
        animator.Completed.Remove(EventEndAnim);
    }
}
