using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Meta;
using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>
/// The hero guards the exit for which more are coming, and the gun falls on the heads of those at the other one. Both also go to those who shoot farther
/// than the gun, and to large ones, when there is nothing else to do. He knows from the flags who comes next.
/// </summary>
[PlaysStage("Minigame3", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame3Winner : StagePlayer
{
    private const float Everywhere = 3000, Reach = 140, Crowd = 250, Near = 160, Here = 60, GunLasts = 15, Fall = 110, Far = 1400, Spit = 330, Late = 850;
    private const int Many = 2, Next = 4; // enemies; so many come for each flag

    private static readonly Vector2 between = new(-420, -440), westPost = new(-800, -190), southPost = new(330, -460);

    private readonly List<(Vector2 Place, double Until)> guns = [];

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            CallHero(between);
            guns.RemoveAll(static gun => Time.Now > gun.Until);
            var enemies = FindEnemies(between, Everywhere).FindAll(enemy => !guns.Exists(gun => Vector2.Distance(gun.Place, enemy.GetPosition()) < Near));
            SendAll(FindPost(enemies), Here);
            if (FindTarget(enemies) is { } target && ThrowGun(target)) guns.Add((target, Time.Now + GunLasts));
            if (FindEnemies(PlaceOfHero, Near).Count >= Many || FindEnemies(PlaceOfHero, Reach).Exists(IsAlone)) UseHeroPowers();
            yield return Wait.Seconds(0.5f);
        }
    }

    private Vector2 PlaceOfHero => Squads.Count == 0 ? between : Squads[0].Transform.Position.ToVector2();

    private static bool IsSouth(TargetableBehaviour enemy) => enemy.GetPosition() is { X: > -600, Y: < -350 };

    private static bool IsAlone(TargetableBehaviour enemy) => enemy.Object.Name is "Spitterbug" or "Grimcrusher";

    private static bool IsUp([NameOf("object")] string flag) => SceneObject.Find(flag) is { } found
        && found.Get<RoadClock>()!.cooldown is var clock && !clock.IsEmpty() && !clock.IsFull();

    private Vector2 FindPost(List<TargetableBehaviour> enemies)
    {
        var here = PlaceOfHero;
        if (FindEnemies(here, Reach).Count > 0) return here;
        if (FindEnemies(here, Spit).Find(IsAlone) is { Exists: true } spitter) return spitter.GetPosition(); // he would only be shot here
        if (FindLate(enemies) is { Exists: true } late) return late.GetPosition();
        var south = enemies.Count(IsSouth) + (IsUp("Flag of the southern door") ? Next : 0);
        var west = enemies.Count(static enemy => !IsSouth(enemy)) + (IsUp("Flag of the upper road") ? Next : 0);
        if (south != west) return south > west ? southPost : westPost;
        return enemies.Where(IsAlone).MinBy(enemy => Vector2.Distance(enemy.GetPosition(), here)) is { Exists: true } special ? special.GetPosition() : here;
    }

    /// <summary>In front of the crowd that is closest to an exit and not at the hero, or on the head of somebody alone. Null if nobody is close.</summary>
    private Vector2? FindTarget(List<TargetableBehaviour> enemies)
    {
        var here = PlaceOfHero;
        var free = enemies.FindAll(enemy => Vector2.Distance(enemy.GetPosition(), here) > Crowd);
        var foremost = free.Where(static enemy => !IsAlone(enemy)).MinBy(WayLeft);
        if (foremost == null)
        {
            if (IsUp("Flag of the southern door") || IsUp("Flag of the upper road")) return null;
            var alone = enemies.Where(enemy => IsAlone(enemy) && !IsBlocked(enemy.GetPosition())).MinBy(WayLeft);
            return alone == null ? null : alone.GetPosition();
        }
        if (WayLeft(foremost) > Far) return FindLate(enemies) is { Exists: true } late ? late.GetPosition() : null;
        var place = foremost.GetPosition();
        if (free.Count(enemy => Vector2.Distance(enemy.GetPosition(), place) < Crowd) < Many) return null;
        place += Fall * Vector2.Normalize(ExitOf(foremost) - place);
        return IsBlocked(place) ? southPost : place;
    }

    private bool IsBlocked(Vector2 place) => World.Get<PowerBlockedRegionsContainer>()!.IsBlocked(place);

    /// <summary>The slow one who will be out first, if that is soon.</summary>
    private static TargetableBehaviour? FindLate(List<TargetableBehaviour> enemies) =>
        enemies.Where(static enemy => IsAlone(enemy) && WayLeft(enemy) < Late).MinBy(WayLeft);

    private static Vector2 ExitOf(TargetableBehaviour enemy) => PlaceOf(IsSouth(enemy) ? "RegionTriggerDefeatCondition" : "West exit");

    private static float WayLeft(TargetableBehaviour enemy) => Vector2.Distance(enemy.GetPosition(), ExitOf(enemy));
}

/// <summary>Places everything on the line, including the gun.</summary>
[PlaysStage("Minigame3", GameDifficulty.Normal)]
internal sealed class Minigame3Goalkeeper : StagePlayer
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        var line = PlaceOf("RegionTriggerDefeatCondition");
        SendAll(line);
        while (true)
        {
            CallHero(line);
            ThrowGun(line + new Vector2(100, 0));
            yield return Wait.Seconds(1);
        }
    }
}

/// <summary>
/// Has one plan for the whole battle: the hero stays at the left exit, and every gun falls on the heads of those who come out of the southern door.
/// </summary>
[PlaysStage("Minigame3", GameDifficulty.Normal)]
internal sealed class Minigame3Planner : StagePlayer
{
    private const float Everywhere = 3000, Near = 160, South = -350;

    private static readonly Vector2 exit = new(-880, -180), between = new(-420, -440);

    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        SendAll(exit);
        while (true)
        {
            CallHero(exit);
            var south = FindEnemies(between, Everywhere).Where(static enemy => enemy.GetPosition().Y < South);
            if (south.MinBy(static enemy => enemy.GetPosition().X) is { Exists: true } last) ThrowGun(last.GetPosition());
            if (FindEnemies(exit, Near).Count > 1) UseHeroPowers();
            yield return Wait.Seconds(0.5f);
        }
    }
}

/// <summary>The hero only fights on the upper road, and every gun falls in front of the southern door.</summary>
[PlaysStage("Minigame3", GameDifficulty.Normal)]
internal sealed class Minigame3Doorkeeper : StagePlayer
{
    private const float Near = 160, Spit = 330, South = -350;

    private static readonly Vector2 upperRoad = new(-420, 40), door = new(190, -500);

    public override bool Wins => false;

    public override bool MayGoOn => true; // the last spitterbug can shoot one gun after the other

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            CallHero(upperRoad);
            var spitter = FindEnemies(upperRoad, Spit).Find(static enemy => enemy.Object.Name == "Spitterbug" && enemy.GetPosition().Y > South);
            SendAll(spitter == null ? upperRoad : spitter.GetPosition());
            ThrowGun(door);
            if (FindEnemies(upperRoad, Near).Count > 1) UseHeroPowers();
            yield return Wait.Seconds(0.5f);
        }
    }
}
