using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>Freezes everyone in its area. Frozen units look different on the ground and in the air.</summary>
public class PowerFrostbiteEffectDelegate : Component, AreaEffectDelegate, IConfigurationReceiver
{
    public AreaEffectBehaviour areaEffect = null!;
    public string modifierIdentifier = ModifierIdentifiers.PowerFrostbiteFreezeModifier;
    public Template groundUnitEffectControllerTemplate = null!;
    public Template airUnitEffectControllerTemplate = null!;

    /// <summary>How many seconds a unit stays frozen.</summary>
    [NotAuthored] public float modifierDuration;

    [NameOf("text")] private const string CannotFreeze = "REMARK_CANNOT_FREEZE";

    private const float BetweenRefusals = 1; // seconds

    private double lastRefusal = double.NegativeInfinity;
    private Action<FreezeModifier> modifierConfiguratorFloor = null!, modifierConfiguratorAir = null!;

    public virtual void ApplyEffect(TargetableBehaviour target)
    {
        if (!CanFreeze(target))
        {
            TellThatItResists(target);
            return;
        }
        var configurator = target.movementSpaceType switch
        {
            MovementSpaceType.Ground => modifierConfiguratorFloor,
            MovementSpaceType.Air => modifierConfiguratorAir,
            _ => null,
        };
        if (configurator != null) ModifierUtils.AddModifier(target.modifiers, modifierIdentifier, configurator);
    }

    public virtual void OnConfiguration(Configuration configuration)
    {
        var area = configuration.GetConfiguration("power_frostbite_area");
        modifierDuration = Math.Max(area.GetFloat("freezeDuration"), Utils.RATE_FIND_AREADAMAGE_TARGETS_TIME);
        areaEffect.areaEffect.Range = area.GetFloat("range");
        areaEffect.areaEffect.TargetPlayerFlags =
            PlayersManager.GetAlliancePlayers(area.GetInt("player"), area.GetEnum<PlayerAllianceType>("allianceType"));
        areaEffect.areaEffect.TargetType = area.GetEnum<TargetType>("targetType");
        areaEffect.areaEffect.MovementSpaceType = area.GetEnum<MovementSpaceType>("movementTargetType");
        areaEffect.Duration = Utils.RATE_FIND_AREADAMAGE_TARGETS_TIME;
    }

    /// <summary>Plants, walls and other buildings that do nothing are only covered with ice.</summary>
    private static bool CanFreeze(TargetableBehaviour target) => target.modifiers != null && (target.Get<StunActionScript>() is { } stun
        ? stun.StunDurationMultiplier > 0 : target is not { targetType: TargetType.Unit, unitSize: UnitSize.Huge });

    /// <summary>Once for a boss of several parts.</summary>
    private void TellThatItResists(TargetableBehaviour target)
    {
        if (Time.Now - lastRefusal < BetweenRefusals) return;
        lastRefusal = Time.Now;
        if (UniqueGameObjects.GetMainPlayer() is ArmyPlayerController player) player.ShowRemark(target.GetPosition(), CannotFreeze);
    }

    protected override void OnCreate()
    {
        areaEffect.AddAreaEffectDelegate(this);
        modifierConfiguratorFloor = freeze => freeze.Configure(groundUnitEffectControllerTemplate, modifierDuration);
        modifierConfiguratorAir = freeze => freeze.Configure(airUnitEffectControllerTemplate, modifierDuration);
    }
}
