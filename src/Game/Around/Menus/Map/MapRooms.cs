namespace Quellmarch.Menus;

/// <summary>All windows with a button on the map. If a window is missing, its button is hidden.</summary>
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

    /// <summary>Creates the windows step by step while the player looks at the map, so that each of them opens without a delay.</summary>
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
