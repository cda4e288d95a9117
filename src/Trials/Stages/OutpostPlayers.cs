using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Captures the mine and moves on with three squads, replaces lost ones, and only leaves the pass when it is quiet.</summary>
[PlaysStage("outpost", GameDifficulty.Normal)]
internal sealed class OutpostWinner : StagePlayer
{
    private static readonly string[] army = ["ArmyGunner", "ArmyMarine", "ArmySniper"];

    private static readonly Vector2 pass = new(1040, 655), nestApproach = new(1640, 680), nest = new(1800, 680);

    private int deployed;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            while (Deploy(army[deployed % army.Length], new Vector2(420, 640))) deployed++;
            if (Goal == 0) SendAll(PlaceOf("Mine"));
            else if (Goal < 3) SendAll(pass);
            else SendAll(AreAllNear(nestApproach, 90) || AreAllNear(nest, 220) ? nest : nestApproach);
            yield return Wait.Seconds(1); // pause before looking again
        }
    }
}

/// <summary>Moves the hero out of the way and watches the refinery being raided.</summary>
[PlaysStage("outpost", GameDifficulty.Normal)]
internal sealed class OutpostOnlooker : StagePlayer
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        SendAll(new Vector2(640, 1100));
        yield break;
    }
}

/// <summary>Sends the hero and one squad straight to the nest.</summary>
[PlaysStage("outpost", GameDifficulty.Normal, Order = 1)]
internal sealed class OutpostDaredevil : StagePlayer
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        Deploy("ArmyMarine", new Vector2(420, 640));
        yield return Wait.While(() => Squads.Exists(static squad => squad.IsTeleporting));
        SendAll(PlaceOf("Nest guard"));
    }
}
