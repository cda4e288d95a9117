using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>Doesn't play at all, and records every minute which units are left.</summary>
internal sealed class StageIdler : StagePlayer
{
    public override bool Wins => false;

    public override bool MayGoOn => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            yield return Wait.Seconds(60);
            var kinds = World.GetPlayerUnits(Players.PLAYER_1).Where(static enemy => enemy.IsAlive()).CountBy(static enemy => enemy.Object.Name);
            var enemies = string.Join(", ", kinds.Select(static kind => $"{kind.Value} {kind.Key}"));
            Notes.Add($"{StoryRecord.Clock} squads: {Squads.Count}, in {Health:p0} health; enemies: {enemies}");
        }
    }
}
