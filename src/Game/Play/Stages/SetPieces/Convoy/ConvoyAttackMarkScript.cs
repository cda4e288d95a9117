using Quellmarch.Engine.Content;
using Quellmarch.Hud;

namespace Quellmarch.Stages;

/// <summary>Points at members of the convoy that are hit out of sight. They walk together, so one arrow is enough for all of them.</summary>
[Requires(typeof(ConvoyScript))]
public sealed class ConvoyAttackMarkScript : Component
{
    [Carries(typeof(UnderAttackWarningScript))] public Template warningTemplate = null!;

    protected override void OnStart()
    {
        var warning = warningTemplate.Instantiate().Get<UnderAttackWarningScript>()!;
        foreach (var health in Get<ConvoyScript>()!.Healths)
            health.EventDamageReceived.Add((hit, _) =>
            {
                warning.SetHealth(hit);
                warning.Warn();
            });
    }
}
