using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>What a Geon enforcer leaves. It strikes as it falls together, when his body may live again somewhere else.</summary>
public sealed class EnemyRaadGeonEnforcerVortex : AreaEffectBehaviour
{
    [NameOf("sound")] public string blastSoundName = "";

    private readonly Damage damage = new();
    private PoolableGameObjectStructReference source;
    private IAudiable blastSound = null!; // from its creation on

    /// <summary>For the blow at its end.</summary>
    public void Charge(SceneObject source, Damage damage)
    {
        this.source.Reference = source;
        this.damage.SetDamage(damage);
    }

    public override void FinishEffect()
    {
        var dead = source.Reference;
        var blow = new DamageParameter { targetPlayersFlags = areaEffect.TargetPlayerFlags, damage = damage };
        Utils.DoDamage(dead == null ? Object : dead, Transform.Position, blow);
        blastSound.Play(Transform);
        base.FinishEffect();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        blastSound = new AudioHandlerSoundGroup(blastSoundName);
    }
}
