using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>
/// Stays at home. Half of the squads watch the northern arm of the base, the other half the southern one, and there are guns at the
/// refinery.
/// </summary>
[PlaysStage("Stage12", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Stage12Winner : StagePlayer
{
    private const string Base = "CheckpointAreaFinal";
    private const float InDanger = 320;

    private static readonly string[] army = ["ArmyMarine", "ArmySniper"];
    private static readonly string[] commandPoints = ["PickupCommandPoint", "Lost command point 1", "Lost command point 2", "Lost command point 3"];
    private static readonly Vector2[] posts = [new(590, 250), new(600, -470)];
    private static readonly Vector2 home = new(640, -190);

    private int deployed;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            CallHero(home);
            if (Deploy(army[deployed % army.Length], posts[deployed % posts.Length])) deployed++;
            else if (Player.currentCommandPoints == 0) BuildTower(Base, TowerType.MINIGUN);
            for (var i = 0; i < Squads.Count; i++) Send(Squads[i], NextPlace(i));
            UsePowersOnCrowds();
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }

    private void Send(SquadBehaviour squad, Vector2 place)
    {
        if (!squad.IsTeleporting && PostOf(squad) != place) squad.ChangeSquadPosition(place, showFeedback: false);
    }

    private Vector2 NextPlace(int squad)
    {
        if (squad == 0 && Array.Find(commandPoints, static name => SceneObject.Find(name) is { ActiveInScene: true }) is { } gift) return PlaceOf(gift);
        if (FindEnemies(PlaceOf(Base), InDanger).Count > 0) return home;
        return posts[squad % posts.Length];
    }
}

/// <summary>Opens one door after the other with all units, to get a command point on an island. By then, the enemy is at home.</summary>
[PlaysStage("Stage12", GameDifficulty.Normal)]
internal sealed class Stage12Explorer : StagePlayer
{
    private static readonly string[] way = ["SwitchBridgeTwoFinalTop", "SwitchBridgeOneTwo", "SwitchBridgeOneThree", "SwitchBridgeThreeIsle"];
    private static readonly Vector2 isle = new(20, 610);

    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            var next = Array.Find(way, static console => SceneObject.Find(console)!.Get<CapturableScript>()!.currentPlayer != Players.PLAYER_0);
            SendAll(next == null ? isle : PlaceOf(next) + new Vector2(0, -40));
            yield return Wait.Seconds(0.5f);
        }
    }
}
