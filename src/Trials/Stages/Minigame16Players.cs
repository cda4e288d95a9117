using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Holds both sides at the same time with half of the units each, and then the center with all of them.</summary>
[PlaysStage("Minigame16", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame16Winner : StagePlayer
{
    private const float Near = 60, Rested = 0.85f;

    private bool isResting = true; // before the last switch

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            CallHero(PlaceOf("HeroPosition"));
            isResting &= Health < Rested;
            foreach (var squad in Squads) Send(squad, FindPost(squad));
            yield return Wait.Seconds(0.5f);
        }
    }

    private static bool IsOurs(string name) => SceneObject.Find(name)!.Get<CapturableScript>()!.currentPlayer == Players.PLAYER_0;

    private static void Send(SquadBehaviour squad, string post)
    {
        var place = PlaceOf(post) + new Vector2(0, -45);
        var isAway = !squad.IsMoving() && Vector2.Distance(squad.Transform.Position.ToVector2(), place) > Near;
        if (!squad.IsTeleporting && (squad.rallyPoint != place || isAway)) squad.ChangeSquadPosition(place, showFeedback: false);
    }

    /// <summary>Units that have finished on their side help the others.</summary>
    private string FindPost(SquadBehaviour squad)
    {
        var (mine, other) = squad.squadFamily is SquadFamily.ARMY or SquadFamily.MECHA ? ("SwitchLeft", "SwitchRight") : ("SwitchRight", "SwitchLeft");
        if (Goal > 0) return isResting ? "HeroPosition" : "SwitchMid"; // even if machines turn a side back
        isResting = true;
        return !IsOurs(mine) ? mine : other;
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
