using Quellmarch.Battlefield;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Drops the gun in front of the leading enemy on the road, and places the hero at the end of the last bend.</summary>
[PlaysStage("Minigame3", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame3Winner : StagePlayer
{
    private const float Everywhere = 3000, InTheWay = 130, Dangerous = 700, Near = 160;
    private const int Many = 3;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        var line = PlaceOf("RegionTriggerDefeatCondition");
        var post = PlaceOf("HeroStartPosition") + new Vector2(500, -30);
        var road = World.GetPath(0)!.GetSubpath(0).Points;
        while (true)
        {
            CallHero(post);
            var foremost = FindEnemies(line, Everywhere).MaxBy(enemy => StepOn(road, enemy.GetPosition()));
            if (foremost != null) ThrowGun(PlaceOfGun(road, foremost.GetPosition()));
            var isNear = foremost != null && Vector2.Distance(foremost.GetPosition(), line) < Dangerous;
            SendAll(isNear ? foremost!.GetPosition() : post, 40);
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
