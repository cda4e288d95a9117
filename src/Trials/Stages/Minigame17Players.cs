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

    private static readonly string[] sites = ["BarracksHolder1", "BarracksHolder2", "BarracksHolder3", "BarracksHolder4", "BarracksHolder5"];

    private readonly List<TowerHolderScript> holders = [];

    /// <summary>Builds barracks wherever there is room.</summary>
    protected void Pitch()
    {
        // A site is switched off while there are barracks on it.
        if (holders.Count == 0) holders.AddRange(sites.Select(static site => SceneObject.Find(site)!.Get<TowerHolderScript>()!));
        foreach (var holder in holders)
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

/// <summary>
/// Builds barracks for each village and on the bridge. If nearly all enemies are in one village, everybody goes there; otherwise, half of the
/// army goes to each.
/// </summary>
[PlaysStage("Minigame17", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame17Winner : Minigame17Player
{
    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        var place = Left;
        while (true)
        {
            Pitch();
            Recruit();
            var (left, right) = (FindEnemies(Left, Near).Count, FindEnemies(Right, Near).Count);
            if (left != right) place = left > right ? Left : Right;
            foreach (var squad in Squads)
            {
                var village = left * 3 < right || right * 3 < left ? place : squad.squadFamily is SquadFamily.HERO or SquadFamily.PSY ? Left : Right;
                Lead(squad, FindNearest(village, Near) is { Exists: true } near ? near.GetPosition() : village, village);
            }
            if (FindNearest(place, Near) is { Exists: true } enemy) UsePowers(enemy.GetPosition());
            CallHero(Start);
            yield return Wait.Seconds(1);
        }
    }
}

/// <summary>Only takes care of the left village. Barracks alone can't hold the other.</summary>
[PlaysStage("Minigame17", GameDifficulty.Normal)]
internal sealed class Minigame17Patron : Minigame17Player
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            Pitch();
            Recruit();
            Lead(FindNearest(Left, Near) is { Exists: true } enemy ? enemy.GetPosition() : Left, Left);
            yield return Wait.Seconds(1);
        }
    }
}
