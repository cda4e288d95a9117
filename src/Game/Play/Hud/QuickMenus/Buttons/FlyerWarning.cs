using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>Says in a tooltip that a squad, a tower or its special can't do much against flyers, before the player pays for it.</summary>
internal static class FlyerWarning
{
    [NameOf("text")] private const string CantHitFlyers = "REFUSED_FLYER", NoUse = "TOOLTIP_NO_USE_AGAINST_FLYERS", OnlyDrones = "TOOLTIP_ONLY_DRONES";
    [NameOf("text")] private const string Weak = "TOOLTIP_WEAK_AGAINST_FLYERS";

    private static readonly List<SpaceReacher> weapons = [];

    /// <summary>For a tower's special: the tower itself may well shoot at them.</summary>
    public static string OfSpecial => Localization.GetLocalizedString(NoUse);

    /// <summary>Every tower's gun reaches flyers. Null unless it hurts them less than others.</summary>
    public static string? OfTower(Template? tower) =>
        tower?.Get<ConfigurationBaseScript>()?.GetConfiguration()?.GetConfiguration("damage", null)?.GetFloat("airDamageMultiplier", 1) < 1
            ? Localization.GetLocalizedString(Weak) : null;

    /// <summary>Null if one of its weapons reaches into the air, or if it has none.</summary>
    public static string? Of(Template? squadOrUnit)
    {
        var fighter = squadOrUnit?.Get<SquadBehaviour>() is { } squad ? squad.unit : squadOrUnit;
        if (fighter == null) return null;
        FindWeapons(fighter);
        if (weapons.Count == 0 || weapons.Exists(static weapon => weapon is CanAttackValidator && ReachesAir(weapon))) return null;
        return Localization.GetLocalizedString(weapons.Exists(ReachesAir) ? OnlyDrones : CantHitFlyers);
    }

    /// <summary>Asks a copy that never enters the scene, because only the settings and upgrades say what its weapons can hit.</summary>
    private static void FindWeapons(Template fighter)
    {
        var copy = fighter.Instantiate(Template.Build("Weapons", static _ => { }).Root);
        var configuration = fighter.Get<ConfigurationBaseScript>() is { } settings ? settings.GetConfiguration() : null;
        weapons.Clear();
        copy.GetAllInChildren(weapons, includeInactive: true);
        foreach (var weapon in weapons)
            if (configuration != null && weapon is IConfigurationReceiver receiver) receiver.OnConfiguration(configuration);
    }

    private static bool ReachesAir(SpaceReacher weapon) => (weapon.TargetSpace & MovementSpaceType.Air) != 0;
}
