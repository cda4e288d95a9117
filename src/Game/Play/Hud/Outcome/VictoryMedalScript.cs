using Quellmarch.Engine.Content;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>A medal that the player has won or can still win.</summary>
public sealed class VictoryMedalScript : Component
{
    public NamedImage image = null!;

    /// <summary>One for won and one for missing.</summary>
    [NameOf("sprite")] public string[] sprites = [];

    public void Configure(bool hasMedal) => image.Show(sprites[hasMedal ? 0 : 1]);
}
