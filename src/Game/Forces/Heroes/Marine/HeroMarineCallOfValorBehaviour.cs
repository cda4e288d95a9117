using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>Everyone around him on his side hits harder for a while.</summary>
public sealed class HeroMarineCallOfValorBehaviour : AnimatedHeroPowerBehaviour
{
    /// <summary>A ring around him.</summary>
    public readonly Range range = new();
    public float damageMultiplier = 1;
    public float modifierDuration;

    /// <summary>Shown below each of these units.</summary>
    public Template? decalTemplate;

    /// <summary>Shown at the hero.</summary>
    public Template? guiTouchTemplate;

    private readonly List<TargetableBehaviour> called = [];
    private readonly Func<TargetableBehaviour, bool> collect;
    private readonly Action<HeroMarineCallOfValorModifier> configurator;

    public HeroMarineCallOfValorBehaviour()
    {
        collect = unit =>
        {
            called.Add(unit);
            return false; // continue
        };
        configurator = valor => valor.Configure(damageMultiplier, decalTemplate, modifierDuration);
    }

    public void CallOfValor(Vector2 position)
    {
        var feedback = guiTouchTemplate == null ? null : PoolManager.Spawn(guiTouchTemplate);
        if (feedback != null) feedback.Transform.Place(position.ToVector3());
        called.Clear();
        UniqueGameObjects.GetWorld()!.GetQuadTree(targetable!.playerName).ProcessItems(Utils.BoundsFromRange(position, range.maxRange), collect);
        foreach (var unit in called)
            if (IsReached(unit, position)) ModifierUtils.AddModifier(unit.modifiers, null, configurator);
        called.Clear();
    }

    protected override void StartPower()
    {
        CallOfValor(Transform.Position.ToVector2());
    }

    private bool IsReached(TargetableBehaviour unit, Vector2 from) =>
        unit.IsActiveAndEnabled && unit.IsAlive() && Utils.IsInRange(from, unit.GetPosition(), range.minRange, range.maxRange)
        && unit.modifiers != null && unit.modifiers.Get<DamageModifierBehaviour>() != null;
}
