using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Crosses the frozen lake from place to place. It fights all enemies on the way, and rests after a hard fight before moving on.</summary>
internal abstract class Stage19Player : StagePlayer
{
    protected const string Point = "CommandPoint", FirstPoint = Point + "1", Yard = "Yard floe", FarSide = "FarSide";

    private const float Weak = 0.3f, Healed = 0.9f, There = 130, InSight = 330, InReach = 190;

    private static readonly Vector2 start = new(-1270, -640);

    /// <summary>The command points and floes on the way.</summary>
    protected abstract string[] Way { get; }

    protected override IEnumerator<Wait> Play()
    {
        Vector2 last = start, landing = start;
        foreach (var name in Way)
        {
            var place = PlaceOf(name);
            for (var isResting = false; !IsOver(name, place);)
            {
                CallHero(landing);
                Deploy("ArmyMarine", landing); // replaces a lost squad
                isResting = Health < (isResting ? Healed : Weak);
                SendAll(isResting ? last : (name.StartsWith(Point) ? null : FindWhoShootsFromAfar(place)) ?? place);
                yield return Wait.Seconds(0.5f); // pause before looking again
            }
            last = place;
            if (name.StartsWith(Point)) landing = place; // its capsule uncovers the ground
        }
    }

    /// <summary>Finds guards of the Raad that burn units from far away, so that no one just waits for them.</summary>
    private Vector2? FindWhoShootsFromAfar(Vector2 place)
    {
        if (!AreAllNear(place, InSight) || FindEnemies(place, InReach).Count > 0) return null;
        var enemies = FindEnemies(place, InSight);
        return enemies.Count == 0 ? null : enemies.MinBy(enemy => Vector2.Distance(enemy.GetPosition(), place))!.GetPosition();
    }

    /// <summary>False for the last place, where the units stay.</summary>
    private bool IsOver(string name, Vector2 place)
    {
        if (name == Way[^1] || name != FirstPoint && Health < Healed || FindEnemies(place, InSight).Count > 0) return false;
        return name.StartsWith(Point) ? SceneObject.Find(name) == null : AreAllNear(place, There);
    }
}

/// <summary>Opens three capsules, and takes the southern route.</summary>
[PlaysStage("Stage19", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Stage19Southerner : Stage19Player
{
    public override bool Wins => true;

    protected override string[] Way { get; } = [FirstPoint, Point + "3", Point + "5", Yard, FarSide];
}

/// <summary>Has found one squad and thinks that this is enough.</summary>
[PlaysStage("Stage19", GameDifficulty.Normal)]
internal sealed class Stage19Optimist : Stage19Player
{
    public override bool Wins => false;

    protected override string[] Way { get; } = [FirstPoint, "Middle floe", "Great floe", Yard, FarSide];
}
