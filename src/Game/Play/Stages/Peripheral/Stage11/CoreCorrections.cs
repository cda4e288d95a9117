using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// The machines think that a console the player holds is a mistake. While there are any, they send units to one after the other to turn it
/// back: the more consoles, the stronger the units. When the player starts on the last console, two groups come at the same time.
/// </summary>
public sealed class CoreCorrections : Component
{
    /// <summary>Seconds.</summary>
    public float first = 20, pause = 45, shortPause = 30;

    /// <summary>With this many machines on the field, no more are sent, so that a player in trouble doesn't get into more of it.</summary>
    public int enough = 12;

    public CapturableScript lastConsole = null!;

    /// <summary>The packs sent in turn while the player holds one, two or three consoles.</summary>
    [NameOf("pack")] public List<string> forOne = [], forTwo = [], forThree = [];

    public List<CorrectedConsole> consoles = [];

    private float untilNext;
    private int sent, last = -1;
    private bool isWaiting = true; // for the first console

    protected override void OnPhysicsStep()
    {
        var mistakes = 0;
        foreach (var console in consoles)
            if (CoreSwitches.IsOurs(console.console)) mistakes++;
        if (mistakes == 0)
        {
            isWaiting = true;
            return;
        }
        if (isWaiting) (isWaiting, untilNext) = (false, first);
        var isUrgent = lastConsole.Enabled && lastConsole.capturePlayer == Players.PLAYER_0;
        if (isUrgent) untilNext = Math.Min(untilNext, shortPause);
        untilNext -= Time.Delta;
        if (untilNext > 0 || CountMachines() >= enough) return;
        untilNext = pause;
        var packs = mistakes switch { 1 => forOne, 2 => forTwo, _ => forThree };
        for (var group = isUrgent ? 2 : 1; group > 0; group--) Correct(packs[sent++ % packs.Count]);
    }

    private static int CountMachines()
    {
        var count = 0;
        foreach (var machine in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1))
            if (machine.targetType == TargetType.Unit && machine.IsAlive()) count++;
        return count;
    }

    private void Correct(string pack)
    {
        do last = (last + 1) % consoles.Count;
        while (!CoreSwitches.IsOurs(consoles[last].console));
        consoles[last].Send(pack);
    }
}

/// <summary>A console that the machines turn back, and the ways to it.</summary>
public sealed class CorrectedConsole
{
    public CapturableScript console = null!;

    /// <summary>The zone that the machines guard once they have the console.</summary>
    [NameOf(NameOfAttribute.SceneObject)] public string zone = "";

    /// <summary>The ways are used in turn. One that is shut is passed over.</summary>
    public List<WayOfMachines> ways = [];

    private int next;

    public void Send(string pack)
    {
        if (TriggerLogic.Current is not TriggerLogicCampaign stage) return;
        for (var tries = ways.Count; tries > 0; tries--)
        {
            var way = ways[next++ % ways.Count];
            var sent = stage.SendPatrol(way.door, new SendPackParameter { pack = pack, pathId = way.path, patrolId = zone });
            if (sent == Spawner.PackInstanceNumberNone) continue;
            console.Get<ConsoleMark>()?.Warn(way.seconds);
            return;
        }
    }
}

/// <summary>A path, and the spawner at its beginning.</summary>
public sealed class WayOfMachines
{
    [NameOf(NameOfAttribute.SceneObject)] public string door = "";
    public int path;

    /// <summary>How long they need until the console is theirs, if that is longer than its usual warning.</summary>
    public float seconds;
}
