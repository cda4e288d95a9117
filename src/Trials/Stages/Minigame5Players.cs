using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Clears the road bit by bit, destroys each prison on it, and attacks the mother with all the units it has freed.</summary>
[PlaysStage("Minigame5", GameDifficulty.Normal, GameDifficulty.Easy)]
internal class Minigame5Winner : StagePlayer
{
    private const float Near = 330, Step = 150, Reach = 90, AtHerFeet = 50, Together = 150, InTheWay = 0.5f;
    private const int Many = 3, Patience = 12; // the last one is a number of looks around

    protected const string Egg = "EnemyFellwrightEggBase";

    private static readonly Vector2 landing = new(1080, -600);

    // The bends of the road, in order.
    private static readonly Vector2[] road =
    [
        landing, new(600, -560), new(180, -500), new(-330, -560), new(-850, -520), new(-1000, -470), new(-1080, -170), new(-1020, 250), new(-980, 430),
        new(-820, 560), new(-471, 603), new(-200, 520), new(60, 400),
    ];

    private int count, patience, waited; // for enemies that can't be reached, and for units that fall behind

    public override bool Wins => true;

    /// <summary>What it breaks on its way.</summary>
    protected virtual IReadOnlyList<string> Targets { get; } =
        ["EnemyFellwrightGuardianPrison1", "EnemyFellwrightGuardianPrison2", "EnemyFellwrightGuardianPrison3", Egg];

    protected override IEnumerator<Wait> Play()
    {
        var (here, next) = (landing, 0);
        while (!IsMotherAwake)
        {
            CallHero(here);
            if (!Fight(here) && IsTogether(here))
            {
                var target = Targets.Select(static name => SceneObject.Find(name)).FirstOrDefault(target => target != null && IsStanding(target)
                    && Vector2.Distance(target.Transform.Position.ToVector2(), here) < Near);
                if (target != null) here = Strike(target);
                else if (next < road.Length && Vector2.Distance(here, road[next]) <= Step) here = road[next++];
                else if (next < road.Length) here += Vector2.Normalize(road[next] - here) * Step;
            }
            yield return Wait.Seconds(0.5f);
        }
        while (true)
        {
            MeetMother(SceneObject.Find("FellwrightMiniBoss"));
            yield return Wait.Seconds(0.5f);
        }
    }

    /// <summary>
    /// She can't spit at those at her feet. Moving units don't attack, so only those that she has left behind get an order.
    /// </summary>
    private void MeetMother(SceneObject? mother)
    {
        if (mother == null || !IsStanding(mother)) return;
        var place = mother.Transform.Position.ToVector2();
        CallHero(place);
        ThrowGun(place + new Vector2(-120, 0));
        UseHeroPowers();
        Aim(mother);
        foreach (var squad in Squads)
            if (!squad.IsTeleporting && !squad.IsMoving() && Vector2.Distance(squad.Transform.Position.ToVector2(), place) > AtHerFeet)
                squad.ChangeSquadPosition(place, showFeedback: false);
    }

    private static bool IsMotherAwake => SceneObject.Find("FellwrightMiniBoss") is { } mother && mother.ActiveInScene;

    private static bool IsStanding(SceneObject target) => target.Get<HealthBehaviour>()!.IsAlive();

    private bool IsTogether(Vector2 here)
    {
        if (AreAllNear(here, Together) || ++waited > Patience)
        {
            waited = 0;
            return true;
        }
        SendAll(here, Reach);
        return false;
    }

    /// <summary>False if no enemy is there.</summary>
    private bool Fight(Vector2 here)
    {
        var enemies = FindEnemies(here, Near);
        patience = enemies.Count == count ? patience - 1 : Patience;
        count = enemies.Count;
        if (count == 0 || patience < 0) return false;
        var nearest = enemies.MinBy(enemy => Vector2.Distance(enemy.GetPosition(), here))!.GetPosition();
        ThrowGun(Vector2.Lerp(here, nearest, InTheWay));
        SendAll(Vector2.Distance(here, nearest) > Reach ? nearest + Vector2.Normalize(here - nearest) * Reach : here, Reach);
        if (enemies.Count >= Many) UseHeroPowers();
        return true;
    }

    private void Aim(SceneObject target)
    {
        var aim = target.Get<TargetableBehaviour>()!;
        if (!Player.IsManualTarget(aim)) Player.ToggleManualTargets([aim]);
    }

    /// <summary>Returns where the units are during the attack.</summary>
    private Vector2 Strike(SceneObject target)
    {
        var place = target.Transform.Position.ToVector2() + new Vector2(0, -60);
        Aim(target);
        SendAll(place, Reach);
        return place;
    }
}

/// <summary>Goes straight to the egg, and frees nobody on its way.</summary>
[PlaysStage("Minigame5", GameDifficulty.Normal)]
internal sealed class Minigame5Visitor : Minigame5Winner
{
    public override bool Wins => false;

    protected override IReadOnlyList<string> Targets { get; } = [Egg];
}
