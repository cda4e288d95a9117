namespace Quellmarch.Workshop.Menus;

/// <summary>Of a table mountain: its walls in the light and away from it, the rim, the top, and where that is worn.</summary>
internal readonly record struct MesaTones(uint Lit, uint Shade, uint Edge, uint Top, uint Worn);
