using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Lists what is wrong with a unit that has nothing to do.</summary>
internal static class UnitReview
{
    private const float Opaque = .99f, Faint = .49f;

    public static IEnumerable<string> FindHarm(SceneObject o, bool mayBeFaint = false)
    {
        var (unit, health) = (o.Get<TargetableBehaviour>()!, o.GetHealthComponent()!);
        if (!o.ActiveInScene || !health.IsAlive())
        {
            yield return "is not on the field";
            yield break;
        }
        var sprite = o.GetInChildren<Sprite>(includeInactive: true)!;
        if (!sprite.Object.ActiveInScene || !sprite.Visible || sprite.Color.A < (mayBeFaint ? Faint : Opaque)) yield return "is invisible";
        if (!unit.CanBeTarget || health.invulnerable) yield return "is untouchable";
        if (!unit.CanAttack) yield return "can't attack";
        if (!unit.CanReceiveModifier) yield return "bears no modifiers";
        if (!unit.IsSelectable()) yield return "can't be selected";
    }
}
