using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Beats the enemies that come over the tree, captures the crystals, and then clears the gate for the king.</summary>
internal abstract class Stage17Player : StagePlayer
{
    private const string Yard = "Gyrodrome1", Crystals = "Checkpoint1", GateCrystals = "Checkpoint3";
    private const float Weak = 0.45f, Healed = 0.9f;

    private static readonly string[] army = ["MechaBrawler", "MasterGuardian", "ArmySniper"];

    private int deployed;
    private bool isResting;

    protected const float Threat = 330;

    protected static Vector2 Home => new(-780, -430);

    /// <summary>Out of reach of the yard, and not far from it.</summary>
    private static Vector2 Refuge => new(-430, -190);

    protected static bool IsOurs(string place) => SceneObject.Find(place)!.Get<CapturableScript>()!.currentPlayer == Players.PLAYER_0;

    protected IEnumerator<Wait> ClearGate()
    {
        yield return Wait.Seconds(1); // until everybody marches in, there is room for more squads than later
        while (Goal == 0)
        {
            Spend(Home);
            // Without the crystals, nobody new can come.
            isResting = IsOurs(Crystals) && Player.currentCommandPoints > (isResting ? 0 : 1) || Health < (isResting ? Healed : Weak);
            if (isResting) SendAll(FindEnemies(Home, Threat) is [] ? Refuge : Home);
            else March(NextPlace());
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }

    /// <summary>On squads, and on barracks for Gaar who fight.</summary>
    protected void Spend(Vector2 place)
    {
        CallHero(place);
        if (Deploy(army[deployed % army.Length], place)) deployed++;
        else if (Player.currentCommandPoints == 0 && Player.CanFortifyTowerHolder(TowerType.GAAR_BARRACKS) && FindSite(place) is { Exists: true } site)
            Player.BuildTower(TowerType.GAAR_BARRACKS, site);
    }

    private static TowerHolderScript? FindSite(Vector2 place)
    {
        var sites = new List<TowerHolderScript>();
        SceneObject.FindAll(sites);
        return sites.Where(static site => site.Object.Name.StartsWith("GaarHolder", StringComparison.Ordinal) && site.CanFortify && site.IsActiveAndEnabled)
            .MinBy(site => Vector2.Distance(site.Transform.Position.ToVector2(), place));
    }

    private Vector2 NextPlace()
    {
        if (FindEnemies(Home, Threat) is [var visitor, ..]) return visitor.GetPosition();
        if (!IsOurs(Crystals) || Player.currentCommandPoints > 0) return PlaceOf(Crystals) + new Vector2(0, -45);
        if (SceneObject.Find(Yard) is { } yard && yard.Get<HealthBehaviour>()!.IsAlive()) return PlaceOf(Yard) + new Vector2(-110, 0);
        if (FindEnemies(PlaceOf("KingAtTheGate"), 600) is [var enemy, ..]) return enemy.GetPosition();
        return PlaceOf(GateCrystals) + new Vector2(0, 60);
    }
}

/// <summary>Walks beside the king, and surrounds him at his gate.</summary>
[PlaysStage("Stage17", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Stage17Winner : Stage17Player
{
    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        yield return Do(ClearGate());
        while (SceneObject.Find("King") != null)
        {
            var beside = PlaceOf("King") + new Vector2(40, -70);
            Spend(beside);
            March(FindEnemies(beside, Threat) is [var enemy, ..] ? enemy.GetPosition() : beside);
            yield return Wait.Seconds(0.5f);
        }
    }
}

/// <summary>Clears the gate, and thinks that kings can look after themselves.</summary>
[PlaysStage("Stage17", GameDifficulty.Normal)]
internal sealed class Stage17Republican : Stage17Player
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        yield return Do(ClearGate());
        while (true)
        {
            SendAll(new Vector2(-1130, -720));
            yield return Wait.Seconds(0.5f);
        }
    }
}
