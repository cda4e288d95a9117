using Quellmarch.Battlefield;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Holds the western exit with the hero, and drops the gun wherever there are more than he can stop.</summary>
[PlaysStage("Minigame3", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame3Winner : StagePlayer
{
    private const float Everywhere = 3000, InTheWay = 130, Hurt = 0.6f, Close = 250, Near = 160, GunLasts = 16;
    private const int Many = 3, TooMany = 5;

    private static readonly Vector2 westPost = new(-800, -220);

    private double gunWestUntil, gunSouthUntil;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        var line = PlaceOf("RegionTriggerDefeatCondition");
        var road = World.GetPath(0)!.GetSubpath(0).Points;
        while (true)
        {
            CallHero(westPost);
            SendAll(westPost, 40);
            var south = FindEnemies(line, Everywhere).FindAll(static enemy => enemy.GetPosition() is { X: > -500, Y: < -350 });
            var close = FindEnemies(westPost, Close);
            var isHard = close.Count >= TooMany || close.Exists(static enemy => enemy.unitSize == UnitSize.Big) || close.Count > 0 && Health < Hurt;
            if (south.Count > 0 && Time.Now > gunSouthUntil)
            {
                var foremost = south.MinBy(enemy => Vector2.Distance(enemy.GetPosition(), line))!;
                if (ThrowGun(PlaceOfGun(road, foremost.GetPosition()))) gunSouthUntil = Time.Now + GunLasts;
            }
            else if (isHard && Time.Now > gunWestUntil && ThrowGun(close[0].GetPosition())) gunWestUntil = Time.Now + GunLasts;
            if (FindEnemies(PlaceOfHero, Near).Count >= Many) UseHeroPowers();
            yield return Wait.Seconds(0.5f);
        }
    }

    private Vector2 PlaceOfHero => Squads.Count == 0 ? Vector2.Zero : Squads[0].Transform.Position.ToVector2();

    private static Vector2 PlaceOfGun(List<Vector2> road, Vector2 enemy)
    {
        var step = StepOn(road, enemy);
        while (step < road.Count - 1 && Vector2.Distance(road[step], enemy) < InTheWay) step++;
        return road[step];
    }

    private static int StepOn(List<Vector2> road, Vector2 place) => road.IndexOf(road.MinBy(point => Vector2.DistanceSquared(point, place)));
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
