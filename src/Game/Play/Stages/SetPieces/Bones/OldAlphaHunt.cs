using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Command;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// The old alpha hunts someone home. Whoever beats him only wins some seconds: his health bar fills while he lies there, and then he gets up. He also
/// knows a shorter way through the dens, so nobody leaves him behind for good.
/// </summary>
public sealed class OldAlphaHunt : Component
{
    [NameOf("clip")] private const string Falls = "fenrir_old_alpha_death";
    private const string Dazed = "OldAlphaDazed";
    [NameOf("text")] private const string GetsUp = "MODE_02_GETS_UP";

    private const float AtRest = 0.1f;   // seconds until the stun has shown him at rest
    private const float FarBehind = 430; // nobody sees him if no soldier is this close

    public Template alphaTemplate = null!;

    /// <summary>What he looks like while he lies there.</summary>
    public Template dazedTemplate = null!;

    /// <summary>Whom he hunts.</summary>
    public PatrolZoneBehaviourBase zone = null!;

    /// <summary>Where his shorter way ends.</summary>
    public SceneObject den = null!;

    /// <summary>Seconds that he lies there.</summary>
    public float rest = 12;

    private readonly Action<BaseStunModifier> configureDaze;

    // Set when he comes.
    private HealthBehaviour health = null!;
    private TargetableBehaviour body = null!;

    private float lying;
    private bool isDown, takesShortcut;

    public OldAlphaHunt() => configureDaze = daze => daze.Configure(dazedTemplate, rest);

    /// <summary>Raised each time he is beaten.</summary>
    public Event EventBeaten { get; } = new();

    public void Come()
    {
        var alpha = alphaTemplate.Instantiate();
        alpha.Transform.Place(Transform.Position);
        alpha.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZone(zone);
        (health, body) = (alpha.Get<HealthBehaviour>()!, alpha.Get<TargetableBehaviour>()!);
        health.EventPreProcessDamage.Add(OnHit);
        body.Get<BeyondHarmScript>()!.reason = GetsUp;
    }

    /// <summary>If he is far behind, he comes out of a den in front of them as soon as nobody sees him.</summary>
    public void TakeShortcut() => takesShortcut = true;

    protected override void OnPhysicsStep()
    {
        if (health == null || !health.IsAlive()) return;
        if (isDown) Recover();
        else if (takesShortcut) GoThroughDens();
    }

    /// <summary>The last hit doesn't kill him.</summary>
    private void OnHit(HealthBehaviour.HealthEvent hit)
    {
        if (isDown || !hit.damageData.instakill && hit.damageData.damage < health.GetCurrentHealth()) return;
        lying = 0;
        SetDown(true);
        body.modifiers!.RemoveAllModifiers(); // as at a death: ice would hold him upright
        ModifierUtils.AddModifier(body.modifiers, Dazed, configureDaze);
        var animator = body.GetInChildren<SpriteAnimator>()!;
        var fall = SpriteCache.Instance.GetAnimation(Falls);
        Work.Call(body.Object, AtRest, () => animator.Play(fall));
        Work.Call(body.Object, fall.Duration, () =>
        {
            animator.Play(fall, fall.Duration - AtRest, 0); // ice may have stopped him halfway
            animator.Pause(); // a clip that ends would remove him
        });
        EventBeaten.Raise();
    }

    private void Recover()
    {
        lying += Time.Delta;
        health.SetFactor(Math.Clamp(lying / rest, 0.01f, 1));
        if (lying < rest) return;
        body.Get<IdleBehaviour>()!.PlayIdleAnimation(); // if somebody stuns him now, the clip that was paused would end, and he would be gone
        SetDown(false);
    }

    private void SetDown(bool isDown)
    {
        this.isDown = isDown;
        health.SetInvulnerable(isDown);
        body.CanBeTarget = !isDown;
        body.Get<BeyondHarmScript>()!.Enabled = isDown;
    }

    private void GoThroughDens()
    {
        var soldiers = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0);
        var mouth = den.Transform.Position.ToVector2();
        if (soldiers.Exists(soldier => IsNear(soldier, body.GetPosition()) || IsNear(soldier, mouth))) return;
        takesShortcut = false;
        body.Transform.Place(den.Transform.Position);
    }

    private static bool IsNear(TargetableBehaviour soldier, Vector2 place) => Vector2.Distance(soldier.GetPosition(), place) < FarBehind;
}
