using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>How one sprite was drawn. It is small, because a battle has thousands of them in each frame.</summary>
internal readonly struct ReplayInfo(Sprite sprite)
{
    private readonly Vector3 transformPosition = sprite.Transform.Shown;
    private readonly Vector3 transformScale = sprite.Transform.WorldScale;
    private readonly float transformAngle = sprite.Transform.Angle;
    private readonly Vector2 scale = new(sprite.FlipX ? -sprite.Scale.X : sprite.Scale.X, sprite.FlipY ? -sprite.Scale.Y : sprite.Scale.Y);
    private readonly Color color = sprite.Color;
    private readonly SpriteHandle spriteHandle = sprite.Handle;
    private readonly Material? material = sprite.Material;
    private readonly short layer = (short)sprite.Object.Layer;
    private readonly bool isAdditive = sprite.Additive;

    /// <summary>World values become local values, so that the whole replay moves with its parent.</summary>
    public void CopyToSprite(Sprite shown)
    {
        shown.Transform.LocalPosition = transformPosition;
        shown.Transform.LocalScale = transformScale;
        shown.Transform.LocalAngle = transformAngle;
        shown.Handle = spriteHandle;
        shown.Scale = new Vector3(scale, 1);
        shown.Color = color;
        (shown.Material, shown.Additive, shown.Object.Layer) = (material, isAdditive, layer);
    }
}
