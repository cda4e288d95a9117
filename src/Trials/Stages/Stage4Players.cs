using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Goes from one refinery to the next in the fourth stage, with all units.</summary>
internal abstract class Stage4Player : StagePlayer
{
    private const string CommandPoint = "PickupCommandPoint";
    private const float Near = 300, InDanger = 0.7f, Beaten = 0.5f, Healed = 0.95f;

    private static readonly string[] army = ["ArmyMarine", "ArmyMarine", "ArmySniper"];

    private int deployed;
    private bool isRetreating;
    private float weakest = 1;
    private string weakestNote = "";

    protected static string Home => "Checkpoint4";

    /// <summary>In the order in which it captures them.</summary>
    protected static IReadOnlyList<string> Bases { get; } = ["Checkpoint1", "Checkpoint3", "Checkpoint2"];

    /// <summary>The number of towers at each refinery before it moves on.</summary>
    protected abstract int Towers { get; }

    protected bool IsCharging => Goal == 1;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            Build();
            while (Deploy(army[deployed % army.Length], PlaceOf(Home) + new Vector2(190, 0))) deployed++;
            if (IsCharging)
            {
                NoteWeakest();
                Defend();
            }
            else SendAll(NextPlace());
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }

    /// <summary>Soldiers have priority.</summary>
    protected virtual void Build()
    {
        if (Player.currentCommandPoints > 0 || IsCharging) return;
        foreach (var name in Bases)
            if (!IsSafe(name)) BuildTower(name, TowerType.MINIGUN);
    }

    protected abstract void Defend();

    protected static SceneObject? RefineryOf(string name) =>
        SceneObject.Find(name)!.Get<CheckpointScript>() is { currentPlayer: Players.PLAYER_0 } own ? own.GetStructure() : null;

    protected static float HealthOf(string name) => RefineryOf(name) is { Exists: true } refinery ? refinery.Get<HealthBehaviour>()!.GetFactor() : 0;

    protected int CountEnemies(string name) => World.GetPlayerUnits(Players.PLAYER_1).Count(enemy => enemy.targetType == TargetType.Unit
        && enemy.IsAlive() && VisiblityLayers.IsVisible(enemy.Object) && Vector2.Distance(enemy.Transform.Position.ToVector2(), PlaceOf(name)) < Near);

    protected bool IsFortified(string name) => RefineryOf(name) is { Exists: true } refinery
        && refinery.Get<CheckpointStructureScript>()!.GetTowerHolders().Count(static site => !site.IsEmpty) >= Towers;

    private bool IsSafe(string name) => name == Home || RefineryOf(name) == null || IsFortified(name);

    protected static Vector2 At(string name) => PlaceOf(name) + (name == Home ? new Vector2(190, 0) : new Vector2(-40, 10));

    private void NoteWeakest()
    {
        var now = Bases.Append(Home).Where(static name => RefineryOf(name) != null).Min(HealthOf); // the last refinery may still be landing
        if (now >= weakest) return;
        weakest = now;
        Notes.Remove(weakestNote);
        Notes.Add(weakestNote = $"{StoryRecord.Clock} the weakest refinery of the last stand has {weakest:P0} left");
    }

    private Vector2 NextPlace()
    {
        isRetreating = isRetreating ? Health < Healed : Health < Beaten;
        string[] held = [Home, .. Bases.Where(static name => RefineryOf(name) != null)];
        if (held.Where(name => CountEnemies(name) > 0 && HealthOf(name) < InDanger).MinBy(HealthOf) is { } burning) return At(burning);
        if (held.FirstOrDefault(name => !IsSafe(name)) is { } weak) return At(weak);
        if (isRetreating) return At(held[^1]);
        return held.Length > 1 && SceneObject.Find(CommandPoint) is { } gift
            ? gift.Transform.Position.ToVector2()
            : At(Bases.First(static name => RefineryOf(name) == null));
    }
}

/// <summary>Builds two towers at each refinery before it moves on to the next, and buys shields while the cannon is charging.</summary>
[PlaysStage("Stage4", GameDifficulty.Normal)]
internal sealed class Stage4Winner : Stage4Player
{
    private bool hasSettled;

    public override bool Wins => true;

    protected override int Towers => 2;

    protected override void Build()
    {
        base.Build();
        if (!IsCharging || Player.currentCommandPoints > 0) return;
        foreach (var name in Bases.Reverse())
            if (!BuildTower(name, TowerType.MINIGUN)) ImproveShield(name);
    }

    /// <summary>
    /// The swarm comes back for the refinery that it has just lost, so everyone stays there until it has towers. Then one squad for each, and
    /// the hero where he is needed most.
    /// </summary>
    protected override void Defend()
    {
        UsePowersOnCrowds();
        hasSettled |= Bases.All(IsFortified);
        if (!hasSettled)
        {
            SendAll(At(Bases[^1]));
            return;
        }
        string[] posts = [.. Bases, Home];
        var next = 0;
        foreach (var squad in Squads)
        {
            var post = squad == Player.GetMainHeroSquad() ? posts.MaxBy(CountEnemies)! : posts[next++ % posts.Length];
            if (!squad.IsTeleporting && PostOf(squad) != At(post)) squad.ChangeSquadPosition(At(post), showFeedback: false);
        }
    }
}

/// <summary>Captures all three with one tower each, and goes home.</summary>
[PlaysStage("Stage4", GameDifficulty.Normal)]
internal sealed class Stage4Homesick : Stage4Player
{
    public override bool Wins => false;

    protected override int Towers => 1;

    protected override void Defend() => SendAll(At(Home));
}
