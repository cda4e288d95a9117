namespace Quellmarch.Scripting;

/// <summary>How a stage ended.</summary>
/// <param name="PlayedTime">Seconds.</param>
public sealed record MissionStatus(bool Successful, float PlayedTime);
