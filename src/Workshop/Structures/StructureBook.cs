using Quellmarch.Workshop.Structures.Army;
using Quellmarch.Workshop.Structures.Enemies;

namespace Quellmarch.Workshop.Structures;

/// <summary>Every structure of the game, by sheet.</summary>
public static class StructureBook
{
    public static IReadOnlyList<StructurePictures> Sources { get; } =
    [
        new("structures_army", [.. ArmyStructures.All, .. Pickups.All, .. Shadows.All]),
        new("structures_fellwright", FellwrightStructures.Outposts),
        new("nests_fellwright", FellwrightStructures.Nests),
        new("structures_peripheral", PeripheralStructures.All),
        new("structures_raad", [.. RaadStructures.All, .. NativeStructures.All])
    ];
}
