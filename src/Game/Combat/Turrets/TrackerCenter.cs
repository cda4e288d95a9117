namespace Quellmarch.Combat;

/// <summary>By which of its ends a ray lies in front of others or behind them.</summary>
public enum TrackerCenter
{
    Start = 0,
    End = 1,
}
