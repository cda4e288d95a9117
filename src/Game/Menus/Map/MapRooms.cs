using Quellmarch.Engine;

namespace Quellmarch.Menus;

/// <summary>All rooms with a button over the map. Without its room a button stays away.</summary>
public sealed record MapRooms
{
    private const float Rest = 0.05f;

    public MapRoom? HeroRoom { get; init; }
    public MapRoom? Upgrades { get; init; }
    public MapRoom? Store { get; init; }
    public MapRoom? Achievements { get; init; }
    public MapRoom? Settings { get; init; }
    public MapRoom? PlanetSelection { get; init; }
    public MapRoom? AlternativeModes { get; init; }

    /// <summary>Makes them while the player looks at the map, a little at a time, so that each opens at once.</summary>
    public IEnumerator<Wait> Prepare(Func<bool> isIdle)
    {
        foreach (var room in new[] { HeroRoom, Upgrades, Store, Achievements, PlanetSelection })
        {
            if (room == null) continue;
            foreach (var step in (Action[])[room.Read, () => room.Make()])
            {
                yield return Wait.Seconds(Rest);
                yield return Wait.Until(isIdle);
                step();
            }
        }
    }
}
