using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>The way past a trap, from a waiting place to a safe one.</summary>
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

    /// <summary>How many seconds a unit has waited behind the trap for enemies that didn't come.</summary>
    public float Waited { get; set; }

    public Vector2 FindNearerEnd(Vector2 place) => Vector2.Distance(place, before) < Vector2.Distance(place, behind) ? before : behind;

    /// <summary>Has to be called regularly, in order to notice when the trap opens.</summary>
    public void Look()
    {
        var isOpen = trap.CurrentState == PeripheralTrapScript.TrapState.IDLE;
        if (isOpen && !wasOpen) opened = Time.Now;
        wasOpen = isOpen;
    }
}
