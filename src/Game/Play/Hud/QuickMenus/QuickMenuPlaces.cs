namespace Quellmarch.Hud;

/// <summary>The positions of quick menu buttons around the center. Actions refer to them by index.</summary>
public static class QuickMenuPlaces
{
    private static readonly Vector2[] places =
    [
        new(-56, 69), new(0, 107), new(56, 69), new(-44, 48), new(44, 48), new(0, -84), new(-56, 55), new(0, 87), new(56, 55), new(63, -38),
        new(0, -69), new(-63, -38), new(-65, 0), new(65, 0), new(66, -26), new(0, -65), new(-66, -26), new(-35, 55), new(-45, -40), new(35, 55),
        new(45, -40), new(-70, -20), new(-70, 45), new(-13, 78), new(13, 78), new(70, 45), new(70, -20), new(57, -40), new(0, -72), new(-57, -40),
        new(0, 0), new(-35, -21), new(0, 39), new(35, -21), new(-57, 77), new(0, 112), new(57, 77), new(0, 37),
    ];

    public static int Count => places.Length;

    public static Vector2 Of(int index) => places[index];
}
