using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>A checksum of where all units are and how healthy. Two games that went the same way have the same sum.</summary>
public struct UnitSum()
{
    private const ulong Prime = 1099511628211;

    private ulong sum = 14695981039346656037;

    /// <summary>Adds the current state of these units.</summary>
    public void Add(List<TargetableBehaviour> units)
    {
        foreach (var unit in units)
        {
            var place = unit.Transform.Position;
            Add(place.X);
            Add(place.Y);
            Add(unit.health == null ? 0 : unit.health.GetCurrentHealth());
        }
    }

    public override readonly string ToString() => $"{sum:x16}";

    private void Add(float number) => sum = (sum ^ BitConverter.SingleToUInt32Bits(number)) * Prime;
}
