using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Goes from Gyrodrome to Gyrodrome, and spends its energy on towers and squads.</summary>
internal abstract class Stage20Player : StagePlayer
{
    protected static readonly Vector2 Home = new(0, -740), Gate = new(0, -350), Portal = new(0, 540);

    protected const float Threat = 280;

    private static readonly string[] army = ["MasterGuardian", "ArmySniper", "ArmyMarine"], gateSites = ["TowerHolder1", "TowerHolder2"];

    private int deployed;

    protected static bool Stands(string gyrodrome) => SceneObject.Find(gyrodrome) is { } found && found.Get<HealthBehaviour>()!.IsAlive();

    protected void Spend(Vector2 place)
    {
        CallHero(place);
        if (Deploy(army[deployed % army.Length], place)) deployed++;
    }

    /// <summary>Builds towers at the gate once all squads are deployed.</summary>
    protected void Fortify()
    {
        if (Player.currentCommandPoints > 0) return;
        var sites = new List<TowerHolderScript>();
        SceneObject.FindAll(sites);
        var site = sites.Find(site => gateSites.Contains(site.Object.Name) && site.CanFortify && site.IsActiveAndEnabled);
        if (site != null && Player.CanFortifyTowerHolder(TowerType.MINIGUN)) Player.BuildTower(TowerType.MINIGUN, site);
    }

    /// <summary>Clicks the Gyrodrome once a squad is near. Otherwise the squads would shoot at empty vehicles forever.</summary>
    protected void Mark(string gyrodrome, Vector2 place)
    {
        var target = SceneObject.Find(gyrodrome)!.Get<TargetableBehaviour>()!;
        var isNear = Squads.Exists(squad => Vector2.Distance(squad.Transform.Position.ToVector2(), place) < Threat);
        if (isNear && VisiblityLayers.IsVisible(target.Object) && !Player.IsManualTarget(target)) Player.ToggleManualTarget(target);
    }

    /// <summary>Units only shoot while they aren't moving.</summary>
    protected void Advance(Vector2 place)
    {
        foreach (var squad in Squads)
        {
            if (squad.IsTeleporting) continue;
            var (here, range) = (squad.Transform.Position.ToVector2(), squad.GetEffectiveRange());
            if (FindEnemies(here, Threat).Exists(enemy => Utils.IsInRange(here, enemy.GetPosition(), range)))
            {
                if (squad.IsMoving()) squad.StopSquad();
            }
            else if (HasToGo(squad, place, near: 60)) squad.ChangeSquadPosition(place, showFeedback: false);
        }
    }
}

/// <summary>
/// Destroys the near Gyrodromes first, then those at the portal, and marches. Between two fights, it waits until the squads are complete.
/// </summary>
[PlaysStage("Stage20", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Stage20Winner : Stage20Player
{
    private const string Crystals = "Checkpoint1";
    private const float Tired = 0.5f, Fresh = 0.9f, Anywhere = 2000;

    private static readonly (string Name, Vector2 Place)[] way =
    [
        ("Gyrodrome1", new(-560, -250)), ("Gyrodrome2", new(560, -250)), ("Gyrodrome4", new(470, 320)), ("Gyrodrome3", new(-470, 320))
    ];

    private bool isResting;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        var crystals = SceneObject.Find(Crystals)!.Get<CapturableScript>()!;
        while (crystals.currentPlayer != Players.PLAYER_0)
        {
            Advance(PlaceOf(Crystals));
            yield return Wait.Seconds(0.5f);
        }
        while (!TriggerLogic.Current!.InCinematicMode) // the last film shows the march
        {
            Spend(Home);
            Fortify();
            var next = Array.Find(way, static stop => Stands(stop.Name));
            var last = FindEnemies(Home, Anywhere).Find(static enemy => enemy.NavMovementBehaviour != null); // the march only begins without them
            isResting = (next.Name != null || last != null) && (isResting ? Health < Fresh : Health < Tired);
            if (!isResting && next.Name != null) Mark(next.Name, next.Place);
            Advance(isResting ? Gate : next.Name != null ? next.Place : last != null ? last.GetPosition() : Portal);
            yield return Wait.Seconds(0.5f);
        }
    }
}

/// <summary>Takes all units to the great portal, to attack the enemies as they come out.</summary>
[PlaysStage("Stage20", GameDifficulty.Normal)]
internal sealed class Stage20Doorman : Stage20Player
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            Spend(Portal);
            SendAll(Portal);
            yield return Wait.Seconds(0.5f);
        }
    }
}
