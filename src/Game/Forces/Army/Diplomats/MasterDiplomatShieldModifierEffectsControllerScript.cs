using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Army;

/// <summary>
/// A shield with two halves, one on each side of the unit. The first two effects are both the left half, and the second one is
/// mirrored.
/// </summary>
public sealed class MasterDiplomatShieldModifierEffectsControllerScript : ModifierEffectsControllerShieldScript
{
    private const float SmallScale = 0.6f;

    /// <summary>The distance from the center, as a multiple of half the unit's width.</summary>
    public float boundsOffsetXMultiplier = 1.35f;

    protected override int PulsingEffects => 2;

    public override void CreateEffects(Transform target)
    {
        base.CreateEffects(target);
        var unit = target.Object.Get<TargetableBehaviour>();
        if (unit == null) return;
        var scale = UnitSizeUtils.Compare(unit.unitSize, UnitSize.Big) >= 0 ? 1 : SmallScale;
        for (var i = 0; i < Math.Min(PulsingEffects, effectScripts.Count); i++)
        {
            var (half, side) = (effectScripts[i], i == 0 ? -1 : 1);
            half.Get<Sprite>()!.Scale = new Vector3(-side * scale, scale, 1);
            half.Shift(side * unit.bounds.Extents.X * boundsOffsetXMultiplier);
        }
    }
}
