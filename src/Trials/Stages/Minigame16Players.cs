using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>
/// Holds both sides at the same time with half of the units each; whoever isn't needed there breaks the factory. In the last hour there is a squad
/// at each switch, and the hero goes where most machines are.
/// </summary>
[PlaysStage("Minigame16", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame16Winner : StagePlayer
{
    private const float Near = 60, Rested = 0.6f, Reach = 280;

    private static readonly string[] switches = ["SwitchMid", "SwitchLeft", "SwitchRight"];

    private static readonly Vector2 aside = new(-150, -170); // out of the Overseer's sight

    private bool isResting = true; // before the last switch
    private string helped = switches[0];

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            CallHero(PlaceOf("HeroPosition"));
            isResting &= Health < Rested;
            foreach (var squad in Squads) Send(squad, FindPost(squad));
            UsePowersOnCrowds();
            yield return Wait.Seconds(0.5f);
        }
    }

    private static bool IsOurs(string name) => SceneObject.Find(name)!.Get<CapturableScript>()!.currentPlayer == Players.PLAYER_0;

    private static bool IsVisited(string post) =>
        SceneObject.Find(post switch { "SwitchLeft" => "Sight on the left", "SwitchRight" => "Sight on the right", _ => "Last sight" }) != null;

    private void Send(SquadBehaviour squad, string post)
    {
        var place = PlaceOf(post) + (IsVisited(post) ? aside : new Vector2(0, -45));
        if (!squad.IsTeleporting && HasToGo(squad, place, Near)) squad.ChangeSquadPosition(place, showFeedback: false);
    }

    private string FindPost(SquadBehaviour squad)
    {
        var isLeft = squad.squadFamily is SquadFamily.ARMY or SquadFamily.MECHA;
        if (Goal > 0) return FindLastPost(squad);
        isResting = true;
        var (mine, other, factory) = isLeft ? ("SwitchLeft", "SwitchRight", "SpawnerLeft") : ("SwitchRight", "SwitchLeft", "SpawnerRight");
        var isSpare = squad.squadFamily is SquadFamily.ARMY or SquadFamily.HERO;
        if (IsOurs(mine)) return isSpare && FindEnemies(PlaceOf(mine), Reach).Count == 0 ? other : mine;
        isSpare &= Squads.Exists(other => other != squad && other.squadFamily == (isLeft ? SquadFamily.MECHA : SquadFamily.PSY));
        return isSpare && SceneObject.Find(factory) != null && FindEnemies(PlaceOf(mine), Reach).Count == 0 ? factory : mine;
    }

    private string FindLastPost(SquadBehaviour squad) => squad.squadFamily switch
    {
        SquadFamily.ARMY => FindSidePost("SwitchLeft"),
        SquadFamily.PSY => FindSidePost("SwitchRight"),
        SquadFamily.HERO => Squads.Exists(static other => other.squadFamily == SquadFamily.MECHA) ? FindHelp() : "SwitchMid",
        _ => isResting ? "HeroPosition" : "SwitchMid",
    };

    /// <summary>While nobody is there, they help in the middle.</summary>
    private string FindSidePost(string side) =>
        FindEnemies(PlaceOf(side), 2 * Reach).Count == 0 && FindEnemies(PlaceOf("SwitchMid"), Reach).Count > 2 ? "SwitchMid" : side;

    /// <summary>The hero only leaves a fight if he is needed much more elsewhere.</summary>
    private string FindHelp()
    {
        var worst = switches.MaxBy(FindNeed)!;
        return helped = FindNeed(worst) > 1.5f * FindNeed(helped) ? worst : helped;
    }

    /// <summary>Many machines, and a squad there that can't bear much more.</summary>
    private float FindNeed(string post)
    {
        var defenders = Squads.FindAll(squad => squad.squadFamily != SquadFamily.HERO && FindLastPost(squad) == post);
        return FindEnemies(PlaceOf(post), Reach).Count * (1.1f - HealthOf(defenders));
    }
}

/// <summary>Runs from one switch to the next and doesn't hold any of them.</summary>
[PlaysStage("Minigame16", GameDifficulty.Normal)]
internal sealed class Minigame16Commuter : StagePlayer
{
    private static readonly Vector2[] way = [new(-400, 0), new(-560, -60)];

    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        for (var i = 0; ; i++)
        {
            CallHero(PlaceOf("HeroPosition"));
            SendAll(way[i % way.Length]);
            yield return Wait.Seconds(2);
        }
    }
}
