namespace Quellmarch.Heroes;

/// <summary>A single move order. If <paramref name="JustChangeRallyPoint"/> is false, the unit sets out after the delay.</summary>
public readonly record struct ChangeRallyPointRequestData(Vector2 Position, float Delay, bool ShowFeedback, bool JustChangeRallyPoint);
