using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

/// <summary>Drops a single bomb. Its shadow appears first, then it falls.</summary>
public class GenericBombLogicScript : Component, PowerLogicScript, Poolable
{
    private const float SecondsToRelease = 0.2f;
    private const float FadeInSeconds = 0.1f;

    private static readonly AttackTarget nobody = new();

    /// <summary>Flies in an arc, carries its damage, and has a child "Projectile" with its picture.</summary>
    public Template bombTemplate = null!;

    public int gravity;

    /// <summary>The duration of the fall in seconds.</summary>
    public float t1 = 1.5f;

    /// <summary>Used when the bomb is a power of its own. A barrage provides its own damage.</summary>
    public Damage damage = new();

    /// <summary>The height from which it falls.</summary>
    public int height = 120;

    /// <summary>Shown where it will land.</summary>
    public ProjectileParticleConfiguration shadow = new();

    /// <summary>The bomb hits this player's enemies.</summary>
    public int player;

    [NameOf("sound")] public string soundName = "";

    private AudioHandlerSoundGroup sound = null!;
    private Action release = null!;
    private SceneObject? waitingBomb; // it hasn't fallen yet
    private Vector2 bombPosition, bombOrigin;

    public virtual void Init(Vector2 position, PowerLogicObserver observer)
    {
        Transform.Place(position.ToVector3());
        DropBomb(player, position, damage);
        sound.Play(Transform);
    }

    public virtual void SetDuration(float duration) { }

    public void DropBomb(int player, Vector2 position, Damage bombDamage)
    {
        (bombPosition, bombOrigin) = (position, position + new Vector2(0, height));
        SpawnParticles(bombOrigin);
        ParticleSystem.Instance.Spawn(Object, position.ToVector3(), Vector3.UnitX, shadow, 1);
        var bomb = waitingBomb = PoolManager.Spawn(bombTemplate);
        if (bomb == null) return;
        bomb.Transform.Place(bombOrigin.ToVector3());
        var parabola = bomb.Get<ParabolaBehaviour>()!;
        (parabola.g, parabola.t1) = (gravity, t1);
        var load = bomb.Get<ProjectilePerformDamageScript>()!;
        load.Configure(Object, bombDamage, PlayersManager.GetEnemies(player), null);
        load.SetExplosionData(targetGround: true);
        ConfigureOthers(position, parabola);
        bomb.Child("Projectile")!.Get<Sprite>()!.Alpha = 0;
        Work.Call(Object, SecondsToRelease, release);
    }

    public void OnPooled()
    {
        if (waitingBomb != null) PoolManager.ReturnToPoolOrDestroy(waitingBomb);
        waitingBomb = null;
    }

    protected virtual void SpawnParticles(Vector2 origin) { }

    protected virtual void ConfigureOthers(Vector2 target, ParabolaBehaviour parabola) { }

    protected override void OnCreate()
    {
        sound = new AudioHandlerSoundGroup(soundName);
        release = Release;
    }

    private void Release()
    {
        var bomb = waitingBomb!;
        waitingBomb = null;
        Tween.Alpha(bomb.Child("Projectile")!, 1, FadeInSeconds);
        bomb.Get<ParabolaBehaviour>()!.Fire(bombOrigin.ToVector3(), bombPosition.ToVector3(), nobody);
        PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
