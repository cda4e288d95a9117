using Quellmarch.Bosses;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Fights Old Grumble, and records how long he stays at each base.</summary>
internal abstract class GrumblePlayer : StagePlayer, FellwrightBossObserver
{
    private float begin;

    protected TriggerLogicFellwrightBoss Stage { get; private set; } = null!;
    protected FellwrightBossControllerImplementation Boss { get; private set; } = null!;

    public void OnBossShown(FellwrightBossController controller)
    {
        if (controller.CurrentCycle == 0) begin = Stage.PlayedTime;
        Note("is up");
    }

    public void OnBossHidden(FellwrightBossController controller) => Note("hides");

    public void OnBlastAnnounced(FellwrightBossController controller) => Note("charges his blast");

    public void OnLocationDestroyed(FellwrightBossController controller) => Note("has blasted the base");

    protected override void OnStart()
    {
        Stage = (TriggerLogicFellwrightBoss)TriggerLogic.Current!;
        Boss = Stage.bossControllerObject.Get<FellwrightBossControllerImplementation>()!;
        Boss.Register(this);
        Boss.Health.EventDeath.Add(_ => Note("is beaten"));
        base.OnStart();
    }

    private void Note(string what) =>
        Notes.Add($"{StoryRecord.Clock} place {Boss.CurrentLocation + 1}, {Stage.PlayedTime - begin:0} s: Old Grumble {what}, with {Boss.Health.currentHealth:0}");
}

/// <summary>
/// Attacks him wherever he comes up, runs from his blasts, builds everything it can afford at the home base, and waits for him there at the
/// end.
/// </summary>
[PlaysStage("grumble", GameDifficulty.Normal, GameDifficulty.Easy)]
internal class GrumbleWinner : GrumblePlayer
{
    protected static readonly Vector2 Home = new(-600, -400);

    private int deployed;

    public override bool Wins => true;

    /// <summary>Seconds between two decisions.</summary>
    protected virtual float Pause => 0.5f;

    protected virtual IReadOnlyList<string> Army { get; } = ["ArmyMarine", "ArmyGunner", "ArmySniper"];

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            Build();
            while (Deploy(Army[deployed % Army.Count], Home)) deployed++;
            if (Stage.CurrentLocation < Stage.bossLocations.Count) SendAll(NextPlace());
            yield return Wait.Seconds(Pause);
        }
    }

    protected virtual Vector2 NextPlace()
    {
        if (!Boss.Object.ActiveSelf || Boss.CurrentState == FellwrightBossStates.Traveling) return Home;
        var place = Stage.bossLocations[Stage.CurrentLocation];
        var (boss, wrecked) = (place.Position, place.blastCenterReferenceObject.Transform.Position.ToVector2());
        if (Boss.AttackingState.IsChargingBlast && Stage.CurrentLocation < 2) return wrecked + Vector2.Normalize(Home - wrecked) * 470;
        return boss + Vector2.Normalize(wrecked - boss) * 120;
    }

    protected virtual void Build()
    {
        var sites = new List<TowerHolderScript>();
        SceneObject.FindAll(sites);
        foreach (var site in sites)
            if (site.CanFortify && Vector2.Distance(site.Transform.Position.ToVector2(), PlaceOf("Checkpoint0")) < 300 && Player.CanFortifyTowerHolder(TowerType.MINIGUN))
                Player.BuildTower(TowerType.MINIGUN, site);
    }
}

/// <summary>Only makes a decision every five seconds, and only uses rangers.</summary>
[PlaysStage("grumble", GameDifficulty.Normal, Order = 1)]
internal sealed class GrumbleBeginner : GrumbleWinner
{
    protected override float Pause => 5;

    protected override IReadOnlyList<string> Army { get; } = ["ArmyMarine"];
}

/// <summary>Only watches.</summary>
[PlaysStage("grumble", GameDifficulty.Normal)]
internal sealed class GrumbleOnlooker : GrumblePlayer
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        yield break;
    }
}
