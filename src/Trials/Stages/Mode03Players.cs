using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>
/// Gathers all squads at one jar after the other, picks up what falls out, and calls a fifth squad and builds towers in front of the
/// laboratory with it. Then everybody goes in.
/// </summary>
[PlaysStage("Mode03", GameDifficulty.Normal)]
internal sealed class Mode03Winner : StagePlayer
{
    private const float InReach = 100, Danger = 260;

    private static readonly string[] round = ["Southern", "Western", "Northern", "Eastern", "Right", "Left"];

    private readonly List<TowerHolderScript> sites = [];
    private Vector2 landing;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        SceneObject.FindAll(sites);
        landing = PlaceOf("ArmyDeployStructure") + new Vector2(0, 100);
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

    /// <summary>Whoever bites comes first.</summary>
    private void Attack(TargetableBehaviour target)
    {
        if (Player.IsManualTarget(target) != (FindThreat(Danger) == null)) Player.ToggleManualTarget(target);
        Go(target.GetPosition() + new Vector2(0, -InReach));
    }

    private void Go(Vector2 place)
    {
        March(place);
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
