using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Scripting;

/// <summary>Damages one target, or everyone around a place.</summary>
public sealed class TriggerDoDamageAction : TriggerAction
{
    [Authored] private TargetableBehaviour? target;

    /// <summary>The center of the damage. If it isn't set, the target's place.</summary>
    [Authored] private Transform? position;

    [Authored] private Damage damage = new();
    [Authored] private PlayerFlags targetPlayerFlags = PlayerFlags.All;

    public override string ActionName
    {
        get
        {
            var place = position != null ? position.Object : target != null ? target.Object : null;
            if (place == null) return "Do damage not configured";
            var name = place == Object ? "Self" : place.Name;
            var whom = damage.rangeType == RangeType.Area ? $"in Point {name} to Players {Players.GetPlayersString(targetPlayerFlags)}" : $"to Target {name}";
            return $"Do {damage.rangeType} {damage.damageType} Damage {whom}";
        }
    }

    public override bool Perform()
    {
        var place = position != null ? position : target != null ? target.Transform : null;
        if (place == null) return GiveUp("Position");
        Utils.DoDamage(Object, place.Position, new DamageParameter { target = target, damage = damage, targetPlayersFlags = targetPlayerFlags });
        return true;
    }

    public override void Validate(TriggerValidationContext context)
    {
        if (target == null) context.Validated("Position", position != null);
        if (position == null) context.Validated("Target", target != null);
    }
}
