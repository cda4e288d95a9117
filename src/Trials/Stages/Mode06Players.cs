using Quellmarch.Meta;
using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>Turns each barrier before going through it, and makes the machines walk into its own barriers while no console is marked.</summary>
[PlaysStage("Mode06", GameDifficulty.Normal)]
internal sealed class Mode06Winner : SwitchPlayer
{
    private const string RightNeck = "SwitchCoreRight", LeftNeck = "SwitchCoreLeft", TopNeck = "SwitchCoreTop", Core = "SwitchCoreVictory";

    private static readonly string[] way =
        ["SwitchBarrierAreaOne", "SwitchBridgeTwo", "SwitchBarrierAreaTwo", RightNeck, "SwitchBridgeOne", LeftNeck, TopNeck];
    private static readonly string[] necks = [RightNeck, LeftNeck, TopNeck];

    private readonly HashSet<string> taken = []; // the machines may take them back later

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            CallHero(PlaceOf("SquadPosition2"));
            taken.UnionWith(way.Where(IsOurs));
            foreach (var console in way.Where(IsOurs)) CallHero(Beside(console)); // if nobody is left who could see his usual place
            var next = FindNext();
            if (taken.Contains(LeftNeck)) SendAll(IsMarked(next) ? Beside(next) : PlaceOf("PatrolCore"), near: 60); // no one stays outside to shoot
            else Advance(IsMarked(next) ? Beside(next) : PlaceOf("Handle") + new Vector2(260, -30)); // far enough away for the machines to come through
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }

    /// <summary>
    /// All necks have to be held at the same time. Then it captures the console in the core again and again, until the last one can be captured.
    /// </summary>
    private string FindNext()
    {
        if (IsMarked(Core)) return Core;
        var next = Array.Find(way, console => !taken.Contains(console));
        if (next == null && Goal == 0) next = Array.Find(necks, static neck => !IsOurs(neck));
        return next ?? (IsOurs(TopNeck) ? Core : TopNeck);
    }

    private static Vector2 Beside(string console) => PlaceOf(console) + new Vector2(0, -40);

    private static bool IsMarked(string console) => SceneObject.Find(console)!.Get<ConsoleMark>()!.Enabled;
}

/// <summary>Turns the first barrier and then runs up and down behind it. Only standing squads can shoot.</summary>
[PlaysStage("Mode06", GameDifficulty.Normal)]
internal sealed class Mode06Runner : SwitchPlayer
{
    private static readonly string[] way = ["SwitchBarrierAreaOne", "SwitchBridgeTwo", "SwitchBridgeOne"];

    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        for (var turn = 0;; turn++)
        {
            if (Array.Find(way, static console => !IsOurs(console)) is { } next) Advance(PlaceOf(next) + new Vector2(0, -40));
            else SendAll(PlaceOf(way[1 + turn % 2]), near: 60);
            yield return Wait.Seconds(3);
        }
    }
}
