using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Developer;

/// <summary>Crosses the frozen lake from place to place. Whoever waits there is fought, and after a hard fight he rests before he goes on.</summary>
internal abstract class Stage19Player : StagePlayer
{
    protected const string FirstPoint = "CommandPoint1", Yard = "Yard floe", FarSide = "FarSide";

    private const float Weak = 0.5f, Healed = 0.9f, There = 130, InSight = 330;

    private static readonly Vector2 start = new(-1270, -640);

    /// <summary>Command points, and floes.</summary>
    protected abstract string[] Way { get; }

    protected override IEnumerator<Wait> Play()
    {
        var last = start;
        foreach (var name in Way)
        {
            var place = PlaceOf(name);
            for (var isResting = false; !IsOver(name, place);)
            {
                CallHero(Squads.Count > 0 ? Squads[0].Transform.Position.ToVector2() : last);
                isResting = Health < (isResting ? Healed : Weak);
                SendAll(isResting ? last : place);
                yield return Wait.Seconds(0.5f); // a look around
            }
            last = place;
        }
    }

    /// <summary>The last place is where he stays.</summary>
    private bool IsOver(string name, Vector2 place) =>
        name != Way[^1] && FindEnemies(place, InSight).Count == 0 && (name.StartsWith("CommandPoint") ? SceneObject.Find(name) == null : AreAllNear(place, There));
}

/// <summary>Opens three capsules, and goes round by the south.</summary>
internal sealed class Stage19Southerner : Stage19Player
{
    public override bool Wins => true;

    protected override string[] Way { get; } = [FirstPoint, "CommandPoint3", "CommandPoint5", Yard, FarSide];
}

/// <summary>Has found one squad and thinks that will do.</summary>
internal sealed class Stage19Optimist : Stage19Player
{
    public override bool Wins => false;

    protected override string[] Way { get; } = [FirstPoint, "Middle floe", "North floe", Yard, FarSide];
}
