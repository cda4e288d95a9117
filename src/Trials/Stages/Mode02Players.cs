using Quellmarch.Battlefield;
using Quellmarch.Engine.Ground;
using Quellmarch.Heroes;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>
/// Deploys two squads, breaks both legs on the way in, takes the chest and walks back through the ice. Whenever an enemy is near one of them, all go
/// there, and the hero stays behind the others. The third squad waits at the ring.
/// </summary>
[PlaysStage("Mode02", GameDifficulty.Normal)]
internal sealed class Mode02Winner : StagePlayer
{
    private const float Threat = 230, Heels = 140, Near = 110, AtIce = 400, Weak = 0.5f, Healed = 0.9f;
    private const int Attempts = 4; // a squad that is too expensive, or one too many, stays at home

    private static readonly string[] army = ["MasterGuardian", "ArmyGunner", "ArmyMarine"]; // for the wolves, the bones, and whoever shoots

    private static readonly (string Bone, Vector2 Place)[] legs = [("targetableBoneState1", new(-740, -470)), ("targetableBoneState2", new(-10, 20))];
    private static readonly Vector2[] spine = [new(-880, -600), new(-300, -170), new(300, 160), new(700, 380), new(1180, 430)];

    /// <summary>A wall of ice is in front of the third place, and one in front of the fourth.</summary>
    private static readonly Vector2[] wayHome = [new(700, 380), new(300, 160), new(40, -40), new(-400, -250), new(-880, -600)];

    private readonly GroundPath way = new();
    private List<SquadBehaviour>? onTheWay; // without whoever waits at the ring
    private bool isResting;

    public override bool Wins => true;

    protected override List<SquadBehaviour> Squads =>
        onTheWay == null ? base.Squads : onTheWay.FindAll(static squad => squad != null && squad.Object.ActiveInScene);

    protected override IEnumerator<Wait> Play()
    {
        var landing = PlaceOf(TriggerLogicModo02.Tail);
        foreach (var kind in army)
        {
            for (var i = 0; i < Attempts && !Deploy(kind, landing); i++) yield return Wait.Seconds(0.5f);
            yield return Wait.Seconds(1);
        }
        foreach (var (bone, place) in legs)
        {
            yield return Do(GoTo(place));
            while (SceneObject.Find(bone) is { } standing && standing.Get<HealthBehaviour>()!.IsAlive())
            {
                var target = standing.Get<TargetableBehaviour>()!;
                var neighbour = FindNeighbour();
                if (target.IsTargetable() && Player.IsManualTarget(target) == (neighbour != null)) Player.ToggleManualTarget(target);
                if (neighbour != null) AttackMove(neighbour.GetPosition());
                else SendAll(place, Near);
                yield return Wait.Seconds(0.5f);
            }
        }
        foreach (var place in spine.Skip(2)) yield return Do(GoTo(place));
        while (Goal == 0)
        {
            SendAll(PlaceOf(TriggerLogicModo02.Chest), 40);
            yield return Wait.Seconds(0.5f);
        }
        onTheWay = [.. base.Squads];
        foreach (var place in wayHome) yield return Do(Escape(place, landing));
        onTheWay = null;
        while (true)
        {
            Hold(landing);
            yield return Wait.Seconds(0.5f);
        }
    }

    /// <summary>Whoever is in the way is fought. They run from the old alpha, because he is slower, and only fight him where ice stops them.</summary>
    private IEnumerator<Wait> Escape(Vector2 place, Vector2 landing)
    {
        while (!AreAllNear(place, Near))
        {
            UsePowersOnCrowds();
            Deploy("ArmyMarine", landing);
            var ice = FindIce(place);
            if (FindNeighbour(withAlpha: ice != null) is { Exists: true } enemy && (ice != null || !IsAlphaNear)) AttackMove(enemy.GetPosition());
            else if (ice != null) Break(ice);
            else SendAll(place, Near);
            KeepHeroAway();
            yield return Wait.Seconds(0.5f);
        }
    }

