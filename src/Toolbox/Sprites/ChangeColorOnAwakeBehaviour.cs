using Quellmarch.Engine.Sprites;

namespace Quellmarch.Toolbox;

/// <summary>Gives several sprites the same color when they are created.</summary>
public sealed class ChangeColorOnAwakeBehaviour : Component
{
    public Color color;
    public List<Sprite> sprites = [];

    protected override void OnCreate()
    {
        foreach (var sprite in sprites) sprite.Color = color;
    }
}
