using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Builds towers in front of the hand, sends the hero to get energy, and meets whoever comes close with all squads.</summary>
[PlaysStage("Minigame21", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame21Winner : CarefulPlayer
{
    private const string Crystals = "Checkpoint1";
    private const float Sight = 480;

    private static readonly Vector2 hand = new(0, -250);
    private static readonly string[] holders = ["TowerHolder2", "TowerHolder1", "TowerHolder3"];
    private static readonly string[] squads = ["ArmySniper", "MechaShellstorm", "MasterDiplomat", "MechaBrawler"];

    private int deployed;

    private static bool IsOurs(string field) => SceneObject.Find(field)!.Get<CapturableScript>()!.currentPlayer == Players.PLAYER_0;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        var sites = holders.Select(static name => SceneObject.Find(name)!.Get<TowerHolderScript>()!).ToList();
        while (true)
        {
            foreach (var site in sites)
                if (site.CanFortify && Player.CanFortifyTowerHolder(TowerType.MINIGUN)) Player.BuildTower(TowerType.MINIGUN, site);
            if (Deploy(squads[deployed % squads.Length], hand + new Vector2(0, -90))) deployed++;
            Guard(hand, Sight, hand + new Vector2(0, 100), hand + new Vector2(0, -150));
            if (FindNearest(hand, Sight) is { Exists: true } enemy && !Player.IsManualTarget(enemy)) Player.ToggleManualTarget(enemy);
            var hero = Player.GetMainHeroSquad();
            if (hero != null && !IsOurs(Crystals)) Send(hero, PlaceOf(Crystals));
            CallHero(hand + new Vector2(0, -90));
            yield return Wait.Seconds(1);
        }
    }
}

/// <summary>Thinks that a hand can look after itself, and goes to see the thumb.</summary>
[PlaysStage("Minigame21", GameDifficulty.Normal)]
internal sealed class Minigame21Hiker : StagePlayer
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        SendAll(PlaceOf("Finger5") + new Vector2(-120, 0));
        yield break;
    }
}
