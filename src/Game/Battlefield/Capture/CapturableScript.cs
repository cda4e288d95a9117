using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Battlefield;

/// <summary>An area that a player takes by having units in it.</summary>
public class CapturableScript : Component
{
    public float range = 100;

    /// <summary>The owner's name; empty without one.</summary>
    public string currentPlayer = "";

    /// <summary>Whose progress it is.</summary>
    [NotAuthored] public string? capturePlayer;

    /// <summary>Seconds of capture.</summary>
    [NotAuthored] public readonly Accumulator captureCooldown = new();

    public Event<CapturableScript> EventOnStartCapturing { get; } = new();
    public Event<CapturableScript> EventOnStopCapturing { get; } = new();
    public Event<CapturableScript> EventOnCaptured { get; } = new();

    /// <summary>Hands it over at once.</summary>
    public void Capture(string playerName) => throw new NotImplementedException();
}
