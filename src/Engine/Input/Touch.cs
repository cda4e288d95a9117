using System.Numerics;

namespace Quellmarch.Engine;

/// <summary>The input itself never cancels a touch. Code that passes touches on may do so when a touch can't end normally.</summary>
public enum TouchPhase { Began, Moved, Stationary, Ended, Canceled }

/// <summary>A finger on the screen in this frame. <see cref="Taps"/> is 2 for the second of two quick taps in the same place.</summary>
public readonly record struct Touch(int Id, Vector2 Position, Vector2 Delta, TouchPhase Phase, int Taps);
