using Quellmarch.Enemies;
using Quellmarch.Engine.Content;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds shockers without beams, and machines that should throw shockers but don't.</summary>
internal sealed class ShockerCheck : IComponentCheck
{
    public static void AddTo(ContentRules rules, CheckedContent content)
    {
        rules.Add<PeripheralShockerLightningAttackController>(static (lightning, review) =>
        {
            if (lightning.rayPositionOffsets.Count == 0) review.Report("needs a place for its rays", "rayPositionOffsets");
        });
        rules.Add<PeripheralSpammerRangeAttackBehaviour>(static (attack, review) =>
        {
            if (attack.unitsToSpawn.Count == 0) review.Report("throws nobody", "unitsToSpawn");
            if (attack.projectileTemplate != null && attack.projectileTemplate.Get<PeripheralSpammerSpawnUnitsOnHitScript>() == null)
                review.Report($"{attack.projectileTemplate.Name} has no {nameof(PeripheralSpammerSpawnUnitsOnHitScript)}", "projectileTemplate");
        });
    }
}
