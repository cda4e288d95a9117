/*
 * Plays the twelfth special mission in three ways, on top of a base class that holds the corridors
 * and sends squads to switches. The winner asks FindNext for each squad's next switch twice a
 * second, and moves the hero to whoever is weakest in a fight. The heap follows its own fixed
 * order and shares only Send with it, while the drillmaster just moves the marines between two
 * points. Each Play is an iterator that gives up control at its waits.
 */
using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Knows which bridge leads to which switch in the twelfth special mission.</summary>
internal abstract class Minigame12Player : StagePlayer
{
    private const string Switch = "army_peripheral_switch";
    private const float Near = 60;

    /// <summary>Each switch with the bridge before it.</summary>
    protected static readonly (string Switch, string? Bridge)[][] Corridors =
    [
        [("top1", null), ("top2", "Bridge top 2"), ("topfinal", "Bridge top 3"), ("midfinal", "Bridge down")],
        [("mid1", "Bridge mid 1"), ("mid2", "Bridge mid 2"), ("midfinal", "Bridge mid 3")],
        [("bottom1", null), ("bottom2", "Bridge bottom 2"), ("bottomfinal", "Bridge bottom 3"), ("midfinal", "Bridge up")],
    ];

    private readonly HashSet<string> taken = []; // the machines can take switches back, but that doesn't close any bridges

    /// <summary>The next switch that can be reached and hasn't been captured yet.</summary>
    protected string? FindNext((string Switch, string? Bridge)[] corridor)
    {
        foreach (var (next, bridge) in corridor)
        {
            // Null can mean two things to the caller: a bridge on the way isn't turned on yet, or,
            // at the end, nothing is left to capture. Either way the squad gets no new order.
            if (bridge != null && SceneObject.Find(bridge)!.Get<PeripheralBridgeScript>()!.state != SwitchState.TurnedOn) return null;
            // A switch is remembered once a look finds it captured, and is passed over from then
            // on, even if it is lost again. All corridors share this memory, so midfinal has to be
            // captured only once.
            if (SceneObject.Find(Switch + next)!.Get<CapturableScript>()!.currentPlayer == Players.PLAYER_0) taken.Add(next);
            if (!taken.Contains(next)) return next;
        }
        return null;
    }

    /// <summary>
    /// Compares exactly: a post even slightly beside the computed place counts as elsewhere.
    /// </summary>
    protected bool IsAt(SquadBehaviour squad, string next) => PostOf(squad) == Beside(next);

    protected void Send(SquadBehaviour squad, string next)
    {
        var place = Beside(next);
        if (HasToGo(squad, place, Near)) squad.ChangeSquadPosition(place, showFeedback: false);
    }

    private static Vector2 Beside(string next) => PlaceOf(Switch + next) + new Vector2(0, -45);
}

/// <summary>Sends one squad along each corridor, and the hero to the squad that needs him most.</summary>
[PlaysStage("Minigame12", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame12Winner : Minigame12Player
{
    private const float InDanger = 300, Rested = 0.9f;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        // Sorted from top to bottom like Corridors, so that a squad's index is also that of its
        // corridor; there can be at most three. The array is never rebuilt, so the others keep
        // their corridors when a squad is gone.
        var squads = Squads.Where(static squad => squad.squadFamily != SquadFamily.HERO).OrderByDescending(static squad => squad.rallyPoint.Y).ToArray();
        while (true)
        {
            // A squad sets out for a new switch only with more than 0.9 of its health: at 0.85 it
            // stays at the last one. If its post is already at the next switch, its health doesn't
            // matter. FindNext comes first, so captures are noted for hurt squads too.
            for (var i = 0; i < squads.Length; i++)
                if (squads[i] != null && FindNext(Corridors[i]) is { } next && (IsAt(squads[i], next) || HealthOf([squads[i]]) > Rested)) Send(squads[i], next);
            Help(squads.Where(static squad => squad != null));
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }

    private void Help(IEnumerable<SquadBehaviour> squads)
    {
        // MinBy returns null if no squad has enemies near, and the hero then keeps his last order.
        var weakest = squads.Where(squad => FindEnemies(Here(squad), InDanger).Count > 0).MinBy(static squad => HealthOf([squad]));
        if (weakest == null) return;
        CallHero(Here(weakest));
        var hero = Squads.Find(static squad => squad.squadFamily == SquadFamily.HERO);
        // The weakest squad may be moving, so he gets a new order only when his post is more than
        // 120 away from it.
        if (hero != null && Vector2.Distance(PostOf(hero), Here(weakest)) > 120) hero.ChangeSquadPosition(Here(weakest), showFeedback: false);
    }

    private static Vector2 Here(SquadBehaviour squad) => squad.Transform.Position.ToVector2();
}

/// <summary>Makes the marines run back and forth in front of the machines. Running units don't shoot.</summary>
[PlaysStage("Minigame12", GameDifficulty.Normal)]
internal sealed class Minigame12Drillmaster : Minigame12Player
{
    private static readonly Vector2[] track = [new(-600, 470), new(-360, 470)];

    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        var marines = Squads.Find(static squad => squad.squadFamily == SquadFamily.ARMY);
        for (var i = 0; marines != null; i++)
        {
            marines.ChangeSquadPosition(track[i % track.Length], showFeedback: false);
            // Waits at least once for each order, or the outer loop would never give up control
            // while the marines stand still. They can be gone after any wait, hence the null
            // check.
            do yield return Wait.Seconds(0.2f);
            while (marines != null && marines.IsMoving());
        }
    }
}

/// <summary>Keeps everybody together, and skips the switches that aren't needed.</summary>
[PlaysStage("Minigame12", GameDifficulty.Normal)]
internal sealed class Minigame12Heap : Minigame12Player
{
    private static readonly string[] order = ["mid1", "bottom1", "top1", "mid2", "bottom2", "top2", "midfinal"];

    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        foreach (var next in order)
        {
            // Asks only for the current owner, and never returns to an earlier switch that the
            // machines have taken back. The order is repeated every second, so squads that join
            // later come along.
            while (SceneObject.Find("army_peripheral_switch" + next)!.Get<CapturableScript>()!.currentPlayer != Players.PLAYER_0)
            {
                foreach (var squad in Squads) Send(squad, next);
                yield return Wait.Seconds(1);
            }
        }
    }
}
