using Quellmarch.Army;
using Quellmarch.Combat;
using Quellmarch.Enemies;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Workshop.Checking;

/// <summary>
/// Finds vehicles that look for targets without a certain modifier, but leave ground that applies it under a different name. They
/// would shoot at the same target forever.
/// </summary>
internal sealed class RaadWeaponCheck : IComponentCheck
{
    public static void AddTo(ContentRules rules, CheckedContent content)
    {
        rules.Add<EnemyRaadVehicleFireRangeAttackBehaviour>(static (attack, review) =>
        {
            var igniter = attack.Get<MechaFlamethrowerIgniterScript>();
            if (igniter != null) Compare(igniter.fireFloorTemplate, ModifierIdentifiers.RaadFireEffectModifier, review);
        });
        rules.Add<RaadEnemyGravityVehicleRangeAttackBehaviour>(static (attack, review) =>
        {
            var ground = attack.Get<RangeAttackProjectileAreaEffectConfigurator>();
            if (ground != null) Compare(ground.areaEffectTemplate, ModifierIdentifiers.RaadGravityVehicleDamageModifier, review);
        });
    }

    private static void Compare(Template? ground, string wanted, ContentReview review)
    {
        var area = ground == null ? null : ground.Get<AreaEffectModifierBehaviour>();
        if (area != null && area.modifierIdentifier != wanted)
            review.Report($"looks for those without \"{wanted}\", but {ground!.Name} puts \"{area.modifierIdentifier}\" on them");
    }
}
