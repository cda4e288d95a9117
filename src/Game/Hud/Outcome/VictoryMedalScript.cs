using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>A medal that is won or still to be won.</summary>
public sealed class VictoryMedalScript : Component
{
    public NamedImage image = null!;

    /// <summary>Won, missing.</summary>
    [NameOf("sprite")] public string[] sprites = [];

    public void Configure(bool hasMedal) => image.Show(sprites[hasMedal ? 0 : 1]);
}
