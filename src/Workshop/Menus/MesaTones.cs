namespace Quellmarch.Workshop.Menus;

/// <summary>The colors of a table mountain: its walls in light and in shadow, the rim, the top, and the worn parts of the top.</summary>
internal readonly record struct MesaTones(uint Lit, uint Shade, uint Edge, uint Top, uint Worn);
