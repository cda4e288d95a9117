using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;

namespace Quellmarch.Structures;

/// <summary>When an invisible attacker hits this, it becomes visible for a moment.</summary>
[Requires(typeof(HealthBehaviour))]
public sealed class AttackerSightScript : Component
{
    private const float Range = 90, Seconds = 3, Fade = 0.3f;

    /// <summary>Has a <see cref="FixedUnitVisionScript"/>.</summary>
    public Template visionTemplate = null!;

    private double seenUntil;

    protected override void OnCreate() => Get<HealthBehaviour>()!.EventDamageReceived.Add(ShowAttacker);

    private void ShowAttacker(HealthBehaviour health, DamageData damage)
    {
        if (Time.Now < seenUntil || damage.Source is not { } source) return;
        if (source.Get<TargetableBehaviour>() is var attacker && (attacker == null || attacker.Visible == null || attacker.Visible.IsVisible())) return;
        seenUntil = Time.Now + Seconds;
        Utils.CreateTemporaryVision(visionTemplate, Players.PLAYER_0, Range, attacker.GetPosition(), Seconds, Fade);
    }
}
