using Quellmarch.Enemies;
using Quellmarch.Engine.Content;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds overseers whose missiles don't know where to climb, and overseers that never explode.</summary>
internal sealed class OverseerCheck : IComponentCheck
{
    public static void AddTo(ContentRules rules, CheckedContent content)
    {
        rules.Add<PeripheralOverseerMissileAttackScript>(static (attack, review) =>
        {
            if (attack.missileOffsets.Length == 0) review.Report("needs a place from which its missiles start", "missileOffsets");
            if (attack.initialDestinationOffsets.Length != attack.missileOffsets.Length)
                review.Report($"needs a way for each of the {attack.missileOffsets.Length} missileOffsets", "initialDestinationOffsets");
        });
        rules.Add<PeripheralOverseerControllerScript>((overseer, review) =>
        {
            foreach (var (field, name) in (ReadOnlySpan<(string, string)>)[("ground.deathClip", overseer.ground.deathClip), ("air.deathClip", overseer.air.deathClip)])
            {
                var death = content.Clips.FirstOrDefault(clip => clip.Name == name);
                if (death != null && death.Events.Count(mark => overseer.deathExplosionEventName.Contains(mark.Text)) != 1)
                    review.Report($"in the clip \"{name}\" the hull must burst once, at an event of deathExplosionEventName", field);
            }
        });
    }
}