    /// <summary>The block on the straight way there, if that is what keeps them from going on.</summary>
    private TargetableBehaviour? FindIce(Vector2 place)
    {
        if (Player.GetMainHeroSquad() is not { Exists: true } hero) return null;
        var here = hero.Transform.Position.ToVector2();
        if (SceneGround.Current.FindPath(here, place, AreaMask.Walkable, way) && !way.IsPartial) return null;
        return World.GetPlayerUnits(Players.PLAYER_1)
            .FindAll(block => block.Get<BorealisIceBlockController>() != null && block.IsAlive() && Vector2.Distance(block.GetPosition(), here) < AtIce)
            .MinBy(block => Vector2.Distance(block.GetPosition(), here) + Vector2.Distance(block.GetPosition(), place));
    }

    private void Break(TargetableBehaviour ice)
    {
        if (!Player.IsManualTarget(ice)) Player.ToggleManualTarget(ice);
        foreach (var squad in Squads)
        {
            if (squad.IsTeleporting) continue;
            if (!Utils.IsInRange(squad.Transform.Position.ToVector2(), ice.GetPosition(), squad.GetEffectiveRange())) Attack(squad, ice);
            else if (squad.IsMoving()) squad.StopSquad();
        }
    }

    /// <summary>All shoot from the ring at whoever comes.</summary>
    private void Hold(Vector2 ring)
    {
        UsePowersOnCrowds();
        SendAll(ring, Near);
        KeepHeroAway();
    }

    /// <summary>From the old alpha's teeth, behind the squad that is farthest from him.</summary>
    private void KeepHeroAway()
    {
        if (Player.GetMainHeroSquad() is not { Exists: true } hero) return;
        if (FindEnemies(hero.Transform.Position.ToVector2(), Near).Find(IsAlpha) is not { Exists: true } alpha) return;
        var shelter = Squads.Where(squad => squad != hero && !squad.IsTeleporting).MaxBy(squad => DistanceTo(squad, alpha.GetPosition()));
        if (shelter == null) return;
        var place = shelter.Transform.Position.ToVector2();
        hero.ChangeSquadPosition(place + Vector2.Normalize(place - alpha.GetPosition() + new Vector2(0, 1)) * Near / 2, showFeedback: false);
    }

    private bool IsAlphaNear => Squads.Exists(squad => FindEnemies(squad.Transform.Position.ToVector2(), Heels).Exists(IsAlpha));

    private static bool IsAlpha(TargetableBehaviour enemy) => enemy.Object.Name == "Old alpha";

    private IEnumerator<Wait> GoTo(Vector2 place)
    {
        while (isResting || !AreAllNear(place, Near) || FindNeighbour() != null)
        {
            var hero = Squads.Find(static squad => squad is HeroSquadBehaviour);
            var weakest = hero == null ? Health : Math.Min(Health, HealthOf([hero]));
            isResting = isResting ? weakest < Healed : weakest < Weak;
            if (FindNeighbour() is { Exists: true } enemy)
            {
                UseHeroPowers();
                AttackMove(enemy.GetPosition());
            }
            else if (isResting)
            {
                foreach (var squad in Squads)
                    if (squad.IsMoving()) squad.StopSquad();
            }
            else SendAll(place, Near);
            if (hero != null) HoldBack(hero, place);
            yield return Wait.Seconds(0.5f);
        }
    }

    /// <summary>Everything is lost with the hero, so he isn't the first to meet anyone.</summary>
    private void HoldBack(SquadBehaviour hero, Vector2 place)
    {
        var first = Squads.Where(squad => squad != hero).MinBy(squad => DistanceTo(squad, place));
        if (first != null && DistanceTo(hero, place) < DistanceTo(first, place) && DistanceTo(first, place) > Near)
            hero.ChangeSquadPosition(first.Transform.Position.ToVector2(), showFeedback: false);
    }

    private static float DistanceTo(SquadBehaviour squad, Vector2 place) => Vector2.Distance(squad.Transform.Position.ToVector2(), place);

    private TargetableBehaviour? FindNeighbour(bool withAlpha = true) =>
        Squads.Select(squad => FindEnemies(squad.Transform.Position.ToVector2(), Threat).Find(enemy => withAlpha || !IsAlpha(enemy)))
            .FirstOrDefault(static enemy => enemy != null);
}

/// <summary>Takes no one along, and runs.</summary>
[PlaysStage("Mode02", GameDifficulty.Normal)]
internal sealed class Mode02Loner : StagePlayer
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            SendAll(PlaceOf(Goal == 0 ? TriggerLogicModo02.Chest : TriggerLogicModo02.Tail), 40);
            yield return Wait.Seconds(0.5f);
        }
    }
}
