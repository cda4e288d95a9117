using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>While moving he dashes forward, otherwise away from the attacker. Then he continues to his destination.</summary>
[Setting("special_dodge.cooldown", Into = "cooldown")]
[Setting("special_dodge.dashRange", Into = "dashOffsetRange.maxRange")]
public sealed partial class HeroGunslingerDodgeBehaviour : HeroDodgeBehaviour
{
    [Setting("special_dodge.dashSpeed")] private float dashSpeed = 300;
    private float dodgeChance = 1;
    private bool refusesModifiers;
    private bool keepsOrder = true;
    private Vector2 goal; // where he was going or standing before the dash
    private SquadOrder? order; // at that time

    protected override float DashSpeed => dashSpeed;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_DISABLE_1;

    public override void RunPassive()
    {
        base.RunPassive();
        if (!isActive) cooldown.Increase(Time.Delta); // a second time, because the number in the settings is meant for twice the speed
    }

    public override void DoDash()
    {
        base.DoDash();
        if (refusesModifiers) return;
        refusesModifiers = true;
        targetable!.CanReceiveModifier = false;
    }

    public override void OnStopRunning()
    {
        var wasDashing = IsDashing;
        base.OnStopRunning();
        if (refusesModifiers) targetable!.CanReceiveModifier = true;
        refusesModifiers = false;
        if (wasDashing && keepsOrder && changeRallyPoint != null) changeRallyPoint.ChangeRallyPoint(FindGoal(), showFeedback: false);
    }

    public override void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        var block = configuration.GetConfiguration("special_dodge");
        dodgeChance = block.GetFloat("chance") / 100;
    }

    protected override bool DodgeIsAvailable() => base.DodgeIsAvailable() && Rng.Range(0f, 1f) <= dodgeChance;

    protected override bool FindEndPoint(SceneObject? attacker)
    {
        order = Member is { squad: { Exists: true } squad } ? squad.Order : null;
        goal = changeRallyPoint != null && (changeRallyPoint.IsRunning() || changeRallyPoint.RallyPointRequested) ? changeRallyPoint.RallyPoint : Place;
        if (movement != null && movement.IsMoving() && movement.GetCurrentVelocity() is var way && way != Vector2.Zero)
        {
            endPoint = targetPosition = Place + Vector2.Normalize(way) * dashOffsetRange.maxRange;
            return world != null && world.IsValidPosition(endPoint);
        }
        if (attacker == null) return false;
        targetPosition = attacker.Transform.Position.ToVector2();
        return FindValidDodgePosition(AwayFrom(targetPosition), out endPoint);
    }

    /// <summary>
    /// A new order has priority, and he only dodges again some time after it. If he has died or gone home, there is no order left to continue.
    /// </summary>
    protected override void Interrupt()
    {
        keepsOrder = false;
        base.Interrupt();
        keepsOrder = true;
        cooldown.Reset();
    }

    private SquadMemberBehaviour? Member => Get<SquadMemberBehaviour>();

    /// <summary>Told to stay during the dash, he doesn't go on.</summary>
    private Vector2 FindGoal() =>
        Member is { squad: { Exists: true } squad } member && squad.Order != order ? member.GetFormationPosition() : goal;
}
