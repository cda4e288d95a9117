using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

/// <summary>Hits with both ends of his pole. While the dragons strengthen him, they bite too.</summary>
public sealed class HeroZudarudMeleeAttackBehaviour : RangeAttackMeleeEventBehaviour
{
    /// <summary>The clips of his hits. They must all have the same length.</summary>
    [NameOf("clip")] public string[] attackClipsNames = [];

    public HeroZudarudPowerCallDragonsBehaviour callDragonsPower = null!;

    [NameOf("clip")] private const string EnemyHit = "hero_zudarud_dragon_hit";

    private readonly List<Clip> clips = [];

    public override void DoDamage(TargetableBehaviour? t)
    {
        base.DoDamage(t);
        if (t != null && callDragonsPower.PowerEnabled && callDragonsPower.SpecialDamageEnabled) ShowBite();
    }

    protected override bool IsEventClip(Clip clip) => clips.Contains(clip);

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var name in attackClipsNames) clips.Add(SpriteCache.Instance.GetAnimation(name));
    }

    private void ShowBite()
    {
        var effects = world == null ? null : world.EffectsController;
        var bite = effects == null ? null : effects.CreateGenericParticle();
        if (bite == null) return;
        bite.Transform.Place(attackTarget.GetTargetPosition().ProjectFrom3d().ToVector3());
        bite.layerScript!.SetLayer(Layer.LayerName.Bullets, 0);
        bite.PlayAnimation(EnemyHit, randomStartTime: false);
    }
}
