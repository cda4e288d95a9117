using System.Globalization;

namespace Quellmarch.Developer;

/// <summary>
/// One line of a record: seconds since the stage was loaded (pauses included), the kind of thing, its name and more about it,
/// with tabs between them.
/// </summary>
public sealed record BattleNote(double Time, string Kind, string Name, string Details)
{
    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Time:0.00}\t{Kind}\t{Name}\t{Details}");
}
