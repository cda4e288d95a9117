using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>
/// Destroys one Gyrodrome after the other, those at the gate first, and waits for all squads after a lost fight.
/// </summary>
[PlaysStage("Mode01", GameDifficulty.Normal)]
internal sealed class Mode01Winner : Stage20Player
{
    private const float Tired = 0.5f, Fresh = 0.9f;

    private static readonly (string Name, Vector2 Place)[] way =
    [
        ("Gyrodrome1", new(-600, -270)), ("Gyrodrome2", new(600, -270)), ("Gyrodrome4", new(600, 330)), ("Gyrodrome3", new(-600, 330))
    ];

    private bool isResting;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            isResting = isResting ? Health < Fresh || Player.currentCommandPoints > 0 : Health < Tired;
            Spend(Home);
            Fortify();
            var next = Array.Find(way, static stop => Stands(stop.Name));
            if (!isResting && next.Name != null) Mark(next.Name, next.Place);
            Advance(isResting || next.Name == null ? Gate : next.Place);
            yield return Wait.Seconds(0.5f);
        }
    }
}

/// <summary>Moves all units to the center of the yard, and ignores everything.</summary>
[PlaysStage("Mode01", GameDifficulty.Normal)]
internal sealed class Mode01Sunbather : Stage20Player
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            Spend(Home);
            SendAll(new Vector2(0, 60));
            yield return Wait.Seconds(0.5f);
        }
    }
}
