using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>
/// Leaves the snipers at the base, and gathers all others at one jar after the other. Picks up what falls out, and calls a fifth squad and
/// builds towers with it, first at the base. Then everybody goes in.
/// </summary>
[PlaysStage("Mode03", GameDifficulty.Normal)]
internal sealed class Mode03Winner : StagePlayer
{
    private const float InReach = 100, Danger = 260;
    private const int Patience = 12, Rush = 6; // seconds

    private static readonly string[] round = ["Southern", "Western", "Northern", "Right", "Left", "Eastern"];

    private readonly List<TowerHolderScript> sites = [];
    private Vector2 landing;
    private SquadBehaviour? guard;
    private int still; // for so many seconds

    public override bool Wins => true;

    protected override List<SquadBehaviour> Squads => World.GetSquads().FindAll(squad => squad != guard);

    protected override IEnumerator<Wait> Play()
    {
        SceneObject.FindAll(sites);
        landing = PlaceOf("ArmyDeployStructure") + new Vector2(0, 100);
        sites.Sort((one, other) => Distance(one).CompareTo(Distance(other)));
        guard = Squads.Find(static squad => squad.squadType == "ArmySniper");
        foreach (var place in round)
        {
            while (Find($"{place} jar") is { Exists: true } jar)
            {
                Attack(jar);
                yield return Wait.Seconds(1);
            }
            while (SceneObject.Find($"{place} energy") is { ActiveInScene: true } energy)
            {
                Go(energy.Transform.Position.ToVector2());
                yield return Wait.Seconds(1);
            }
        }
        while (true)
        {
            if (Find("Laboratory") is { Exists: true } laboratory) Attack(laboratory);
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>Null if it is broken.</summary>
    private static TargetableBehaviour? Find(string name) =>
        SceneObject.Find(name) is { } found && found.Get<TargetableBehaviour>() is { Exists: true } target && target.IsAlive() ? target : null;

    /// <summary>Whoever bites comes first, but nobody shoots the last jar unless it is marked.</summary>
    private void Attack(TargetableBehaviour target)
    {
        if (Player.IsManualTarget(target) != (!target.isAutotargetable || FindThreat(Danger) == null)) Player.ToggleManualTarget(target);
        Go(target.GetPosition() + new Vector2(0, -InReach));
    }

    private float Distance(TowerHolderScript site) => Vector2.Distance(site.Transform.Position.ToVector2(), landing);

    private void Go(Vector2 place)
    {
        still = still < Patience && Squads.Exists(static squad => squad.IsMoving()) || still > Patience + Rush ? 0 : still + 1;
        if (still > Patience) SendAll(place, InReach); // whoever is in range can still be behind a rock
        else March(place);
        if (guard != null && PostOf(guard) != landing) guard.ChangeSquadPosition(landing, showFeedback: false);
        UsePowersOnCrowds();
        CallHero(landing);
        Deploy("ArmyMarine", landing);
        foreach (var site in sites)
            if (site != null && site.CanFortify && Player.CanFortifyTowerHolder(TowerType.MINIGUN)) Player.BuildTower(TowerType.MINIGUN, site);
    }
}

/// <summary>Sends each squad straight to the laboratory from where it is.</summary>
[PlaysStage("Mode03", GameDifficulty.Normal)]
internal sealed class Mode03Pauper : StagePlayer
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        SendAll(PlaceOf("Laboratory") + new Vector2(0, -150));
        yield break;
    }
}
