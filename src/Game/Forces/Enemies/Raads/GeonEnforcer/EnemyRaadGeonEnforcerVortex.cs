using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>
/// The vortex that a Geon enforcer leaves behind. It deals its damage when it collapses. By then, his object may already be in use again.
/// </summary>
public sealed class EnemyRaadGeonEnforcerVortex : AreaEffectBehaviour
{
    [NameOf("sound")] public string blastSoundName = "";

    private readonly Damage damage = new();
    private PoolableGameObjectStructReference source;
    private IAudiable blastSound = null!;

    /// <summary>Sets the damage at the end.</summary>
    public void Charge(SceneObject source, Damage damage)
    {
        this.source.Reference = source;
        this.damage.SetDamage(damage);
    }

    public override void FinishEffect()
    {
        var dead = source.Reference;
        var hit = new DamageParameter { targetPlayersFlags = areaEffect.TargetPlayerFlags, damage = damage };
        Utils.DoDamage(dead == null ? Object : dead, Transform.Position, hit);
        blastSound.Play(Transform);
        base.FinishEffect();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        blastSound = new AudioHandlerSoundGroup(blastSoundName);
    }
}
