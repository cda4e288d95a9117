namespace Quellmarch.Windows;

/// <summary>The wall behind a window that fills the screen. It tells others that the map can't be seen.</summary>
public sealed class RoomWallScript : Component
{
    private static readonly List<RoomWallScript> walls = [];

    /// <summary>True while such a window is open. Closed ones only become invisible.</summary>
    public static bool IsSeen => walls.Exists(static wall => wall.GetInParents<WindowViewScript>() is not { } window || window.IsOpen());

    protected override void OnEnable() => walls.Add(this);

    protected override void OnDisable() => walls.Remove(this);
}
