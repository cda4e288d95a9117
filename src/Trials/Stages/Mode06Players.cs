using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>Turns each barrier before going through it, makes the machines walk into its own, and then holds those of the core.</summary>
[PlaysStage("Mode06", GameDifficulty.Normal)]
internal sealed class Mode06Winner : SwitchPlayer
{
    private const string RightNeck = "SwitchCoreRight", LeftNeck = "SwitchCoreLeft", TopNeck = "SwitchCoreTop", Core = "SwitchCoreVictory";

    private const int Siege = 2;  // index of the goal
    private const int Enough = 3; // squads to hold more than one place
    private const int Crowd = 3, Reach = 280;

    private static readonly string[] way =
        ["SwitchBarrierAreaOne", "SwitchBridgeTwo", "SwitchBarrierAreaTwo", RightNeck, "SwitchBridgeOne", LeftNeck, TopNeck];
    private static readonly string[] necks = [RightNeck, LeftNeck, TopNeck];

    private readonly HashSet<string> taken = []; // the machines may take them back later
    private string helped = LeftNeck;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            if (Goal >= Siege && Array.Find(necks, static neck => neck != TopNeck && !IsOurs(neck)) is { } lost) CallHero(Beside(lost));
            CallHero(PlaceOf("SquadPosition2"));
            taken.UnionWith(way.Where(IsOurs));
            foreach (var console in way.Where(IsOurs)) CallHero(Beside(console)); // if nobody is left who could see his usual place
            if (Goal >= Siege || FindNext() == TopNeck)
            {
                foreach (var squad in Squads) Hold(squad, FindPost(squad));
                UsePowersOnCrowds();
            }
            else
            {
                var next = FindNext();
                if (taken.Contains(LeftNeck)) SendAll(Beside(next), near: 60); // nobody stays behind to shoot
                else if (IsMarked(next)) Advance(Beside(next));
                else SendAll(PlaceOf("Handle") + new Vector2(260, -30), near: 60); // far enough away for the machines to come through
            }
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }

    /// <summary>All necks have to be held at the same time.</summary>
    private string FindNext() =>
        Array.Find(way, console => !taken.Contains(console)) ?? Array.Find(necks, static neck => !IsOurs(neck)) ?? TopNeck;

    private void Hold(SquadBehaviour squad, string post)
    {
        if (!squad.IsTeleporting && HasToGo(squad, Beside(post), near: 60)) squad.ChangeSquadPosition(Beside(post), showFeedback: false);
    }

    /// <summary>A squad at each switch outside, the others where most machines are, and in the end one in the core: the snipers, or else the hero.</summary>
    private string FindPost(SquadBehaviour squad)
    {
        var isEnd = IsMarked(Core);
        if (isEnd && Squads.Count < Enough) return IsOurs(LeftNeck) || IsOurs(RightNeck) ? Core : RightNeck; // together, through a barrier of ours
        return squad.squadType switch
        {
            "MasterGuardian" => LeftNeck,
            "ArmyMarine" => RightNeck,
            "ArmySniper" when isEnd => Core,
            _ => isEnd && !Squads.Exists(static other => other.squadType == "ArmySniper") ? Core : FindHelp(),
        };
    }

    /// <summary>Nobody leaves a fight for a smaller one.</summary>
    private string FindHelp()
    {
        if (Goal < Siege) return TopNeck;
        var worst = FindNeed(LeftNeck) > FindNeed(RightNeck) ? LeftNeck : RightNeck;
        return helped = FindNeed(worst) >= FindNeed(helped) + Crowd ? worst : helped;
    }

    private int FindNeed(string post) => FindEnemies(PlaceOf(post), Reach).Count;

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
