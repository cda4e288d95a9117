namespace Quellmarch.Combat;

/// <summary>The end of a ray that determines whether it is in front of others.</summary>
public enum TrackerCenter
{
    Start = 0,
    End = 1,
}
