using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Hud;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Something on the map that a player can do.</summary>
/// <param name="thing">What it is about.</param>
/// <param name="isOpen">Whether it can be done and isn't done yet.</param>
internal sealed class Errand(Component thing, Func<bool> isOpen)
{
    public Component Thing => thing;

    public Vector2 Place => thing.Transform.Position.ToVector2();

    public bool IsOpen => thing != null && thing.IsActiveAndEnabled && isOpen();

    /// <summary>What has to be done there, apart from being there.</summary>
    public Action Act { get; private init; } = static () => { };

    /// <summary>How much of it is left, from 1 to 0, if it takes time.</summary>
    public Func<float> Left { get; private init; } = static () => 1;

    /// <summary>Switches, crystals, buildings of the enemy, sites for towers, goals, and places where something may happen.</summary>
    public static IEnumerable<Errand> FindAll(ArmyPlayerController player) =>
        Find<CapturableScript>(Capture).Concat(Find<TargetableBehaviour>(thing => Attack(thing, TargetType.Structure, player)))
            .Concat(Find<TowerHolderScript>(site => Build(site, player)))
            .Concat(Find<ObjectiveIndicatorScript>(static mark => new(mark, () => mark.IsShowing)))
            .Concat(Find<Region>(static region => new(region, static () => true)));

    /// <summary>Includes those who would only be found by a search.</summary>
    public static IEnumerable<Errand> FindEnemies(ArmyPlayerController player) => Find<TargetableBehaviour>(unit => Attack(unit, TargetType.Unit, player));

    private static IEnumerable<Errand> Find<T>(Func<T, Errand> make) where T : Component
    {
        var found = new List<T>();
        SceneObject.FindAll(found);
        return found.Select(make).Where(static errand => errand.IsOpen);
    }

    private static Errand Capture(CapturableScript area) => new(area, () => area.IsCapturable() && area.currentPlayer != Players.PLAYER_0)
    {
        Left = () => area.capturePlayer == Players.PLAYER_0 ? 1 - area.GetCurrentCapture() : 1,
    };

    private static Errand Attack(TargetableBehaviour enemy, TargetType type, ArmyPlayerController player) =>
        new(enemy, () => enemy.targetType == type && enemy.playerName == Players.PLAYER_1 && enemy.IsTargetable())
        {
            Act = () =>
            {
                if (!player.IsManualTarget(enemy)) player.ToggleManualTarget(enemy);
            },
            Left = () => enemy.health!.GetFactor(),
        };

    private static Errand Build(TowerHolderScript site, ArmyPlayerController player)
    {
        var offers = site.Get<TowerHolderActionsConfigurationProviderImpl>(); // the enemy's sites have none
        return new Errand(site, () => offers != null && site.CanFortify)
        {
            Act = () =>
            {
                var offer = offers!.actions.Find(offer => !player.IsTowerLocked(offer.towerType) && player.CanFortifyTowerHolder(offer.towerType));
                if (offer != null) player.BuildTower(offer.towerType, site);
            },
        };
    }
}
