using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Calls Clerk Zero, and records how long each of his phases takes.</summary>
internal abstract class ClerkPlayer : StagePlayer
{
    private int act;
    private double begin;

    protected ClerkZeroArena Arena => (ClerkZeroArena)TriggerLogic.Current!;

    protected override IEnumerator<Wait> Play()
    {
        Arena.CallBoss();
        while (true)
        {
            Fight();
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }

    protected abstract void Fight();

    protected override void OnPhysicsStep()
    {
        if (Arena.Act == act) return;
        if (act > 0) Notes.Add($"Act {act} took {TimeSpan.FromSeconds(Time.Now - begin):mm\\:ss}");
        (act, begin) = (Arena.Act, Time.Now);
    }
}

/// <summary>Stays near him with the units that can reach him in the air, away from diving minions. Squads run from beams that come close.</summary>
[PlaysStage("clerk", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class ClerkWinner : ClerkPlayer
{
    private static readonly string[] army = ["ArmyMarine", "ArmySniper", "ArmyGunner"];
    private static readonly string[] refineries = ["West refinery", "East refinery"];

    private readonly ClerkPosts posts = new(new Vector2(240, 160), -MathF.PI / 2, new Vector2(350, 260), new Vector2(2050, 1200));
    private int deployed;

    public override bool Wins => true;

    protected override void Fight()
    {
        var landing = PlaceOf("South station");
        while (Deploy(army[deployed % army.Length], landing)) deployed++;
        CallHero(landing);
        for (var i = 0; i < Squads.Count; i++)
        {
            if (Squads[i].IsTeleporting) continue;
            var destination = GetPost(i);
            if (PostOf(Squads[i]) != destination) Squads[i].ChangeSquadPosition(destination, showFeedback: false);
        }
    }

    /// <summary>One squad first takes care of a lost refinery.</summary>
    private Vector2 GetPost(int squad) =>
        squad == 0 && Array.Find(refineries, IsLost) is { } lost ? PlaceOf(lost) : posts.Find(Arena.Clerk!, Squads, squad);

    private static bool IsLost(string refinery) => SceneObject.Find(refinery)!.Get<CheckpointScript>()!.GetStructure() == null;
}

/// <summary>Calls Clerk Zero, but never moves any units, not even the hero after he lands again. Without the call, it could still win.</summary>
[PlaysStage("clerk", GameDifficulty.Normal)]
internal sealed class ClerkOnlooker : ClerkPlayer
{
    public override bool Wins => false;

    protected override void Fight() => CallHero(PlaceOf("South station"));
}
