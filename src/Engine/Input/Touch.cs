using System.Numerics;

namespace Quellmarch.Engine;

/// <summary>The input itself never cancels: who hands touches on may, when one can't come to its own end.</summary>
public enum TouchPhase { Began, Moved, Stationary, Ended, Canceled }

/// <summary>A finger on the screen in this frame; <see cref="Taps"/> is 2 for the second of two quick ones at a place.</summary>
public readonly record struct Touch(int Id, Vector2 Position, Vector2 Delta, TouchPhase Phase, int Taps);
