namespace Quellmarch.Battlefield;

/// <summary>
/// Something that closes a way for a moment. The ground stays the same, so whoever walks here doesn't look for another way, but waits in front.
/// </summary>
public interface ClosedGate : IEngineObject
{
    bool HoldsUp(Vector2 from, Vector2 to);
}
