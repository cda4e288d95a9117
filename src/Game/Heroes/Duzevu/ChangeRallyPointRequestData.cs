using System.Numerics;

namespace Quellmarch.Heroes;

/// <summary>One move order. Without <paramref name="JustChangeRallyPoint"/> the unit sets out after the delay.</summary>
public readonly record struct ChangeRallyPointRequestData(Vector2 Position, float Delay, bool ShowFeedback, bool JustChangeRallyPoint);
