using Quellmarch.Battlefield;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>A crowd of enemies attacks the squad, and in most jobs a squad of rangers in front of it.</summary>
internal sealed class CrowdLane : JobLane
{
    private const float Most = 120; // seconds
    private const float Plenty = 1e8f; // health points
    private const float InFront = 45, Distance = 350;
    private const int Row = 5;

    private static readonly Vector2 apart = new(30, 40);
    private static readonly SquadKind rangers = SquadKind.Find(SquadType.ARMY_RANGER)!;

    private readonly Job job;
    private readonly Vector2 place;
    private readonly PatrolZoneBehaviourBase zone;
    private readonly List<SquadBehaviour> squads = [];
    private readonly TargetableBehaviour[] enemies;
    private float beaten; // the health of those who have fallen

    public CrowdLane(DamageField field, Job job, SquadKind? squad)
    {
        this.job = job;
        place = field.OpenLane();
        var center = new SceneObject("Zone");
        center.Transform.Place(place.ToVector3());
        zone = center.Add<PatrolZoneBehaviourBase>();
        zone.range = 100;
        if (job.kind != JobKind.HoldOut) squads.Add(field.Deploy(rangers, place));
        if (squad != null) squads.Add(field.Deploy(squad, place - new Vector2(InFront, 0)));
        enemies = new TargetableBehaviour[job.count];
        for (var i = 0; i < job.count; i++) enemies[i] = Bring(i);
    }

    public override void Step(float time)
    {
        for (var i = 0; i < enemies.Length; i++)
        {
            if (IsAlive(enemies[i])) continue;
            beaten += enemies[i].health!.initHealth;
            enemies[i] = Bring(i);
        }
        if (job.kind == JobKind.Beat)
        {
            Result = beaten + enemies.Sum(static enemy => enemy.health!.initHealth - enemy.health.currentHealth);
            IsOver = time >= FightSeconds || !squads.Exists(IsAlive);
        }
        else
        {
            IsOver = time >= Most || squads.Count == 0 || !IsAlive(squads[0]);
            if (squads.Count > 0) Result = time;
        }
        foreach (var squad in squads)
            if (IsAlive(squad)) Lead(squad);
    }

    private static bool IsAlive(TargetableBehaviour enemy) => enemy.IsActiveAndEnabled && enemy.IsAlive();

    private static bool IsAlive(SquadBehaviour squad) => squad.IsActiveAndEnabled && squad.HasUnits();

    private TargetableBehaviour Bring(int number)
    {
        var enemy = PoolManager.Spawn(job.enemies[number % job.enemies.Count])!;
        enemy.Transform.Place((place + new Vector2(Distance, 0) + new Vector2(number / Row, number % Row - Row / 2) * apart).ToVector3());
        enemy.Get<PatrolZoneAIActionBehaviour>()?.SetPatrolZone(zone);
        var body = enemy.GetInChildren<TargetableBehaviour>()!;
        if (body.playerName != Players.PLAYER_1) body.ChangePlayer(Players.PLAYER_1);
        body.health!.SetToMax();
        if (job.kind != JobKind.Beat) body.health.initHealth = body.health.currentHealth = Plenty;
        return body;
    }

    /// <summary>Lets the squad approach the nearest enemy until it can shoot, as a person would.</summary>
    private void Lead(SquadBehaviour squad)
    {
        const float enough = 0.9f; // of its range
        var here = squad.Transform.Position.ToVector2();
        var nearest = enemies.Select(static enemy => enemy.GetPosition()).MinBy(enemy => Vector2.DistanceSquared(enemy, here));
        if (Vector2.Distance(nearest, here) > squad.GetEffectiveRange() * enough) squad.ChangeSquadPosition(nearest, showFeedback: false);
        else if (squad.IsMoving()) squad.StopSquad();
    }
}
