using Quellmarch.Bosses;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Stages;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Records how long each of Clerk Zero's phases takes.</summary>
internal abstract class Stage14Player : StagePlayer
{
    private object? state;
    private double begin;

    protected EnemyPeripheralBossAI Clerk { get; private set; } = null!;

    protected bool Fights => Clerk.CurrentState != null;

    protected override void OnStart()
    {
        Clerk = ((TriggerLogicStage14)TriggerLogic.Current!).bossController.Get<EnemyPeripheralBossAI>()!;
        base.OnStart();
    }

    protected override void OnPhysicsStep()
    {
        if (Clerk.CurrentState == state) return;
        Notes.Add($"{StoryRecord.Clock} {(Clerk.CurrentState == null ? "a pause" : "an act")} begins, after {TimeSpan.FromSeconds(Time.Now - begin):mm\\:ss}");
        (state, begin) = (Clerk.CurrentState, Time.Now);
    }
}

/// <summary>
/// Captures both refineries in the south. Then it keeps the units that can reach him in the air around the hole. Squads run from beams that
/// come close.
/// </summary>
[PlaysStage("Stage14", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Stage14Winner : Stage14Player
{
    private const float Weak = 0.4f, Healed = 0.85f;

    private static readonly string[] army = ["MasterChanneller", "ArmyMarine"];
    private static readonly string[] refineries = ["CheckpointWest", "CheckpointEast"];
    private static readonly string[] sites = ["Tower site west", "Tower site east", "Tower site northwest", "Tower site northeast"];
    private static readonly string[] gifts = ["PickupCommandPoint", "Permit"];
    private static readonly string[] factories = ["EnemyPeripheralSpawnerWest", "EnemyPeripheralSpawnerEast"];
    private static readonly Vector2 home = new(0, -560), behindTheLines = new(0, -260);

    private readonly ClerkPosts posts = new(new Vector2(185, 225), MathF.PI, new Vector2(-560, -520), new Vector2(560, 820), 0.55f);
    private int deployed;
    private bool isResting;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            var landing = Fights ? behindTheLines : home;
            while (Deploy(army[deployed % army.Length], landing)) deployed++;
            if (Player.currentCommandPoints == 0)
                foreach (var refinery in refineries) BuildTower(refinery, TowerType.MINIGUN);
            CallHero(landing);
            if (Fights) Fight();
            else if (!Clerk.Object.ActiveSelf) Prepare();
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }

    private static Vector2 Beside(string refinery) => PlaceOf(refinery) + new Vector2(0, -45);

    private static bool IsLost(string refinery) => SceneObject.Find(refinery)!.Get<CheckpointScript>()!.GetStructure() == null;

    /// <summary>
    /// Goes west first, then to the factories that would take it back, and to the second refinery last, because capturing it calls him.
    /// </summary>
    private void Prepare()
    {
        isResting = isResting ? Health < Healed : Health < Weak;
        var (west, east) = (refineries[0], refineries[1]);
        if (IsLost(west)) SendAll(isResting ? home : Beside(west));
        else if (isResting) SendAll(Beside(west));
        else if (Array.Find(factories, static name => SceneObject.Find(name) != null) is { } factory) SendAll(PlaceOf(factory) + new Vector2(0, -70));
        else SendAll(Beside(east));
    }

    /// <summary>A task for one squad: a lost refinery, or a command point in the north once the factories there are gone.</summary>
    private Vector2? FindErrand()
    {
        if (Array.Find(refineries, IsLost) is { } lost) return PlaceOf(lost);
        return Clerk.CurrentState != Clerk.FirstState && Array.Find(gifts, static name => SceneObject.Find(name) != null) is { } gift ? PlaceOf(gift) : null;
    }

    private void Fight()
    {
        Mark(Clerk);
        foreach (var name in sites)
            if (SceneObject.Find(name)?.Get<TowerHolderScript>() is { Exists: true, CanFortify: true } site) BuildTower(site, TowerType.MINIGUN);
        for (var i = 0; i < Squads.Count; i++)
        {
            if (Squads[i].IsTeleporting) continue;
            var destination = i == 0 && FindErrand() is { } errand ? errand : posts.Find(Clerk, Squads, i);
            if (PostOf(Squads[i]) != destination) Squads[i].ChangeSquadPosition(destination, showFeedback: false);
        }
    }
}

/// <summary>Goes north immediately, and stays there.</summary>
[PlaysStage("Stage14", GameDifficulty.Normal)]
internal sealed class Stage14Plaintiff : Stage14Player
{
    private static readonly Vector2 north = new(0, 560);

    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            CallHero(north);
            SendAll(north);
            yield return Wait.Seconds(1);
        }
    }
}
