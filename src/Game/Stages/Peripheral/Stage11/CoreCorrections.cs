using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// The machines take a console that isn't theirs for a mistake. So as long as there are any, they send somebody to one after the other, to turn it
/// back: the more there are, the stronger. Whoever works at the last one is answered by two at once.
/// </summary>
public sealed class CoreCorrections : Component
{
    /// <summary>Seconds.</summary>
    public float first = 20, pause = 45, shortPause = 30;

    /// <summary>While so many machines are about, nobody else is sent: who is in trouble must not get into more and more of it.</summary>
    public int enough = 12;

    public CapturableScript lastConsole = null!;

    /// <summary>Who is sent in turn while one console is ours, two are, or all three.</summary>
    [NameOf("pack")] public List<string> forOne = [], forTwo = [], forThree = [];

    public List<CorrectedConsole> consoles = [];

    private float untilNext;
    private int sent, last = -1;
    private bool isWaiting = true; // for the first mistake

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

/// <summary>One that the machines turn back, and the ways to it.</summary>
public sealed class CorrectedConsole
{
    public CapturableScript console = null!;

    /// <summary>They guard it when they have it.</summary>
    [NameOf(NameOfAttribute.SceneObject)] public string zone = "";

    /// <summary>They take turns.</summary>
    public List<WayOfMachines> ways = [];

    private int next;

    public void Send(string pack)
    {
        var way = ways[next++ % ways.Count];
        if (TriggerLogic.Current is TriggerLogicCampaign stage)
            stage.SendPatrol(way.door, new SendPackParameter { pack = pack, pathId = way.path, patrolId = zone });
        if (console.Get<ConsoleMark>() is var mark && mark != null) mark.Warn();
    }
}

/// <summary>A path, and the spawner from which it leads.</summary>
public sealed class WayOfMachines
{
    [NameOf(NameOfAttribute.SceneObject)] public string door = "";
    public int path;
}
