using Quellmarch.Battlefield;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>
/// The gun is for crowds: it falls on their heads. The hero goes to those who shoot farther than the gun, and to large ones; otherwise, he waits
/// between both exits, or helps where more of them come.
/// </summary>
[PlaysStage("Minigame3", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame3Winner : StagePlayer
{
    private const float Everywhere = 3000, Reach = 170, Crowd = 250, Near = 160, Here = 60, GunLasts = 15, Fall = 110, Late = 500, Far = 1400;
    private const int Many = 2;

    private static readonly Vector2 between = new(-420, -440), westPost = new(-800, -190), southPost = new(330, -460);

    private readonly List<(Vector2 Place, double Until)> guns = [];

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            CallHero(between);
            var enemies = FindEnemies(between, Everywhere);
            var post = FindPost(enemies);
            SendAll(post, Here);
            if (FindCrowd(enemies) is { } crowd && ThrowGun(crowd)) guns.Add((crowd, Time.Now + GunLasts));
            if (FindEnemies(PlaceOfHero, Near).Count >= Many) UseHeroPowers();
            yield return Wait.Seconds(0.5f);
        }
    }

    private Vector2 PlaceOfHero => Squads.Count == 0 ? between : Squads[0].Transform.Position.ToVector2();

    private static bool IsSouth(TargetableBehaviour enemy) => enemy.GetPosition() is { X: > -600, Y: < -350 };

    private static bool IsForHero(TargetableBehaviour enemy) => enemy.Object.Name is "Spitterbug" or "Grimcrusher";

    private Vector2 FindPost(List<TargetableBehaviour> enemies)
    {
        var here = PlaceOfHero;
        if (enemies.Where(IsForHero).MinBy(enemy => Vector2.Distance(enemy.GetPosition(), here)) is { Exists: true } special)
            return Vector2.Distance(special.GetPosition(), here) < Reach ? here : special.GetPosition();
        if (FindEnemies(here, Reach).Count > 0) return here;
        var south = enemies.Count(IsSouth);
        var west = enemies.Count(enemy => !IsSouth(enemy) && enemy.GetPosition().X < Late);
        return south == west ? between : south > west ? southPost : westPost;
    }

    /// <summary>In front of the crowd that is closest to an exit; null if nobody is close, or if there is a gun already.</summary>
    private Vector2? FindCrowd(List<TargetableBehaviour> enemies)
    {
        guns.RemoveAll(static gun => Time.Now > gun.Until);
        var free = enemies.FindAll(enemy => !IsForHero(enemy) && !guns.Exists(gun => Vector2.Distance(gun.Place, enemy.GetPosition()) < Near));
        var foremost = free.MinBy(WayLeft);
        if (foremost == null || WayLeft(foremost) > Far) return null;
        var place = foremost.GetPosition();
        if (free.Count(enemy => Vector2.Distance(enemy.GetPosition(), place) < Crowd) < Many) return null;
        return place + Fall * Vector2.Normalize(ExitOf(foremost) - place);
    }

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
