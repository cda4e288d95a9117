using Quellmarch.Game.Tests.Battlefield;
using Quellmarch.Game.Tests.Combat;

namespace Quellmarch.Game.Tests.Scripting;

/// <summary>The effects of stories and films on squads and units.</summary>
public sealed class UnitActionTests
{
    private readonly Template squadTemplate;

    public UnitActionTests()
    {
        _ = new Field();
        var soldier = Field.UnitTemplate(Players.PLAYER_0, fill: t =>
        {
            t.Object.Add<PoolableBehaviour>();
            t.Object.Add<MovementBehaviour>();
            t.Object.Add<NavMovementBehaviour>();
            t.Object.Add<ChangeRallyPointBehaviour>();
            t.Object.Add<RelocateOverlappingScript>();
            t.Object.Add<SquadMemberBehaviour>();
            t.Object.Add<ActionsBehaviour>();
        });
        squadTemplate = Template.Build("squad", o =>
        {
            o.Add<PoolableBehaviour>();
            (o.Add<TargetableBehaviour>().playerName, o.Get<TargetableBehaviour>()!.targetType) = (Players.PLAYER_0, TargetType.None);
            var squad = o.Add<SquadBehaviour>();
            (squad.unit, squad.maxUnits) = (soldier, 1);
        });
    }

    [Fact]
    public void Squads_without_a_place_of_their_own_go_around_the_parent()
    {
        var squads = new[] { Deploy(0), Deploy(40), Deploy(80) };
        var places = Template.Build("Places", o =>
        {
            new SceneObject("1", o).Transform.LocalPosition = new Vector3(100, 0, 0);
            new SceneObject("2", o).Transform.LocalPosition = new Vector3(0, 100, 0);
        }).Instantiate();
        places.Transform.Place(new Vector3(300, 200, 0));
        Content<TriggerMovePlayerSquadsAction>(("positionsParent", places.Transform), ("range", 50f)).Perform();
        Assert.Equal([new Vector2(400, 200), new Vector2(300, 300)], squads.Take(2).Select(squad => squad.rallyPoint));
        Assert.True(Utils.IsInRange(new Vector2(300, 200), squads[2].rallyPoint, 50));
    }

    [Fact]
    public void A_place_is_cleared_also_of_who_stands_exactly_there()
    {
        var (near, far) = (Deploy(0), Deploy(500));
        far.ChangeSquadPosition(new Vector2(700, 0), showFeedback: false);
        CinematicHelperMethods.MovePlayerUnitsAwayFromPoint(near.squadSlots[0].unit!.Transform.Position.ToVector2(), 120);
        Assert.Equal(120, near.rallyPoint.Length(), 1f);
        Assert.Equal(500, far.rallyPoint.X, 1f);
    }

    [Fact]
    public void Stopped_squads_step_aside_again_when_the_film_is_over()
    {
        var director = new SceneObject("Director").Add<TriggerLogic>();
        var member = Deploy(0).squadSlots[0].unit!.Get<RelocateOverlappingScript>()!;
        CinematicHelperMethods.StopPlayerMovingSquads();
        CinematicHelperMethods.SetCinematicMode(true);
        GameLoop.RunSeconds(1);
        Assert.False(member.Enabled);
        director.InCinematicMode = false;
        GameLoop.Run(2);
        Assert.True(member.Enabled);
    }

    [Fact]
    public void A_weapon_without_anybody_fires_once_a_second()
    {
        var enemy = Field.AddUnit(Players.PLAYER_1, 60);
        var weapon = Content<PerformanceWeaponScript>(("_targetable", Field.AddUnit(Players.PLAYER_0, -100))); // determines whose enemies it hits
        weapon.projectileTemplate = Shots.Of<BulletProjectileScript>(b =>
            (b.bulletSpeed, b.projectile) = (600, new SceneObject("Picture", b.Object).Transform));
        (weapon.start, weapon.target) = (weapon.Object, new SceneObject("Aim"));
        (weapon.damage.minDamage, weapon.damage.maxDamage, weapon.damage.rangeType, weapon.damage.areaDamageRange) = (10, 10, RangeType.Area, 50);
        weapon.damage.areaDamageReducedByDistance = false;
        weapon.ChangeTarget(new Vector2(60, 0));
        GameLoop.RunSeconds(3.5);
        Assert.Equal(70, enemy.health!.currentHealth);
    }

    [Fact]
    public void An_action_without_its_reference_says_so_and_holds_nobody_up()
    {
        var errors = new List<string>();
        Action<LogEntry> note = e => errors.Add(e.Message);
        Log.Written.Add(note);
        TriggerAction[] actions =
        [
            Content<TriggerMoveHeroAction>(), Content<TriggerMoveUnitAction>(), Content<TriggerMoveSquadAction>(), Content<TriggerCinematicShakeCamera>(),
            Content<TriggerAnimatorPlayAnimation>(), Content<TriggerTeleportAction>(), Content<TriggerFireProjectileAction>(), Content<TriggerCaptureAction>(),
        ];
        Assert.All(actions, action => Assert.True(action.Perform()));
        Log.Written.Remove(note);
        Assert.Equal(actions.Length, errors.Count);
    }

    private SquadBehaviour Deploy(float x)
    {
        var squad = PoolManager.Spawn(squadTemplate)!.Get<SquadBehaviour>()!;
        squad.Transform.Place(new Vector3(x, 0, 0));
        squad.SpawnUnits();
        squad.Init();
        GameLoop.Run(2);
        return squad;
    }

    /// <summary>Sets fields that otherwise only content sets.</summary>
    private static T Content<T>(params (string Field, object Value)[] fields) where T : Component, new()
    {
        var made = new SceneObject(typeof(T).Name).Add<T>();
        foreach (var (field, value) in fields)
            typeof(T).GetField(field, System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic)!.SetValue(made, value);
        return made;
    }
}
