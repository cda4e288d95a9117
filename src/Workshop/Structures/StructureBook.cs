using Quellmarch.Workshop.Structures.Army;
using Quellmarch.Workshop.Structures.Enemies;
using Quellmarch.Workshop.Structures.SetPieces;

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

        new("hatching_eggs", GreatEgg.Hatching),
        new("burst_laboratory", FellwrightStructures.Besieged),

        new("stranded_ship", StrandedShip.All),

        // Things from one or two stages, separate from what every battle with machines loads.
        new("great_eye_peripheral", GreatEye.All),
        new("barriers", BarrierPost.All),
        new("traps_peripheral", Traps.All),
        new("processors_peripheral", Processor.All),
        new("tentacles_peripheral", TentacleMonster.All),
        new("hacker_peripheral", [.. Hacker.All, .. LockedProcessor.All]),
        new("monk_peripheral", Monk.All),
        new("captives_peripheral", [.. Captives.All, .. WaitingRoom.All]),
        new("rails_peripheral", Rails.All),
        new("watching_eyes", WatchingEye.All),
        new("old_thinker", [.. OldThinker.All, .. BrokenTeleporter.All]),
        new("kings_gate_raad", KingsGate.All),
        new("old_bones_raad", OldBones.All),
        new("plants_raad", ExplosivePlant.All),
        new("parking_raad", [.. ParkingYard.All, RaadPortals.Great]),
        new("warm_places_raad", WarmPlaces.All),
        new("frozen_caves_raad", FrozenCave.All),
        new("stone_hand_raad", StoneHand.All),
        new("structures_raad", [.. RaadStructures.All, .. NativeStructures.All])
    ];
}
