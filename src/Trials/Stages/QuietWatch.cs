using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>
/// Records when a player has had nothing to decide for a long time, because no visible enemy is near any of the player's units. It also
/// records how long energy couldn't be used.
/// </summary>
internal sealed class QuietWatch(List<string> notes)
{
    private const double LookAgain = 0.5, Long = 20; // seconds

    private double next, full;
    private double? since;
    private string began = "";

    /// <summary>In seconds.</summary>
    public int Longest { get; private set; }

    /// <summary>When that began, on the stage's clock.</summary>
    public string LongestBegan { get; private set; } = StoryRecord.Clock;

    public void Look()
    {
        if (Time.Now < next) return;
        next = Time.Now + LookAgain;
        if (TriggerLogic.Current is not { InCinematicMode: false })
        {
            EndQuiet(); // there is a film to watch
            return;
        }
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        if (player.Get<PlayerEnergyScript>() is { } energy && energy.GetTotalEnergy() > 0 && energy.IsFull()) full += LookAgain;
        if (EnemyScouts.IsPlayerBusy(UniqueGameObjects.GetWorld()!)) EndQuiet();
        else if (since == null) (since, began) = (Time.Now, StoryRecord.Clock);
    }

    public void End()
    {
        EndQuiet();
        if (full > Long) notes.Add($"energy was full for {full:0} s altogether");
    }

    private void EndQuiet()
    {
        var quiet = Time.Now - since ?? 0;
        if (quiet > Long) notes.Add($"{began} nothing to decide for {quiet:0} s");
        if (quiet > Longest) (Longest, LongestBegan) = ((int)quiet, began);
        since = null;
    }
}
