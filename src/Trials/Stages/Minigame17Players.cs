using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Has two villages, barracks and one army.</summary>
internal abstract class Minigame17Player : CarefulPlayer
{
    protected const float Near = 560;

    protected static readonly Vector2 Left = new(-690, 80), Right = new(690, 80), Start = new(0, 150);

    private readonly Dictionary<string, TowerHolderScript> holders = [];

    protected void Pitch(string place)
    {
        // The site is switched off while there are barracks on it.
        if (!holders.TryGetValue(place, out var holder)) holders[place] = holder = SceneObject.Find(place)!.Get<TowerHolderScript>()!;
        if (holder.CanFortify && Player.CanFortifyTowerHolder(TowerType.GAAR_BARRACKS)) Player.BuildTower(TowerType.GAAR_BARRACKS, holder);
    }

    /// <summary>Adds a warrior to the barracks with the fewest.</summary>
    protected void Recruit()
    {
        var tents = new List<TowerSpecialsController>();
        SceneObject.FindAll(tents);
        var smallest = tents.Where(static tent => tent.GetLevel(0) < tent.GetMaxLevels(0)).MinBy(static tent => tent.GetLevel(0));
        if (smallest != null && Player.HasEnergy(smallest.GetPrice(0))) smallest.Upgrade(0);
    }
}

/// <summary>Builds barracks for each village and on the bridge. The army goes where there are more enemies.</summary>
[PlaysStage("Minigame17", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame17Winner : Minigame17Player
{
    private const float BeforePortal = 0.35f; // a share of the way home

    private static readonly string[] sites = ["BarracksHolder1", "BarracksHolder2", "BarracksHolder3", "BarracksHolder4", "BarracksHolder5"];
    private static readonly string[] gates = ["PortalLeft", "PortalLeftTop", "PortalRight", "PortalRightTop"];

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        var place = Left;
        var portals = gates.Select(static name => SceneObject.Find(name)!.Get<TargetableBehaviour>()!).ToList();
        while (true)
        {
            foreach (var site in sites) Pitch(site);
            Recruit();
            var (left, right) = (FindEnemies(Left, Near).Count, FindEnemies(Right, Near).Count);
            if (left != right) place = left > right ? Left : Right;
            foreach (var squad in Squads)
            {
                var village = left == 0 || right == 0 ? place : squad.squadFamily is SquadFamily.HERO or SquadFamily.PSY ? Left : Right;
                var portal = portals.Find(portal => portal.Enabled && Vector2.Distance(portal.GetPosition(), village) < Near);
                var post = portal == null ? village : Vector2.Lerp(portal.GetPosition(), village, BeforePortal);
                Lead(squad, post, village);
            }
            if (FindNearest(place, Near) is { Exists: true } enemy) UsePowers(enemy.GetPosition());
            CallHero(Start);
            yield return Wait.Seconds(1);
        }
    }
}

/// <summary>Only takes care of the left village.</summary>
[PlaysStage("Minigame17", GameDifficulty.Normal)]
internal sealed class Minigame17Patron : Minigame17Player
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            Pitch("BarracksHolder1");
            SendAll(Left);
            yield return Wait.Seconds(1);
        }
    }
}
