using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>
/// First gathers all four squads, then the money, builds towers with it in front of the nook, and goes in. Everybody shoots at one egg, then
/// at the next, then at the laboratory.
/// </summary>
[PlaysStage("Mode03", GameDifficulty.Normal)]
internal sealed class Mode03Winner : StagePlayer
{
    private const float There = 130, InReach = 100;

    private static readonly string[] round = ["Energy 1", "Energy 7", "Energy 5", "Energy 3", "Energy 6", "Energy 4", "Energy 2", "Energy 8"];

    private static readonly string[] targets = ["Egg 1", "Egg 2", "Egg 3", "Egg 4", "Laboratory"]; // it can't be hit before the eggs are broken

    private readonly List<TowerHolderScript> sites = [];
    private Vector2 landing;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        SceneObject.FindAll(sites);
        landing = PlaceOf("ArmyDeployStructure") + new Vector2(0, 100);
        foreach (var coin in round)
            while (SceneObject.Find(coin) is { } energy && energy.ActiveInScene)
            {
                Go(energy.Transform.Position.ToVector2());
                yield return Wait.Seconds(1);
            }
        while (true)
        {
            if (FindNext() is { Exists: true } next)
            {
                if (!Player.IsManualTarget(next)) Player.ToggleManualTarget(next);
                Go(next.GetPosition() + new Vector2(0, -InReach));
            }
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>Null if everything is broken.</summary>
    private static TargetableBehaviour? FindNext() => targets.Select(static name => SceneObject.Find(name)).Where(static target => target != null)
        .Select(static target => target!.Get<TargetableBehaviour>()!).FirstOrDefault(static target => target.IsAlive());

    private void Go(Vector2 place)
    {
        SendAll(place, There);
        CallHero(landing);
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
