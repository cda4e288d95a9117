using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Heroes;
using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>Uses one of the hero's powers on his current target, if he has one.</summary>
public sealed class QuickMenuUsePowerScript : QuickMenuActionBehaviourAdapter
{
    [NotAuthored] public SquadBehaviour? squadBehaviour;

    /// <summary>The index of the power.</summary>
    public int heroSpecialIndex;

    private HeroPower? heroSpecial;
    private Vector2? customButtonPosition;

    /// <summary>The power that was found first, even if the squad gets a different leader later.</summary>
    public HeroPower? HeroSpecial
    {
        get
        {
            if (Exists(heroSpecial) || squadBehaviour == null || squadBehaviour.GetSquadUnit(0) is not { Exists: true } hero) return heroSpecial;
            var powers = new List<HeroPower>();
            hero.GetAll(powers);
            return heroSpecial = powers.ElementAtOrDefault(heroSpecialIndex);
        }
    }

    public void Configure(SquadBehaviour squad, int heroSpecialIndex)
    {
        if (squadBehaviour != squad) heroSpecial = null;
        (squadBehaviour, this.heroSpecialIndex) = (squad, heroSpecialIndex);
    }

    public void SetCustomButtonPosition(float x, float y) => customButtonPosition = new Vector2(x, y);

    public override Vector2? GetCustomButtonPosition() => customButtonPosition;
    public override bool IsConfirmationEnabled() => false;
    public override int GetPrice() => 0;

    /// <summary>True if the stage hasn't allowed the power yet.</summary>
    public override bool IsLocked() => squadBehaviour is HeroSquadBehaviour hero && hero != null && !hero.Permissions.MayUse(heroSpecialIndex);

    public override bool IsDisabled() => HeroSpecial is var power && (!Exists(power) || !power.CanInvoke());

    public override void ActionConfirmed(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button)
    {
        var power = HeroSpecial;
        if (Exists(power) && power.CanInvoke()) power.InvokeSpecial(GetAim((Component)power));
        if (squadBehaviour != null) squadBehaviour.UnselectFromBackground();
    }

    public override string? GetTooltipTitle() => Localization.GetLocalizedString(Texts.Title, null);

    public override string? GetTooltipDescription() => Localization.GetLocalizedString(Texts.Description, null);

    private (string Title, string Description) Texts => HeroPowerTexts.Of(squadBehaviour == null ? null : squadBehaviour.GetSquadUnit(0), heroSpecialIndex);

    public override string GetTooltipErrorDescription() => Localization.GetLocalizedString(
        HeroSpecial is not { Exists: true } power ? LockReasons.NotNow
        : power.Obstacle is { Length: > 0 } obstacle ? obstacle // some powers don't need their full charge
        : !power.IsCharged ? Refusals.NotCharged : LockReasons.NotNow);

    public override PlayerActionPerformResult GetTooltipErrorType() => PlayerActionPerformResult.OK;

    private static Vector2 GetAim(Component power)
    {
        var attack = power.GetInParents<RangeAttack>();
        var target = Exists(attack) ? attack.GetAttackTarget().GetTarget() : null;
        return target != null ? target.GetPosition() : power.Transform.LocalPosition.ToVector2();
    }
}
