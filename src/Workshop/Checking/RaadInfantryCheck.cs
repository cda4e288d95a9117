using Quellmarch.Combat;
using Quellmarch.Enemies;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds Raad whose deaths never take effect, and fires that others don't recognize.</summary>
internal sealed class RaadInfantryCheck : IComponentCheck
{
    public static void AddTo(ContentRules rules, CheckedContent content)
    {
        rules.Add<EnemyRaadGeonEnforcerDeathHandlerBehaviour>((death, review) =>
        {
            if (!Has(death.deathClipName, EnemyRaadGeonEnforcerDeathHandlerBehaviour.SphereEvent))
                review.Report($"the clip \"{death.deathClipName}\" has no event \"{EnemyRaadGeonEnforcerDeathHandlerBehaviour.SphereEvent}\"", "deathClipName");
        });
        rules.Add<EnemyRaadGeonEnforcerFloatingRocksModelController>((stones, review) =>
        {
            var death = stones.Get<SimpleAnimationDeathHandlerBehaviour>();
            if (death != null && !Has(death.deathClipName, EnemyRaadGeonEnforcerFloatingRocksModelController.OffEvent))
                review.Report($"the stones float on over the dead: the clip \"{death.deathClipName}\" has no event "
                    + $"\"{EnemyRaadGeonEnforcerFloatingRocksModelController.OffEvent}\"", "rocksModel");
        });
        rules.Add<EnemyRaadGeonEnforcerEnergyOutburst>(static (outburst, review) =>
        {
            if (outburst.areaVisualEffectTemplate is { } vortex && vortex.Get<EnemyRaadGeonEnforcerVortex>() == null)
                review.Report($"needs an {nameof(EnemyRaadGeonEnforcerVortex)}, which strikes at the end", "areaVisualEffectTemplate");
        });
        rules.Add<EnemyRaadPyronGuardEnergyOutburst>(static (outburst, review) => CheckFire(outburst.areaEffectTemplate, review));
        rules.Add<RangeAttackProjectileAreaEffectConfigurator>(static (attack, review) =>
        {
            if (attack.Get<EnemyRaadPyronGuardController>() != null) CheckFire(attack.areaEffectTemplate, review);
        });

        bool Has(string name, string text) => content.Clips.FirstOrDefault(clip => clip.Name == name) is not { } clip || clip.Events.Any(e => e.Text == text);
    }

    /// <summary>A unit that throws fire looks for targets that aren't burning yet.</summary>
    private static void CheckFire(Template? fire, ContentReview review)
    {
        var area = fire?.Get<AreaEffectModifierBehaviour>();
        if (area != null && area.modifierIdentifier != ModifierIdentifiers.RaadFireEffectModifier)
            review.Report($"{fire!.Name} burns as \"{area.modifierIdentifier}\", but the Raad look for \"{ModifierIdentifiers.RaadFireEffectModifier}\"",
                "areaEffectTemplate");
    }
}
