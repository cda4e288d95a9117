using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>Past a trap, from where one waits to where one is safe.</summary>
internal sealed class TrapPassage(string trap, Vector2 before, Vector2 behind)
{
    private const float JustOpened = 2; // seconds

    private readonly PeripheralTrapScript trap = SceneObject.Find(trap)!.Get<PeripheralTrapScript>()!;
    private bool wasOpen = true;
    private double opened = double.MinValue;

    public Vector2 Before => before;
    public Vector2 Behind => behind;
    public Vector2 Place => trap.Transform.Position.ToVector2();
    public bool IsSafe => wasOpen && Time.Now - opened < JustOpened;

    /// <summary>So many seconds somebody has stood behind it for those who didn't come.</summary>
    public float Waited { get; set; }

    public Vector2 FindNearerEnd(Vector2 place) => Vector2.Distance(place, before) < Vector2.Distance(place, behind) ? before : behind;

    /// <summary>It has to be watched, to know when it has opened.</summary>
    public void Look()
    {
        var isOpen = trap.CurrentState == PeripheralTrapScript.TrapState.IDLE;
        if (isOpen && !wasOpen) opened = Time.Now;
        wasOpen = isOpen;
    }
}
