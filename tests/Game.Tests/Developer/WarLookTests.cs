using Quellmarch.Engine.Sprites;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Watches how the war looks: where shots begin and end, and what units do with their feet.</summary>
public sealed class WarLookTests : SceneTest
{
    private readonly HashSet<RangeAttackBehaviour> watched = [];
    private readonly Dictionary<TargetableBehaviour, (Vector2 Place, int Samples)> marching = [];
    private readonly SortedDictionary<string, int> mistakes = [];
    private readonly HashSet<string> towers = [];
    private int shots, shotsAtTheDead, shotsAtFlyers;

    [Fact]
    public void Shots_meet_their_targets_and_nobody_marches_on_the_spot()
    {
        Play("war");
        GameLoop.Run(2);
        for (var i = 0; i < 4 * 60; i++)
        {
            foreach (var unit in UniqueGameObjects.GetWorld()!.GetAllUnits()) Watch(unit);
            GameLoop.RunSeconds(0.25);
        }
        Assert.Empty(mistakes);
        Assert.True(shotsAtFlyers > 100, $"{shotsAtFlyers} shots at flyers");
        Assert.InRange(shotsAtTheDead, 0, shots / 100);
        Assert.Contains("TowerMinigun", towers);
        Assert.Empty(complaints);
    }

    private void Watch(TargetableBehaviour unit)
    {
        var attack = unit.Get<RangeAttackBehaviour>();
        if (attack == null) return;
        if (watched.Add(attack))
        {
            if (attack is RangeAttackBehaviourWithReloadAndProjectile gun) gun.EventProjectileFired.Add((shot, from, to) => OnShot(gun, shot, from, to));
            if (unit.targetType == TargetType.Structure) attack.RaiseFireEvent.Add((_, _) => towers.Add(unit.Object.Name));
        }
        if (unit.NavMovementBehaviour is { Exists: true } movement && unit.IsAlive()) WatchFeet(unit, movement, attack);
    }

    private void WatchFeet(TargetableBehaviour unit, NavMovementBehaviour movement, RangeAttackBehaviour attack)
    {
        var place = unit.GetPosition();
        var (before, samples) = marching.GetValueOrDefault(unit);
        var marches = movement.movementAnimationDelegate!.IsWalking() && Vector2.Distance(place, before) < 0.5f;
        marching[unit] = (place, marches ? samples + 1 : 0);
        if (marches && samples > 0) Note($"{unit.Object.Name} marches on the spot");

        var way = attack.GetFireDirection().X;
        var reloads = unit.Get<ActionsBehaviour>()!.RunningAction is ReloadAttackBehaviour;
        if (reloads && Math.Abs(way) > 10 && unit.GetInChildren<Sprite>()!.FlipX != way < 0) Note($"{unit.Object.Name} shows his back");
    }

    private void OnShot(RangeAttackBehaviourWithReloadAndProjectile gun, SceneObject shot, Vector3 from, Vector3 to)
    {
        shots++;
        var target = gun.GetTarget();
        if (target == null || !target.IsAlive()) shotsAtTheDead++;
        else if (target.movementSpaceType == MovementSpaceType.Air)
        {
            shotsAtFlyers++;
            if (to.Z < Utils.FLYING_UNITS_HEIGHT) Note($"{gun.Object.Name} shoots under flyers");
        }
        if (Vector2.Distance(from.ProjectFrom3d(), gun.GetPosition()) < 3) Note($"{gun.Object.Name} shoots with his feet");
        if (shot.Get<ParabolaBehaviour>() is { } arc && -arc.g * arc.t1 * arc.t1 / 8 < 20) Note($"{gun.Object.Name} throws flat");
    }

    private void Note(string mistake) => mistakes[mistake] = mistakes.GetValueOrDefault(mistake) + 1;
}
